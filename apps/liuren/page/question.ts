/** The first section: what is asked. */
import { html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { helpCard } from '../../shared/help/card.ts';
import type { Option } from '../../shared/select.ts';
import { CAT_NAMES, MATCH } from '../casting/categories.ts';
import { FMT_LIST } from '../match/format.ts';
import { ASKS } from '../questions/asks/index.ts';
import { changed, pickAsk } from './shared/actions.ts';
import { choice, named } from './shared/field.ts';
import { chooseCategory, chooseFormat, currentAsk, typeQuestion } from './shared/inputs.ts';
import { pick } from './shared/pick.ts';
import { refresh } from './shared/refresh.ts';
import type { PageState } from './shared/state.ts';

/**
 * The empty value stands for no choice, and `go` tests for it with `!cfg.cat` before warning that
 * the cast is judged in general terms.
 */
const CATEGORIES: readonly Option<string>[] = [['', '请选择所占之事…'], ...named(CAT_NAMES)];
const FORMATS = FMT_LIST.map(({ id, label }): Option<string> => [id, label]);

/** A field is only written to when its text differs: writing would break off what an input method composes. */
export const questionSection = (state: PageState, isCry: boolean) => {
  const { question, cat, fmt } = state.fields;
  // Compared by id with each entry of `ASKS` below, so the matching button lights up.
  const chosen = currentAsk(state);
  // Shared by the select and the quick buttons, so both ways of choosing have the same effect. The
  // state is altered first because `changed` redraws from it.
  const choose = (name: string) => {
    chooseCategory(state, name);
    changed();
  };
  // `live` compares with what the field holds now, not with the last value drawn. If the last draw
  // gave an empty text, the user typed and the state is still empty, lit-html would see no
  // difference and leave the typed text standing. The help container is always present and only
  // its content changes, which lets a screen reader announce the card when it appears. The format
  // choice is merely hidden outside `MATCH`. `pickAsk` gets false here, so picking a phrase fills
  // the inputs without casting.
  return html`
    <section class="card" aria-labelledby="hdAsk">
      <header><h2 id="hdAsk">① 所问</h2><span class="note">先说清楚问什么，再往下起课</span></header>
      <label for="question">具体所问（可选，输入后自动识别所占之事与问法）</label>
      <input
        id="question"
        type="text"
        enterkeyhint="done"
        autocomplete="off"
        placeholder="例：快递哪天能到 / 这次考试能不能过 / 这个月能不能脱单"
        .value=${live(question)}
        @input=${(event: Event) => {
          typeQuestion(state, (event.target as HTMLInputElement).value);
          changed();
        }}
      />
      <div id="help" aria-live="assertive">${isCry ? helpCard('这时候先不起课。') : nothing}</div>
      <p id="detectNote" class="note" aria-live="polite" ?hidden=${isCry}>${state.detectNote}</p>
      ${choice('cat', '所占之事（可手动改；与问句不符时问句自动清空）', CATEGORIES, cat, choose)}
      <div id="fmtWrap" ?hidden=${cat !== MATCH}>
        ${choice('fmt', '赛制（仅「竞赛比赛」用；问句写 BO5 / 篮球 / 足球 会自动认）', FORMATS, fmt, (id) => {
          chooseFormat(state, id);
          refresh();
        })}
      </div>
      <div id="quickcats" class="picks cats">
        ${CAT_NAMES.map((name) => pick(name, cat === name, () => choose(name)))}
      </div>
      <p class="label">常问一句 · 点选只填入问法，再点「起课排盘」</p>
      <div id="askQuick" class="picks asks">
        ${ASKS.map(({ id, s }) => pick(s, id === chosen, () => pickAsk(id, false)))}
      </div>
    </section>
  `;
};
