import { entryOf } from '../../core/table.ts';
import { publish } from '../../fxvoice/publish.ts';
import { AUX, type AuxStar } from './texts.ts';

export type { AuxStar } from './texts.ts';

const of = (star: string): AuxStar | null => entryOf(AUX, star) ?? null;

/** The empty text for a star without a sentence of its own. */
function line(star: string): string {
  const entry = of(star);
  if (!entry) return '';
  return entry.src === 'JC' ? entry.say : `${entry.say}（传统）`;
}

/** What each minor star adds to a palace, in one sentence. */
export const ZWAX = publish('ZWAX', { of, line, AUX });
