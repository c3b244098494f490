/// <reference lib="webworker" />
/** Keeps the tool and its chart face for offline use; code comes from the network first. */
import { deleteOutdated } from '../shared/cache/stores.ts';

const worker = self as unknown as ServiceWorkerGlobalScope;
const toolPage = worker.registration.scope;

const isCode = (request: Request): boolean =>
  request.mode === 'navigate' || /\.(html|js|css)$|\/$/.test(new URL(request.url).pathname);

const isOwn = (url: URL): boolean => url.origin === worker.location.origin;

/** Only a load of the tool's own page may be answered with the stored tool page. */
const isToolLoad = (request: Request): boolean =>
  request.mode === 'navigate' &&
  request.destination === 'document' &&
  request.url.replace(/(?:index\.html)?(?:[?#].*)?$/, '') === toolPage;

/** Stored without its query, so that a page opened with many queries is stored once. */
async function store(request: Request, response: Response): Promise<void> {
  const url = new URL(request.url);
  if (response.status !== 200 || !isOwn(url)) return;
  url.search = '';
  await (await caches.open(CACHE)).put(url.href, response);
}

const keep = (event: FetchEvent, response: Response): Response => {
  event.waitUntil(store(event.request, response.clone()).catch(() => undefined));
  return response;
};

// Hosts vary answers by headers that change nothing here, so stored copies match whatever the request's headers.
async function stored(request: Request): Promise<Response | undefined> {
  const cache = await caches.open(CACHE);
  return (
    (await cache.match(request, { ignoreSearch: true, ignoreVary: true })) ??
    (isToolLoad(request) ? cache.match(toolPage) : undefined)
  );
}

async function networkFirst(event: FetchEvent): Promise<Response> {
  try {
    return keep(event, await fetch(event.request, { cache: 'reload' }));
  } catch (offline) {
    const copy = await stored(event.request);
    if (copy) return copy;
    throw offline;
  }
}

async function storeFirst(event: FetchEvent): Promise<Response> {
  const copy = await stored(event.request);
  const fresh = fetch(event.request).then((response) => keep(event, response));
  if (!copy) return fresh;
  event.waitUntil(fresh.catch(() => undefined));
  return copy;
}

worker.addEventListener('install', (event) => {
  const fill = async () => {
    const cache = await caches.open(CACHE);
    await cache.addAll(FILES.map((file) => new Request(file, { cache: 'reload' })));
    await worker.skipWaiting();
  };
  event.waitUntil(fill());
});

worker.addEventListener('activate', (event) => {
  event.waitUntil(deleteOutdated().then(() => worker.clients.claim()));
});

worker.addEventListener('fetch', (event) => {
  const { request } = event;
  if (request.method !== 'GET' || new URL(request.url).pathname.includes('/api/')) return;
  event.respondWith(isCode(request) ? networkFirst(event) : storeFirst(event));
});
