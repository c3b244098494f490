/*
 * Runs the readings over many generated charts and checks that people get different answers:
 * verdicts spread out, years and sentences do not repeat, and ages stay within a lifetime. The
 * charts are computed from their index, so a failure comes back the same on every run. Most tests
 * take a slice from the front of that one list, and the table of questions serves both the test
 * for distinct readings and the pool of whole answers.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import type { Branch, Chart } from '../core/types.ts';
import { ZWFORM } from '../formula/index.ts';
import { repeated, reworded } from '../fxvoice/sentences.fixture.ts';
import { wrapExports } from '../fxvoice/wrap.ts';
import { ZWINF } from './infer.ts';
import type { Insight } from './shared/insight.ts';

/** Births spread over years, days and hours, always the same ones. */
const CHARTS = Array.from({ length: 360 }, (_, i) =>
  ZW.chartFromSolar({
    y: 1950 + ((i * 7) % 60),
    m: 1 + ((i * 5) % 12),
    d: 1 + ((i * 11) % 28),
    hourZhi: ((i * 5 + Math.floor(i / 12)) % 12) as Branch,
    gender: i % 2 ? 'f' : 'm',
  }),
);
const now = { liunianYear: 2026 };
const page = { ...now, anchor: { 本: 0, 大: null, 流: null } } as const;
const TRADES = Object.keys(ZWINF.INDUSTRY);

test('no trade has one verdict for nearly everybody', () => {
  for (const trade of TRADES) {
    const tiers = CHARTS.map((chart) => ZWINF.industry(chart, now, null, trade)?.tier);
    // The size of the largest group of equal tiers. The limit is strict: 240 of 360 charts with
    // one tier would already fail.
    const most = Math.max(...[...new Set(tiers)].map((tier) => tiers.filter((one) => one === tier).length));
    expect(most / CHARTS.length, trade).toBeLessThan(2 / 3);
  }
});

test('no two lives have the same years of gain, strain and study', () => {
  const years = CHARTS.slice(0, 20).map((chart) => {
    const picks = [ZWINF.wealth(chart)?.top, ZWINF.health(chart, now)?.top, ZWINF.eduTiming(chart).top];
    // Year and reasons are compared together, so two lives may share a year as long as what speaks
    // for it differs.
    return JSON.stringify(picks.map((top) => top?.map(({ year, why }) => [year, why])));
  });
  expect(repeated(years)).toEqual([]);
});

test('no reading names a year that nobody lives to see', () => {
  const ages = CHARTS.slice(0, 60).flatMap((chart) =>
    [ZWINF.wealth(chart), ZWINF.health(chart, now)].flatMap((reading) =>
      [...(reading?.top ?? []), ...(reading?.low ?? [])].map(({ age }) => age),
    ),
  );
  expect(Math.max(...ages)).toBeLessThanOrEqual(95);
});

/**
 * Gives calls with different arguments one shape, a function of the chart alone. The question
 * about marrying is put 25 years after each birth year, so everyone is past the age gate of 18.
 */
const ASKED: [string, (chart: Chart) => Insight | null][] = [
  ['a topic', (chart) => ZWINF.jcRead(chart, now, null, '事业')],
  ['a year', (chart) => ZWINF.flowYear(chart, now)],
  ['a topic in a year', (chart) => ZWINF.yearly(chart, now, null, '财运')],
  ['an exam', (chart) => ZWINF.exam(chart, now, ZWFORM)],
  ['love in a year', (chart) => ZWINF.peach(chart, null, ZWFORM, { q: '2026' })],
  ['the time to marry', (chart) => ZWINF.marriage(chart, { liunianYear: chart.input.lunarYear + 25 })],
];

test.each(ASKED)('twenty charts have twenty readings of %s', (_, read) => {
  const told = CHARTS.slice(0, 20).map((chart) => {
    const reading = read(chart);
    // Not every kind of reading has `top`, hence the check before it is read.
    return JSON.stringify([reading?.head, reading?.lines, reading && 'top' in reading && reading.top]);
  });
  expect(repeated(told)).toEqual([]);
});

describe('the common wording of whole answers', () => {
  // Built while the tests are being collected, not inside a test, so an exception in any reading
  // shows up before the test below starts.
  const answers = CHARTS.slice(0, 60).flatMap((chart) => [
    ZWINF.wealth(chart),
    ZWINF.health(chart, now),
    ZWINF.job(chart),
    ZWINF.child(chart, now),
    ZWINF.shop(chart, now),
    ZWINF.edu(chart, now),
    ZWINF.careerPick(chart),
    ZWINF.kin(chart, page, null, { q: '明年和家人' }),
    ZWINF.kinTopicNote(chart, now, null, '母', '健康'),
    ZWINF.familyTrade(chart),
    ZWINF.birth(chart),
    ZWINF.yunOf(chart, page, { lnYear: 2026, lyMonth: 3 }),
    ...TRADES.map((trade) => ZWINF.industry(chart, now, null, trade)),
    ...ASKED.map(([, read]) => read(chart)),
  ]);
  test('takes nothing from them', () => {
    // The wrapped function only hands its argument back, so any difference from the input comes
    // from the wrapper's work on the wording.
    const { said } = wrapExports({ said: (answer: unknown) => answer }, { fns: ['said'] });
    expect(answers.map(said)).toEqual(answers);
  });
});

test('what each trade lives on: a short sentence of its own', () => {
  const notes = Object.values(ZWINF.INDUSTRY).map(({ note }) => note);
  // Lengths of 10 and 30 are both allowed.
  expect(notes.filter(({ length }) => length < 10 || length > 30)).toEqual([]);
  expect([...repeated(notes), ...reworded(notes)]).toEqual([]);
});
