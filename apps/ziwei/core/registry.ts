/**
 * What is looked up at each call and may be absent: modules that a page can do without, and hooks that the
 * page's surroundings set. A module that is needed to load is imported instead. A module announces itself
 * here from its own file, so that this one depends on none.
 */
export interface Optional {
  /** Exactly false draws the chart in the page itself instead of its face. */
  OV_FRAME: boolean;
  /** Present only inside the Android app shell. */
  ZWNative: object;
  /** Says which language the button for a new version speaks; it is Chinese without. */
  ZWLANG: { isEn(): boolean };
  /** When the single-file build was made. */
  __ZW_BUILD__: string;
  /** The chart face's page, which the single-file build carries as text. */
  __ZW_FACE__: string;
}

export const lookup = <Name extends keyof Optional>(name: Name): Optional[Name] | undefined =>
  (globalThis as Partial<Optional>)[name];
