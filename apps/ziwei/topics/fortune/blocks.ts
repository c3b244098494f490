/** One layer's fortune: which parts of life are told at this age, and how each stands. */

import { fitsMinors, isMinor } from '../../core/minors.ts';
import { palaceOf, relation } from '../../core/palaces.ts';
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
  has: true;
  topics: YunTopicResult[];
  skip: { k: YunKey; why: string }[];
  guards: { k: YunKey; text: string }[];
}

/** What all layers of one fortune share. */
export interface Ground {
  chart: Chart;
  law: LawRecord;
  result: FormulaResult;
  childGate: ChildGateResult;
  kinMoney: readonly KinMoneyLine[];
}

export interface Span {
  depth: Depth;
  /** Nominal ages. */
  ages: readonly [from: number, to: number];
  anchors: Anchors;
}

const TOO_YOUNG = {
  dx: '这一限还太小',
  ln: '这一年还太小',
  yue: '这个月还太小',
  ri: '这一天还太小',
  shi: '这一时辰还太小',
} satisfies Record<Depth, string>;

/** A decade always has something to say. */
const UNMOVED = {
  dx: '',
  ln: '这一年四化没引动这一项',
  yue: '这个月四化没引动这一项',
  ri: '这一天四化没引动这一项',
  shi: '这一时辰四化没引动这一项',
} satisfies Record<Depth, string>;

/** Said where a minor's years are among those that are read. */
const GUARDS: Readonly<Partial<Record<Depth, Partial<Record<YunKey, { from: number; text: string }>>>>> = {
  dx: {
    子女: {
      from: 12,
      text: '这一限含未成年年份：怀孕／生育属健康与安全，不用命理判断；有困扰请找可信成年人、正规医院或妇幼机构。',
    },
    感情: {
      from: 14,
      text: '这一限含未成年年份：感情只看同学／同伴关系，不谈婚恋。',
    },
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
  const { chart, law, result, childGate, kinMoney } = ground;
  const { depth, ages, anchors } = span;
  const verdict = judge(chart, topic, layerStack(law, depth), {
    anchors,
    age: ages[0],
    childBond: topic.k === '子女' ? childGate.bond : '',
    spanMin: depth === 'dx' ? ages[0] : undefined,
  });
  if (!verdict || verdict.quiet) return null;
  const dxBg = depth === 'ln' ? decadeBehind(ground, topic) : '';
  return {
    ...verdict,
    fx: fxAlerts(result, topic.k, depth),
    ...(topic.k === '感情' && { alerts: loveAlerts(result, depth) }),
    ...(topic.k === '财运' && kinMoney.length > 0 && { kin: kinMoney }),
    ...(dxBg && { dxBg }),
  };
}

export function toldTopics(ground: Ground, span: Span): ToldTopics {
  const { depth, ages } = span;
  const [from, to] = ages;
  const { chart, childGate } = ground;
  const block: ToldTopics = { has: true, topics: [], skip: [], guards: [] };
  // A minor isn't told of love in later years, either.
  const isSpared = ({ brief }: YunTopic): boolean => isMinor(chart) && !fitsMinors(brief);
  for (const topic of YUN_TOPICS) {
    const { k, min, max, strict } = topic;
    if ((strict ? from : to) < min) {
      block.skip.push({ k, why: TOO_YOUNG[depth] });
      const guard = GUARDS[depth]?.[k];
      if (guard && from < GROWN_UP && to >= guard.from) block.guards.push({ k, text: guard.text });
    } else if (max !== undefined && from > max) {
      block.skip.push({ k, why: '这一步已经过了' });
    } else if (k === '子女' && !childGate.ok) {
      block.skip.push({ k, why: childGate.why });
    } else if (!isSpared(topic)) {
      const result = told(ground, topic, span);
      if (result) block.topics.push(result);
      else block.skip.push({ k, why: UNMOVED[depth] });
    }
  }
  return block;
}
