/** Words for couples whom nobody asks about a first child, a parent's consent or the registry. */

import { bothViews } from './lines.ts';
import { FU_TO, HUA_SAY, REL_IN } from './texts.ts';
import type { PairPerson, PairSections, PairView } from './types.ts';

/**
 * In calendar years, counted without the birthday.
 */
const PAST = 50;

type Words = readonly (readonly [said: string, instead: string])[];

/** For two past fifty, and for two of one sex. */
const UNREGISTERED: Words = [
  ['哪年结婚', '哪年感情有动静'],
  [REL_IN.科, '话说得清、位置定得下来：把往后的打算讲明、写下来'],
  ['家里长辈这边一般也更容易点头', '两家人一般也更容易处到一起'],
];

/**
 * Where a phrase comes from a shared table, the table itself is named, so a rewording there is
 * still found here.
 */
const LATER: Words = [
  ...UNREGISTERED,
  [REL_IN.禄, '有人给到情意、愿意靠近：问候、陪伴、往来变多'],
  [FU_TO.子女, '家里小辈的事，会成为两个人的事'],
  [FU_TO.父母, '证件、亲戚往来的事会牵着关系走'],
  [HUA_SAY.禄, '有人给到机会或资源，搭把手、添一笔进账这一类'],
];

/**
 * Both must reach the limit: for 2026, births in 1970 and 1976 get LATER, while 1970 and 1977 fall
 * through to the comparison of genders.
 */
function wordsFor([a, b]: readonly [PairPerson, PairPerson], year: number): Words {
  if ([a, b].every(({ solar }) => year - solar.y >= PAST)) return LATER;
  return a.gender === b.gender ? UNREGISTERED : [];
}

/**
 * Applies the pairs one after another, each to the outcome of the one before. A pair replaces only
 * the first place where its phrase occurs, and a phrase that doesn't occur leaves the text alone.
 */
export const fitting = (people: readonly [PairPerson, PairPerson], year: number, text: string): string =>
  wordsFor(people, year).reduce((told, [said, instead]) => told.replace(said, instead), text);

/**
 * Returns a new section and leaves the given one untouched. Only the title and the sentences are
 * reworded; the grounds of each line stay.
 */
export function fittingSection<S extends PairSections[number]>(
  people: readonly [PairPerson, PairPerson],
  year: number,
  section: S,
): S {
  const said = ({ lines }: PairView) => lines.map((line) => ({ ...line, t: fitting(people, year, line.t) }));
  const [bazi, ziwei] = section.views;
  return {
    ...section,
    title: fitting(people, year, section.title),
    views: bothViews(said(bazi), said(ziwei)),
  };
}
