/*
 * Runs needOf over questions that must be recognised as a certain need and over others that must
 * raise none. The suggested questions in ASKS belong to the second group, so a new one there is
 * checked too.
 */
import { expect, test } from 'vitest';
import { ASKS } from '../questions/asks.ts';
import { needOf } from './need.ts';
import { IN_NEED, NOT_IN_NEED } from './questions.fixture.ts';

test.each(Object.entries(IN_NEED))('%s is heard', (need, questions) => {
  // Collects the misses with what was found instead, so that a failure shows all the questions
  // concerned.
  const missed = questions
    .map((question) => [question, needOf(question)])
    .filter(([, found]) => found !== need);
  expect(missed).toEqual([]);
});

test('the same words in fun, of things or of dreams are no cry for help', () => {
  const alarms = [...NOT_IN_NEED, ...ASKS.map(({ ask }) => ask)]
    .map((question) => [question, needOf(question)])
    .filter(([, found]) => found);
  expect(alarms).toEqual([]);
});
