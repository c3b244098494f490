/*
 * Drives the matching form as a visitor would: fill in two births, press the button, read the
 * result. The helpers address the lists of each person by the prefix `a` or `b`, and `chosen`
 * reads them back as one string. Expected ages and default dates rest on the fixed clock that
 * `open` sets, a morning in June 2026.
 */
import type { BrowserContextOptions, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DESKTOP, open, PHONE, useBrowser } from './browser.ts';

useBrowser();

/**
 * Asks the page for reduced motion, so positions read right after a click are less likely to be
 * caught halfway through a scroll.
 */
const openTool = (options?: BrowserContextOptions) =>
  open('./apps/hepan/', { reducedMotion: 'reduce', ...options });

/** Year, month, day and hour of one person. */
async function choose(page: Page, prefix: 'a' | 'b', ...values: string[]): Promise<void> {
  // A missing or empty value selects the empty option, which for the hour means that it is
  // unknown.
  for (const [i, field] of ['Y', 'M', 'D', 'Hour'].entries()) {
    await page.selectOption(`#${prefix}${field}`, values[i] ?? '');
  }
}

const chosen = (page: Page, prefix: 'a' | 'b') =>
  page.locator(`.picker[data-p=${prefix}] select`).evaluateAll((all) => {
    return all.map((list) => (list as HTMLSelectElement).value).join(' ');
  });

async function readCouple(page: Page): Promise<void> {
  await choose(page, 'a', '1990', '5', '15', '5');
  await choose(page, 'b', '1992', '11', '23', '8');
  await page.click('text=开始合盘');
}

test.each([
  ['a phone', PHONE],
  ['a desktop', DESKTOP],
])('two births lead to the verdict at the top of %s', async (_, viewport) => {
  const page = await openTool({ viewport });
  expect(await page.locator('#result').isVisible()).toBe(false);
  // The lists start at the page's present: 10:20 lies in the hour from 9 to 11, number 5 counted
  // from 0. The value before it marks a leap month.
  expect(await chosen(page, 'a')).toBe('2026 6 15 0 5');
  // The whole form is in reach without scrolling.
  const button = await page.locator('text=开始合盘').boundingBox();
  expect((button?.y ?? 0) + (button?.height ?? 0)).toBeLessThan(viewport.height);

  await readCouple(page);
  // The box is measured from the top of the window, so this holds only if the page has scrolled to
  // the result: within 185 of 740 pixels on the phone.
  expect((await page.locator('.summary').boundingBox())?.y).toBeLessThan(viewport.height / 4);
  expect(await page.locator('.summary').innerText()).toMatch(/对得上\s+对得上的落点多\s+65分/);
  expect(await page.locator('.layer h3').allInnerTexts()).toEqual([
    '1 合不合',
    '2 怎么相处',
    '3 哪年结婚',
    '4 事业财运互补',
  ]);
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(viewport.width);
});

test('a year of the row tells its signals, and the row moves to it', async () => {
  const page = await openTool();
  await readCouple(page);
  const detail = page.locator('.year-detail');
  expect(await detail.innerText()).toContain('2028 两边都点到');
  await page.click('[data-year="2032"]');
  expect(await detail.innerText()).toContain('2032 两边都点到');
  const offCentre = () =>
    page.evaluate(() => {
      const middle = (element: Element | null) => {
        const { left = 0, width = 0 } = element?.getBoundingClientRect() ?? {};
        return left + width / 2;
      };
      // The distance between the centres of the row and of the year's cell; near 0 once the row
      // has moved the year to its middle.
      return Math.abs(
        middle(document.querySelector('.track')) - middle(document.querySelector('[data-year="2032"]')),
      );
    });
  await expect.poll(offCentre).toBeLessThan(2);
});

test('a date keeps its day while the calendar changes', async () => {
  const page = await openTool();
  await choose(page, 'a', '2020', '6', '1', '');
  await page.check('[name=aCal][value=lunar]');
  // 1 June 2020 is the tenth day of the leap fourth month, hence 4, 10 and the leap mark 1. Losing
  // that mark on the way back would give a date in May.
  expect(await chosen(page, 'a')).toBe('2020 4 10 1 ');
  await page.check('[name=aCal][value=solar]');
  expect(await chosen(page, 'a')).toBe('2020 6 1 0 ');

  // This day comes before the lunar new year of 1900, so it belongs to lunar 1899, outside the
  // range.
  await choose(page, 'a', '1900', '1', '10', '');
  await page.click('text=开始合盘');
  expect(await page.locator('#result').innerText()).toBe('出错了：农历换算支持 1900–2100 年');
});

test('a name is shown as it was typed', async () => {
  const page = await openTool();
  await choose(page, 'a', '1990', '5', '15', '5');
  await choose(page, 'b', '1992', '11', '23', '');
  await page.fill('#bName', '<i>小满</i>');
  await page.click('text=开始合盘');
  expect(await page.locator('.degraded').innerText()).toContain('<i>小满</i>缺时辰');
});

test('nobody under age is matched', async () => {
  const page = await openTool();
  // The lists already show a date, yet untouched ones do not count as a birthday.
  await page.click('text=开始合盘');
  expect(await page.locator('#result h2').innerText()).toBe('还差第一位和第二位的生日');

  await choose(page, 'a', '1990', '5', '15', '5');
  // Born in November 2010, the second person is 15 on the page's date.
  await choose(page, 'b', '2010', '11', '23', '8');
  await page.click('text=开始合盘');
  expect(await page.locator('#result').innerText()).toContain('第二位还没满 18 岁');
  expect(await page.locator('.summary').count()).toBe(0);
  expect(await page.locator('#result a').first().getAttribute('href')).toBe('tel:12355');
});

test('the paragraph is copied as it stands, and a copy that failed claims nothing', async () => {
  const page = await openTool({ permissions: ['clipboard-read', 'clipboard-write'] });
  await readCouple(page);
  const button = page.locator('.brief button');
  await button.click();
  await expect.poll(() => button.innerText()).toBe('已复制 ✓');
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  expect(copied.split('\n')).toEqual((await page.locator('.brief .text').innerText()).split('\n'));
  // The label returns by itself, which also readies the button for the failing copy below.
  await expect.poll(() => button.innerText(), { timeout: 4000 }).toBe('复制这段话');

  // With the Clipboard API gone and the older command reporting failure, neither way of copying
  // can succeed.
  await page.evaluate(() => {
    Object.defineProperty(navigator, 'clipboard', { value: undefined });
    document.execCommand = () => false;
  });
  await button.click();
  expect(await button.innerText()).toBe('复制这段话');
});
