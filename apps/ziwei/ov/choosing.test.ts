/*
 * Checks how a tap in the fortune table or a scroll in the picker becomes a new set of chosen
 * layers. The helpers build real table rows, find a cell by its text and read the choice it
 * carries, so nothing is drawn. One opening chart, born in 1966 with bureau 2, serves all tests;
 * helpers that need another bureau spread a copy.
 */
import { describe, expect, test } from 'vitest';
import type { Bureau } from '../core/types.ts';
import { openingState } from './casting.ts';
import { NO_LAYERS, type Pager } from './fortune.ts';
import { fortuneTable, nextShift, type TableRow } from './fortune-table.ts';
import { confirm, openPick, pickerRows, scrollTo } from './picker.ts';

const person = openingState(2026);
const { chart } = person;

/**
 * Matches by the start of the joined lines, so "1977年" finds a cell whose second line is the
 * year's stem and branch. The first match wins, in row order from decade to hour.
 */
const cellOf = (rows: TableRow[], text: string) =>
  rows.flatMap((row) => row.columns.flat()).find((cell) => cell.lines.join().startsWith(text));
const tap = (pk: Pager, text: string) => {
  const cell = cellOf(fortuneTable(person, pk), text);
  if (!cell) throw new Error(`no cell ${text}`);
  return cell.choice;
};
/**
 * Row 1 is the year row. Overriding the bureau moves the decade's start: bureau 6 and decade 1
 * begin at age 16, which is offset 15.
 */
const years = (pk: Pager, ju: Bureau = 2) =>
  fortuneTable({ ...person, chart: { ...chart, ju } }, pk)[1]?.columns.map(([cell]) => cell?.choice.pk.ln);

describe('the fortune table', () => {
  test('lists the years of the chosen decade', () => {
    expect(years(NO_LAYERS)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
    expect(years({ ...NO_LAYERS, dx: 1 }, 6)?.[0]).toBe(15);
    // 1977 is offset 11 from 1966, so age 12, and (12 − 2) / 10 gives decade 1.
    const { pk } = tap({ ...NO_LAYERS, dx: 1 }, '1977年');
    expect(pk).toEqual({ ...NO_LAYERS, dx: 1, ln: 11 });
    expect(cellOf(fortuneTable(person, pk), '12~21 甲午')?.on).toBe(true);
  });

  test('a finer layer brings the ones it needs', () => {
    expect(tap(NO_LAYERS, '三月')).toEqual({ pk: { ...NO_LAYERS, dx: 0, ln: 1, mo: 3 }, layer: '流月' });
    // Decade 2 starts at age 22, so the missing year is filled with offset 21 and the missing
    // month with 1.
    expect(tap({ ...NO_LAYERS, dx: 2 }, '廿一').pk).toEqual({ dx: 2, ln: 21, mo: 1, day: 21, hour: null });
    // Childhood, −1, counts as no decade, so the year is filled from decade 0.
    expect(tap({ ...NO_LAYERS, dx: -1 }, '巳时')).toEqual({
      pk: { dx: 0, ln: 1, mo: 1, day: 1, hour: 5 },
      layer: '流时',
    });
  });

  test('a second tap takes a layer back with all below it', () => {
    const pk: Pager = { dx: 0, ln: 1, mo: 3, day: 4, hour: 5 };
    // The layer reported is the one left standing above the cleared one, not the one tapped.
    expect(tap(pk, '三月')).toEqual({ pk: { ...NO_LAYERS, dx: 0, ln: 1 }, layer: '流年' });
    expect(tap(pk, '初四')).toEqual({ pk: { ...NO_LAYERS, dx: 0, ln: 1, mo: 3 }, layer: '流月' });
    expect(tap(pk, '起限前')).toEqual({ pk: NO_LAYERS, layer: '' });
  });

  test('"▸" walks a long row to its end and back', () => {
    const walk = (row: TableRow | undefined) => {
      if (!row) return [];
      const shifts = [nextShift(0, row)];
      for (let i = 0; i < 2; i++) shifts.push(nextShift(shifts[i] ?? 0, row));
      return shifts;
    };
    // Hidden width is columns times cell width less 606: 13 × 80 leaves 434 and 10 × 74 leaves
    // 134, while the last three rows are 600 wide and never move.
    expect(fortuneTable(person, NO_LAYERS).map(walk)).toEqual([
      [300, 434, 0],
      [134, 0, 134],
      [0, 0, 0],
      [0, 0, 0],
      [0, 0, 0],
    ]);
  });
});

describe('the picker', () => {
  test('opens on the chosen decade and its first year', () => {
    expect(pickerRows(chart, openPick(NO_LAYERS))).toEqual([
      { left: '起限前(童限)', right: '--流年/小限--' },
      { left: '虚岁 2~11 大限', right: '1967 丁未年' },
      { left: '虚岁 12~21 大限', right: '1968 戊申年' },
    ]);
    // Index 1 is the chosen row, with its predecessor above it. Decade 11 starts at age 102,
    // offset 111, hence 2077.
    const last = pickerRows(chart, openPick({ ...NO_LAYERS, dx: 11 }))[1];
    expect(last).toEqual({ left: '虚岁 102~111 大限', right: '2077 丁酉年' });
  });

  test('another decade starts the years again', () => {
    const scrolled = scrollTo(openPick(NO_LAYERS), 'right', 7);
    const moved = scrollTo(scrolled, 'left', 3);
    expect(pickerRows(chart, moved)[1]).toEqual({ left: '虚岁 32~41 大限', right: '1997 丁丑年' });
    // A row out of range must give back the same object, not merely an equal one.
    expect(scrollTo(scrolled, 'left', -1)).toBe(scrolled);
  });

  test('picks the year with its decade and keeps the finer layers', () => {
    const pk: Pager = { dx: 5, ln: 60, mo: 3, day: 4, hour: null };
    const picker = scrollTo(openPick(pk), 'right', 12);
    // Decade 5 starts at offset 51; 12 rows on is 63, age 64, which already belongs to decade 6.
    // The decade therefore follows the year.
    expect(confirm(chart, picker, pk)).toEqual({ ...pk, dx: 6, ln: 63 });
    // Unbounded, 500 rows from offset 111 would reach decade 61; the expected 20 pins the upper
    // limit.
    expect(confirm(chart, scrollTo(openPick({ ...pk, dx: 11 }), 'right', 500), pk).dx).toBe(20);
  });
});
