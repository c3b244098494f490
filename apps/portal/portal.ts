import '../shared/beacon.ts';
import './portal.css';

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
