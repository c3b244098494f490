/** A cast in a row of chips: how it was made and where it fell. */
import { html } from 'lit-html';
import { ZHI } from '../../ziwei/core/ganzhi.ts';
import { GONGS } from '../casting/palaces.ts';
import type { LrChart, Mode } from '../types.ts';
import { chartText } from './backstage/chart-text.ts';
import { copy } from './shared/actions.ts';
import { inShort } from './shared/cut.ts';

export interface Chip {
  label: string;
  value: string;
  /**
   * Becomes a CSS class beside "chip"; without a tone the class part is empty.
   */
  tone?: 'jade' | 'gold' | 'red';
}

const MODE_WORD = { ritime: '日时', shike: '时刻', number: '数字', zeji: '月日时' } satisfies Record<
  Mode,
  string
>;

/**
 * Builds the chips in display order. Day, month and number are read only under the modes that use
 * them, since a cast of another mode may leave them undefined and the text would then show that
 * word.
 */
function summaryChips(chart: LrChart): Chip[] {
  const { mode, zhi, ke, day, month, num, question } = chart.cfg;
  const hour = `${ZHI[zhi]}时`;
  const chips: Chip[] = [{ label: '起课', value: MODE_WORD[mode] }];
  if (mode === 'ritime') chips.push({ label: '农历', value: `${day}日` });
  // The number may itself be text when it is too long to be exact; String covers both forms.
  if (mode === 'number') chips.push({ label: '报数', value: String(num) });
  if (mode === 'zeji') chips.push({ label: '农历', value: `${month}月${day}日` });
  chips.push(
    mode === 'shike' ? { label: '时 / 刻', value: `${hour} · ${ZHI[ke]}刻` } : { label: '时辰', value: hour },
    { label: '日宫', value: GONGS[chart.ri].n, tone: 'jade' },
    { label: '身宫', value: GONGS[chart.shen].n },
    { label: '用神', value: chart.cat.y.join('、'), tone: 'gold' },
  );
  // Without a picked category the 用神 chip above still shows a value, so this one tells the reader
  // that the reading is general.
  if (!chart.catPicked) chips.push({ label: '所占', value: '未选 · 总断', tone: 'red' });
  if (question) chips.push({ label: '所问', value: inShort(question) });
  return chips;
}

export const summary = (chart: LrChart) => html`
  <div id="summary" class="chips">
    ${summaryChips(chart).map(
      ({ label, value, tone = '' }) => html`<span class="chip ${tone}">${label} <b>${value}</b></span>`,
    )}
    <button type="button" class="btn backstage" @click=${() => copy(chartText(chart), '课式已复制')}>复制课式</button>
  </div>
`;
