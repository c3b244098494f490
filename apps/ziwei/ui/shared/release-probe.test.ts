/*
 * Runs probe against a made-up device, tab and network and compares what it did, in order. world
 * supplies the plain case, in which probe should move to the new release, and a test overrides
 * just the parts it is about. The callbacks write to one log, and the whole log is compared, so an
 * extra step fails a test as surely as a missing one, and an empty list means that probe did
 * nothing visible.
 */
import { expect, test } from 'vitest';
import { memoryStore } from '../../../shared/memory-store.fixture.ts';
import { buttonTexts, type ProbeWorld, probe } from './release-probe.ts';

const TXT = buttonTexts();

/**
 * Throws as a browser's storage does when its quota is used up.
 */
const full = () => {
  throw new Error('no room');
};

/** A device that saw v1 last, while v2 is online. */
function world(changes: Partial<ProbeWorld> = {}) {
  const log: string[] = [];
  const value: ProbeWorld = {
    fetchScript: async () => "const CACHE = 'ziwei-v2';",
    device: memoryStore({ 'zw.swver.v1': 'ziwei-v1' }),
    tab: memoryStore(),
    mayReload: () => true,
    // Returns a setter like the real one, so a later change of the label is logged as well as the
    // first text.
    showNewVer: (auto) => {
      log.push(auto ? TXT.auto : TXT.manual);
      return (text) => void log.push(text);
    },
    takeOver: async () => {
      log.push('took over');
      return true;
    },
    reload: () => void log.push('reloaded'),
    ...changes,
  };
  return { value, log };
}

test.each<[string, Partial<ProbeWorld>, string[]]>([
  ['an untouched page in view moves to the new release by itself', {}, [TXT.auto, 'took over', 'reloaded']],
  ['a page with typed text waits for the user', { mayReload: () => false }, [TXT.manual]],
  ['the first look on a device only learns the name', { device: memoryStore() }, []],
  ['nothing happens while the release is the same', { fetchScript: async () => "CACHE='ziwei-v1'" }, []],
  ['a script without a name says nothing', { fetchScript: async () => '<html>' }, []],
  [
    'a connection that breaks on the way leaves the reload to the user',
    { takeOver: async () => false },
    [TXT.auto, TXT.manual],
  ],
  [
    'a tab reloads itself once for a release',
    { tab: memoryStore({ 'zw.sw.autoreload': 'ziwei-v2' }) },
    [TXT.auto, TXT.manual],
  ],
  [
    'a device without room to remember the release still moves to it',
    { device: { ...memoryStore({ 'zw.swver.v1': 'ziwei-v1' }), setItem: full } },
    [TXT.auto, 'took over', 'reloaded'],
  ],
])('%s', async (_, changes, expected) => {
  const { value, log } = world(changes);
  await probe(value);
  expect(log).toEqual(expected);
});

test('text typed while the new release is fetched is not lost', async () => {
  let typed = false;
  const { value, log } = world({
    // The answer turns from true to false while takeOver runs. The log ends with the manual text
    // and has no reload, which shows that probe asks again after the wait instead of relying on
    // its first answer.
    mayReload: () => !typed,
    takeOver: async () => {
      typed = true;
      return true;
    },
  });
  await probe(value);
  expect(log).toEqual([TXT.auto, TXT.manual]);
});
