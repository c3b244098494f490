import { expect, test } from 'vitest';
import { TABLES } from './rules/index.ts';

test('the rule base is whole: tables, rules, clauses and grades', () => {
  const rows = TABLES.flatMap((table) => table.rows);
  const graded = (w: string) => rows.filter((row) => row.w === w).length;
  expect([TABLES.length, rows.length, rows.flatMap((row) => row.r).length]).toEqual([40, 602, 659]);
  expect([graded('吉'), graded('凶'), graded('象')]).toEqual([101, 215, 286]);
  expect(
    Object.fromEntries([1, 2, 3].map((n) => [n, rows.filter((row) => row.r.length === n).length])),
  ).toEqual({
    1: 547,
    2: 53,
    3: 2,
  });
});
