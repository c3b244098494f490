/*
 * Runs the whole rule base on one fixed chart and checks what must stay true of every result: how
 * rules merge into items, the order of hits, the anchors of a year and the ranking of years. Most
 * tests read one result for 2026, made when the module loads. They also share the list of rules,
 * so a test that adds a rule has to take it out again.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import { type FormulaResult, ZWFORM } from './index.ts';

const { daFlow, evaluate, rank } = ZWFORM;
const chart = ZW.chartFromSolar({ y: 1990, m: 6, d: 15, hourZhi: 5, gender: 'm' });
const result = evaluate(chart, { liunianYear: 2026 });
const itemOf = ({ items }: FormulaResult, name: string) => items.find(({ n }) => n === name);

// Runs after each test, so a clock set by one can't decide the year in another.
afterEach(() => void vi.useRealTimers());

describe('the whole rule base on a chart', () => {
  test('rules with the same clauses are one item, in the first one’s name', () => {
    // These totals count items, whether they hit or not, so they change with the rule base and not
    // with the chart.
    expect(result.tally).toMatchObject({ total: 570, swap: 20 });
    expect(result.cats.map(({ name, items }) => `${name} ${items.length}`).join(' ')).toBe(
      '事业 144 学业 23 开店 36 合伙 48 感情 109 不动产 27 动产 34 健康 42 六亲 42 灾厄 12 出外 13 性格 26 特殊 14',
    );
    expect(itemOf(result, '业务型')?.alts.map(({ n }) => n)).toEqual(['顾问型·回馈', '合伙型']);
    expect(itemOf(result, '配偶强来·权入子疾')?.sw?.alt).toBe('夫忌入子');
  });

  test('one hit for each description, lasting layers first', () => {
    // Layers become 0, 1 and 2 by their place in the string, so sorted numbers mean natal before
    // decade before year.
    const orders = result.items.map(({ hits }) => hits.map(({ lv }) => '本大流'.indexOf(lv)));
    expect(orders).toEqual(orders.map((order) => order.toSorted()));
    const repeated = result.items.filter(
      ({ hits }) => new Set(hits.map(({ text }) => text)).size < hits.length,
    );
    expect(repeated).toEqual([]);
    expect(itemOf(result, '文昌自化忌')).toMatchObject({ innate: true, luck: true, hits: [{ lv: '本' }] });
  });

  test('a second reading alone makes a hit', () => {
    const swapped = result.items.filter(({ hit, main }) => hit && !main);
    expect(swapped.length).toBe(result.tally.swOnly);
    expect(swapped.every(({ sw, lvs }) => sw?.ok && lvs.join() === sw.lvs.join())).toBe(true);
  });

  test('a year reads the same whichever years were read before, and nobody can write into it', () => {
    const fresh = ZW.chartFromSolar({ y: 1990, m: 6, d: 15, hourZhi: 5, gender: 'm' });
    // Chosen to share places with 2026: 2025 has its decade, and 2014 and 2038 have its branch,
    // since 2010 and 2034 leave 6 by twelve just as 2022 does. A match remembered under too few
    // places would show up here.
    for (const liunianYear of [1991, 2014, 2025, 2038]) evaluate(fresh, { liunianYear });
    expect(evaluate(fresh, { liunianYear: 2026 }).items).toEqual(result.items);
    const records = result.items.flatMap((item) => [item, ...item.hits]);
    expect(records.every(Object.isFrozen)).toBe(true);
  });
});

test('a rule registered later is told from the next time on', () => {
  // The clause stands twice so that the joined key differs from that of a single 生禄在命; rules with
  // equal keys in a category merge under the first one's name.
  const rows = [{ n: '后加', r: ['生禄在命', '生禄在命'], w: '象' as const, x: '后来加的一条。' }];
  ZWFORM.G('性格', '后加', '', rows);
  expect(itemOf(evaluate(chart, { liunianYear: 2026 }), '后加')?.id).toBe(602);
  // Removal is noticed like the addition, because the prepared rules are compared by the length of
  // this list.
  ZWFORM.RULES.pop();
  expect(evaluate(chart, { liunianYear: 2026 }).items).toEqual(result.items);
});

describe('the year and its decade', () => {
  test.each([
    ['the year finds its decade by age', { liunianYear: 2026 }, { 本: 1, 大: 4, 流: 6 }, 2026],
    ['before the first decade there is none', { liunianYear: 1991 }, { 本: 1, 大: null, 流: 7 }, 1991],
    ['a branch alone has no year', { liunianBranch: 3 }, { 本: 1, 大: null, 流: 3 }, undefined],
    ['the device knows the year', {}, { 本: 1, 大: 4, 流: 5 }, 2025],
  ])('%s', (_, options, anchor, year) => {
    // Months count from 0, so this is June 2025. Only the row without options depends on it.
    vi.useFakeTimers({ now: new Date(2025, 5, 1) });
    const found = evaluate(chart, options);
    expect(found.anchor).toEqual(anchor);
    expect([found.liunianYear, found.B.liunianYear]).toEqual([year, year]);
  });
});

test('a decade presses on a year through the rules that say so', () => {
  const names = new Set(
    ZWFORM.yearsOfDaxian(chart, 4).flatMap((liunianYear) =>
      daFlow(evaluate(chart, { liunianYear })).map(({ n }) => n),
    ),
  );
  // Keeps the loop below from passing on an empty set.
  expect(names.size).toBeGreaterThan(3);
  for (const name of names) {
    // The decade has to be written before the year within the joined clauses.
    expect(ZWFORM.RULES.find(({ n }) => n === name)?.r.join('&')).toMatch(/大.+流/);
  }
  expect(daFlow(null)).toEqual([]);
});

test('years are ranked by what speaks for them, then by date', () => {
  const years = [2031, 2026, 2027, 2028, 2038];
  // With the decade held at 4, 2026 and 2038 have equal anchors, so their scores tie and the
  // earlier date goes first.
  const rows = rank(chart, { theme: '财运', years, daxianBranch: 4 });
  expect(rows.map(({ year }) => year).toSorted()).toEqual(years.toSorted());
  // 2026 and 2038 share their branch.
  expect(rows.findIndex(({ year }) => year === 2026)).toBe(rows.findIndex(({ year }) => year === 2038) - 1);
  expect(rows.map(({ score }) => score)).toEqual(rows.map(({ score }) => score).toSorted((a, b) => b - a));
  expect(rank(chart, {})).toEqual([]);
  expect(ZWFORM.themeOf('天气').k).toBe('事业');
});

test('decades follow one another, ten years each', () => {
  expect(ZWFORM.daxianList(chart).map(({ range: [from] }) => from)).toEqual(
    Array.from({ length: 12 }, (_, i) => 6 + 10 * i),
  );
  // The year of birth counts as age one: 1995 - 1990 + 1 is 6, where the first decade begins.
  expect(ZWFORM.yearsOfDaxian(chart, 1)).toEqual([
    1995, 1996, 1997, 1998, 1999, 2000, 2001, 2002, 2003, 2004,
  ]);
});
