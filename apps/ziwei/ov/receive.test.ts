/*
 * Checks both directions of the translation between the tool's messages and the board's layer
 * choice. The cases change one field at a time in a complete message, and the last test sends that
 * message through both functions.
 */
import { expect, test } from 'vitest';
import { openingState } from './casting.ts';
import { NO_LAYERS } from './fortune.ts';
import type { ChartMessage } from './messages.ts';
import { layerMessage, pagerFrom } from './receive.ts';

const person = openingState(2026);

/**
 * The birth year here is 1966, so 2026 becomes offset 60, and 2087 becomes 121, one past the last
 * year allowed. dxBranch has to agree with dxStart: pagerFrom reads only the start age, and
 * layerMessage works the branch out again.
 */
const message: ChartMessage = {
  type: 'ov-chart',
  chart: person.chart,
  gender: '男',
  hourZhi: 6,
  selected: 5,
  picked: false,
  dxBranch: 10,
  dxStart: 52,
  lnYear: 2026,
  lnExplicit: true,
  lyMonth: 3,
  lrDay: 15,
  lsHour: 7,
};

test.each([
  ['all five layers', {}, { dx: 5, ln: 60, mo: 3, day: 15, hour: 7 }],
  ['a year that nobody chose', { lnExplicit: false }, { dx: 5, ln: null, mo: null, day: null, hour: null }],
  ['a year beyond the board', { lnYear: 2087 }, { dx: 5, ln: null, mo: null, day: null, hour: null }],
  [
    'a day and an hour without a month',
    { lyMonth: null },
    { dx: 5, ln: 60, mo: null, day: null, hour: null },
  ],
  ['an hour without a day', { lrDay: null }, { dx: 5, ln: 60, mo: 3, day: null, hour: null }],
  ['a decade before the first', { dxStart: -8 }, { dx: null, ln: 60, mo: 3, day: 15, hour: 7 }],
])('%s', (_, change, pk) => {
  expect(pagerFrom({ ...message, ...change })).toEqual(pk);
});

test('what a message leaves out is not chosen', () => {
  const { chart } = person;
  expect(pagerFrom({ type: 'ov-chart', chart })).toEqual(NO_LAYERS);
  // Without lnExplicit a year counts as chosen.
  expect(pagerFrom({ type: 'ov-chart', chart, lnYear: 2026 })).toEqual({ ...NO_LAYERS, ln: 60 });
});

test('what the face tells is what it was told', () => {
  const { dxBranch, lnYear, lyMonth, lrDay, lsHour } = message;
  expect(layerMessage(person, pagerFrom(message))).toEqual({
    type: 'ov-yun',
    dxBranch,
    lnYear,
    lyMonth,
    lrDay,
    lsHour,
  });
});
