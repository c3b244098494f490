import { html } from 'lit-html';
import { injectCSS } from '../../../years/private/panels/mount.ts';

/** What the digest module draws into an element of its own; when it can't, the reason. */
export function drawn(build: (host: HTMLElement) => unknown, failure: string) {
  injectCSS();
  const host = document.createElement('div');
  try {
    build(host);
    return host;
  } catch (error) {
    console.warn(error);
    return html`<p class="yun-empty">${failure}：${(error instanceof Error && error.message) || '未知原因'}</p>`;
  }
}
