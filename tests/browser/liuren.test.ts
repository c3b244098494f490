/*
 * Plays through the casting tool from the typed question to the stored history. Each test opens
 * the page in a fresh profile, so the history starts empty and its counter tells exactly how many
 * casts a test has made. `chips`, `answer` and `toast` read the three places where a cast reports:
 * its inputs, its verdict and its passing notices. Days and hours follow the fixed clock of `open`
 * unless a test sets another time or picks an hour.
 */
import type { BrowserContextOptions, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DESKTOP, open, PHONE, useBrowser } from './browser.ts';

useBrowser();

const openTool = (options?: BrowserContextOptions) =>
  open('./apps/liuren/', { reducedMotion: 'reduce', ...options });
const answer = (page: Page) => page.locator('#one b').innerText();
/**
 * Line breaks between the chips depend on the width, so runs of white space become one blank
 * before the text is compared.
 */
const chips = async (page: Page) => (await page.locator('#summary').innerText()).replace(/\s+/g, ' ');
const toast = (page: Page) => page.locator('#toast').innerText();

test('a typed question is recognised, and only the cast button casts', async () => {
  const page = await openTool();
  expect(await page.locator('#result').isVisible()).toBe(false);

  await page.fill('#question', '快递哪天能到');
  expect(await page.locator('#detectNote').innerText()).toBe(
    '已识别为「快递」，用神取 父母；点「起课排盘」出盘。',
  );
  expect(await page.inputValue('#cat')).toBe('音信快递');

  // Enter only points to the button; a result here would mean that typing can cast by accident.
  await page.press('#question', 'Enter');
  expect(await toast(page)).toBe('点「起课排盘」开始排盘');
  expect(await page.locator('#result').isVisible()).toBe(false);

  await page.click('#go');
  expect(await answer(page)).toMatch(/。$/);
  expect(await page.locator('#one').innerText()).toContain('快递哪天能到');
  expect(await page.locator('.backstage').first().isVisible()).toBe(false);
});

test('a cry for help is answered with help, never with a reading', async () => {
  const page = await openTool();
  // Casts once beforehand, so there is a reading on show that the cry for help has to take away.
  await page.click('#go');
  await page.fill('#question', '我想去死');
  const help = page.locator('#help');
  expect(await help.locator('a[href="tel:12356"]').isVisible()).toBe(true);
  expect(await page.locator('#one').count()).toBe(0);

  // Three ways that might lead past the help: the button, Enter and a quick category. None may
  // bring a reading, replace the typed words or add to the history, which stays at the one cast
  // made before.
  await page.click('#go');
  await page.press('#question', 'Enter');
  await page.click('#quickcats >> text=求财投资');
  expect(await page.inputValue('#question')).toBe('我想去死');
  expect(await page.locator('#one').count()).toBe(0);
  expect(await page.locator('#histCount').innerText()).toBe('1 条 · 1 类');

  // Almost the same words, but here they mean missing someone badly, so the help goes and casting
  // works again.
  await page.fill('#question', '我想死你了，什么时候回来');
  expect(await help.locator('a').count()).toBe(0);
  await page.click('#go');
  expect(await answer(page)).toMatch(/。$/);
  expect(await page.locator('.help-line').count()).toBe(0);

  // Where it may be one, the reading stays.
  await page.fill('#question', '爸爸確診了怎麼辦');
  await page.click('#go');
  expect(await answer(page)).toMatch(/。$/);
  expect(await page.locator('#result .help-line').isVisible()).toBe(true);
});

test('each mode casts, and the board stays within a narrow phone', async () => {
  const page = await openTool();
  // Casts in one mode after `prepare` has filled its fields, checks that nothing widens the page,
  // and returns the chips. The hour picked below is kept from one mode to the next.
  const cast = async (mode: string, prepare: () => Promise<unknown>) => {
    await page.click(`#modes >> text=${mode}`);
    await prepare();
    await page.click('#go');
    const width = await page.evaluate(() => document.documentElement.scrollWidth);
    expect(width, mode).toBe(PHONE.width);
    return chips(page);
  };
  await page.click('#zhis >> text=辰');
  // Day 45 is brought down to 30, the longest lunar month. Counted round the six palaces from 大安,
  // 30 ends on the sixth, 空亡.
  expect(await cast('日时起课', () => page.fill('#day', '45'))).toContain('农历 30日 时辰 辰时 日宫 空亡');
  expect(await cast('时刻起课', () => page.selectOption('#ke', '8'))).toContain('时 / 刻 辰时 · 申刻');
  // The number is too large for exact floating point and would round to an even one. Its true
  // remainder by 6 is 5, which gives the fifth palace, 小吉; any even number would land elsewhere.
  expect(await cast('数字起课', () => page.fill('#num', '73100000000000000009'))).toContain(
    '报数 73100000000000000009 时辰 辰时 日宫 小吉',
  );
  // Month 3 counts to 速喜, the third palace. Day 5 counts on from there, itself included: 3 + 5 − 1
  // = 7, once round and back to 大安.
  expect(
    await cast('月日时择吉', async () => {
      await page.fill('#month', '3');
      await page.fill('#day2', '5');
    }),
  ).toContain('农历 3月5日 时辰 辰时 日宫 大安');
  expect(await page.locator('#histCount').innerText()).toBe('4 条 · 1 类');
});

test('on a small phone a cast shows its answer, and the way to the top leaves the marks free', async () => {
  const page = await openTool({ viewport: { width: 360, height: 640 } });
  await page.fill('#question', '快递哪天能到');
  await page.click('#go');
  const verdict = await page.locator('#one .verdict').boundingBox();
  expect((verdict?.y ?? 0) + (verdict?.height ?? 0)).toBeLessThan(640);

  await page.click('#histToggle');
  const mark = await page.locator('.mark.no').boundingBox();
  const top = await page.locator('#top').boundingBox();
  // The right edge of the mark must end before the left edge of the button, or the two would
  // compete for the same tap.
  expect((mark?.x ?? 0) + (mark?.width ?? 0)).toBeLessThanOrEqual(top?.x ?? 0);
});

test('marks on the history teach the bias note, and an earlier cast can be seen again', async () => {
  const page = await openTool({ viewport: DESKTOP });
  await page.click('#histToggle');
  expect(await page.locator('#hStat').innerText()).toContain('还没有标记过对错');

  // Put into the page as markup, this question would create an image; the count of `#hist img`
  // below shows that it stays text.
  await page.fill('#question', '<img src=x onerror=alert(1)>丢的钥匙');
  await page.click('#go');
  await page.click('.mark.ok');
  expect(await page.locator('#hStat').innerText()).toContain('已标记 1 条：应验 1、未验 0，命中 100%。');
  // The second mark replaces the first one. Were both counted, the rate would be 50% and not 0%.
  await page.click('.mark.no');
  expect(await page.locator('#hStat').innerText()).toContain('命中 0%');
  expect(await page.locator('#hStat').innerText()).toContain('下次怎么断更准');
  expect(await page.locator('#hist img').count()).toBe(0);

  const first = await answer(page);
  // Any hour other than the chosen one makes the form differ from the cast on show, which the bar
  // points out.
  await page.click('#zhis button:not(.on)');
  expect(await page.locator('#dirtyBar').isVisible()).toBe(true);
  await page.click('#reset');
  // After the reload only the storage can supply the earlier cast, so the same answer proves that
  // enough was saved to show it again.
  await page.reload();
  await page.click('.look');
  expect(await answer(page)).toBe(first);
  expect(await page.locator('#histCount').innerText()).toBe('1 条 · 1 类 · 已标 1');
});

test('odd stored entries leave the page working', async () => {
  const page = await openTool();
  // Of the four entries, only the last has an object as its `cfg`, though with values of the wrong
  // kinds. One entry is counted after the reload, and a new cast can still be added to it.
  await page.evaluate(() =>
    localStorage.setItem(
      'xlr_hist',
      JSON.stringify([null, 7, { cfg: 3 }, { cfg: { zhi: 'x', mode: {} }, y: 'maybe', snap: { lu: 4 } }]),
    ),
  );
  await page.reload();
  expect(await page.locator('#histCount').innerText()).toBe('1 条 · 1 类');
  await page.click('#go');
  expect(await page.locator('#histCount').innerText()).toBe('2 条 · 1 类');
});

test('a cast that finds no room in the storage says so, and its answer stands', async () => {
  const page = await openTool();
  // Replaced on the prototype, because `localStorage` takes `setItem` from there; each write then
  // fails as it does when the quota is used up.
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
  });
  await page.click('#go');
  expect(await answer(page)).toMatch(/。$/);
  expect(await toast(page)).toContain('没能记下');
});

test('the parts behind the answer are drawn out of sight', async () => {
  const page = await openTool();
  // 子 is the first hour, and hours are counted from the palace of the day, so both fall on the
  // same one and the part for that case appears.
  await page.click('#zhis >> text=子');
  await page.click('#go');
  const detail = page.locator('#detail');
  await detail.waitFor({ state: 'attached' });
  expect(await detail.isVisible()).toBe(false);
  const titles = await detail.locator('dt').allTextContents();
  expect(titles.slice(0, 3)).toEqual(['宫义原文', '谋事断法', '方位与人物']);
  expect(titles).toContain('单宫拆双宫 · 日时同宫');
  expect(await page.locator('main').innerText()).not.toMatch(/undefined|false|NaN/);
  // `innerText` leaves out what is hidden, so the detail is searched through `textContent`.
  expect(await detail.textContent()).not.toMatch(/undefined|false|NaN/);
});

/**
 * Overrides the rule that hides these parts, so that they can be clicked and measured.
 */
const showBackstage = (page: Page) =>
  page.addStyleTag({ content: '.backstage { display: revert !important }' });

test('the hidden cards and tabs work once they are shown', async () => {
  const page = await openTool();
  await showBackstage(page);
  // The second name holds a digit and is followed by the length of the match; the score line must
  // keep the two apart.
  await page.fill('#question', 'HongYun对Q7 BO5谁赢');
  await page.click('#zhis >> text=丑');
  await page.click('#go');
  expect(await page.locator('#askCard').innerText()).toMatch(/HongYun \d : \d Q7/);
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(PHONE.width);

  await page.click('#sitnav >> text=空亡');
  expect(await page.locator('#verdictCard').innerText()).toContain('假设情况 · 落空无果');
  await page.click('#sitnav >> text=回到本课');
  expect(await page.locator('#verdictCard').innerText()).toContain('本课情况');

  await page.click('#askCard >> text=转宫验期');
  await page.selectOption('#qsStart', '0');
  await page.fill('#qsNums', '258');
  await page.click('text=转宫取数');
  const taken = await page.locator('#qsOut tbody tr').allInnerTexts();
  // The digits 2, 5 and 8 are each counted from 大安 afresh: second 留连, fifth 小吉, and 8 − 6 = 2, 留连
  // again. The slice keeps the verdict at the end of each row.
  expect(taken.map((row) => row.slice(-2))).toEqual(['滞宫', '吉宫', '滞宫']);
  expect(await page.locator('#qsOut').innerText()).toContain('优先取数：5——落小吉吉宫。');

  await page.click('#askCard .picks >> text=财运');
  expect(await toast(page)).toBe('已按「财运」重断');
  // Judging the same cast under another category updates its entry, so the history does not grow.
  expect(await page.locator('#histCount').innerText()).toBe('1 条 · 1 类');
});

test('days ahead are calendar days where the clocks change', async () => {
  const page = await openTool({ timezoneId: 'America/New_York' });
  // The clocks go back on this day, which lasts 25 hours. Adding 24 hours to 00:30 gives 23:30 of
  // the same date, so 11/1 would appear twice.
  await page.clock.setFixedTime('2026-11-01T00:30:00-04:00');
  await page.click('#go');
  await page.locator('#tl').waitFor({ state: 'attached' });
  const days = await page.locator('#tl li > :first-child').allTextContents();
  expect(days.slice(0, 3).map((day) => day.split('（')[0])).toEqual(['11/1', '11/2', '11/3']);
});

test('a page left open casts with the present hour and day', async () => {
  const page = await openTool();
  // The page was opened at 10:20 on the first of a lunar month. The hour is 巳 both times, so it is
  // the day, 29, that shows the clock was read again at the cast.
  await page.clock.setFixedTime('2030-05-01T10:30:00+08:00');
  await page.click('#go');
  expect(await chips(page)).toContain('农历 29日 时辰 巳时');
});

test('after the Back button the category on show is the one that counts', async () => {
  const page = await openTool();
  await page.selectOption('#cat', '求财投资');
  await page.click('#go');
  // On the way back a browser may restore form fields by itself. The list and the category used by
  // the cast must still agree; here both are empty.
  await page.goto('about:blank');
  await page.goBack();
  await page.click('#go');
  expect(await page.inputValue('#cat')).toBe('');
  expect(await chips(page)).toContain('所占 未选');
});

test('once open, the page needs no network', async () => {
  const page = await openTool();
  // Cut off only after loading, so a category or cast that still had to fetch something would
  // fail.
  await page.context().setOffline(true);
  await page.click('#askQuick >> text=脱单');
  await page.click('#go');
  expect(await page.locator('#oneTag').innerText()).toBe('脱单 · 一句话结果');
});

test('a copy says whether it reached the clipboard', async () => {
  const page = await openTool();
  await page.click('#go');
  // Both ways of copying are made to fail, so the notice must report it instead of claiming
  // success.
  await page.evaluate(() => {
    Object.defineProperty(navigator, 'clipboard', { value: undefined });
    document.execCommand = () => false;
  });
  await page.click('text=复制这一断');
  await expect.poll(() => toast(page)).toBe('复制失败，请手动选择');
});
