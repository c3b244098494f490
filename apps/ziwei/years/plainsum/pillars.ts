/** A person by the four pillars. */

import { ZW } from '../../chart/engine/index.ts';
import { perChart } from '../../core/memory.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import type { TenGod } from '../../core/wuxing.ts';
import { type BaziBirth, type BaziChart, ZWBZ } from '../../pillars/bazi-fusion/index.ts';
import { GOD_KIN, GOD_SELF, GOD_WORK, LEVEL_SELF, MONEY_BY_COUNT } from './pillar-texts.ts';

/**
 * The time comes from tst if there is one, then from the clock, then from the hour branch. An hour
 * of 0 is a real time, so hh is compared with null. Without a clock time, branch 0 with subHour
 * set gives 23 on the same date.
 */
function birthOf({ input, solar, tst }: Chart): BaziBirth {
  const { gender, hh, mm, subHour, hourZhi } = input;
  if (tst) return { y: tst.y, m: tst.m, d: tst.d, hh: tst.hh, mm: tst.mm, gender };
  if (hh !== null) return { ...solar, hh, mm: mm ?? 0, gender };
  return { ...solar, hh: subHour && hourZhi === 0 ? 23 : ZW.hourZhiMid(hourZhi), mm: 0, gender };
}

/**
 * A birth that ZWBZ.chart throws on is held as null: baziSelf and baziWorkMoney then return an
 * empty text, and countOf an empty count.
 */
const pillarsOf = perChart((chart: Chart): BaziChart | null => {
  try {
    return ZWBZ.chart(birthOf(chart));
  } catch {
    return null;
  }
});

type Count = BaziChart['tenGods']['count'];

const countOf = (chart: Chart): Count => pillarsOf(chart)?.tenGods.count ?? {};

export function baziSelf(chart: Chart): string {
  const pillars = pillarsOf(chart);
  if (!pillars) return '';
  // The two that a birth holds most of.
  const gods = (Object.entries(countOf(chart)) as [TenGod, number][])
    .sort(([, a], [, b]) => b - a)
    .slice(0, 2)
    .map(([god]) => GOD_SELF[god]);
  return `你${[entryOf(LEVEL_SELF, pillars.wang.level), ...gods].filter(Boolean).join('，')}。`;
}

/** The stronger of two gods; the first of equals, none when neither is there. */
function stronger(chart: Chart, one: TenGod, other: TenGod): TenGod | null {
  const count = countOf(chart);
  // Without these zeros two missing gods would add up to NaN, the null case would be passed over
  // and the first god would be told though absent.
  const [a = 0, b = 0] = [count[one], count[other]];
  if (a + b === 0) return null;
  return b > a ? other : one;
}

export function parentBazi(chart: Chart, who: string): string {
  const god = who === 'father' ? stronger(chart, '偏财', '正财') : stronger(chart, '正印', '偏印');
  return god ? (GOD_KIN[god] ?? GOD_SELF[god]) : '';
}

export function spouseBazi(chart: Chart): string {
  const isMan = chart.input.gender === 'm';
  const god = isMan ? stronger(chart, '正财', '偏财') : stronger(chart, '正官', '七杀');
  return god ? GOD_SELF[god] : '';
}

export function baziWorkMoney(chart: Chart): string {
  if (!pillarsOf(chart)) return '';
  const count = countOf(chart);
  const most = Math.max(...GOD_WORK.map(([god]) => count[god] ?? 0));
  // If none of these gods has an entry in the count, most is 0 but undefined === 0 matches
  // nothing, so only the money is told.
  const work = GOD_WORK.find(([god]) => count[god] === most)?.[1];
  const riches = (count.正财 ?? 0) + (count.偏财 ?? 0);
  const money = MONEY_BY_COUNT[riches === 0 ? 'none' : riches === 1 ? 'one' : 'more'];
  return `${work ? `${work}；` : ''}${money}。`;
}
