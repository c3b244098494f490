/** What the buttons and fields of the page do. */
import { copyText } from '../../../shared/copy-text.ts';
import { deviceStore, readText, writeText } from '../../../shared/device-store.ts';
import { needOf } from '../../../shared/help/need.ts';
import { toast } from '../../../shared/toast.ts';
import { buildChart } from '../../casting/cast.ts';
import { catName } from '../../casting/categories.ts';
import { analyzeWrong, pushLearn } from '../../history/analysis.ts';
import {
  type LrHistEntry,
  loadHist,
  type Mark,
  marked,
  saveHist,
  saveHistRaw,
} from '../../history/entries.ts';
import type { Palace } from '../../types.ts';
import {
  applyCfg,
  clearInputs,
  drawNumber,
  fillAsk,
  keepUp,
  type Moment,
  momentFrom,
  momentOf,
  randomize,
  readCfg,
  takeNow,
} from './inputs.ts';
import { refresh } from './refresh.ts';
import { lookAt, state, type Tab } from './state.ts';

const byId = (id: string): HTMLElement | null => document.getElementById(id);

/** Draws the eye to a part of the page. */
const flash = (id: string): void => {
  byId(id)?.animate({ backgroundColor: ['#f3c9bd', 'transparent'] }, 1100);
};

/** After a change of the inputs a cast on screen is no longer theirs. */
export function changed(): void {
  if (state.shown) Object.assign(state, { dirty: true, pulse: true });
  refresh();
}

const UNSAVED = '没能记下：这台设备的存储写不进去';

interface CastOptions {
  /** The moment of the cast; now, unless an earlier one is looked at again. */
  moment?: Moment;
  save?: boolean;
  scroll?: boolean;
}

/** Nothing is cast for somebody who needs help first; says whether that is so. */
function ledToHelp(): boolean {
  if (needOf(state.fields.question) !== 'unmistakable') return false;
  refresh();
  byId('help')?.scrollIntoView({ block: 'center' });
  return true;
}

/** Says whether there is a cast. */
export function go({ moment, save = true, scroll = true }: CastOptions = {}): boolean {
  if (ledToHelp()) return false;
  const now = new Date();
  if (save) keepUp(state, now);
  const cfg = readCfg(state, moment ?? momentOf(state.mode, now));
  const chart = buildChart(cfg);
  if (!cfg.cat) toast('未选「所占之事」：本课只按「其他事项」总断');
  Object.assign(state, { chart, ...lookAt(chart), shown: true, dirty: false, pulse: false });
  if (save && !saveHist(deviceStore, cfg)) toast(UNSAVED);
  refresh();
  if (scroll) byId('result')?.scrollIntoView();
  return true;
}

export function goRandom(cast: boolean): void {
  const { num, palace } = drawNumber(state, Math.random);
  if (!cast) changed();
  else if (!go()) return;
  toast(cast ? `随机报数 ${num} · 日宫 ${palace}` : `随机报数 ${num} → ${palace}`);
}

export function setNow(): void {
  const taken = takeNow(state, new Date());
  changed();
  toast(taken);
}

export function fillRandom(): void {
  randomize(state, Math.random);
  changed();
  toast('已随机填好一组条件，点「起课排盘」出盘');
}

export function reset(): void {
  clearInputs(state);
  Object.assign(state, { shown: false, dirty: false, pulse: false, previewSit: null });
  refresh();
  toast('已重置');
}

/** From the result it casts again at once, as the same cast asked another way. */
export function pickAsk(id: string, fromResult: boolean): void {
  const ask = fillAsk(state, id);
  if (!ask) return;
  if (fromResult && state.shown) {
    go({ save: false, scroll: false });
    toast(`已按「${ask.s}」重断`);
  } else {
    changed();
    toast(`已填好「${ask.s}」，点「起课排盘」开始`);
  }
}

/** Enter never casts; it shows where to. */
export function pointToCast(): void {
  if (ledToHelp()) return;
  state.pulse = true;
  refresh();
  toast('点「起课排盘」开始排盘');
  // A phone's keyboard would cover the button.
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  byId('go')?.scrollIntoView({ block: 'center' });
}

export async function copy(text: string, success: string): Promise<void> {
  toast((await copyText(text)) ? success : '复制失败，请手动选择');
}

export function showTab(tab: Tab): void {
  state.tab = tab;
  refresh();
}

/** Opens a tab from elsewhere, at one palace's row of the judgements if one is given. */
export function goToTab(tab: Tab, palace?: Palace): void {
  showTab(tab);
  const row = palace === undefined ? null : `duan${palace}`;
  if (row) flash(row);
  byId(row ?? 'tabs')?.scrollIntoView();
}

/** Supposes that the use god stood on another palace; null goes back to the cast. */
export function suppose(palace: Palace | null): void {
  state.previewSit = palace;
  refresh();
  if (palace !== null) flash(`duan${palace}`);
  flash('verdictCard');
}

const PANEL = 'xlr_histOpen';

export const wasHistOpen = (): boolean => readText(deviceStore, PANEL) === '1';

export function setHistOpen(open: boolean): void {
  state.histOpen = open;
  writeText(deviceStore, PANEL, open ? '1' : '0');
  refresh();
}

/** Shows an earlier cast as it was made. */
export function review({ cfg }: LrHistEntry): void {
  applyCfg(state, cfg);
  if (go({ moment: momentFrom(cfg), save: false })) toast(`已回看这一课：${catName(cfg.cat)}`);
}

export function markHist(id: string, mark: Mark): void {
  const list = loadHist(deviceStore);
  const entry = list.find((one) => one.id === id);
  if (!entry) return;
  const now = Date.now();
  const next = marked(entry, mark, now);
  if (
    !saveHistRaw(
      deviceStore,
      list.map((one) => (one === entry ? next : one)),
    )
  ) {
    toast(UNSAVED);
    return;
  }
  if (next.y === 'no' && next.snap) {
    pushLearn(deviceStore, analyzeWrong(next.snap, now));
    setHistOpen(true);
    flash('hStat');
  }
  refresh();
  if (next.y === null) toast('已取消这条标记');
  else toast(next.y === 'ok' ? '记为「应验」——已计入命中率' : '记为「未验」——已自动分析偏误，见记录下方');
}
