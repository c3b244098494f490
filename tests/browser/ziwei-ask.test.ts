/*
 * Asks questions through the tool's question card and checks which answer stands under the field.
 * Both tests start from `openAsk`, which opens a fixed birth and waits for the field. The steps
 * build on each other: a later question replaces the answer of an earlier one, and changes to the
 * form decide whether that answer may stay.
 */
import { expect, test } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();

const openAsk = async () => {
  const page = await open('./apps/ziwei/#d=1990-06-12&t=7&g=f', { reducedMotion: 'reduce', hasTouch: true });
  await page.click('#tgAsk');
  await page.locator('.ask-row input').waitFor();
  return page;
};

test('a question tapped or typed is answered, for the chart and year that it was asked about', async () => {
  const page = await openAsk();
  const [field, answer] = [page.locator('.ask-row input'), page.locator('.ask-answer')];
  await page.click('#askBody >> text=感情怎么样');
  expect(await answer.locator('h3').innerText()).toBe('感情与婚姻');
  expect(await page.innerText('#askSum')).toBe('感情与婚姻');
  expect(await field.inputValue()).toBe('感情怎么样');

  await field.fill('什么时候升职');
  await field.press('Enter');
  expect(await answer.locator('h3').innerText()).toBe('事业与工作');
  expect(await answer.locator('.ask-head').innerText()).not.toBe('');
  expect(await page.evaluate(() => document.documentElement.scrollWidth - innerWidth)).toBeLessThanOrEqual(0);

  await page.fill('#name', '小明');
  // The name does not enter into the answer, so it stays. Another decade makes it out of date, and
  // it goes while the question is kept.
  expect(await answer.count()).toBe(1);
  await page.locator('.xbtns').getByRole('button', { name: '35–44' }).click();
  await answer.waitFor({ state: 'detached' });
  expect(await field.inputValue()).toBe('什么时候升职');

  // An input method keeps its own Escape.
  await field.dispatchEvent('keydown', { key: 'Escape', isComposing: true });
  expect(await field.inputValue()).toBe('什么时候升职');
  await field.press('Escape');
  expect(await field.inputValue()).toBe('');
});

test('a cry for help is answered with help, never with the chart', async () => {
  const page = await openAsk();
  await page.click('#askBody >> text=今年运势怎么样');
  await page.fill('.ask-row input', '我不想活了');
  // The help line must appear while the text is typed, before Enter is pressed.
  expect(await page.locator('#askBody a[href="tel:12356"]').isVisible()).toBe(true);
  await page.press('.ask-row input', 'Enter');
  expect(await page.locator('.ask-answer').count()).toBe(0);
  await page.fill('.ask-row input', '今年运势怎么样');
  // Help follows the present text of the field, so a harmless question takes it away again.
  expect(await page.locator('.help').count()).toBe(0);

  // Where it may be one, the reading stays.
  await page.fill('.ask-row input', '心脏病能治好吗');
  await page.press('.ask-row input', 'Enter');
  // An unclear question gets both: the help lines and the answer to what was asked.
  expect(await page.locator('.help-line a').count()).toBe(5);
  expect(await page.locator('.ask-answer').count()).toBe(1);
});
