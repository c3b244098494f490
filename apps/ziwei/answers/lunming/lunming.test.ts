/*
 * Checks the published procedure on a fixed chart, and the two text tables for shape and
 * repetition. The steps are looked up by their key, so most expectations name a step and match its
 * wording. A change to a text can therefore break a test without a change in logic.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { repeated } from '../../core/sentences.fixture.ts';
import type { Chart } from '../../core/types.ts';
import { ZWLM } from './index.ts';

const { BN, procedure, SELF } = ZWLM;

/**
 * Gives the year layer alone, so the decade has to be derived from the age in that year.
 */
const inYear = (year: number, chart: Chart = CHART) => ({ ln: ZW.liunian(chart, year) });
/**
 * A null procedure becomes an empty object, which is why the lookups below use optional chaining.
 */
const stepsOf = (...[chart, ctx, ask]: Parameters<typeof procedure>) =>
  Object.fromEntries((procedure(chart, ctx, ask)?.steps ?? []).map((step) => [step.k, step]));

describe('the steps', () => {
  test('keep their order, and leave out what has no layer or no link', () => {
    const keys = (ctx?: Parameters<typeof procedure>[1]) =>
      procedure(CHART, ctx)
        ?.steps.map(({ k }) => k)
        .join('');
    // The last key is optional because the links step is left out when no link is found.
    expect(keys(inYear(2026))).toMatch(/^起一二三四五六七八九十?$/);
    // Without a context there is neither decade nor year, so 四 and 五 are missing while 六 and 七
    // remain.
    expect(keys()).toMatch(/^起一二三六七八九十?$/);
    expect([procedure(null), procedure({} as Chart)]).toEqual([null, null]);
  });

  test('禄 and 忌 of the birth year in one palace are told wherever they count', () => {
    // Relies on 禄 standing first and 忌 fourth among the chart's transformations.
    const [lu, , , ji] = CHART.sihua;
    const chart = withStars({ [lu.star]: '财帛', [ji.star]: '财帛' });
    const steps = stepsOf(chart);
    expect(steps.三?.body).toMatch(/财帛宫同时有\d个（.*禄.*忌.*其中财帛宫/);
    expect(procedure(chart)?.tone).toMatch(/^忌在财帛宫，落在自己这边.*又有禄和忌压在同一宫（财帛）/);
    expect(steps.九?.body).toBe(procedure(chart)?.tone);
    expect(steps.十?.items[0]).toMatch(/^钱上有压力/);
  });

  test('before the first decade the life palace serves', () => {
    const [life] = CHART.palaces;
    expect(stepsOf(CHART, inYear(1990)).四?.body).toContain(`这十年走命宫（${life.daxian.join('–')} 岁`);
  });

  test('the people under a 忌 come first, and the untouched stay away', () => {
    const items = stepsOf(CHART, inYear(2026)).六?.items ?? [];
    const pressing = items.map((item) => item.includes('带忌'));
    // The flags must already equal their sorted form: true counts as 1 and goes first, so an item
    // with 带忌 after one without it fails.
    expect(pressing).toEqual(pressing.toSorted((a, b) => Number(b) - Number(a)));
    expect(items.every((item) => /带[禄权科忌]|；/.test(item))).toBe(true);
  });

  test('the palaces of the question are read once each', () => {
    const facts = [{ role: '命宫' }, { role: '夫妻' }, { role: '命宫' }] as const;
    // The topic alone would name 夫妻宫 before 命宫, so the order also proves that the facts were used.
    expect(stepsOf(CHART, {}, { topic: '感情', facts }).八?.body).toBe('按主题看命宫、夫妻宫：');
    expect(stepsOf(CHART, {}, { topic: '家庭' }).八?.items.length).toBe(3);
    expect(stepsOf(CHART, {}, { topic: '合伙' }).八?.body).toBe('按主题看命宫：');
  });

  test('money is told in lines of income, investment and time', () => {
    const items = stepsOf(CHART, inYear(2026)).七?.items ?? [];
    // Three investment lines are the cap of the step; income has one or two, and a lone one may be
    // the stand-by sentence.
    expect(items.map((item) => item.slice(0, 2)).join('')).toMatch(/^(收入){1,2}(投资){3}(应期)?$/);
  });
});

describe('the texts', () => {
  const cells = (table: typeof BN) => Object.values(table).flatMap((row) => Object.values(row));
  const born = cells(BN);
  const self = cells(SELF);

  test('stand in two halves, and none comes back', () => {
    // Birth texts need both halves around the bar, while the texts in the next check may do
    // without the second.
    expect(born.filter((text) => !/^[^｜]+｜[^｜]+$/.test(text))).toEqual([]);
    expect(self.filter((text) => !/^[^｜]+(｜[^｜]+)?$/.test(text))).toEqual([]);
    // Halves are compared across both tables together, so a phrase may not move from one to the
    // other unchanged.
    expect(repeated([...born, ...self].flatMap((text) => text.split('｜')))).toEqual([]);
  });
});
