/** When it comes about: days by turning palaces, and numbers to take. */
import { html } from 'lit-html';
import type { Option } from '../../../shared/select.ts';
import { GONGS } from '../../casting/palaces.ts';
import { PALACES } from '../../casting/six.ts';
import { qushu } from '../../techniques/lookups.ts';
import { type Day, daysFrom } from '../../timing/days.ts';
import type { LrChart, Luck, Palace } from '../../types.ts';
import { choice, numberField } from '../shared/field.ts';
import { pick } from '../shared/pick.ts';
import { refresh } from '../shared/refresh.ts';
import type { PageState } from '../shared/state.ts';
import { table } from './table.ts';

/**
 * `k` counts from 0, so the entry with `k` = 4 reads 第 5 日, and 0 gets its own wording and class.
 * An empty `lu` takes its brackets with it. Only 吉 is marked `good`; 平 and 凶 look alike here.
 */
const dayCell = ({ k, gi, label, lu }: Day) => {
  const { n, luck, nums } = GONGS[gi];
  return html`
    <li class="${luck === '吉' ? 'good' : ''} ${k === 0 ? 'today' : ''}">
      <span>${label}${lu && `（${lu}）`}</span>
      <b>${n}</b>
      <span>${k === 0 ? '起课日' : `第 ${k + 1} 日`} · ${luck}</span>
      <span>数 ${nums}</span>
    </li>
  `;
};

/**
 * The span is a matter of viewing and no input of the cast, so the buttons write `yqDays` and call
 * `refresh` directly; `changed` would mark the chart as outdated. `as const` keeps 12 and 30 as
 * literal types instead of widening them to number.
 */
const timeline = (chart: LrChart, state: PageState) => html`
  <div class="picks modes">
    ${([12, 30] as const).map((days) =>
      pick(`看 ${days} 日`, state.yqDays === days, () => {
        state.yqDays = days;
        refresh();
      }),
    )}
  </div>
  <div class="chips">
    <span class="chip">起课日宫：${GONGS[chart.ri].n}</span>
    <span class="chip">吉宫：大安 · 速喜 · 小吉</span>
  </div>
  <ol id="tl">${daysFrom(chart, new Date(), state.yqDays).map(dayCell)}</ol>
`;

/**
 * `satisfies` makes a missing kind of luck a type error, so the lookup by `luck` in `taken` has an
 * entry for each.
 */
const FALL = { 吉: html`<b>吉宫</b>`, 平: '滞宫', 凶: '凶宫' } satisfies Record<Luck, unknown>;

/**
 * The pattern takes one digit at a time and passes over 0 and separators: 「25, 80」 gives 2, 5 and
 * 8. `match` returns null when it finds nothing, hence the empty list in its place.
 */
function taken({ numbers, start }: PageState) {
  // A number of several digits counts as so many candidates.
  const picks = qushu(start, (numbers.match(/[1-9]/g) ?? []).map(Number));
  // Without this early return, input with no usable digit would draw a table of heads only and
  // claim that no candidate fell on a lucky palace.
  if (picks.length === 0) return html`<p class="note">请输入候选数（如 2 5 8）。</p>`;
  // The preferred number is the first lucky one in the order of `picks`, not the smallest. If none
  // is lucky this is undefined, and the note below changes to its other sentence.
  const first = picks.find(({ ji }) => ji);
  return html`
    ${table(
      ['候选数', '转宫落位', '落宫吉凶'],
      picks.map(({ n, gn, luck, ji }) => ({
        on: ji,
        cells: [html`<b>${n}</b>`, html`自${GONGS[start].n}为 1，顺转第 ${n} 数 → <b>${gn}</b>`, FALL[luck]],
      })),
    )}
    <p class="note">
      ${first ? html`优先取数：<b>${first.n}</b>——落${first.gn}吉宫。` : '候选数皆未落吉宫，无优先可取。'}书注：此技法准确率并不高，大家慎用。
    </p>
  `;
}

/**
 * The value of each option is the palace index itself, so the choice can go into `state.start`
 * unconverted; the name is only its label.
 */
const STARTS = PALACES.map((i): Option<Palace> => [i, GONGS[i].n]);

/**
 * The two setters only store what they get. The redraw comes from the `change` event bubbling up
 * to the row, by which time a handler on the field itself has run. The result is worked out anew
 * at each draw from `numbers` and `start`, so there is no stored answer to keep in step.
 */
const numberTaking = (state: PageState) => html`
  <h3>转宫法取数（书中技法篇）</h3>
  <p class="note">
    例如问能拿到多少钱，妻财落小吉，宫数二五八，候选便是 2、5、8。起数宫算第 1 数，顺时针一宫一数，先取落在吉宫的那个；例中在 4-巳起课，5 落速喜，就取 5。<span class="void">作者注：这个技法准确率并不高，大家慎用。</span>默认候选为用神宫宫数，可自行改数（多位数会拆成单数逐个转宫）。
  </p>
  <div class="row" @change=${refresh}>
    ${numberField('qsNums', '候选数', state.numbers, (text) => {
      state.numbers = text;
    })}
    ${choice('qsStart', '起数宫（此宫为数 1）', STARTS, state.start, (start) => {
      state.start = start;
    })}
  </div>
  <button type="button" id="qsGo" class="btn" @click=${refresh}>转宫取数</button>
  <div id="qsOut" aria-live="polite">${taken(state)}</div>
`;

/**
 * Each pair fills the two columns of the last table in order; the texts are the same for every
 * chart.
 */
const OTHER_WAYS = [
  ['信息何时到', '以父母为用神。'],
  ['外出人何时归', '是什么六亲就以什么六亲为用神。'],
  ['何时财运好', '以妻财为用神，看妻财临值月和生财月。'],
  ['何时找到工作', '以官鬼为用神，看官鬼临值月与六合三合月。'],
  ['何时有姻缘之喜', '以青龙为用神，看青龙临值月与六合三合月。'],
  ['病何时好', '以冲官鬼地月为病愈。'],
  ['人何时能动', '以冲自身地支月为应期（如自身卯，卯酉相冲，酉月能动）。'],
  ['六宫数', '大安赤口数一四七十，留连小吉数二五八，速喜空亡数三六九。'],
];

export const timingPane = (chart: LrChart, state: PageState) => html`
  <h3>转宫断应期</h3>
  <p class="note">
    断年、断月看地支，断日、断时、断刻用转宫。从日宫开始转宫，一日一宫，按六宫顺序往下走；盼好事看吉日（大安、速喜、小吉），防坏事看凶日。例如初八到十三依次是赤口、小吉、空亡、大安、留连、速喜：有人问网购何时到，用神父母落留连，次日的小吉先跳过，应在十一（大安）或十三（速喜），后来回说是十一到的。
  </p>
  ${timeline(chart, state)} ${numberTaking(state)}
  <h3>其他应期法（资料摘要）</h3>
  ${table(
    ['所占', '用神与看法'],
    OTHER_WAYS.map((cells) => ({ cells })),
  )}
  <p class="note">
    断年、月应期用地支；断日、时、刻应期用转宫。资料明确指出「占卦应期最难断，所以应期要综合分析去断」，不可执一而断。按通行的旺衰看法，用神宫的五行在当月旺、相，事情来得早些；休、囚、死则晚些，多等到用神转为旺、相的月份或日子。
  </p>
`;
