/*
 * Reads one birth's life cards from the decades down to the months, then narrows them to a range
 * of ages. The cards fill in after the page opens, so the test waits until none is marked busy.
 */
import { expect, test } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();

const BODIES = ['#plainsumBody', '#wholelifeBody', '#bigEventBody'];

test('a life can be read from its decades to a single month', async () => {
  const page = await open('./apps/ziwei/#d=1990-06-12&t=7&g=f');
  for (const body of BODIES) await page.locator(`${body}:not([aria-busy])`).waitFor();

  const life = page.locator('#wholelifeBody');
  const now = life.locator('.wl-year.hot');
  expect(await now.locator('.wl-th').first().innerText()).toContain('容易应验：');
  const decade = life.locator('.wl-dec', { hasText: '45–54 岁 · 大限' });
  // The child selectors matter, because the years inside a decade have folds of their own.
  await decade.locator('> summary > .wl-fold').click();
  expect(await decade.locator('> summary > .wl-fold').innerText()).toBe('收起');
  const year = decade.locator('.wl-year', { hasText: '2040 年' });
  await year.locator('> summary').click();
  expect(await year.locator('.wl-th[open]').count()).toBeGreaterThan(7);
  await decade.locator('> summary > .wl-fold').click();
  await decade.locator('> summary > .wl-fold').click();
  // Folding and unfolding must not add the ten years a second time.
  expect(await decade.locator('.wl-year').count()).toBe(10);

  await page.fill('#wlFrom', '20');
  await page.fill('#wlTo', '30');
  await page.click('#wlRun');
  // Both ends count, so ages 20 to 30 make 11 years. They touch two decades, 15–24 and 25–34.
  await page.locator('#wholelifeSum', { hasText: /^11 年 · / }).waitFor();
  expect(await life.locator('.wl-dec').count()).toBe(2);

  expect(await page.locator('#bigEventBody .be-row').count()).toBeGreaterThan(0);
  expect(await page.evaluate(() => document.documentElement.scrollWidth <= innerWidth)).toBe(true);
});
