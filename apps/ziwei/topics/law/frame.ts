/** The layers that a caller chose: where each has its life palace, which stem sets it off, what it is called. */

import { ZW } from '../../chart/engine/index.ts';
import { branchOf, GAN, ganzhiText, mod, stemOf, ZHI } from '../../core/ganzhi.ts';
import { palaceAt } from '../../core/palaces.ts';
import { sihuaFor } from '../../core/sihua.ts';
import { JIE_NAME, jieJdn } from '../../core/solar-months.ts';
import type { Branch, Chart, HourLayer, MonthLayer, Sihua, Stem, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';

export interface LawOptions {
  /** The decade's palace; without it the result's own decade. */
  dxBranch?: Branch | null | undefined;
  /** Leaves out the year and all that is finer. */
  noRen?: boolean | undefined;
  /** 1 to 12. */
  lyMonth?: number | null | undefined;
  /** 1 to 30. */
  lrDay?: number | null | undefined;
  /** A double-hour; 0 is 子. */
  lsHour?: Branch | null | undefined;
}

export interface Source {
  title: string;
  /** Where the layer's life palace stands. */
  life: Branch;
  gan: Stem;
  sihua: Sihua;
}

const natalSource = (chart: Chart): Source => ({
  title: `天盘 · 生年四化（${chart.yearGanzhi}）`,
  life: chart.mingBranch,
  gan: chart.yearGan,
  sihua: chart.sihua,
});

function decadeSource(chart: Chart, branch: Branch): Source {
  const { name, ganzhi, gan, daxian } = palaceAt(chart, branch);
  return {
    title: `地盘 · 大限四化（${name} ${ganzhi} · ${daxian.join('–')} 岁）`,
    life: branch,
    gan,
    sihua: sihuaFor(chart, gan),
  };
}

const yearSource = ({ year, ganzhi, age, branch, gan, sihua }: YearLayer): Source => ({
  title: `人盘 · 流年四化（${year} ${ganzhi} · ${age} 岁）`,
  life: branch,
  gan,
  sihua,
});

/** What a month (1 to 12) of a flow year is called: 正月·寅月, or 立春·寅月 where months go by solar terms. */
export function jieMonthLabel(year: number, month: number): string {
  const name =
    ZW.monthMode() === 'lunar' ? ZW.monthSpan(year, month - 1).name : JIE_NAME[branchOf(month - 1)];
  return `${name}·${ZHI[branchOf(month + 1)]}月`;
}

const monthSource = ({ year }: YearLayer, { month, ganzhi, branch, gan, sihua }: MonthLayer) => ({
  title: `流月 · ${jieMonthLabel(year, month)}（${ganzhi}）`,
  life: branch,
  gan,
  sihua,
  ganzhi,
});

/** Days count from the solar term that opens the month, whichever way the page counts its months. */
function daySource(chart: Chart, { year }: YearLayer, month: MonthLayer, day: number) {
  const index = mod(jieJdn(year, month.month - 1) + 49 + day - 1, 60);
  const ganzhi = ganzhiText(index);
  const gan = stemOf(index);
  return {
    title: `流日 · ${ganzhi}日`,
    life: ZW.liuri(month, day).branch,
    gan,
    sihua: sihuaFor(chart, gan),
    ganzhi,
  };
}

/** An hour has no stem of its own and takes that of the palace it stands on. */
function hourSource(chart: Chart, { hourZhi, branch }: HourLayer) {
  const { name, gan } = palaceAt(chart, branch);
  return {
    title: `流时 · ${ZW.SHICHEN[hourZhi].label}（${name}·${GAN[gan]}干）`,
    life: branch,
    gan,
    sihua: sihuaFor(chart, gan),
    hourZhi,
  };
}

export function sourcesOf(
  chart: Chart,
  { anchor, liunianYear }: Pick<FormulaResult, 'anchor' | 'liunianYear'>,
  { dxBranch, noRen, lyMonth, lrDay, lsHour }: LawOptions,
) {
  const decade = dxBranch ?? anchor.大;
  const year = liunianYear && !noRen ? ZW.liunian(chart, liunianYear) : null;
  const month = year && lyMonth ? ZW.liuyue(chart, year, lyMonth) : null;
  const day = month && lrDay ? ZW.liuri(month, lrDay) : null;
  const hour = day && lsHour != null ? ZW.liushi(day, lsHour) : null;
  return {
    tian: natalSource(chart),
    di: decade === null ? null : decadeSource(chart, decade),
    ren: year && yearSource(year),
    yue: year && month && monthSource(year, month),
    ri: year && month && day && daySource(chart, year, month, day.day),
    shi: hour && hourSource(chart, hour),
  };
}
