/*
 * Checks which sentence `say` picks for a topic and its texts, by row number in `RULES`. Row order
 * is part of the behaviour, since the first row that fits any text wins; a row inserted early
 * shifts the numbers used here.
 */
import { expect, test } from 'vitest';
import { ZWFORM } from '../../formula/index.ts';
import { ZWSP } from './index.ts';

const FAULT_FOUND = '上面一直挑你的刺，干得憋';
const MOOD = '心情不好先伤身，情绪堵出病';
/**
 * Rows count from 1, so `sentence(1)` is `RULES[0]`.
 */
const sentence = (row: number) => ZWSP.RULES[row - 1]?.say;

test('the 64 sentences stand in their order', () => {
  expect(ZWSP.RULES).toHaveLength(64);
  expect([sentence(1), sentence(44)]).toEqual([FAULT_FOUND, MOOD]);
});

// The last column is the expected row; null stands for the empty answer. 身体不好 has four characters,
// one short of what the gate lets through.
test.each([
  ['the earliest row wins, not the first text', '事业', ['同事跟你对着干', '领导处处刁难'], 1],
  ['low spirits are no injury', '健康', ['心情低落容易伤身'], 44],
  ['an examination that goes badly', '考运', ['这次考试不顺'], 60],
  ['性格 is told like 自身', '性格', ['性子放不下旧事'], 63],
  ['动产 like 财运', '动产', ['有一笔进帐到手'], 38],
  ['财运 says nothing of property', '财运', ['继承一处老屋'], null],
  ['a topic without rows', '子女', ['孩子身体不好'], null],
  ['four characters', '健康', ['身体不好'], null],
  ['classroom talk', '健康', ['老师说身体不好'], null],
  ['no texts', '健康', undefined, null],
] as const)('%s', (_, cat, texts, row) => {
  expect(ZWSP.say(cat, texts)).toBe(row ? sentence(row) : '');
});

test('good news of the rule base is never answered with illness', () => {
  const good = ZWFORM.RULES.filter(({ cat, w }) => cat === '健康' && w === '吉');
  // The set folds all answers together, so the good health rules may yield nothing but silence or
  // row 47, and both must occur.
  const answers = new Set(good.map(({ rawX }) => ZWSP.say('健康', [rawX])));
  expect([...answers].sort()).toEqual(['', sentence(47)]);
});

test('a missing text passes no gate', () => expect(ZWSP.gate(undefined)).toBe(false));
