import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import { afterAll, afterEach, beforeAll, inject } from 'vitest';
import { findBrowser } from '../../scripts/install.mjs';

export const PHONE = { width: 360, height: 740 };
export const DESKTOP = { width: 1280, height: 900 };

let browser: Browser;

/** Call once in a test file: its pages share one browser, each in a profile of its own that goes with its test. */
export function useBrowser(): void {
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: findBrowser() ?? '' });
  });
  // A page left open would go on working and slow the next one down.
  afterEach(() => Promise.all(browser.contexts().map((context) => context.close())));
  afterAll(() => browser.close());
}

/** The tools start from the present moment, so the moment is always the same: a Monday morning in summer. */
const NOW = '2026-06-15T10:20:00+08:00';

/** Moves the page's dates alone; the browser's other clocks keep telling how it was loaded. */
function startClockAt(now: number): void {
  const { Date: RealDate } = globalThis;
  const ahead = now - RealDate.now();
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, args) =>
      args.length ? Reflect.construct(RealDate, args) : new RealDate(RealDate.now() + ahead),
    get: (target, key) => (key === 'now' ? () => RealDate.now() + ahead : Reflect.get(target, key)),
  });
}

export async function profile(options: BrowserContextOptions = {}): Promise<BrowserContext> {
  const context = await browser.newContext({
    baseURL: inject('site'),
    viewport: PHONE,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    ...options,
  });
  await context.addInitScript(startClockAt, Date.parse(NOW));
  return context;
}

/** Opens a page of the built site in a fresh profile. */
export async function open(path: string, options?: BrowserContextOptions): Promise<Page> {
  const page = await (await profile(options)).newPage();
  await page.goto(path);
  return page;
}
