/*
 * Pins down how the two lists of saved charts, the library file and the backup notice behave. The
 * functions take their store, clock and randomness as arguments, so the tests hand in memoryStore
 * and fixed values, and thread each returned list into the next call. record() builds a complete
 * record, and a test overrides just the fields it is about. Entries such as { id: 'no date' }
 * stand for stored data that lacks a birth: they must be passed over without an error.
 */
import { describe, expect, test } from 'vitest';
import { memoryStore } from '../../../shared/memory-store.fixture.ts';
import { backupView, markBackedUp } from './backup.ts';
import { libraryFile, mergeFile } from './library-file.ts';
import { type History, holds, loadHist, loadLib, saveHist, saveLib, seen } from './lists.ts';
import { record, solarTime } from './record.fixture.ts';
import { birthOf, type HistoryEntry } from './record.ts';
import { historyRows, whenTxt } from './rows.ts';

/**
 * Has to be the key that loadLib reads, since the set-aside test plants its broken text there.
 */
const LIBRARY = 'zw.library.v1';
/**
 * Months count from 0, so this is 7 March 2026. It is built in local time, as whenTxt reads local
 * hours: '14:05' comes out in whatever zone the tests run.
 */
const now = new Date(2026, 2, 7, 14, 5);
const later = new Date(2026, 2, 8, 9, 0);
const random = () => 0.5;

describe('history', () => {
  test('a chart cast again moves to the front and counts on from its first entry', () => {
    let history: History = seen([], record(), now, random);
    history = seen(history, record({ name: '周远' }), now, random);
    // Same birth as the first cast with another `ju`, so it merges with that entry, while the
    // different name in the second cast made an entry of its own. The merged one keeps the first
    // addedAt and takes seenAt and `ju` from the newest cast.
    history = seen(history, record({ ju: '水二局' }), later, random);
    const [first] = history as HistoryEntry[];
    expect(history).toHaveLength(2);
    expect(first).toMatchObject({
      hits: 2,
      addedAt: now.toISOString(),
      seenAt: later.toISOString(),
      ju: '水二局',
    });
    expect(first?.id).toMatch(/^h[0-9a-z]+$/);
  });

  test('the same birth with and without a solar-time correction is two charts', () => {
    const corrected = record({ tst: solarTime, tstHourZhi: 0 });
    let history = seen([], record(), now, random);
    history = seen(history, corrected, now, random);
    // The corrected hour is part of what tells charts apart: 4 in place of 0 makes a third entry.
    expect(seen(history, { ...corrected, tstHourZhi: 4 }, now, random)).toHaveLength(3);
  });

  test('the sixty newest stay', () => {
    const store = memoryStore();
    // The front of the list is the newest, so of h0 to h60 it is h60 that drops out.
    saveHist(
      store,
      Array.from({ length: 61 }, (_, i) => record({ id: `h${i}` })),
    );
    expect(loadHist(store).map((entry) => entry.id)).toEqual(Array.from({ length: 60 }, (_, i) => `h${i}`));
  });

  test('a row tells what is kept, what is on screen and how often it was cast', () => {
    const entry = {
      ...record({ tst: solarTime, tstHourZhi: 4, tstTime: '08:12' }),
      hits: 3,
      seenAt: now.toISOString(),
    };
    // `kept` comes out false although the library holds this birth, because that record has no
    // correction and so another key. The entry without a date gets no row.
    const [row] = historyRows([entry, { id: 'no date' }], [record()], null, now);
    expect(row).toMatchObject({
      born: '1990-05-15 巳时',
      corrected: '→辰时 08:12',
      chart: '女 · 戊寅 · 土五局',
      hits: '×3',
      seen: '14:05',
      kept: false,
    });
    expect(whenTxt(now.toISOString(), later)).toBe('3-7');
    expect(whenTxt('?', later)).toBe('');
  });
});

describe('library', () => {
  test('storage that refuses is told', () => {
    const store = memoryStore();
    // Makes the store refuse writes; saveLib must report that by its result instead of throwing.
    store.full = true;
    expect(saveLib(store, [record()], now)).toBe(false);
  });

  // The first text is cut off, the second is valid JSON but no array. Both load as empty, so
  // without a copy the next save would destroy what the user had.
  test.each(['[{"id":"r1"', '{"records":[]}'])('text that can not be read is set aside first: %s', (text) => {
    const store = memoryStore({ [LIBRARY]: text });
    expect(loadLib(store)).toEqual([]);
    expect(saveLib(store, [record()], now)).toBe(true);
    expect(loadLib(store)).toEqual([record()]);
    // Looks through the values, not for a key, so the copy may lie under whatever name.
    expect(Object.values(store.values)).toContain(text);
  });

  test('a birth is found by its data, whatever the record is called', () => {
    expect(holds([{ id: 'no date' }, record()], record({ id: 'other' }))).toBe(true);
    expect(holds([record()], record({ hourZhi: 6 }))).toBe(false);
  });

  test('a typed time is the same one in an older record, which holds it in its correction alone', () => {
    const older = record({ tst: solarTime, tstHourZhi: 4 });
    // The fixture's correction starts from 9:10. A typed 9:10 therefore adds nothing new, while
    // 9:40 is another birth.
    expect(holds([older], { ...older, clock: { hh: 9, mm: 10 }, subHour: 0 })).toBe(true);
    expect(holds([older], { ...older, clock: { hh: 9, mm: 40 }, subHour: 0 })).toBe(false);
  });
});

describe('library file', () => {
  const a = record({ id: 'a' });
  const b = record({ id: 'b', tst: solarTime, tstHourZhi: 4, tstTime: '08:12' });

  test('comes back whole, and a second time adds nothing', () => {
    // At 22:00 UTC it is already 8 March from UTC+2 eastward; the expected name carries the UTC
    // date.
    const file = libraryFile([a, b], new Date('2026-03-07T22:00:00Z'));
    expect(file.name).toBe('紫微斗数命例库-2026-03-07.json');
    const merge = mergeFile([], file.text, now);
    expect(merge).toEqual({ library: [b, a], added: 2, bad: 0 });
    // Records that are already there count neither as added nor as bad. Should the first merge
    // fail, the fallback to [] would give added: 2 and fail here too.
    expect(mergeFile(merge?.library ?? [], file.text, now)).toMatchObject({ added: 0, bad: 0 });
  });

  test('two records under one id both stay, each with its own', () => {
    // A bare array is accepted as well as an object with `records`. The second record has to get a
    // new id, or actions by id could not tell the two apart.
    const ids = mergeFile([], JSON.stringify([a, { ...b, id: 'a' }]), now)?.library.map(({ id }) => id);
    expect(new Set(ids).size).toBe(2);
  });

  test.each([
    ['nothing', null],
    ['no id', { ...a, id: undefined }],
    ['30 February', { ...a, solar: { y: 1990, m: 2, d: 30 } }],
    ['a thirteenth hour', { ...a, hourZhi: 12 }],
    ['an unknown gender', { ...a, gender: 'x' }],
    ['a name that is no text', { ...a, name: { bold: true } }],
    ['coordinates off the globe', { ...b, tst: { ...solarTime, lat: 91 } }],
    ['a longitude in words', { ...b, tst: { ...solarTime, lng: '104' } }],
  ])('a record with %s is left out and counted', (_, bad) => {
    // JSON.stringify drops a key that is undefined, so the 'no id' case arrives without the key.
    // The bad record stands first, so reading must go on after it.
    expect(mergeFile([], JSON.stringify({ records: [bad, a] }), now)).toEqual({
      library: [a],
      added: 1,
      bad: 1,
    });
  });

  test.each(['no json', '{}', '{"records":3}', 'null'])('%s is no library', (text) => {
    // Null sets a text that is no library apart from a readable one with nothing to add.
    expect(mergeFile([a], text, now)).toBeNull();
  });
});

test('the backup counts as done until other records are kept', () => {
  const store = memoryStore();
  const library = [record({ id: 'a' }), record({ id: 'b' })];
  expect(backupView(store, [])).toBeNull();
  expect(backupView(store, library)).toMatchObject({ due: true, action: 'export' });
  // The entry without a date isn't counted: the text below says 2, not 3.
  markBackedUp(store, [...library, { id: 'no date' }], now);
  // Order plays no part in whether the backup is due. The spread matters, as reverse() would
  // otherwise turn `library` itself around.
  expect(backupView(store, [...library].reverse())).toMatchObject({
    due: false,
    text: ['已备份 ', 2, ' 条（3月7日）。数据只在本机，换机或重装前记得重新导出。'],
  });
  expect(backupView(store, [...library, record({ id: 'c' })])).toMatchObject({ due: true });
  // An empty library after a backup suggests lost data, so the notice offers the import and names
  // the 2 records backed up.
  expect(backupView(store, [])).toMatchObject({
    action: 'import',
    text: [expect.anything(), 2, expect.anything()],
  });
});

test('an unnamed record loads back without a name', () => {
  // '无名氏' is what a record without a name is called; loaded as it stands, it would turn into a
  // name the user had typed.
  expect(birthOf(record({ name: '无名氏' }))?.name).toBe('');
});
