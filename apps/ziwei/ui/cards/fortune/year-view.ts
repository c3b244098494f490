import { html, nothing } from 'lit-html';
import { RESULT_ONLY } from '../../state.ts';
import type { Answer, AnswerRow } from './answers.ts';
import type { CruxBox } from './crux-box.ts';
import { baseLineView, matter, section } from './section.ts';
import type { YearSection } from './year.ts';

const crux = ({ title, name, why, body, when, act, proof, shape }: CruxBox) => html`
  <section class="zd-crux">
    <h4>${RESULT_ONLY.on ? `本年症结 · ${name}` : title}</h4>
    <p>${body}</p>
    ${when ? html`<p>${when}</p>` : nothing}
    ${act ? html`<p class="cz-act">${act}</p>` : nothing}
    <details>
      <summary>完整依据（点开）</summary>
      ${why ? html`<p>依据：${why}</p>` : nothing}
      ${shape.length > 0 ? html`<h5>这一块的样子</h5>${shape.map((line) => html`<p>${line}</p>`)}` : nothing}
      ${proof ? html`<p class="tip">${proof}</p>` : nothing}
    </details>
  </section>`;

const row = ({ text, when }: AnswerRow) =>
  html`<li>${text}${when ? html` <small>${when}</small>` : nothing}</li>`;

const answer = ({ key, tone, say, more, groups, base, empty }: Answer) =>
  matter({
    key,
    mark: tone?.word ?? '',
    tone: tone ? (tone.good ? 'pos' : 'neg') : 'quiet',
    say: html`
      ${say}
      ${more ? html`<p class="tip">${more}</p>` : nothing}`,
    rest: html`
      ${groups.map(({ title, rows }) => html`<h5>${title}</h5><ul>${rows.map(row)}</ul>`)}
      ${
        base.length > 0
          ? html`
            <h5>本命底子 · 静态不改</h5>
            <ul>${base.map(({ name, text }) => html`<li>${RESULT_ONLY.on ? nothing : html`<b>${name}：</b>`}${text}</li>`)}</ul>`
          : nothing
      }
      ${empty ? html`<p>${empty}</p>` : nothing}`,
  });

export const yearView = (year: YearSection, pager: unknown) =>
  section(
    year,
    html`
      ${pager} ${baseLineView(year.base)} ${year.crux ? crux(year.crux) : nothing}
      ${year.note ? html`<p class="tip">${year.note}</p>` : nothing}
      ${year.fromDecade ? html`<p class="zd-top"><b>十年推到今年｜</b>${year.fromDecade}</p>` : nothing}
      ${year.answers.map(answer)}
      ${year.empty ? html`<p>${year.empty}</p>` : nothing}`,
  );
