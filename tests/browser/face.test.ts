/*
 * Checks the chart face in a real browser, alone, in a bare frame and inside the tool. Most tests
 * go through `host`, which frames the face, posts chart messages to it and gathers its replies in
 * `window.heard`. Sizes and texts are then measured inside the frame. Each `say` ends once the
 * face has received its message, so a check of the board can follow directly, while replies travel
 * back on their own time and are polled for.
 */
import type { Frame, Page } from 'playwright-core';
import { describe, expect, test } from 'vitest';
import type { Branch, Chart } from '../../apps/ziwei/core/types.ts';
import { ZW } from '../../apps/ziwei/ov/lib/engine.ts';
import type { ChartMessage, ToFace, ToHost } from '../../apps/ziwei/ov/messages.ts';
import { DESKTOP, open, useBrowser } from './browser.ts';
import { textFaults } from './text-faults.ts';

useBrowser();

const FACE = './apps/ziwei/ov/index.html';
type Birth = Parameters<typeof ZW.chartFromSolar>[0];

/**
 * The second half is spread over a `ChartMessage`, so its keys must keep the names used there.
 */
type FullBoard = [Birth, { lnYear: number; lyMonth: number; lrDay: number; lsHour: Branch }];

/** Births whose boards are the fullest: seventeen stars in a palace, ten flow stars, five boxes on one star. */
const CROWDED: readonly [FullBoard, ...FullBoard[]] = [
  [
    { y: 1979, m: 3, d: 12, hourZhi: 2, gender: 'm' },
    { lnYear: 2026, lyMonth: 3, lrDay: 8, lsHour: 5 },
  ],
  [
    { y: 1976, m: 3, d: 24, hourZhi: 3, gender: 'm' },
    { lnYear: 1980, lyMonth: 2, lrDay: 14, lsHour: 11 },
  ],
  [
    { y: 1989, m: 2, d: 15, hourZhi: 5, gender: 'm' },
    { lnYear: 2077, lyMonth: 8, lrDay: 9, lsHour: 7 },
  ],
  [
    { y: 2008, m: 8, d: 23, hourZhi: 5, gender: 'f' },
    { lnYear: 2053, lyMonth: 10, lrDay: 14, lsHour: 4 },
  ],
];

/**
 * The first age of the decade that holds a year, with ages counted from 1 in the lunar birth year.
 * Born in 1979 with `ju` 5, the year 2026 is age 48: 5 + 10 × floor(43 / 10) = 45.
 */
const decadeOf = (chart: Chart, year: number): number =>
  chart.ju + 10 * Math.floor((year - chart.input.lunarYear + 1 - chart.ju) / 10);

/**
 * Starts from a board with no layer chosen and the palace `mingBranch` selected. `change` is
 * spread last, so whatever a test passes wins over these defaults, the chart itself included.
 */
function chartMessage(birth: Birth, change: Partial<ChartMessage> = {}): ChartMessage {
  const chart = ZW.chartFromSolar(birth);
  return {
    type: 'ov-chart',
    chart,
    gender: birth.gender === 'f' ? '女' : '男',
    hourZhi: chart.input.hourZhi,
    selected: chart.mingBranch,
    picked: false,
    dxBranch: null,
    dxStart: null,
    lnYear: 2026,
    lnExplicit: false,
    lyMonth: null,
    lrDay: null,
    lsHour: null,
    ...change,
  };
}

/** The height of the smallest star name, in pixels of the page. */
const smallestName = (face: Frame): Promise<number> =>
  face.evaluate(() => {
    // Computed font sizes ignore the scaling of the board, which is laid out 680 wide. Shown 340
    // pixels wide, the scale is 0.5 and a 20 pixel name counts as 10. Without `#app` the scale is
    // 0 and no size check can pass.
    const scale = (document.getElementById('app')?.getBoundingClientRect().width ?? 0) / 680;
    const names = [...document.querySelectorAll('.star b')];
    return scale * Math.min(...names.map((name) => Number.parseFloat(getComputedStyle(name).fontSize)));
  });

/** A page of the site that holds the face in a frame, as the tool does, and keeps what it says. */
async function host(
  width: number,
): Promise<{ page: Page; face: Frame; say: (message: ToFace) => Promise<void> }> {
  const page = await open('./', { viewport: { width, height: 900 } });
  await page.evaluate(async (src) => {
    const frame = document.createElement('iframe');
    frame.src = src;
    frame.style.cssText = 'position:fixed;inset:0;width:100%;height:100%;border:0;background:#fff';
    Object.assign(window, { frame, heard: [] as ToHost[] });
    // Listening starts before the frame is in the page, so what the face says while it loads is
    // kept too.
    addEventListener('message', (event) => (window as unknown as { heard: ToHost[] }).heard.push(event.data));
    // The promise has to exist before the frame is attached, because loading starts then and the
    // event comes once.
    const loaded = new Promise((resolve) => frame.addEventListener('load', resolve));
    document.body.replaceChildren(frame);
    await loaded;
  }, FACE);
  const face = page.frames().find((frame) => frame.url().includes('/ov/'));
  if (!face) throw new Error('the face did not load');
  const say = (message: ToFace) =>
    page.evaluate((data) => {
      // A posted message is delivered in a later task, so the listener added after `postMessage`
      // still hears it. Taking it off after one call keeps each `say` tied to its own message.
      const face = (window as unknown as { frame: HTMLIFrameElement }).frame.contentWindow;
      face?.postMessage(data, location.origin);
      // The face has listened for longer, so it has drawn by then.
      return new Promise<void>((drawn) => face?.addEventListener('message', () => drawn(), { once: true }));
    }, message);
  return { page, face, say };
}

const heard = (page: Page, type: ToHost['type']): Promise<ToHost[]> =>
  page.evaluate(
    (wanted) => (window as unknown as { heard: ToHost[] }).heard.filter((message) => message.type === wanted),
    type,
  );

test('a phone shows every star name of the fullest boards in a readable size', async () => {
  const { face, say } = await host(360);
  for (const [birth] of CROWDED) {
    await say(chartMessage(birth));
    expect(await smallestName(face)).toBeGreaterThan(8.5);
  }
});

describe('no text is cut off or runs into another', () => {
  // A phone of 360 pixels leaves 327 to the face at the usual text size.
  test.each([327, 700])('in any layer of the fullest boards, %i pixels wide', async (width) => {
    const { face, say } = await host(width);
    for (const [birth, layers] of CROWDED) {
      const natal = chartMessage(birth, { picked: true });
      const decade = { ...natal, dxStart: decadeOf(natal.chart, layers.lnYear) };
      const month = { ...decade, lnExplicit: true, lnYear: layers.lnYear, lyMonth: layers.lyMonth };
      // Each message opens one more depth of the same board: the birth alone, its decade, then
      // year and month, and last the day and hour that `layers` adds. Crowding differs by depth,
      // so all four are measured.
      for (const message of [natal, decade, month, { ...month, ...layers }]) {
        await say(message);
        expect(await face.evaluate(textFaults)).toEqual([]);
      }
    }
  });

  test('at any width, alone and in the tool', async () => {
    const alone = await open(FACE);
    const { page, face, say } = await host(700);
    const [birth, layers] = CROWDED[0];
    await say(chartMessage(birth, { ...layers, lnExplicit: true }));
    // 679 and 680 stand on either side of the width the board is laid out for.
    for (const width of [320, 360, 430, 600, 679, 680, 768, 1024, 1300]) {
      for (const [shown, board] of [
        [alone, alone],
        [page, face],
      ] as const) {
        await shown.setViewportSize({ width, height: 900 });
        // The frame learns its new size after the outer page does. Measuring before `innerWidth`
        // has changed would test the previous width again.
        await board.waitForFunction((w) => innerWidth === w, width);
        expect(await board.evaluate(textFaults)).toEqual([]);
        // A wider `scrollWidth` would mean that something sticks out and the page scrolls
        // sideways.
        expect(await board.evaluate(() => document.documentElement.scrollWidth)).toBe(width);
      }
    }
  });
});

test('what the user picks is told once, and what the tool says never comes back', async () => {
  const { page, face, say } = await host(700);
  const message = chartMessage({ y: 1990, m: 6, d: 9, hourZhi: 4, gender: 'm' });
  await say(message);
  expect(await face.locator('#ytable').isVisible()).toBe(false);
  expect(await face.locator('.sanh line').count()).toBe(0);

  await face.locator('[data-branch="5"]').click();
  // The second click on the same palace takes the choice back, which is told as `null`.
  await face.locator('[data-branch="5"]').click();
  await expect
    .poll(() => heard(page, 'ov-pick'))
    .toEqual([
      { type: 'ov-pick', branch: 5 },
      { type: 'ov-pick', branch: null },
    ]);

  await say({ ...message, dxStart: 5 });
  await face.getByText('天盘').click();
  await face.locator('.entry').last().click();
  await face.getByText('确定').click();
  // The board was at the decade from age 5, so the last entry leads to the one from age 15. Born
  // in 1990, that age falls in 1990 + 15 − 1 = 2004, the year told along with the decade's palace.
  const told = { type: 'ov-yun', dxBranch: 3, lnYear: 2004, lyMonth: null, lrDay: null, lsHour: null };
  await expect.poll(() => heard(page, 'ov-yun')).toEqual([told]);
  // The board keeps the layer that it showed.
  expect(await face.locator('#grid').innerText()).toContain('大限命');

  await say({ ...message, dxBranch: 3, dxStart: 15, lnYear: 2004, lnExplicit: true });
  // Both messages change the decade and the year, as a user's choice would. If the face echoed
  // them, the list would grow beyond the one entry it has.
  await say({ ...message, dxBranch: 4, dxStart: 25, lnYear: 2015, lnExplicit: true, lyMonth: 2 });
  expect(await heard(page, 'ov-yun')).toEqual([told]);
});

test('the tool follows the face, and a face that loads again finds everything as it was', async () => {
  const page = await open('./apps/ziwei/index.html', { serviceWorkers: 'block' });
  const face = page.frameLocator('.ov-frame');
  await face.locator('.ov-embedded .cell').first().waitFor();
  // The tool's page is zoomed, which misleads the aim of a simulated mouse inside the frame.
  await face.getByText('天盘').dispatchEvent('click');
  await face.getByText('确定').dispatchEvent('click');
  await face.locator('[data-branch="7"]').dispatchEvent('click');
  const board = () => face.locator('#grid').innerText();
  const chosen = await board();
  expect(chosen).toContain('小限');

  const picked = await face.locator('[data-branch="7"] .name').innerText();
  // The name turns up in the tool's own legend, outside the frame, so the pick has crossed over
  // before the frame is reloaded.
  await page.locator('#flyLegend', { hasText: picked }).waitFor();
  // Only the frame reloads and loses its state. The tool's page stays, so the same layers and the
  // pressed palace can come back only if the tool sends them again or the face has kept them.
  await page.frames()[1]?.evaluate(() => location.reload());
  await expect.poll(board, { timeout: 10_000 }).toBe(chosen);
  expect(await face.locator('[data-branch="7"]').getAttribute('aria-pressed')).toBe('true');
});

test('a year beyond the life, chosen on the wheel or by a link, is the last of the life on either side', async () => {
  const birth = './apps/ziwei/#d=1990-06-15&t=5&g=f';
  const board = (page: Page) => page.frameLocator('.ov-frame').locator('.ov-embedded #grid').innerText();
  // The link's board serves as the expected value, so the test needs no fixed text for the last
  // year of this life.
  const linked = await board(await open(`${birth}&y=2200`));
  const page = await open(birth);
  const face = page.frameLocator('.ov-frame');
  await face.locator('.ov-embedded .cell').first().waitFor();
  await face.getByText('天盘').dispatchEvent('click');
  // On to the last decade, and from there to the end of the years.
  const wheels = face.locator('.wheels');
  // `clientX` alone tells which wheel is turned: 0 lies at the left, over the decades, and 2000 is
  // past the right edge of a 360 pixel page, over the years.
  for (let i = 0; i < 10; i++) await wheels.dispatchEvent('wheel', { deltaY: 1, clientX: 0 });
  for (let i = 0; i < 30; i++) await wheels.dispatchEvent('wheel', { deltaY: 1, clientX: 2000 });
  await face.getByText('确定').dispatchEvent('click');
  await expect.poll(() => board(page)).toBe(linked);
});

test('the arrows of the centre step from the chart that is shown', async () => {
  const { face, say } = await host(700);
  await say(chartMessage({ y: 1999, m: 12, d: 31, hourZhi: 0, gender: 'f', name: '<b>林</b>' }));
  const centre = face.locator('.centre');
  await face.getByText('日↑').click();
  // No new message comes between the clicks, so the second step must build on the first. The day
  // goes from 1999-12-31 to 2000-01-01; the hour then goes back from 子 to 亥 while the date stays.
  await face.getByText('时↓').click();
  expect(await centre.innerText()).toContain('姓名:<b>林</b>');
  expect(await centre.innerText()).toContain('钟表时间:2000-01-01 亥时');
});

test('a drag of the wheel ends where it is let go', async () => {
  const page = await open(FACE, { viewport: DESKTOP });
  await page.getByText('天盘').click();
  const middle = page.locator('.entry').nth(1);
  const box = await middle.boundingBox();
  if (!box) throw new Error('no wheel');
  const [x, y] = [box.x + box.width * 0.8, box.y + 70];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Presses in the right part of the entry and drags upwards in five moves, so the wheel sees a
  // path and not a single jump.
  await page.mouse.move(x, y - 61, { steps: 5 });
  await page.mouse.up();
  expect(await middle.innerText()).toContain('1970 庚戌年');
  await page.keyboard.press('Escape');
  expect(await page.locator('.picker').count()).toBe(0);
});
