/*
 * Draws the card for a typed question and keeps the question and its answer in the shared state.
 * Submitting or picking a sample computes the answer, stores it with a key of the chart and time,
 * and redraws body and summary. Both read it back through answerFor, which discards it once the
 * key no longer fits. An unmistakable cry for help is checked before any of this, both when
 * submitting and when drawing.
 */
import { render as draw, html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { helpCard, helpLine } from '../../../../shared/help/card.ts';
import { needOf } from '../../../../shared/help/need.ts';
import { yearOfAge } from '../../../core/layers.ts';
import { fitsReader } from '../../../core/minors.ts';
import { ZWFEEDBACK } from '../../shared/feedback/bar.ts';
import { cardOf, saveFold, setFold } from '../../shared/fold.ts';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { jieMonthNow } from '../../shared/year-months.ts';
import { answerTo, type Situation } from './answer.ts';
import { askKey } from './key.ts';
import { resultView } from './result-view.ts';
import { teachingView } from './teaching/answer-view.ts';
import './ask.css';
import { SAMPLES } from '../../../answers/ask/topics.ts';
import { evaluate } from '../../../formula/evaluate.ts';

/** One typed question about the chart on screen, and its answer. */

const EXAMPLES = ['学历如何', '感情怎么样', '什么时候结婚', '适合做什么工作'];
const CAUTION = '涉及未成年、医疗、法律的问题，命理只给方向；具体怎么办，听医生和律师的。';

/**
 * Draws nothing unless both places are in the page, so body and summary can't get out of step
 * here.
 */
function redraw(view: View): void {
  const [body, sum] = ['askBody', 'askSum'].map((id) => document.getElementById(id));
  if (!body || !sum) return;
  draw(content(view), body);
  draw(summary(view), sum);
  ZWFEEDBACK.install();
}

const situationOf = ({ chart, ctx, fxr: formulas }: View): Situation => {
  const { lyMonth, lrDay, lsHour, tst } = state;
  // City and longitude go along only while tst is on; otherwise the options lack these keys
  // altogether.
  const place = tst.on ? { city: tst.city, lon: tst.lng } : {};
  return { chart, ctx, formulas, options: { lyMonth: lyMonth ?? jieMonthNow(), lrDay, lsHour, ...place } };
};

/** Answers name years by their formulas, which take a phone a while to test for the first time. */
function* workAhead(view: View): Generator<void> {
  const { chart, ctx } = view;
  const first = yearOfAge(chart, 10);
  const years = Array.from({ length: 75 }, (_, i) => first + i);
  const isSoon = (year: number) => year >= ctx.year && year < ctx.year + 12;
  // The coming twelve years go first. With a first year of 2000 and 2026 on screen, 2026 to 2037
  // are tested, then 2000 to 2025 and 2038 to 2074, none of them twice.
  for (const year of [...years.filter(isSoon), ...years.filter((year) => !isSoon(year))])
    yield void evaluate(chart, { liunianYear: year });
  // Each yield hands control back between two steps, and void drops the result, as only the work
  // itself is wanted.
  for (const q of ['财运如何', '什么时候结婚']) yield void answerTo(q, situationOf(view));
}

function askSubmit(view: View): void {
  const q = state.ask.q.trim();
  // A blank question or an unmistakable cry gives no answer, and storing that also clears the
  // earlier one.
  const answer = q && needOf(q) !== 'unmistakable' ? answerTo(q, situationOf(view)) : null;
  state.ask.ans = answer && { key: askKey(view, state), answer };
  redraw(view);
  document.querySelector<HTMLElement>('.ask-row input')?.focus({ preventScroll: true });
}

/** An answer belongs to the chart and the time that it was asked about. */
function answerFor(view: View) {
  const { ans } = state.ask;
  // Clears the state even while drawing, so an answer dropped by a change of year doesn't return
  // when the year is changed back. The typed question stays.
  if (ans && ans.key !== askKey(view, state)) state.ask.ans = null;
  return state.ask.ans?.answer ?? null;
}

function summary(view: View): string {
  const answer = answerFor(view);
  // A hint has no label, so it leaves the same invitation as no question at all.
  if (answer?.ok) return answer.label;
  return state.settings.teach ? '点开问一句：今年运势怎么样 / 适合做什么工作' : '问一句，直接看结论';
}

function questionRow(view: View, isCry: boolean) {
  const { chart } = view;
  const ask = (question: string) => {
    state.ask.q = question;
    askSubmit(view);
  };
  const clear = (event: KeyboardEvent) => {
    // While an input method composes, the key is its own.
    if (event.key !== 'Escape' || event.isComposing || event.keyCode === 229) return;
    event.preventDefault();
    state.ask = { q: '', ans: null };
    redraw(view);
  };
  const type = (event: Event) => {
    const had = needOf(state.ask.q);
    state.ask.q = (event.target as HTMLInputElement).value;
    // Letters alone cause no redraw; it takes a change in the need for help. The last answer thus
    // stays while a new question is typed.
    if (needOf(state.ask.q) !== had) redraw(view);
  };
  // The field changes without a draw, so live compares with what it really holds. If the last draw
  // had an empty value, clearing typed text with Escape would otherwise look like no change and
  // leave the text standing.
  return html`
    <form class="ask-row" @submit=${(event: Event) => {
      event.preventDefault();
      askSubmit(view);
    }}>
      <input type="search" enterkeyhint="search" autocomplete="off" aria-label="问一句"
        placeholder="问一句：${EXAMPLES.filter(fitsReader(chart)).join(' / ')}…"
        .value=${live(state.ask.q)} @input=${type} @keydown=${clear}>
      <button class="btn primary">问</button>
    </form>
    <div aria-live="assertive">${isCry ? helpCard('这时候先不看命盘。') : nothing}</div>
    ${state.settings.teach ? html`<p class="tip">${CAUTION}</p>` : nothing}
    <div class="ask-samples ${state.ask.ans ? 'few' : ''}">
      ${SAMPLES.filter(fitsReader(chart)).map(
        (sample) =>
          html`<button type="button" aria-pressed=${sample === state.ask.q} @click=${() => ask(sample)}>${sample}</button>`,
      )}
    </div>`;
}

const invitation = () =>
  state.settings.teach
    ? html`
      <p class="tip">
        在上框问一句，答案分三段：<b>四化结论</b>（哪一层、哪个宫干、化什么、落到哪一宫）→
        <b>宫位事实</b>（这主题落哪个宫、坐什么星，只作取象）→ <b>原文归类</b>（条文按原书分偏助／偏阻／只成象）。点任一条可在命盘上定位。
      </p>`
    : html`<p class="tip">在上框问一句，直接给结论。想换个问法也可以点下面的例子。</p>`;

/** Opens the formula card at the formulas of a topic. */
function showRules(cat: typeof state.fxCat): void {
  // State and fold must be set before the render that shows them, and scrolling comes last, when
  // the card has been drawn.
  Object.assign(state, { fxCat: cat, fxView: 'hit' });
  setFold('fx', false);
  saveFold();
  render('layer');
  cardOf('fx')?.scrollIntoView({ behavior: 'smooth' });
}

function answerView(view: View) {
  const answer = answerFor(view);
  if (!answer) return invitation();
  if (!answer.ok) return html`<p class="ask-hint">${answer.hint}</p>`;
  const { year } = view.ctx;
  return state.settings.teach ? teachingView(answer, year, showRules) : resultView(answer, year);
}

/** Beside a cry for help no reading is shown, not even an earlier one. */
function content(view: View) {
  const need = needOf(state.ask.q);
  const isCry = need === 'unmistakable';
  // A possible need only adds the help line above the reading; an unmistakable one replaces the
  // reading.
  const isAnswered = !isCry && answerFor(view)?.ok;
  return html`
    ${questionRow(view, isCry)}
    ${need === 'possible' ? helpLine() : nothing}
    <div role="status" class=${isAnswered ? 'answered' : ''}>${isCry ? nothing : answerView(view)}</div>`;
}

export const askCard: ReadingCard = {
  key: 'ask',
  title: '问事',
  body: 'askBody',
  on: ['full', 'year', 'layer'],
  content,
  sum: summary,
  ahead: workAhead,
  note: '直接说事：问什么答什么，落在哪一年、出什么事、怎么应对。',
};
