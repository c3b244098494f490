/*
 * Flattens the listed sentence tables into one list and checks the wording itself: no forbidden
 * term, no closing 。 or ；, and 144 event sentences that open with 你会. A further table is covered
 * only once it is added to `all`.
 */
import { expect, test } from 'vitest';
import { THEME_ACTION } from './texts/actions.ts';
import { BE_ALT, BE_EVENT, BE_MORE } from './texts/events.ts';
import { GEN } from './texts/general.ts';
import { HUA } from './texts/landings.ts';
import { KID_HUA } from './texts/pupil-landings.ts';
import { SPILL } from './texts/spill.ts';
import { SRC_YOU, TO_YOU } from './texts/to-you.ts';

/** All sentences of a table, however deep. */
const textsOf = (table: unknown): string[] =>
  typeof table === 'string' ? [table] : Object.values(table as object).flatMap(textsOf);

const all = [THEME_ACTION, SPILL, SRC_YOU, TO_YOU, HUA, KID_HUA, GEN, BE_EVENT, BE_ALT, BE_MORE].flatMap(
  textsOf,
);

/** What the cards replace, words of the craft, and what nobody should be told. */
const FORBIDDEN =
  /被推开|耗损|冲到|顶着做|扯不清|握得住但辛苦|好处往这边来|有人提携|撞到|四化|流年|大限|本命|[禄权忌]|宫|癌|死|血光/;

test('the sentences are plain, and no card cuts or rewords them', () => {
  // Keeps the offenders and compares them with an empty list, so a failure prints the sentences to
  // change. A closing 。 is refused because verdictOf adds its own after each sentence.
  expect(all.filter((text) => FORBIDDEN.test(text) || /[。；]$/.test(text))).toEqual([]);
});

test('every event is said to the person', () => {
  expect(textsOf(BE_EVENT)).toHaveLength(144);
  expect(textsOf(BE_EVENT).filter((text) => !text.startsWith('你会'))).toEqual([]);
});
