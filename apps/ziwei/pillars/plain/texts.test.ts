import { expect, test } from 'vitest';
import { COPY, FLAT_COPY } from './texts.ts';

const said = [
  ...Object.values(COPY).flatMap((set) => Object.values(set)),
  ...Object.values(FLAT_COPY),
].flatMap(({ t, r }) => [t, r]);

/** Craft terms, and the hedges that the cards cut away later. */
const FORBIDDEN = /[禄权科忌宫]|四化|大运|流年|十神|命盘|命局|日主|喜用|参考|定论|断定|娱乐|为准/;

test('verdicts are free of craft terms', () =>
  expect(said.filter((text) => FORBIDDEN.test(text))).toEqual([]));
