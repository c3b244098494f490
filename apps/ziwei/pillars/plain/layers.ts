/** The chosen decade, year and month of a chart. */
import { ZW } from '../../chart/engine/index.ts';
import { decadeAt } from '../../core/layers.ts';
import type { Branch, Chart, Stem } from '../../core/types.ts';

export interface PlainLayer {
  kind: 'dx' | 'ln' | 'yue';
  label: '大运' | '流年' | '流月';
  ganzhi: string;
  gan: Stem;
  branch: Branch;
  /** The ages of a decade. */
  range?: [from: number, to: number];
  month?: number;
}

export interface LayerChoice {
  /** The nominal age. */
  age?: number | null;
  year?: number | null;
  /** Counts only with a year. */
  month?: number | null;
}

/** From the coarsest to the finest. */
export function layersOf(chart: Chart, { age, year, month }: LayerChoice = {}): PlainLayer[] {
  const layers: PlainLayer[] = [];
  const decade = age == null ? null : decadeAt(chart, age);
  if (decade) {
    const { ganzhi, gan, branch, daxian } = decade;
    layers.push({ kind: 'dx', label: '大运', ganzhi, gan, branch, range: daxian });
  }
  if (year == null) return layers;

  const flowYear = ZW.liunian(chart, year);
  const { ganzhi, gan, branch } = flowYear;
  layers.push({ kind: 'ln', label: '流年', ganzhi, gan, branch });
  if (month != null) {
    const flowMonth = ZW.liuyue(chart, flowYear, month);
    layers.push({
      kind: 'yue',
      label: '流月',
      ganzhi: flowMonth.ganzhi,
      gan: flowMonth.gan,
      branch: flowMonth.branch,
      month,
    });
  }
  return layers;
}
