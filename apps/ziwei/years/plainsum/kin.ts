/** How the people of a family get on, in one paragraph. */

import type { Chart, LayerOption } from '../../core/types.ts';
import { allPairs } from '../../flights/palhua/flights.ts';
import { plainish, readable, tidyKin, trimOutside } from './gates.ts';
import { pivotHuaLines } from './pivot.ts';

/**
 * Pairs are cut before their texts are reworded, clauses only after the unreadable ones are
 * dropped.
 */
const MOST_PAIRS = 6;
const MOST_CLAUSES = 4;

/**
 * The order matters: `plainish` turns palace names into words such as 朋友 and 工作, which
 * `trimOutside` then looks for.
 */
const plain = (text: string): string => trimOutside(plainish(text));

/** What two people do to each other, there and back. */
const kinLines = (chart: Chart, option: LayerOption | undefined) =>
  allPairs(chart, option)
    .slice(0, MOST_PAIRS)
    .map(({ pair: { a, b }, sayAB, sayBA }) => ({ a, b, ab: plain(sayAB), ba: plain(sayBA) }));

/** One sentence for each direction between two people. */
function directions(lines: ReturnType<typeof kinLines>): string[] {
  // Keyed by speaker and target in order, so each direction counts separately and the first text
  // for it wins.
  const told = new Map<string, string>();
  for (const { a, b, ab, ba } of lines) {
    if (ab && !told.has(a + b)) told.set(a + b, tidyKin(ab));
    if (ba && !told.has(b + a)) told.set(b + a, tidyKin(ba));
  }
  return [...told.values()];
}

/**
 * Both parents in one stretch come first, then the father, the mother and everyone else. Equal
 * ranks keep their order.
 */
function rankOf(text: string): number {
  if (/父亲[^；。]*母亲|母亲[^；。]*父亲/.test(text)) return 0;
  if (text.includes('父亲')) return 1;
  return text.includes('母亲') ? 2 : 3;
}

const GIVING = ['舍得', '大方', '有心'] as const;

/** The same act doesn't come twice in the same words. */
function varied(clauses: readonly string[]): string[] {
  let given = 0;
  const seen = new Set<string>();
  return clauses
    .map((clause) => {
      // Replaces one such word per clause. Four clauses with 舍得 become 舍得, 大方, 有心, 有心, since the
      // index stops at 2.
      let said = clause.replace(/舍得|大方|有心/, () => GIVING[Math.min(given++, 2)] ?? '');
      for (const word of ['想掌权', '会担心']) {
        if (!said.includes(word)) continue;
        // A later clause loses the repeated word and the comma before it; if nothing remains, the
        // filter below drops it.
        if (seen.has(word)) said = said.replace(new RegExp(`，?${word}`, 'g'), '');
        seen.add(word);
      }
      return said;
    })
    .filter((clause) => clause !== '');
}

export function familyParagraph(chart: Chart, option: LayerOption | undefined): string {
  const lines = kinLines(chart, option);
  const clauses = directions(lines)
    .sort((a, b) => rankOf(a) - rankOf(b))
    .flatMap((text) => text.split('；'));
  const told = varied(
    [...new Set(clauses)]
      .map(readable)
      .filter((clause) => clause !== '')
      .slice(0, MOST_CLAUSES),
  );
  // Asked of the lines before tidying, because `tidyKin` cuts this remark out of the clauses. It
  // is added once, at the end.
  const isUnheard = lines.some(({ ab, ba }) => (ab + ba).includes('根本不听'));
  const paragraph =
    (told.length > 0 ? `相处上，${told.join('；')}` : '家里按前面的底色相处') +
    (isUnheard ? '，只是话不太听得进去，说着说着容易争起来' : '');
  const [parents] = pivotHuaLines(chart, ['父亲与母亲之间'], 1);
  // The separate sentence on the parents is left out when a told clause already names both.
  const areTold = told.some((clause) => clause.includes('父亲') && clause.includes('母亲'));
  return `${paragraph}。${parents && !areTold ? `父母之间，${parents}。` : ''}`;
}
