/*
 * Puts a small form at the foot of each listed result card that has content, and sends the
 * reader's verdict with an optional note to the feedback service. The install function finds or
 * creates a card's bar and draws it. Picking and sending change the bar's fields and draw again,
 * so the fields decide what is shown. Once a report is accepted the answer is stored on the
 * device, and from then on the drawing shows thanks instead of the question.
 */
import { html, render } from 'lit-html';
import { deviceStore } from '../../../../shared/device-store.ts';
import { publish } from '../../../fxvoice/publish.ts';
import { anonId, type FeedbackReport, markAnswered, thanks, VERDICTS, type Verdict } from './report.ts';
import './bar.css';

/** The bar at the foot of a result card that asks whether the text was right. */

const SERVICE: string = (import.meta.env.VITE_FEEDBACK_BASE || '').replace(/\/+$/, '');

/** Each card's body and its name in a report. */
const cards = [
  ['plainsumBody', '验盘'],
  ['wholelifeBody', '逐年直断'],
  ['bigEventBody', '大事卡'],
  ['askBody', '问事'],
  ['detailBody', '运程详解'],
] as const;

interface Bar {
  element: HTMLElement;
  card: string;
  picked: Verdict | null;
  sending: boolean;
  tip: string;
}

/**
 * Keyed by the card's name in a report, not by its element id. Keeping the element lets a
 * half-written note outlive a redraw of the card.
 */
const bars = new Map<string, Bar>();

/** Cards replace their content when they are drawn, so each bar is put back at the end of its card. */
function install(): void {
  for (const [id, card] of cards) {
    const body = document.getElementById(id);
    if (!body?.childElementCount) continue;
    const bar = bars.get(card) ?? createBar(card);
    // Appending an element that is already in place would take it out and put it back, which loses
    // the focus in the note field.
    if (body.lastElementChild !== bar.element) body.append(bar.element);
    draw(bar);
  }
}

function createBar(card: string): Bar {
  const element = document.createElement('form');
  element.className = 'feedback';
  const bar = {
    element,
    card,
    picked: null,
    sending: false,
    tip: '匿名保存，不含出生信息 · 仅供文化研究娱乐参考',
  };
  element.addEventListener('submit', (event) => {
    // Without this the browser would submit the form itself and leave the page.
    event.preventDefault();
    send(bar);
  });
  bars.set(card, bar);
  return bar;
}

function draw(bar: Bar): void {
  const done = thanks(deviceStore, bar.card);
  render(done ? html`<p>${done}</p>` : question(bar), bar.element);
}

const question = (bar: Bar) => html`
  <div class="fb-ask" role="group" aria-label="这段说得准吗？">
    <span>这段说得准吗？</span>
    ${Object.entries(VERDICTS).map(
      ([verdict, shown]) => html`
        <button type="button" class="btn small" aria-pressed=${bar.picked === verdict}
          @click=${() => pick(bar, verdict as Verdict)}>${shown}</button>`,
    )}
  </div>
  <div class="fb-note" ?hidden=${!bar.picked}>
    <input type="text" maxlength="200" placeholder="说说哪条对上了（可不填）" aria-label="说说哪条对上了（可不填）">
    <button class="btn small primary" ?disabled=${bar.sending}>提交</button>
  </div>
  <p role="status">${bar.tip}</p>`;

const noteField = ({ element }: Bar): HTMLInputElement | null => element.querySelector('input');

function pick(bar: Bar, verdict: Verdict): void {
  bar.picked = verdict;
  draw(bar);
  // The note is hidden until a verdict is picked, and a hidden field can't take the focus, so the
  // drawing has to come first.
  noteField(bar)?.focus();
}

async function send(bar: Bar): Promise<void> {
  // The verdict is taken before the wait, so another pick made meanwhile changes neither the
  // report nor what is marked as answered.
  const { card, picked: verdict } = bar;
  if (!verdict || bar.sending) return;
  bar.sending = true;
  draw(bar);
  const problem = await post({
    anon: anonId(deviceStore, (count) => crypto.getRandomValues(new Uint8Array(count))),
    card,
    verdict,
    note: noteField(bar)?.value.trim() ?? '',
    app: 'ziwei',
  });
  bar.sending = false;
  // After a failure the verdict and the note stay in the form, ready to be sent again.
  if (problem) bar.tip = problem;
  else markAnswered(deviceStore, card, verdict);
  draw(bar);
}

/** What went wrong, in words for the reader; null once the service has accepted the report. */
async function post(report: FeedbackReport): Promise<string | null> {
  try {
    // An error status still resolves and is told by answer.ok; fetch rejects when no answer
    // arrives, hence the two messages.
    const answer = await fetch(`${SERVICE}/api/feedback`, {
      method: 'POST',
      cache: 'no-store',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(report),
    });
    return answer.ok ? null : '这次没有送达，稍后再试';
  } catch {
    return '网络不通，稍后再试';
  }
}

export const ZWFEEDBACK = publish('ZWFEEDBACK', { install, cards });
