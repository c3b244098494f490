/*
 * Builds the step keyed 六 by giving each of six palaces a line of text and a weight. The weight
 * decides both whether the line is shown and where it stands, and is dropped once the lines are
 * sorted.
 */
import { palaceOf } from '../../core/palaces.ts';
import { flightsOf } from '../../core/sihua.ts';
import type { Hua, PalaceName } from '../../core/types.ts';
import { nameOf, type ProcedureStep, type Reading } from './reading.ts';

/** Which of the people around the reader are stirred, and how they mean to the reader. */

const KIN = [
  ['父母', '父母'],
  ['兄弟', '兄弟姐妹'],
  ['夫妻', '另一半'],
  ['子女', '子女'],
  ['交友', '朋友同事'],
  ['田宅', '家里'],
] as const satisfies readonly (readonly [PalaceName, label: string])[];

/** What somebody's transformation makes of the reader. */
const STANCE: Readonly<Record<Hua, string>> = {
  禄: '他对你是给好处',
  权: '他对你带要求、给压力',
  科: '他对你讲道理、留余地',
  忌: '他对你是消耗，得防着点',
};

interface KinRow {
  text: string;
  /** The more pressing come first. */
  weight: 0 | 1 | 2 | 3;
}

function rowOf({ chart, birth, inDecade, inYear }: Reading, [kin, label]: (typeof KIN)[number]): KinRow {
  const palace = palaceOf(chart, kin);
  // Tagged before the three layers are merged, since afterwards nothing else would tell a birth
  // transformation from one of the decade or year.
  const marks = [
    ...birth.map((hua) => ({ ...hua, since: '天生' })),
    ...inDecade.map((hua) => ({ ...hua, since: '这十年' })),
    ...inYear.map((hua) => ({ ...hua, since: '今年' })),
  ].filter(({ home }) => home === palace);
  // If several flights reach the life palace, the last in the order of the flights sets the
  // stance.
  const toReader = flightsOf(chart, palace).findLast(({ home }) => home === chart.palaces[0]);
  const told = marks.map(({ since, type }) => `${since}带${type}`).join('、') || '这一位本身没被四化点到';
  const stance = toReader ? `；${STANCE[toReader.type]}` : '';
  const isPressing = marks.some(({ type }) => type === '忌');
  // A 忌 from whichever layer gives 3, other marks 2, a mere flight to the reader 1. A palace with
  // 今年带禄 and no 忌 weighs 2.
  return {
    text: `${label}（${nameOf(palace)}）：${told}${stance}`,
    weight: isPressing ? 3 : marks.length > 0 ? 2 : toReader ? 1 : 0,
  };
}

export function kinStep(reading: Reading): ProcedureStep {
  // The sort is stable, so people of equal weight keep the order of the table.
  const live = KIN.map((kin) => rowOf(reading, kin))
    .filter(({ weight }) => weight > 0)
    .sort((a, b) => b.weight - a.weight);
  const none = live.length > 0 ? '' : '一位也没有，跟人的往来不是今年的主场。';
  return {
    k: '六',
    title: '再看六亲：谁跟你亲、谁在拉扯',
    body: `课上说，看完流年再看六亲：他们自己有什么事，对你是什么态度，会不会牵动到你。六亲里这一轮被四化动到的有：${none}`,
    items: live.map(({ text }) => text),
  };
}
