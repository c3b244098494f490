/*
 * Gathers the rules on a cast chart into one list of lines and publishes them together with the
 * single rules. `judge` runs every group in a fixed order, then files the same lines by theme. The
 * chart must be complete, with strength, useful elements and decades, because the rules read these
 * and do not cast anew.
 */
import { GANHE, LIUHE } from '../../core/combinations.ts';
import { twelve } from '../../core/ganzhi.ts';
import { opposite } from '../../core/palaces.ts';
import { publish } from '../../fxvoice/publish.ts';
import type { BaziChart } from '../bazi-fusion/index.ts';
import { chongPairs, findGanhe, findLiuhe, findSanhe, ganheWith } from './bonds.ts';
import { chainRatios, heChongShape, specialGe, wxBalance } from './elements.ts';
import { godCombos } from './god-combos.ts';
import { src } from './line.ts';
import { caveats, dayunGenderNote, familyNote, noHourNote } from './notes.ts';
import { carry, score60 } from './strength.ts';
import { wxCount } from './structure.ts';
import { timing, weakMeetCai } from './timing.ts';
import { type RuleLine, type RuleMoment, type RuleTag, TAGS } from './types.ts';

export type { RuleLine, RuleMoment, RuleSource, RuleTag } from './types.ts';

/**
 * `hasHour` is split off from the moment that the timing rules receive. It is not read from the
 * chart, so the caller has to pass false for three pillars.
 */
function judge(chart: BaziChart, { hasHour, ...moment }: RuleMoment & { hasHour?: boolean } = {}) {
  const strength = score60(chart);
  const items: RuleLine[] = [
    carry(chart),
    ...strength.lines,
    ...godCombos(chart),
    ...timing(chart, moment).lines,
    ...noHourNote(hasHour),
    ...wxBalance(chart),
    ...heChongShape(chart),
    ...chainRatios(chart),
    ...specialGe(chart),
    ...weakMeetCai(chart, moment),
    ...familyNote(chart),
    ...dayunGenderNote(chart),
    ...caveats(),
  ];
  // Starts from the tags, so each theme has a list even when it is empty, and the lines keep their
  // order within it.
  const byTheme = Object.fromEntries(
    TAGS.map((tag) => [tag, items.filter((item) => item.tag === tag)]),
  ) as Record<RuleTag, RuleLine[]>;
  return { score60: strength.score, special: strength.special, items, byTheme };
}

/** What the structure of four pillars shows, line by line: tendencies, never events. */
export const ZWRULES = publish('ZWRULES', {
  judge,
  score60,
  carry,
  timing,
  godCombos,
  // Published with the chart as first argument, which is ignored; the inner function takes only
  // the flag.
  noHourNote: (_chart: unknown, hasHour?: boolean) => noHourNote(hasHour),
  wxBalance,
  heChongShape,
  chainRatios,
  specialGe,
  weakMeetCai,
  familyNote,
  dayunGenderNote,
  caveats,
  wxCount,
  chongPairs,
  ganheWith,
  findGanhe,
  findLiuhe,
  findSanhe,
  src,
  /** The branch that each one clashes with. */
  CHONG: twelve(opposite),
  GANHE,
  LIUHE,
});
