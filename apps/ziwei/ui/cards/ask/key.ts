import type { UiState } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';

/** Tells one chart and time from another: a name or a way of showing the chart makes no difference. */
export function askKey({ chart, ctx }: Pick<View, 'chart' | 'ctx'>, { dxBranch, settings }: UiState): string {
  const { name: _, ...birth } = chart.input;
  const { leapMonth, sihuaGeng, monthMode, douMode } = settings;
  const rules = [leapMonth, sihuaGeng, monthMode, douMode];
  return JSON.stringify([birth, chart.solarClock ?? chart.solar, chart.tst, rules, dxBranch, ctx.year]);
}
