/** Starts the Xiao Liuren page: the inputs stand on the present moment, and nothing is cast yet. */
import { render } from 'lit-html';
import '../shared/beacon.ts';
import '../shared/input-zoom.ts';
import { page } from './page/page.ts';
import { pointToCast, wasHistOpen } from './page/shared/actions.ts';
import { keepUp, takeNow } from './page/shared/inputs.ts';
import { drawWith, refresh } from './page/shared/refresh.ts';
import { state } from './page/shared/state.ts';

const root = document.getElementById('page');
const top = document.getElementById('top');

drawWith(() => {
  if (root) render(page(state), root);
});

takeNow(state, new Date());

state.histOpen = wasHistOpen();
refresh();

document.addEventListener('visibilitychange', () => {
  if (document.hidden) return;
  keepUp(state, new Date());
  refresh();
});

// Coming back to the page, a browser fills the fields with what it remembers of them.
addEventListener('pageshow', refresh);

/** Enter has its own meaning there. */
const ENTER_IS_TAKEN = 'textarea, select, button, a, summary';

document.addEventListener('keydown', (event) => {
  // A key that confirms what an input method composes is no key of the page's; Safari tells it by code 229.
  const composing = event.isComposing || event.keyCode === 229;
  const taken = event.target instanceof Element && event.target.closest(ENTER_IS_TAKEN);
  if (event.key !== 'Enter' || composing || taken) return;
  event.preventDefault();
  pointToCast();
});

top?.addEventListener('click', () => window.scrollTo({ top: 0 }));
addEventListener('scroll', () => top?.toggleAttribute('hidden', scrollY <= 500), { passive: true });
