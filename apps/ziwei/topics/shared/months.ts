import { ZW } from '../../chart/engine/index.ts';
import { branchOf, ZHI } from '../../core/ganzhi.ts';
import { JIE_NAME } from '../../core/solar-months.ts';

/** What a month (1 to 12) of a flow year is called: 正月·寅月, or 立春·寅月 where months go by solar terms. */
export function jieMonthLabel(year: number, month: number): string {
  const name =
    ZW.monthMode() === 'lunar' ? ZW.monthSpan(year, month - 1).name : JIE_NAME[branchOf(month - 1)];
  return `${name}·${ZHI[branchOf(month + 1)]}月`;
}
