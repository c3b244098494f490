import './toast.css';

const SHOWN_MS = 2200;
let hiding: number | undefined;

/** A short message at the foot of the window; a new one replaces the one on screen. */
export function toast(text: string): void {
  const box = document.getElementById('toast');
  if (!box) return;
  box.textContent = text;
  box.classList.add('on');
  clearTimeout(hiding);
  hiding = window.setTimeout(() => box.classList.remove('on'), SHOWN_MS);
}
