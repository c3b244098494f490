import { expect, test } from 'vitest';
import { repeated, reworded } from '../../fxvoice/sentences.fixture.ts';
import { COPY, type Copy, FLAT_COPY } from './texts.ts';

const pairs: Copy[] = [
  ...Object.values(COPY).flatMap((set) => Object.values(set)),
  ...Object.values(FLAT_COPY),
];

/** Craft terms, fate, and the hedges that the cards cut away later. */
const FORBIDDEN =
  /[禄权科忌宫]|四化|大运|流年|十神|命盘|命局|日主|喜用|一定|必定|注定|离婚|破产|绝症|参考|定论|断定|娱乐|为准/;

test('every verdict is a sentence that reads well for a year and for ten', () => {
  const faulty = pairs.filter(({ t, r }) => {
    const sentences = /^[^。]{6,30}。$/.test(t) && /^[^。]{6,60}。$/.test(r);
    return !sentences || FORBIDDEN.test(t + r);
  });
  expect(faulty).toEqual([]);
});

test('no two say the same, and the wording of formulas leaves them alone', () => {
  const said = pairs.flatMap(({ t, r }) => [t, r]);
  expect(repeated(said)).toEqual([]);
  expect(reworded(said)).toEqual([]);
});
