/*
 * Builds the single-file form of the tool once, then opens it through a file address, without the
 * server, to check its chart, share message and build date.
 */
import { execFileSync } from 'node:child_process';
import { pathToFileURL } from 'node:url';
import { beforeAll, expect, test } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();

// The build blocks until it ends, and `void` keeps its output from becoming the hook's return
// value.
beforeAll(() => void execFileSync('node', ['scripts/build.mjs', '--single']), 60_000);

test('the tool opens from disk as one file and hands its chart to the face', async () => {
  const page = await open(pathToFileURL('dist-single/ziwei.html').href, { reducedMotion: 'reduce' });
  const face = page.frameLocator('.ov-frame');
  await face.locator('body.ov-embedded').waitFor();
  expect(await face.locator('#grid').innerText()).toContain('紫');
  await page.click('#btnShare');
  expect(await page.innerText('#toast.on')).toBe('本机文件没有可分享的链接，可从命例库导出');
  expect(await page.locator('#buildTag').innerText()).toMatch(/^构建 \d{4}-\d\d-\d\d$/);
});
