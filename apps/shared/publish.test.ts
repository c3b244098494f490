/*
 * The returned api lends only its type; the call itself goes through globalThis.
 */
import { expect, test } from 'vitest';
import { publish } from './publish.ts';

test('a published module is reachable under its global name', () => {
  const api = publish('ZWTEST', { answer: () => 42 });
  expect((globalThis as unknown as { ZWTEST: typeof api }).ZWTEST.answer()).toBe(42);
});
