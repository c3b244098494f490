/*
 * Checks the scale, shift and height of the page area for rooms of different widths, embedded and
 * alone.
 */
import { expect, test } from 'vitest';
import { fitBoard } from './fit.ts';

test.each([
  ['embedded', { embedded: true, width: 688, usable: 0 }, { scale: 1, shift: 4, top: 0, height: 566 }],
  [
    'embedded, less room than the frame',
    { embedded: true, width: 700, usable: 348 },
    { scale: 0.5, height: 283 },
  ],
  ['embedded, a room wider than the frame', { embedded: true, width: 348, usable: 700 }, { scale: 0.5 }],
  [
    'embedded and very wide',
    { embedded: true, width: 1300, usable: 0 },
    { scale: 1.35, shift: expect.closeTo(191) },
  ],
  ['alone on a phone', { embedded: false, width: 348, usable: 0 }, { scale: 0.5, height: 357 }],
  ['alone and wide', { embedded: false, width: 1000, usable: 0 }, { scale: 1, shift: 160, height: 746 }],
])('%s', (_, room, expected) => {
  // Matches partially, so a row lists just the values it is about. At 1300 the scale stops at
  // 1.35: 680 becomes 918, leaving 191 on each side.
  expect(fitBoard(room)).toMatchObject(expected);
});
