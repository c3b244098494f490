/*
 * Checks both halves of the window channel: which messages are accepted and to which origin a post
 * is addressed. Plain objects stand for windows, as acceptance compares senders by identity, and
 * own origins are passed in, so no browser is needed.
 */
import { expect, test, vi } from 'vitest';
import { isFrom, send } from './channel.ts';

/**
 * One spy serves the whole module and its calls add up; the last test expects exactly two, so
 * another post through it would break that list.
 */
const frame = { postMessage: vi.fn() } as unknown as Window;
const stranger = {} as Window;
const SITE = 'https://site.example';

test.each([
  ['the expected window on the same site', frame, frame, SITE, SITE, true],
  ['another window of the same site', stranger, frame, SITE, SITE, false],
  ['the expected window, gone to another site', frame, frame, 'https://other.example', SITE, false],
  ['the expected window, gone opaque', frame, frame, 'null', SITE, false],
  ['no window to expect', null, null, SITE, SITE, false],
  ['a page from disk', frame, frame, 'null', 'null', true],
  ['a page from disk, its origin told differently', frame, frame, 'null', 'file://', true],
  ['a stranger beside a page from disk', stranger, frame, 'null', 'null', false],
])('%s', (_, source, expected, origin, own, accepted) => {
  expect(isFrom({ source, origin }, expected, own)).toBe(accepted);
});

test('a post names the own origin, and anyone only where there is no name', () => {
  send(frame, { type: 'ov-vw', vw: 680 }, SITE);
  send(frame, { type: 'ov-vw', vw: 680 }, 'null');
  expect(vi.mocked(frame.postMessage).mock.calls.map(([, target]) => target)).toEqual([SITE, '*']);
});
