/** A topic in a year, read by the four transformations alone: by birth, in the decade and in the year itself. */

import { ZW } from '../../chart/engine/index.ts';
import { palaceOf } from '../../core/palaces.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear, seatOf } from '../shared/chart.ts';
import { JC_LAYERS, type JcHit, type JcLayer, jcHits, jcSay, saysOf } from './hits.ts';
import { JC_AW, JC_CFG, type TopicKey } from './topics.ts';

export interface JcReading {
  kind: 'jc';
  topic: TopicKey;
  label: string;
  year: number;
  ganzhi: string;
  /** How strongly the topic is stirred. */
  motion: 'heavy' | 'mid' | 'light' | 'none';
  head: string;
  detail: string;
  lines: { t: string; w: 0; layer: JcLayer }[];
  hits: JcHit[];
  layers: Record<JcLayer, JcHit[]>;
}

/**
 * Own keys alone count, so a name that objects inherit, such as 'constructor', is no topic and
 * jcRead answers null for it.
 */
const isTopic = (key: string): key is TopicKey => Object.hasOwn(JC_CFG, key);

const QUIET = '：三层都没有四化进来，按常态走——没有引动就没有故事，不必特意安排。';
const LINES_A_LAYER = 3;

/**
 * Takes the first hit of each layer, so it relies on the hits coming heaviest first. A layer whose
 * sentence an earlier layer has already said drops out whole; its second hit does not step in.
 * When a 忌 in 官禄 comes both by birth and in the year, the sentence stands once, under 本命这一头.
 */
function headOf(topic: TopicKey, year: number, layers: JcReading['layers']): string {
  const prefix = { 本命: '本命这一头：', 大限: '这十年：', 流年: `${year} 这一年：` };
  const said = new Set<string>();
  const parts = JC_LAYERS.flatMap((layer) => {
    const [heaviest] = layers[layer];
    const say = heaviest ? jcSay(topic, heaviest) : '';
    if (say === '' || said.has(say)) return [];
    said.add(say);
    return prefix[layer] + say;
  });
  const { label } = JC_CFG[topic];
  return parts.length > 0 ? `${label}，按四化读：${parts.join('；')}` : label + QUIET;
}

const landingText = ({ rel, pal }: JcHit): string => (rel === '自' ? '（本宫自化）' : rel + pal);

/**
 * Goes from sentences back to hits: of several hits that share a sentence, the first one found
 * supplies the star and the landing. The limit of three therefore counts different sentences, not
 * hits, and the same sentence may still return in another layer.
 */
function linesOf(topic: TopicKey, layer: JcLayer, hits: readonly JcHit[]): JcReading['lines'] {
  const firstOfEach = saysOf(topic, hits).slice(0, LINES_A_LAYER);
  return firstOfEach.flatMap((say) => {
    const hit = hits.find((one) => jcSay(topic, one) === say);
    if (!hit) return [];
    const t = `【${layer}】${hit.src} ${hit.star}化${hit.type}${landingText(hit)} → ${say}`;
    return { t, w: 0 as const, layer };
  });
}

/**
 * The counts come from the layers and the total from the undivided hits, so both must be built
 * from the same list.
 */
function detailOf(
  chart: Chart,
  topic: TopicKey,
  hits: readonly JcHit[],
  layers: JcReading['layers'],
): string {
  const { pals } = JC_CFG[topic];
  const seats = pals.map((name) => seatOf(palaceOf(chart, name))).join('；');
  const counts = JC_LAYERS.map((layer) => `${layer} ${layers[layer].length}`).join('、');
  return (
    `判据只有四化：生年、命宫干、${pals.join('与')}的宫干，加大限干与该年太岁干；` +
    '落点分「入本宫／冲本宫／本宫自化」三种，忌最重，冲比入重。' +
    `取象旁证：${seats}（只看是什么星，不作好坏）。` +
    `共进来 ${hits.length} 条：${counts}。`
  );
}

/**
 * The first hit alone decides, however many follow. From 4.5 up it is heavy (忌 entering or
 * striking), from 3 up mid (权 striking at 3, 忌 turning itself at 4), and below that light, as 权
 * entering at 2.6.
 */
function motionOf([heaviest]: readonly JcHit[]): JcReading['motion'] {
  if (!heaviest) return 'none';
  if (heaviest.w >= JC_AW.忌.入) return 'heavy';
  return heaviest.w >= JC_AW.权.冲 ? 'mid' : 'light';
}

export function jcRead(
  chart: Chart | null | undefined,
  result: Pick<FormulaResult, 'liunianYear'> | null | undefined,
  topic: string,
  opt: { year?: number | undefined } = {},
): JcReading | null {
  if (!chart || !isTopic(topic)) return null;
  // A year given by the caller goes before the one that the result carries.
  const year = opt.year ?? baseYear(result);
  const hits = jcHits(chart, topic, year);
  // Filtering keeps the order of the hits, so the first of a layer is still its heaviest, as
  // headOf expects.
  const inLayer = (layer: JcLayer) => hits.filter((hit) => hit.layer === layer);
  const layers = { 本命: inLayer('本命'), 大限: inLayer('大限'), 流年: inLayer('流年') };
  return {
    kind: 'jc',
    topic,
    label: JC_CFG[topic].label,
    year,
    ganzhi: ZW.liunian(chart, year).ganzhi,
    motion: motionOf(hits),
    head: headOf(topic, year, layers),
    detail: detailOf(chart, topic, hits, layers),
    lines: JC_LAYERS.flatMap((layer) => linesOf(topic, layer, layers[layer])),
    hits,
    layers,
  };
}
