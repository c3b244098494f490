/** What a big event is, in one sentence that its kind hasn't used before. */

import { entryOf } from '../../../core/table.ts';
import { bigEventSay } from '../../../years/zhida/events.ts';
import { huaLine } from '../../../years/zhida/telling.ts';
import { formulaSentence, isPlain, lifeWord } from './formula-sentence.ts';
import type { EventKind } from './kinds.ts';
import type { BigEvent } from './select.ts';

type Told = Pick<BigEvent, 'kind' | 'line'>;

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

function placeOf({ line }: Told): string {
  // A palace that transforms its own star is named by its way there: 命之迁（迁移）.
  const name = line.toName.replace(/^(?:本命|大限|流年|流月)/, '').replace(/^.*（(.+)）$/, '$1');
  return lifeWord(name) || name || '别处';
}

/** The last resort, and what stands in for a sentence that can't be shown. */
export function humanTail(event: Told, alternative = false): string {
  if (alternative) return `另外，${placeOf(event)}那边也会跟着动，得分心`;
  const { who, type, act } = event.line;
  const tail = entryOf(TAILS, type + act)?.[event.kind] ?? `在${placeOf(event)}上有点动静，顺着前面的底色看`;
  return `${who.trim() || '这件事'}：${tail}`;
}

/** For an event without a sentence of its own. */
function sayOf(event: Told): string {
  const { kind, line } = event;
  const said = huaLine(kind, line);
  return isPlain(said) ? said : formulaSentence(kind, line.formula) || humanTail(event);
}

const RETRIES = [1, 2, 3, 4, 5, 6];

/** `used` holds what the events of the kind have been told by before. */
export function sentenceOf(event: Told, used: readonly string[]): string {
  const { kind, line } = event;
  const plainOr = (said: string): string => (isPlain(said) ? said : humanTail(event, true));
  let said = plainOr(bigEventSay(kind, line, used.length) || sayOf(event));
  for (const retry of RETRIES) {
    if (!used.includes(said)) break;
    said = plainOr(bigEventSay(kind, line, retry));
  }
  return said;
}
