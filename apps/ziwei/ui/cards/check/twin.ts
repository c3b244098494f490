import { ZW } from '../../../chart/engine/index.ts';
import { branchOf } from '../../../core/ganzhi.ts';
import { ageIn, decadeAt } from '../../../core/layers.ts';
import { perChart } from '../../../core/memory.ts';
import { whole } from '../../../core/steps.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { evaluate } from '../../../formula/evaluate.ts';
import type { SummarySection } from '../../../years/plainsum/index.ts';
import { plainLine, summarySteps } from './reading.ts';

/** The chart beside that of a twin born second, who takes the next double-hour. */

export interface TwinColumn {
  tag: '第一胎' | '第二胎';
  rows: { label: string; text: string }[];
}

export interface Twins {
  columns: [TwinColumn, TwinColumn];
  /** The double-hour of the second. */
  nextLabel: string;
}

/** What both are compared in: the section whose title holds the word, and how many of its lines. */
const ROWS = (year: number) =>
  [
    { label: '性格', word: '你这个人', most: 2 },
    { label: '父母', word: '家里人', most: 2 },
    { label: `${year} 年`, word: '盯这几件', most: 1 },
  ] as const;

/** A line without any notes, to stand beside another. */
export const cleanLine = (line: string): string => plainLine(line.replace(/【[^】]*】/g, ''));

export const joinLines = (lines: readonly string[]): string =>
  lines.reduce((text, line) => text + (text === '' || /[。！？]$/.test(text) ? '' : '；') + line, '');

const bornAt = ({ solar, input: { name, gender }, settings }: Chart, hourZhi: Branch): Chart =>
  ZW.chartFromSolar({ ...solar, hourZhi, gender, name, settings });

function summaryOf(chart: Chart, year: number): SummarySection[] {
  const decade = decadeAt(chart, ageIn(chart, year));
  try {
    const result = evaluate(chart, { liunianYear: year, daxianBranch: decade?.branch });
    return whole(summarySteps(chart, result, { year }));
  } catch (error) {
    console.warn(error);
    return [];
  }
}

function columnOf(tag: TwinColumn['tag'], chart: Chart, year: number): TwinColumn {
  const sections = summaryOf(chart, year);
  const rows = ROWS(year).map(({ label, word, most }) => {
    const lines = sections.find(({ title }) => title.includes(word))?.lines ?? [];
    const shown = lines.filter(Boolean).slice(0, most).map(cleanLine).filter(Boolean);
    return { label, text: joinLines(shown) };
  });
  return { tag, rows: rows.filter(({ text }) => text) };
}

/** The second after 亥 is 子 of the same date. Null when one of the charts can't be cast. */
export const twinCharts = perChart((chart: Chart, year: number): Twins | null => {
  const { hourZhi } = chart.input;
  const next = branchOf(hourZhi + 1);
  try {
    return {
      columns: [
        columnOf('第一胎', bornAt(chart, hourZhi), year),
        columnOf('第二胎', bornAt(chart, next), year),
      ],
      nextLabel: ZW.SHICHEN[next].label,
    };
  } catch {
    return null;
  }
});
