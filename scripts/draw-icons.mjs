/** Renders the drawings of art/ to the icons and start-up images that devices ask for. */
import { copyFileSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { installBrowser, installPackages, root } from './install.mjs';

// Playwright is imported dynamically after this step; a static import would be resolved before
// anything could be installed.
installPackages();
const { chromium } = await import('playwright-core');

const paper = '#efe7d6';
/** Portrait sizes of the phones and tablets that show a start-up image, in device pixels. */
const screens = [
  [640, 1136],
  [750, 1334],
  [828, 1792],
  [1125, 2436],
  [1170, 2532],
  [1179, 2556],
  [1242, 2208],
  [1242, 2688],
  [1284, 2778],
  [1290, 2796],
  [1536, 2048],
];

const browser = await chromium.launch({ executablePath: installBrowser() });
const page = await browser.newPage();

/**
 * Centres one drawing on the paper colour and saves a picture of the page under public/. Calls
 * must be awaited in turn, since they all share one page.
 */
async function draw(drawing, [width, height], file) {
  // The drawing is embedded in the page, so the browser has no file to load.
  const image = `data:image/svg+xml;base64,${readFileSync(join(root, 'art', drawing)).toString('base64')}`;
  // A square icon is filled to its full width; on a start-up image the drawing takes 45% of the
  // width, 288 pixels of 640.
  const size = width === height ? width : Math.round(width * 0.45);
  // At the default scale of 1 the viewport's size is also the size of the saved picture.
  await page.setViewportSize({ width, height });
  await page.setContent(
    `<body style="margin:0;height:100vh;display:grid;place-items:center;background:${paper}"><img width="${size}" src="${image}">`,
  );
  await page.screenshot({ path: join(root, 'public', file) });
}

for (const size of [180, 192, 512]) await draw('lumora.svg', [size, size], `icons/icon-${size}.png`);
for (const [width, height] of screens)
  await draw('lumora.svg', [width, height], `icons/start-${width}x${height}.png`);
for (const size of [192, 512]) await draw('ziwei.svg', [size, size], `apps/ziwei/icons/icon-${size}.png`);
await draw('ziwei.svg', [180, 180], 'apps/ziwei/icons/apple-touch-icon.png');
// The vector icons need no rendering and are copied unchanged.
copyFileSync(join(root, 'art/ziwei.svg'), join(root, 'public/apps/ziwei/icon.svg'));
copyFileSync(join(root, 'art/liuren.svg'), join(root, 'public/icons/liuren.svg'));
copyFileSync(join(root, 'art/hepan.svg'), join(root, 'public/icons/hepan.svg'));
// An open browser would keep the script from ending.
await browser.close();
