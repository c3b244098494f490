/** What the digest reads of a fortune verdict: the transformation that carries it, and those that oppose it. */

import { ZWDT } from '../../answers/detail/index.ts';
import type { Hua, PalaceName } from '../../core/types.ts';
import type { LawKey } from '../../topics/law/layers.ts';
import { LAYER_WORD, type LoveTag } from './texts.ts';
import type { Topic } from './topics.ts';
import type { Motion, OtherFace, VerdictKey } from './types.ts';

export interface VerdictHit {
  type: Hua;
  star: string;
  pal: PalaceName;
  src: LawKey;
  wrel: '入' | '照' | '冲' | '压';
  w?: number;
  /** The topic's palace as the layer calls it: 流年夫妻宫. */
  lpal: string;
}

export interface TopicVerdict {
  k: Topic;
  pal: PalaceName;
  key: VerdictKey;
  motion: Motion;
  score: number;
  hits: readonly VerdictHit[];
  /** The deepest last. */
  layers: readonly LawKey[];
  head: string;
  mainPoint?: { t: string } | null;
  alerts?: readonly { tag: LoveTag; sub: string; w: '吉' | '凶' | '象' }[];
}

const GRAVITY: Readonly<Record<Hua, number>> = { 忌: 4, 权: 3, 禄: 2, 科: 1 };

type Weighted = VerdictHit & { w: number };

const weighted = (hits: readonly VerdictHit[]): Weighted[] =>
  hits.filter((hit): hit is Weighted => hit.w !== undefined);

/** The heaviest of the deepest layer that brings any. */
export function mainHitOf({ hits, layers }: Pick<TopicVerdict, 'hits' | 'layers'>): VerdictHit | null {
  const all = weighted(hits);
  const deepest = all.filter(({ src }) => src === layers.at(-1));
  const [main = null] = (deepest.length > 0 ? deepest : all).sort(
    (a, b) => Math.abs(b.w) - Math.abs(a.w) || GRAVITY[b.type] - GRAVITY[a.type],
  );
  return main;
}

const SPANS: Readonly<Record<string, string>> = {
  流年: '今年',
  大运: '这十年',
  流月: '这个月',
  流日: '这一天',
  流时: '这个时辰',
};
const plainPal = (name: string): string =>
  name.replace(/^(?:流年|大运|流月|流日|流时)/, (layer) => SPANS[layer] ?? layer);

function markOf({ lpal, pal, src, type, wrel }: VerdictHit): string {
  const place = plainPal(lpal || pal);
  const isPlaced = Object.values(LAYER_WORD).some((word) => place.startsWith(word));
  return `${isPlaced ? '' : LAYER_WORD[src]}${place}被${type}${wrel === '压' ? '压' : '冲'}`;
}

/** Where help arrives and a blow as well, the blows are told beside the verdict, the heaviest first. */
export function altFaceOf({
  k,
  hits,
}: Pick<TopicVerdict, 'k' | 'hits'>): (OtherFace & { more: OtherFace[] }) | null {
  const isBlow = ({ wrel }: VerdictHit) => wrel === '冲' || wrel === '压';
  const all = weighted(hits);
  const [first, ...others] = all.filter(isBlow).sort((a, b) => Math.abs(b.w) - Math.abs(a.w));
  if (!first || all.every(isBlow)) return null;
  const faceOf = (hit: VerdictHit): OtherFace => ({
    say: ZWDT.byStar(k, hit.star, 'bad'),
    mark: markOf(hit),
  });
  const face = faceOf(first);
  const more = others.slice(0, 3).map((hit) => {
    const other = faceOf(hit);
    return other.say === face.say ? { ...other, say: '' } : other;
  });
  return { ...face, more };
}
