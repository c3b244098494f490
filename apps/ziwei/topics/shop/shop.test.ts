/*
 * Checks the choice of an opening day from the owner's pillars through days and hours up to the
 * whole reading, partly by the modules' own functions and partly through `ZWINF`. Dates are
 * compared as day numbers from `jdn`, so that distances and weekdays hold across months. Two tests
 * move the clock, and it is put back after each test.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { jdn } from '../../core/ganzhi.ts';
import { sihuaOf } from '../../core/sihua.ts';
import { ZWINF } from '../infer.ts';
import { shopDays, shopHour } from './days.ts';
import { baziOf } from './owner.ts';

const owner = baziOf(CHART);
/** Suits a business of one's own. */
const OWNER = withStars({ 紫微: '官禄', 天同: '兄弟', 武曲: '兄弟' });

afterEach(() => vi.useRealTimers());

test('the owner’s pillars go by the lunar birth date', () => {
  expect(owner).toMatchObject({ txt: '庚午 壬午 乙巳 庚辰', dayWx: '木' });
});

describe('days of a lunar month', () => {
  test('only those in the solar year of the same number', () => {
    // The eleventh month of 2026 begins on 9 December, the twelfth in January.
    expect(shopDays(CHART, owner, 2026, 11)).toHaveLength(23);
    expect(shopDays(CHART, owner, 2026, 12)).toEqual([]);
  });

  test('a leap month has none', () => {
    // 2025 has a second sixth month, from 25 July.
    const last = Math.max(...shopDays(CHART, owner, 2025, 6).map(({ y, m, d }) => jdn(y, m, d)));
    expect(last).toBe(jdn(2025, 7, 24));
  });

  test('the best come first, and of equals the earlier', () => {
    const days = shopDays(CHART, owner, 2026, 3).map(({ score, lunarDay }) => [score, lunarDay]);
    // toSorted leaves `days` as it was, so the order that came out is compared with a freshly
    // sorted copy; the lunar day decides between equal scores.
    expect(days).toEqual(days.toSorted(([a = 0, c = 0], [b = 0, d = 0]) => b - a || c - d));
  });
});

test.each([
  // In the third month, for an owner born on a day of 乙巳.
  ['辛亥 strikes the owner’s day', [8, 7, 11], [], ['天克地冲命主日柱', '日干金克命主日干']],
  [
    '壬戌 on the ninth breaks the month',
    [9, 8, 10],
    ['天德日', '月德日', '日干水生扶命主日干'],
    ['月破日（日支冲月建）', '杨公忌日（农历3月9）'],
  ],
] as const)('marks of a day: %s', (_, [day, stem, branch], good, bad) => {
  // Month 3 goes with branch 4, 辰. 亥 clashes with 巳 while metal controls wood, so the -4 mark
  // stands in place of the plain clash. For 壬戌, 壬 is both 天德 and 月德 of 辰.
  expect(ZWINF.almanac(3, day, 4, stem, branch, owner)).toMatchObject({ good, bad });
  expect(JSON.stringify(ZWINF.almanac(3, day, 4, stem, branch, null))).not.toContain('命主');
});

test('a shop opens by day', () => {
  const hours = shopDays(CHART, owner, 2026, 3).map((day) => shopHour(CHART, owner, day).hourZhi);
  // Branches 3 to 8 are the hours to which HOUR_OF_DAY gives more than 0.
  expect(hours.filter((hour) => hour < 3 || hour > 8)).toEqual([]);
});

/** The day number of 2027 年 3 月 1 日. */
function dayOf(solar = ''): number {
  const [y = 0, m = 0, d = 0] = (solar.match(/\d+/g) ?? []).map(Number);
  return jdn(y, m, d);
}

test('year, month, day and hour, and a second day that lies apart', () => {
  const { open, alt, lines } = ZWINF.shop(OWNER, { liunianYear: 2027 }) ?? {};
  expect(lines?.[0]).toEqual({ t: '官禄宫自化权：想自己当老板，事情要自己说了算', w: 1 });
  expect(Math.abs(dayOf(open?.solar) - dayOf(alt?.solar))).toBeGreaterThanOrEqual(8);
  // 2 January 2000 was a Sunday, so the remainder is 0 on Sundays and the string starts at 日. This
  // checks the weekday by another count than the one in shop.ts.
  const sinceSunday = (dayOf(open?.solar) - jdn(2000, 1, 2)) % 7;
  expect(open?.weekday).toBe(`星期${'日一二三四五六'.charAt(sinceSunday)}`);
});

test('no day that has passed, and no year whose days are over', () => {
  const ask = (liunianYear = 2027) => ZWINF.shop(OWNER, { liunianYear });
  const best = ask()?.open?.solar ?? '';
  const [year = 0, month = 0, day = 0] = (best.match(/\d+/g) ?? []).map(Number);
  // With the clock on the best day itself, that day is out too: only days after today are kept.
  vi.setSystemTime(new Date(year, month - 1, day));
  expect(dayOf(ask()?.open?.solar)).toBeGreaterThan(dayOf(best));
  vi.setSystemTime(new Date(year, 11, 31));
  const next = ask(year);
  expect(next?.open?.year).toBeGreaterThan(year);
  expect(next).toMatchObject({ band: expect.not.stringContaining(String(year)) });
});

/**
 * A case below that needs one of these stars in 官禄 names it again after the spread, where the
 * later key wins.
 */
const NO_DRIVE = { 紫微: '兄弟', 天同: '兄弟', 武曲: '兄弟', 太阴: '兄弟' } as const;

test.each([
  ['nothing speaks for it', withStars(NO_DRIVE), /四条一条都没出现/],
  ['one mild sign', { ...withStars({ ...NO_DRIVE, 天同: '官禄' }), sihua: sihuaOf(0) }, /四条只出现了一条/],
  ['something speaks against it', withStars({ ...NO_DRIVE, 武曲: '官禄' }), /^官禄宫自化忌/],
])('no day: %s', (_, chart, detail) => {
  const answer = ZWINF.shop(chart, { liunianYear: 2026 });
  expect(answer).toMatchObject({ open: null, alt: null });
  expect(answer?.detail).toMatch(detail);
});

test('in December, a year is over whose best month begins after New Year', () => {
  const woman = ZW.chartFromSolar({ y: 1996, m: 7, d: 21, hourZhi: 9, gender: 'f' });
  // The best month has no day inside 2026. In November the year still stands, since December is to
  // come, and the answer is that no day was found; on 31 December the same empty list means that
  // the year is over.
  vi.setSystemTime(new Date(2026, 10, 30));
  expect(ZWINF.shop(woman, { liunianYear: 2026 })?.head).toMatch('2026 年可开，但那个月没挑到');
  vi.setSystemTime(new Date(2026, 11, 31));
  expect(ZWINF.shop(woman, { liunianYear: 2026 })?.head).not.toMatch('2026');
});
