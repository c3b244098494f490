import { ZW } from '../../chart/engine/index.ts';
import { yearInLife, yearOfAge } from '../../core/layers.ts';
import type { Branch, Chart } from '../../core/types.ts';
import type { UiState, XianContext } from './state.ts';

/** The fortune layers that the user chose, worked out on the chart. */

/** A month or day counts as chosen when it is neither null nor 0. */
export function xianContext(chart: Chart, state: UiState, now = new Date()): XianContext {
  const year = yearInLife(chart, state.lnYear ?? now.getFullYear());
  const ln = ZW.liunian(chart, year);
  const ly = state.lyMonth ? ZW.liuyue(chart, ln, state.lyMonth) : null;
  const lr = ly && state.lrDay ? ZW.liuri(ly, state.lrDay) : null;
  return {
    year,
    ln,
    dx: ZW.daxianOf(chart, state.dxBranch),
    xx: state.settings.showXiaoxian ? ZW.xiaoxian(chart, ln.age) : null,
    ly,
    lr,
    ls: lr && ZW.liushi(lr, state.lsHour ?? chart.input.hourZhi),
  };
}

/** The years of the chosen decade, by the branch that is each year's life palace. */
export function lnYearsInDaxian(chart: Chart, { dx }: Pick<XianContext, 'dx'>): Map<Branch, number[]> {
  const years = new Map<Branch, number[]>();
  const [from, to] = dx?.range ?? [1, 0];
  for (let age = from; age <= to; age++) {
    const { year, branch } = ZW.liunian(chart, yearOfAge(chart, age));
    years.set(branch, [...(years.get(branch) ?? []), year]);
  }
  return years;
}
