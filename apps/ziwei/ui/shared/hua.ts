import { html } from 'lit-html';
import type { Hua } from '../../core/types.ts';
import './hua.css';

export const SH_CLASS = { 禄: 'L', 权: 'Q', 科: 'K', 忌: 'J' } satisfies Record<Hua, string>;

/** A transformation as a coloured mark. */
export const huaMark = (type: Hua) => html`<span class="ok ${SH_CLASS[type]}">${type}</span>`;
