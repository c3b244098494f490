import { ZW } from '../../../chart/engine/index.ts';
import { ageIn, decadeAt } from '../../../core/layers.ts';
import type { Chart, LayerKey, LayerOption } from '../../../core/types.ts';
import type { UiState } from '../../shared/state.ts';
import { jieMonthNow } from '../../shared/year-months.ts';

type Chosen = Pick<UiState, 'lnYear' | 'lyMonth' | 'lrDay' | 'lsHour'>;

/** Today in the calendar that flow months follow. */
function dayNow(now: Date): number {
  const day = now.getDate();
  if (ZW.monthMode() !== 'lunar') return day;
  return ZW.solarToLunar(now.getFullYear(), now.getMonth() + 1, day).day;
}

export interface ChosenLayer extends Required<LayerOption> {
  /** The month and the day that the branches belong to. */
  mUsed: number;
  dUsed: number;
}

/**
 * The layer that is being read, with what was chosen of year, month, day and hour; the present fills the rest. The
 * decade is that of today's age, whatever year was chosen.
 */
export function layerOptOf(
  chart: Chart,
  chosen: Chosen,
  layer: LayerKey = 'ben',
  now = new Date(),
): ChosenLayer {
  const year = chosen.lnYear ?? now.getFullYear();
  const mUsed = chosen.lyMonth ?? jieMonthNow(now);
  const dUsed = chosen.lrDay ?? dayNow(now);
  const month = ZW.liuyue(chart, ZW.liunian(chart, year), mUsed);
  const day = ZW.liuri(month, dUsed);
  const hour = ZW.liushi(day, chosen.lsHour ?? chart.input.hourZhi);
  return {
    layer,
    dxBranch: decadeAt(chart, ageIn(chart, now.getFullYear()))?.branch ?? null,
    year,
    monthBranch: month.branch,
    dayBranch: day.branch,
    hourBranch: hour.branch,
    mUsed,
    dUsed,
  };
}
