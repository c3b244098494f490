/*
 * Renders a line with its odd-indexed parts bold, the others plain.
 */
import { html } from 'lit-html';
import type { Line } from '../../history/bias.ts';

export const lineView = (line: Line) => line.map((text, i) => (i % 2 === 1 ? html`<b>${text}</b>` : text));
