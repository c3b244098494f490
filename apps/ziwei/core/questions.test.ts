/*
 * Pins down which wordings the question patterns take and refuse, and which year a question is
 * answered for.
 */
import { describe, expect, test } from 'vitest';
import { askedYear, FAMILY_BIZ_Q, isExamQ, PEACH_STRONG, YEAR_Q } from './questions.ts';

test.each([
  ['这次考研能上岸吗', true],
  ['几月去考驾照', true],
  ['备考顺不顺', true],
  ['学历能读到几年级', false],
  ['考了什么学历', false],
])('exam question: %s', (question, isExam) => expect(isExamQ(question)).toBe(isExam));

test('questions that name a year, and questions about attraction', () => {
  expect(['2027年能不能换工作', '明年财运', '十年后怎么样'].map((q) => YEAR_Q.test(q))).toEqual([
    true,
    true,
    false,
  ]);
  expect(PEACH_STRONG.test('今年能脱单吗')).toBe(true);
});

describe('a family business', () => {
  test.each(['家里是做生意的吗', '父母做生意吗', '家里开店吗', '家底怎么样'])('%s', (q) =>
    expect(FAMILY_BIZ_Q.test(q)).toBe(true),
  );
  // The lookahead after 家里开 rules out 开销, and 我 breaks the run that would join 家里 to 生意.
  test.each(['家里开销大', '家里人反对我做生意'])('not asked by: %s', (q) =>
    expect(FAMILY_BIZ_Q.test(q)).toBe(false),
  );
});

// With 2026 on the page, a written 2030 beats 明年; 后年 is looked for before 明年, which gives 2026 + 2
// = 2028.
test.each([
  ['明年，也就是2030年', 2030, '问的是 2030 年'],
  ['明年还是后年', 2028, '按后年算'],
  ['来年顺吗', 2027, '按明年算'],
  ['去年的事', 2025, '按去年算'],
  ['这次能行吗', 2026, '按今年算'],
  ['财运', 2026, '没写年份，按当前流年算'],
])('%s', (question, year, how) => expect(askedYear(question, 2026)).toEqual({ year, how }));
