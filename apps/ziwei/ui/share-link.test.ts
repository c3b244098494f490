/*
 * Sends charts through a link and back: linkOf writes the fragment, and opened() reads and casts
 * it as another person's page would. Exact link texts are compared as well, because links already
 * sent out must stay readable.
 */
import { describe, expect, test } from 'vitest';
import { linkOf, readLink } from './share-link.ts';
import { loadBirth, setBirthTime } from './shared/birth.ts';
import { castBirth } from './shared/cast.ts';
import { initialState } from './shared/state.ts';

/**
 * The correction settings of a fresh page, which fill in what a link leaves out.
 */
const reader = initialState().tst;

/** What a recipient's page casts from a link. */
function opened(link: string) {
  const state = initialState();
  // The recipient has a Tokyo correction of their own switched on, so anything that leaks from it
  // into the shared chart shows up.
  Object.assign(state.tst, { on: true, hh: 23, city: '东京', lng: 139.69, lat: 35.69, zone: 'Asia/Tokyo' });
  const shared = readLink(link, state.tst);
  if (!shared) throw new Error('no link');
  loadBirth(state, shared.birth);
  return { state, chart: castBirth(state) };
}

test('a chart without a correction carries its date, hour, gender and name', () => {
  const state = { ...initialState(), name: '林 知夏', gender: 'f' as const };
  const link = linkOf(castBirth(state), state.tst);
  // The space in the name turns into "+". There is no `bt`, because no exact time was typed.
  expect(link).toBe('#d=1990-05-15&t=5&g=f&n=%E6%9E%97+%E7%9F%A5%E5%A4%8F');
  const { chart, state: recipient } = opened(link);
  expect(chart).toMatchObject({ tst: null, input: { name: '林 知夏', hourZhi: 5 } });
  // Hour 5 runs from 9:00 to 11:00, so an unknown time becomes its middle, 10:00, and isn't marked
  // as manual.
  expect(recipient.tst).toMatchObject({ on: false, hh: 10, mm: 0, manual: false });
});

test('a corrected chart opens with the same correction and names its city', () => {
  const state = initialState();
  const place = { city: '成都', lng: 104.07, lat: 30.67, zone: 'Asia/Shanghai' };
  Object.assign(state.tst, { on: true, ...place });
  setBirthTime(state, { hh: 9, mm: 10 });
  const chart = castBirth(state);
  // `tz` is 9, not 8, as China kept summer time in May 1990. The city isn't in the link; readLink
  // finds it again from the coordinates.
  const link = linkOf(chart, state.tst);
  expect(link).toBe(
    '#d=1990-05-15&t=5&g=m&bt=09%3A10&x=1&lo=104.07&la=30.67&tz=9&ck=09%3A10&zn=Asia%2FShanghai',
  );
  const there = opened(link);
  expect(there.chart.tst?.timeText).toBe(chart.tst?.timeText);
  expect(there.state).toMatchObject({ birthHH: 9, birthMM: 10, tst: { city: '成都' } });
});

test('links made elsewhere may name a year', () => {
  const year = (y: string) => readLink(`#d=1990-5-15&y=${y}`, reader)?.year;
  // A year outside 1900 to 2200 is dropped, but the link still opens. A refused link would give
  // undefined here, not null, and fail.
  expect([year('2012'), year('1899'), year('2201')]).toEqual([2012, null, null]);
});

test('a zone that nobody knows gives way to the offset beside it', () => {
  const link = readLink('#d=1990-05-15&x=1&tz=5.5&zn=<b>Mars</b>', reader);
  expect(link?.birth.tst).toMatchObject({ tz: 5.5, zone: '' });
});

describe('a link that can not be true is no link', () => {
  // `t` ends at 11, so 12 is no hour. In the case of 2100 each value could be true alone, but 180°
  // east with an offset of -12 moves the clock on by about a day, into 2101 and out of the
  // calendar.
  test.each([
    '',
    '#',
    '#t=3',
    '#d=never',
    '#d=1990-02-30',
    '#d=1890-05-15',
    '#d=1990-05-15&t=12',
    '#d=1990-05-15&t=a',
    '#d=1990-05-15&bt=25:00',
    '#d=1990-05-15&x=1&lo=200',
    '#d=1990-05-15&x=1&la=north',
    '#d=1990-05-15&x=1&ck=12:75',
    '#d=2100-12-31&x=1&lo=180&tz=-12&ck=23:59',
    `#d=1990-05-15&n=${'长'.repeat(201)}`,
  ])('%s', (link) => expect(readLink(link, reader)).toBeNull());
});
