/*
 * Follows the fortune card from its empty state through a decade and a year to the next year. The
 * choices are made on the button rows outside the card, and its heading, summary and sections must
 * follow them. What was folded or unfolded for one year is checked again after the step to the
 * next.
 */
import { expect, test } from 'vitest';
import { open, PHONE, useBrowser } from './browser.ts';

useBrowser();

test('the card waits for a choice, tells the decade and its year, and leads on to the next', async () => {
  const page = await open('./apps/ziwei/#d=1990-06-12&t=7&g=f', { reducedMotion: 'reduce' });
  const card = page.locator('[data-card=detail]');
  const sum = card.locator('#detailSum');
  await card.getByText('先在盘上点一个大限或某一年').waitFor();
  await sum.filter({ hasText: '点大限或流年' }).waitFor();

  const choose = (row: string, button: string) =>
    page
      .locator('.xbtns')
      .and(page.getByLabel(row, { exact: true }))
      .getByRole('button', { name: button })
      .click();
  await choose('大限', '35–44');
  await card.getByRole('heading', { name: '十年大运' }).waitFor();
  // With only a decade chosen there must be no section for a year yet.
  expect(await card.getByRole('heading', { name: '这一年', exact: true }).count()).toBe(0);
  await choose('流年', '2026');

  const love = card.locator('.zd-topic', { hasText: '夫妻感情' });
  await love.getByText('展开').click();
  await love.getByText('流年本层').waitFor();
  await love.getByText('收起').waitFor();
  const decade = card.locator('.yun-sec', { hasText: '十年大运' });
  await decade.getByText('收起').click();
  expect(await decade.locator('.fz-card').first().isVisible()).toBe(false);

  const next = card.getByRole('button', { name: '下一年 ›' }).first();
  await next.click();
  // Ages count the year of birth as one: 2027 − 1990 + 1 = 38.
  await card.getByText('2027 丁未 · 38 岁').waitFor();
  await sum.filter({ hasText: /岁 · .. · 2027$/ }).waitFor();
  // Another year opens the sections and closes its answers; the finger stays on the button.
  expect(await decade.locator('.fz-card').first().isVisible()).toBe(true);
  expect(await love.getAttribute('open')).toBeNull();
  await love.getByText('展开').waitFor();
  // The button is looked up afresh, so this also fails if the card was redrawn and the focus was
  // lost.
  expect(await next.evaluate((button) => button === document.activeElement)).toBe(true);
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(PHONE.width);
});
