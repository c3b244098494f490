import '../shared/beacon.ts';
import './portal.css';

/** Pages outside this collection. A link whose page no build has named leads to the note about it here. */
const { VITE_DOWNLOAD_PAGE: download, VITE_TERMS_PAGE: terms, VITE_PRIVACY_PAGE: privacy } = import.meta.env;

for (const [name, address] of Object.entries({ download, terms, privacy })) {
  if (!address) continue;
  for (const link of document.querySelectorAll<HTMLAnchorElement>(`[data-page="${name}"]`)) {
    link.href = address;
  }
}

/** The collection's own page cache, for the whole site. */
async function keepForOffline(): Promise<void> {
  const registration = await navigator.serviceWorker.register('./sw.js', {
    scope: './',
    updateViaCache: 'none',
  });
  await registration.update();
}

if (location.protocol === 'https:' && 'serviceWorker' in navigator) {
  addEventListener('load', () => void keepForOffline().catch(() => undefined));
}
