import { assemble } from '../../ziwei/chart/engine/assemble.ts';
import { entryPoints } from '../../ziwei/chart/engine/birth.ts';
import { castPairChart } from '../../ziwei/chart/engine/natal.ts';
import { publish } from '../../ziwei/fxvoice/publish.ts';

// The pair page has no settings for these switches, and names no month.
const {
  setDouMode,
  douMode,
  monthSpan,
  monthSpanJie,
  setMonthMode,
  monthMode,
  lunarMonthSpan,
  lunarYearSpan,
  jieDate,
  JIE_CN,
  ...shared
} = assemble();

/** The pair page's own chart engine. */
export const ZW = publish('ZW', { ...shared, ...entryPoints(castPairChart) });
