/** The formats of a match and how a question tells them. */

import { simplified } from '../../shared/simplified.ts';
import { oneLine } from '../questions/ask.ts';
import type { LrChart } from '../types.ts';

interface Named {
  /**
   * Empty for the plain format, where the score box then leaves out the bracket with the unit.
   */
  unit: string;
  name: string;
}

/** `need`: the games or sets that win a series. */
type FormatRule = Named & ({ k: 'series'; need: number } | { k: 'point' | 'goal' | 'raw' });

/**
 * With `satisfies` the keys and each `k` keep their literal types, which FormatId and the switch
 * in the scoring rely on. `need` is the majority of the longest series: 2 of 3, 3 of 5, 4 of 7.
 */
export const FMT_META = {
  moba3: { k: 'series', need: 2, unit: '局', name: '三局两胜（BO3）' },
  moba5: { k: 'series', need: 3, unit: '局', name: '五局三胜（BO5）' },
  bo7: { k: 'series', need: 4, unit: '局', name: '七局四胜（BO7）' },
  tennis3: { k: 'series', need: 2, unit: '盘', name: '网球三盘两胜' },
  tennis5: { k: 'series', need: 3, unit: '盘', name: '网球五盘三胜' },
  basket: { k: 'point', unit: '分', name: '篮球总分' },
  foot: { k: 'goal', unit: '球', name: '足球进球' },
  generic: { k: 'raw', unit: '', name: '通用比分' },
} satisfies Record<string, FormatRule>;

export type FormatId = keyof typeof FMT_META;

/**
 * 'auto' is no key of the table, so it fails here and the question decides. An own-key check also
 * refuses inherited names such as 'toString'.
 */
export const isFormat = (id: string): id is FormatId => Object.hasOwn(FMT_META, id);

/**
 * The type stops an id that FMT_META lacks, but not a format left out of this list; a new one has
 * to be added in both places.
 */
export const FMT_LIST: readonly { id: FormatId | 'auto'; label: string }[] = [
  { id: 'auto', label: '自动判断（按问句认赛制）' },
  { id: 'moba3', label: '三局两胜 · BO3（电竞常规赛 / 羽毛球）' },
  { id: 'moba5', label: '五局三胜 · BO5（电竞季后赛·决赛 / 排球）' },
  { id: 'bo7', label: '七局四胜 · BO7（乒乓球单打 / 长局制）' },
  { id: 'tennis3', label: '网球 · 三盘两胜' },
  { id: 'tennis5', label: '网球 · 五盘三胜（大满贯）' },
  { id: 'basket', label: '篮球 · 比总分' },
  { id: 'foot', label: '足球 · 比进球' },
  { id: 'generic', label: '通用 · 只给数字比分' },
];

export interface LrFormat {
  id: FormatId;
  /** Why this format, as the user reads it. */
  why: string;
}

/**
 * 温网 and the other tournament names stand in TENNIS too, so one such word meets both conditions;
 * 五盘 needs a tennis word beside it.
 */
const GRAND_SLAM = /五盘|大满贯|温网|美网|法网|澳网/;
/**
 * 冠军 is missing from ESPORT, so 「谁拿冠军」 alone matches no rule and ends as 'generic'.
 */
const KNOCKOUT = /季后赛|半决|决赛|总决|淘汰|冠军/;

const TENNIS = /网球|温网|美网|法网|澳网|大满贯/;
/**
 * Bare words such as 决赛 count as e-sports here, so the rules for named sports must come first:
 * 「NBA 总决赛」 has to meet the basketball rule before this one.
 */
const ESPORT =
  /电竞|lol|英雄联盟|王者|荣耀|dota|csgo|cs2|无畏契约|瓦罗兰特|手游|排位|五黑|开黑|战队|季后赛|半决赛|决赛|总决|淘汰赛/;

/** Tried in order on the lower-cased question; `and` must be met as well. */
const RULES: readonly { words: RegExp; and?: RegExp; format: LrFormat }[] = [
  {
    words: /bo7|七局四胜|七局|乒乓/,
    format: { id: 'bo7', why: '问句提到「BO7 / 七局四胜 / 乒乓」——长局制' },
  },
  {
    words: /bo5|五局三胜|五局|排球/,
    format: { id: 'moba5', why: '问句提到「BO5 / 五局三胜 / 排球」——五局三胜' },
  },
  {
    words: /bo3|三局两胜|三局|羽毛球/,
    format: { id: 'moba3', why: '问句提到「BO3 / 三局两胜 / 羽毛球」——三局两胜' },
  },
  {
    words: TENNIS,
    and: GRAND_SLAM,
    format: { id: 'tennis5', why: '网球大满贯——五盘三胜' },
  },
  { words: TENNIS, format: { id: 'tennis3', why: '网球常规巡回赛——三盘两胜' } },
  {
    words: /篮球|nba|cba|cuba|篮筐|三分球/,
    format: { id: 'basket', why: '问句提到「篮球 / NBA / CBA」——比总分' },
  },
  {
    words: /足球|英超|西甲|意甲|德甲|欧冠|亚冠|中超|世预|世界杯|点球|任意球|越位/,
    format: { id: 'foot', why: '问句提到「足球 / 联赛名」——比进球' },
  },
  {
    words: ESPORT,
    and: KNOCKOUT,
    format: { id: 'moba5', why: '电竞赛事且问及决赛 / 季后赛 / 淘汰赛——赛制多为 BO5' },
  },
  { words: ESPORT, format: { id: 'moba3', why: '电竞常规赛——赛制多为 BO3' } },
];

export function detectFmt(text: string): LrFormat {
  // The patterns hold simplified characters and small letters only, so 「戰隊總決賽」 or 「NBA」 would
  // match nothing without this step.
  const question = simplified(text).toLowerCase();
  // The first hit wins: 「BO3 的足球赛」 is a best of three, because the series rules stand above
  // football.
  const rule = RULES.find(({ words, and }) => words.test(question) && (!and || and.test(question)));
  return (
    rule?.format ?? { id: 'generic', why: '未识别出具体赛制，按通用数字比分给（可在上方「赛制」手动选）' }
  );
}

/** The format of a cast: the one chosen by hand, or what the question tells. */
export function fmtOf(chart: LrChart): LrFormat {
  const told = detectFmt(oneLine(chart).question);
  const { fmt } = chart.cfg;
  // 'auto', an unknown stored id and a choice that agrees with the question all keep the
  // question's own reason.
  if (!isFormat(fmt) || fmt === told.id) return told;
  return { id: fmt, why: `手动选定「${FMT_META[fmt].name}」` };
}
