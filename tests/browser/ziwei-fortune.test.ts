import { expect, test } from 'vitest';
import { open, PHONE, useBrowser } from './browser.ts';

useBrowser();

test('a newcomer reads about this year at once, and about the next after one tap', async () => {
  const page = await open('./apps/ziwei/#d=1990-06-12&t=7&g=f', { reducedMotion: 'reduce' });
  const card = page.locator('[data-card=detail]');
  await card.getByRole('heading', { name: '这一年', exact: true }).waitFor();
  const sum = card.locator('#detailSum');
  await sum.filter({ hasText: /^2026$/ }).waitFor();

  const love = card.locator('.fz-card', { hasText: '夫妻感情' });
  await love.locator('summary').click();
  await love.getByText('流年本层').waitFor();

  const next = card.getByRole('button', { name: '下一年 ›' }).first();
  await next.click();
  await card.getByText('2027 丁未 · 38 岁').waitFor();
  await sum.filter({ hasText: /岁 · .. · 2027$/ }).waitFor();
  // The matter that is followed from year to year stays open, and the finger stays on the button.
  expect(await love.getAttribute('open')).not.toBeNull();
  expect(await next.evaluate((button) => button === document.activeElement)).toBe(true);
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(PHONE.width);
});
