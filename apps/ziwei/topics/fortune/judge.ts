/** Judges one part of life over the layers of time. */

import { fullName, opposite, palaceAt, palaceOf } from '../../core/palaces.ts';
import type { Chart } from '../../core/types.ts';
import type { TopicBasis } from '../../flights/zhuan/index.ts';
import type { LawKey } from '../law/layers.ts';
import { LAYER_LABEL } from '../law/texts.ts';
import { type YunComboLine, yunCombo } from './combos.ts';
import { headOf, sceneOf, targetOf } from './head.ts';
import { type Anchors, hitsOf, type YunHit } from './hits.ts';
import type { StackedLayer } from './layers.ts';
import { type YunPoint, yunPoints } from './points.ts';
import type { YunKey, YunTopic } from './topics.ts';
import { type VerdictKey, verdictKey } from './weights.ts';

/**
 * The verdict on one topic as judge fills it. Texts that don't apply are empty strings rather than
 * null; only mainPoint and z can be null.
 */
export interface YunVerdict extends Pick<YunTopic, 'pal' | 'brief'> {
  k: YunKey;
  branch: number;
  /** How much moves, for and against together. */
  score: number;
  /**
   * Always the same number as score; judge fills both from one sum.
   */
  weight: number;
  /** How hard the part is moved, not whether it goes well. */
  motion: 'heavy' | 'mid' | 'light' | 'none';
  tone: 'bad' | 'mixed' | 'good' | 'flat';
  key: VerdictKey | 'none';
  head: string;
  z: TopicBasis | null;
  hits: YunHit[];
  /** Each landing as evidence. */
  events: string[];
  /**
   * Names where the 忌 of the judged layer lands, whether or not that touches the topic; empty if
   * the layer has no such branch.
   */
  jiLine: string;
  pressLine: string;
  points: YunPoint[];
  /** The layer that is judged leaves it alone. */
  quiet: boolean;
  /**
   * The strongest landing as a sentence, null when nothing lands at all. It can be set while quiet
   * is true, since it then comes from a layer farther off.
   */
  mainPoint: YunPoint | null;
  combos: YunComboLine[];
  conflict: string;
  trait: string;
  /** The layer that is judged, and all that it rests on. */
  layer: LawKey;
  layers: LawKey[];
  /** The decade begins before the age at which it is spoken of. */
  late: boolean;
}

export interface JudgeOptions {
  anchors: Anchors;
  age: number | null;
  childBond: string;
  /** A decade's first age. */
  spanMin?: number | undefined;
}

/**
 * Breaks ties only: of two landings with the same absolute weight, the 忌 leads before 权, 禄 and 科.
 */
const PRIORITY = { 忌: 4, 权: 3, 禄: 2, 科: 1 };
/**
 * A second landing below this absolute weight isn't told in the head. In a decade, a natal 忌 that
 * 入 weighs 2.2 × 0.45 = 0.99 and is dropped, while the decade's own 禄 at 2.4 stays.
 */
const SECOND_LEAST = 1.5;
/**
 * Tone follows from motion alone, so the sign of the weights has no say in it.
 */
const TONE = { heavy: 'bad', mid: 'mixed', light: 'good', none: 'flat' } as const;

/**
 * Heaviest first whatever the sign: -3.2 comes before 2.4.
 */
const byWeight = (a: YunHit, b: YunHit): number => Math.abs(b.w) - Math.abs(a.w);
const tenths = (n: number): number => Math.round(n * 10) / 10;

/**
 * A second palace is named in place of 本宫: with the tag 母宫, 入本宫 becomes 入母宫. 三合照 holds no 本宫 and
 * stays as it is.
 */
function eventOf({ type, star, pal, rel, wrel, tag, src, lpal }: YunHit): string {
  const at = lpal ? `${lpal}·本命${pal}` : pal;
  // wrel picks the wording, but 照 covers two positions, so the plain rel is needed to tell a
  // landing from across (对照) from one in the triangle (三合照).
  const touch = {
    入: '入本宫',
    冲: '冲本宫',
    压: '压本宫',
    照: rel === '冲' ? '对照本宫' : '三合照',
  }[wrel];
  // 文书 marks the palace of papers, which isn't a palace that is judged beside the topic's, so the
  // wording keeps 本宫.
  const told = tag && tag !== '文书' ? touch.replace('本宫', tag) : touch;
  return [LAYER_LABEL[src], ...(tag ? [tag] : []), `${type} ${star} → ${at}（${told}）`].join('·');
}

function pressLineOf(topic: YunTopic, hits: readonly YunHit[]): string {
  const pressing = hits.filter(({ wrel }) => wrel === '压');
  if (pressing.length === 0) return '';
  const told = pressing.map(
    ({ type, star, pal, tag }) => `${type} ${star} 落在${pal}，压的是${tag || fullName(topic.pal)}`,
  );
  return `${told.join('；')}（四化库：权落他宫之对宫，即压该宫）`;
}

function jiLineOf(chart: Chart, { layer }: StackedLayer): string {
  if (layer.ji === null) return '';
  // The 忌 strikes the palace facing the one it lands in, so both are named from the same branch.
  const [at, facing] = [layer.ji, opposite(layer.ji)].map((branch) => fullName(palaceAt(chart, branch).name));
  // Only one of the two layer types in the union declares jiRole, hence the test with in before it
  // is read.
  const role = 'jiRole' in layer && layer.jiRole ? `（${layer.jiRole}位）` : '';
  return `本层忌在${at}，冲${facing}${role}`;
}

function conflictOf(topic: YunTopic, hit: YunHit | undefined): { conflict: string; trait: string } {
  if (!hit) return { conflict: '', trait: '' };
  const { scene, trait, kind } = sceneOf(topic, hit);
  // Stays empty when the scene has no trait, and the filter below then drops it, so no stray
  // separator is left.
  const ofStar = trait && `${hit.star}主${kind}：${trait}`;
  const parts = [scene, ofStar].filter(Boolean);
  const conflict =
    parts.length > 0 ? `${hit.type}${hit.wrel}${targetOf(topic, hit)}——${parts.join('；')}。` : '';
  return { conflict, trait: ofStar };
}

/**
 * The order of the tests matters: quiet beats everything, then a single strike anywhere in the
 * pool makes it heavy even if the main landing is good. With 禄入 at 2.4 as main and a 权压 at -1.9
 * beside it, the motion is still heavy.
 */
function motionOf(main: YunHit | null, isStruck: boolean, quiet: boolean): YunVerdict['motion'] {
  if (quiet || !main) return 'none';
  if (isStruck) return 'heavy';
  return main.type === '忌' ? 'mid' : 'light';
}

export function judge(
  chart: Chart,
  topic: YunTopic,
  stack: readonly StackedLayer[],
  { anchors, age, childBond, spanMin }: JudgeOptions,
): YunVerdict | null {
  // The last entry counts as the judged layer, so the stack must run from birth to the nearest. An
  // empty stack gives null.
  const nearest = stack.at(-1);
  if (!nearest) return null;
  const { key: layer } = nearest;
  const hits = hitsOf(chart, topic, stack, anchors);
  // hitsOf keeps one landing for each transformation and star, so one that a farther layer touches
  // harder carries that layer's src and is missing here.
  const ofLayer = hits.filter(({ src }) => src === layer);
  // A decade is never quiet: with no landing of its own it is judged by what birth brings.
  const quiet = ofLayer.length === 0 && layer !== 'di';

  // The judged layer speaks for itself if it has landings; otherwise all the others stand in, and
  // main may be set although quiet is true.
  const pool = ofLayer.length > 0 ? ofLayer : hits;
  const [main = null] = pool.toSorted((a, b) => byWeight(a, b) || PRIORITY[b.type] - PRIORITY[a.type]);
  // May be the same landing as main. It is undefined when nothing is 冲 or 压, which also empties
  // conflict and trait.
  const [struck] = pool.filter(({ wrel }) => wrel === '冲' || wrel === '压').toSorted(byWeight);
  const key = main ? verdictKey(main) : 'none';
  // Has to add something new, so it can't be main, the strike, or a landing with the same verdict
  // key as main.
  const [second = null] = pool
    .filter((hit) => hit !== main && hit !== struck && verdictKey(hit) !== key)
    .toSorted(byWeight);
  const combos = yunCombo(topic, pool);
  const motion = motionOf(main, struck !== undefined, quiet);
  // Sums all hits, not just the pool, and by absolute value so that good and bad don't cancel: 2.4
  // and -2.2 give 4.6, not 0.2.
  const weight = tenths(hits.reduce((sum, { w }) => sum + Math.abs(w), 0));
  const { k, pal, brief, z } = topic;
  // late compares the topic's least age with the decade's first: 事业 starts at 16, so a decade from
  // 14 is late and one from 24 isn't. Without spanMin it is false.
  return {
    k,
    pal,
    brief,
    branch: palaceOf(chart, pal).branch,
    score: weight,
    weight,
    motion,
    tone: TONE[motion],
    key,
    head: headOf(topic, {
      layer,
      quiet,
      hits,
      main,
      second: second && Math.abs(second.w) >= SECOND_LEAST ? second : null,
      combo: combos[0],
      age,
      childBond,
    }),
    z,
    hits,
    events: hits.map((hit) => eventOf(hit)),
    jiLine: jiLineOf(chart, nearest),
    pressLine: pressLineOf(topic, hits),
    points: yunPoints(topic, hits, 0, 'layer'),
    quiet,
    mainPoint: main && (yunPoints(topic, [main])[0] ?? null),
    combos,
    ...conflictOf(topic, struck),
    layer,
    layers: stack.map((stacked) => stacked.key),
    late: spanMin !== undefined && topic.min > spanMin,
  };
}
