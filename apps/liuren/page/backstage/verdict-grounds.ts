/** The grounds of the verdict card. */
import { html } from 'lit-html';
import { layersAt } from '../../casting/layers.ts';
import { GONGS } from '../../casting/palaces.ts';
import { SIT } from '../../questions/situations.ts';
import {
  feiGong,
  gistOf,
  godWang,
  isZhenZhi,
  type LrDualSide,
  splitDual,
  taijiOf,
} from '../../techniques/lookups.ts';
import { GODWANG_NOTE } from '../../techniques/tables.ts';
import type { LrChart, Palace } from '../../types.ts';
import { kinWeight } from './card-parts.ts';
import { type Entries, type Entry, gradeView, monthText, sideText } from './entry.ts';
import { fengShuiBox } from './place-box.ts';

/**
 * `i` may be a supposed palace, so the layers are read for it and not for the chart's own use
 * palace.
 */
function board(chart: LrChart, i: Palace): Entry {
  const { gong, god, god2, star, wang } = layersAt(chart, i);
  // With `yongIdx` at [1, 4] and `i` at 1, only palace 4 is named; with `i` at 2, both are. The
  // text below uses this list only when the chart has more than one use palace, so `join` has
  // something to join there.
  const others = chart.yongIdx.filter((palace) => palace !== i).map((palace) => GONGS[palace].n);
  return [
    '盘面依据 · 用神宫',
    html`${gong.n}（${gong.luck}，${gong.wx}·${gong.dir}），临 <b>${god.n}</b>（日六神 ${god2.n}）、<b>${star.n}</b>；${monthText(chart)}，${gong.wx}当令为${gradeView(wang)}。${chart.yongIdx.length > 1 ? `其余用神落 ${others.join('、')}。` : ''}`,
  ];
}

/**
 * Two separate tests meet here: the season and the god give the grade, while the god and the
 * branch of the palace decide whether it is 真. Neither result alters the other; they are only set
 * side by side.
 */
function godStrength(chart: LrChart, i: Palace): Entry {
  const { god, zhi } = layersAt(chart, i);
  const wang = godWang(chart.season, god.n);
  const seat = isZhenZhi(god.n, zhi)
    ? html`且本宫地支${zhi}正为${god.n}真位——<b>真六神，吉凶加倍</b>。`
    : '非真位，吉凶按常论。';
  return [
    '六神旺衰 · 真假六神',
    html`${monthText(chart)}，用神宫临<b>${god.n}</b>（${god.wx}）为${gradeView(wang)}——${GODWANG_NOTE[wang]}。${seat}<small>（旺衰为主、真假为辅。）</small>`,
  ];
}

/**
 * Returns false when `feiGong` finds nothing, which leaves the entry out of the reading.
 */
function flyingGod(chart: LrChart, i: Palace): Entry | false {
  const fly = feiGong(chart, i);
  if (!fly) return false;
  const { qin, zhi, god, gong, zhi2, qin2, wang, ling } = fly;
  // Only 吉 takes the favourable wording; 平 and 凶 share the other.
  const state = gong.luck === '吉' ? '实况偏顺、有人帮衬。' : '实况偏阻、须从这一宫取具体阻碍。';
  return [
    `飞宫补充 · ${qin}实况落${gong.n}`,
    `${qin}在地支${zhi}化${god}，${god}在时六神盘上临${gong.n}（地支${zhi2}、临${qin2}、${wang}）——` +
      `${gong.n}宫${gong.luck}，${state}${ling && `　钤法：${ling}`}`,
  ];
}

/**
 * Takes no palace, since it depends on the chart alone: a supposition made on the card leaves this
 * entry as it was.
 */
function sharedPalace(chart: LrChart): Entry | false {
  const split = splitDual(chart);
  if (!split) return false;
  // An empty `ling` adds nothing, heading included; otherwise its gist follows the side's own
  // text.
  const side = (one: LrDualSide) => sideText(one) + (one.ling && `　钤法：「${gistOf(one.ling)}」`);
  return [
    '单宫拆双宫 · 日时同宫',
    html`日宫与身宫同落 <b>${GONGS[split.i].n}</b>（地支${split.zhi}），主客对比按下法拆两条读：<br />身宫（我）：${side(split.me)}<br />日宫（对方／相对之事）：${side(split.other)}<br />两神各自的象意即双方状态，不再分宫比主客。`,
  ];
}

/**
 * `gods` is indexed by palace, so the same index yields both the palace name and the god on it.
 */
const bothPalaces = ({ shen, ri, gods }: LrChart): Entry => [
  '身宫 · 日宫',
  html`身宫 <b>${GONGS[shen].n}</b> 临 ${gods[shen].n}，日宫 <b>${GONGS[ri].n}</b>（对方 / 相对之事）。资料强调：不能单看六宫或单看六神，须四盘合参。`,
];

/**
 * Two directions are given: the fixed one of the palace, and the one counted with the body palace
 * as centre.
 */
function whenAndWhere(chart: LrChart, i: Palace): Entry {
  const { nums, dir } = GONGS[i];
  // The rows are searched by palace because their order is not that of the index. Without a match
  // `toward` stays undefined, which lit-html draws as nothing.
  const row = taijiOf(chart).find(({ gi }) => gi === i);
  const toward =
    row &&
    html`太极点方位：以自身宫${GONGS[chart.shen].n}为太极点顺起，用神宫在「<b>${row.dir}（地支${row.zhi}·${row.zhiDir}）</b>」，找人找物先往此方看。`;
  return [
    '应期 · 方位',
    html`宫数 ${nums}；宫位 ${dir}方。${toward}${SIT[i].act}。断日时宜用转宫法从日宫顺转。`,
  ];
}

/**
 * The order here is the reading order. Entries that take `i` follow a supposed palace, while the
 * others stay with the chart. Parts with nothing to say remain in the list as false.
 */
export const verdictGrounds = (chart: LrChart, i: Palace): Entries => [
  board(chart, i),
  fengShuiBox(chart),
  godStrength(chart, i),
  flyingGod(chart, i),
  sharedPalace(chart),
  [`自身六亲主事 · ${chart.selfQin}`, html`按资料，此主事${kinWeight(chart)}`],
  bothPalaces(chart),
  whenAndWhere(chart, i),
];
