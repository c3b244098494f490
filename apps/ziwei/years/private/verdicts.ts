/** What the digest reads of a fortune verdict: the transformation that carries it, and those that oppose it. */

import { ZWDT } from '../../answers/detail/index.ts';
import type { Hua } from '../../core/types.ts';
import type { YunHit } from '../../topics/infer.ts';
import { LAYER_WORD } from './texts.ts';
import type { OtherFace, TopicVerdict } from './types.ts';

const GRAVITY: Readonly<Record<Hua, number>> = { 忌: 4, 权: 3, 禄: 2, 科: 1 };

/** The heaviest of the deepest layer that brings any. */
export function mainHitOf({ hits, layers }: Pick<TopicVerdict, 'hits' | 'layers'>): YunHit | null {
  const deepest = hits.filter(({ src }) => src === layers.at(-1));
  const [main = null] = (deepest.length > 0 ? deepest : hits).toSorted(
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

function markOf({ lpal, pal, src, type, wrel }: YunHit): string {
  const place = plainPal(lpal || pal);
  const isPlaced = Object.values(LAYER_WORD).some((word) => place.startsWith(word));
  return `${isPlaced ? '' : LAYER_WORD[src]}${place}被${type}${wrel === '压' ? '压' : '冲'}`;
}

/** Where help arrives and a blow as well, the blows are told beside the verdict, the heaviest first. */
export function altFaceOf({
  k,
  hits,
}: Pick<TopicVerdict, 'k' | 'hits'>): (OtherFace & { more: OtherFace[] }) | null {
  const isBlow = ({ wrel }: YunHit) => wrel === '冲' || wrel === '压';
  const [first, ...others] = hits.filter(isBlow).sort((a, b) => Math.abs(b.w) - Math.abs(a.w));
  if (!first || hits.every(isBlow)) return null;
  const faceOf = (hit: YunHit): OtherFace => ({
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
