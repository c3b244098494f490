/*
 * Runs the reverse search with the real pillar and chart modules, so the expected dates rest on
 * actual castings. Most tests go through search, which turns a refusal into a thrown error, or
 * through moments, which cuts the hits down to date and hour. The tests of refusals and of
 * cancelling call ZWREV.reverse directly, since they need its raw outcome.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { ZWB } from '../bazi/index.ts';
import { daysMatching } from './days.ts';
import { type SearchOptions, ZWREV } from './index.ts';

// The search looks up its modules on globalThis at each call, so a stub left in place would break
// the tests that follow.
afterEach(() => vi.unstubAllGlobals());

async function search(options: SearchOptions) {
  const result = await ZWREV.reverse(options);
  if (!result.ok) throw new Error(result.error);
  return result;
}
const moments = async (options: SearchOptions) =>
  (await search(options)).results.map(({ date, hour }) => `${date} ${hour}`);

test('four pillars lead back to the one birth that has them', async () => {
  const { results, ...found } = await search({ bazi: ['庚午', '辛巳', ' 丁丑 ', '丙午'] });
  // The default span is 1960 to 2015: 56 × 365 days and 14 leap days make 20454. Days without a
  // match count as scanned too.
  expect(found).toMatchObject({ mode: 'bazi', truncated: false, years: 56, scanned: 20454 });
  expect(results).toHaveLength(1);
  expect(results[0]).toMatchObject({
    date: '1990-05-12',
    hourZhi: 6,
    hour: '午',
    baziText: '庚午 辛巳 丁丑 丙午',
  });
  // Stem and branch of unlike parity never meet.
  expect(await moments({ bazi: ['', '', '甲丑'], y1: 2000, y2: 2001 })).toEqual([]);
});

test('an open search stops at six hundred candidates, in the order of time', async () => {
  const { results, truncated } = await search({ bazi: ['', '', '甲子', ''] });
  expect(truncated).toBe(true);
  expect(results).toHaveLength(600);
  expect(results.slice(0, 12).map(({ hourZhi }) => hourZhi)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
  // Each 甲子 day offers twelve double-hours, 子 only once, so 600 candidates fill 50 days.
  expect(new Set(results.map(({ date }) => date)).size).toBe(50);
});

test('a day comes with the pillars that casting each double-hour gives', () => {
  const open = [...daysMatching(ZWB, 2024, [null, null, null, null])];
  const found = open.flatMap(({ hours }) => hours.map(({ pillars }) => pillars?.join(' ')));
  // 2 * hourZhi is the middle of a double-hour, and 0 for 子. The open search takes the first
  // casting of each, which is that same moment, so the two lists agree even on the day of a term.
  const cast = open.flatMap(({ hours, ...date }) =>
    hours.map(({ hourZhi }) => ZWB.calc({ ...date, hh: 2 * hourZhi }).text),
  );
  expect(cast).toHaveLength(12 * 366);
  expect(found).toEqual(cast);
});

test('on the day of a term no birth is missed', async () => {
  // 立春 2024 came at 16:27, within the 申 hour.
  const day = { y1: 2024, y2: 2024 };
  const hoursOf = async (year: string, month: string) =>
    (await search({ ...day, bazi: [year, month, '戊戌', ''] })).results
      .filter(({ date }) => date === '2024-02-04')
      .map(({ hour }) => hour)
      .join('');
  // 申 runs from 15:00 to 17:00 and holds the term, so it fits both sides. 子 does as well: its
  // first hour lies before the term and its last, from 23:00, after it.
  expect(await hoursOf('癸卯', '乙丑')).toBe('子丑寅卯辰巳午未申');
  expect(await hoursOf('甲辰', '丙寅')).toBe('子申酉戌亥');
});

test('a birth from 23:00 on is found by the hour stem of the next day, and by that of its own', async () => {
  // 戊午 is followed by a 己 day, whose 子 hour is 甲子; the 戊 day's own is 壬子. Only the stem taken from
  // the next day sets subHour to 1.
  const found = await search({ bazi: ['己卯', '丙子', '戊午', '甲子'], y1: 2000, y2: 2000 });
  expect(found.results).toMatchObject([{ date: '2000-01-01', hour: '子', subHour: 1 }]);
  const own = await search({ bazi: ['己卯', '丙子', '戊午', '壬子'], y1: 2000, y2: 2000 });
  expect(own.results).toMatchObject([{ date: '2000-01-01', hour: '子', subHour: 0 }]);
});

test('a birth is found by what its chart looks like', async () => {
  const chart = ZW.chartFromSolar({ y: 1990, m: 5, d: 12, hourZhi: 6, gender: 'f' });
  const bazi = ['庚午', '辛巳', '丁丑', ''];
  const life = ZW.ZHI[chart.mingBranch];
  // The open hour pillar leaves twelve double-hours of that day, and the life palace's branch
  // narrows them to one.
  expect(await moments({ bazi, mingBranch: life })).toEqual(['1990-05-12 午']);

  const features = { y1: 1990, y2: 1990, mingBranch: life, ju: chart.juName, huaLu: '太阳', huaJi: '天同' };
  const byChart = await search(features);
  // Without pillars the count is of charts, twelve for each day of 1990.
  expect(byChart).toMatchObject({ mode: 'chart', scanned: 12 * 365 });
  expect(byChart.results.map(({ date, hour }) => `${date} ${hour}`)).toContain('1990-05-12 午');
  expect(byChart.results.every(({ ju, mingGong }) => ju === chart.juName && mingGong === life)).toBe(true);

  expect(await moments({ bazi, mainStars: ['天府', '武曲'] })).toEqual(['1990-05-12 巳']);
});

test('years outside the lunar calendar are left out', async () => {
  const { results, years } = await search({ bazi: ['', '', '甲子', '甲子'], y1: 1800, y2: 1900 });
  // The first year is raised to 1900, so only that one is searched and counted.
  expect(years).toBe(1);
  expect(results[0]?.date).toBe('1900-02-20');
});

test('what cannot be searched is refused with the reason', async () => {
  const nothing = '请填八字，或至少选一项盘面特征（命宫地支 / 五行局 / 四化 / 主星）';
  expect(await ZWREV.reverse({ bazi: ['', '?', '', ''] })).toEqual({ ok: false, error: nothing });
  // The range is checked before the pillars are read, so this error comes first.
  expect(await ZWREV.reverse({ bazi: ['甲子'], y1: 2000, y2: 1999 })).toEqual({
    ok: false,
    error: '年份范围不正确',
  });
  vi.stubGlobal('ZWB', undefined);
  expect(await ZWREV.reverse({ bazi: ['甲子'] })).toEqual({ ok: false, error: '八字模块未加载' });
  // A missing engine rejects the promise, where a missing pillar module resolves to a refusal. The
  // engine is checked first, so ZWB being absent still does not matter here.
  vi.stubGlobal('ZW', undefined);
  await expect(ZWREV.reverse({ bazi: ['甲子'] })).rejects.toThrow('排盘引擎未加载');
});

test('a search reports each year and ends when it is cancelled', async () => {
  const cancel = new AbortController();
  const seen: number[][] = [];
  const task = ZWREV.reverse({ bazi: ['甲子', '', '甲子', ''], signal: cancel.signal }, (...progress) => {
    seen.push(progress);
    // The abort takes hold at the start of the third year, so two reports are seen. The error
    // thrown on each report is swallowed by the search and must not be what ends it.
    if (seen.length === 2) cancel.abort();
    throw new Error('a broken progress bar');
  });
  await expect(task).rejects.toThrow(/abort/i);
  expect(seen).toEqual([
    [1, 56, 0],
    [2, 56, 0],
  ]);
});
