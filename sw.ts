/// <reference lib="webworker" />
/** Keeps the collection's own files; page loads stay with the browser. */
import { keepRelease, plain, wasRedirected } from './apps/shared/cache/stores.ts';

const worker = self as unknown as ServiceWorkerGlobalScope;
const site = new URL(worker.registration.scope).pathname;

/** Instructions, downloads and documents of the site are none of this cache's business. */
const inScope = (path: string): boolean => {
  // With a scope of `/kit/`, the path `/kit/apps/x.js` leaves `apps/x.js` and passes. The bare
  // scope leaves an empty rest, which passes too.
  const inside = path.startsWith(site) ? path.slice(site.length) : null;
  return inside !== null && /^$|^manifest\.webmanifest$|^apps\/|^icons\//.test(inside);
};

async function cachePut(request: Request, response: Response): Promise<void> {
  // `put` would store a 404 without complaint, and `answer` would then serve it from the cache.
  if (!response.ok || wasRedirected(response)) return;
  await (await caches.open(CACHE)).put(request, response);
}

const offlinePage = (): Response =>
  new Response(
    `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>离线</title><body style="margin:0;min-height:100vh;display:grid;place-content:center;text-align:center;background:#efe7d6;color:#3a2f26;font-family:serif">
<p>网络未连接</p><small style="color:#857a6c">联网后重新打开即可继续使用</small>`,
    { status: 503, headers: { 'content-type': 'text/html; charset=utf-8' } },
  );

async function answer(event: FetchEvent): Promise<Response> {
  const { request } = event;
  const cache = await caches.open(CACHE);
  try {
    // The cache is asked first, even if the headers named in Vary differ; only a miss reaches the
    // network.
    const copy = await cache.match(request, { ignoreVary: true });
    if (copy) return await plain(copy);
    const response = await fetch(request);
    // Cloned before `plain` gets the response, since a body can be read once. A failed write is
    // swallowed, so the page still gets its answer.
    event.waitUntil(cachePut(request, response.clone()).catch(() => undefined));
    return await plain(response);
  } catch {
    // Without a network, a copy under another query will do: `x.js?v=1` answers `x.js?v=2`.
    const copy = await cache.match(request, { ignoreSearch: true, ignoreVary: true });
    return copy ? plain(copy) : offlinePage();
  }
}

keepRelease(worker);

worker.addEventListener('fetch', (event) => {
  const { request } = event;
  const url = new URL(request.url);
  const handled =
    request.method === 'GET' && request.mode !== 'navigate' && url.origin === worker.location.origin;
  // Without `respondWith` the browser handles the request itself.
  if (handled && inScope(url.pathname)) event.respondWith(answer(event));
});
