import type { Branch, Brightness, PalaceName, Ten, Twelve } from '../core/types.ts';

/** The face's own tables: how it orders, names and colours what it draws. */

/** Left to right within a cell: main, tough and helping stars, then the minor ones. */
const ORDER =
  '紫微 天机 太阳 武曲 天同 廉贞 天府 太阴 贪狼 巨门 天相 天梁 七杀 破军 ' +
  '擎羊 陀罗 火星 铃星 地劫 地空 禄存 天马 文昌 文曲 左辅 右弼 天魁 天钺 ' +
  '三台 天官 副截 破碎 天刑 天月 恩光 天空 封诰 天巫 孤辰 阴煞 凤阁 解神 截空 寡宿 年解 红鸾 八座 天喜 ' +
  '副旬 咸池 天德 天姚 龙池 天伤 华盖 旬空 蜚廉 天贵 大耗 龙德 天福 天使 台辅 天厨 天哭 天虚 天才 天寿 ' +
  '劫煞 月德';

export const RANK: ReadonlyMap<string, number> = new Map(ORDER.split(' ').map((name, i) => [name, i]));

export const PURPLE: ReadonlySet<string> = new Set([
  '禄存',
  '天马',
  '文昌',
  '文曲',
  '左辅',
  '右弼',
  '天魁',
  '天钺',
]);
export const BLACK: ReadonlySet<string> = new Set(['擎羊', '陀罗', '火星', '铃星', '地空', '地劫']);
export const SUBST: ReadonlySet<string> = new Set(['副旬', '副截']);

/** By branch, for stars that the chart leaves without a grade. */
export const EXTRA_BRIGHT: Twelve<Readonly<Record<string, Brightness>>> = [
  { 天福: '平', 天使: '陷', 天哭: '平', 天虚: '陷' },
  { 左辅: '庙', 右弼: '庙', 天贵: '旺', 大耗: '平' },
  { 旬空: '陷' },
  { 天喜: '旺', 副旬: '平', 咸池: '平', 天德: '平' },
  { 凤阁: '陷', 解神: '庙', 截空: '陷', 寡宿: '陷', 年解: '庙' },
  { 禄存: '庙', 地劫: '不', 地空: '庙', 三台: '平', 天官: '旺', 副截: '庙', 破碎: '陷' },
  { 天刑: '平' },
  { 恩光: '旺', 天空: '陷' },
  { 天马: '旺', 孤辰: '平' },
  { 天钺: '庙', 红鸾: '旺', 八座: '庙' },
  { 天姚: '庙', 龙池: '陷', 天伤: '平', 华盖: '平' },
  { 天魁: '旺', 天才: '庙', 天寿: '旺' },
];

/** 劫煞 by the branch of the birth year. */
export const JIESHA: Twelve<Branch> = [5, 2, 11, 8, 5, 2, 11, 8, 5, 2, 11, 8];

export const SHORT = {
  命宫: '命',
  兄弟: '兄',
  夫妻: '夫',
  子女: '子',
  财帛: '财',
  疾厄: '疾',
  迁移: '迁',
  交友: '交',
  官禄: '官',
  田宅: '田',
  福德: '福',
  父母: '父',
} satisfies Record<PalaceName, string>;

/** The role that a palace plays for the selected one. */
export const REL: Twelve<string> = ['命', '兄', '夫', '子', '财', '疾', '迁', '友', '官', '田', '福', '父'];

export const DAX_LABEL: Twelve<string> = [
  '大限命',
  '大限兄',
  '大夫妻',
  '大子女',
  '大财帛',
  '大疾厄',
  '大迁移',
  '大交友',
  '大官禄',
  '大田宅',
  '大福德',
  '大父母',
];

const LC_LU: Ten<Branch> = [2, 3, 5, 6, 5, 6, 8, 9, 11, 0];
const LC_KUI: Ten<Branch> = [1, 0, 11, 11, 1, 0, 1, 6, 3, 3];
const LC_YUE: Ten<Branch> = [7, 8, 9, 9, 7, 8, 7, 2, 5, 5];
const LIUCHANG: Ten<Branch> = [5, 6, 8, 9, 8, 9, 11, 0, 2, 3];
const LIUQU: Ten<Branch> = [9, 8, 6, 5, 6, 5, 3, 2, 10, 1];

/** The stars that a layer's stem sets, by stem: 羊 stands one palace past 禄, 陀 one before it. */
export const FLOW_STARS: readonly { star: string; at: Ten<Branch>; shift: -1 | 0 | 1 }[] = [
  { star: '禄', at: LC_LU, shift: 0 },
  { star: '羊', at: LC_LU, shift: 1 },
  { star: '陀', at: LC_LU, shift: -1 },
  { star: '魁', at: LC_KUI, shift: 0 },
  { star: '钺', at: LC_YUE, shift: 0 },
  { star: '昌', at: LIUCHANG, shift: 0 },
  { star: '曲', at: LIUQU, shift: 0 },
];
