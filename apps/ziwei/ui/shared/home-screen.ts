import { render as draw, html, svg } from 'lit-html';
import { readText, deviceStore as store, writeText } from '../../../shared/device-store.ts';
import { isIOS } from '../../../shared/ios.ts';
import { ADD_TO_HOME, languageOf, NEW_ICON, type Tip } from './home-screen-texts.ts';
import { isHomeScreenApp } from './install.ts';
import './home-screen.css';

/** iPhones neither offer to install a page nor renew its icon, so the page says how. */

const TIP_CLOSED = 'iosTipClosed';
const ICON_SEEN = 'zw.iconver.v1';
const ICON_VER = '2';

const SHARE = svg`<path d="M12 15V3m0 0L8 7m4-4 4 4M6 11H5v10h14V11h-1"/>`;
const CHECKED = svg`<rect x="3" y="3" width="18" height="18" rx="5"/><path d="m8 12 3 3 5-6"/>`;

/** What the user closed stays closed; a tip left alone comes back at the next start. */
function show(id: string, { pieces, close }: Tip, icon: unknown, closed: () => void): void {
  const bar = document.createElement('div');
  bar.id = id;
  bar.className = 'home-tip';
  const dismiss = () => {
    bar.remove();
    closed();
  };
  draw(
    html`
      <svg viewBox="0 0 24 24" aria-hidden="true">${icon}</svg>
      <p>${pieces.map((piece, i) => (i % 2 ? html`<b>${piece}</b>` : piece))}</p>
      <button type="button" class="btn small" @click=${dismiss}>${close}</button>`,
    bar,
  );
  document.body.append(bar);
}

/** Storage that is switched off could not keep a tip closed. */
function canRemember(): boolean {
  try {
    store.getItem(TIP_CLOSED);
    return true;
  } catch {
    return false;
  }
}

export function startHomeScreenTips(): void {
  if (!canRemember()) return;
  const language = languageOf(navigator.language);
  const installed = isHomeScreenApp();
  if (isIOS() && !installed && readText(store, TIP_CLOSED) !== '1') {
    const closed = () => writeText(store, TIP_CLOSED, '1');
    setTimeout(() => show('iosTip', ADD_TO_HOME[language], SHARE, closed), 2200);
  }
  const iconSeen = readText(store, ICON_SEEN);
  const sawIcon = () => writeText(store, ICON_SEEN, ICON_VER);
  // Only an icon that an earlier release put on the home screen is out of date.
  if (iconSeen && iconSeen !== ICON_VER && isIOS() && installed) {
    setTimeout(() => show('iconTip', NEW_ICON[language], CHECKED, sawIcon), 2600);
  } else if (iconSeen !== ICON_VER) sawIcon();
}
