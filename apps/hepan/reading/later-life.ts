/** Words for a couple past fifty, whom nobody asks about a first child or their parents' consent. */

import { bothViews } from './lines.ts';
import { FU_TO, HUA_SAY, REL_IN } from './texts.ts';
import type { PairPerson, PairSections, PairView } from './types.ts';

const PAST = 50;

/**
 * Most phrases are taken from the text tables and follow any change there. The last is written out
 * and must match YEAR_BRANCHES.combined letter for letter, or the swap silently does nothing.
 */
const WORDS: readonly (readonly [young: string, later: string])[] = [
  [FU_TO.子女, '家里小辈的事，会成为两个人的事'],
  [FU_TO.父母, '证件、亲戚往来的事会牵着关系走'],
  [REL_IN.禄, '有人给到情意、愿意靠近：问候、陪伴、往来变多'],
  [REL_IN.科, '话说得清、名分定得下来：跟家里人讲明、把手续办好'],
  [HUA_SAY.禄, '有人给到机会或资源，搭把手、添一笔进账这一类'],
  ['家里长辈这边一般也更容易点头', '两家人一般也更容易处到一起'],
];

export function fitting(people: readonly PairPerson[], year: number, text: string): string {
  // One person under fifty keeps the younger wording for both. Only calendar years are subtracted:
  // someone born in December 1976 counts as fifty throughout 2026.
  if (people.some(({ solar }) => year - solar.y < PAST)) return text;
  // Given a string, replace changes the first occurrence only, and later pairs work on what
  // earlier ones left.
  return WORDS.reduce((said, [young, later]) => said.replace(young, later), text);
}

export function fittingSection<S extends PairSections[number]>(
  people: readonly PairPerson[],
  year: number,
  section: S,
): S {
  // Lines are copied with a new sentence and their old ground, so the section passed in stays
  // unchanged.
  const said = ({ lines }: PairView) => lines.map((line) => ({ ...line, t: fitting(people, year, line.t) }));
  const [bazi, ziwei] = section.views;
  return { ...section, views: bothViews(said(bazi), said(ziwei)) };
}
