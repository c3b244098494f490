/** Starts the Xiao Liuren page: the inputs stand on the present moment, and nothing is cast yet. */
import { render } from 'lit-html';
import '../shared/input-zoom.ts';
import { changed, pointToCast, wasHistOpen } from './page/actions.ts';
import { drawNextPart } from './page/backstage/backstage.ts';
import { keepUp, takeNow } from './page/inputs.ts';
import { page } from './page/page.ts';
import { drawWith, refresh } from './page/refresh.ts';
import { state } from './page/state.ts';

const root = document.getElementById('page');
const top = document.getElementById('top');

drawWith(() => {
  if (root) render(page(state), root);
  drawNextPart(state);
});

takeNow(state, new Date());

// A page left open in the afternoon is asked again at midnight.
document.addEventListener('visibilitychange', () => {
  if (!document.hidden && keepUp(state, new Date())) changed();
});

state.histOpen = wasHistOpen();
refresh();

/** Enter has its own meaning there. */
const ENTER_IS_TAKEN = 'textarea, select, button, a, summary';

document.addEventListener('keydown', (event) => {
  const elsewhere = event.target instanceof Element && !event.target.closest(ENTER_IS_TAKEN);
  // A key that confirms what an input method composes is no key of the page's; Safari tells it by code 229.
  const composing = event.isComposing || event.keyCode === 229;
  if (event.key !== 'Enter' || composing) return;
  // A key held down would go on to press the button that it has just pointed to.
  if (event.repeat) event.preventDefault();
  if (event.repeat || !elsewhere) return;
  event.preventDefault();
  pointToCast();
});

top?.addEventListener('click', () => window.scrollTo({ top: 0 }));
addEventListener('scroll', () => top?.toggleAttribute('hidden', scrollY <= 500), { passive: true });
