/** The sentences that a judged part of life opens with. */

import { fullName } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Hua } from '../../core/types.ts';
import type { LawKey } from '../law/layers.ts';
import { LAYER_LABEL } from '../law/texts.ts';
import type { YunComboLine } from './combos.ts';
import type { YunHit } from './hits.ts';
import { sayOf, withoutStop, yunPoints } from './points.ts';
import { YUN_SAY } from './says.ts';
import { REL_SCENE, TALK, ZHAO } from './scenes.ts';
import { STAR_TRAIT } from './star-traits.ts';
import type { YunTopic } from './topics.ts';
import { verdictKey, type YunRelation } from './weights.ts';

/** 钱这一块…： what has happened to it. */
const HAPPENED: Readonly<Record<Hua, Partial<Record<YunRelation, string>>>> = {
  禄: { 入: '有东西进来', 照: '被照到' },
  权: { 入: '被推着动', 压: '被压着要求' },
  科: { 入: '被照到', 照: '被照到' },
  忌: { 入: '落在这一块', 冲: '被冲到了' },
};

const LAYER_WORD = {
  tian: '这十年',
  di: '这十年',
  ren: '这一年',
  yue: '这个月',
  ri: '这一天',
  shi: '这两个时辰',
} satisfies Record<LawKey, string>;

/** The sentences are written for a year. */
function asLayer(sentence: string, layer: LawKey): string {
  const word = LAYER_WORD[layer];
  const fitted = sentence.replace(/这一年|今年|本年/g, word);
  return layer === 'ren' ? fitted : fitted.replaceAll('这一场', `${word}里的考试`);
}

/** Which palace a landing is told against. */
export const targetOf = ({ pal }: YunTopic, { lpal, tag }: YunHit): string =>
  lpal || (tag && tag !== '文书' ? tag : fullName(pal));

/** What happens in this part of life when it is struck or pressed, and what the star's nature adds. */
export function sceneOf(
  { k }: YunTopic,
  { star, wrel }: YunHit,
): { scene: string; trait: string; kind: string } {
  if (wrel !== '冲' && wrel !== '压') return { scene: '', trait: '', kind: '' };
  const nature = entryOf(STAR_TRAIT, star);
  return { scene: REL_SCENE[k]?.[wrel] ?? '', trait: nature?.[wrel] ?? '', kind: nature?.kind ?? '' };
}

/** Where neither the part of life nor the star has more to say. */
const BARE = {
  禄: '这一块有实际的进项或暖意',
  科: '这一块讲得清、有人提点，名分容易落定',
  权: '这一块要自己扛，力度在自己手上',
  忌: '这一块会被拎出来处理',
} satisfies Record<Hua, string>;

function bodyOf(topic: YunTopic, hit: YunHit, layer: LawKey): string {
  const { type, wrel } = hit;
  if (wrel === '照') return ZHAO[topic.k];
  if (wrel === '入' && (type === '忌' || type === '权')) {
    return withoutStop(asLayer(YUN_SAY[topic.k][verdictKey(hit)], layer));
  }
  const { scene, trait } = sceneOf(topic, hit);
  const told = [scene, trait].filter(Boolean).join('；') || BARE[type];
  // One colon is enough for a sentence: a short label keeps its place with a dash.
  return told.replace(/^([^：:]{1,6})[：:]/, '$1——');
}

function opening(topic: YunTopic, hit: YunHit, layer: LawKey): string {
  const { type, wrel } = hit;
  const mark = type + wrel + targetOf(topic, hit);
  return `${TALK[topic.k]}这一块${HAPPENED[type][wrel]}：${bodyOf(topic, hit, layer)}（${mark}）。`;
}

const UNMOVED = '这一层这一宫没被四化引动，大体照旧。';

const NOW: Readonly<Partial<Record<LawKey, string>>> = { ...LAYER_WORD, ren: '今年' };

/** The layer that is judged leaves the topic alone: the decade speaks for it. */
function quietHead(topic: YunTopic, hits: readonly YunHit[], layer: LawKey): string {
  const ofDecade = yunPoints(
    topic,
    hits.filter(({ src }) => src === 'di'),
    2,
    'good',
  ).map(({ t }) => t);
  const behind =
    ofDecade.length > 0 ? `按十年底色走：${ofDecade.join('；')}。` : '不必硬找事，按本命底色看即可。';
  return `${NOW[layer]}这一宫没被${LAYER_LABEL[layer]}四化引动，${behind}`;
}

export interface HeadParts {
  layer: LawKey;
  quiet: boolean;
  hits: readonly YunHit[];
  main: YunHit | null;
  /** The next weightiest landing that says something else. */
  second: YunHit | null;
  combo: YunComboLine | undefined;
  age: number | null;
  /** How strong the tie with children is; only for children. */
  childBond: string;
}

function sentences(topic: YunTopic, { layer, quiet, hits, main, second, combo }: HeadParts): string {
  if (quiet) return quietHead(topic, hits, layer);
  if (!main) return UNMOVED;
  const first = opening(topic, main, layer);
  const both = second ? `${withoutStop(first)}；${asLayer(sayOf(topic, second), layer)}。` : first;
  return combo ? `${both}${combo.t}。` : both;
}

export function headOf(topic: YunTopic, parts: HeadParts): string {
  const { age, childBond } = parts;
  const head = sentences(topic, parts);
  if (topic.k === '健康' && age !== null && age < 6) {
    return `${withoutStop(head)}；小儿阶段多指喂养、积食、发热、咳嗽这类常见问题，以儿科诊断为准。`;
  }
  return childBond ? `${withoutStop(head)}；盘内子女缘${childBond}。` : head;
}
