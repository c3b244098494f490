/*
 * Registers the service worker and brings newer releases to the page. startOffline waits for the
 * page to load, then register probes once and again whenever the page comes back into view. The
 * probe reaches the page only through the object from worldOf, which supplies the script, the
 * storage, the button and the reload. Two flags last until the next reload: touched bars a reload
 * that nobody asked for, and verShown allows one button.
 */
import { deviceStore } from '../../../shared/device-store.ts';
import { lookup } from '../../core/registry.ts';
import { buttonTexts, type ProbeWorld, probe } from './release-probe.ts';
import './offline.css';

/** Whether this page may keep itself for offline use: not from disk, and not inside the Android shell. */
export const canWorkOffline = (): boolean =>
  'serviceWorker' in navigator && location.protocol.startsWith('http') && !lookup('ZWNative');

let touched = false;
let verShown = false;

function showNewVer(auto: boolean, registration: ServiceWorkerRegistration) {
  if (verShown) return null;
  verShown = true;
  const button = document.createElement('button');
  button.className = 'new-version';
  const text = buttonTexts();
  button.textContent = auto ? text.auto : text.manual;
  button.addEventListener('click', async () => {
    button.textContent = text.busy;
    await takeOver(registration);
    location.reload();
  });
  document.body.append(button);
  // The caller gets a setter for the label, since the button itself stays private to this
  // function.
  return (text: string) => {
    button.textContent = text;
  };
}

/**
 * A failed check, as when the device is offline, counts as no news, so the callers go on.
 */
const update = (registration: ServiceWorkerRegistration): Promise<unknown> =>
  registration.update().catch(() => undefined);

/** Until the new release is stored whole, a reload would only show the old one again. */
async function takeOver(registration: ServiceWorkerRegistration): Promise<boolean> {
  await update(registration);
  // With no worker installing or waiting there is nothing to wait for, and the answer is true at
  // once. Otherwise 'activated' gives true, and 'redundant', the state of a worker whose
  // installation failed, gives false.
  const next = registration.installing ?? registration.waiting;
  if (!next) return true;
  return new Promise((resolve) =>
    next.addEventListener('statechange', () => {
      if (next.state === 'activated' || next.state === 'redundant') resolve(next.state === 'activated');
    }),
  );
}

const worldOf = (registration: ServiceWorkerRegistration): ProbeWorld => ({
  // The changing query and no-store keep an older copy in the HTTP cache from answering.
  fetchScript: async () => (await fetch(`./sw.js?t=${Date.now()}`, { cache: 'no-store' })).text(),
  device: deviceStore,
  // A getter puts off touching sessionStorage, which throws where storage is blocked, until the
  // probe asks for it. Thrown while this object is built, the error would come before look has
  // attached its catch.
  get tab() {
    return sessionStorage;
  },
  mayReload: () => !touched && document.visibilityState === 'visible',
  showNewVer: (auto) => showNewVer(auto, registration),
  takeOver: () => takeOver(registration),
  reload: () => location.reload(),
});

async function register(): Promise<void> {
  const registration = await navigator.serviceWorker.register('./sw.js');
  const look = () => probe(worldOf(registration)).catch(() => undefined);
  document.addEventListener('visibilitychange', async () => {
    if (document.visibilityState !== 'visible') return;
    await update(registration);
    await look();
  });
  await look();
}

/** Registers the page cache once the page has loaded and watches for newer releases from then on. */
export function startOffline(): void {
  if (!canWorkOffline()) return;
  for (const type of ['input', 'change']) {
    // Capturing at the window hears the event even if a handler further down stops it from
    // bubbling.
    addEventListener(
      type,
      () => {
        touched = true;
      },
      { capture: true },
    );
  }
  const start = () => void register().catch(() => undefined);
  // Once the page is complete the load event has passed, and a listener added now would never run.
  if (document.readyState === 'complete') start();
  else addEventListener('load', start, { once: true });
}
