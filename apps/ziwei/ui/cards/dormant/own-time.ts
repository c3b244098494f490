/*
 * Decides which decade and year the overviews tell and builds the pagers that move them. A new
 * choice on the chart comes first, then the time last told for the same chart, then today. One
 * remembered time is shared by the callers, so paging in one overview moves the others too.
 */
import { ageIn } from '../../../core/layers.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { nearestDxBranch } from '../../shared/layer-choice.ts';
import { state, type UiState } from '../../shared/state.ts';
import { decadeBeside, dtDxNav, dtLnNav, yearBeside } from '../fortune/pager.ts';
import { pagerView } from '../fortune/section.ts';

/** The decade and the year that the overviews tell: they page by themselves, until the chart's own choice changes. */

type Chosen = Pick<UiState, 'dxBranch' | 'lnYear'>;

export interface OwnTime {
  chart: Chart;
  dx: Branch;
  ln: number;
  /** What was chosen on the chart when it was last looked at. */
  seen: Chosen;
}

/**
 * Passes a choice on just when it changed. From 2030 to 2030 gives null, so a paged 2031 survives;
 * from 2030 to 2032 gives 2032.
 */
const ifNew = <T>(chosen: T | null, seen: T | null | undefined): T | null =>
  chosen === seen ? null : chosen;

export function ypEffective(
  chart: Chart,
  { dxBranch, lnYear }: Chosen,
  last: OwnTime | null,
  now = new Date(),
): OwnTime {
  // Compared by identity: a chart that was built anew starts from today.
  const own = last?.chart === chart ? last : null;
  const year = now.getFullYear();
  return {
    chart,
    dx: ifNew(dxBranch, own?.seen.dxBranch) ?? own?.dx ?? nearestDxBranch(chart, ageIn(chart, year)),
    ln: ifNew(lnYear, own?.seen.lnYear) ?? own?.ln ?? year,
    seen: { dxBranch, lnYear },
  };
}

/**
 * Must be brought up to date through ownTime before a pager is built, since the pagers step from
 * the time they are given.
 */
let time: OwnTime | null = null;

export function ownTime(chart: Chart): OwnTime {
  time = ypEffective(chart, state, time);
  return time;
}

/**
 * Null means there is nothing on that side: the time stays and false tells the pager that nothing
 * moved.
 */
function page(to: OwnTime | null): boolean {
  time = to ?? time;
  return to !== null;
}

export const decadePager = (own: OwnTime) =>
  pagerView(dtDxNav(own.chart, { dxBranch: own.dx }), (dir) => {
    const beside = decadeBeside(own.chart, own.dx, dir);
    return page(beside && { ...own, dx: beside.branch });
  });

export const yearPager = (own: OwnTime) =>
  pagerView(dtLnNav(own.chart, { lnYear: own.ln }), (dir) => {
    const ln = yearBeside(own.chart, own.ln, dir);
    return page(ln === null ? null : { ...own, ln });
  });
