import { PARENTS_UNTIL } from '../../core/reader.ts';
import { flightsOf, nameOf, type ProcedureStep, type Reading } from './reading.ts';
import type { KinPalace } from './voice.ts';

/** Which of the people around the reader are stirred, and how they mean to the reader. */

const KIN: readonly KinPalace[] = ['父母', '兄弟', '夫妻', '子女', '交友', '田宅'];

interface KinRow {
  text: string;
  /** The more pressing come first. */
  weight: 0 | 1 | 2 | 3;
}

function rowOf(reading: Reading, kin: KinPalace): KinRow[] {
  const { chart, birth, inDecade, inYear, voice } = reading;
  const palace = chart.palaces.find(({ name }) => name === kin);
  if (!palace) return [];
  const marks = [
    ...birth.map((hua) => ({ ...hua, since: '天生' })),
    ...inDecade.map((hua) => ({ ...hua, since: '这十年' })),
    ...inYear.map((hua) => ({ ...hua, since: '今年' })),
  ].filter(({ home }) => home === palace);
  const toReader = flightsOf(chart, palace).findLast(({ home }) => home === chart.palaces[0]);
  const told = marks.map(({ since, type }) => `${since}带${type}`).join('、') || '这一位本身没被四化点到';
  const stance = toReader ? `；${voice.stance[toReader.type]}` : '';
  const isPressing = marks.some(({ type }) => type === '忌');
  return [
    {
      text: `${voice.kin[kin]}（${nameOf(palace)}）：${told}${stance}`,
      weight: isPressing ? 3 : marks.length > 0 ? 2 : toReader ? 1 : 0,
    },
  ];
}

export function kinStep(reading: Reading): ProcedureStep {
  const hasParents = (reading.year?.age ?? 0) <= PARENTS_UNTIL;
  const live = KIN.filter((kin) => kin !== '父母' || hasParents)
    .flatMap((kin) => rowOf(reading, kin))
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
