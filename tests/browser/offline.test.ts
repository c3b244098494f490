/*
 * Cuts or drops requests in a real browser and checks that the tools still open, or say which part
 * did not load. The offline tests first wait in `cached`, since a page without a controlling
 * service worker would lose its files with the network. Tests that abort single requests set their
 * routes before the page is opened, and two of them block service workers. `boardText` reads the
 * chart inside its frame, which shows that the inner page has drawn as well.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { open, profile, useBrowser } from './browser.ts';

useBrowser();

/** Waits until the page's cache has stored its files and answers for the page. */
const cached = (page: Page) =>
  page.waitForFunction(async () => {
    await navigator.serviceWorker.ready;
    // An active worker does not yet control a page that was loaded before it, so `ready` alone is
    // too early. The controller stays null until the worker claims the page.
    return navigator.serviceWorker.controller !== null;
  });

const boardText = (page: Page) => page.frameLocator('.ov-frame').locator('#grid').innerText();

test('the Ziwei tool opens without a network after one visit, its chart face included', async () => {
  const page = await open('apps/ziwei/');
  await cached(page);
  await page.context().setOffline(true);
  // Only the bare directory was visited, yet the same page must also open with a query and by its
  // file name.
  for (const address of ['apps/ziwei/?from=home', 'apps/ziwei/index.html']) {
    await page.goto(address);
    expect(await boardText(page)).toContain('紫');
    await page.locator('#detailBody:not([aria-busy])').waitFor();
  }

  // A fetch rejects only when no response comes, so even an error status would count as answered
  // here.
  const missing = await page.evaluate(() =>
    fetch('./no-such-picture.png').then(
      () => 'answered',
      () => 'failed',
    ),
  );
  expect(missing).toBe('failed');
});

test('a network that goes away while the tool loads costs only what it lacks, and each part says so', async () => {
  const page = await (await profile({ serviceWorkers: 'block' })).newPage();
  await page.route(/(?:readings|glossary)-.*\.js/, (route) => route.abort());
  await page.route('**/ov/*', (route) => route.abort());
  await page.goto('apps/ziwei/#d=1990-05-15&t=5&n=林一');
  await page.getByText('命盘未载入，请刷新页面。').waitFor();
  await page.unroute('**/ov/*');
  // Going offline and back fires the `online` event without a reload. The chart frame's files are
  // reachable again by then, while the readings stay blocked and keep their message.
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await expect.poll(() => boardText(page)).toContain('紫');
  await page.getByText('解读模块未载入，请刷新页面。').waitFor();
  const said = (text: string) => page.locator('#toast.on', { hasText: text }).waitFor();
  await page.click('#btnSave');
  await said('已存入命例库');
  await page.click('#btnGlossary');
  await said('术语模块未载入');
  await page.keyboard.press('Escape');
  await page.click('#btnLib');
  await page.click('#btnCase');
  await said('命例模块未载入');
});

test.each([
  ['apps/ziwei/', '排盘模块未载入，请刷新页面。'],
  ['apps/hepan/', '合盘模块未载入，请刷新页面。'],
  ['apps/liuren/', '起课模块未载入，请刷新页面。'],
])('%s says so when its script is lost', async (path, line) => {
  const page = await (await profile()).newPage();
  await page.route(`**/${path}index-*.js`, (route) => route.abort());
  await page.goto(path);
  await page.getByText(line).waitFor({ timeout: 10_000 });
  await page.unroute(`**/${path}index-*.js`);
  await page.reload();
  // This wait has to come before the check below, because `isVisible` answers at once and would
  // also be false on a page still empty.
  await page.locator('select, button.primary').first().waitFor();
  expect(await page.getByText(line).isVisible()).toBe(false);
});

test('a chart face whose script was lost is loaded anew', async () => {
  const page = await (await profile({ serviceWorkers: 'block' })).newPage();
  // Only the first request is aborted, so the chart can appear only if the script is asked for a
  // second time.
  await page.route('**/ov/index-*.js', (route) => route.abort(), { times: 1 });
  await page.goto('apps/ziwei/');
  await expect.poll(() => boardText(page), { timeout: 20_000 }).toContain('紫');
});

test('the caches of the collection and of the tool live side by side', async () => {
  const page = await open('./');
  await page.evaluate(() => navigator.serviceWorker.register('./sw.js'));
  await cached(page);
  await page.goto('apps/ziwei/');
  await cached(page);
  const names = await page.evaluate(() => caches.keys());
  // The trailing digits are cut off, so `ziwei-v1` compares as `ziwei-v` and a new release does
  // not break the test.
  expect(names.map((name) => name.replace(/\d+$/, '')).sort()).toEqual(['Fenwick-v', 'ziwei-v']);

  await page.goto('./');
  await page.context().setOffline(true);
  expect(await page.evaluate(async () => (await fetch('./manifest.webmanifest?v=2')).ok)).toBe(true);
});

test('a newer release shows its button to somebody who is typing, and reloads only when told to', async () => {
  const page = await open('apps/ziwei/');
  await cached(page);
  await page.waitForFunction(() => localStorage.getItem('zw.swver.v1'));
  // The page must have stored its own version first, or it could overwrite this older one.
  await page.evaluate(() => localStorage.setItem('zw.swver.v1', 'ziwei-v1'));
  await page.getByLabel('姓名').fill('林一');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  const button = page.getByRole('button', { name: '有新版本 · 点此刷新' });
  await button.waitFor();
  // The wait for the load starts before the click, so a fast reload is not missed.
  await Promise.all([page.waitForEvent('load'), button.click()]);
});
