import { expect, test } from 'vitest';
import { outdated } from './stores.ts';

test('a new version clears away its own earlier stores and leaves others alone', () => {
  const names = ['ziwei-v183', 'ziwei-v184', 'Fenwick-v108', 'ziwei-notes-v1'];
  expect(outdated(names, 'ziwei-v184')).toEqual(['ziwei-v183']);
});
