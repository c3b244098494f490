/** The year, or the years, in which a question asks about people. Without any it asks about a lifetime. */

interface OneYear {
  mode: 'year';
  years: [number];
  word: string;
}
interface SeveralYears {
  mode: 'range';
  years: number[];
  n: number;
  word: string;
}
export type YearPick = OneYear | SeveralYears;

const COUNTS = { 一: 1, 二: 2, 两: 2, 三: 3, 四: 4, 五: 5 } as const;
const COUNT_WORD = ['', '一', '两', '三', '四', '五'];
/**
 * Stands in for a span with no number, or with 几.
 */
const A_FEW = 3;

/** 前年 is no span. */
const SPAN = /(?:近|未来|接下来|往后|这|过)\s*([\d一二两三四五几]?)\s*年|前\s*([\d一二两三四五几])\s*年/;

/** 大后年 before 后年: the first that the question holds. */
const RELATIVE: readonly [word: RegExp, years: number][] = [
  [/大后年/, 3],
  [/大前年/, -3],
  [/后年/, 2],
  [/前年/, -2],
  [/明年|翌年|来年/, 1],
  [/去年|上一年/, -1],
  [/今年|本年|当年/, 0],
];
const NOW = /最近|近期|眼下|当下|这段时间/;

const oneYear = (year: number, word: string): OneYear => ({ mode: 'year', years: [year], word });

/**
 * Digits go first: an empty string gives 0 and 三 gives NaN, both falsy, so the table is tried next
 * and then A_FEW. A written 0 also ends as 3.
 */
const countOf = (written = ''): number => Number(written) || COUNTS[written as keyof typeof COUNTS] || A_FEW;

export const countWord = (n: number): string => COUNT_WORD[n] ?? String(n);

export function pickYear(q: string, base: number | null | undefined): YearPick | null {
  // Relative words mean nothing without a base year, so even a question with a written year gets
  // null.
  if (!base) return null;
  const written = /20\d\d/.exec(q)?.[0];
  if (written) return oneYear(Number(written), `${written} 年`);

  const span = SPAN.exec(q);
  if (span) {
    const [, coming, past] = span;
    const n = countOf(past ?? coming);
    // With base 2026, 未来三年 gives 2026 to 2028, while 前三年 gives 2023 to 2025 and leaves the base
    // year out.
    const years = Array.from({ length: n }, (_, i) => base + i - (past ? n : 0));
    return { mode: 'range', years, n, word: `${past ? '前' : '这'} ${n} 年` };
  }
  // Spans were tried before this, and the first pattern that matches wins, so the order of
  // RELATIVE decides.
  for (const [words, years] of RELATIVE) {
    const word = words.exec(q)?.[0];
    if (word) return oneYear(base + years, word);
  }
  return NOW.test(q) ? oneYear(base, '今年') : null;
}
