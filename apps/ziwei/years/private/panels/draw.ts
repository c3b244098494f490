import { html, render, type TemplateResult } from 'lit-html';

type View = (redraw: () => void) => TemplateResult;

/** Fills a place on the page and forgets what stood there; the view may ask to be drawn again. */
export function drawInto(host: HTMLElement, view: View): void {
  const drawn = document.createDocumentFragment();
  const redraw = () => void render(view(redraw), drawn);
  redraw();
  host.replaceChildren(drawn);
}

export const empty = (text: string): TemplateResult => html`<p class="pv-empty">${text}</p>`;

const labelled = ({ currentTarget }: Event): void => {
  const section = currentTarget as HTMLDetailsElement;
  const button = section.querySelector('.pv-tg');
  if (button) button.textContent = section.open ? '收起' : '展开';
};

/** The button lies in the summary, whose own click would fold the section back. */
const flip = (event: Event): void => {
  event.preventDefault();
  event.stopPropagation();
  const section = (event.currentTarget as HTMLElement).closest('details');
  if (section) section.open = !section.open;
};

export const section = (title: string, body: unknown): TemplateResult => html`
  <details class="pv-sec" open @toggle=${labelled}>
    <summary class="pv-h1">
      ${title}<button type="button" class="pv-tg" title="收起或展开这一段" @click=${flip}>收起</button>
    </summary>
    <div class="pv-sec-b">${body}</div>
  </details>`;
