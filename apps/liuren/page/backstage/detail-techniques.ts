/** What gods, branches and the named techniques say of the selected palace. */
import { html } from 'lit-html';
import { layersAt } from '../../casting/layers.ts';
import { GONGS } from '../../casting/palaces.ts';
import { PALACES } from '../../casting/six.ts';
import { pictureOf } from '../../techniques/god-zhi.ts';
import {
  feiGong,
  godWang,
  isZhenZhi,
  type LrDualSide,
  lingOf,
  splitDual,
  storeOf,
  taijiOf,
} from '../../techniques/lookups.ts';
import {
  DUAL,
  GODWANG_NOTE,
  MU_KU,
  QIN,
  XIUS,
  XUN_QIN,
  ZHEN_GOD,
  ZHI_FACE,
  ZHI2GOD,
  ZHU_QIN,
} from '../../techniques/tables.ts';
import type { LrChart, Palace } from '../../types.ts';
import { type Entries, type Entry, gradeView, monthText, sideText } from './entry.ts';

/**
 * Follows the kin of this palace to where its god stands on the living board: the branch gives a
 * fixed god, and the palace holding that god among the hour gods tells how the kin really fares.
 * False means there is no flight to tell, and entriesView skips it.
 */
function flyingGod(chart: LrChart, i: Palace): Entry | false {
  const fly = feiGong(chart, i);
  if (!fly) return false;
  const { qin, zhi, god, gi, gong, qin2, zhi2, wang, ling } = fly;
  // Only 吉 reads as favourable; any other luck is told as hindering. When the flight ends where it
  // began, gi equals i and the doubling note is added.
  return [
    `六神飞宫 · ${qin}的实况落${gong.n}`,
    html`本宫${qin}在地支${zhi}（${layersAt(chart, i).zhiWx}），按死六神化${god}；${god}在活六神（时六神）盘上临<b>${gong.n}</b>宫（地支${zhi2}，临${qin2}，${wang}）——此即「${qin}」的实况，${
      gong.luck === '吉' ? '偏顺、有助。' : '偏阻、多磨。'
    }${ling && `　钤法${god}居${zhi2}：${ling}`}${gi === i ? '（飞回本宫，象意叠加、力量加倍。）' : ''}`,
  ];
}

/**
 * Gives an entry on each cast, seated or not, so the reader also learns which branches would have
 * been the true seat.
 */
function trueSeat(chart: LrChart, i: Palace): Entry {
  const { zhi, god: on } = layersAt(chart, i);
  const god = on.n;
  const seated = isZhenZhi(god, zhi);
  const verdict = seated
    ? html`正临真位——<b>真六神，吉凶加倍</b>，力量显著增强：占事业得真青龙则贵人能力强、帮扶力度大；占灾祸逢真白虎则凶险加倍。`
    : '不在真位，象意按常论，吉凶不加倍。';
  return [
    `真假六神 · ${seated ? `真${god}（吉凶加倍）` : '非真位'}`,
    html`${god}真位在${ZHEN_GOD[god].join('、')}；本宫地支${zhi}${verdict}　注：真假六神与月令旺衰为两套，实战<b>以月令为主、真假为辅</b>。`,
  ];
}

function godStrength(chart: LrChart, i: Palace): Entry {
  const { season } = chart;
  const { god, god2 } = layersAt(chart, i);
  const wang = godWang(season, god.n);
  // The hour god gets the coloured grade and its note, the day god only its grade, both measured
  // against the same season.
  return [
    `六神旺衰 · ${god.n}`,
    html`${monthText(chart)}（${season}），${god.n}属${god.wx}，投影到月令为${gradeView(wang)}——${GODWANG_NOTE[wang]}；日六神${god2.n}为${godWang(season, god2.n)}。吉神旺则吉大、凶神旺则凶重，凶神死则凶不起。`,
  ];
}

/**
 * The other five palaces take 东, 南, 西, 北, 中 in walking order from the one after the self palace.
 * With self at 大安, 留连 is 东, 速喜 南, 赤口 西, 小吉 北 and 空亡 中.
 */
function direction(chart: LrChart, i: Palace): Entry {
  const row = taijiOf(chart).find(({ gi }) => gi === i);
  // The self palace is the centre itself and has no row, so it gets an explanation in place of a
  // direction.
  if (!row) {
    return [
      '太极点方位',
      '本宫即自身宫、为太极点本位。对方与失物方向，往其下一宫起的东→南→西→北→中上取（中主近处）。',
    ];
  }
  // 中 means close by, so no finer direction is drawn from the branch.
  const finer = row.dir === '中' ? '，主近处、身边、家中。' : `，细方向按地支${row.zhi}论为${row.zhiDir}。`;
  return [
    `太极点方位 · ${row.dir}`,
    html`以自身宫${GONGS[chart.shen].n}为太极点，其下一宫顺起东→南→西→北→中（中主近处）；本宫对应「<b>${row.dir}</b>」${finer}方向属相对方位，只作提示、不能精确定位。`,
  ];
}

function sharedPalace(chart: LrChart, i: Palace): Entry | false {
  const split = splitDual(chart);
  // Covers two cases at once: without a shared palace split is empty and its i undefined, which
  // equals no palace; otherwise only the shared palace passes.
  if (split?.i !== i) return false;
  const { n } = GONGS[i];
  const side = (one: LrDualSide) =>
    `${n} · ${split.zhi} · ${sideText(one)}${one.ling && `　钤法：${one.ling}`}`;
  return [
    '单宫拆双宫 · 日时同宫',
    html`本课日宫与身宫同落${n}（地支${split.zhi}），失去日/时主客对比，按技法拆两条读：<br /><b>身宫（我）：</b>${side(split.me)}<br /><b>日宫（对方/相对之事）：</b>${side(split.other)}<br />同宫拆成两条，六神互换后各自的象意即为双方的状态。`,
  ];
}

function voidBranch(chart: LrChart, i: Palace): Entry | false {
  const { xk, dayGZ } = chart;
  const { zhi, qin: kin, kong } = layersAt(chart, i);
  return (
    kong && [
      `旬空 · ${zhi}落空亡`,
      `${dayGZ.gz}日居${xk.xun}旬，旬空${xk.kong.join('、')}；本宫地支${zhi}值旬空——旬空「代表空的、空着、没有」。` +
        `此宫所乘六亲为${kin}：${kin}旬空——${XUN_QIN[kin]}。` +
        '吉事落空减吉，凶事落空减凶（书中例：官鬼爻旬空，惩罚空了故不会受到惩罚）。',
    ]
  );
}

/** Every earth branch is a store itself; the others may enter one that stands on another palace. */
function store(chart: LrChart, i: Palace): Entry | false {
  const { zhi, zhiWx } = layersAt(chart, i);
  // A name in MU_KU marks the branch as a store, and the entry then tells what enters it. Other
  // branches go on to the lookup of their own store below.
  const name = MU_KU[zhi];
  if (name) {
    // storeOf only leads from a palace to its store, so the reverse is found by asking each
    // palace. If 子 is stored in 辰 at 大安, the entry for 大安 lists the palace of 子. The inner zhi and
    // zhiWx belong to the entering palace and hide the outer ones.
    const entering = PALACES.filter((p) => storeOf(chart, p) === i).map((p) => {
      const { gong, zhi, zhiWx, qin } = layersAt(chart, p);
      return `${gong.n}宫${zhi}（${zhiWx}，临${qin}）`;
    });
    return [
      '墓库论',
      `本宫地支${zhi}为${name}（四墓库：辰水库、戌火库、丑金库、未木库）` +
        (entering.length > 0 ? `，${entering.join('、')}入库于此` : '') +
        '。入库主收藏、受制、被困，事有归藏；如书中例：妻财子水入兄弟库（辰为水库），易被朋友、同学、同事等平辈人所坑骗。',
    ];
  }
  const holder = storeOf(chart, i);
  // Null alone means that no palace of this cast holds the store; index 0 is a real one.
  if (holder === null) return false;
  const { gong, zhi: ku, qin } = layersAt(chart, holder);
  return [
    '墓库论',
    `本宫地支${zhi}（五行属${zhiWx}）入库于${ku}（${ku}为${MU_KU[ku]}，落${gong.n}宫，临${qin}）` +
      '——墓库论：入库主收藏、受制、被困，事有归藏、难以脱身；入兄弟库尤易被平辈人所坑骗（书中例）。',
  ];
}

/** `month` is told between the stores and the kin. */
export function techniqueEntries(chart: LrChart, i: Palace, month: Entry): Entries {
  const { god, god2, qin: kin, zhi, zhiWx } = layersAt(chart, i);
  const picture = pictureOf(god.n, zhi);
  const fixed = ZHI2GOD[zhi];
  // The pair of gods has no order, but the table's keys do, so the swapped key is tried before
  // giving up.
  const dual = DUAL[`${god.n}+${god2.n}`] ?? DUAL[`${god2.n}+${god.n}`];
  const [ling, ling2] = [lingOf(god.n, zhi), lingOf(god2.n, zhi)];
  // The lookups report a miss in different ways: null for a picture, undefined for a pair, an
  // empty string for a 钤法. Each condition tests for its own, and the resulting false is skipped
  // when drawn. The day god's 钤法 is left out when it is the same god as the hour's, as it would
  // repeat the entry above.
  return [
    [`${god.n}象意`, god.xiang],
    [`${zhi}（${zhiWx}）相貌`, ZHI_FACE[zhi]],
    picture !== null && [`${god.n}居${zhi} · 组合取象`, picture],
    [
      `日六神（暗层）· ${god2.n}`,
      `以占课当日${chart.dayGZ.gz}日，日支${chart.dayGZ.zhi}起青龙，按青龙→朱雀→勾陈→腾蛇→白虎→玄武顺排（双六神技法，日六神为辅）。${god2.xiang}`,
    ],
    dual !== undefined && [`双六神组合 · ${god.n} + ${god2.n}`, `${dual}（本宫时六神与日六神的叠加取象）`],
    [
      `死六神 · ${fixed}`,
      `${zhi}支对应${fixed}（六神飞宫法：寅卯青龙、巳午朱雀、申酉白虎、亥子玄武、辰丑勾陈、未戌腾蛇），可与时六神、日六神对照取象。`,
    ],
    flyingGod(chart, i),
    trueSeat(chart, i),
    godStrength(chart, i),
    direction(chart, i),
    sharedPalace(chart, i),
    ling !== '' && [
      `钤法 · ${god.n}居${zhi}`,
      `见书中「心印赋」一篇。心印赋钤法（六神游行）：${god.n}居${zhi}——${ling}`,
    ],
    ling2 !== '' && god2 !== god && [`钤法 · 日六神${god2.n}居${zhi}`, `${god2.n}居${zhi}——${ling2}`],
    [
      `十二星宿 · ${XIUS[zhi].n}宿`,
      `${zhi}支对应${XIUS[zhi].n}宿（十二星宿法，以十二地支与十二星宿进行换象）。${XIUS[zhi].t}`,
    ],
    voidBranch(chart, i),
    store(chart, i),
    month,
    kin !== '自身' && [`${kin}取象`, QIN[kin]],
    i === chart.shen && [`自身六亲主事：${chart.selfQin}`, ZHU_QIN[chart.selfQin]],
  ];
}
