import { perChart } from '../core/memory.ts';
import type { Chart } from '../core/types.ts';
import { type FlyChart, ZWF } from '../flights/feixing/index.ts';
import { type FormulaResult, ZWFORM } from '../formula/index.ts';
import { type LawRecord, type LayerRow, ZWINF } from '../topics/infer.ts';
import type { UiState, XianContext } from './state.ts';

/** What one drawing of the page shows. The engines work when a panel first asks, then all panels share the answer. */
export interface View {
  readonly chart: Chart;
  readonly ctx: XianContext;
  /** False when the choice was made on the chart face, which shows it already. */
  readonly tellFace: boolean;
  /** The flights of all palaces. */
  readonly fx: FlyChart;
  /** Every formula, tested for the chosen decade and year. */
  readonly fxr: FormulaResult;
  /** What the chosen layers do to each other; null when that can't be told. */
  readonly law: LawRecord | null;
  readonly layerRows: readonly LayerRow[];
}

function once<T>(work: () => T): () => T {
  let done: { result: T } | null = null;
  return () => {
    done ??= { result: work() };
    return done.result;
  };
}

const flightsOf = perChart((chart: Chart) => ZWF.build(chart));

export function viewOf(chart: Chart, ctx: XianContext, state: UiState, tellFace: boolean): View {
  const { dxBranch, lnYear, lyMonth, lrDay, lsHour } = state;
  const formulas = once(() => ZWFORM.evaluate(chart, { daxianBranch: dxBranch, liunianYear: lnYear }));
  const layers = once(() => {
    try {
      const law = ZWINF.lawOf(chart, formulas(), { dxBranch, lyMonth, lrDay, lsHour });
      return { law, rows: ZWINF.layerRowsOf(chart, law) };
    } catch (error) {
      console.warn(error);
      return { law: null, rows: [] };
    }
  });
  return {
    chart,
    ctx,
    tellFace,
    get fx() {
      return flightsOf(chart);
    },
    get fxr() {
      return formulas();
    },
    get law() {
      return layers().law;
    },
    get layerRows() {
      return layers().rows;
    },
  };
}
