/*
 * Runs the dialog of worked cases, which swaps between a filtered list and the detail of one case,
 * both drawn into the same element. `openCases` waits for the case module, draws the list and
 * opens the dialog; from there taps move between the views, handing on the module and the `load`
 * callback. The chosen tag is held at module level, so it outlasts a visit to a detail and the
 * closing of the dialog. Casting a case closes the dialog and gives `load` a record.
 */
import { render as draw, html, nothing } from 'lit-html';
import { toast } from '../../../shared/toast.ts';
import { ZW } from '../../chart/engine/index.ts';
import { fitsReader } from '../../core/minors.ts';
import type { CaseCheck, CaseCheckRow, CourseCase, ZWCASE } from '../../course/cases/index.ts';
import type { SavedRecord } from '../records/record.ts';
import { closeModal, openModal } from '../shared/dialog.ts';
import { state } from '../shared/state.ts';
import { whenLoaded } from '../shared/when-loaded.ts';
import './browser.css';

/** The dialog "课堂命例": the course's worked cases, each checked again as it is shown. */

type Cases = typeof ZWCASE;
type Load = (record: SavedRecord) => void;

const ALL = '全部';

let caseTag = ALL;

export async function openCases(load: Load): Promise<void> {
  const cases = await whenLoaded('ZWCASE');
  if (!cases) {
    toast('命例模块未载入，请刷新页面。');
    return;
  }
  // Drawing first puts the list in place before the dialog shows, even if it was last closed on a
  // detail.
  drawList(cases, load);
  openModal('modalCase');
}

/** The elements that are pressed go with the view; the keyboard goes on from the one that stands for them. */
function show(content: unknown, focus?: string): void {
  const body = document.getElementById('caseBody');
  if (!body) return;
  // The selector names an element of the new view, so the focus can move only after this drawing.
  draw(content, body);
  if (focus) body.querySelector<HTMLElement>(focus)?.focus();
}

function caseBadge({ chart, hit, total }: CaseCheck) {
  if (!chart) return html`<span class="chip">未排盘</span>`;
  // Has to come before the tone: with nothing to check, `hit === total` would hold for 0 of 0 and
  // give a good mark. With a total of 5, 5 hits are good, 0 are bad and 3 get no tone.
  if (total === 0) return html`<span class="chip">只录断法</span>`;
  const tone = hit === total ? 'good' : hit === 0 ? 'bad' : '';
  return html`<span class="chip ${tone}">复核 ${hit}/${total}</span>`;
}

function drawList(cases: Cases, load: Load, focus?: string): void {
  // These counts take neither the chosen tag nor the reader's filter, so they can exceed what the
  // list shows.
  const { charts, rules, hit, rate } = cases.summary();
  const fits = fitsReader(state.chart);
  // The tag may have been chosen while another chart was open. If it doesn't fit the present
  // reader its chip isn't drawn, so the list goes back to everything.
  if (!fits(caseTag)) caseTag = ALL;
  // Title, question, answer and tags are judged as one text, so a case is shown or dropped as a
  // whole.
  const isTold = ({ title, ask, said, tags }: CourseCase) => fits([title, ask, said, ...tags].join('；'));
  const choose = (tag: string) => {
    caseTag = tag;
    drawList(cases, load);
  };
  const chip = (tag: string) => html`
    <button type="button" aria-pressed=${tag === caseTag} @click=${() => choose(tag)}>${tag}</button>`;
  const item = (course: CourseCase) => html`
    <li>
      <button type="button" data-case=${course.id} @click=${() => drawDetail(cases, course, load)}>
        <span class="case-hd">
          <b>${course.title}</b>${caseBadge(cases.verify(course))}
          ${course.tags.map((tag) => html`<span class="chip">${tag}</span>`)}
        </span>
        <span class="tip">${cases.birthText(course)}　·　${course.ask}</span>
      </button>
    </li>`;
  show(
    html`
      <div class="case-top">
        <div id="caseChips">${[ALL, ...cases.tags().filter(fits)].map(chip)}</div>
        <p id="caseStat" class="tip">可复核 ${charts} 例 · 公式复现 ${hit}/${rules}${rules > 0 ? `（${rate}%）` : ''}</p>
      </div>
      <ul id="caseWrap">${cases.list(caseTag).filter(isTold).map(item)}</ul>`,
    focus,
  );
}

/**
 * A clause that missed shows a reason in place of its levels and text, and the reason depends on
 * whether the case has a year.
 */
function clauseRow({ cl, hit, lv, txt }: CaseCheckRow, { year }: CourseCase) {
  const miss = year === null ? '本命层未成立' : '程序在这一年没排出这条';
  return html`
    <li><b>${hit ? '✓' : '✗'} ${cl}</b><span>${hit ? `${lv.join('/')} 层　${txt}` : miss}</span></li>`;
}

const uncast = html`<p class="tip">原文未给完整出生时刻，排不出来，只核对断法不动盘。</p>`;

function cast({ id, birth }: CourseCase, load: Load): void {
  // Only the double-hour goes into the record, not the minutes; an absent hour or minute counts as
  // 0.
  const { y, m, d, hh, mm, gender } = birth;
  closeModal('modalCase');
  load({ id, name: `课堂·${id}`, gender, solar: { y, m, d }, hourZhi: ZW.hourZhiOf(hh ?? 0, mm ?? 0) });
}

function located({ year, anchors, note }: CaseCheck, course: CourseCase, load: Load) {
  // Without anchors the button for casting is left out together with the line about the position.
  if (!anchors) return nothing;
  // Compared with null because branch 0 is a valid index that a plain truth test would take for no
  // decade.
  const decade = anchors.大 === null ? '未起' : ZW.ZHI[anchors.大];
  return html`
    <p class="tip">程序定位：${year} 年 · 大限 ${decade} · 流年 ${ZW.ZHI[anchors.流]}${note && `　（${note}）`}</p>
    <button type="button" class="btn case-cast" @click=${() => cast(course, load)}>按此命例起盘</button>`;
}

function drawDetail(cases: Cases, course: CourseCase, load: Load): void {
  const check = cases.verify(course);
  // Leads the focus back to the item that was pressed. The id stands unquoted in the selector, so
  // it has to be a valid CSS identifier.
  const back = () => drawList(cases, load, `[data-case=${course.id}]`);
  show(
    html`
      <div class="case-top">
        <button type="button" class="btn small case-back" @click=${back}>← 返回列表</button>
        <span class="tip">${course.vol} · ${course.t}</span>
      </div>
      <article id="caseWrap" class="case">
        <h3>${course.title}</h3>
        <p>出生：${cases.birthText(course)}</p>
        <h4>盘面要点</h4>
        <p>${course.plot}</p>
        <h4>命主所问</h4>
        <p>${course.ask}</p>
        <h4>老师原话<small>（本工具自拟的示例，不是真人讲话）</small></h4>
        <blockquote>“${course.said}”</blockquote>
        <h4>引用的四化公式</h4>
        ${check.chart ? nothing : uncast}
        <ul class="case-clauses">${check.rows.map((row) => clauseRow(row, course))}</ul>
        ${located(check, course, load)}
        <p class="tip">注：${course.caveat}</p>
      </article>`,
    '.case-back',
  );
}
