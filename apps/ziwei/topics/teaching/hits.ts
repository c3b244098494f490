/** Which transformations reach a topic in a year: by birth, in the decade and in the year itself. */

import { ZW } from '../../chart/engine/index.ts';
import { ageIn, decadeAt } from '../../core/layers.ts';
import { fullName, opposite, palaceOf } from '../../core/palaces.ts';
import { flightsOf, type Landed, landed } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Chart, Hua, Palace, PalaceName } from '../../core/types.ts';
import { JC_GAN_TXT } from '../shared/chart.ts';
import { JC_SAY, JC_SELF } from './says.ts';
import { JC_AW, JC_CFG, type JcRelation, type TopicKey } from './topics.ts';

export const JC_LAYERS = ['本命', '大限', '流年'] as const;
export type JcLayer = (typeof JC_LAYERS)[number];

export interface JcHit {
  layer: JcLayer;
  /** Where the transformation comes from: 生年, 官禄宫丁干, 大限甲子, 乙巳年. */
  src: string;
  star: string;
  type: Hua;
  rel: JcRelation;
  /** The palace that holds the star. */
  branch: Branch;
  pal: string;
  /** The topic's palace that it enters, or 冲 and the one that it faces. */
  role: PalaceName | `冲${PalaceName}`;
  w: number;
}

interface Candidate {
  layer: JcLayer;
  src: string;
  hua: Landed;
  /** The palace whose stem it is. */
  from?: Palace;
}

function candidates(chart: Chart, palaces: readonly Palace[], year: number): Candidate[] {
  const stems = [...new Set([chart.palaces[0], ...palaces])].flatMap((from) =>
    flightsOf(chart, from).map(
      (hua): Candidate => ({ layer: '本命', src: fullName(from.name) + JC_GAN_TXT(from), hua, from }),
    ),
  );
  const decade = decadeAt(chart, ageIn(chart, year));
  const decadeSihua = decade ? flightsOf(chart, decade) : [];
  const { ganzhi, sihua } = ZW.liunian(chart, year);
  return [
    ...landed(chart, chart.sihua).map((hua): Candidate => ({ layer: '本命', src: '生年', hua })),
    ...stems,
    ...decadeSihua.map((hua): Candidate => ({ layer: '大限', src: `大限${decade?.ganzhi}`, hua })),
    ...landed(chart, sihua).map((hua): Candidate => ({ layer: '流年', src: `${ganzhi}年`, hua })),
  ];
}

function hitOf(palaces: readonly Palace[], { layer, src, hua, from }: Candidate): JcHit | null {
  const { star, type, home } = hua;
  const faced = palaces.find(({ branch }) => branch === opposite(home.branch));
  const isInside = palaces.includes(home);
  if (!isInside && !faced) return null;
  const rel = !isInside ? '冲' : from === home ? '自' : '入';
  return {
    layer,
    src,
    star,
    type,
    rel,
    branch: home.branch,
    pal: fullName(home.name),
    role: isInside || !faced ? home.name : `冲${faced.name}`,
    w: JC_AW[type][rel],
  };
}

/** The weightiest first; at equal weight birth before decade before year. */
export function jcHits(chart: Chart | null | undefined, topicKey: string, year: number): JcHit[] {
  const topic = entryOf(JC_CFG, topicKey);
  if (!chart || !topic) return [];
  const palaces = topic.pals.map((name) => palaceOf(chart, name));
  return candidates(chart, palaces, year)
    .flatMap((candidate) => hitOf(palaces, candidate) ?? [])
    .sort((a, b) => b.w - a.w);
}

export function jcSay(topicKey: TopicKey, { rel, role, type }: Pick<JcHit, 'rel' | 'role' | 'type'>): string {
  if (rel === '自') return JC_SELF[type];
  const says: Readonly<Record<string, Readonly<Record<Hua, string>>>> = JC_SAY[topicKey];
  return (says[role] ?? says.冲)?.[type] ?? '';
}

/** What these hits say, each sentence once. */
export const saysOf = (topicKey: TopicKey, hits: readonly JcHit[]): string[] => [
  ...new Set(hits.map((hit) => jcSay(topicKey, hit))),
];
