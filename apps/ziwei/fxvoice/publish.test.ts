import { expect, test } from 'vitest';
import { publish } from './publish.ts';

test('a published module is reachable under its global name, its text functions worded', () => {
  const api = { line: () => '命权入官', plain: () => '命权入官' };
  const published = publish('ZWTEST', api, ['line']);
  expect((globalThis as unknown as { ZWTEST: typeof api }).ZWTEST).toBe(published);
  expect(published.line()).toMatch(/^【本命（天盘）】/);
  expect(published.plain()).toBe('命权入官');
  expect(api.line()).toBe('命权入官');
});
