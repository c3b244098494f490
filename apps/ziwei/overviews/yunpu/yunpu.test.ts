/*
 * Checks the wording of clauses, the filing by theme, the items of a layer and the assembled
 * overview. One evaluation of CHART for 2026 is shared by the tests; where exact texts, grades and
 * layers matter, holding builds a made-up result on top of it.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { type FormulaItem, type FormulaResult, type Layer, ZWFORM } from '../../formula/index.ts';
import { ZWYP } from './index.ts';
import { prettyClause } from './items.ts';

const result = ZWFORM.evaluate(CHART, { liunianYear: 2026 });

type Made = Pick<FormulaItem, 'n' | 'w'> & { hits: [text: string, ...lvs: Layer[]][] };

/**
 * Borrows the first evaluated item and hit as templates and overrides little more than name,
 * grade, key and hits, so cat and sub are those of whichever formula comes first. The key is set
 * to the name, which is why names here are written as clauses.
 */
function holding(...items: Made[]): FormulaResult {
  const [hit] = result.items.flatMap(({ hits }) => hits);
  const [first] = result.items;
  if (!hit || !first) throw new Error('no formula holds');
  const made = items.map(({ n, w, hits }) => ({
    ...first,
    n,
    w,
    key: n,
    hit: true,
    hits: hits.map(([text, ...lvs]) => ({ ...hit, text, lvs, lv: lvs.at(-1) ?? '本' })),
  }));
  return { ...result, items: made };
}

// 支子 keeps its 子 because there it is a branch, not 子女. 星方@ does not fit the 星@ pattern, so only
// its 命 is written out.
test.each([
  ['夫禄入命', '夫妻禄入命宫'],
  ['大官冲流官', '大限官禄冲流年官禄'],
  ['兄之财冲夫', '兄弟之财帛冲夫妻'],
  ['星@命迁疾:解神|天马', '命宫迁移疾厄有解神|天马'],
  ['星方@命:地空', '星方@命宫:地空'],
  ['生忌@支子', '生忌@支子'],
])('clause %s', (clause, words) => expect(prettyClause(clause)).toBe(words));

// Several rows pass more than one theme's test and so pin the match order: 行运赚钱 under 事业 has to be
// tried for 财运 first.
test.each([
  ['感情', '桃花·姻缘', '', '桃花'],
  ['感情', '关系对待', '', '感情'],
  ['健康', '健康疾病', '命宫见红鸾', '桃花'],
  ['事业', '行运赚钱', '', '财运'],
  ['事业', '出外·奔波', '', '出外'],
  ['开店', '开店亏钱·心烦', '', '财运'],
  ['开店', '开店时机', '', '事业'],
  ['合伙', '合伙盈亏', '', '财运'],
  ['不动产', '投资·买卖房产', '', '财运'],
  ['不动产', '风水福祸', '', '房产'],
  ['灾厄', '意外灾厄', '', '健康'],
  ['特殊', '矛盾关系', '', '其他'],
] as const)('%s %s %s belongs to %s', (cat, sub, n, theme) =>
  expect(ZWYP.themeOf({ cat, sub, n })).toBe(theme),
);

describe('the formulas of a layer', () => {
  // Four cases at once: a formula in two layers, one in the decade only, a favourable one listed
  // late, and one without hits.
  const made = holding(
    {
      n: '命冲夫',
      w: '象',
      hits: [
        ['甲　（ ）  乙', '本'],
        ['甲 乙', '本'],
        ['丙', '本', '大'],
      ],
    },
    { n: '夫冲命', w: '凶', hits: [['丁', '大']] },
    { n: '夫禄入命', w: '吉', hits: [['戊', '本']] },
    { n: '只有另一读', w: '吉', hits: [] },
  );
  const told = (layer: Layer) =>
    ZWYP.itemsOfLevel(made, layer).map(({ n, rows }) => `${n} ${rows.map(({ text }) => text).join('|')}`);

  test('favourable ones first, each description once', () => {
    // 吉 comes before 象 despite the input order. The first two texts of 命冲夫 still differ by one
    // space after cleaning, so both rows stay.
    expect(told('本')).toEqual(['夫禄入命 戊', '命冲夫 甲  乙|甲 乙|丙']);
    expect(told('大')).toEqual(['夫冲命 丁', '命冲夫 丙']);
    expect(told('流')).toEqual([]);
  });
});

describe('the overview', () => {
  test('birth and kin', () => {
    const chart = withStars({ 太阳: '命宫', 紫微: '命宫' });
    const view = ZWYP.produce(chart, holding({ n: '兄之财冲夫', w: '象', hits: [['甲', '本']] }));
    expect(view?.ben.mingStars).toMatch(/^主星 .*紫微.*；/);
    expect(view?.ben.born[0]).toEqual({
      type: '禄',
      star: '太阳',
      palace: '命宫',
      branch: 2,
      text: '生年禄・太阳 落在命宫',
    });
    // 兄之财冲夫 names two kin, so the one formula counts under both.
    expect(view?.qin.map(({ name, total }) => name + total)).toEqual([
      '父母0',
      '兄弟1',
      '夫妻1',
      '子女0',
      '交友0',
    ]);
  });

  test('the decade and the year with their neighbours', () => {
    const decades = ZWFORM.daxianList(CHART);
    const [first, second] = decades;
    const view = ZWYP.produce(CHART, result, { dxBranch: first?.branch ?? null, lnYear: 2026, showLn: true });
    const [from = 0, to = 0] = first?.range ?? [];
    // In this chart age 37 falls in 2026, so an age plus 1989 is its calendar year.
    expect(view?.dx).toMatchObject({
      label: `${1989 + from}–${1989 + to} 年 · ${from}–${to} 岁 · 命宫`,
      prev: null,
      next: { branch: second?.branch },
    });
    expect(view?.ln).toMatchObject({
      label: '2026 年 · 丙午 · 虚岁 37',
      next: { year: 2027, label: '2027 年' },
    });
    expect(view?.ln.total).toBe(ZWYP.itemsOfLevel(result, '流').length);
  });

  test('nothing chosen', () => {
    const view = ZWYP.produce(CHART, result);
    expect(view?.dx).toMatchObject({ branch: null, name: '—', label: '—', range: null });
    expect(view?.ln).toEqual({ year: null, label: '未选流年', themes: [], total: 0 });
    expect(ZWYP.produce(CHART, null)).toBeNull();
  });
});

test('each theme has a reading note of its own', () => {
  const tips = ZWYP.THEMES.map(({ tip }) => tip);
  expect(new Set(tips).size).toBe(11);
  // Only Chinese characters, ， and 、 may stand before the single closing 。, so digits, Latin
  // letters or a second sentence fail.
  expect(tips.filter((tip) => !/^[一-龥，、]+。$/.test(tip))).toEqual([]);
});
