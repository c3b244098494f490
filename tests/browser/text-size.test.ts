/*
 * Doubles every text size and checks that no page grows wider than the phone.
 */
import { expect, test } from 'vitest';
import { open, PHONE, useBrowser } from './browser.ts';

useBrowser();

test.each(['./', 'apps/hepan/', 'apps/liuren/', 'apps/ziwei/'])(
  '%s stays within a phone when its text is twice as large',
  async (path) => {
    const page = await open(path);
    if (path === 'apps/ziwei/') await page.locator('#detailBody:not([aria-busy])').waitFor();
    const width = await page.evaluate(() => {
      const all = [...document.querySelectorAll<HTMLElement>('body *')];
      // All sizes are read before any is changed. Otherwise a child inheriting 16px would read its
      // parent's 32px and end at 64px.
      const sizes = all.map((element) => Number.parseFloat(getComputedStyle(element).fontSize));
      for (const [i, { style }] of all.entries())
        style.setProperty('font-size', `${2 * (sizes[i] ?? 0)}px`, 'important');
      return document.documentElement.scrollWidth;
    });
    expect(width).toBe(PHONE.width);
  },
);
