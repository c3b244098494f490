import { render as draw, html, nothing } from 'lit-html';
import { type Option, select } from '../../../shared/select.ts';
import { toast } from '../../../shared/toast.ts';
import { ganzhiText } from '../../core/ganzhi.ts';
import type { BirthCandidate } from '../../pillars/rec-reverse/index.ts';
import { loadBirth, middleOf } from '../shared/birth.ts';
import { render } from '../shared/render.ts';
import { state } from '../shared/state.ts';
import { whenLoaded } from '../shared/when-loaded.ts';
import { type Found, findBirths, type Pillars } from './pillar-search.ts';

/** Birth by its four pillars: the search finds the dates that have them, and one of them is cast. */

const MOST_SHOWN = 60;
const NAMES = { bzY: '年柱', bzM: '月柱', bzD: '日柱', bzH: '时柱' };
const PAIRS = Array.from({ length: 60 }, (_, gz): Option<string> => [ganzhiText(gz), ganzhiText(gz)]);

const pillars: Pillars = ['', '', '', ''];
/** Of several births that have the pillars, the one that the user picked. */
let picked = false;
let searching = new AbortController();

/** The search's own part of the form: empty until there is something to say. */
function show(content: unknown): void {
  const box = document.getElementById('bzCands');
  if (box) draw(content, box);
}

/** Other pillars, or another way to give the birth: what was found or is still searched no longer holds. */
export function dropSearch(): void {
  searching.abort();
  picked = false;
  show(nothing);
}

export const pillarFields = () => html`
  <fieldset id="wrapBazi" class="field">
    <legend>出生八字（四柱）</legend>
    <div class="pillars">
      ${Object.entries(NAMES).map(([id, name], i) => {
        const pick = (pair: string) => {
          pillars[i] = pair;
          dropSearch();
        };
        const options: Option<string>[] = [['', name], ...PAIRS];
        return select({ id, label: `八字${name}`, options, value: pillars[i] ?? '', pick });
      })}
    </div>
    <p class="tip">按四柱反查出生日期，找到后照常排盘。至少填年柱或日柱；不确定的柱留空即可，会自动放宽范围。</p>
    <div id="bzCands" class="births"></div>
  </fieldset>`;

/** Only the line is read aloud as it changes, not sixty births. */
const answer = (line: string, births: unknown = nothing) => html`<p aria-live="polite">${line}</p>${births}`;

function showBirths(found: Found, chosen?: BirthCandidate): void {
  const pick = (birth: BirthCandidate) => {
    takeBirth(birth);
    picked = true;
    showBirths(found, birth);
    if (render()) toast(`已按八字 ${birth.baziText} 排盘`);
  };
  const cut = found.truncated ? '（已截断，补全四柱可缩小范围）' : '';
  const births = found.births.slice(0, MOST_SHOWN).map(
    (birth) => html`
      <button type="button" class=${birth === chosen ? 'on' : ''} aria-pressed=${birth === chosen}
        @click=${() => pick(birth)}>${birthText(birth)}</button>`,
  );
  show(answer(`找到 ${found.births.length} 个候选${cut}，点一个排盘：`, births));
}

const birthText = ({ date, subHour, hour, mingGong, ju, baziText }: BirthCandidate) =>
  html`${date} · ${subHour ? '晚' : ''}${hour}时 · ${mingGong} · ${ju} · <span>${baziText}</span>`;

function takeBirth({ year: y, month: m, day: d, hourZhi, subHour }: BirthCandidate): void {
  const { name, gender } = state;
  // The place stays for the next birth; the clock time was that of another.
  const tst = { ...state.tst, ...middleOf(hourZhi, subHour), manual: false };
  loadBirth(state, { name, gender, solar: { y, m, d }, hourZhi, subHour, clock: null, tst });
  state.calendar = 'bazi';
}

function refuse(reason: string): false {
  show(nothing);
  toast(reason);
  return false;
}

/**
 * True when a single birth has the pillars and was taken over, or the user has picked one. Several are listed to
 * choose from.
 */
export async function takeFromBazi(): Promise<boolean> {
  if (picked) return true;
  if (pillars.every((pillar) => !pillar)) return refuse('请至少填年柱或日柱');
  dropSearch();
  searching = new AbortController();
  const { signal } = searching;
  show(answer('正在按八字反查出生日期…'));
  try {
    const search = await whenLoaded('ZWREV');
    signal.throwIfAborted();
    if (!search) return refuse('八字反查模块没加载，请刷新页面');
    const found = await findBirths(search.reverse, pillars, new Date().getFullYear(), signal);
    signal.throwIfAborted();
    const [only, another] = found.births;
    const single = only !== undefined && another === undefined;
    if (single) takeBirth(only);
    showBirths(found, single ? only : undefined);
    return single;
  } catch (error) {
    return signal.aborted ? false : refuse(error instanceof Error ? error.message : String(error));
  }
}
