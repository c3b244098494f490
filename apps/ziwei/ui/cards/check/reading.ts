import { ageIn } from '../../../core/layers.ts';
import { entryOf } from '../../../core/table.ts';
import type { Chart, LayerKey } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { ZWPSUM } from '../../../years/plainsum/index.ts';
import type { UiState } from '../../state.ts';
import { layerOptOf } from './layer-option.ts';

/** The chart in six plain sections, to hold against one's life. */
export interface CheckSection {
  readonly title: string;
  readonly lines: readonly string[];
  /** It tells the year that was chosen. */
  readonly isChosen: boolean;
}

/** Without remarks in brackets, and without headings inside the line. */
const plainLine = (line: string): string =>
  line
    .replace(/（[^）]*）/g, '')
    .replace(/：/g, '，')
    .replace(/，+/g, '，')
    // Said of a partnership, it would foretell its end.
    .replace('做事卡着，处处不顺', '做事容易卡住，多留些时间')
    .trim();

/** How a family gets on is told in the layer that is being read: its moods pass, its people stay. */
const WHEN: Readonly<Record<LayerKey, string>> = {
  ben: '',
  dx: '眼下这十年',
  ln: '这一年',
  ly: '这个月',
  lr: '这一天',
  ls: '这个时辰',
};

/** What these sections tell a child. */
const TO_A_CHILD: Readonly<Record<string, string>> = { 工作和钱: '学习和零花钱', 感情: '朋友' };

export function checkSections(
  chart: Chart,
  formulas: FormulaResult,
  state: UiState,
  now = new Date(),
): CheckSection[] {
  const { lnYear, lnSrc } = state;
  const options = { year: lnYear ?? now.getFullYear(), layerOpt: layerOptOf(chart, state, lnSrc, now) };
  const age = ageIn(chart, options.year);
  const isChild = age > 0 && age < 18;
  return ZWPSUM.produce(chart, formulas, options).map(({ title, lines }) => ({
    title: (isChild && entryOf(TO_A_CHILD, title)) || title,
    lines: lines
      .filter((line) => line !== '')
      .map((line) => plainLine(line).replace(/^相处上/, `${WHEN[lnSrc]}相处上`)),
    isChosen: lnYear !== null && title.includes(String(lnYear)),
  }));
}
