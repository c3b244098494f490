/*
 * Checks the choice among store names alone: of v182 and v183, the later stays beside the current
 * v184.
 */
import { expect, test } from 'vitest';
import { outdated } from './stores.ts';

test('a new version clears away its own earlier stores but the last, and leaves others alone', () => {
  const names = ['ziwei-v182', 'ziwei-v183', 'ziwei-v184', 'Fenwick-v108', 'ziwei-notes-v1'];
  expect(outdated(names, 'ziwei-v184')).toEqual(['ziwei-v182']);
});
