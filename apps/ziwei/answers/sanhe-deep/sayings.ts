/*
 * Turns a main star and its surroundings into the course's conditional sentences. `sayingsOf`
 * looks up the star's list in `SAYINGS` and hands the same `StarPlace` to each function there;
 * each tests its own condition and gives a sentence or null. The functions share no state, so the
 * order within a list settles only the order of the lines.
 */
import type { MainStar } from '../../core/main-stars.ts';
import { HELPLINE } from '../../core/safety.ts';
import type { Brightness, PalaceName } from '../../core/types.ts';

/** What the course says of a star under a condition. Whoever may be in danger reads first where to find help. */

export interface StarPlace {
  palace: PalaceName;
  bright: Brightness;
  /** The stars in the palace itself, and the harming ones among them. */
  own: readonly string[];
  evil: readonly string[];
  /** The stars in the palace and the one opposite; and with the two in triangle to it. */
  near: readonly string[];
  met: readonly string[];
  jiStar: string;
}

/** Null where the condition doesn't hold. */
type Saying = (place: StarPlace) => string | null;

/**
 * The result follows the order of `wanted`, not that of the palace. Callers that take the first
 * hit rely on it: with both 铃星 and 擎羊 met, `graveInjury` names 擎羊.
 */
const among = (stars: readonly string[], wanted: readonly string[]): string[] =>
  wanted.filter((star) => stars.includes(star));

const stuckThoughts: Saying = ({ evil }) =>
  evil.length >= 2 && among(evil, ['擎羊', '陀罗']).length > 0
    ? `巨门同宫见${evil.slice(0, 2).join('、')}：心里难受到撑不住时，先请信得过的人陪着，也可以打 ${HELPLINE}，或去看医生。` +
      '课上说两颗煞星同在这里，人容易起轻生的念头；那是拿极端的组合来说，不是预言。'
    : null;

const lawsuit: Saying = ({ bright, met }) =>
  met.includes('天刑') && ['陷', '平', '不'].includes(bright)
    ? '太阳不亮，又会天刑：课上说必有官司。太阳若是亮的，会天刑指的反而是军警、执法这类差事。'
    : null;

/**
 * Looks at the palace and its opposite only; a harming star or 忌 in the triangle doesn't count.
 */
const longIllness: Saying = ({ near, jiStar }) =>
  near.includes(jiStar) && among(near, ['擎羊', '陀罗', '火星', '铃星']).length > 0
    ? '天同见煞星，忌也在这条线上：课上说要么动手术、脸上留疤，要么一场小病拖几年。这是倾向，不是定数。'
    : null;

const graveInjury: Saying = ({ met }) => {
  const [star] = among(met, ['擎羊', '铃星']);
  return star ? `七杀会${star}：课上说应期一到，有受重伤的风险。` : null;
};

const scars: Saying = ({ met, jiStar }) => {
  const [star] = among(met, ['擎羊', '陀罗']);
  // Both are needed: a blade and the star that bears 忌. 天刑 alone only lengthens a sentence that
  // already holds.
  if (!star || !met.includes(jiStar)) return null;
  const lust = met.includes('天刑') ? '，再见天刑，还说会为情欲惹上官司' : '';
  return `贪狼会${star}，忌也会进来：课上有破相见血、落下残疾的说法${lust}。放到平常日子里，多半只是磕碰，或皮肤、牙齿、嘴上的小毛病。`;
};

const blades: Saying = ({ palace, met, jiStar }) => {
  const stars = among(met, ['擎羊', '陀罗', '天刑']);
  if (stars.length === 0) return null;
  // 忌 replaces the softening sentence instead of following it, so the line never says both.
  const overMoney = met.includes(jiStar)
    ? '忌也会进来，男命会为钱打架、动刀，因为武曲、擎羊、陀罗都算刀。'
    : '只见煞星是倾向，不是定数。';
  const apart = palace === '夫妻' ? '武曲是寡宿星，不适合坐夫妻宫，课上说女命最重。' : '';
  return `武曲会${stars.join('、')}：课上说武曲最怕这几颗，主开刀、受伤。${overMoney}${apart}`;
};

/**
 * Depends on the palace alone, so it can stand beside the two other sayings of 破军.
 */
const wasteAtHome: Saying = ({ palace }) =>
  palace === '夫妻' || palace === '子女' || palace === '交友'
    ? `破军自己就管夫妻、子女、交友三宫，课上说它落到${palace}，耗得更厉害；主星里只有它怕进自己管的宫。`
    : null;

const hurtFace: Saying = ({ palace, evil }) =>
  evil.length > 0 && ['命宫', '迁移', '父母', '疾厄'].includes(palace)
    ? `破军在${palace}见${evil.slice(0, 2).join('、')}：课上说脸上会受伤。`
    : null;

const losses: Saying = ({ met }) => {
  const [star] = among(met, ['文昌', '文曲']);
  return star ? `破军会${star}：课上说主刑伤，女命耗尽家财。` : null;
};

const SAYINGS: Readonly<Partial<Record<MainStar, readonly Saying[]>>> = {
  巨门: [stuckThoughts],
  太阳: [lawsuit],
  天同: [longIllness],
  七杀: [graveInjury],
  贪狼: [scars],
  武曲: [blades],
  破军: [wasteAtHome, hurtFace, losses],
};

/**
 * A star without a list gives [], and `flatMap` drops the nulls. 破军 in 疾厄 with 陀罗 beside it and 文曲
 * opposite gives two lines, since `wasteAtHome` returns null there.
 */
export const sayingsOf = (star: MainStar, place: StarPlace): string[] =>
  (SAYINGS[star] ?? []).flatMap((saying) => saying(place) ?? []);
