import type { Chart, StarEntry } from '../../core/types.ts';
import { publish } from '../../fxvoice/publish.ts';
import { BRIGHTNESS, COMBO, LEFT_OUT, type Look, NOTE, SHAPE, SOURCE } from './texts.ts';

/** The face that tradition reads from the main stars of the life palace. */

export interface FaceShapeNote {
  lead: string;
  note: string;
  basis: [stars: string, sources: string, method: string, leftOut: string];
  /** In the order of their characters' code points. */
  stars: string[];
  /** The life palace is empty, and the stars are those of the opposite one. */
  borrowed: boolean;
}

const looks: Readonly<Record<string, Look>> = SHAPE;

const mainStars = (palace: { stars: readonly StarEntry[] } | undefined): StarEntry[] =>
  palace?.stars.filter((star) => star.type === 'main') ?? [];

const withBrightness = ({ name, brightness }: StarEntry): string =>
  BRIGHTNESS[brightness] ? `${name} ${BRIGHTNESS[brightness]}` : name;

function of(chart: Pick<Chart, 'palaces'> | null | undefined): FaceShapeNote | null {
  const own = mainStars(chart?.palaces?.[0]);
  const borrowed = own.length === 0;
  const stars = borrowed ? mainStars(chart?.palaces?.[6]) : own;
  const names = stars.map((star) => star.name).sort();
  const pair = COMBO[names.join('+')] ?? COMBO[names.toReversed().join('+')];
  const shown = pair ? [pair] : names.flatMap((name) => looks[name] ?? []).slice(0, 2);
  if (shown.length === 0) return null;
  return {
    lead: `${borrowed ? '命宫无主星，借对宫看：' : ''}${shown.map((look) => look.lead).join('；')}。`,
    note: NOTE,
    basis: [
      `命宫主星：${stars.map(withBrightness).join('、')}${borrowed ? '（借对宫）' : ''}`,
      shown.map((look) => look.src).join('；'),
      SOURCE,
      LEFT_OUT,
    ],
    stars: names,
    borrowed,
  };
}

export const ZWSXIANG = publish('ZWSXIANG', { of, NOTE, SHAPE, COMBO });
