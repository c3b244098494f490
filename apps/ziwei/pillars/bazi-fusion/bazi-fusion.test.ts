/*
 * Casts charts for fixed births through `ZWBZ.chart` and holds them against worked results, so the
 * pillars, the strength, the ten gods and the decades are exercised together. Several tests share
 * one birth, 庚午 辛巳 庚辰 壬午, and a change in its pillars shows in all of them.
 */
import { expect, test } from 'vitest';
import { ZWBZ } from './index.ts';

const born = (y: number, m: number, d: number, hh: number, mm = 0, gender = 'm') =>
  ZWBZ.chart({ y, m, d, hh, mm, gender });
const text = ({ pillars }: ReturnType<typeof born>) => pillars.map((p) => p?.ganzhi).join(' ');

// In the first case the term falls shortly after 08:00 universal time, so 10:00 already lies in
// the new year. In the second, 23:30 takes the 子 hour but keeps the day pillar of the date.
test.each([
  [
    'the clock is read as universal time',
    born(2024, 2, 4, 10),
    '甲辰 丙寅 戊戌 丁巳',
    { name: '立春', year: 2024 },
  ],
  ['no late 子 hour', born(2000, 1, 1, 23, 30), '己卯 丙子 戊午 壬子', { name: '大雪', year: 1999 }],
  [
    'early January belongs to the 子 month',
    born(2025, 1, 3, 12),
    '甲辰 丙子 壬申 丙午',
    { name: '大雪', year: 2024 },
  ],
])('%s', (_, chart, pillars, monthNode) => {
  expect(text(chart)).toBe(pillars);
  expect(chart.monthNode).toMatchObject(monthNode);
});

test('a birth is weighed from its season, its branches and its stems', () => {
  const chart = born(1990, 5, 15, 12);
  expect(text(chart)).toBe('庚午 辛巳 庚辰 壬午');
  // 巳 is fire and controls 庚, hence -2. The hidden stems give 0.5 + 1.5 + 0.5 + 0.5 = 3, the stems
  // 庚 and 辛 give 2, and the sum 3 is 偏强.
  expect(chart.wang).toEqual({ ling: -2, di: 3, shi: 2, score: 3, level: '偏强' });
  expect(chart.xiyong.xiyong.map(({ name, role }) => name + role)).toEqual(['木耗', '火克', '水泄']);
  // Comparing entries also fixes the order of first occurrence.
  expect(Object.entries(chart.tenGods.count)).toEqual([
    ['比肩', 2],
    ['正官', 2],
    ['正印', 2],
    ['劫财', 1],
    ['七杀', 1],
    ['偏印', 2],
    ['正财', 1],
    ['伤官', 1],
    ['食神', 1],
  ]);
});

test('decades start by the days to the term and cover every later age', () => {
  const man = born(1990, 5, 15, 12);
  // 21.4 days are seven times three with 0.4 left, and 0.4 / 3 of twelve months is 1.6, cut to 1.
  expect(man.dayun).toMatchObject({ forward: true, startAge: 7, startMonth: 1, daysToJie: 21.4 });
  expect(man.dayun.list.slice(0, 3).map((s) => `${s.ganzhi} ${s.age}–${s.ageTo}`)).toEqual([
    '壬午 7–16',
    '癸未 17–26',
    '甲申 27–36',
  ]);
  const woman = born(1990, 5, 15, 12, 0, 'f');
  expect(woman.dayun).toMatchObject({ forward: false, startAge: 3, startMonth: 2, daysToJie: 9.7 });
  expect(woman.dayun.list[1]).toMatchObject({ ganzhi: '己卯', age: 13, ageTo: 22 });
  expect(born(2025, 1, 3, 12).dayun).toMatchObject({ startAge: 0, startMonth: 6 });

  const at = (age: number) => ZWBZ.dayunAt(man, age)?.index ?? null;
  // The twelfth decade starts at 7 + 110 = 117, and 140 still falls to it.
  expect([6, 7, 16, 17, 117, 140].map(at)).toEqual([null, 1, 1, 2, 12, 12]);
});

test('without an hour three pillars stand, and only they count', () => {
  const whole = born(1990, 5, 15, 12);
  const chart = ZWBZ.chart({ y: 1990, m: 5, d: 15, hh: 3, gender: 'm', hourKnown: false });
  expect(text(chart)).toBe('庚午 辛巳 庚辰');
  // An unknown hour is cast at noon, the hour of `whole`, so the distance to the term is the same.
  expect(chart.dayun).toEqual(whole.dayun);
  expect(chart.tenGods.gan).not.toHaveProperty('hour');
  expect(chart.tenGods.count).not.toHaveProperty('食神');
  expect(chart.tenGods.count.正官).toBe(1);

  // At 申 the hour would add metal to the day master.
  expect(born(1990, 5, 15, 16).wang.di).toBe(chart.wang.di + 1.5);
});

test('a term is given as the moment that it falls on', () => {
  const lichun = ZWBZ.jdToDate(ZWBZ.solarTermJD(2024, 315));
  expect(lichun.toISOString()).toMatch(/^2024-02-04T08:[1-4]/);
});
