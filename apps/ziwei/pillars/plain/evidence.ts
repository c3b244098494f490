/** The technical grounds of a card. */
import type { BaziChart } from '../bazi-fusion/index.ts';
import { fullDayName } from '../liunian/analyze.ts';
import type { BaziYearVerdict } from '../liunian/index.ts';
import type { PlainLayer } from './layers.ts';
import { hitText, type ZwSignal } from './signal.ts';
import type { BzTone } from './tone.ts';
import type { Topic, TopicKey } from './topics.ts';
import { MOVES, type Verdict } from './verdict.ts';

export interface Evidence {
  zw: string;
  bz: string;
  liu: string;
  rule: string;
}

/**
 * Shows how the signal came about, for example 流年 禄→天同 入财帛（+2）. The plus is added by hand because
 * a number prints only its minus; a contribution capped to nothing shows as 0. A layer without
 * landings gets a sentence of its own instead of an empty tail.
 */
export function signalEvidence(main: PlainLayer | null, { hits }: ZwSignal): string {
  if (!main) return '未选年龄/年份';
  const landings = hits.map((hit) => `${hitText(hit)}（${hit.v > 0 ? '+' : ''}${hit.v}）`).join('；');
  return `${main.label} ${main.ganzhi} · ${landings || '四化未落到该主题宫位'}`;
}

const TONE_WORD: Readonly<Record<BzTone['tone'], string>> = {
  strong: '较稳',
  weak: '偏紧',
  mid: '中等',
  none: '无引动',
};

/**
 * Lists the grounds behind a tone in a fixed order: the topic's gods held by the chart, the day
 * master's strength, then what the layer adds.
 */
export function toneEvidence(
  { tenGods, wang }: BaziChart,
  { gods, special }: Topic,
  main: PlainLayer | null,
  { tone, god, note }: BzTone,
): string {
  // Gods with a count of zero or none are left out; if that empties the list, the next line says
  // so in words.
  const held = gods.flatMap((name) => (tenGods.count[name] ? [`${name}×${tenGods.count[name]}`] : []));
  const parts = [held.join('、') || '相关十神不显', `日主${wang.level}（${wang.score}）`];
  // The god is named by its layer, so it needs one. The wording credits the stem.
  if (main && god) parts.push(`${main.label}天干见${god}（有引动）`);
  if (special && note) parts.push(note);
  return `${parts.join('；')} → 底子：${TONE_WORD[tone]}`;
}

/**
 * The event and the fired formulas appear only when there are some, while the source is stated in
 * both cases: the record's id, or the general ten-god wording when ruleId is null.
 */
export function yearEvidence(b: BaziChart, year: BaziYearVerdict | null, event: string): string {
  if (!year) return '未选年份';
  const { ganzhi, ganGod, zhiGod, tone, fired, ruleId } = year;
  return [
    `${ganzhi} 年 · 日主${fullDayName(b)} · 十神${ganGod}/${zhiGod} · 八字这一年：${tone}`,
    ...(event ? [`该主题：${event}`] : []),
    ...(fired.length > 0 ? [`命局触发：${fired.map(({ name }) => name).join('、')}`] : []),
    `出处 ${ruleId ?? '十神通用'}`,
  ].join(' · ');
}

const GOD_COMBOS = '2.4 十神组合';
/**
 * A row replaces the default rather than adding to it. 健康 therefore omits the ten-god
 * combinations, in line with being judged by the elements, and a topic without a row gets
 * GOD_COMBOS alone.
 */
const RULES: Readonly<Partial<Record<TopicKey, readonly string[]>>> = {
  财运: [GOD_COMBOS, '2.10 身弱逢财'],
  开店: [GOD_COMBOS, '2.10 身弱逢财'],
  健康: ['2.6 五行偏枯'],
  事业: [GOD_COMBOS, '2.7 合冲结构'],
  合伙: [GOD_COMBOS, '2.7 合冲结构'],
};

/**
 * The size of the score counts, not its sign, so a strong setback cites the timing rule too. For
 * 朋友 with a score below MOVES and a variant other than "none", just 2.4 十神组合 is left. The suffix
 * depends on the property "fused" being present, not on its value.
 */
export const ruleEvidence = (k: TopicKey, { score }: ZwSignal, verdict: Verdict): string =>
  [
    ...(Math.abs(score) >= MOVES ? ['2.3 起运应期'] : []),
    ...(RULES[k] ?? [GOD_COMBOS]),
    ...(verdict.variant === 'none' ? ['2.13 护栏（只讲事件、不硬凑成色）'] : []),
  ].join(' / ') + ('fused' in verdict ? ' + 八字流年' : '');
