import type { ZWB } from './bazi/index.ts';
import type { ZW } from './engine/index.ts';

/**
 * What is looked up at each call and may be absent: modules that a page can do without, and hooks that the
 * page's surroundings set. A module that is needed to load is imported instead.
 */
export interface Optional {
  ZW: typeof ZW;
  ZWB: typeof ZWB;
  /** Present only inside the Android app shell. */
  ZWNative: object;
}

export const lookup = <Name extends keyof Optional>(name: Name): Optional[Name] | undefined =>
  (globalThis as Partial<Optional>)[name];
