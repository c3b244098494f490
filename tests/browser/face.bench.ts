/*
 * Times 120 clicks run inside the page in one call, ten rounds over the twelve branches, without
 * driver traffic between taps.
 */
import type { Page } from 'playwright-core';
import { beforeAll, bench } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();
let page: Page;
beforeAll(async () => {
  page = await open('./apps/ziwei/ov/index.html');
});

bench('120 taps on palaces of the chart face', () =>
  page.evaluate(() => {
    for (let i = 0; i < 120; i++) document.querySelector<HTMLElement>(`[data-branch="${i % 12}"]`)?.click();
  }),
);
