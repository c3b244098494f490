/// <reference lib="webworker" />
/** Keeps the tool and its chart face, and serves them from one release at a time, with or without a network. */
import { keepRelease, plain } from '../shared/cache/stores.ts';

const worker = self as unknown as ServiceWorkerGlobalScope;

// Hosts vary answers by headers that change nothing here.
const ANY_HEADERS = { ignoreVary: true };

async function answer(request: Request): Promise<Response> {
  const cache = await caches.open(CACHE);
  const address = request.url.replace(/index\.html(?=$|[?#])/, '');
  const copy =
    (await cache.match(address, { ...ANY_HEADERS, ignoreSearch: true })) ??
    // A page still open from the release before asks for the files of that one.
    (await caches.match(request, ANY_HEADERS));
  return copy ? plain(copy) : fetch(request);
}

keepRelease(worker);

worker.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  const isOwn = origin === worker.location.origin && !pathname.includes('/api/');
  if (request.method === 'GET' && isOwn) event.respondWith(answer(request));
});
