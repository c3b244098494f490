/*
 * Pins the pillars, the decades and the reading of a chart's birth moment to fixed dates. The
 * cases sit close to the boundaries where a pillar changes, so a small shift in a rule or in the
 * solar terms shows up as another text.
 */
import { expect, test } from 'vitest';
import { ZWB as FACE } from '../../ov/lib/bazi.ts';
import { ZWB } from './index.ts';

const at = (y: number, m: number, d: number, hh: number, mm = 0, gender = 'm', tz?: number) => ({
  y,
  m,
  d,
  hh,
  mm,
  gender,
  ...(tz === undefined ? {} : { tz }),
});

// The first two cases share the day 戊午: at 23:30 the hour stem counts from 己未 and gives 甲子, at
// 0:30 from 戊午 itself and gives 壬子. In the zone case, 10:00 at zone 0 is 18:00 in China, already
// past 立春, while the hour pillar stays with the local clock.
test.each([
  ['the late 子 hour takes its stem from the next day', at(2000, 1, 1, 23, 30), '己卯 丙子 戊午 甲子'],
  ['the early 子 hour takes it from its own day', at(2000, 1, 1, 0, 30), '己卯 丙子 戊午 壬子'],
  ['before the instant of 立春 it is still last year', at(2024, 2, 4, 10), '癸卯 乙丑 戊戌 丁巳'],
  ['after that instant the year is new', at(2024, 2, 4, 17, 30), '甲辰 丙寅 戊戌 辛酉'],
  ['zone 0 is a zone of its own', at(2024, 2, 4, 10, 0, 'm', 0), '甲辰 丙寅 戊戌 丁巳'],
  ['the first days of January keep the 子 month', at(2024, 1, 3, 12), '癸卯 甲子 丙寅 甲午'],
])('%s', (_, birth, text) => expect(ZWB.calc(birth).text).toBe(text));

test('the chart face knows no late 子 hour', () => {
  expect(FACE.calc(at(2000, 1, 1, 23, 30)).text).toBe('己卯 丙子 戊午 壬子');
});

// 1990 has a yang stem, so the man runs forward from the month 辛巳 to 壬午 and the woman backward to
// 庚辰.
test('decades run forward to the next term or backward to the last one', () => {
  const man = ZWB.calc(at(1990, 5, 15, 12));
  expect(man).toMatchObject({ text: '庚午 辛巳 庚辰 壬午', forward: true, start: { years: 7, months: 3 } });
  expect(man.startText).toMatch(/^出生后 7 年 3 个月 \d+ 天起运$/);
  expect(man.pillars.map((p) => p.shishen)).toEqual(['比肩', '劫财', '日主', '食神']);
  expect(man.dayun).toHaveLength(9);
  expect(man.dayun.slice(0, 2)).toMatchObject([
    { text: '壬午', year: 1997, age: 8, shishen: '食神' },
    { text: '癸未', year: 2007, age: 18, shishen: '伤官' },
  ]);

  const woman = ZWB.calc(at(1990, 5, 15, 12, 0, 'f'));
  expect(woman).toMatchObject({ forward: false, start: { years: 3, months: 1 } });
  expect(woman.dayun.slice(0, 2)).toMatchObject([
    { text: '庚辰', year: 1993, age: 4 },
    { text: '己卯', year: 2003, age: 14 },
  ]);
});

// Born one day earlier, the term is one day further off, which adds four months: 7 years 3 months
// becomes 7 years 7 months, and the first decade moves from 1997 to 1998.
test('half a year to the first decade moves it to the next calendar year', () => {
  const born = (day: number) => ZWB.calc(at(1990, 5, day, 12));
  expect(born(15).start).toMatchObject({ years: 7, months: 3 });
  expect(born(15).dayun[0]?.year).toBe(1997);
  expect(born(14).start).toMatchObject({ years: 7, months: 7 });
  expect(born(14).dayun[0]?.year).toBe(1998);
});

test('a chart is read at its true solar time, else at the middle of its double-hour', () => {
  const chart = {
    input: { gender: 'm', hourZhi: 0 },
    solar: { y: 2000, m: 1, d: 1 },
  } as const;
  // Branch 0 alone is read as the early 子 hour; only a true solar time can say that the birth fell
  // after 23:00.
  expect(ZWB.fromChart(chart).text).toBe('己卯 丙子 戊午 壬子');
  const tst = { y: 2000, m: 1, d: 1, hh: 23, mm: 30, tz: 8 };
  expect(ZWB.fromChart({ ...chart, tst }).text).toBe('己卯 丙子 戊午 甲子');
});
