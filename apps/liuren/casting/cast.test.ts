/*
 * Checks casts from their inputs to the finished chart against fixed results. Each chart starts
 * from sampleCfg, where a case overrides just the fields it is about, and goes through buildChart.
 * The first test reads all layers palace by palace; the later ones look at the counting modes, the
 * season and the use god. The clock and calendar helpers are called directly with dates in local
 * time.
 */
import { expect, test } from 'vitest';
import type { LrCfg, Palace } from '../types.ts';
import { dayGZ, keOfTime, lunar } from './calendar.ts';
import { buildChart } from './cast.ts';
import { GONGS } from './palaces.ts';
import { sampleCfg } from './sample.fixture.ts';

/**
 * The day palace comes first, then the body palace, as in the expected strings of the table below.
 */
const palaces = ({ ri, shen }: { ri: Palace; shen: Palace }) => `${GONGS[ri].n} ${GONGS[shen].n}`;

// Day 3 counts from 大安 to palace 2. 辰 is 4, and 2 + 4 wraps round to palace 0.
test('a cast carries every layer: the third day at 辰 in the fifth month', () => {
  const chart = buildChart(sampleCfg({}));
  expect(chart).toMatchObject({ ri: 2, shen: 0, season: '夏', yueZhi: '午', selfQin: '官鬼' });
  expect(chart.xk).toEqual({ xun: '甲辰', kong: ['寅', '卯'] });
  // Turns the chart's rows into one line for each palace, so that a layer laid from a wrong start
  // shows up at once.
  const rows = GONGS.map((gong, i) => {
    const at = <T>(row: readonly T[]) => row[i];
    const [star, god, god2] = [at(chart.stars), at(chart.gods), at(chart.gods2)];
    return [
      gong.n,
      star?.n,
      god?.n,
      god2?.n,
      at(chart.zhis),
      at(chart.qins),
      at(chart.wang),
      at(chart.zhiWang),
    ];
  });
  expect(rows.map((row) => row.join(' '))).toEqual([
    '大安 水星 勾陈 勾陈 4 自身 休 相',
    '留连 天空 白虎 腾蛇 6 父母 囚 旺',
    '速喜 木星 玄武 白虎 8 子孙 旺 死',
    '赤口 火星 腾蛇 玄武 10 兄弟 死 相',
    '小吉 土星 青龙 青龙 0 妻财 休 囚',
    '空亡 金星 朱雀 朱雀 2 官鬼 相 休',
  ]);
});

// Each case gives a title, the overridden fields, the two palaces and the note. Day 30 leaves (30
// - 1) mod 6 = 5, 空亡; 丑 adds 1 and wraps to 大安. The twenty-digit number is a string because a
// JavaScript number could not hold all its digits.
test.each<[string, Partial<LrCfg>, string, string]>([
  [
    'a day counts from 大安',
    { day: 30, zhi: 1 },
    '空亡 大安',
    '从大安起日，30日落空亡；再自此宫起丑时，落大安为身宫。',
  ],
  [
    'in 时刻 the hour stands for the day and the ke for the hour',
    { mode: 'shike', zhi: 3, ke: 8 },
    '赤口 空亡',
    '从大安起卯时落赤口（时辰代表日）；再自此宫起申刻，落空亡为身宫（刻代表时辰）。',
  ],
  [
    'a number divisible by six falls on 空亡',
    { mode: 'number', num: 600, zhi: 0 },
    '空亡 空亡',
    '600 ÷ 6 余 6，自大安起数落空亡；再起子时，落空亡为身宫。',
  ],
  [
    'a parcel number keeps all its digits',
    { mode: 'number', num: '73100000000000000009', zhi: 1 },
    '小吉 空亡',
    '73100000000000000009 ÷ 6 余 5，自大安起数落小吉；再起丑时，落空亡为身宫。',
  ],
  [
    'month, then day, then hour',
    { mode: 'zeji', month: 3, day: 5, zhi: 2 },
    '大安 速喜',
    '从大安起3月落速喜，月上起5日落大安，日上起寅时落速喜。',
  ],
])('%s', (_, given, expected, note) => {
  const chart = buildChart(sampleCfg(given));
  expect(palaces(chart)).toBe(expected);
  expect(chart.startNote).toBe(note);
});

// Month 8 leads to 酉 and so to autumn; the lunar month 1 would give 寅 and spring.
test('the chosen month sets the season of a day sought by month, day and hour', () => {
  expect(buildChart(sampleCfg({ mode: 'zeji', month: 8, lunarMonth: 1 })).season).toBe('秋');
});

// An empty category and an unknown one both end on palace 0, the body palace of the sample.
test.each([
  ['求财投资', [4]],
  ['婚姻感情', [4, 5]],
  ['阴宅风水', [0, 2]],
  ['合作对方', [2]],
  ['', [0]],
  ['从未有过的类', [0]],
])('the use god of %j', (cat, found) => {
  expect(buildChart(sampleCfg({ cat })).yongIdx).toEqual(found);
});

// The count restarts at each odd hour: 14:25 is 85 minutes after 13:00, hence step 8.
test.each([
  ['13:25', 2],
  ['14:25', 8],
  ['00:10', 7],
  ['23:59', 5],
])('the ke at %s', (clock, ke) => {
  expect(keOfTime(new Date(`2024-02-10T${clock}:00`))).toBe(ke);
});

test('late in the evening the day keeps its pillar', () => {
  expect(dayGZ(new Date(2024, 1, 10, 23, 30))).toEqual(sampleCfg().dayGZ);
});

test('the lunar date names a leap month and is absent outside the calendar', () => {
  // Months of a Date count from 0, so 7 is August.
  expect(lunar(new Date(2025, 7, 1))).toEqual({ m: 6, d: 8, raw: '6月8日（闰）' });
  expect(lunar(new Date(2200, 0, 1))).toBeNull();
});
