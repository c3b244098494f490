/** How close somebody and their children are, by the transformations of the children's palace. */

import { fullName, mainStars, palaceOf, starsAmong } from '../../core/palaces.ts';
import { forEach, type Reason, scoreOf } from '../../core/score.ts';
import { flightsOf, type Landed } from '../../core/sihua.ts';
import type { Chart, Hua, PalaceName } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { SHA6, sihuaPlace } from '../shared/chart.ts';

export interface ChildBondResult {
  /**
   * START plus the weight of all reasons; it is not held within any range here.
   */
  score: number;
  label: '偏厚' | '中等' | '偏薄';
  sig: Reason[];
}

/**
 * With the limits below, 50 itself reads 中等. The reasons must add 10 or more for 偏厚, and take away
 * more than 2 for 偏薄.
 */
const START = 50;
const STRONG = 60;
const MIDDLING = 48;

/**
 * These texts are only the second half: childBond puts 生年 and the star's name in front.
 */
const BORN = {
  禄: { points: 5, text: '化禄坐子女宫：子女这条线上有东西进来' },
  科: { points: 4, text: '化科坐子女宫：子女的名分清楚' },
  权: { points: 2, text: '化权坐子女宫：子女晚辈有主见' },
  忌: { points: -7, text: '化忌坐子女宫：子女这一块有放不下的事' },
} satisfies Record<Hua, Reason>;

/** By where the palace's stem sends them. */
const FLOWN: Record<Hua, Partial<Record<PalaceName, Reason>> & { elsewhere: (to: string) => Reason }> = {
  禄: {
    子女: { points: 1, text: '子女宫自化禄：这份缘自己这一头先松，给得出去' },
    命宫: { points: 4, text: '子女干化禄入命：子女与我亲近' },
    田宅: { points: 3, text: '子女干化禄入田宅：子女落在家底上' },
    // Serves every palace without an entry of its own, so FLOWN need only list those that mean
    // something special.
    elsewhere: (to) => ({ points: 1, text: `子女干化禄入${to}：这份缘往那边走` }),
  },
  权: {
    子女: { points: 1, text: '子女宫自化权：管孩子管得紧' },
    elsewhere: (to) => ({ points: 2, text: `子女干化权入${to}：为子女的事拿主意` }),
  },
  科: {
    子女: { points: 2, text: '子女宫自化科：子女的名分与体面看得重' },
    命宫: { points: 3, text: '子女干化科入命：子女的事有名分' },
    elsewhere: (to) => ({ points: 1, text: `子女干化科入${to}` }),
  },
  忌: {
    子女: { points: -5, text: '子女宫自化忌：这份缘自己松手、留不住，父子缘薄' },
    命宫: { points: -5, text: '子女干化忌入命：为子女操心，事情落到自己身上' },
    田宅: { points: -4, text: '子女干化忌入田宅：家里为子女的事出钱出力' },
    elsewhere: (to) => ({ points: -2, text: `子女干化忌入${to}：为子女的事在那边费心` }),
  },
};

/**
 * The palace's own entry goes first. 禄 to 田宅 gives 3 points, but 权 has no entry for 田宅 and so
 * takes its general 2.
 */
const flownReason = ({ type, home }: Landed): Reason =>
  FLOWN[type][home.name] ?? FLOWN[type].elsewhere(fullName(home.name));

/** The stars in the palace are images and weigh little. */
function images(chart: Chart): Reason[] {
  const [palace, facing] = [palaceOf(chart, '子女'), palaceOf(chart, '田宅')];
  // Only the first main star of the opposite palace is named, and only if the children's palace
  // has none. The line it leads to has 0 points: it explains the reading without moving the score.
  const [borrowed] = mainStars(palace).length === 0 ? mainStars(facing) : [];
  return [
    ...forEach(
      starsAmong([palace], SHA6),
      { points: -1.5, most: 2 },
      (stars) => `子女宫见${stars}（取象：带养费心，不作轻重）`,
    ),
    ...forEach(
      starsAmong([palace], ['左辅', '右弼', '天魁', '天钺']),
      { points: 1 },
      (stars) => `子女宫见${stars}（取象：有人帮带）`,
    ),
    ...(borrowed ? [{ points: 0, text: `子女宫无主星，借对宫田宅的${borrowed}取象` }] : []),
  ];
}

export function childBond(chart: Chart): ChildBondResult {
  const palace = palaceOf(chart, '子女');
  const born = chart.sihua.flatMap(({ star, type }) => {
    const { points, text } = BORN[type];
    // Compared by identity, which holds as long as both lookups return the palace object of the
    // same chart.
    return sihuaPlace(chart, type)?.home === palace ? [{ points, text: `生年${star}${text}` }] : [];
  });
  // Birth, flights and star images share one list, so the score and the reasons shown to the
  // reader can't drift apart.
  const sig = [...born, ...flightsOf(chart, palace).map(flownReason), ...images(chart)];
  const score = START + scoreOf(sig);
  return { score, label: score >= STRONG ? '偏厚' : score >= MIDDLING ? '中等' : '偏薄', sig };
}

export interface ChildGateResult {
  /** Whether a reading may speak of children at all. */
  ok: boolean;
  /**
   * Empty when the gate is open, otherwise the first reason that shut it.
   */
  why: string;
  bond: ChildBondResult['label'] | '';
}

/**
 * A formula counts by its name, which starts with 子 or contains 子女, or by a subject of 妇科 or 生育.
 */
const speaksOfChildren = ({ n, sub }: { n: string; sub: string }): boolean =>
  n.startsWith('子') || n.includes('子女') || /妇科|生育/.test(sub);

/**
 * The checks run from chart to bond to formulas, and the first that fails gives the reason. The
 * bond label is returned even when the gate is shut; only a missing chart leaves it empty.
 */
export function childGate(
  chart: Chart | null | undefined,
  result?: Pick<FormulaResult, 'items'> | null | undefined,
): ChildGateResult {
  if (!chart) return { ok: false, why: '盘内无子女宫', bond: '' };
  const { score, label: bond } = childBond(chart);
  const shut = (why: string): ChildGateResult => ({ ok: false, why, bond });
  // Both palaces must lack main stars. One star opposite is enough to go on, since it can be
  // borrowed.
  if ([palaceOf(chart, '子女'), palaceOf(chart, '田宅')].every((palace) => mainStars(palace).length === 0)) {
    return shut('盘内子女宫空、对宫亦无主星，全盘无子女之象');
  }
  // The same limit as the label, so this shuts exactly when the bond reads 偏薄.
  if (score < MIDDLING) return shut(`盘内子女缘${bond}，不作子女论`);
  // Skipped when no result is passed. A result with an empty list does shut the gate, because no
  // item in it can be a hit.
  if (result && !result.items.some((item) => item.hit && speaksOfChildren(item))) {
    return shut('盘内四化公式未见子女之象');
  }
  return { ok: true, why: '', bond };
}
