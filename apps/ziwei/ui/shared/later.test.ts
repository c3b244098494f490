/*
 * Checks that the queue outlives an exception: the first task throws, and the second must still
 * run exactly once.
 */
import { expect, test, vi } from 'vitest';
import { later } from './later.ts';

test('a task that fails leaves the others their turn', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const done = vi.fn();
  const isSeen = () => true;
  later('failing', {
    isSeen,
    work() {
      throw new Error('no');
    },
  });
  later('next', { isSeen, work: done });
  await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
});
