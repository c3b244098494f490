/*
 * Opens the portal at two screen sizes and checks its width, links and images.
 */
import { expect, test } from 'vitest';
import { DESKTOP, open, PHONE, useBrowser } from './browser.ts';

useBrowser();

test.each([
  ['a phone', PHONE],
  ['a desktop', DESKTOP],
])('the portal fits %s and every link leads somewhere', async (_, viewport) => {
  const page = await open('./', { viewport });
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(viewport.width);

  const links = await page
    .locator('a')
    .evaluateAll((all) => all.map((link) => (link as HTMLAnchorElement).href));
  for (const address of links) {
    expect((await page.request.get(address)).ok()).toBe(true);
    const { hash } = new URL(address);
    // An address with a hash must match exactly one element of the portal itself, whatever page it
    // names.
    if (hash) expect(await page.locator(hash).count()).toBe(1);
  }

  const images = page.locator('img');
  // An image that failed to load has a natural width of 0.
  expect(
    await images.evaluateAll((all) => all.every((image) => (image as HTMLImageElement).naturalWidth > 0)),
  ).toBe(true);
});
