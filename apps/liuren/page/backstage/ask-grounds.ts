/** The grounds of the ask card, each technique in a box of its own. */
import { html } from 'lit-html';
import { WANG_NOTE } from '../../casting/branches.ts';
import { layersAt } from '../../casting/layers.ts';
import { GONGS } from '../../casting/palaces.ts';
import type { LrAsk } from '../../questions/asks/types.ts';
import { godZhiText } from '../../techniques/god-zhi.ts';
import {
  feiGong,
  gistOf,
  godWang,
  isZhenZhi,
  type LrDualSide,
  splitDual,
  storeOf,
} from '../../techniques/lookups.ts';
import { GODWANG_NOTE, MU_KU, XUN_QIN } from '../../techniques/tables.ts';
import type { LrChart, Palace } from '../../types.ts';
import { kinWeight } from './card-parts.ts';
import { type Entries, type Entry, gradeView, monthText, sideText } from './entry.ts';
import { fengShuiBox } from './place-box.ts';

/**
 * Like the other builders here, it returns a title and a body. The body is an html template where
 * it needs markup and a plain string elsewhere.
 */
function useGod(chart: LrChart, i: Palace): Entry {
  const { gong, god, star } = layersAt(chart, i);
  return [
    '用神落宫',
    html`${gong.n}（${gong.luck}，${gong.wx}·${gong.dir}），临 <b>${god.n}</b>、${star.n}。${gong.brief}。`,
  ];
}

function picture(chart: LrChart, i: Palace): Entry {
  const { god, zhi } = layersAt(chart, i);
  return [`${god.n}临${zhi}`, godZhiText(god.n, zhi)];
}

function monthStrength(chart: LrChart, i: Palace): Entry {
  const { gong, wang } = layersAt(chart, i);
  // Two outcomes for five grades: 旺 and 相 count as strong, while 休, 囚 and 死 share the advice to
  // wait.
  const advice =
    wang === '旺' || wang === '相'
      ? '用神有力，吉者应速，凶者亦凶得重。'
      : '用神失令力弱，纵有吉象亦打折，宜缓图、宜借势（待旺相之月日再举）。';
  return [
    `月令旺衰 · ${wang}`,
    html`${monthText(chart)}（${chart.season}），用神宫属${gong.wx}，当令为${gradeView(wang)}——${WANG_NOTE[wang]}。${advice}`,
  ];
}

function voidBranch(chart: LrChart, i: Palace): Entry | false {
  const { dayGZ, xk } = chart;
  const { zhi, qin, kong } = layersAt(chart, i);
  // When the branch is not void, `kong` itself is returned, and this false stands for no entry.
  return (
    kong && [
      `六亲旬空 · ${zhi}空`,
      `${dayGZ.gz}日居${xk.xun}旬，旬空${xk.kong.join('、')}，用神宫地支${zhi}值旬空——旬空「代表空的、空着、没有」：` +
        `${qin}旬空——${XUN_QIN[qin]}。吉事落空减吉，凶事落空减凶；如占官司官鬼旬空，惩罚空了故不受罚（书中例）。`,
    ]
  );
}

function store(chart: LrChart, i: Palace): Entry | false {
  const holder = storeOf(chart, i);
  // The holder is a palace number and 0 is a real palace, so the test must be for null; a plain
  // falsy check would drop the entry for that one.
  if (holder === null) return false;
  const { zhi, zhiWx, qin } = layersAt(chart, i);
  // Two palaces meet in this text: `i` gives the kin and branch that are stored, the holder gives
  // the branch that stores them, hence the renamed fields.
  const { gong, zhi: ku, qin: qin2 } = layersAt(chart, holder);
  return [
    `墓库论 · 入${gong.n}库`,
    `用神所乘${qin}，地支${zhi}属${zhiWx}，${zhiWx}入库于${ku}（${ku}为${MU_KU[ku]}，落${gong.n}宫，临${qin2}）` +
      '——入库主收藏、受制、被困，事有归藏、难以脱身；入兄弟库尤易被朋友、同学、同事等平辈人所坑骗（书中例）。',
  ];
}

function godStrength(chart: LrChart, i: Palace): Entry {
  const { god, zhi } = layersAt(chart, i);
  // This is the god's strength in the season, not the palace's as in monthStrength, so the two
  // entries can show different grades for one cast.
  const wang = godWang(chart.season, god.n);
  // Both forms bring their own punctuation, because the sentence below ends with this piece.
  const seat = isZhenZhi(god.n, zhi)
    ? html`；且本宫地支${zhi}正为${god.n}真位，<b>真六神、吉凶加倍</b>。`
    : '。';
  return [
    `六神旺衰 · ${god.n}为${wang}`,
    html`${monthText(chart)}（${chart.season}），${god.n}属${god.wx}，投影到月令为${gradeView(wang)}——${GODWANG_NOTE[wang]}${seat}`,
  ];
}

function flyingGod(chart: LrChart, i: Palace): Entry | false {
  const fly = feiGong(chart, i);
  if (!fly) return false;
  const { qin, zhi, god, gong, zhi2, qin2, ling } = fly;
  // Only 吉 reads as smooth; 平 falls in with 凶 on the side of obstruction.
  const state = gong.luck === '吉' ? '实况偏顺、有人帮衬。' : '实况偏阻，具体阻碍从这一宫取。';
  return [
    `飞宫 · ${qin}实况落${gong.n}`,
    `${qin}在地支${zhi}化${god}，${god}在时六神盘上临${gong.n}（${gong.luck}，地支${zhi2}、临${qin2}）——` +
      `${state}${ling && `　钤法：${ling}`}`,
  ];
}

function sharedPalace(chart: LrChart): Entry | false {
  const split = splitDual(chart);
  // No entry when the day and the body stand in different palaces, as there is then nothing to
  // split.
  if (!split) return false;
  // An empty `ling` adds nothing, not even the comma.
  const side = (one: LrDualSide) => sideText(one) + (one.ling && `，${gistOf(one.ling)}`);
  return [
    '单宫拆双宫 · 日时同宫',
    html`日宫与身宫同落 ${GONGS[split.i].n}（地支${split.zhi}），主客拆两条读：<b>我（身宫）</b>＝${side(split.me)}；<b>对方（日宫）</b>＝${side(split.other)}。`,
  ];
}

/**
 * The order here is the order of the list handed to the card. voidBranch, store, flyingGod and
 * sharedPalace put false in their place when they do not apply, so whatever walks the list has to
 * pass over false.
 */
export const askGrounds = (chart: LrChart, { how }: LrAsk, i: Palace): Entries => [
  useGod(chart, i),
  ['取用之法', how],
  fengShuiBox(chart),
  [`自身六亲 · ${chart.selfQin}`, kinWeight(chart)],
  picture(chart, i),
  monthStrength(chart, i),
  voidBranch(chart, i),
  store(chart, i),
  godStrength(chart, i),
  flyingGod(chart, i),
  sharedPalace(chart),
];
