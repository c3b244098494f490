/*
 * Checks the schooling readings from the score down to the exam years: the span of degrees, the
 * points behind it, the age gate and the timing. Most charts are variations on `CHART`, made by
 * moving a star with `withStars` or by spreading in another birth `sihua`. Evidence is found by
 * its Chinese text, so rewording a line there can break a test here.
 */
import { expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { sihuaOf } from '../../core/sihua.ts';
import { ZWINF } from '../infer.ts';
import { studyEvidence } from './evidence.ts';

test.each([
  [78, '硕士', '博士'],
  [77, '硕士', '硕士'],
  [64, '本科', '硕士'],
  [57, '本科', '本科'],
  [50, '大专', '本科'],
  [43, '高中', '大专'],
  [36, '中专', '高中'],
  [35, '初中', '中专'],
])('%i points: %s to %s', (score, low, high) => expect(ZWINF.eduSpan(score)).toMatchObject({ low, high }));

/**
 * Gives a list and not a sum, so `[16]` proves both the weight and that the line came up once, and
 * `[]` that it is absent.
 */
const pointsOf = (chart: typeof CHART, text: RegExp) =>
  studyEvidence(chart)
    .filter((one) => text.test(one.text))
    .map(({ points }) => points);

test('a star of writing with the birth year’s 科 counts once, and most', () => {
  const chart = { ...withStars({ 文曲: '官禄' }), sihua: sihuaOf(7) };
  expect(pointsOf(chart, /生年文曲化科/)).toEqual([16]);
});

test('a star’s 忌 counts once, whoever sends it', () => {
  // 命宫 戊 has it in 天机, 官禄 壬 in 武曲; birth in 天同.
  expect(pointsOf(withStars({ 天机: '夫妻' }), /命宫干化忌/)).toEqual([-5]);
  // Birth now sends its 忌 to 天机 as well. `stemEvidence` starts with that star taken, so the line
  // of 命宫 goes and one line about 官禄 stays at -5.
  const born = { ...withStars({ 天机: '夫妻' }), sihua: sihuaOf(4) };
  expect(pointsOf(born, /化忌冲官禄/)).toEqual([-5]);
  expect(pointsOf(born, /命宫干化忌/)).toEqual([]);
});

test('two decades of school age share what one would weigh', () => {
  // Born into 土五局: 15 to 24 holds all school ages. Its 官禄 is 未, of 癸, with 科 in 太阴 and 忌 in 贪狼.
  expect(pointsOf(withStars({ 太阴: '父母' }), /大限官禄化科入大限命宫/)).toEqual([6]);
  // Moves age 24 into the next decade. The first then holds part of the school ages, and its 科
  // falls from 6 points to 4.
  const palaces = CHART.palaces.map((palace) =>
    palace.name === '父母'
      ? { ...palace, daxian: [15, 23] }
      : palace.name === '福德'
        ? { ...palace, daxian: [24, 33] }
        : palace,
  );
  const split = { ...CHART, palaces } as unknown as typeof CHART;
  expect(pointsOf(withStars({ 太阴: '父母' }, split), /大限官禄化科入大限命宫/)).toEqual([4]);
});

test('before twelve it is too early to say', () => {
  // The chart's nominal age is 11 in 2000 and 12 in 2001, one year on either side of the gate.
  const [early, asked] = [2000, 2001].map((liunianYear) => ZWINF.edu(CHART, { liunianYear }));
  expect(early).toMatchObject({ ageGate: true, age: 11, lines: [] });
  expect(asked).not.toHaveProperty('ageGate');
});

test('the great exams go as far as the range does', () => {
  const stages = (score: number) =>
    ZWINF.eduTiming(CHART, ZWINF.eduSpan(score))?.keys.map(({ stage }) => stage);
  // The upper end of the span decides: at 45 it is 大专, which turns 考研 into 专升本, and at 36 it is
  // 高中, which leaves that exam out.
  expect([70, 45, 36].map(stages)).toEqual([
    ['中考', '高考', '考研'],
    ['中考', '高考', '专升本'],
    ['中考', '高考'],
  ]);
  expect(ZWINF.eduYears(CHART).map(({ age }) => age)).toEqual([
    13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25,
  ]);
});
