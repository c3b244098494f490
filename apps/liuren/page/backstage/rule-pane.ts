/** How a cast is made, step by step, with the steps of this one. */
import { html } from 'lit-html';
import { ZHI } from '../../../ziwei/core/ganzhi.ts';
import { useGods } from '../../casting/categories.ts';
import { gongByGod } from '../../casting/find.ts';
import { GONGS } from '../../casting/palaces.ts';
import type { LrChart } from '../../types.ts';
import { MODE_KEYS, MODES } from '../shared/modes.ts';
import { type Entries, entriesView, monthText } from './entry.ts';
import { table } from './table.ts';

/**
 * Each step states the general rule and then its result on this chart, so the numbers can be
 * checked by hand.
 */
function steps(chart: LrChart): Entries {
  const { ri, shen, zhiIdx, dayGZ, xk, startNote, catLabel, season } = chart;
  const [day, body, zhi] = [GONGS[ri].n, GONGS[shen].n, ZHI[zhiIdx]];
  return [
    ['一 · 定日宫与身宫', `日宫看对方和所问的事，身宫看自己。本课${startNote}`],
    ['二 · 排五星', `木星、火星、土星、金星、水星、天空，从日宫顺排。本课木星落${day}。`],
    [
      '三 · 排六神',
      `青龙、朱雀、勾陈、白虎、玄武、腾蛇，子时、午时从大安起，每过一个时辰往后移一宫。本课按${zhi}起，青龙落${GONGS[gongByGod(chart, '青龙')].n}。`,
    ],
    [
      '四 · 排地支与六亲',
      `身宫放起课的地支，往后每宫隔一支；各宫地支与它比生克，就得六亲。本课${body}放${zhi}。`,
    ],
    ['五 · 取用神', `问什么事，就看代表它的六亲、六神或宫。本课问${catLabel}，用神取${useGods(catLabel)}。`],
    [
      '六 · 看旺衰与旬空',
      `农历月份定五行的强弱，起课日定哪两个地支落空。本课${monthText(chart)}（${season}），${dayGZ.gz}日旬空${xk.kong.join('、')}。`,
    ],
  ];
}

/**
 * The expression strips each rule up to its first full-width colon, as the mode's name already has
 * a column; a rule without that colon stays whole. The mode of this cast is the highlighted row.
 */
export const rulePane = (chart: LrChart) => html`
  <h3>四种起法</h3>
  ${table(
    ['起法', '怎么数'],
    MODE_KEYS.map((mode) => ({
      on: mode === chart.cfg.mode,
      cells: [MODES[mode].name, MODES[mode].rule.replace(/^.*?：/, '')],
    })),
  )}
  <p class="note">每次数宫，起点那一宫算第一，按大安、留连、速喜、赤口、小吉、空亡的顺序走，走完再从大安数起。</p>
  <h3>排盘六步</h3>
  ${entriesView(steps(chart))}
`;
