/*
 * Checks that a birth entered in the form comes back the same after a trip through a saved record
 * or a share link. Each case fills a fresh state and casts it, then loads what came back into a
 * second fresh state and compares the time fields and the correction of both.
 */
import { expect, test } from 'vitest';
import { forgetTime, setHour } from '../birth-form/entry.ts';
import { birthOf, recordOf } from '../records/record.ts';
import { linkOf, readLink } from '../share-link.ts';
import { loadBirth, setBirthTime } from './birth.ts';
import { castBirth } from './cast.ts';
import { initialState, type UiState } from './state.ts';

const saved = (state: UiState) =>
  birthOf(JSON.parse(JSON.stringify(recordOf(castBirth(state), state.tst, new Date()))));
/**
 * The second argument comes from an untouched state, so the entered correction can reach the
 * result only through the link.
 */
const shared = (state: UiState) => readLink(linkOf(castBirth(state), state.tst), initialState().tst)?.birth;

const typed = (hh: number, mm: number) => (state: UiState) => setBirthTime(state, { hh, mm });

test.each([
  ['a typed time', typed(9, 10)],
  ['a typed time that is also the middle of its hour', typed(10, 0)],
  ['a typed late 子', typed(23, 40)],
  ['a chosen late 子', (state: UiState) => setHour(state, 0, 1)],
  ['an early 子', (state: UiState) => setHour(state, 0)],
  ['an hour without a minute', (state: UiState) => setHour(state, 5)],
])('%s survives saving and sharing, with and without the correction', (_, enter) => {
  for (const on of [false, true]) {
    const state = initialState();
    enter(state);
    state.tst.on = on;
    for (const birth of [saved(state), shared(state)]) {
      const there = initialState();
      if (birth) loadBirth(there, birth);
      const { hourZhi, subHour } = state;
      const { hh, mm, manual } = state.tst;
      // The field manual is what tells a typed 10:00 from the middle of its double-hour, where hh
      // and mm are the same.
      expect(there).toMatchObject({ hourZhi, subHour, tst: { on, hh, mm, manual } });
      expect(castBirth(there).tst).toEqual(castBirth(state).tst);
    }
  }
});

test('the early or late half that is chosen holds against a time typed before', () => {
  const state = initialState();
  setBirthTime(state, { hh: 23, mm: 40 });
  // The typed 23:40 leaves 23 in birthHH, and castBirth takes double-hour 0 with that hour as late
  // whatever subHour says. The early half holds only if the choice also clears the typed hour.
  setHour(state, 0, 0);
  expect(castBirth(state).input.subHour).toBe(0);
  setHour(state, 0, 1);
  forgetTime(state);
  expect(castBirth(state).input.subHour).toBe(1);
});
