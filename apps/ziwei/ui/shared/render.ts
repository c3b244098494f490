import { toast } from '../../../shared/toast.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { Chart } from '../../core/types.ts';
import { castBirth } from './cast.ts';
import { xianContext } from './layers.ts';
import { state } from './state.ts';
import { type View, viewOf } from './view.ts';

/**
 * Events write the state and call `render`, which casts the chart and draws the panels. A choice made on the
 * chart face redraws only what depends on it: "palace", "layer", and "year" for a layer that changed the year.
 */
export type Path = 'full' | 'year' | 'layer' | 'palace';

export interface Panel {
  on: readonly Path[];
  draw(view: View): void;
}

/** Drawn from the state alone, so that they follow it even when no chart can be cast. */
type Input = () => void;

interface Page {
  inputs: readonly Input[];
  panels: readonly Panel[];
}

let page: Page = { inputs: [], panels: [] };
/** After a failed cast the panels lag behind the state, whatever the next path would redraw. */
let behind = false;

export const usePage = (next: Page): void => {
  page = next;
};

/** Panels that load after the first chart are drawn for the one that is there. */
export function addPanels(panels: readonly Panel[]): void {
  page = { ...page, panels: [...page.panels, ...panels] };
  const { chart, ctx } = state;
  if (!chart || !ctx || behind) return;
  const view = viewOf(chart, ctx, state, false);
  for (const panel of panels) guarded(() => panel.draw(view));
}

/** One failing panel leaves the others drawn. */
export function guarded(draw: () => void): void {
  try {
    draw();
  } catch (error) {
    console.warn(error);
  }
}

function cast(): Chart | null {
  try {
    ZW.setDouMode(state.settings.douMode);
    ZW.setMonthMode(state.settings.monthMode);
    return castBirth(state);
  } catch (error) {
    toast((error instanceof Error && error.message) || '排盘失败');
    return null;
  }
}

/** Says whether the chart could be cast; if not, the user has been told why and the last chart stays. */
export function render(path: Path = 'full', tellFace = path === 'full' || path === 'palace'): boolean {
  const chart = cast();
  if (chart) {
    state.chart = chart;
    state.solar = chart.solarClock ?? chart.solar;
    state.selectedBranch ??= chart.mingBranch;
    state.ctx = xianContext(chart, state);
    if (state.lnYear !== null) state.lnYear = state.ctx.year;
    state.hl = null;
  }
  page.inputs.forEach(guarded);
  if (!chart || !state.ctx) {
    behind = true;
    return false;
  }
  const view = viewOf(chart, state.ctx, state, tellFace || behind);
  const due = behind ? 'full' : path;
  behind = false;
  for (const panel of page.panels) {
    if (panel.on.includes(due)) guarded(() => panel.draw(view));
  }
  return true;
}
