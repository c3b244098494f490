/*
 * Checks the written texts of the rotation, of the birth transformations and of the reasons behind
 * each basis. Terms found in the texts are run through ZWZ.calcRel, so that prose and palace
 * arithmetic cannot drift apart.
 */
import { describe, expect, test } from 'vitest';
import { repeated } from '../../core/sentences.fixture.ts';
import type { Hua } from '../../core/types.ts';
import { BHUA } from './birth-texts.ts';
import { ZWZ } from './index.ts';
import { ROTATION_ROWS } from './rotation-rows.ts';

/**
 * Needs at least one 之, so a lone role character in the prose is not taken for a term.
 */
const TERM = /[命兄夫子财疾迁奴官田福父](?:之[命兄夫子财疾迁奴官田福父])+/g;

describe('meanings of the rotation terms', () => {
  const senses = ROTATION_ROWS.map(([, , sense]) => sense);

  test('terms land where their row stands', () =>
    expect(ROTATION_ROWS.filter(([landing, rel]) => ZWZ.calcRel(rel) !== landing)).toEqual([]));

  test('readers can cut the examples off', () =>
    expect(
      ROTATION_ROWS.filter(([, , sense, src]) => sense.startsWith('飞化例：') !== (src === '例')),
    ).toEqual([]));

  // Meanings are compared part by part, as a repeat may hide inside a longer row.
  test('no two alike', () => expect(repeated(senses.flatMap((sense) => sense.split('；')))).toEqual([]));
});

test('birth transformations: one sentence each, 忌 naming the palace it clashes with', () => {
  const rows = Object.values(BHUA);
  const texts = rows.flatMap((byType: Record<Hua, string>) => Object.values(byType));
  expect(texts.filter((text) => !/^[一-龥，、；]+。$/.test(text))).toEqual([]);
  expect(repeated(texts)).toEqual([]);
  // 宫 goes only after two characters: 兄弟宫 becomes 兄弟, but 命宫 stays whole.
  const opposite = (i: number) => ZWZ.roleName(i + 6).replace(/(?<=..)宫/, '');
  // The position of a row serves as its palace index, so BHUA has to keep the order of the
  // palaces.
  expect(rows.filter(({ 忌 }, i) => !忌.includes(`冲${opposite(i)}，`))).toEqual([]);
});

test('reasons name only terms that arrive at the palaces they explain', () => {
  const reasons = [
    ...ZWZ.lookupAll().map(({ note, idx }) => ({ text: note, palaces: [idx] })),
    ...Object.keys(ZWZ.ZBASIS)
      .map(ZWZ.basisOf)
      .map((t) => ({ text: t?.why ?? '', palaces: [t?.idx, t?.secondIdx] })),
  ];
  const astray = ({ text, palaces }: (typeof reasons)[number]) =>
    (text.match(TERM) ?? []).filter((term) => !palaces.includes(ZWZ.calcRel(term) ?? -1));
  expect(reasons.flatMap(astray)).toEqual([]);
  // A reason without a term would pass the check above with nothing to test, so each must hold
  // one.
  expect(reasons.filter(({ text }) => !text.match(TERM) || !text.endsWith('。'))).toEqual([]);
  expect(repeated(reasons.map(({ text }) => text))).toEqual([]);
});
