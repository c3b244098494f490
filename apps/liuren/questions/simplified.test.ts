/*
 * Checks that the words sought in questions can be met in traditional text: a pool of Big5
 * characters is converted by simplified, and each Han character of the word lists must turn up in
 * the result.
 */
import { expect, test } from 'vitest';
import { HARMLESS, ROWS, SLIPS, WORDS } from '../help/words.ts';
import { ASKS } from './asks.ts';
import { simplified } from './simplified.ts';

/** The characters of traditional texts: those of the Big5 character set. */
function traditional(): string {
  const bytes: number[] = [];
  for (let lead = 0xa4; lead <= 0xf9; lead++) {
    // Trail bytes 0x7f to 0xa0 are not used by Big5.
    for (let trail = 0x40; trail <= 0xfe; trail++) if (trail < 0x7f || trail > 0xa0) bytes.push(lead, trail);
  }
  // Unassigned pairs decode to a replacement character, which does no harm, as just Han characters
  // are looked up.
  return new TextDecoder('big5').decode(new Uint8Array(bytes));
}

test('every word looked for in a question is found in a traditional one, too', () => {
  const sources = [ASKS.map(({ kw }) => kw), WORDS, ROWS, HARMLESS, SLIPS.map(([, meant]) => meant)];
  const sought = [...new Set(JSON.stringify(sources).match(/\p{Script=Han}/gu))];
  const reached = new Set(simplified(traditional()));
  // A sought character that simplified itself would change fails as well: the converted question
  // could no longer contain it.
  expect(sought.filter((char) => !reached.has(char) || simplified(char) !== char)).toEqual([]);
});
