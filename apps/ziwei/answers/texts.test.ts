import { describe, expect, test } from 'vitest';
import { reworded } from '../fxvoice/sentences.fixture.ts';
import { ZWDT } from './detail/index.ts';
import { ZWREADING } from './reading/index.ts';
import { ZWSH } from './sanhe-base/index.ts';
import { ZWSP } from './speak/index.ts';

/** The sentences that the tables hold; what each module does with them is tested beside it. */

const textsIn = (table: object): string[] =>
  Object.values(table).flatMap((cell: unknown) => {
    if (typeof cell === 'string') return [cell];
    return typeof cell === 'object' && cell !== null ? textsIn(cell) : [];
  });

const { FORM, SHORT, PRESS, JI_MODE, SELFJI, AUX } = ZWSH;
const phrases = textsIn(ZWDT.BY_STAR);
const verdicts = ZWSP.RULES.map(({ say }) => say);

const TABLES: Readonly<Record<string, readonly string[]>> = {
  phrases,
  verdicts,
  forms: [FORM, PRESS, JI_MODE, SELFJI, AUX].flatMap(textsIn),
  natures: textsIn(ZWREADING.NATURE),
  lives: Object.values(ZWREADING.MING).flatMap(({ t, b, ...texts }) => textsIn(texts)),
  palaces: textsIn(ZWREADING.PALACE),
};

describe.each(Object.entries(TABLES))('%s', (_, texts) => {
  test('say nothing that the common wording would change', () => {
    expect(reworded(texts)).toEqual([]);
  });

  test('repeat no run of six characters', () => {
    const seen = new Map<string, string>();
    const repeated: string[] = [];
    for (const text of texts) {
      for (const clause of text.split(/[^一-龥]+/)) {
        for (let i = 0; i + 6 <= clause.length; i++) {
          const run = clause.slice(i, i + 6);
          const first = seen.get(run);
          if (first !== undefined) repeated.push(`${run}: ${first} / ${text}`);
          seen.set(run, text);
        }
      }
    }
    expect(repeated).toEqual([]);
  });
});

test.each([
  ['phrases', phrases, 2, 17],
  ['verdicts', verdicts, 5, 14],
  ['forms', textsIn(FORM), 16, 26],
  ['short forms', textsIn(SHORT), 5, 10],
  ['pressure', textsIn(PRESS), 10, 16],
  ['under a 忌', textsIn(JI_MODE), 11, 13],
  ['under a 忌 of its own', textsIn(SELFJI), 12, 20],
  ['smaller stars', textsIn(AUX), 9, 15],
])('%s keep to their length, since the page has no more room', (_, texts, least, most) => {
  expect(texts.filter(({ length }) => length < least || length > most)).toEqual([]);
});

test('phrases and verdicts are joined by the digest, so they hold no stop', () => {
  expect([...phrases, ...verdicts].filter((text) => /[。；]/.test(text))).toEqual([]);
});

test('how a star turns continues a sentence of the course', () => {
  for (const { j } of Object.values(ZWREADING.NATURE)) expect(j).toMatch(/^(?:化忌|走弱)：[^：]{8,56}$/);
});
