/**
 * What both page caches do alike: a release fills a store of its own, whole, before it serves, and its files stay as
 * they are from then on.
 */

/** "ziwei-v184" → "ziwei-v": the part of a store's name that its later versions share. */
const family = (name: string): string => name.replace(/\d+$/, '');

/**
 * The stores that a new version clears away: its own earlier ones, never another cache's. The last of them stays, for
 * the pages that are still open from it.
 */
export const outdated = (names: readonly string[], current: string): string[] =>
  names.filter((name) => name !== current && family(name) === family(current)).slice(0, -1);

async function install(worker: ServiceWorkerGlobalScope): Promise<void> {
  const cache = await caches.open(CACHE);
  // All or nothing: a connection that breaks leaves the running version in charge.
  await cache.addAll(FILES.map((file) => new Request(file, { cache: 'reload' })));
  await worker.skipWaiting();
}

async function activate(worker: ServiceWorkerGlobalScope): Promise<void> {
  await Promise.all(outdated(await caches.keys(), CACHE).map((name) => caches.delete(name)));
  await worker.clients.claim();
}

export function keepRelease(worker: ServiceWorkerGlobalScope): void {
  worker.addEventListener('install', (event) => event.waitUntil(install(worker)));
  worker.addEventListener('activate', (event) => event.waitUntil(activate(worker)));
}

const typeOf = (url: string): string => {
  const { pathname } = new URL(url);
  if (pathname.endsWith('.js')) return 'text/javascript; charset=utf-8';
  return pathname.endsWith('.css') ? 'text/css; charset=utf-8' : 'text/html; charset=utf-8';
};

export const wasRedirected = (response: Response): boolean =>
  response.redirected || response.type === 'opaqueredirect';

/** Browsers reject a redirected answer from a page cache, so such an answer is made anew. */
export async function plain(response: Response): Promise<Response> {
  if (!wasRedirected(response)) return response;
  try {
    const body = await response.clone().arrayBuffer();
    const type = response.headers.get('content-type') ?? typeOf(response.url);
    return new Response(body, { status: 200, statusText: 'OK', headers: { 'content-type': type } });
  } catch {
    return response;
  }
}
