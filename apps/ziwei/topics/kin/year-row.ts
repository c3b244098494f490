/** What the asked years add to somebody's row. */

import { countWord, type YearPick } from './asked-years.ts';
import type { KinRow } from './rows.ts';
import type { KinYearRecord } from './time.ts';

/**
 * The sentence to append travels with the tags, but inYears takes it out before they are spread
 * into the row.
 */
type Tagged = Pick<KinRow, 'ytag' | 'ysort'> & { add: string };

/**
 * The net weight decides: 3 from 禄 and -2 from a pressing 忌 leave 1, which reads as good. Both are
 * told only when they cancel to exactly 0, which is why untouched people must leave first.
 */
function inOneYear(row: KinRow, { up, dn, hit }: KinYearRecord, word: string): Tagged | null {
  if (!up[row.key] && !dn[row.key]) return null;
  const net = hit[row.key] ?? 0;
  if (net > 0) return { add: `${word}禄权科落到这一位身上。`, ytag: `${word} 禄权科`, ysort: 's' };
  if (net < 0) return { add: `${word}忌压到这一位身上。`, ytag: `${word} 忌`, ysort: 'z' };
  return { add: `${word}禄权科与忌同时落到这一位身上。`, ytag: `${word} 禄忌`, ysort: 'q' };
}

/**
 * Goes by years and not by weight: a single year that has both stands in both lists and makes the
 * answer mixed, even where inOneYear would pick a side.
 */
function inSeveral({ key }: KinRow, records: readonly KinYearRecord[], n: number): Tagged | null {
  const span = `这${countWord(n)}`;
  const ups = records.filter(({ up }) => up[key]).map(({ year }) => year);
  const downs = records.filter(({ dn }) => dn[key]).map(({ year }) => year);
  if (ups.length > 0 && downs.length > 0) {
    const add = `${span}年里 ${ups.join('、')} 禄权科落下，${downs.join('、')} 忌压下来。`;
    return { add, ytag: '禄忌', ysort: 'q' };
  }
  if (ups.length > 0) {
    const add =
      ups.length === n
        ? `${span}年禄权科都落到这一位身上。`
        : `${span}年里 ${ups.join('、')} 禄权科落到这一位身上。`;
    return { add, ytag: '禄权科', ysort: 's' };
  }
  if (downs.length === 0) return null;
  const add =
    downs.length === n
      ? `${span}年忌都压在这一位身上。`
      : `${span}年里 ${downs.join('、')} 忌压到这一位身上。`;
  return { add, ytag: '忌', ysort: 'z' };
}

/**
 * For a single year only the first record is read. The row comes back unchanged if nothing touches
 * the person; otherwise a copy does, with the sentence added to its line, so a second call would
 * add it twice.
 */
export function inYears(row: KinRow, records: readonly KinYearRecord[], asked: YearPick): KinRow {
  const [first] = records;
  if (!first) return row;
  const tagged = asked.mode === 'year' ? inOneYear(row, first, asked.word) : inSeveral(row, records, asked.n);
  if (!tagged) return row;
  const { add, ...tag } = tagged;
  return { ...row, ...tag, line: row.line + add };
}
