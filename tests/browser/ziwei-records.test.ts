import { readFile } from 'node:fs/promises';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { open, profile, useBrowser } from './browser.ts';

useBrowser();

/** 林知夏, born in Chengdu on a summer morning when clocks ran an hour ahead. */
const BIRTH = '#d=1990-05-15&t=5&g=f&n=林知夏';

async function openTool(hash = '', options?: BrowserContextOptions): Promise<Page> {
  const page = await open(`./apps/ziwei/${hash}`, { reducedMotion: 'reduce', ...options });
  page.on('dialog', (dialog) => dialog.accept());
  return page;
}

const toast = (page: Page) => page.locator('#toast.on').innerText();
const names = (page: Page, list: 'hist' | 'lib') => page.locator(`#${list}List b`).allInnerTexts();
const address = (page: Page) => page.evaluate(() => decodeURIComponent(location.hash));

async function pickCity(page: Page, typed: string): Promise<void> {
  await page.fill('#citySearch', typed);
  await page.press('#citySearch', 'ArrowDown');
  await page.press('#citySearch', 'Enter');
}

test('a birth place is found by any of its names, and the correction explains itself', async () => {
  const page = await openTool(BIRTH);
  await page.click('#tstSw');
  await pickCity(page, '山城');
  expect(await page.inputValue('#citySearch')).toBe('重庆');
  expect(await page.innerText('#cityInfo')).toContain('Asia/Shanghai · UTC+9（1990 年夏令时 +1）');
  await page.fill('#clockTime', '09:10');
  expect(await page.inputValue('#birthTime')).toBe('09:10');
  expect(await page.innerText('#tstOut')).toContain('钟表 09:10 属巳时，校正后落入辰时。命盘已按辰时排。');

  await page.press('#lng', 'Control+A');
  await page.keyboard.type('104.5');
  expect(await page.innerText('#cityInfo')).toContain('手动时区 UTC+7');
  await page.fill('#lng', '200');
  await page.press('#lng', 'Tab');
  expect(await page.inputValue('#lng')).toBe('104.5');

  await page.fill('#citySearch', '没有这个地方');
  expect(await page.innerText('#cityPop')).toContain('未收录这个地名。');
});

test('a kept chart survives a reload, comes back with a press and travels as a file', async () => {
  const page = await openTool(BIRTH);
  await page.click('#tstSw');
  await pickCity(page, '成都');
  await page.click('#btnSave');
  expect(await toast(page)).toBe('已存入命例库');
  expect(await page.locator('#btnSave').isDisabled()).toBe(true);

  await page.fill('#name', '别人');
  await page.reload();
  await page.click('#btnLib');
  expect(await names(page, 'lib')).toEqual(['林知夏']);
  await page.click('#libList >> text=载入');
  expect(await toast(page)).toBe('已载入');
  expect(await page.inputValue('#name')).toBe('林知夏');
  expect(await page.inputValue('#citySearch')).toBe('成都');

  await page.click('#btnLib');
  const download = page.waitForEvent('download');
  await page.click('#libBakBar >> text=导出备份');
  const path = await (await download).path();
  expect(await page.innerText('#libBakBar')).toContain('已备份 1 条');
  expect(JSON.parse(await readFile(path, 'utf8'))).toMatchObject({
    app: 'ziwei',
    records: [{ name: '林知夏' }],
  });

  const other = await openTool();
  await other.click('#btnLib');
  await other.setInputFiles('#fileImport', path);
  await expect.poll(() => names(other, 'lib')).toEqual(['林知夏']);
  expect(await toast(other)).toBe('导入 1 条');
  const broken = {
    name: 'x.json',
    mimeType: 'application/json',
    buffer: Buffer.from('[{"id":"a","solar":1}]'),
  };
  await other.setInputFiles('#fileImport', broken);
  await expect.poll(() => toast(other)).toBe('导入 0 条，跳过 1 条有误的记录');
  await other.click('#libList >> text=载入');
  expect(await address(other)).toContain('&x=1&lo=104.07&la=30.67&tz=9');
});

test('a link opens the same chart elsewhere and is remembered there once', async () => {
  const sender = await openTool(BIRTH);
  await sender.click('#tstSw');
  await sender.fill('#clockTime', '09:10');
  const link = await sender.evaluate(() => location.hash);

  const page = await openTool(link);
  expect(await page.inputValue('#clockTime')).toBe('09:10');
  expect(await page.innerText('#tstOut')).toBe(await sender.innerText('#tstOut'));
  await page.reload();
  await page.click('#btnLib');
  expect(await names(page, 'hist')).toEqual(['林知夏']);
  expect(await page.locator('#histList .chip').count()).toBe(1);

  const broken = await openTool('#d=1988-02-30&t=3&g=m');
  expect(await broken.locator('#toast').textContent()).toBe('这个链接的出生资料有误，没有载入');
});

test('storage that refuses writes is never reported as saved', async () => {
  const page = await openTool(BIRTH);
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
  });
  await page.click('#btnSave');
  expect(await toast(page)).toBe('保存失败：本地存储不可用');
  expect(await page.innerText('#btnSave')).toBe('存入命例');
  await page.click('#btnCast');
  expect(await toast(page)).toBe('已推演');
});

test('the terms are searched as one types', async () => {
  const page = await openTool();
  await page.click('#btnGlossary');
  expect(await page.innerText('.zhuan-out')).toBe('<父之兄> → 命宫　(11+1)%12=0');
  await page.keyboard.insertText('均时差');
  const terms = page.locator('#glBody dt');
  await page.locator('.zhuan-out').waitFor({ state: 'detached' });
  expect(await terms.allInnerTexts()).toEqual(['均时差']);
  await page.fill('#glSearch', '<A之B>');
  await terms.first().filter({ hasText: '<A之B>' }).waitFor();
});

test('a worked case opens from the list, is cast and remembered', async () => {
  const page = await openTool();
  await page.click('#btnLib');
  await page.click('#btnCase');
  expect(await page.innerText('#caseStat')).toBe('可复核 13 例 · 公式复现 16/18（89%）');
  await page.click('#caseChips >> text=共盘');
  expect(await page.locator('#caseWrap li').count()).toBe(4);

  await page.click('[data-case=B01]');
  expect(await page.innerText('#caseWrap')).toContain('排不出来');
  expect(await page.locator('.case-cast').count()).toBe(0);
  await page.keyboard.press('Enter');
  await page.click('[data-case=B02]');
  await page.click('.case-cast');
  expect(await toast(page)).toBe('已载入');
  expect(await page.locator('.modal.on').count()).toBe(0);
  expect(await page.inputValue('#name')).toBe('课堂·B02');
  await page.click('#btnLib');
  expect(await names(page, 'hist')).toEqual(['课堂·B02']);
});

test('a tap that comes before the readings waits for what it needs', async () => {
  const context = await profile({ serviceWorkers: 'block' });
  let arrive = () => {};
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await context.route('**/readings-*.js', async (route) => {
    await arrived;
    await route.continue();
  });
  const page = await context.newPage();
  await page.goto('./apps/ziwei/index.html');
  await page.click('#segCal >> text=八字');
  await page.selectOption('#bzY', '丙申');
  await page.selectOption('#bzD', '甲子');
  await page.click('#btnCast');
  await page.click('#btnLib');
  await page.click('#btnCase');
  arrive();
  await page.locator('#caseStat').waitFor();
  await page.locator('#bzCands button').first().waitFor({ state: 'attached' });
});
