import { once, perChart } from '../../core/memory.ts';
import { lookup, type Optional } from '../../core/registry.ts';
import type { Chart } from '../../core/types.ts';
import type { FlyChart } from '../../flights/feixing/index.ts';
import type { FormulaResult } from '../../formula/index.ts';
import type { LawRecord, LayerRow } from '../../topics/infer.ts';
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

/** The engines load after the chart, together with the panels that ask for them. */
function engine<Name extends keyof Optional>(name: Name): Optional[Name] {
  const found = lookup(name);
  if (!found) throw new Error(`${name} has not been loaded`);
  return found;
}

const flightsOf = perChart((chart: Chart) => engine('ZWF').build(chart));

export function viewOf(chart: Chart, ctx: XianContext, state: UiState, tellFace: boolean): View {
  const { dxBranch, lnYear, lyMonth, lrDay, lsHour } = state;
  const formulas = once(() =>
    engine('ZWFORM').evaluate(chart, { daxianBranch: dxBranch, liunianYear: lnYear }),
  );
  const layers = once(() => {
    try {
      const laws = engine('ZWINF');
      const law = laws.lawOf(chart, formulas(), { dxBranch, lyMonth, lrDay, lsHour });
      return { law, rows: laws.layerRowsOf(chart, law) };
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
