import { expect, test } from 'vitest';
import { missedInTraditional } from '../traditional.fixture.ts';
import { needOf } from './need.ts';
import { IN_NEED, NOT_IN_NEED } from './questions.fixture.ts';
import { HARMLESS, ROWS, SLIPS, WORDS } from './words.ts';

test.each(Object.entries(IN_NEED))('%s is heard', (need, questions) => {
  const missed = questions
    .map((question) => [question, needOf(question)])
    .filter(([, found]) => found !== need);
  expect(missed).toEqual([]);
});

test('the same words in fun, of things or of dreams are no cry for help', () => {
  const alarms = NOT_IN_NEED.map((question) => [question, needOf(question)]).filter(([, found]) => found);
  expect(alarms).toEqual([]);
});

test('need is heard in traditional script, too', () => {
  expect(missedInTraditional([WORDS, ROWS, HARMLESS, SLIPS.map(([, meant]) => meant)])).toEqual([]);
});
