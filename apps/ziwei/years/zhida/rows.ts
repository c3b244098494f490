/** At most two sentences for a theme in a year: its heaviest burden, and one gain. */

import type { WholeLifeLine } from '../wholelife/index.ts';
import { type ActGroup, groupOf, isGain, isTrouble } from './acts.ts';
import type { AgeBand } from './bands.ts';
import { huaLine, type Told } from './telling.ts';
import { softSay } from './texts/soften.ts';

export interface ZhidaRow {
  readonly say: string;
  readonly months: readonly string[];
  /**
   * 'neg' is for groups that isTrouble accepts; 权入, which is neither burden nor gain, is shown as
   * 'pos'.
   */
  readonly tone: 'neg' | 'pos';
}

export type ThemeLine = Told & Pick<WholeLifeLine, 'months'>;

/** What comes upon the person themselves is told before what reaches their surroundings. */
const foremost = ({ items }: ActGroup<ThemeLine>): ThemeLine =>
  items.find(({ toRole }) => toRole === '命') ?? items[0];

/**
 * Takes the first burden and the first gain, so it relies on lines arriving with the weightiest
 * first. The burden is put first even if the gain stood before it.
 */
function tellingGroups(lines: readonly ThemeLine[]): ActGroup<ThemeLine>[] {
  const groups = groupOf(lines);
  const burden = groups.find(({ g }) => isTrouble(g));
  const gain = groups.find(({ g }) => isGain(g));
  const found = [burden, gain].filter((group) => group !== undefined);
  // With no burden and no gain only 权入 can be left, and its lines are neighbours, so this yields
  // one group, or none for an empty list.
  return found.length > 0 ? found : groups.slice(0, 2);
}

/**
 * Each sentence is softened here, and keeps the months of the very line it tells.
 */
export const topicRows = (topic: string, lines: readonly ThemeLine[], band?: AgeBand | null): ZhidaRow[] =>
  tellingGroups(lines).map((group) => {
    const line = foremost(group);
    return {
      say: softSay(huaLine(topic, line, band)),
      months: line.months.map(({ name }) => name),
      tone: isTrouble(group.g) ? 'neg' : 'pos',
    };
  });

/**
 * The same choice of lines as in topicRows, but unsoftened and joined into one string.
 */
export const plainOfTopic = (topic: string, lines: readonly ThemeLine[], band?: AgeBand | null): string =>
  tellingGroups(lines)
    .map((group) => huaLine(topic, foremost(group), band))
    .join('；');
