/** What a big event is, in one sentence that its kind hasn't used before. */

import { entryOf } from '../../../core/table.ts';
import { ZWZD } from '../../../years/zhida/index.ts';
import { formulaSentence, lifeWord } from './formula-sentence.ts';
import type { EventKind } from './kinds.ts';
import type { BigEvent } from './select.ts';

type Told = Pick<BigEvent, 'kind' | 'line'>;

const JARGON = /被推开|耗损|顶着做|扯不清|握得住但辛苦|好处往这边来|有人提携|撞到/;
const isPlain = (text: string): boolean => text !== '' && !JARGON.test(text);

const TAILS: Readonly<Record<string, Partial<Record<EventKind, string>>>> = {
  忌冲: {
    财运: '钱进钱出，留不太住',
    感情: '关系冷下来，慢慢就淡了',
    事业: '工作被顶回来，想换跑道',
    健康: '身体这块耗神，别硬撑',
    合伙: '合作起摩擦，钱和人都难留',
    出外: '在外面不顺，行程容易打乱',
    田宅: '住的地方不安稳，有笔花费',
    子女: '为孩子的事操心',
    父母: '长辈那边不顺，少硬碰',
  },
  权冲: { 财运: '钱的事被人压着，得自己盯', 事业: '工作上有人压你，做事顶着来' },
  忌入: { 财运: '钱的事缠着，放不下', 感情: '对这个人放不下，扯不清' },
  禄入: { 财运: '进财的象，钱往这边来', 事业: '工作上有好处落下来' },
};

const placeOf = ({ line }: Told): string => {
  const name = line.toName.replace(/^(?:本命|大限|流年|流月)/, '');
  // 命之疾（疾厄）
  const palace = /（(.+)）/.exec(name)?.[1] ?? name;
  return lifeWord(palace) || palace || '别处';
};

/** The last resort, and what stands in for a sentence that can't be shown. */
export function humanTail(event: Told, alternative = false): string {
  if (alternative) return `另外，${placeOf(event)}那边也会跟着动，得分心`;
  const { who, type, act } = event.line;
  const tail = entryOf(TAILS, type + act)?.[event.kind] ?? `在${placeOf(event)}上有点动静，顺着前面的底色看`;
  return `${who.trim() || '这件事'}：${tail}`;
}

/** For an event without a sentence of its own. */
export function sayOf(event: Told): string {
  const { kind, line } = event;
  const said = [ZWZD.huaLine(kind, line), formulaSentence(kind, line.formula)];
  return said.find(isPlain) ?? humanTail(event);
}

const RETRIES = [1, 2, 3, 4, 5, 6];

/** `used` holds what the events of the kind have been told by before. */
export function sentenceOf(event: Told, used: readonly string[]): string {
  const { kind, line } = event;
  const saidAt = (time: number): string => ZWZD.bigEventSay(kind, line, time);
  const first = saidAt(used.length) || sayOf(event);
  const tellings = [first, ...RETRIES.map(saidAt)].map((said) =>
    isPlain(said) ? said : humanTail(event, true),
  );
  return tellings.find((said) => !used.includes(said)) ?? first;
}
