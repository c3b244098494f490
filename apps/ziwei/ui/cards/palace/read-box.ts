/*
 * Draws a finished reading as one block, from the title down to the notes. It decides nothing
 * about the content: empty parts are skipped, and the choice of words was made when the reading
 * was built. Only the note on sources depends on the settings.
 */
import { html, nothing } from 'lit-html';
import { state } from '../../shared/state.ts';
import type { KeyedText, ReadBox } from './reading.ts';

/** Draws the reading of a palace. */

const MONEY =
  '看钱分两摊：这一宫讲投资与理财（钱怎么进、怎么留）；固定收入看官禄（公司指派）与交友（客户、口碑），教材说奴比官好用。';
const SOURCE =
  '星性文字依传统星曜论十四篇；断语由各星合看而成，一颗星在实际命盘里的分量，还要并看三方四正、四化与运限。';

/**
 * No rows means no list at all, so no empty frame is left on the page.
 */
const keyed = (rows: readonly KeyedText[]) =>
  rows.length
    ? html`<dl class="rd-rows">${rows.map(({ key, text }) => html`<div><dt>${key}</dt><dd>${text}</dd></div>`)}</dl>`
    : nothing;

/**
 * A modifier carries either one text in `v` or a list of tagged items. lit-html escapes strings,
 * so a `<br>` would show as letters; the text is split there, and one break gives two paragraphs.
 */
const modifier = (mod: ReadBox['mods'][number]) => html`
  <div>
    <dt>${mod.k}</dt>
    <dd>
      ${
        'v' in mod
          ? mod.v.split('<br>').map((line) => html`<p>${line}</p>`)
          : mod.items.map(
              ({ n, t, bad }) => html`<span class="rd-tag ${bad ? 'bad' : ''}"><b>${n}</b>${t}</span>`,
            )
      }
    </dd>
  </div>`;

export const readBoxView = ({
  title,
  gist,
  body,
  borrow,
  verdicts,
  stars,
  traits,
  minor,
  mods,
  money,
}: ReadBox) => html`
  <section class="rd">
    <h3>本 宫 解 读</h3>
    <h4>${title}${gist ? html`<small>${gist}</small>` : nothing}</h4>
    ${body ? html`<p>${body}</p>` : nothing}
    ${borrow ? html`<p class="tip">${borrow}</p>` : nothing}
    ${keyed(verdicts)} ${keyed(stars)}
    ${traits.map(({ name, rows }) => html`<h4>${name}<small>星性</small></h4>${keyed(rows)}`)}
    ${minor.length ? html`<h4>同宫辅星</h4>${keyed(minor)}` : nothing}
    ${mods.length ? html`<dl class="rd-rows">${mods.map(modifier)}</dl>` : nothing}
    ${state.settings.teach ? html`<p class="tip">${SOURCE}</p>` : nothing}
    ${money ? html`<p class="tip">${MONEY}</p>` : nothing}
  </section>`;
