import { ZW } from '../../chart/engine/index.ts';
import { JIE_NAME } from '../../core/solar-months.ts';

/** A month of a flow year, 1 to 12, as the chosen month boundary calls it. */
const monthNameOf = (month: number): string =>
  ZW.monthMode() === 'lunar' ? ZW.lunarMonthName(month, false) : `${JIE_NAME[ZW.mod(month - 1, 12)]}月`;

/** With its branch: the first month is 寅. */
export const jieLabelOf = (month: number): string =>
  `${monthNameOf(month)}·${ZW.ZHI[ZW.mod(month + 1, 12)]}月`;
