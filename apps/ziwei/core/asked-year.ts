/** The year that a question names. */

export interface AskYear {
  year: number;
  /** How the year was taken, for the person who asked. */
  how: string;
}

const RELATIVE: readonly [words: RegExp, years: number, how: string][] = [
  [/后年/, 2, '按后年算'],
  [/明年|来年|下一年/, 1, '按明年算'],
  [/去年|上年/, -1, '按去年算'],
  [/今年|本年|这年|这次|眼下|当前/, 0, '按今年算'],
];

/** A written year wins over words such as 明年, which count from the year on the page. */
function namedYear(question: string, base: number): AskYear | null {
  const written = /20\d\d/.exec(question)?.[0];
  if (written) return { year: Number(written), how: `问的是 ${written} 年` };
  const [, years, how] = RELATIVE.find(([words]) => words.test(question)) ?? [];
  return years === undefined || how === undefined ? null : { year: base + years, how };
}

/** Without a named year, the one on the page. */
export const examYear = (question: string | null | undefined, base: number): AskYear =>
  namedYear(question ?? '', base) ?? { year: base, how: '没写年份，按当前流年算' };
