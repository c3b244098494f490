/*
 * Checks how stored settings and card folds are read back when they are missing, old or wrong:
 * what can be used stays, and the rest takes its default.
 */
import { expect, test } from 'vitest';
import { foldsFrom } from '../shared/fold.ts';
import { DEFAULT_SETTINGS } from '../shared/state.ts';
import { settingsFrom } from './stored.ts';

// The third column lists only what differs from the defaults. In the last row '1.2' fails as text
// and 1 as a number, since the comparison is strict.
test.each([
  ['nothing stored', undefined, {}],
  ['text that is no record', 'teach', {}],
  ['an older record keeps its values', { uiScale: 1.3, teach: true }, { uiScale: 1.3, teach: true }],
  ['a field of another version survives', { later: 'x' }, { later: 'x' }],
  ['unknown values', { monthMode: 'solar', douMode: '', uiScale: '1.2', showFly: 1 }, {}],
])('settings: %s', (_, stored, kept) =>
  expect(settingsFrom(stored)).toEqual({ ...DEFAULT_SETTINGS, ...kept }),
);

test('folds: a card without a stored flag takes its start, and the form is always open', () => {
  // True means folded, so the stored `form: true` is overruled to keep the form open.
  expect(foldsFrom({ form: true, fx: false, chart: true })).toMatchObject({
    form: false,
    fx: false,
    chart: true,
    ask: true,
    plainsum: false,
  });
  expect(foldsFrom(undefined)).toMatchObject({ fly: true, form: false });
});
