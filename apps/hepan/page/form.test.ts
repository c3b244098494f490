/*
 * Checks the rules of the date selects and of the age limit. The picker functions change the birth
 * they are given, so each case builds its own and looks at it afterwards. Today is a fixed date
 * passed in as an argument, which keeps the results the same on whatever day the tests run.
 */
import { expect, test } from 'vitest';
import { ZWHH } from '../reading/index.ts';
import { untoldOf } from './adults.ts';
import { applyValue, type Birth, setCalendar, valuesFor } from './picker.ts';

/**
 * 15 June 2026, as Date counts months from 0.
 */
const NOW = new Date(2026, 5, 15, 10);

const birth = (
  Y: number,
  M: number,
  D: number,
  calendar: Birth['calendar'] = 'solar',
  Leap = '0',
): Birth => ({
  calendar,
  pick: { Y: String(Y), M: String(M), D: String(D), Leap, Hour: '' },
});

test.each([
  ['an ordinary day', birth(1990, 5, 15)],
  ['a day in a leap month', birth(2020, 6, 1)],
  ['the last day of a long month', birth(2020, 5, 22)],
  ['a day before New Year', birth(2024, 1, 31)],
])('%s stays the same in the other calendar and back', (_, one) => {
  // A deep copy, because setCalendar writes into the same pick object.
  const before = structuredClone(one);
  setCalendar(one, 'lunar', NOW);
  // Guards against a conversion that does nothing, which would pass the round trip too.
  expect(one.pick).not.toEqual(before.pick);
  setCalendar(one, 'solar', NOW);
  expect(one).toEqual(before);
});

// Both cases have no counterpart in the other calendar: the first keeps its numbers, the second
// falls back to NOW.
test.each([
  ['the first weeks of 1900 keep their numbers', birth(1900, 1, 10), 'lunar', ['1900', '1', '10']],
  [
    'a day after the last solar year gives way to today',
    birth(2100, 12, 20, 'lunar'),
    'solar',
    ['2026', '6', '15'],
  ],
] as const)('%s in the other calendar', (_, one, other, [Y, M, D]) => {
  setCalendar(one, other, NOW);
  expect(one).toMatchObject({ calendar: other, pick: { Y, M, D } });
});

test('the day and the leap flag follow the month', () => {
  const solar = birth(2024, 1, 31);
  applyValue(solar, 'M', '2');
  expect(solar.pick.D).toBe('29');
  applyValue(solar, 'Y', '2023');
  expect(solar.pick.D).toBe('28');

  // Of the two fourth months of 2020 the first has 30 days, the leap month 29.
  const lunar = birth(2020, 4, 30, 'lunar');
  // Changing the flag alone doesn't shorten the day, so the 30th stays although this leap month
  // ends on the 29th.
  applyValue(lunar, 'Leap', '1');
  expect(lunar.pick).toMatchObject({ Leap: '1', D: '30' });
  // 2020 has no leap fifth month, so the flag drops to 0, its option is switched off, and choosing
  // it again yields the first option.
  applyValue(lunar, 'M', '5');
  expect(lunar.pick.Leap).toBe('0');
  expect(valuesFor(lunar, 'Leap')[1]).toEqual(['1', '闰', true]);
  applyValue(lunar, 'Leap', '1');
  expect(lunar.pick.Leap).toBe('0');
});

const person = (y: number, m: number, d: number) =>
  ZWHH.buildPerson({
    name: `${y}`,
    gender: 'f',
    calendar: 'solar',
    leap: false,
    solar: { y, m, d },
    hourZhi: 3,
  });

// Somebody born on 15 June 2008 turns 18 on the day of reading and passes; one day later in birth
// is too young.
test.each([
  ['on the eighteenth birthday', [2008, 6, 15], null],
  ['the day before', [2008, 6, 16], { kind: 'young', names: ['2008'] }],
  ['a date left where the form opened', [2026, 6, 15], { kind: 'unborn', names: ['2026'] }],
] as const)('only adults are read: %s', (_, [y, m, d], untold) => {
  expect(untoldOf([person(1990, 1, 1), person(y, m, d)], { y: 2026, m: 6, d: 15 })).toEqual(untold);
});
