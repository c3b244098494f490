/** 合不合: how much of two charts meets. The four pillars score; the palaces only count landings. */

import { LIUHE, SANHE } from '../../ziwei/core/combinations.ts';
import { GAN, ZHI } from '../../ziwei/core/ganzhi.ts';
import { opposite } from '../../ziwei/core/palaces.ts';
import type { Branch } from '../../ziwei/core/types.ts';
import { WX } from '../../ziwei/core/wuxing.ts';
import { bothViews } from './lines.ts';
import {
  DAY_BRANCHES,
  DAY_STEMS,
  FAVOURABLE,
  type Landings,
  SPOUSE_STARS,
  spouseRule,
  verdictOf,
  verdictText,
  YEAR_BRANCHES,
} from './match-texts.ts';
import { matchZiwei } from './match-ziwei.ts';
import { combine, dayBranch, inGroup, inPair, SPOUSE_STAR, spouseElement } from './relations.ts';
import { fuPalace, landingOn, relSigs } from './spouse-line.ts';
import type { MatchSection, Pair, PairLine, PairPerson, PairSummary } from './types.ts';

/**
 * What one comparison adds to the score, together with the sentence that accounts for it. A value
 * of 0 leaves the score alone but still shows its line.
 */
interface Step {
  value: number;
  line: PairLine;
}

const step = (value: number, line: PairLine): Step => ({ value, line });

function dayStems([a, b]: Pair): Step {
  const [one, other] = [a.bz.dayMaster, b.bz.dayMaster];
  // Stems that combine stand five apart in the cycle of ten, as 甲 and 己 do; the absolute value
  // makes it hold whichever person comes first.
  if (Math.abs(one.gan - other.gan) === 5) return step(2, DAY_STEMS.combined(GAN[one.gan], GAN[other.gan]));
  if (one.wx === other.wx) return step(0.5, DAY_STEMS.sameElement(WX[one.wx]));
  return step(-0.5, DAY_STEMS.different(WX[one.wx], WX[other.wx]));
}

function dayBranches([a, b]: Pair): Step {
  const [one, other] = [dayBranch(a), dayBranch(b)];
  const names = [ZHI[one], ZHI[other]] as const;
  // Has to come before the triads: inGroup finds a branch in one group with itself, so two people
  // of 午 would otherwise get 1.5 and the wrong sentence instead of 1.
  if (one === other) return step(1, DAY_BRANCHES.same(names[0]));
  if (inPair(one, other, LIUHE)) return step(2, DAY_BRANCHES.pair(...names));
  if (inGroup(one, other, SANHE)) return step(1.5, DAY_BRANCHES.triad(...names));
  if (opposite(one) === other) return step(-2, DAY_BRANCHES.clash(...names));
  return step(0, DAY_BRANCHES.none());
}

/**
 * Weighs far less than the day branches, half a point either way. Two people of the same year
 * branch count as combined, through the group they share with themselves. Unrelated years give
 * null and so no line at all.
 */
function yearBranches([a, b]: Pair): Step | null {
  const [one, other]: [Branch, Branch] = [a.bz.pillars[0].zhi, b.bz.pillars[0].zhi];
  if (combine(one, other)) return step(0.5, YEAR_BRANCHES.combined(ZHI[one], ZHI[other]));
  if (opposite(one) === other) return step(-0.5, YEAR_BRANCHES.clash(ZHI[one], ZHI[other]));
  return null;
}

/**
 * One direction only: whether b's day master is among the elements that favour a. The callers ask
 * it both ways round.
 */
const wants = (a: PairPerson, b: PairPerson): boolean =>
  a.bz.xiyong.xiyong.some(({ wx }) => wx === b.bz.dayMaster.wx);

function favourable([a, b]: Pair): Step | null {
  // Whoever is in balance has no favourable element, and then the step rests for both.
  if ([a, b].some(({ bz }) => bz.xiyong.xiyong.length === 0)) return null;
  const [wxA, wxB] = [WX[a.bz.dayMaster.wx], WX[b.bz.dayMaster.wx]];
  // The case of both must be asked first, since either of the single ones would also be true then
  // and give 1 instead of 2.
  if (wants(a, b) && wants(b, a)) return step(2, FAVOURABLE.both(a.name, b.name, wxA, wxB));
  if (wants(a, b)) return step(1, FAVOURABLE.one(a.name, b.name, wxB));
  // When b is the one in need, the names change places, because the sentence begins with whoever
  // needs the element.
  return wants(b, a) ? step(1, FAVOURABLE.one(b.name, a.name, wxA)) : null;
}

function spouseStars([a, b]: Pair): Step {
  const rule = spouseRule(a.gender, b.gender);
  const [starA, starB] = [SPOUSE_STAR[a.gender], SPOUSE_STAR[b.gender]];
  // Compares the element that stands for a's partner with b's day master; the next line does the
  // same the other way round. One hit is worth 0.75, two are worth 1.5, and none still gives a
  // line, at 0.
  const meets = spouseElement(a) === b.bz.dayMaster.wx;
  const isMet = spouseElement(b) === a.bz.dayMaster.wx;
  if (meets && isMet) return step(1.5, SPOUSE_STARS.both(rule, a.name, starA, b.name, starB));
  if (meets) return step(0.75, SPOUSE_STARS.one(rule, a.name, starA));
  return isMet ? step(0.75, SPOUSE_STARS.one(rule, b.name, starB)) : step(0, SPOUSE_STARS.none(rule));
}

/**
 * The order here is the order of the lines in the 八字 view. The sum does not depend on it.
 */
const STEPS: readonly ((pair: Pair) => Step | null)[] = [
  dayStems,
  dayBranches,
  yearBranches,
  favourable,
  spouseStars,
];

/**
 * Adds up both charts. zwCross counts transformations leaving one spouse palace for the other's
 * life palace, so one direction can bring several. zwFuHit asks only whether the two palaces stand
 * on the same branch, and gives at most one for each direction.
 */
function countLandings([a, b]: Pair): Landings {
  const [one, other] = [relSigs(a.zw), relSigs(b.zw)];
  const [fuA, fuB] = [fuPalace(a.zw), fuPalace(b.zw)];
  const [lifeA, lifeB] = [a.zw.mingBranch, b.zw.mingBranch];
  return {
    zwIn: one.inN + other.inN,
    zwChong: one.chongN + other.chongN,
    zwSelf: one.selfN + other.selfN,
    zwCross: landingOn(fuA, lifeB).length + landingOn(fuB, lifeA).length,
    zwFuHit: Number(fuA.branch === lifeB) + Number(fuB.branch === lifeA),
  };
}

/** Nobody is told that all or nothing meets. */
const figure = (value: number): number => Math.min(98, Math.max(8, Math.round(value)));

function summarize(steps: readonly Step[], landings: Landings): PairSummary {
  const score = steps.reduce((sum, { value }) => sum + value, 0);
  const plus = steps.filter(({ value }) => value > 0).length;
  const minus = steps.filter(({ value }) => value < 0).length;
  const { zwIn, zwChong, zwSelf, zwCross, zwFuHit } = landings;
  // An entering transformation weighs 2, a striking one 1, one that stays at home a half, and what
  // passes between the charts 1.5. One entering and one striking make 3.
  const zwRaw = 2 * zwIn + zwChong + 0.5 * zwSelf + 1.5 * (zwCross + zwFuHit);
  // A score of 4 gives 50 + 28 = 78. With a zwRaw of 3 the palaces give 28 + 24 = 52, and the mean
  // is 65. Both sides are rounded and held within 8 and 98 before the mean is taken, so a score of
  // 7, which would come to 99, enters it as 98.
  const bzPct = figure(50 + 7 * score);
  const zwPct = figure(28 + 8 * zwRaw);
  const pct = figure((bzPct + zwPct) / 2);
  return {
    ...verdictOf(pct),
    score,
    pct,
    bzPct,
    zwPct,
    zwRaw,
    plus,
    minus,
    text: verdictText(plus, minus, landings),
  };
}

export function matchLayer(a: PairPerson, b: PairPerson): MatchSection {
  // A step that returns null becomes an empty list and disappears, so it counts neither in the
  // score nor among the lines.
  const steps = STEPS.flatMap((read) => read([a, b]) ?? []);
  return {
    key: 'match',
    title: '合不合',
    summary: summarize(steps, countLandings([a, b])),
    views: bothViews(
      steps.map(({ line }) => line),
      matchZiwei([a, b]),
    ),
  };
}
