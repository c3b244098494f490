/** A theme's year in up to three lines: what happens, where everything lands, what the decade adds. */

import type { WholeLifeLine } from '../wholelife/index.ts';
import type { AgeBand } from './bands.ts';
import { daTextOf } from './decade.ts';
import { type ListedLine, listOf } from './inventory.ts';
import { type ThemeLine, topicRows } from './rows.ts';

export const QUIET = '这一年这块没有明显引动，顺着大限的调子走。';

export function verdictOf(
  theme: { readonly lines: readonly (ThemeLine & ListedLine)[] },
  topic: string,
  decadeLines: readonly Pick<WholeLifeLine, 'type' | 'plain'>[],
  band?: AgeBand | null,
): string {
  const { lines } = theme;
  if (lines.length === 0) return QUIET;
  const told = topicRows(topic, lines, band).map(({ say }) => say);
  return [`${told.join('。另一面，')}。`, `${listOf(lines)}。`, daTextOf(topic, decadeLines)]
    .filter((line) => line !== '')
    .join('\n');
}
