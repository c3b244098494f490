/** Whether and how each year of a life moves the marriage. */

import { ZWSP } from '../../../answers/speak/index.ts';
import { ganzhiText } from '../../../core/ganzhi.ts';
import { decadeAt, yearOfAge } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';
import type { FormulaItem, FormulaResult } from '../../../formula/index.ts';
import { daFlow } from '../../../formula/years.ts';
import { yunOf } from '../../../topics/fortune/yun.ts';
import type { ZWINF } from '../../../topics/infer.ts';
import { formulasOf } from '../breakdown.ts';
import { plainify } from '../plainify.ts';
import { LOVE_SAY } from '../texts.ts';
import type { YearRange } from '../year-rows.ts';
import { huaToMarriage, type MarriageHua, VIEWS } from './position.ts';
import { HUA_LOVE, LOVE_STATE, type LoveState } from './texts.ts';

type LoveTone = 'good' | 'mid' | 'bad';

interface LoveSigns {
  tag: '桃花' | '婚合' | '相处';
  /** The formula table that the sentence comes from. */
  sub: string;
  n: string;
  txt: string;
  say: string;
  tone: LoveTone;
  /**
   * Unset for signs from the topic verdict or the decade; 'ji' is set by position alone, when
   * nothing but 忌 arrives.
   */
  state?: LoveState | 'ji';
  /** What the sentence rests on. */
  hua?: string;
  /** The state's sentence stands in for one that an earlier year told. */
  dup?: boolean;
  /** Comes from the decade. */
  da?: true;
}

export interface LoveEntry extends LoveSigns {
  year: number;
  age: number;
  ganzhi: string;
}

/**
 * The tag follows from the tone here, so the two can't disagree in signs by position or formula.
 */
const TAG: Readonly<Record<LoveTone, LoveSigns['tag']>> = { good: '桃花', mid: '婚合', bad: '相处' };

/**
 * Names the act of a flight only where it is more than a plain 入, and leaves out a group without
 * hits.
 */
function basisOf({ gan, year }: MarriageHua): string {
  const views = VIEWS.map(({ name, pal }) => `${name}＝${pal}`).join('、');
  const flights = gan.map(
    ({ type, star, view, pal, act }) => `${type}${star}（${view}${pal}${act === '入' ? '' : `·${act}`}）`,
  );
  const own = year.map(({ type, star }) => type + star);
  return [
    `${views}｜`,
    flights.length > 0 ? `宫干：${flights.join('、')}` : '',
    own.length > 0 ? `　年干：${own.join('、')}` : '',
  ].join('');
}

/** The place of marriage itself is reached. */
function byPosition(chart: Chart, year: number): LoveSigns | null {
  const moved = huaToMarriage(chart, year);
  const types = [...moved.gan, ...moved.year].map(({ type }) => type);
  if (types.length === 0) return null;
  // The first kind other than 忌 sets the wording. Hits by palace stems stand before those by the
  // year's stem, so they take precedence.
  const help = types.find((type) => type !== '忌');
  const isHurt = types.includes('忌');
  const say = [help && HUA_LOVE[help], isHurt && HUA_LOVE.忌].filter(Boolean).join('；');
  // types isn't empty here, so no help means that all of them are 忌. Help with 忌 is mixed, tone
  // mid, tag 婚合; help alone is good, tag 桃花.
  const state = help ? (isHurt ? 'mixed' : 'good') : 'ji';
  const tone = ({ good: 'good', mixed: 'mid', ji: 'bad' } as const)[state];
  let weight = '';
  if (moved.year.length > 0) {
    weight =
      moved.gan.length > 0 ? '（落宫宫干和流年干支都动到，应验更明显）' : '（只有流年干支动到，作参考）';
  }
  return {
    tag: TAG[tone],
    sub: '桃花·姻缘',
    n: '立太极取四化入感情位',
    txt: say + weight,
    say,
    tone,
    state,
    hua: basisOf(moved),
  };
}

/** The tables that tell of love, and in which order. */
const TABLES: Readonly<Record<string, number>> = {
  结婚·分离: 0,
  桃花·姻缘: 1,
  关系对待: 2,
  感情外缘: 2,
};

function loveFormulas(result: FormulaResult): FormulaItem[] {
  // 凶 items rank 0 to 2 and the others 10 to 12, so a 凶 from 关系对待 (2) still precedes a 吉 from
  // 结婚·分离 (10). byFormulas relies on this when it takes the first match.
  const rank = ({ w, sub }: FormulaItem): number => (w === '凶' ? 0 : 10) + (TABLES[sub] ?? 0);
  return result.items
    .filter(
      ({ hit, cat, sub, rawX, lvs }) =>
        hit &&
        cat === '感情' &&
        lvs.includes('流') &&
        Object.hasOwn(TABLES, sub) &&
        ZWSP.gate(rawX) &&
        plainify(rawX).length >= 5,
    )
    .sort((a, b) => rank(a) - rank(b));
}

const PUSHES = /命冲夫|命权忌入夫/;
const HITS = /夫冲命|夫权忌入命/;

/**
 * One 凶 is outweighed by two 吉: 2 to 1 is mixed, while 1 to 1 or 3 to 2 goes on to push, hit or
 * cold. Push wins where both patterns occur. Items that are neither 吉 nor 凶 end as cold, as does
 * an empty list, which byFormulas then discards.
 */
function stateOf(items: readonly FormulaItem[]): LoveState {
  const good = items.filter(({ w }) => w === '吉').length;
  const bad = items.filter(({ w }) => w === '凶');
  if (bad.length === 0 && good > 0) return 'good';
  if (good >= 2 && bad.length <= 1) return 'mixed';
  if (bad.some(({ n }) => PUSHES.test(n))) return 'push';
  return bad.some(({ n }) => HITS.test(n)) ? 'hit' : 'cold';
}

/**
 * Picks the item whose sentence bears out the state. For push and hit the names alone are tested,
 * but stateOf has found a matching 凶 and those are sorted first, so a 凶 is what gets picked.
 */
const TELLS: Readonly<Record<LoveState, (item: FormulaItem) => boolean>> = {
  good: ({ w }) => w === '吉',
  push: ({ n }) => PUSHES.test(n),
  hit: ({ n }) => HITS.test(n),
  mixed: ({ w }) => w === '凶',
  cold: ({ w }) => w === '凶',
};

/** `told` holds what earlier years said. */
function byFormulas(result: FormulaResult, told: Set<string>): LoveSigns | null {
  const items = loveFormulas(result);
  const state = stateOf(items);
  // The fallback serves a cold state without any 凶, where no item passes the test.
  const item = items.find(TELLS[state]) ?? items[0];
  if (!item) return null;
  const sentence = plainify(item.rawX);
  // The state is part of the key, so the same sentence under another state counts as new. Look up
  // before adding, or each sentence would be its own repeat.
  const dup = told.has(state + sentence);
  told.add(state + sentence);
  const tone = state === 'good' ? 'good' : state === 'mixed' ? 'mid' : 'bad';
  return {
    tag: TAG[tone],
    sub: item.sub,
    n: item.n,
    txt: dup ? LOVE_STATE[state] : sentence,
    say: LOVE_STATE[state],
    tone,
    state,
    dup,
  };
}

/** The year's verdict on love, when nothing else tells of it. */
function byTopic(chart: Chart, R: FormulaResult, when: Parameters<typeof ZWINF.yunOf>[2]): LoveSigns | null {
  const love = yunOf(chart, R, when)?.ln?.topics.find(({ k }) => k === '感情');
  if (!love) return null;
  const { key, motion } = love;
  // A good sign needs just some motion, while the bad one below needs heavy motion. Whatever fits
  // neither, such as a key of 权, gives no sign.
  if ((key === '禄' || key === '科') && motion !== 'none') {
    return {
      tag: '桃花',
      sub: '桃花·姻缘',
      n: '主题禄科入夫妻',
      txt: '关系往前走一步：见面、有人介绍、谈得下去',
      say: LOVE_SAY.桃花.good,
      tone: 'good',
    };
  }
  if ((key === '忌' || key === '忌冲' || key === '权压') && motion === 'heavy') {
    return {
      tag: '相处',
      sub: '关系对待',
      n: '主题忌权入夫妻',
      txt: '这一段要磨：不是吵就是冷，谁都不肯先开口',
      say: LOVE_SAY.相处.bad,
      tone: 'bad',
    };
  }
  return null;
}

/**
 * Gives at most two signs. The text before the first ｜ is quoted, or the formula's name if that
 * part is empty.
 */
const byDecade = (result: FormulaResult): LoveSigns[] =>
  daFlow(result, { cat: '感情' })
    .slice(0, 2)
    .map(({ n, rawX: x }) => ({
      tag: '婚合',
      sub: '大限压流年',
      n: '十年压到今年的感情',
      txt: `这十年的感情底色在当年被引动：${x.split('｜')[0] || n}`,
      say: n,
      tone: 'mid',
      da: true,
    }));

const OF_AGE = 18;

export function loveTimeline(
  chart: Chart | null | undefined,
  R: FormulaResult | null | undefined,
  { from = 16, to = 58 }: Pick<YearRange, 'from' | 'to'> = {},
): LoveEntry[] {
  if (!chart?.input.lunarYear || !R) return [];
  // Lives for one call and is filled in rising order of age, so a repeat always points back to an
  // earlier year.
  const told = new Set<string>();
  const entries: LoveEntry[] = [];
  // Ages below 18 are raised to it, so the default from of 16 starts at 18 too.
  for (let age = Math.max(from, OF_AGE); age <= to; age++) {
    const decade = decadeAt(chart, age);
    if (!decade) continue;
    const year = yearOfAge(chart, age);
    const result = formulasOf(chart, year);
    // The order is one of precedence, and later sources run only if the earlier ones give null. A
    // year settled by position therefore adds nothing to told.
    const own =
      byPosition(chart, year) ??
      byFormulas(result, told) ??
      byTopic(chart, R, { dxBranch: decade.branch, lnYear: year });
    // The decade's signs precede the year's own, so one year can yield up to three entries, or
    // none.
    const signs = [...byDecade(result), ...(own ? [own] : [])];
    entries.push(...signs.map((sign) => ({ year, age, ganzhi: ganzhiText(year - 4), ...sign })));
  }
  return entries;
}
