/*
 * Checks the formula card from its data up to its header: synonyms, listing, search, the wording
 * of sensitive rules, the ranking of years, what minors may read, and paging through the years.
 * Most listing tests share one evaluation of a test chart for 2027 and vary only the choice laid
 * over the initial state. The last two build a whole view instead, as the card itself receives it.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { fitsMinors } from '../../../core/minors.ts';
import { isSafetyAdvice } from '../../../core/safety.ts';
import { forReader } from '../../../formula/for-reader.ts';
import { type YearRank, ZWFORM } from '../../../formula/index.ts';
import { tierAt } from '../../../formula/years.ts';
import { xianContext } from '../../shared/layers.ts';
import { initialState } from '../../shared/state.ts';
import { viewOf } from '../../shared/view.ts';
import { anchorsOf } from './anchors.ts';
import { formulaCard } from './card.ts';
import { formulaList, listedRules, tallyOf } from './list.ts';
import { rankingOf, yearRanking } from './ranking.ts';
import { expandQ } from './synonyms.ts';

const RESULT = ZWFORM.evaluate(CHART, { liunianYear: 2027 });
/**
 * Lists and formats with the same choice, as the card does when no earlier list is handed over.
 */
const list = (change = {}) => {
  const choice = { ...initialState(), ...change };
  return formulaList(listedRules(RESULT, choice), choice);
};
const rowsOf = (change = {}) => list(change).groups.flatMap(({ rows }) => rows);

test('a word finds what it may mean', () => {
  expect(expandQ('')).toEqual([]);
  // The term itself must not come back a second time as one of its own synonyms.
  expect(expandQ('加薪').filter((term) => term === '加薪')).toHaveLength(1);
  // A known word is found inside a longer question, not just when it stands alone.
  expect(expandQ('明年会换工作吗')).toContain('离职');
});

test('the list holds what was found in the chosen layer and category', () => {
  expect(rowsOf()).toHaveLength(RESULT.tally.hit);
  const natal = rowsOf({ fxLv: '本', fxCat: '健康' });
  // The number in the filter line has to equal the number of rows that the same choice lists.
  expect(natal).toHaveLength(tallyOf(RESULT, { ...initialState(), fxLv: '本', fxCat: '健康' }).visible);
  expect(natal.flatMap(({ hits }) => hits).every(({ lv }) => lv === '本')).toBe(true);
  // With fxView set to 'all', rules that don't hold are listed as well and carry visible: false.
  const all = rowsOf({ fxLv: '本', fxView: 'all' });
  expect(all).toHaveLength(RESULT.tally.total);
  expect(all.some(({ visible }) => !visible)).toBe(true);
});

test('a search goes through every rule, or through those that are listed already', () => {
  // A query of blanks counts as none, so the filters stay in force.
  expect(rowsOf({ fxQ: '  ' })).toHaveLength(RESULT.tally.hit);
  const found = list({ fxCat: '特殊', fxLv: '本', fxQ: '买房' });
  expect(found.counter).toMatch(/^匹配 \d+ 式.*（含同义）$/);
  // More than one group shows that the search went beyond the chosen category 特殊.
  expect(found.groups.length).toBeGreaterThan(1);
  expect(list({ fxQ: '没有这回事' }).groups).toEqual([]);
  // Here the list is made without a query and searched afterwards, the way typing into a narrowed
  // list works. It must find fewer rows than the search through every rule.
  const listed = listedRules(RESULT, { ...initialState(), fxCat: '不动产' });
  const [group] = formulaList(listed, { fxQ: '买房', fxLv: '全部' }).groups;
  expect(group?.rows.length).toBeLessThan(found.groups.flatMap(({ rows }) => rows).length);
});

test('sexual violence is never named, and whoever looks for the word finds the advice', () => {
  const rows = rowsOf({ fxView: 'all' });
  // Gathers all three places where a row can carry a rule's name, since each has to be replaced.
  const names = rows.flatMap(({ name, twin, alts }) => [name, twin, ...alts.map((alt) => alt.name)]);
  expect(names.filter(isSafetyAdvice)).toEqual([]);
  expect(rowsOf({ fxQ: '强暴' }).map(({ name }) => name)).toContain('人身安全');
});

/**
 * A ranked year where only year and score vary. Its first bad name is a sensitive one, to check
 * that the ranking shows the replacement.
 */
const year = (year: number, score: number): YearRank => ({
  ...{ year, ganzhi: '', branch: null, dx: null, score, ji: 0, xiong: 0, xiang: 0, hit: 0, total: 0 },
  ...{ good: [], bad: ['六亲性侵·权忌入疾子', '官忌冲命'], da: [] },
});

test('years are ranked by place, with bars between the lowest and the highest score', () => {
  // Takes the second character of each tier's label and strings them together, so that a whole
  // ranking can be compared at a glance.
  const tiers = (count: number) =>
    Array.from({ length: count }, (_, i) => tierAt(i, count).charAt(1)).join('');
  expect([1, 2, 3, 5, 10].map(tiers)).toEqual(['前', '前后', '前中后', '前中中中后', '前前前中中中中后后后']);
  const { rows, zero } = rankingOf([year(2026, 3), year(2027, -2)], 2027);
  // The scores span 5 points, from -2 to 3. The bars run from 0 to 100 across that span, and zero
  // lies 2 of 5 along it, at 40.
  expect([rows.map(({ bar }) => bar), zero]).toEqual([[100, 0], 40]);
  expect(rows[1]).toMatchObject({ current: true, names: '需留意：人身安全、官忌冲命' });
  // Equal scores leave no span to divide by, so every bar gets the fixed length 62 and there is no
  // zero mark.
  expect(rankingOf([year(2026, 1), year(2027, 1)], 2026)).toMatchObject({
    zero: null,
    rows: [{ bar: 62 }, { bar: 62 }],
  });
});

test('a minor’s years are ranked by what a minor may read, and counted the same in the header', () => {
  const girl = ZW.chartFromSolar({ y: 2011, m: 5, d: 8, hourZhi: 1, gender: 'f' });
  const state = initialState();
  const view = viewOf(girl, xianContext(girl, state), state, false);
  const { rows } = yearRanking(girl, view.fxr, { open: true, theme: '健康', span: '12' });
  // Filtering for what doesn't fit makes a failure print the offending names.
  expect(rows.map(({ names }) => names).filter((names) => !fitsMinors(names))).toEqual([]);
  const { tally } = forReader(girl, view.fxr);
  expect(formulaCard.sum?.(view)).toBe(`命中 ${tally.hit} / ${tally.total}`);
});

test('the years can be paged from birth to 120', () => {
  const state = { ...initialState(), lnYear: 1990 };
  const { layers, year, finer } = anchorsOf(viewOf(CHART, xianContext(CHART, state), state, false));
  // No decade is chosen in the initial state, so the birth chart is the only layer and the finer
  // ones are absent.
  expect([layers.map(({ key }) => key), finer]).toEqual([['本命'], []]);
  expect(year).toMatchObject({
    before: { year: null, title: '已到出生年' },
    after: { title: '1991 年 辛未' },
  });
});
