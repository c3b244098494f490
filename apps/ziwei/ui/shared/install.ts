/*
 * Tells whether the page already runs as an app and, if not, leads the user to installing it.
 * initInstall catches the browser's offer and parks it in the module variable held, which
 * doInstall spends on a later click. Without an offer the click opens the instructions and shows a
 * hint for the platform. The offer comes as an event, so initInstall has to run before the browser
 * sends it.
 */
import { isIOS } from '../../../shared/ios.ts';
import { toast } from '../../../shared/toast.ts';

/** How the page becomes an app of its own on this device. */

/** The browser's offer to install the page, held back until the user asks for it. */
interface InstallPrompt extends Event {
  prompt(): Promise<void>;
  userChoice: Promise<{ outcome: 'accepted' | 'dismissed' }>;
}

let held: InstallPrompt | null = null;

export const isPromptHeld = (): boolean => held !== null;

const fromHomeScreen = (): boolean => 'standalone' in navigator && navigator.standalone === true;
const shownAs = (mode: string): boolean => matchMedia(`(display-mode: ${mode})`).matches;

export const isStandalone = (): boolean =>
  location.protocol === 'file:' ||
  shownAs('standalone') ||
  shownAs('window-controls-overlay') ||
  fromHomeScreen();

/**
 * Narrower than isStandalone: a page opened from disk or shown with a window controls overlay
 * doesn't count here.
 */
export const isHomeScreenApp = (): boolean => fromHomeScreen() || shownAs('standalone');

export function installTip(): string {
  if (isStandalone()) return '已以独立应用方式运行';
  if (isIOS()) return 'Safari：底部「分享」→「添加到主屏幕」';
  if (/Android/.test(navigator.userAgent)) return 'Chrome：右上「⋮」→「安装应用 / 添加到主屏幕」';
  return 'Chrome / Edge：地址栏右侧「安装」图标';
}

/** Without an offer from the browser, `showSteps` opens the instructions. */
export async function doInstall(showSteps: () => void): Promise<void> {
  if (isStandalone()) {
    toast('已经是独立应用，无需再装');
    return;
  }
  if (!held) {
    showSteps();
    toast(installTip());
    return;
  }
  // An offer can be used once, so it is given up before the wait; a second click meanwhile gets
  // the instructions instead of another prompt on the same event.
  const offer = held;
  held = null;
  const outcome = await offer
    .prompt()
    .then(() => offer.userChoice)
    .then((choice) => choice.outcome)
    .catch(() => 'dismissed');
  toast(outcome === 'accepted' ? '正在安装' : '已取消');
}

export function initInstall(showSteps: () => void): void {
  const button = document.getElementById('btnInstall');
  if (isStandalone()) button?.remove();
  button?.addEventListener('click', () => void doInstall(showSteps));
  addEventListener('beforeinstallprompt', (event) => {
    // Keeps the browser from showing its own install banner, so that the button decides when to
    // ask.
    event.preventDefault();
    held = event as InstallPrompt;
    if (button) button.hidden = false;
  });
  addEventListener('appinstalled', () => {
    held = null;
    if (button) button.hidden = true;
    toast('已安装到主屏幕');
  });
}
