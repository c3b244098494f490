/*
 * Describes the settings as data: their keys, texts and permitted values. The dialog draws its
 * controls from these tables, and settingsFrom in stored.ts checks stored values against the same
 * ones. A new option is thus offered and accepted at once, while a stored value whose option is
 * removed gives way to the default.
 */
import type { Settings } from '../shared/state.ts';

/** The settings as the dialog puts them to people. */

type SwitchKey = { [Key in keyof Settings]: Settings[Key] extends boolean ? Key : never }[keyof Settings];
/**
 * Whatever isn't a boolean, including `starMode`, which has no row here and gets its choices in
 * stored.ts.
 */
type ListKey = Exclude<keyof Settings, SwitchKey>;

/**
 * Ties the option values to the type of their setting, so that `uiScale` takes numbers and not
 * their text.
 */
type ListOf<Key extends ListKey> = {
  key: Key;
  label: string;
  note: string;
  options: readonly (readonly [value: Settings[Key], text: string])[];
};
/**
 * One row type for each key, joined into a union. ListOf<ListKey> would let the key of one setting
 * go with the values of another.
 */
export type ListRow = { [Key in ListKey]: ListOf<Key> }[ListKey];

export interface SwitchRow {
  key: SwitchKey;
  label: string;
  note: string;
}

/**
 * The values are what gets stored, so a label can be reworded freely but a value can't. "（默认）" is
 * mere text; the default itself comes from DEFAULT_SETTINGS.
 */
export const RULES: readonly ListRow[] = [
  {
    key: 'leapMonth',
    label: '闰月排法',
    note: '闰月生人的生月归属',
    options: [
      ['split', '月中分界（默认）'],
      ['same', '视为本月'],
      ['next', '视为下月'],
    ],
  },
  {
    key: 'sihuaGeng',
    label: '庚干四化',
    note: '各家对庚干四化取星不同',
    options: [
      ['', '阳武阴同（默认）'],
      ['2', '阳武同阴'],
      ['3', '阳武府同'],
      ['4', '阳武府相'],
      ['5', '阳武同相'],
    ],
  },
  {
    key: 'douMode',
    label: '斗君方向',
    note: '流月起正月的顺逆；影响所有流月应期，不确定就保持传统',
    options: [
      ['a', '传统（默认）'],
      ['b', '镜像（顺月减时）'],
    ],
  },
  {
    key: 'monthMode',
    label: '流月月界',
    note: '正月从农历初一算还是从立春算；宫位不变，只影响应期落在哪几天',
    options: [
      ['lunar', '农历初一（教材，默认）'],
      ['jieqi', '节气交节（对照）'],
    ],
  },
];

/**
 * The factor becomes the zoom of the page. At 1.1 `--board` is still 1; at 1.2 it becomes 1.2 and
 * `--vh` about 0.833vh.
 */
export const SCALE: ListRow = {
  key: 'uiScale',
  label: '界面字号',
  note: '整体放大，星名和正文更清楚',
  options: [
    [1, '标准（100%）'],
    [1.1, '大（110%）'],
    [1.2, '更大（120%）'],
    [1.3, '特大（130%）'],
  ],
};

/**
 * Just true and false pass for these when loaded; a stored 1 doesn't count as on.
 */
export const SWITCHES: readonly SwitchRow[] = [
  {
    key: 'teach',
    label: '教学模式',
    note: '摊开教材依据、原文与四化公式，方便核对来源；关掉只留教材口径结论',
  },
  { key: 'showAdj', label: '显示杂曜', note: '三十八颗杂曜与旬空' },
  { key: 'showGods', label: '显示十二神', note: '博士、长生、将前、岁前' },
  { key: 'showBright', label: '显示星曜亮度', note: '庙旺得利平不陷' },
  {
    key: 'twinSecond',
    label: '双胞胎（第二胎）',
    note: '第二个出生的按下一个时辰排（差几分钟也一样）；第一个出生的不要开',
  },
  { key: 'showXiaoxian', label: '显示小限', note: '在宫格内标注小限落宫' },
  { key: 'showFly', label: '飞星四化箭头', note: '选中宫位时画出跨宫飞化去向；自化固定显示在盘沿' },
  {
    key: 'showShoot',
    label: '射出忌小箭头',
    note: '本宫射出忌在宫边朝盘内对宫方向标一枚红色小箭头，不画穿宫连线；常驻显示',
  },
  { key: 'showLnLine', label: '流年四化线', note: '选中年份时从流年命宫连出该年四化所落之宫' },
];
