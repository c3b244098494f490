/** The sentences that a judged part of life opens with. */

import { fullName } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Hua } from '../../core/types.ts';
import type { YunComboLine } from './combos.ts';
import type { YunHit } from './hits.ts';
import { sayOf, withoutStop } from './points.ts';
import { YUN_SAY } from './says.ts';
import { REL_SCENE, TALK, ZHAO } from './scenes.ts';
import { STAR_TRAIT } from './star-traits.ts';
import type { YunKey, YunTopic } from './topics.ts';
import { verdictKey, type YunRelation } from './weights.ts';

/** 钱这一块…： what has happened to it. */
const HAPPENED: Readonly<Record<Hua, Partial<Record<YunRelation, string>>>> = {
  禄: { 入: '有东西进来', 照: '被照到' },
  权: { 入: '被推着动', 压: '压力大' },
  科: { 入: '被照到', 照: '被照到' },
  忌: { 入: '有事要处理', 冲: '被冲到了' },
};

/** Which palace a landing is told against. */
export const targetOf = ({ pal }: YunTopic, { lpal, tag }: YunHit): string =>
  lpal || (tag && tag !== '文书' ? tag : fullName(pal));

/** A star's nature is that of people: it says nothing of a body or of an exam. */
const WITHOUT_NATURE: readonly YunKey[] = ['健康', '学业', '考运'];

/** What happens in this part of life when it is struck or pressed, and what the star's nature adds. */
export function sceneOf({ k }: YunTopic, hit: YunHit): { scene: string; trait: string; kind: string } {
  const { star, wrel } = hit;
  if (wrel !== '冲' && wrel !== '压') return { scene: '', trait: '', kind: '' };
  const nature = WITHOUT_NATURE.includes(k) ? undefined : entryOf(STAR_TRAIT, star);
  return {
    scene: REL_SCENE[k]?.[wrel] ?? withoutStop(YUN_SAY[k][verdictKey(hit)]),
    trait: nature?.[wrel] ?? '',
    kind: nature?.kind ?? '',
  };
}

function bodyOf(topic: YunTopic, hit: YunHit): string {
  const { scene, trait } = sceneOf(topic, hit);
  // One colon is enough for a sentence: a short label keeps its place with a dash.
  if (scene)
    return [scene, trait]
      .filter(Boolean)
      .join('；')
      .replace(/^([^：]{1,6})：/, '$1——');
  return hit.wrel === '照' ? ZHAO[topic.k] : withoutStop(YUN_SAY[topic.k][verdictKey(hit)]);
}

function opening(topic: YunTopic, hit: YunHit): string {
  const { type, wrel } = hit;
  const mark = type + wrel + targetOf(topic, hit);
  return `${TALK[topic.k]}这一块${HAPPENED[type][wrel]}：${bodyOf(topic, hit)}（${mark}）`;
}

export const QUIET = '这一层这一宫没被四化引动，大体照旧。';
const FOR_A_SMALL_CHILD = '小儿阶段多指喂养、积食、发热、咳嗽这类常见问题，以儿科诊断为准';

export interface HeadParts {
  main: YunHit | null;
  /** The next weightiest landing that says something else. */
  second: YunHit | null;
  combo: YunComboLine | undefined;
  age: number | null;
  /** How strong the tie with children is; only for children. */
  childBond: string;
}

export function headOf(topic: YunTopic, { main, second, combo, age, childBond }: HeadParts): string {
  const sentences = main
    ? [opening(topic, main), ...(second ? [sayOf(topic, second)] : [])].join('；')
    : withoutStop(QUIET);
  const notes = [
    ...(topic.k === '健康' && age !== null && age < 6 ? [FOR_A_SMALL_CHILD] : []),
    ...(topic.k === '子女' && childBond ? [`盘内子女缘${childBond}`] : []),
  ];
  return `${[sentences + (main && combo ? `。${combo.t}` : ''), ...notes].join('；')}。`;
}
