import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { profile, useBrowser } from './browser.ts';

useBrowser();

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
};

/** The built site on a host of its own, which moves to a newer release and loses its connection as told. */
const host = {
  newer: false,
  /** How many requests are answered whole; the next one breaks off in the middle, and then nothing comes. */
  left: Number.POSITIVE_INFINITY,
  server: null as Server | null,
  url: '',
};

/** The newer release has other names for its scripts and styles, and none of the older ones. */
const renamed = (text: string): string =>
  text.replace(/(-[\w-]{8})(\.(?:js|css))\b/g, '$1new$2').replace(/'ziwei-v\d+'/, "'ziwei-v999'");

async function fileAt(path: string): Promise<Buffer> {
  const name = path.endsWith('/') ? `${path}index.html` : path;
  const hashed = /-[\w-]{8}(?:new)?\.(?:js|css)$/.test(name);
  if (hashed && name.includes('new.') !== host.newer) throw new Error('not of this release');
  const body = await readFile(`dist${name.replace(/new(?=\.(js|css)$)/, '')}`);
  return host.newer && /\.(html|js)$/.test(name) ? Buffer.from(renamed(body.toString())) : body;
}

beforeAll(async () => {
  host.server = createServer(async (request, response) => {
    const { pathname } = new URL(request.url ?? '', 'http://host');
    host.left -= 1;
    if (host.left < -1) return void request.socket.destroy();
    const body = await fileAt(pathname).catch(() => null);
    if (!body) return void response.writeHead(404).end();
    const type = TYPES[extname(pathname) || '.html'] ?? 'application/json';
    response.writeHead(200, { 'content-type': type, 'content-length': body.length });
    if (host.left >= 0) response.end(body);
    else response.write(body.subarray(0, body.length / 2), () => request.socket.destroy());
  });
  await new Promise<void>((ready) => host.server?.listen(0, '127.0.0.1', ready));
  host.url = `http://127.0.0.1:${(host.server.address() as AddressInfo).port}/apps/ziwei/`;
});

afterAll(() => {
  host.server?.closeAllConnections();
  host.server?.close();
});

/** Which releases the open page and its chart face are made of, once both are there. */
async function releases(page: Page): Promise<string[]> {
  expect(await page.frameLocator('.ov-frame').locator('body.ov-embedded #grid').innerText()).toContain('紫');
  await page.locator('#detailBody:not([aria-busy])').waitFor();
  const loaded = await Promise.all(
    page
      .frames()
      .map((frame) => frame.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))),
  );
  const hashed = loaded.flat().filter((name) => /-[\w-]{8,}\.(js|css)$/.test(name));
  return [...new Set(hashed.map((name) => (/new\.\w+$/.test(name) ? 'newer' : 'older')))];
}

/** Asks for the newer release, and waits until it serves or has failed to come. */
const update = (page: Page) =>
  page.evaluate(async () => {
    const registration = await navigator.serviceWorker.ready;
    await registration.update().catch(() => undefined);
    const next = registration.installing ?? registration.waiting;
    while (next && next.state !== 'activated' && next.state !== 'redundant') {
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
  });

test('wherever the connection breaks in an update, the tool reopens whole', {
  timeout: 590_000,
}, async () => {
  const page = await (await profile()).newPage();
  await page.goto(host.url);
  await page.waitForFunction(() => navigator.serviceWorker.controller !== null);

  host.newer = true;
  for (const requests of [0, 2, 10, 25]) {
    host.left = requests;
    await page.goto(host.url);
    // Typing keeps the page from reloading itself.
    await page.getByLabel('姓名').fill('林一');
    await update(page);
    host.left = -1;
    await page.goto(host.url);
    expect(await releases(page), `cut after ${requests} requests`).toEqual(['older']);
  }

  host.left = Number.POSITIVE_INFINITY;
  await page.goto(host.url);
  await page.getByLabel('姓名').fill('林一');
  await update(page);
  // The page that is still open goes on with the files of its own release.
  await page.click('#btnGlossary');
  await page.locator('#glBody').getByText('化忌').first().waitFor();
  expect(await releases(page)).toEqual(['older']);

  host.left = -1;
  await page.goto(host.url);
  expect(await releases(page)).toEqual(['newer']);
});
