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

const { FORM, PRESS, JI_MODE, SELFJI, AUX } = ZWSH;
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
});

test('phrases and verdicts are joined by the digest, so they hold no stop', () => {
  expect([...phrases, ...verdicts].filter((text) => /[。；]/.test(text))).toEqual([]);
});

test('how a star turns continues a sentence of the course', () => {
  for (const { j } of Object.values(ZWREADING.NATURE)) expect(j).toMatch(/^(?:化忌|走弱)：[^：]{8,56}$/);
});
