/*
 * Lays out the layers in force as a list. The rows are worked out anew by currentLayers whenever
 * content runs, so the card keeps nothing itself; the closing tip appears only once the context
 * holds an hour.
 */
import { html, nothing } from 'lit-html';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { state } from '../../shared/state.ts';
import { currentLayers } from './rows.ts';
import './current.css';

export const currentLayerCard: ReadingCard = {
  key: 'info',
  title: '当前运限',
  body: 'xianInfo',
  on: ['full', 'year', 'layer', 'palace'],
  content: (view) => html`
    <dl class="now-layers">
      ${currentLayers(view, state.lnSrc).map(
        ({ label, value, sihua }) => html`
          <div><dt>${label}</dt><dd>${value}${sihua ? html`<small>${sihua}</small>` : nothing}</dd></div>`,
      )}
    </dl>
    ${view.ctx.ls ? html`<p class="tip">流日按当日干支起四化；流时无独立干支，取流时命宫宫干飞化。</p>` : nothing}`,
};
