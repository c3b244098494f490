import { simplified } from './simplified.ts';

/** The characters of traditional texts: those of the Big5 character set. */
function traditional(): string {
  const bytes: number[] = [];
  for (let lead = 0xa4; lead <= 0xf9; lead++) {
    for (let trail = 0x40; trail <= 0xfe; trail++) if (trail < 0x7f || trail > 0xa0) bytes.push(lead, trail);
  }
  return new TextDecoder('big5').decode(new Uint8Array(bytes));
}

/** The characters of words looked for in questions that a question in traditional script would miss. */
export function missedInTraditional(words: unknown): string[] {
  const sought = [...new Set(JSON.stringify(words).match(/\p{Script=Han}/gu))];
  const reached = new Set(simplified(traditional()));
  return sought.filter((char) => !reached.has(char) || simplified(char) !== char);
}
