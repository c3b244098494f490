/*
 * Checks the device's anonymous id and its memory of answered cards against a store in memory.
 */
import { expect, test } from 'vitest';
import { memoryStore } from '../../../../shared/memory-store.fixture.ts';
import { anonId, markAnswered, thanks } from './report.ts';

test('a device keeps one anonymous id, and replaces one that is none', () => {
  // Byte 10 is the single hex digit a, so the expected 0a shows the padding.
  const bytes = (count: number) => new Uint8Array(count).fill(10);
  const store = memoryStore({ 'zw.fb.anon.v1': 'abc' });
  const id = anonId(store, bytes);
  expect(id).toBe('0a'.repeat(12));
  expect(anonId(store, () => new Uint8Array(12))).toBe(id);
});

test('a card that was answered says thanks', () => {
  // The stored word is no known verdict, so the line falls back to general thanks.
  const store = memoryStore({ 'zw.fb.done.v1': '{"问事":"later"}' });
  markAnswered(store, '验盘', 'unsure');
  expect(thanks(store, '验盘')).toBe('✓ 已反馈（说不清），谢谢你');
  expect(thanks(store, '问事')).toBe('✓ 已反馈（谢谢），谢谢你');
  expect(thanks(store, '大事卡')).toBeNull();
});
