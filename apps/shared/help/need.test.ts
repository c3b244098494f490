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
  const questions = before.flatMap((start) => said.map((end) => start + end));
  expect(questions.filter((question) => needOf(question) !== 'unmistakable')).toEqual([]);
});

test('need is heard in traditional script, too', () => {
  expect(missedInTraditional(words)).toEqual([]);
});
