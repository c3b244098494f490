/** The second section: how and from what the cast is counted. */
import { html, type TemplateResult } from 'lit-html';
import { type Option, select } from '../../shared/select.ts';
import { ZHI } from '../../ziwei/core/ganzhi.ts';
import { ZHI_TIME } from '../casting/branches.ts';
import type { Branch, Mode } from '../types.ts';
import { historyPanel } from './history-panel.ts';
import { changed, fillRandom, go, goRandom, reset, setNow } from './shared/actions.ts';
import { choice, numberField } from './shared/field.ts';
import { MODE_KEYS, MODES } from './shared/modes.ts';
import { pick } from './shared/pick.ts';
import type { PageState } from './shared/state.ts';

/**
 * The bounds stay strings because `fields.range` holds text like the other fields.
 */
const RANGES = ['9', '99', '999', '9999'].map((most): Option<string> => [most, `1–${most}`]);
/**
 * Index 0 reads 第 1 刻, 0–10 分, and index 11 reads 第 12 刻, 110–120 分. The value stored is the index
 * from 0, not the number shown.
 */
const KES = ZHI.map(
  (name, i): Option<Branch> => [i as Branch, `${name}刻（第 ${i + 1} 刻，${10 * i}–${10 * (i + 1)} 分）`],
);

/**
 * The `id` is both the key in `state.fields` and the id of the field. The panels of all modes are
 * in the page together, so the two day fields need different names, `day` and `day2`.
 */
const input = (state: PageState, id: 'day' | 'month' | 'day2' | 'num', label: string) =>
  numberField(id, label, state.fields[id], (text) => {
    // Stored before `changed` is called, because that redraws from the state; the other way round
    // the draw would still show the old text.
    state.fields[id] = text;
    changed();
  });

/**
 * The record type requires a panel for every mode. 时刻 has no field of its own here, as its choice
 * is drawn by `kes` below the hours. A new range only marks the inputs as changed; a number is
 * drawn when one of the two buttons calls `goRandom`, which casts at once if given true.
 */
const panels = (state: PageState): Record<Mode, TemplateResult> => ({
  ritime: html`
    ${input(state, 'day', '农历日（初一至三十）')}
    <p class="hint">从大安宫上起日：初一落大安，初二留连……六宫循环。日宫同时为「对方 / 日」。</p>`,
  shike: html`
    <p class="hint">
      从大安上起时辰，再从时辰落宫起刻。<b>时辰代表日，刻代表时辰</b>；一时辰 120 分钟，十分钟为一刻，共十二刻。
    </p>`,
  number: html`
    ${input(state, 'num', '占事人所报之数')}
    <p class="hint">
      不论报数多大，除以六取余数：余一落大安、余二落留连……整除（余零）落空亡；再自此宫起时辰。
    </p>
    <div class="row">
      ${select({
        id: 'numRange',
        label: '随机数范围',
        options: RANGES,
        value: state.fields.range,
        pick: (range) => {
          state.fields.range = range;
          changed();
        },
      })}
      <button type="button" id="randNum" class="btn" @click=${() => goRandom(false)}>换一个随机数</button>
      <button type="button" id="randNumGo" class="btn" @click=${() => goRandom(true)}>随机报数并起课</button>
    </div>
    <p id="randNote" class="hint">${state.randNote}</p>`,
  zeji: html`
    <div class="row">
      ${input(state, 'month', '农历月')} ${input(state, 'day2', '农历日')}
    </div>
    <p class="hint">从大安宫起月，月上起日，日上起时辰；以时辰落吉宫（大安、速喜、小吉）为吉。</p>`,
});

/**
 * The position in `ZHI` is the value stored, so 子 is 0; the comparison is strict and works for 0
 * as well.
 */
const hours = (state: PageState) => html`
  <p class="label">占课时辰</p>
  <div id="zhis" class="hours">
    ${ZHI.map(
      (name, i) => html`
        <button
          type="button"
          class=${state.zhi === i ? 'on' : ''}
          aria-pressed=${state.zhi === i}
          @click=${() => {
            state.zhi = i as Branch;
            changed();
          }}
        >
          ${name}<small>${ZHI_TIME[i as Branch]}</small>
        </button>`,
    )}
  </div>
`;

/**
 * Only hidden in the other modes, so the chosen 刻 is still there on coming back.
 */
const kes = (state: PageState) => html`
  <div id="kePanel" ?hidden=${state.mode !== 'shike'}>
    ${choice('ke', '刻（每十分钟一刻，子刻起）', KES, state.ke, (ke) => {
      state.ke = ke;
      changed();
    })}
  </div>
`;

/**
 * `go` is wrapped because it takes an options object, and bound directly it would receive the
 * click event in that place. The other three handlers take no arguments. `pulse` is set when
 * inputs change under a shown cast, and cleared by the next cast or a reset.
 */
export const actionBar = (state: PageState) => html`
  <div class="cast-bar">
    <button type="button" id="go" class="btn primary ${state.pulse ? 'pulse' : ''}" @click=${() => go()}>
      起 课 排 盘
    </button>
  </div>
  <div class="row actions">
    <button type="button" id="now" class="btn" @click=${setNow}>取此刻</button>
    <button type="button" id="rand" class="btn" @click=${fillRandom}>随机一组</button>
    <button type="button" id="reset" class="btn" @click=${reset}>重置</button>
  </div>
`;

/**
 * A change of mode goes through `changed`, so a cast already on screen is marked as belonging to
 * the earlier conditions. The rule text follows at once, since it is read from `state.mode`.
 */
export const castingSection = (state: PageState) => {
  // Built once for the whole draw and then picked by key; calling `panels` inside the loop would
  // build every panel again for each mode.
  const shown = panels(state);
  return html`
    <section class="card" aria-labelledby="hdCast">
      <header><h2 id="hdCast">② 起课</h2><span class="note">先定日宫，再定时宫（身宫）</span></header>
      <div id="modes" class="picks modes">
        ${MODE_KEYS.map((mode) =>
          pick(MODES[mode].name, state.mode === mode, () => {
            state.mode = mode;
            changed();
          }),
        )}
      </div>
      <div class="columns">
        <div>
          ${MODE_KEYS.map((mode) => html`<div class="panel" ?hidden=${state.mode !== mode}>${shown[mode]}</div>`)}
          ${hours(state)}
          <p class="hint">
            子 23–1 · 丑 1–3 · 寅 3–5 · 卯 5–7 · 辰 7–9 · 巳 9–11 · 午 11–13 · 未 13–15 · 申 15–17 · 酉 17–19 · 戌
            19–21 · 亥 21–23
          </p>
          ${kes(state)}
        </div>
        <div>
          <p id="ruleshort" class="rule">
            <b>${MODES[state.mode].rule}</b><br />六宫顺序：大安 → 留连 → 速喜 → 赤口 → 小吉 →
            空亡；吉宫为大安、速喜、小吉。
          </p>
          <p class="hint">
            日宫为对方 / 事体，身宫为己方；六宫为地盘不动，六神随时辰而转。选好条件后点下方「起课排盘」，出六宫盘与直断。
          </p>
          ${historyPanel(state)}
        </div>
      </div>
    </section>
  `;
};
