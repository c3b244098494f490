/*
 * Guards the form of texts that are later built into longer sentences, where a stop or a second
 * colon would break the joined line.
 */
import { expect, test } from 'vitest';
import { ZWDT } from './detail/index.ts';
import { ZWREADING } from './reading/index.ts';
import { ZWSP } from './speak/index.ts';

/** What the readings that join these sentences count on. */

const phrases = Object.values(ZWDT.BY_STAR).flatMap((stars) => Object.values(stars).flatMap(Object.values));
const verdicts = ZWSP.RULES.map(({ say }) => say);

test('phrases and verdicts are joined by the digest, so they hold no stop', () => {
  expect([...phrases, ...verdicts].filter((text) => /[。；]/.test(text))).toEqual([]);
});

test('how a star turns continues a sentence of the course', () => {
  // After the opening word and its colon, no further colon may follow.
  for (const { j } of Object.values(ZWREADING.NATURE)) expect(j).toMatch(/^(?:化忌|走弱)：[^：]+$/);
});
