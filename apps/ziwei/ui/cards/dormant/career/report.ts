/*
 * Builds one paragraph on work from two independent sources. The trades are tested one by one
 * against the chart, and the four pillars add lines on the leading god, the structure and the
 * useful elements. Either source may come up empty: the first then has a sentence of its own, the
 * second is left out.
 */
import { attempt } from '../../../../core/attempt.ts';
import type { Chart } from '../../../../core/types.ts';
import type { TenGod } from '../../../../core/wuxing.ts';
import type { BaziChart } from '../../../../pillars/bazi-fusion/index.ts';
import { industry } from '../../../../topics/trades/fit.ts';
import { INDUSTRY } from '../../../../topics/trades/trades.ts';
import { bzChartOf } from '../../shared/birth-pillars.ts';
import { GOD_CAREER, WX_IND } from './texts.ts';

/** Which work suits somebody: the trades that the chart shows, and what the four pillars say of it. */

export interface CareerReport {
  kind: 'career';
  head: string;
  /** The trades that are named. */
  pick: string[];
}

type Pillars = Pick<BaziChart, 'tenGods' | 'xiyong' | 'dayMaster'>;
type Count = (...gods: TenGod[]) => number;

const GODS = Object.keys(GOD_CAREER) as TenGod[];

/**
 * The first case that holds wins, so order matters: money 3 with output 1 gives the first
 * sentence, not the one for money alone. The third is left with money of exactly 1, as 2 or more
 * would have stopped at the first.
 */
function structureOf(count: Count): string {
  const money = count('正财', '偏财');
  const output = count('食神', '伤官');
  const office = count('正官', '七杀');
  if (money >= 2 && output >= 1) return '财旺又有食伤相生，靠专业或手艺挣钱比纯打工顺';
  if (office >= 2 && count('正印', '偏印') >= 1) return '官印相生，体制、教育或专业技术这条路更稳';
  if (output >= 2 && money >= 1) return '食伤生财，适合把技术或作品做成生意';
  if (money >= 3) return '财星偏旺，做和钱、资源打交道的事更对路';
  return office >= 2 ? '官杀偏旺，规矩清楚、有职责边界的环境更合适' : '';
}

export function baziCareerLines({ tenGods, xiyong, dayMaster }: Pillars): string[] {
  const count: Count = (...gods) => gods.reduce((sum, god) => sum + (tenGods.count[god] ?? 0), 0);
  // On a tie the god listed earlier in GOD_CAREER stays. If none is counted, the first one is left
  // standing, and the check on its count below drops the line.
  const leading = GODS.reduce((first, god) => (count(god) > count(first) ? god : first));
  const { type, note } = GOD_CAREER[leading];
  const useful = xiyong.xiyong.slice(0, 2).map(({ name }) => name);
  // Without useful elements the day master's own stands in, so the line on trades has at least one
  // element.
  const elements = useful.length > 0 ? useful : [dayMaster.wxName];
  const trades = elements.map((element) => WX_IND[element]).join('；');
  return [
    count(leading) > 0 ? `偏「${type}」，${note}` : '',
    structureOf(count),
    `行业属性偏 ${elements.join('、')}，对应 ${trades} 这一类`,
  ].filter(Boolean);
}

const MOST_TRADES = 4;

/** The trades that the chart shows; those that a transformation touches go before the others. */
function tradesOf(chart: Chart) {
  const fits = Object.keys(INDUSTRY).flatMap((trade) => {
    const fit = attempt(() => industry(chart, trade));
    return fit && fit.tier !== '取象不明' ? [fit] : [];
  });
  const touched = fits.filter(({ tier }) => tier !== '取象对得上');
  const isTouched = touched.length > 0;
  // A single touched trade is enough to leave out all the untouched ones, even if fewer than four
  // remain.
  return { names: (isTouched ? touched : fits).slice(0, MOST_TRADES).map(({ name }) => name), isTouched };
}

export function buildCareerReport(chart: Chart): CareerReport {
  const { names, isTouched } = tradesOf(chart);
  const moved = isTouched ? '，其中四化真的落到这一线的也在这几个里面' : '，但四化还没落到这一线';
  const byChart =
    names.length > 0
      ? `紫微看，取象对得上这一行的有 ${names.join('、')}${moved}。这里只说对得上、被引动，不排先后。`
      : '紫微看，盘上没有哪一行的取象或四化对得上，先按现成熟悉的路走。';
  // If the pillars fail, the empty list keeps the report going with the chart's half alone.
  const lines = attempt(() => baziCareerLines(bzChartOf(chart)), []);
  const byPillars = lines.length > 0 ? `八字看，${lines.join('；')}。` : '';
  return { kind: 'career', head: byChart + byPillars, pick: names };
}
