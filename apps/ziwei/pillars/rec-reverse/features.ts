/** What someone may know of a chart, and whether a chart has it. */
import { ZHI } from '../../core/ganzhi.ts';
import { mainStars } from '../../core/palaces.ts';
import type { Branch, Chart, Hua } from '../../core/types.ts';

export interface ChartFeatures {
  /** Branch characters of the life and the body palace. */
  mingBranch?: string;
  shenBranch?: string;
  ju?: string;
  /** Stars that must all stand among the life palace's main stars. */
  mainStars?: string[];
  /** The stars of the birth year's 禄 and 忌. */
  huaLu?: string;
  huaJi?: string;
}

type Test = (chart: Chart) => boolean;

export const starOf = (chart: Chart, type: Hua): string =>
  chart.sihua.find((entry) => entry.type === type)?.star ?? '';

/** One test for each feature that was given. */
export function testsOf(wanted: ChartFeatures): Test[] {
  const tests: Test[] = [];
  const branch = (text: string | undefined, of: (chart: Chart) => Branch) => {
    if (ZHI.some((zhi) => zhi === text)) tests.push((chart) => ZHI[of(chart)] === text);
  };
  const name = (text: string | undefined, of: (chart: Chart) => string) => {
    const trimmed = text?.trim();
    if (trimmed) tests.push((chart) => of(chart) === trimmed);
  };
  branch(wanted.mingBranch, (chart) => chart.mingBranch);
  branch(wanted.shenBranch, (chart) => chart.shenBranch);
  name(wanted.ju, (chart) => chart.juName);
  name(wanted.huaLu, (chart) => starOf(chart, '禄'));
  name(wanted.huaJi, (chart) => starOf(chart, '忌'));
  const stars = wanted.mainStars?.filter(Boolean) ?? [];
  if (stars.length) tests.push((chart) => stars.every((star) => mainStars(chart.palaces[0]).includes(star)));
  return tests;
}
