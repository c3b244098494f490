import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import { afterAll, beforeAll, inject } from 'vitest';
import { findBrowser } from '../../scripts/install.mjs';

export const PHONE = { width: 360, height: 740 };
export const DESKTOP = { width: 1280, height: 900 };

let browser: Browser;

/** Call once in a test file: its pages share one browser, each in a profile of its own. */
export function useBrowser(): void {
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: findBrowser() ?? '' });
  });
  afterAll(() => browser.close());
}

export const profile = (options: BrowserContextOptions = {}): Promise<BrowserContext> =>
  browser.newContext({
    baseURL: inject('site'),
    viewport: PHONE,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    ...options,
  });

/** Opens a page of the built site in a fresh profile. */
export async function open(path: string, options?: BrowserContextOptions): Promise<Page> {
  const page = await (await profile(options)).newPage();
  await page.goto(path);
  return page;
}
