import { html, nothing, render } from 'lit-html';
import { deviceStore } from '../../../shared/device-store.ts';
import { publish } from '../../fxvoice/publish.ts';
import { isDue, newerRelease, type Release, webAddress } from './release.ts';
import './notice.css';

/** Tells about a newer release, at most once a day, and never disturbs the charting. */

const env = import.meta.env;
const VERSION_FILE: string = env.VITE_VERSION_FILE || '';
const DOWNLOAD_PAGE: string = env.VITE_DOWNLOAD_PAGE || '';

/** Newer releases also come through the hook, from whatever surrounds the page. */
export async function checkUpdate(): Promise<void> {
  publish('__ZW_UPDATE', showUpdate);
  if (!VERSION_FILE || location.protocol === 'file:') return;
  try {
    const answer = await fetch(`${VERSION_FILE}?t=${Date.now()}`);
    if (answer.ok) showUpdate(await answer.json());
  } catch {
    // Offline, or no version file: charting needs neither.
  }
}

function showUpdate(info: unknown): void {
  const release = newerRelease(info);
  if (!release || !isDue(deviceStore, release, new Date())) return;
  document.getElementById('updBox')?.remove();
  const box = document.createElement('aside');
  box.id = 'updBox';
  box.setAttribute('role', 'status');
  render(
    template(release, () => box.remove()),
    box,
  );
  document.body.append(box);
}

function template({ name, notes, address }: Release, close: () => void) {
  const page = address ?? (DOWNLOAD_PAGE && webAddress(new URL(DOWNLOAD_PAGE, location.href).href));
  return html`
    <p>发现新版本 <b>${name}</b></p>
    ${notes ? html`<p class="upd-notes">${notes}</p>` : nothing}
    <div class="upd-acts">
      ${page ? html`<button type="button" class="btn small primary" @click=${() => location.assign(page)}>去下载</button>` : nothing}
      <button type="button" class="btn small" @click=${close}>稍后</button>
    </div>`;
}
