import { expect, test } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();

test('the portal opens', async () => {
  const page = await open('./');
  expect(await page.title()).toBe('Lumora · 工具导航');
});
