/*
 * Guards the wording of the sentence tables rather than any calculation. The nested tables are
 * flattened into plain lists, which are then checked for their number, for forbidden words and for
 * repeats. Comparing the offenders with an empty list makes a failure print the sentences at
 * fault.
 */
import { expect, test } from 'vitest';
import { repeated } from '../core/sentences.fixture.ts';
import { ZWINF } from './infer.ts';
import { JC_SELF } from './teaching/says.ts';

type Says = Readonly<Record<string, Readonly<Record<string, string>>>>;

const TEACHING = Object.values(ZWINF.JC_SAY).flatMap((blocks: Says) => Object.values(blocks));
/**
 * The self-transformation sentences are checked for words and repeats along with the rest, but
 * stand outside the count of 200.
 */
const SAYS = [...TEACHING, JC_SELF].flatMap((block) => Object.values(block));

/** Chart words, verdicts, and what nobody should be told. */
const FORBIDDEN =
  /[命兄夫财疾迁官田福]宫|官禄|财帛|疾厄|田宅|福德|四化|流年|大限|星曜|好坏|大吉|大凶|癌|死|血光|离婚|破产|注定|必定|一定会|克[夫妻父母子]/;

test('200 plain sentences on the topics, none twice', () => {
  expect(TEACHING.flatMap((block) => Object.values(block))).toHaveLength(200);
  expect(SAYS.filter((say) => FORBIDDEN.test(say))).toEqual([]);
  expect(repeated(SAYS)).toEqual([]);
});

test('48 sentences on a year, whose parts of life are named alike, so that a reading names each once', () => {
  const palaces = Object.values(ZWINF.FLOW_SAY);
  const says = palaces.flatMap((palace) => Object.values(palace));
  expect(says).toHaveLength(48);
  expect(says.filter((say) => FORBIDDEN.test(say))).toEqual([]);
  expect(repeated(says)).toEqual([]);
  // Takes the words up to 这边 or 那边 before the first comma. A sentence without such an opening
  // yields undefined, so a palace passes when its set holds one real opening.
  const openings = palaces.map(
    (palace) => new Set(Object.values(palace).map((say) => /^[^，]{2,12}[这那]边/.exec(say)?.[0])),
  );
  expect(openings.filter((opening) => opening.size !== 1 || opening.has(undefined))).toEqual([]);
});

test('what each trade lives on: a sentence of its own', () => {
  const notes = Object.values(ZWINF.INDUSTRY).map(({ note }) => note);
  expect(repeated(notes)).toEqual([]);
});
