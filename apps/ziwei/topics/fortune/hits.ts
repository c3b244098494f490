/** Which transformations of the layers reach a part of life, and how. */

import { branchOfRole, fullName, PALACES, palaceOf, relation } from '../../core/palaces.ts';
import type { Branch, Chart, PalaceName, SihuaEntry } from '../../core/types.ts';
import { LAYER_ORDER, type LawKey } from '../law/layers.ts';
import type { LawItem } from '../law/record.ts';
import { hrelOf } from '../shared/chart.ts';
import type { StackedLayer } from './layers.ts';
import type { YunTopic } from './topics.ts';
import { type YunRelation, yunWeight } from './weights.ts';

export interface YunHit extends SihuaEntry {
  /** The palace that the star stands in. */
  pal: PalaceName | '';
  branch: Branch;
  rel: '入' | '冲' | '照';
  wrel: YunRelation;
  /** The second palace that it reaches, if it isn't the topic's own. */
  tag: string;
  src: LawKey;
  lw: number;
  /** The topic's palace as the layer counts it, where that isn't the natal one: 流年财帛宫. */
  lpal: string;
  /** Above 0 it is good for the topic. */
  w: number;
}

/** The life palace of each layer that moves. */
export type Anchors = Partial<Record<LawKey, Branch | null>>;

const FRAME = { tian: '', di: '大运', ren: '流年', yue: '流月', ri: '流日', shi: '流时' } satisfies Record<
  LawKey,
  string
>;

/** Where a landing counts: the topic's palace, and those beside it. */
interface Target {
  branch: Branch;
  tag: string;
  lpal: string;
  /** Only what stands inside counts. */
  isInsideOnly?: boolean;
}

function targetsOf(chart: Chart, topic: YunTopic, key: LawKey, anchors: Anchors): Target[] {
  const { branch } = palaceOf(chart, topic.pal);
  const life = key === 'tian' ? null : anchors[key];
  const judged = life == null ? branch : branchOfRole(life, PALACES.indexOf(topic.pal));
  const lpal = judged === branch ? '' : FRAME[key] + fullName(topic.pal);
  const beside = (name: PalaceName | undefined, tag: string, isInsideOnly: boolean): Target[] =>
    name ? [{ branch: palaceOf(chart, name).branch, tag, lpal: '', isInsideOnly }] : [];
  return [
    { branch: judged, tag: '', lpal },
    ...beside(topic.extra, '文书', true),
    ...beside(topic.pair, topic.pairTag ?? '', false),
  ];
}

const RANK = { 冲: 3, 压: 3, 入: 2, 照: 1 } satisfies Record<YunRelation, number>;

function hitOn(topic: YunTopic, { key, w: lw }: StackedLayer, item: LawItem, target: Target): YunHit | null {
  const { star, type, branch, pal } = item;
  const rel = branch === null ? '' : relation(branch, target.branch);
  if (branch === null || !rel || (target.isInsideOnly && rel !== '入')) return null;
  // From a triangle only the mild two are felt.
  if (rel === '照' && (type === '忌' || type === '权')) return null;
  const wrel = hrelOf(type, rel);
  const w = Math.round((yunWeight(topic.k, type, wrel) ?? 0) * lw * 100) / 100;
  return { star, type, pal, branch, rel, wrel, tag: target.tag, src: key, lw, lpal: target.lpal, w };
}

/** A star that several layers or palaces bring up counts once: where it touches hardest, then in the nearest layer. */
function isStronger(hit: YunHit, known: YunHit): boolean {
  const byTouch = RANK[hit.wrel] - RANK[known.wrel];
  return byTouch > 0 || (byTouch === 0 && LAYER_ORDER[hit.src] > LAYER_ORDER[known.src]);
}

export function hitsOf(
  chart: Chart,
  topic: YunTopic,
  stack: readonly StackedLayer[],
  anchors: Anchors,
): YunHit[] {
  const hits = new Map<string, YunHit>();
  for (const stacked of stack) {
    for (const target of targetsOf(chart, topic, stacked.key, anchors)) {
      for (const item of stacked.layer.items) {
        const hit = hitOn(topic, stacked, item, target);
        const known = hits.get(item.type + item.star);
        if (hit && (!known || isStronger(hit, known))) hits.set(item.type + item.star, hit);
      }
    }
  }
  return [...hits.values()];
}
