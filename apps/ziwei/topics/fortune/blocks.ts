/** One layer's fortune: which parts of life are told at this age, and how each stands. */

import { palaceOf, relation } from '../../core/palaces.ts';
import type { Reader } from '../../core/reader.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import type { ChildGateResult } from '../children/bond.ts';
import type { LawRecord } from '../law/record.ts';
import { type FxAlert, fxAlerts } from './alerts.ts';
import type { Anchors } from './hits.ts';
import { judge, type YunVerdict } from './judge.ts';
import type { KinMoneyLine } from './kin-money.ts';
import { type Depth, layerStack } from './layers.ts';
import { type LoveAlert, loveAlerts } from './love-alerts.ts';
import { YUN_TOPICS, type YunKey, type YunTopic } from './topics.ts';

export interface YunTopicResult extends YunVerdict {
  fx: FxAlert[];
  /** On love: what the formulas say. */
  alerts?: LoveAlert[];
  /** On money: who brings it, and on whom it goes. */
  kin?: readonly KinMoneyLine[];
  /** In a year: what the decade behind it does to the same palaces. */
  dxBg?: string;
}

export interface ToldTopics {
  topics: YunTopicResult[];
  skip: { k: YunKey; why: string }[];
  guards: { k: YunKey; text: string }[];
}

/** What all layers of one fortune share. */
export interface Ground {
  chart: Chart;
  law: LawRecord;
  result: FormulaResult;
  reader: Reader;
  childGate: ChildGateResult;
  kinMoney: readonly KinMoneyLine[];
}

export interface Span {
  depth: Depth;
  /** Nominal ages. */
  ages: readonly [from: number, to: number];
  anchors: Anchors;
}

/** How each layer is called when a topic is left out. */
const CALLED = { dx: '这一限', ln: '这一年', yue: '这个月', ri: '这一天', shi: '这一时辰' } satisfies Record<
  Depth,
  string
>;

/** Said where a minor's years are among those that are read. */
const GUARDS: Readonly<Partial<Record<Depth, Partial<Record<YunKey, { from: number; text: string }>>>>> = {
  dx: {
    子女: {
      from: 12,
      text: '这一限含未成年年份：怀孕／生育属健康与安全，不用命理判断；有困扰请找可信成年人、正规医院或妇幼机构。',
    },
    感情: { from: 14, text: '这一限含未成年年份：感情只看同学／同伴关系，不谈婚恋。' },
  },
  ln: {
    子女: {
      from: 12,
      text: '未满十八岁：怀孕／生育属健康与安全，不用命理判断；有困扰请找可信成年人或正规医院。',
    },
    感情: { from: 14, text: '未满十八岁：感情只看同学／同伴关系，不谈婚恋。' },
  },
};
const GROWN_UP = 18;

function whyNot({ k, min, max, strict }: YunTopic, { depth, ages }: Span, gate: ChildGateResult): string {
  const [from, to] = ages;
  if ((strict ? from : to) < min) return `${CALLED[depth]}还太小`;
  if (max !== undefined && from > max) return '这一步已经过了';
  return k === '子女' && !gate.ok ? gate.why : '';
}

/** 忌 太阳→夫妻: the decade's transformations in the topic's palaces, or opposite to them. */
function decadeBehind({ chart, law }: Ground, { pal, pair }: YunTopic): string {
  const palaces = [pal, ...(pair ? [pair] : [])].map((name) => palaceOf(chart, name).branch);
  return (law.di?.items ?? [])
    .filter(
      ({ branch }) => branch !== null && palaces.some((at) => ['入', '冲'].includes(relation(branch, at))),
    )
    .map(({ type, star, pal: at }) => `${type} ${star}→${at}`)
    .join('、');
}

function told(ground: Ground, topic: YunTopic, span: Span): YunTopicResult | null {
  const { chart, law, result, reader, childGate, kinMoney } = ground;
  const { depth, ages, anchors } = span;
  const verdict = judge(chart, topic, layerStack(law, depth), {
    anchors,
    age: ages[0],
    childBond: topic.k === '子女' ? childGate.bond : '',
  });
  if (!verdict) return null;
  const dxBg = depth === 'ln' ? decadeBehind(ground, topic) : '';
  const who = { ...reader, age: ages[0] };
  return {
    ...verdict,
    fx: fxAlerts(result, topic.k, depth, who),
    ...(topic.k === '感情' && { alerts: loveAlerts(result, depth, who) }),
    ...(topic.k === '财运' && kinMoney.length > 0 && { kin: kinMoney }),
    ...(dxBg && { dxBg }),
  };
}

export function toldTopics(ground: Ground, span: Span): ToldTopics {
  const { depth, ages } = span;
  const block: ToldTopics = { topics: [], skip: [], guards: [] };
  for (const topic of YUN_TOPICS) {
    const { k } = topic;
    const guard = GUARDS[depth]?.[k];
    if (guard && ages[0] < GROWN_UP && ages[1] >= guard.from) block.guards.push({ k, text: guard.text });
    const why = whyNot(topic, span, ground.childGate);
    const verdict = why ? null : told(ground, topic, span);
    if (verdict) block.topics.push(verdict);
    else block.skip.push({ k, why: why || `${CALLED[depth]}四化没引动这一项` });
  }
  return block;
}
