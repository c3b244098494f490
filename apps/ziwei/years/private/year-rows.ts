/** A life year by year: the topics that move, one sentence each. */

import { ganzhiText } from '../../core/ganzhi.ts';
import { decadeAt, yearOfAge } from '../../core/layers.ts';
import type { Chart, Palace } from '../../core/types.ts';
import { SELF_SAY } from '../../flights/palhua/palace-texts.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { yunOf } from '../../topics/fortune/yun.ts';
import { palaceStar, selfHua, viewOf } from './background.ts';
import { formulaBreak } from './breakdown.ts';
import { markRepeated, merge } from './merge.ts';
import { sentenceOf } from './sentence.ts';
import { keyTone, leaning, rounded, scoreOf, toldTopics } from './topics.ts';
import type { DigestItem, DigestYear, FormulaGroup, TopicVerdict } from './types.ts';
import { altFaceOf, mainHitOf } from './verdicts.ts';

export interface YearRange {
  /** Nominal ages, both inclusive. */
  from?: number;
  to?: number;
  /** The rows of an earlier call, handed back instead of worked out anew. */
  rows?: readonly DigestYear[];
}

/**
 * Rows of one year share `told`, so the order of calls matters: the first topic with a star keeps
 * its full sentence and later ones may lose a clause. The star is the view's own where there is
 * one, otherwise that of the heaviest hit.
 */
function itemOf(
  chart: Chart,
  verdict: TopicVerdict,
  { age, groups, told }: { age: number; groups: readonly FormulaGroup[]; told: Set<string> },
): DigestItem {
  const { k, pal, key, score, motion } = verdict;
  const main = mainHitOf(verdict);
  const view = viewOf(chart, k);
  const star = view?.star || main?.star || '';
  let t = sentenceOf(verdict, { age, groups, palStar: palaceStar(chart, pal), chart, view });
  // Cuts the closing clause only if it runs to the very end: a sentence with ，, 。 or ； after 卡在
  // stays whole.
  if (star && told.has(star)) t = t.replace(/，卡在[^，。；]*$/, '');
  told.add(star);
  // The final 。 or ； goes first, so that the added clause follows a single ；.
  if (k !== '双亲' && selfHua(chart, pal)?.type === '忌') {
    t = `${t.replace(/[。；]$/, '')}；${SELF_SAY[pal]}`;
  }
  const alt = altFaceOf(verdict);
  return {
    k,
    pal,
    t,
    tone: keyTone(key),
    viewLabel: view ? `${view.label}·本命${view.pal}` : '',
    score,
    w: rounded(scoreOf(verdict)),
    motion,
    star,
    hua: main ? main.type + main.wrel : '',
    alt: alt?.say ?? '',
    altMark: alt?.mark ?? '',
    ...(alt && { altMore: alt.more }),
  };
}

/** 父母 and 双亲 speak of the same people; the heavier one is told. */
function withoutDouble(topics: readonly TopicVerdict[]): readonly TopicVerdict[] {
  const parent = topics.find(({ k }) => k === '父母');
  const couple = topics.find(({ k }) => k === '双亲');
  if (!parent || !couple) return topics;
  // On equal scores 父母 stays and 双亲 goes.
  const dropped = scoreOf(parent) >= scoreOf(couple) ? couple : parent;
  return topics.filter((topic) => topic !== dropped);
}

function yearRow(chart: Chart, R: FormulaResult, age: number, decade: Palace): DigestYear | null {
  const year = yearOfAge(chart, age);
  const fortune = yunOf(chart, R, { dxBranch: decade.branch, lnYear: year });
  if (!fortune) return null;
  const { ln } = fortune;
  const [lo, hi] = decade.daxian;
  // The sixty-year cycle starts at 甲子, which the year 4 was, hence the 4 taken off: 1984 gives
  // 1980, a multiple of 60, and so 甲子.
  const span = {
    year,
    ganzhi: ganzhiText(year - 4),
    age,
    dx: { title: ln?.dxTitle || `${lo}-${hi}`, lo, hi },
    dxBranch: decade.branch,
  };
  // A year layer that is absent or has no topics falls back on the decade's topics, and without a
  // decade layer on an empty list, which makes the year quiet.
  const candidates = ln?.topics.length ? ln.topics : (fortune.dx?.topics ?? []);
  const chosen = withoutDouble(toldTopics(candidates, age));
  if (chosen.length === 0) return { ...span, rows: [], worst: 'flat', quiet: true };
  const groups = formulaBreak(chart, year);
  // A fresh set for each year: a star told last year doesn't shorten this year's sentences.
  const told = new Set<string>();
  const rows = merge(chosen.map((verdict) => itemOf(chart, verdict, { age, groups, told })));
  return { ...span, rows, groups, worst: leaning(rows), quiet: false };
}

/** Ages that no decade holds have no row. */
export function yearRows(
  chart: Chart | null | undefined,
  R: FormulaResult | null | undefined,
  { from = 6, to = 90, rows }: YearRange = {},
): readonly DigestYear[] {
  // Rows handed in win over the chart and the ages, neither of which is checked against them. An
  // empty list counts as none and the years are worked out.
  if (rows?.length) return rows;
  if (!chart?.input.lunarYear || !R) return [];
  const years: DigestYear[] = [];
  for (let age = from; age <= to; age++) {
    const decade = decadeAt(chart, age);
    const row = decade && yearRow(chart, R, age, decade);
    if (row) years.push(row);
  }
  // Repeats are counted across years, so this has to wait until the whole list is there.
  return markRepeated(years);
}
