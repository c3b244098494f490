import { fitsMinors, forMinors, isMinor } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { produce, type SummaryOptions, type SummarySection } from '../../../years/plainsum/sections.ts';
import type { UiState } from '../../state.ts';
import { layerOptOf } from './layer-option.ts';

/** The chart in six plain sections, to hold against one's life. */
export interface CheckSection {
  readonly title: string;
  readonly lines: readonly string[];
  /** It tells the year that was chosen. */
  readonly isChosen: boolean;
}

/** A line whose opening doesn't fit goes whole: the rest hangs on it. */
const lineForMinors = (line: string): string =>
  fitsMinors(line.split('；')[0] ?? '') ? forMinors(line) : '';

/** The summary as its reader may see it. */
export function summaryFor(
  chart: Chart,
  formulas: FormulaResult,
  options: SummaryOptions,
  now = new Date(),
): SummarySection[] {
  const sections = produce(chart, formulas, options);
  if (!isMinor(chart, now)) return sections;
  return sections
    .filter(({ title }) => fitsMinors(title))
    .map((section) => ({ ...section, lines: section.lines.map(lineForMinors) }));
}

/** Without remarks in brackets, and without headings inside the line. */
const plainLine = (line: string): string =>
  line
    .replace(/（[^）]*）/g, '')
    .replace(/：/g, '，')
    .replace(/，+/g, '，')
    .trim();

export function checkSections(
  chart: Chart,
  formulas: FormulaResult,
  state: UiState,
  now = new Date(),
): CheckSection[] {
  const { lnYear, lnSrc } = state;
  const options = { year: lnYear ?? now.getFullYear(), layerOpt: layerOptOf(chart, state, lnSrc, now) };
  return summaryFor(chart, formulas, options, now).map(({ title, lines }) => ({
    title,
    lines: lines.filter((line) => line !== '').map(plainLine),
    isChosen: lnYear !== null && title.includes(String(lnYear)),
  }));
}
