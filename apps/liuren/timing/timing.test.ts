/*
 * Follows a fixed clock and day palace through the day count and into the wording of yqText, so
 * the dates in the expected texts all derive from these two constants.
 */
import { expect, test } from 'vitest';
import { buildChart } from '../casting/cast.ts';
import { sampleCfg } from '../casting/sample.fixture.ts';
import type { Palace } from '../types.ts';
import { daysFrom, nextJi } from './days.ts';
import { isTimeQ, yqText } from './when.ts';

/**
 * Months count from 0, so this is 30 December, and two days ahead is already the new year.
 */
const now = new Date(2026, 11, 30, 23, 50);
/** The day palace is 小吉. */
const cast = buildChart(sampleCfg({ day: 5 }));

test('each day falls on the next palace, over the turn of the year', () => {
  expect(daysFrom(cast, now, 3)).toEqual([
    { k: 0, gi: 4, label: '12/30', lu: '农11/22' },
    { k: 1, gi: 5, label: '12/31', lu: '农11/23' },
    { k: 2, gi: 0, label: '1/1', lu: '农11/24' },
  ]);
  // From palace 4 the good palaces 0, 2 and 4 come after 2, 4 and 6 days. Today stands on a good
  // palace as well but is not counted.
  expect(nextJi(cast, now, 3).map(({ k }) => k)).toEqual([2, 4, 6]);
});

// All three rows share the same good days; only the palace asked about changes how many are named
// and what is said of them.
test.each<[string, Palace, string]>([
  ['a good palace takes the nearest two', 0, '转宫验期：1/1（大安）、1/3（速喜），事多在此二日，取近者。'],
  [
    'a slow one passes over the first',
    1,
    '转宫验期：1/1（大安）、1/3（速喜）、1/5（小吉）；用神落滞宫，按资料卦例须舍首个吉日，取后两个为验。',
  ],
  ['空亡 waits for the third', 5, '用神落空亡，应期难定；若必求时日，可待 1/5（小吉） 之后再问。'],
])('%s', (_, palace, text) => expect(yqText(cast, palace, 'day', now)).toBe(text));

test('tomorrow is named, and numbers tell days or months', () => {
  // Day 6 moves the day palace to 空亡, so 大安 falls on tomorrow, the one day that gets the extra
  // label.
  expect(yqText(buildChart(sampleCfg({ day: 6 })), 0, 'day', now)).toContain('12/31（大安 · 明日）');
  expect(yqText(cast, 3, 'num', now)).toBe(
    '按宫数 四、七、十：快则 四 日内外，迟则 十 日；逢 四、七、十 之日更验。',
  );
  expect(yqText(cast, 0, 'month', now)).toContain('快则 一 个月，迟则 七 个月');
});

test('only a question with a word for time is told a time', () => {
  expect([isTimeQ('快递哪天到'), isTimeQ('快递能到吗')]).toEqual([true, false]);
});
