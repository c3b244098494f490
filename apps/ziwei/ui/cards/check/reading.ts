import { fitsMinors, isMinor } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import {
  produceSteps,
  QUIET_YEAR,
  type SummaryOptions,
  type SummarySection,
} from '../../../years/plainsum/sections.ts';
import type { UiState } from '../../shared/state.ts';
import { layerOptOf } from './layer-option.ts';

/** The chart in six plain sections, to hold against one's life. */
export interface CheckSection {
  readonly title: string;
  readonly lines: readonly string[];
  /** It tells the year that was chosen. */
  readonly isChosen: boolean;
}

const FAMILY = '相处上，';

/** A line whose opening doesn't fit goes whole, since the rest hangs on it; a family's clauses stand by themselves. */
function lineForMinors(line: string): string {
  const pieces = line.split(/(?<=[。；])/);
  const isFamily = line.startsWith(FAMILY);
  if (!isFamily && !fitsMinors(pieces[0] ?? '')) return '';
  const told = pieces.filter(fitsMinors).join('').replace(/；$/, '。');
  return isFamily && told !== '' && !/^(?:相处上|父母之间)，/.test(told) ? FAMILY + told : told;
}

/** The summary as its reader may see it. */
export function* summarySteps(
  chart: Chart,
  formulas: FormulaResult,
  options: SummaryOptions,
  now = new Date(),
): Generator<void, SummarySection[]> {
  const sections = yield* produceSteps(chart, formulas, options);
  if (!isMinor(chart, now)) return sections;
  return sections
    .filter(({ title }) => fitsMinors(title))
    .map((section) => {
      const lines = section.lines.map(lineForMinors).filter((line) => line !== '');
      // Only a year can tell of love alone.
      return { ...section, lines: lines.length > 0 ? lines : [QUIET_YEAR] };
    });
}

/** Without remarks in brackets, and without headings inside the line. */
export const plainLine = (line: string): string =>
  line
    .replace(/（[^）]*）/g, '')
    .replace(/：/g, '，')
    .replace(/，+/g, '，')
    .trim();

export function* checkSteps(
  chart: Chart,
  formulas: FormulaResult,
  state: UiState,
  now = new Date(),
): Generator<void, CheckSection[]> {
  const { lnYear, lnSrc } = state;
  const options = { year: lnYear ?? now.getFullYear(), layerOpt: layerOptOf(chart, state, lnSrc, now) };
  const sections = yield* summarySteps(chart, formulas, options, now);
  return sections.map(({ title, lines }) => ({
    title,
    lines: lines.filter((line) => line !== '').map(plainLine),
    isChosen: lnYear !== null && title.includes(String(lnYear)),
  }));
}
