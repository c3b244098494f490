/** Branches, elements, seasons: the tables that the layers of a cast are reckoned with. */
import { branchOf, twelve } from '../../ziwei/core/ganzhi.ts';
import { type ElementIndex, relationOf, WX, ZHI_WX as WX_OF } from '../../ziwei/core/wuxing.ts';
import type { Branch, Element, Grade, LrVoid, Relative, Season, Twelve } from '../types.ts';

export const ZHI_WX: Twelve<Element> = twelve((branch) => WX[WX_OF[branch]]);
export const ZHI_TIME: Twelve<string> = [
  '23–1',
  '1–3',
  '3–5',
  '5–7',
  '7–9',
  '9–11',
  '11–13',
  '13–15',
  '15–17',
  '17–19',
  '19–21',
  '21–23',
];

/** By what one element is to another: the same, produced by it, controlled by it, controlling or producing it. */
const KIN: Record<ElementIndex, Relative> = ['兄弟', '子孙', '妻财', '官鬼', '父母'];

/** The kin that element `a` is to element `b`. */
export const wxRel = (a: Element, b: Element): Relative =>
  KIN[relationOf(WX.indexOf(b) as ElementIndex, WX.indexOf(a) as ElementIndex)];

/** The first lunar month is 寅. */
export const monthBranch = (month: number): Branch => branchOf(month + 1);

export const WX_SEASON: Twelve<Season> = [
  '冬',
  '四季',
  '春',
  '春',
  '四季',
  '夏',
  '夏',
  '四季',
  '秋',
  '秋',
  '四季',
  '冬',
];

export const WANG = {
  春: { 木: '旺', 火: '相', 水: '休', 金: '囚', 土: '死' },
  夏: { 火: '旺', 土: '相', 木: '休', 水: '囚', 金: '死' },
  秋: { 金: '旺', 水: '相', 土: '休', 火: '囚', 木: '死' },
  冬: { 水: '旺', 木: '相', 金: '休', 土: '囚', 火: '死' },
  四季: { 土: '旺', 金: '相', 火: '休', 木: '囚', 水: '死' },
} satisfies Record<Season, Record<Element, Grade>>;

export const WANG_NOTE = {
  旺: '当令秉权，主事有力，成而速',
  相: '次旺有帮扶，主事可成，略需时日',
  休: '生我者当令而自休，力量退减，事转迟缓',
  囚: '克我者当令受制，多阻多耗，事难顺遂',
  死: '令气克泄最重，力量最弱，事难成，宜守不宜进',
} satisfies Record<Grade, string>;

const DECADES: readonly LrVoid[] = [
  { xun: '甲子', kong: ['戌', '亥'] },
  { xun: '甲戌', kong: ['申', '酉'] },
  { xun: '甲申', kong: ['午', '未'] },
  { xun: '甲午', kong: ['辰', '巳'] },
  { xun: '甲辰', kong: ['寅', '卯'] },
  { xun: '甲寅', kong: ['子', '丑'] },
];

/** The decade of a day pillar 0..59 with its two void branches. */
export function xunOf(idx: number): LrVoid {
  const decade = DECADES[Math.floor(idx / 10)];
  if (!decade) throw new RangeError(`no day pillar ${idx}`);
  return decade;
}
