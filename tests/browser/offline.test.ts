import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();

/** Waits until the page's cache has stored its files and answers for the page. */
const cached = (page: Page) =>
  page.waitForFunction(async () => {
    await navigator.serviceWorker.ready;
    return navigator.serviceWorker.controller !== null;
  });

const boardText = (page: Page) => page.frameLocator('.ov-frame').locator('#grid').innerText();

test('the Ziwei tool opens without a network after one visit, its chart face included', async () => {
  const page = await open('apps/ziwei/');
  await cached(page);
  await page.context().setOffline(true);
  await page.goto('apps/ziwei/?from=home');
  expect(await boardText(page)).toContain('紫');

  const missing = await page.evaluate(() =>
    fetch('./no-such-picture.png').then(
      () => 'answered',
      () => 'failed',
    ),
  );
  expect(missing).toBe('failed');
});

test('the caches of the collection and of the tool live side by side', async () => {
  const page = await open('./');
  await page.evaluate(() => navigator.serviceWorker.register('./sw.js'));
  await cached(page);
  await page.goto('apps/ziwei/');
  await cached(page);
  const names = await page.evaluate(() => caches.keys());
  expect(names.map((name) => name.replace(/\d+$/, '')).sort()).toEqual(['Fenwick-v', 'ziwei-v']);

  await page.goto('./');
  await page.context().setOffline(true);
  expect(await page.evaluate(async () => (await fetch('./manifest.webmanifest?v=2')).ok)).toBe(true);
});

test('a newer release shows its button to somebody who is typing, and reloads only when told to', async () => {
  const page = await open('apps/ziwei/');
  await cached(page);
  await page.waitForFunction(() => localStorage.getItem('zw.swver.v1'));
  await page.evaluate(() => localStorage.setItem('zw.swver.v1', 'ziwei-v1'));
  await page.getByLabel('姓名').fill('林一');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  const button = page.getByRole('button', { name: '有新版本 · 点此刷新' });
  await button.waitFor();
  await Promise.all([page.waitForEvent('load'), button.click()]);
});
