/*
 * Enters a birth in each way the form offers and follows it into the address, the chart frame, the
 * toast and the stored history. The address is the shortest proof of which birth was cast, so many
 * steps compare it. The chart is drawn in a frame of its own and later than the form, so its text
 * is polled through `faceShows`. The remaining tests cover picks on the chart, keyboard use of the
 * dialogs, settings and a browser without storage.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DESKTOP, open, useBrowser } from './browser.ts';

useBrowser();

const openTool = (hash = '') => open(`./apps/ziwei/${hash}`, { reducedMotion: 'reduce' });
/**
 * The class `on` marks a toast that is showing, and `innerText` waits until there is one.
 */
const toast = (page: Page) => page.locator('#toast.on').innerText();
const face = (page: Page) => page.frameLocator('#chart .ov-frame').locator('body');
/**
 * Names are percent-encoded in the address, so it is decoded to compare them as written.
 */
const address = (page: Page) => page.evaluate(() => decodeURIComponent(location.hash));
const history = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('zw.hist.v1') ?? '[]'));

/** The board is drawn by another page, a moment after the form. */
const faceShows = (page: Page, text: string) =>
  expect.poll(() => face(page).innerText(), { timeout: 5000 }).toContain(text);

async function pick(page: Page, choices: Record<string, string>): Promise<void> {
  // The choices are made one after another in the order they are written, so a year and month are
  // set before the day that depends on them.
  for (const [id, label] of Object.entries(choices)) await page.selectOption(`#${id}`, { label });
}

test('a birth by its solar date: every change casts, and the button makes room for the chart', async () => {
  const page = await openTool();
  await pick(page, { sYear: '2000 年', sMonth: '2 月', sDay: '29 日', hourZhi: '巳时　09:00–10:59' });
  // 2001 has no 29 February, so the day must fall back to the 28th instead of moving into March.
  await page.selectOption('#sYear', { label: '2001 年' });
  await page.fill('#name', '小满');
  expect(await address(page)).toBe('#d=2001-02-28&t=5&g=m&n=小满');
  await faceShows(page, '2001-02-28');

  await page.press('#name', 'Enter');
  expect(await toast(page)).toBe('已推演 · 已记入最近起盘');
  expect(await page.locator('#formBody').isVisible()).toBe(false);
  const chart = await page.locator('#chart').boundingBox();
  expect(chart?.y).toBeLessThan(220);
  expect(await history(page)).toMatchObject([{ name: '小满', hits: 1 }]);

  // The folded form is not remembered after a cast: a reload shows it again, with the name still
  // filled in.
  await page.reload();
  expect(await page.locator('#formBody').isVisible()).toBe(true);
  expect(await page.inputValue('#name')).toBe('小满');
});

test('a clock time chooses its double-hour, and 子时 asks for early or late', async () => {
  const page = await openTool();
  await page.fill('#birthTime', '23:30');
  // Leaving the field commits the typed time. 23:30 belongs to the double-hour with value 0, in
  // its late half.
  await page.press('#birthTime', 'Tab');
  expect(await page.inputValue('#hourZhi')).toBe('0');
  expect(await page.getByRole('radio', { name: '晚子时' }).isChecked()).toBe(true);
  // It works the other way too: value 6 covers 11:00 to 12:59 and puts its middle, 12:00, in the
  // time field.
  await page.selectOption('#hourZhi', '6');
  expect(await page.inputValue('#birthTime')).toBe('12:00');
  expect(await page.locator('#subHourWrap').isVisible()).toBe(false);
});

test('a birth by its lunar date: a date that does not exist is refused, and the next good one is cast', async () => {
  const page = await openTool('#d=1990-05-15&t=5&g=m');
  await faceShows(page, '1990-05-15');
  await page.click('#segCal >> text=农历');
  // 15 May 1990 falls in the fourth lunar month, and the leap month of 1990 follows the fifth, so
  // a leap fourth month does not exist.
  await page.check('#lLeap');
  expect(await toast(page)).toBe('该农历日期不存在，请检查年份与闰月');
  for (const button of ['#btnCast', '#btnShare']) {
    // The old toast is taken down first, or its text would satisfy the next check without the
    // button having done anything.
    await page.evaluate(() => document.getElementById('toast')?.classList.remove('on'));
    await page.click(button);
    expect(await toast(page)).toBe('该农历日期不存在，请检查年份与闰月');
  }
  expect(await page.innerText('#lunarFault')).toBe('该农历日期不存在，请检查年份与闰月');
  expect(await page.locator('#formBody').isVisible()).toBe(true);
  // A refused date leaves the last good birth in the address.
  expect(await address(page)).toContain('d=1990-05-15');

  // The leap box is still ticked, so this is the second day of the leap fifth month, 24 June, and
  // not 25 May.
  await pick(page, { lMonth: '五月', lDay: '初二' });
  expect(await page.innerText('#lunarFault')).toBe('');
  expect(await address(page)).toContain('d=1990-06-24');
  await faceShows(page, '1990-06-24');
  await page.click('#segCal >> text=公历');
  expect(await page.inputValue('#sMonth')).toBe('6');
});

test('a birth by its pillars: a single match is cast, several are offered, later years are searched too', async () => {
  const page = await openTool();
  await page.click('#segCal >> text=八字');
  await page.click('#btnCast');
  expect(await toast(page)).toBe('请至少填年柱或日柱');

  // Without an hour pillar the same three pillars can fit several births, so the tool lists them
  // instead of choosing.
  await pick(page, { bzY: '丙申', bzM: '庚寅', bzD: '甲子' });
  await page.click('#btnCast');
  const births = page.locator('#bzCands button');
  await births.first().waitFor();
  expect(await page.locator('#bzCands p').innerText()).toMatch(/^找到 \d+ 个候选，点一个排盘：$/);
  await births.first().click();
  expect(await toast(page)).toMatch(/^已按八字 丙申 庚寅 甲子 .. 排盘$/);
  expect(await page.locator('#formBody').isVisible()).toBe(true);
  const chosen = await address(page);
  // Casting again after a candidate was chosen must keep that birth, not search anew, and now
  // folds the form.
  await page.click('#btnCast');
  expect(await page.locator('#formBody').isVisible()).toBe(false);
  expect(await address(page)).toBe(chosen);
  await page.click('#tgForm');

  await pick(page, { bzY: '庚午', bzM: '辛巳', bzD: '庚辰', bzH: '辛巳' });
  // Changed pillars make the old candidates wrong, so the list is emptied before the next search.
  expect(await births.count()).toBe(0);
  await page.click('#btnCast');
  await expect.poll(() => address(page)).toContain('d=1990-05-15&t=5');
  expect(await page.locator('#formBody').isVisible()).toBe(false);
  // The chosen candidate and its second cast share one entry, and the birth of 1990 is the other.
  expect(await history(page)).toHaveLength(2);
});

test('a year and a palace picked on the chart face stay picked while the name is typed', async () => {
  const page = await openTool('#d=1990-06-09&t=4&g=m&n=甲');
  await faceShows(page, '姓名:甲');
  // The page's zoom puts Playwright's own clicks beside the frame's elements.
  const tap = (place: Locator) => place.evaluate((element: HTMLElement) => element.click());
  await tap(face(page).getByText('天盘'));
  await tap(face(page).locator('.entry').last());
  await tap(face(page).getByText('确定'));
  await tap(face(page).locator('[data-branch="5"]'));
  const picked = await face(page).innerText();
  await page.fill('#name', '乙');
  // The whole text of the chart is compared, so apart from the name nothing picked before may
  // change.
  await expect.poll(() => face(page).innerText()).toBe(picked.replace('姓名:甲', '姓名:乙'));

  await page.click('#segGender >> text=女');
  await faceShows(page, '天盘');
});

test('every dialog opens, holds the keyboard and closes without a mouse', async () => {
  const page = await openTool();
  // The start screen must be gone before keys are sent.
  await page.locator('#boot').waitFor({ state: 'detached' });
  for (const [button, dialog] of [
    ['btnLib', 'modalLib'],
    ['btnGlossary', 'modalGl'],
    ['btnSetting', 'modalSetting'],
  ]) {
    await page.focus(`#${button}`);
    await page.keyboard.press('Enter');
    for (let i = 0; i < 4; i++) {
      await page.keyboard.press('Tab');
      // Focus on the body is accepted, since tabbing past the last control can leave the page's
      // elements. Any other element outside the dialog fails.
      const outside = `!document.activeElement.closest('#${dialog}') && document.activeElement !== document.body`;
      expect(await page.evaluate(outside)).toBe(false);
    }
    await page.keyboard.press('Escape');
    expect(await page.locator(`#${dialog}`).isVisible()).toBe(false);
    // Closing hands the focus back to the button that opened the dialog, so a keyboard user does
    // not lose the place.
    expect(await page.evaluate(() => document.activeElement?.id)).toBe(button);
  }
});

test('settings hold at once and at the next start, on a phone and on a desktop', async () => {
  const page = await openTool();
  await page.click('#btnSetting');
  await page.getByLabel('界面字号').selectOption({ label: '特大（130%）' });
  await page.getByLabel('教学模式').click();
  await page.keyboard.press('Escape');
  await page.click('#tgChart');
  // The first round keeps the size the page was opened with and the second takes the desktop's.
  // Each reloads, so the values come from storage.
  for (const viewport of [page.viewportSize() ?? DESKTOP, DESKTOP]) {
    await page.setViewportSize(viewport);
    await page.reload();
    const seen = await page.evaluate(() => ({
      zoom: getComputedStyle(document.documentElement).zoom,
      overflow: document.documentElement.scrollWidth > document.documentElement.clientWidth,
    }));
    expect(seen).toEqual({ zoom: '1.3', overflow: false });
  }
  // The chart was folded before the reloads and must still be folded after them.
  expect(await page.locator('#chart').isVisible()).toBe(false);

  await page.click('#btnSetting');
  expect(await page.getByLabel('教学模式').getAttribute('aria-checked')).toBe('true');
  await page.click('text=恢复默认设置');
  expect(await toast(page)).toBe('已恢复默认');
  expect(await page.getByLabel('教学模式').getAttribute('aria-checked')).toBe('false');
});

test('the tool starts and casts on a device that refuses to store anything', async () => {
  const page = await openTool();
  // The script runs before the page's own scripts, but only from the next load on, which is why a
  // reload follows.
  await page.addInitScript(() => {
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new Error('storage is off');
      },
    });
  });
  await page.reload();
  await page.click('#btnCast');
  // The toast leaves out the words about the recent list, as nothing could be recorded.
  expect(await toast(page)).toBe('已推演');
  await page.click('#tgForm');
  await page.click('#btnSave');
  expect(await toast(page)).toBe('保存失败：本地存储不可用');
});
