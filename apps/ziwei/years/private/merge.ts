/** Topics that say the same in a year are told once, and sentences that come again over a life are marked. */

import type { DigestItem, DigestYear } from './types.ts';

/** The first row under a key stays and takes the other topics' names. */
function joined(rows: readonly DigestItem[], keyOf: (row: DigestItem) => string): DigestItem[] {
  const kept = new Map<string, DigestItem>();
  for (const row of rows) {
    const key = keyOf(row);
    const first = kept.get(key);
    if (!first) kept.set(key, row);
    else if (!first.k.includes(row.k)) kept.set(key, { ...first, k: `${first.k}／${row.k}` });
  }
  return [...kept.values()];
}

export const merge = (rows: readonly DigestItem[]): DigestItem[] =>
  joined(
    joined(rows, ({ pal }) => pal),
    ({ t }) => t.replace(/^(?:店里|读书)/, '').replaceAll('合伙人', '朋友同事'),
  );

/** What the sentence says of the year itself, without formula, ground and combination. */
const gistOf = ({ k, t }: DigestItem): string => {
  const [said = ''] = t.split(/｜教材：|；底色：/);
  return `${k}|${said.replace(/（本命[^）]*）/g, '').trim()}`;
};

const OFTEN = 4;

export function markRepeated(years: readonly DigestYear[]): DigestYear[] {
  const told = new Map<string, number[]>();
  for (const { year, rows } of years) {
    for (const row of rows) {
      const gist = gistOf(row);
      told.set(gist, [...(told.get(gist) ?? []), year]);
    }
  }
  return years.map((year) => ({
    ...year,
    rows: year.rows.map((row) => {
      const repYears = told.get(gistOf(row)) ?? [];
      return repYears.length >= OFTEN ? { ...row, repN: repYears.length, repYears } : row;
    }),
  }));
}
