/** The months in which a landing comes due. */

import { ZW } from '../../chart/engine/index.ts';
import { branchOf } from '../../core/ganzhi.ts';
import type { Branch, Chart, Role, YearLayer } from '../../core/types.ts';
import { ZWFORM } from '../../formula/index.ts';
import type { WholeLifeMonth } from './types.ts';

/** The months for a role's transformation that lands on a branch. */
export type Calendar = (landing: Branch, srcRole: Role) => readonly WholeLifeMonth[];

/**
 * The month whose life palace reaches the landing, and the month whose palace of the same role does. The twelve
 * months stand on twelve branches one after another, so each is found by counting.
 */
export function calendarOf(chart: Chart, flowYear: YearLayer, from = ''): Calendar {
  const first = ZW.liuyue(chart, flowYear, 1).branch;
  const mark = from && `${from}落点·`;
  const known = new Map<string, WholeLifeMonth[]>();
  const month = (life: number, who: string): WholeLifeMonth => {
    const index = branchOf(life - first);
    const { text } = ZW.monthSpan(flowYear.year, index);
    return { m: index + 1, name: text, why: `${mark}流月${who}走到落点` };
  };
  return (landing, srcRole) => {
    const key = landing + srcRole;
    const before = known.get(key);
    if (before) return before;
    const { IDX, ROLE_FULL } = ZWFORM;
    const months = [month(landing, '命宫')];
    if (srcRole !== '命') months.push(month(landing + IDX[srcRole], ROLE_FULL[srcRole]));
    known.set(
      key,
      months.sort((a, b) => a.m - b.m),
    );
    return months;
  };
}

export const monthsOf = (
  chart: Chart,
  flowYear: YearLayer,
  branch: Branch,
  srcRole: Role,
  { from }: { from?: string } = {},
): readonly WholeLifeMonth[] => calendarOf(chart, flowYear, from)(branch, srcRole);
