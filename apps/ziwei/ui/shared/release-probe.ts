import { type DeviceStore, readText, writeText } from '../../../shared/device-store.ts';
import { lookup } from '../../core/registry.ts';

/**
 * Finds out that a newer release is online. A release is known by the name of its page cache, which stands in
 * the page-cache script; the device remembers the name that it saw last.
 */

const SEEN = 'zw.swver.v1';
const RELOADED_FOR = 'zw.sw.autoreload';

const CHINESE = {
  auto: '发现新版本 · 正在自动更新…',
  manual: '有新版本 · 点此刷新',
  busy: '正在刷新…',
};
const ENGLISH: typeof CHINESE = {
  auto: 'New version · updating…',
  manual: 'New version · tap to refresh',
  busy: 'Refreshing…',
};

export const buttonTexts = () => (lookup('ZWLANG')?.isEn() ? ENGLISH : CHINESE);

export interface ProbeWorld {
  /** The text of the page-cache script that is online now. */
  fetchScript(): Promise<string>;
  device: DeviceStore;
  tab: DeviceStore;
  /** Whether a reload would cost the user nothing: the page is in view and nothing was typed into it. */
  mayReload(): boolean;
  /** Shows the button and returns what changes its text; null when this page has shown its one button before. */
  showNewVer(auto: boolean): ((text: string) => void) | null;
  /** Fetches the new release; false when the connection broke and the old one goes on. */
  takeOver(): Promise<boolean>;
  reload(): void;
}

const cacheNameIn = (script: string): string | null => /CACHE\s*=\s*'([^']+)'/.exec(script)?.[1] ?? null;

export async function probe(world: ProbeWorld): Promise<void> {
  const name = cacheNameIn(await world.fetchScript());
  const seen = readText(world.device, SEEN);
  if (!name || name === seen) return;
  writeText(world.device, SEEN, name);
  if (!seen) return;

  const auto = world.mayReload();
  const say = world.showNewVer(auto);
  if (!auto) return;
  if (world.tab.getItem(RELOADED_FOR) === name) {
    say?.(buttonTexts().manual);
    return;
  }
  world.tab.setItem(RELOADED_FOR, name);
  const ready = await world.takeOver();
  // The user may have begun to type meanwhile.
  if (ready && world.mayReload()) world.reload();
  else say?.(buttonTexts().manual);
}
