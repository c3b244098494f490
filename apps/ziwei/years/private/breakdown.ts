/** A year's formulas by category: what happens, in plain words. */

import { ZWSP } from '../../answers/speak/index.ts';
import { perChart } from '../../core/memory.ts';
import { isSafetyAdvice } from '../../core/safety.ts';
import type { Chart } from '../../core/types.ts';
import { evaluate } from '../../formula/evaluate.ts';
import type { Category, FormulaItem, FormulaResult, Grade } from '../../formula/index.ts';
import { plainify } from './plainify.ts';
import type { FormulaGroup, GroupItem, Topic } from './types.ts';

/** Talk of method and ranking tells of no event. */
const NOT_EVENT = new RegExp(
  [
    '主(?:直锐|想太多|急|碎念)|以.{1,6}宫?立太极',
    '不是一个等级|不见得会去开发|只说明|公式|口诀|这一段要|同学|老师|课堂|课本|书上',
    '厉害一倍|较不凶|最凶|为凶|本命盘的|四化只|以上都是|判断的|解法是|可解|以此类推|换句话说',
  ].join('|'),
);

const GRAVITY: Readonly<Record<Grade, number>> = { 凶: 0, 吉: 1, 象: 2 };
const SHORTEST = 6;

function entryOf({ n, rawX: x, w, sub, lvs }: FormulaItem): GroupItem {
  const raw = x.trim();
  return { n, x: plainify(raw), raw, w, sub, lv: lvs.join('·') };
}

function fits(group: FormulaGroup, entry: GroupItem): boolean {
  const isLove = group.cat === '感情';
  return (
    group.items.length < (isLove ? 4 : 3) &&
    !(isLove && entry.sub && group.items.some(({ sub }) => sub === entry.sub)) &&
    entry.x.length >= SHORTEST &&
    !group.items.some(({ x }) => x === entry.x)
  );
}

/** The rule base tested for a year of this life, in the decade that the year falls into. */
export const formulasOf = (chart: Chart, year: number): FormulaResult =>
  evaluate(chart, { liunianYear: year });

export const formulaBreak = perChart((chart: Chart, year: number): readonly FormulaGroup[] => {
  const events = formulasOf(chart, year).items.filter((item) => {
    if (!item.hit || !item.lvs.includes('流')) return false;
    const own = item.rawX.trim();
    return own !== '' && !NOT_EVENT.test(own);
  });
  const groups = new Map<Category, FormulaGroup>();
  for (const item of events.sort((a, b) => GRAVITY[a.w] - GRAVITY[b.w])) {
    const group = groups.get(item.cat) ?? { cat: item.cat, items: [] };
    groups.set(item.cat, group);
    const entry = entryOf(item);
    if (fits(group, entry)) group.items.push(entry);
  }
  return [...groups.values()];
});

const CATEGORIES: Readonly<Record<Topic, readonly Category[]>> = {
  事业: ['事业'],
  开店: ['开店'],
  合伙: ['合伙'],
  感情: ['感情'],
  财运: ['动产', '不动产'],
  田宅: ['不动产'],
  健康: ['健康'],
  父母: ['六亲'],
  双亲: ['六亲'],
  子女: ['健康', '六亲'],
  朋友: ['六亲'],
  出外: ['出外'],
  学业: ['学业'],
  考运: ['学业'],
  自身: ['性格'],
  福德: ['性格'],
};

/** Which of a category's tables speak of the topic, where not all of them do. */
const TABLES: Readonly<Partial<Record<Topic, RegExp>>> = {
  父母: /父母/,
  双亲: /父母/,
  子女: /生育|子女/,
  健康: /健康|疾病|妇科/,
  朋友: /官司|是非/,
  事业: /事业|仕事/,
  财运: /投资|买卖/,
  感情: /感情|桃花|结婚|分离|对待/,
};

/** One plain event for a topic from the year's formulas of that tone; empty when none tells of any. */
export function formulaSay(groups: readonly FormulaGroup[], topic: Topic, tone: 'good' | 'bad'): string {
  const grade = tone === 'bad' ? '凶' : '吉';
  const told = CATEGORIES[topic].flatMap((category) =>
    (groups.find(({ cat }) => cat === category)?.items ?? []).filter(
      // Advice for people in danger is no event of the year.
      ({ n, w, sub }) => w === grade && (TABLES[topic]?.test(sub) ?? true) && !isSafetyAdvice(n),
    ),
  );
  return told.length > 0
    ? ZWSP.say(
        topic,
        told.map(({ x }) => x),
      )
    : '';
}
