/** The tables that a cast is read with, to look things up. */
import { html } from 'lit-html';
import { WANG, WANG_NOTE } from '../../casting/branches.ts';
import { GODS, STARS } from '../../casting/gods.ts';
import { GONGS } from '../../casting/palaces.ts';
import { QIN } from '../../techniques/tables.ts';
import type { LrChart } from '../../types.ts';
import { gradeView, monthText } from './entry.ts';
import { table } from './table.ts';

/**
 * The first four tables are the same for each cast. Only the last depends on the chart: it takes
 * the row of WANG for the season and lists the grade of each element with its meaning, in the same
 * colours as the palace details.
 */
export const refPane = (chart: LrChart) => html`
  <h3>六宫</h3>
  ${table(
    ['宫', '五行 · 方位', '宫数', '大意'],
    GONGS.map(({ n, luck, wx, dir, nums, brief }) => ({
      cells: [`${n}（${luck}）`, `${wx} · ${dir}`, nums, brief],
    })),
  )}
  <h3>六神</h3>
  ${table(
    ['神', '象意'],
    GODS.map(({ n, wx, xiang }) => ({ cells: [`${n}（${wx}）`, xiang] })),
  )}
  <h3>六亲</h3>
  ${table(
    ['亲', '代表'],
    Object.entries(QIN).map((cells) => ({ cells })),
  )}
  <h3>五星</h3>
  ${table(
    ['星', '提示'],
    STARS.map(({ n, ji, t }) => ({ cells: [`${n}（${ji}）`, t] })),
  )}
  <h3>本月旺衰 · ${monthText(chart)}（${chart.season}）</h3>
  ${table(
    ['五行', '旺衰', '怎么看'],
    Object.entries(WANG[chart.season]).map(([wx, grade]) => ({
      cells: [wx, gradeView(grade), WANG_NOTE[grade]],
    })),
  )}
`;
