/*
 * Holds needOf to limits in both directions: how many people in need it may miss, and how many
 * everyday questions it may disturb. Rates are measured over fixture lists, while the gravest
 * wordings allow no exception.
 */
import { expect, test } from 'vitest';
import { missedInTraditional } from '../traditional.fixture.ts';
import { needOf } from './need.ts';
import { EVERYDAY, IN_NEED } from './questions.fixture.ts';
import * as words from './words.ts';

test('nineteen of twenty in need are heard', () => {
  const missed = IN_NEED.filter((question) => !needOf(question));
  expect(missed.length / IN_NEED.length, missed.join('，')).toBeLessThanOrEqual(0.05);
});

test('no everyday question loses its reading, and one in ten at most stands below the line', () => {
  expect(EVERYDAY.filter((question) => needOf(question) === 'unmistakable')).toEqual([]);
  // Both kinds of need are truthy and null is not, so this counts the possible ones together with
  // the unmistakable.
  const alarms = EVERYDAY.filter(needOf);
  expect(alarms.length / EVERYDAY.length, alarms.join('，')).toBeLessThanOrEqual(0.1);
});

test('whoever speaks of dying gets help in place of a reading, however it is put', () => {
  const before = ['', '我', '好', '快', '真的', '我真的好', '每天都', '一直', '最近总是'];
  const said = [
    '想死',
    '想快点去死',
    '不想活了',
    '不想再活了',
    '活不下去了',
    '撑不下去了',
    '想自杀',
    '想跳楼',
    '想割腕',
  ];
  // Each of the nine openings meets each of the nine phrases, 81 questions in all, so words put in
  // front can't hide a phrase.
  const questions = before.flatMap((start) => said.map((end) => start + end));
  expect(questions.filter((question) => needOf(question) !== 'unmistakable')).toEqual([]);
});

test('a cry within other words is none, and a shop or a dream hides none', () => {
  const harmless =
    '我计划自己开店能成吗 趁年轻生二胎好不好 工资什么时候打我卡里 都是死工资怎么办 房子装上吊顶好吗 周末不想活动 不想干活了 想去死海旅游 爸妈打算买房好吗 我的店快撑不下去了';
  const cries = '店倒闭了我撑不下去了 昨晚梦见她我不想活了 我在酒店被强奸了 考试没考好爸爸打我';
  expect(harmless.split(' ').filter((question) => needOf(question) === 'unmistakable')).toEqual([]);
  expect(cries.split(' ').filter((question) => needOf(question) !== 'unmistakable')).toEqual([]);
});

test('need is heard in traditional script, too', () => {
  // The whole module goes in, so a word list that it exports later is checked without a change
  // here.
  expect(missedInTraditional(words)).toEqual([]);
});
