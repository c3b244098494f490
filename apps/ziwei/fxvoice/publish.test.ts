/*
 * Publishes a module of two functions: the returned object keeps its texts, while on the global
 * only the named line is reworded.
 */
import { expect, test } from 'vitest';
import { publish } from './publish.ts';

test('only callers of the global get the common wording', () => {
  const api = { line: () => '命权入官', plain: () => '命权入官' };
  expect(publish('ZWTEST', api, ['line']).line()).toBe('命权入官');
  const { ZWTEST } = globalThis as unknown as { ZWTEST: typeof api };
  expect(ZWTEST.line()).toMatch(/^【本命（天盘）】/);
  expect(ZWTEST.plain()).toBe('命权入官');
});
