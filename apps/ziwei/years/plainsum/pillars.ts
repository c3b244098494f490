/** A person by the four pillars. */

import { ZW } from '../../chart/engine/index.ts';
import { perChart } from '../../core/memory.ts';
import type { Chart } from '../../core/types.ts';
import type { TenGod } from '../../core/wuxing.ts';
import { type BaziBirth, type BaziChart, ZWBZ } from '../../pillars/bazi-fusion/index.ts';
import { GOD_KIN, GOD_SELF, GOD_WORK, MONEY_BY_COUNT } from './pillar-texts.ts';

function birthOf({ input, solar, tst }: Chart): BaziBirth {
  const { gender, hh, mm, subHour, hourZhi } = input;
  if (tst) return { y: tst.y, m: tst.m, d: tst.d, hh: tst.hh, mm: tst.mm, gender };
  if (hh !== null) return { ...solar, hh, mm: mm ?? 0, gender };
  return { ...solar, hh: subHour && hourZhi === 0 ? 23 : ZW.hourZhiMid(hourZhi), mm: 0, gender };
}

const pillarsOf = perChart((chart: Chart): BaziChart | null => {
  try {
    return ZWBZ.chart(birthOf(chart));
  } catch {
    return null;
  }
});

type Count = BaziChart['tenGods']['count'];

const countOf = (chart: Chart): Count => pillarsOf(chart)?.tenGods.count ?? {};

/** By the two gods that a birth holds most of. */
export const baziSelf = (chart: Chart): string =>
  (Object.entries(countOf(chart)) as [TenGod, number][])
    .sort(([, a], [, b]) => b - a)
    .slice(0, 2)
    .map(([god]) => GOD_SELF[god])
    .join('');

/** By the stronger of two gods, the first of equals; empty when neither is there. */
function kinTrait(chart: Chart, one: TenGod, other: TenGod): string {
  const count = countOf(chart);
  const [a = 0, b = 0] = [count[one], count[other]];
  const [once, more] = GOD_KIN[b > a ? other : one] ?? ['', ''];
  if (a + b === 0) return '';
  return Math.max(a, b) > 1 ? more : once;
}

export const parentBazi = (chart: Chart, who: string): string =>
  who === 'father' ? kinTrait(chart, '偏财', '正财') : kinTrait(chart, '正印', '偏印');

export const spouseBazi = (chart: Chart): string =>
  chart.input.gender === 'm' ? kinTrait(chart, '正财', '偏财') : kinTrait(chart, '正官', '七杀');

function moneyHabit({ 正财: regular = 0, 偏财: varied = 0 }: Count): string {
  if (regular + varied === 0) return MONEY_BY_COUNT.none;
  if (regular + varied === 1) return MONEY_BY_COUNT.one;
  if (varied === regular) return MONEY_BY_COUNT.both;
  return varied > regular ? MONEY_BY_COUNT.varied : MONEY_BY_COUNT.regular;
}

export function baziWorkMoney(chart: Chart): string {
  if (!pillarsOf(chart)) return '';
  const count = countOf(chart);
  const most = Math.max(...GOD_WORK.map(([god]) => count[god] ?? 0));
  const [, work = ''] = (most > 0 && GOD_WORK.find(([god]) => count[god] === most)) || [];
  return `${work && `${work}；`}${moneyHabit(count)}。`;
}
