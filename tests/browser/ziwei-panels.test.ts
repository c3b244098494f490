import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DESKTOP, open, PHONE, useBrowser } from './browser.ts';

useBrowser();

const HASH = '#d=1990-06-12&t=7&g=f';
const openTool = (options = {}) => open(`./apps/ziwei/${HASH}`, { reducedMotion: 'reduce', ...options });
const face = (page: Page) => page.frameLocator('#chart .ov-frame');
const tap = (page: Page, row: string, button: string) =>
  page
    .locator('.xbtns')
    .and(page.getByLabel(row, { exact: true }))
    .getByRole('button', { name: button })
    .click();

test('from a birth to June of next year in three taps', async () => {
  const page = await openTool();
  await face(page).locator('[data-branch="0"]').waitFor();
  await tap(page, '大限', '35–44');
  await tap(page, '流年', '2027');
  await tap(page, '流月', '5');
  expect(await page.innerText('#lnLegend')).toContain('流月 五月·午月');
  expect(await page.innerText('#btnLv')).toBe('流月 ▾');
  await expect.poll(() => face(page).locator('body').innerText()).toContain('五月');

  await page.click('#btnLv');
  await page.click('#lvPop >> text=本命');
  expect(await page.locator('.xb.on').allInnerTexts()).toEqual(['本命', '—']);
});

test('the layer menu stays while a row comes to rest', async () => {
  const page = await openTool();
  const row = page.locator('.xbtns').and(page.getByLabel('流年', { exact: true }));
  await tap(page, '大限', '35–44');
  await tap(page, '流年', '2033');
  await page.click('#btnLv');
  await row.evaluate((strip) => {
    strip.scrollLeft = 0;
    return new Promise((seen) => strip.addEventListener('scroll', () => setTimeout(seen), { once: true }));
  });
  expect(await page.isVisible('#lvPop')).toBe(true);
  await page.evaluate(() => scrollBy(0, 150));
  await page.waitForSelector('#lvPop', { state: 'hidden' });
});

test('the palace card tells of the palace tapped on the face', async () => {
  const page = await openTool();
  await page.click('#tgPalace');
  const title = page.locator('#detail h3').first();
  await title.filter({ hasText: '命宫' }).waitFor();
  await face(page).locator('[data-branch="9"]').click();
  await title.filter({ hasText: '夫妻' }).waitFor();
  await face(page).locator('[data-branch="9"]').click();
  await title.filter({ hasText: '命宫' }).waitFor();

  // The arrows of the centre bring another chart to the board; the card goes on telling of this one.
  await face(page).getByText('时↑').dispatchEvent('click');
  await face(page).locator('.cell', { hasText: '夫妻宫' }).dispatchEvent('click');
  await title.filter({ hasText: '夫妻' }).waitFor();
  expect(await face(page).locator('[aria-pressed="true"] .name').innerText()).toBe('夫妻宫');
  expect(await face(page).locator('.clock-time').innerText()).toContain('未时');
});

test('the chart face and the plain board take turns while the page is open', async () => {
  const page = await openTool();
  for (const hasFace of [false, true, false, true]) {
    await page.evaluate((value) => Object.assign(globalThis, { OV_FRAME: value }), hasFace);
    await page.fill('#name', String(hasFace));
    const shown = hasFace
      ? face(page).locator('.identity', { hasText: 'true' })
      : page.locator('#chart .cell');
    await shown.first().waitFor();
    expect(await page.locator('#chart > *').count()).toBe(1);
  }
});

test('in teaching mode a formula marks its palaces on the board', async () => {
  const page = await openTool({ viewport: DESKTOP });
  await page.addInitScript(() => {
    Object.assign(globalThis, { OV_FRAME: false });
    localStorage.setItem('zw.settings.v1', '{"teach":true}');
    localStorage.setItem('zw.fold.v4', '{"fx":false,"fly":false}');
  });
  await page.reload();
  await tap(page, '大限', '35–44');
  await page.click('#lnLegend >> text=限宫飞化');
  expect(await page.locator('.overlay .curve path[stroke-dasharray]').count()).toBeGreaterThan(0);

  await page.fill('#fxBody input[type="search"]', '买房');
  await page.locator('.fx-hit[title]').first().click();
  expect(await page.locator('.cell:is(.from, .into, .both)').count()).toBeGreaterThan(0);
  expect(await page.innerText('#fxLoc')).toContain('已定位');
  await page.keyboard.press('Escape');
  expect(await page.locator('.cell:is(.from, .into, .both)').count()).toBe(0);
});

test.each([
  ['the face', true],
  ['the plain board', false],
])('%s fits a phone, and at the largest text sizes grows and scrolls in its own box', async (_, hasFace) => {
  const page = await openTool();
  await page.addInitScript((shown) => Object.assign(window, { OV_FRAME: shown }), hasFace);
  for (const [size, growth] of [
    ['标准（100%）', 1],
    ['大（110%）', 1],
    ['更大（120%）', 1.2],
    ['特大（130%）', 1.3],
  ] as const) {
    await page.click('#btnSetting');
    await page.getByLabel('界面字号').selectOption({ label: size });
    await page.reload();
    const board = page.locator(hasFace ? '.ov-frame' : '#chartWrap');
    await expect
      .poll(async () => ((await board.boundingBox())?.width ?? 0) / PHONE.width)
      .toBeCloseTo(growth, 1);
    expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(PHONE.width);
    expect(await page.locator('.chart-scroll').evaluate((box) => box.scrollWidth > box.clientWidth)).toBe(
      growth > 1,
    );
  }
});

test('a long reading folds from anywhere in it, and its header stays in view', async () => {
  const page = await openTool();
  await page.locator('#wholelifeBody:not([aria-busy]) summary').first().waitFor();
  await page.locator('#wholelifeBody').evaluate((body) => body.scrollIntoView({ block: 'end' }));
  const toggle = page.locator('#tgWholelife');
  for (const text of ['展开', '收起']) {
    const { y = -1 } = (await toggle.boundingBox()) ?? {};
    expect(y).toBeGreaterThanOrEqual(0);
    expect(y).toBeLessThan(PHONE.height);
    await toggle.click();
    expect(await toggle.innerText()).toBe(text);
  }
});
