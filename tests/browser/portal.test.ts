import { expect, test } from 'vitest';
import { DESKTOP, open, PHONE, useBrowser } from './browser.ts';

useBrowser();

test.each([
  ['a phone', PHONE],
  ['a desktop', DESKTOP],
])('the portal fits %s and its tools open', async (_, viewport) => {
  const page = await open('./', { viewport });
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(viewport.width);

  const tools = await page
    .locator('.tools a')
    .evaluateAll((links) => links.map((link) => (link as HTMLAnchorElement).href));
  for (const address of tools) expect((await page.request.get(address)).ok()).toBe(true);

  const images = page.locator('img');
  expect(
    await images.evaluateAll((all) => all.every((image) => (image as HTMLImageElement).naturalWidth > 0)),
  ).toBe(true);
});
