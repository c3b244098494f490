/*
 * Checks two notices: the thanks for a verdict and the news of a release. The service's replies
 * are made up by a route and the release by a direct call, so neither needs a real server. Service
 * workers are blocked, which keeps requests within reach of the route.
 */
import { expect, test } from 'vitest';
import { open, useBrowser } from './browser.ts';

useBrowser();

test('a verdict counts as sent only once the service has accepted it', async () => {
  const page = await open('./apps/ziwei/', { reducedMotion: 'reduce', serviceWorkers: 'block' });
  // Each report takes the next status: the first fails, the second is accepted, and a third would
  // get 404.
  const answers = [500, 200];
  const reports: unknown[] = [];
  await page.route('**/api/feedback', (route) => {
    reports.push(route.request().postDataJSON());
    return route.fulfill({ status: answers.shift() ?? 404 });
  });
  await page.click('#tgAsk');
  await page.click('#askBody >> text=今年运势怎么样');
  const bar = page.locator('#askBody .feedback');
  await bar.getByRole('button', { name: '准', exact: true }).click();
  // Nothing is clicked before typing, so choosing a verdict must move the focus to the note.
  await page.keyboard.type(' 搬家那条 ');
  await page.keyboard.press('Enter');
  await bar.getByText('这次没有送达，稍后再试').waitFor();
  await page.keyboard.press('Enter');
  await bar.getByText('✓ 已反馈（准），谢谢你').waitFor();
  const report = {
    anon: expect.stringMatching(/^[0-9a-f]{24}$/),
    card: '问事',
    verdict: 'yes',
    note: '搬家那条',
    app: 'ziwei',
  };
  // The failed report is sent again with the same content, and the note has lost its outer spaces.
  expect(reports).toEqual([report, report]);
});

test('a newer release is announced as plain text, once a day', async () => {
  const page = await open('./apps/ziwei/', { reducedMotion: 'reduce', serviceWorkers: 'block' });
  const announce = () =>
    page.evaluate(() => {
      // The tags must show as typed, and an address that is really a script must not become a
      // button.
      const info = { code: 999, name: '<i>2.0</i>', page: 'javascript:document.title="x"' };
      (globalThis as unknown as { __ZW_UPDATE(info: object): void }).__ZW_UPDATE(info);
    });
  await page.waitForFunction('globalThis.__ZW_UPDATE');
  await announce();
  expect(await page.innerText('#updBox p')).toBe('发现新版本 <i>2.0</i>');
  // Neither the notice nor the build names a page to get it from.
  expect(await page.locator('#updBox button').allInnerTexts()).toEqual(['稍后']);
  await page.click('#updBox >> text=稍后');
  await announce();
  expect(await page.locator('#updBox').count()).toBe(0);
});
