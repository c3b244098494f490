/*
 * Checks which version files count as newer, which download addresses are accepted, and how often
 * a release is announced.
 */
import { expect, test } from 'vitest';
import { RELEASE } from '../../../../release.ts';
import { memoryStore } from '../../../shared/memory-store.fixture.ts';
import { isDue, newerRelease } from './release.ts';

const installed = RELEASE.version.code;
/**
 * Derived from the running release, so the cases hold after a version change.
 */
const next = installed + 1;

test.each([
  [next, true],
  [String(next), true],
  [installed, false],
  [String(installed), false],
  ['', false],
  ['next', false],
  [undefined, false],
])('a version file with code %s announces a newer release: %s', (code, newer) => {
  expect(newerRelease({ code, name: '1.2' }) !== null).toBe(newer);
});

test('only web addresses are opened', () => {
  const info = { code: next, page: 'javascript:alert(1)', apk: 'https://example.org/a.apk' };
  expect(newerRelease(info)?.address).toBe('https://example.org/a.apk');
  // With the page refused and no `apk` to fall back on, the address is null.
  expect(newerRelease({ code: next, page: 'file:///etc/hosts' })?.address).toBeNull();
});

test('a release is announced once a day, a still newer one at once', () => {
  const store = memoryStore();
  const morning = new Date('2026-03-05T01:00:00Z');
  const due = (code: number, at: Date) => isDue(store, { code, name: '', notes: '', address: null }, at);
  // The calls share one store and run in order, so each sees what the last one wrote.
  expect([due(116, morning), due(116, morning), due(117, morning)]).toEqual([true, false, true]);
  // Only 23 hours later, but a new UTC day, which is what counts.
  expect(due(117, new Date('2026-03-06T00:00:00Z'))).toBe(true);
});
