import { expect, test } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();

const BODIES = ['#plainsumBody', '#wholelifeBody', '#bigEventBody'];

test('a life can be read from its outline to a single month', async () => {
  const page = await open('./apps/ziwei/#d=1990-06-12&t=7&g=f');
  for (const body of BODIES) await page.locator(`${body}:not([aria-busy])`).waitFor();

  const life = page.locator('#wholelifeBody');
  await life.getByText('2026 年').click();
  await life.locator('.wl-year[open] .wl-th summary').first().click();
  expect(await life.locator('.wl-th[open]').innerText()).toContain('容易应验：');
  await life.getByText('45–54 岁').click();
  await life.getByText('2040 年').click();
  expect(await life.locator('.wl-year[open] .wl-th').count()).toBeGreaterThan(8);

  await page.fill('#wlFrom', '20');
  await page.fill('#wlTo', '30');
  await page.click('#wlRun');
  await page.locator('#wholelifeSum', { hasText: /^20 到 30 岁/ }).waitFor();
  expect(await life.locator('.wl-dec').count()).toBe(2);

  const events = page.locator('#bigEventBody details');
  expect(await events.locator(':scope[open] li').count()).toBeGreaterThan(0);
  expect(await page.evaluate(() => document.documentElement.scrollWidth <= innerWidth)).toBe(true);
});

test('what somebody opened stays open until the birth changes', async () => {
  const page = await open('./apps/ziwei/#d=1990-06-12&t=7&g=f');
  const decade = page.locator('#wholelifeBody:not([aria-busy]) .wl-dec').first();
  await decade.locator('summary').first().click();
  await page.click('#btnCast');
  await decade.and(page.locator('[open]')).waitFor();
  await page.getByLabel('下一时').click();
  await decade.and(page.locator(':not([open])')).waitFor();
});
