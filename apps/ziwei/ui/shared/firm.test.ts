/*
 * Checks which sentences firm strips of hedges and which it leaves whole, through an object whose
 * number must pass unchanged.
 */
import { expect, test } from 'vitest';
import { firm } from './firm.ts';

// The text 供参考。 has four characters, and only texts longer than five are touched.
test.each([
  ['a hedge goes', '今年钱进得来，仅供参考。', '今年钱进得来。'],
  ['without a hedge nothing changes', '这件事可能慢一点，也许要等。', '这件事可能慢一点，也许要等。'],
  ['too short to be a sentence', '供参考。', '供参考。'],
  ['nothing but a hedge', '仅供参考，不当定论', '仅供参考，不当定论'],
  [
    'the year that a sentence counts for stays',
    '这一段只作当年的参考，不改常年的底子。',
    '这一段只作当年的参考，不改常年的底子。',
  ],
  ['a way to help stays whole', '身体的事以医生的检查为准。', '身体的事以医生的检查为准。'],
])('%s', (_, text, told) => expect(firm({ rows: [text], year: 2026 })).toEqual({ rows: [told], year: 2026 }));
