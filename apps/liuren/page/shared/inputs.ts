/** What the input controls do to the state, and the cast inputs that they add up to. */

import { clockText, dateStr } from '../../../shared/format.ts';
import { needOf } from '../../../shared/help/need.ts';
import { hourZhiOf, ZHI } from '../../../ziwei/core/ganzhi.ts';
import { dayGZ, keOfTime, lunar } from '../../casting/calendar.ts';
import { remainder } from '../../casting/cast.ts';
import { isCat, MATCH, useGods } from '../../casting/categories.ts';
import { GONGS } from '../../casting/palaces.ts';
import { palaceAt } from '../../casting/six.ts';
import { detectFmt, isFormat } from '../../match/format.ts';
import { askById, catAsk, detectAsk } from '../../questions/ask.ts';
import type { LrAsk } from '../../questions/asks/types.ts';
import type { Branch, LrCfg, Mode, Reported } from '../../types.ts';
import { blankInputs, NOTE_ASK, type PageState } from './state.ts';

/** The digits that a text opens with; a sign or a letter first makes it unreadable. */
const digits = (text: string): string => /^\s*\+?(\d+)/.exec(text.normalize('NFKC'))?.[1] ?? '';

const within = (text: string, most: number): number => Math.min(Math.max(Number(digits(text)), 1), most);

/** Numbers too long to be exact stay text, so that they keep all their digits. */
export function reported(text: string): Reported {
  const typed = digits(text);
  const num = Number(typed);
  return Number.isSafeInteger(num) ? Math.max(num, 1) : typed;
}

/** What a cast takes from the moment in which it is made. */
export type Moment = Pick<LrCfg, 'timeLabel' | 'lunarText' | 'lunarMonth' | 'dayGZ'>;

export function momentOf(mode: Mode, now: Date): Moment {
  const today = lunar(now);
  const lunarText = today?.raw ?? '';
  const date = dateStr({ y: now.getFullYear(), m: now.getMonth() + 1, d: now.getDate() });
  const time = `${date} ${clockText({ hh: now.getHours(), mm: now.getMinutes() })}`;
  return {
    timeLabel: mode === 'zeji' ? `${time}　农历${lunarText}　起课` : `${time} 起课`,
    lunarText,
    lunarMonth: today?.m ?? 1,
    dayGZ: dayGZ(now),
  };
}

function counted({ mode, fields }: PageState): Pick<LrCfg, 'day' | 'month' | 'num'> {
  if (mode === 'ritime') return { day: within(fields.day, 30) };
  if (mode === 'zeji') return { day: within(fields.day2, 30), month: within(fields.month, 12) };
  return mode === 'number' ? { num: reported(fields.num) } : {};
}

/** The moment of an earlier cast. */
export const momentFrom = ({ timeLabel, lunarText, lunarMonth, dayGZ }: LrCfg): Moment => ({
  timeLabel,
  lunarText,
  lunarMonth,
  ...(dayGZ && { dayGZ }),
});

export function readCfg(state: PageState, { timeLabel, ...day }: Moment): LrCfg {
  const { mode, zhi, ke, ask, fields } = state;
  return {
    mode,
    zhi,
    ke,
    cat: fields.cat,
    fmt: fields.fmt,
    ask: ask ?? catAsk(fields.cat),
    question: fields.question.trim(),
    timeLabel,
    ...counted(state),
    ...day,
  };
}

/** Puts the inputs of an earlier cast back into the controls. */
export function applyCfg(state: PageState, cfg: LrCfg): void {
  const { mode, zhi, ke, day, month, num } = cfg;
  const cat = isCat(cfg.cat) ? cfg.cat : '';
  const ask = cfg.ask || (cat ? catAsk(cat) : null);
  Object.assign(state, { mode, zhi, ke, ask, before: null, taken: {} });
  Object.assign(state.fields, {
    cat,
    fmt: isFormat(cfg.fmt) ? cfg.fmt : 'auto',
    question: cfg.question,
    ...(day !== undefined && { day: String(day), day2: String(day) }),
    ...(month !== undefined && { month: String(month) }),
    ...(num !== undefined && { num: String(num) }),
  });
}

const useNote = (lead: string, cat: string, aside = ''): string =>
  `${lead}，用神取 ${useGods(cat)}；${aside}点「起课排盘」出盘。`;

/** The way of asking that the inputs stand for; empty while nothing is chosen. */
export const currentAsk = ({ ask, fields }: PageState): string => ask ?? (fields.cat && catAsk(fields.cat));

/** Forgets what was recognised in a question that is gone. */
function forgetAsk(state: PageState): void {
  if (!state.before) return;
  const { ask, ...fields } = state.before;
  Object.assign(state, { ask, before: null });
  Object.assign(state.fields, fields);
}

function recognise(state: PageState, { id, cat }: LrAsk): void {
  const { fields } = state;
  state.before ??= { ask: state.ask, cat: fields.cat, fmt: fields.fmt };
  state.ask = id;
  fields.cat = cat;
  if (state.before.fmt !== 'auto') return;
  const fmt = detectFmt(fields.question).id;
  fields.fmt = cat === MATCH && fmt !== 'generic' ? fmt : 'auto';
}

export function typeQuestion(state: PageState, text: string): void {
  const { fields } = state;
  fields.question = text;
  const ask = detectAsk(text);
  if (!text.trim()) {
    forgetAsk(state);
    state.detectNote = NOTE_ASK;
  } else if (ask) {
    recognise(state, ask);
    state.detectNote = useNote(`已识别为「${ask.s}」`, ask.cat);
  } else {
    state.detectNote = fields.cat
      ? `未对上具体问法，仍按当前所选「${fields.cat}」总断；点「起课排盘」出盘。`
      : '未识别出具体问法；可先选「所占之事」，或把问句写得更具体些（如「快递哪天到」「这次考试能不能过」）。';
  }
}

/** Fills in a template; null when there is none of that id. */
export function fillAsk(state: PageState, id: string): LrAsk | null {
  const ask = askById(id);
  if (!ask) return null;
  Object.assign(state, { ask: id, before: null });
  state.fields.cat = ask.cat;
  // The template for everything else has no question worth keeping.
  state.fields.question = id === catAsk('') ? '' : ask.ask;
  state.detectNote = useNote(`已选「${ask.s}」`, ask.cat);
  return ask;
}

export function chooseCategory(state: PageState, cat: string): void {
  const { fields } = state;
  fields.cat = cat;
  Object.assign(state, { ask: cat ? catAsk(cat) : null, before: null });
  if (!cat) {
    state.detectNote = NOTE_ASK;
    return;
  }
  const told = needOf(fields.question) === 'unmistakable' ? null : detectAsk(fields.question);
  const mismatch = told !== null && told.cat !== cat;
  if (mismatch) fields.question = '';
  state.detectNote = useNote(`已选「${cat}」`, cat, mismatch ? '原问句与所选之事不符，已清空；' : '');
}

export function chooseFormat({ fields, before }: PageState, fmt: string): void {
  fields.fmt = fmt;
  if (before) before.fmt = fmt;
}

const hourText = ({ zhi, ke }: PageState): string => `${zhi} ${ke}`;
const dayText = ({ fields }: PageState): string => `${fields.day} ${fields.day2} ${fields.month}`;

function takeHour(state: PageState, now: Date): void {
  state.zhi = hourZhiOf(now.getHours());
  state.ke = keOfTime(now);
  state.taken.hour = hourText(state);
}

function takeDay(state: PageState, now: Date): void {
  const today = lunar(now);
  const day = String(today?.d ?? 1);
  Object.assign(state.fields, { day, day2: day, month: String(today?.m ?? 1) });
  state.taken.day = dayText(state);
}

/** Sets the inputs to the clock and returns what was taken, as the user reads it. */
export function takeNow(state: PageState, now: Date): string {
  takeHour(state, now);
  takeDay(state, now);
  return `已取此刻：${lunar(now)?.raw ?? ''} ${ZHI[state.zhi]}时 · ${ZHI[state.ke]}刻，点「起课排盘」出盘`;
}

/** On a page left open, an hour and a day that nobody has changed go on with the clock. */
export function keepUp(state: PageState, now: Date): void {
  if (hourText(state) === state.taken.hour) takeHour(state, now);
  if (dayText(state) === state.taken.day) takeDay(state, now);
}

export type Random = () => number;

const draw = (random: Random, most: number): number => 1 + Math.floor(random() * most);

export function randomize(state: PageState, random: Random): void {
  state.taken = {};
  const day = String(draw(random, 30));
  state.zhi = (draw(random, 12) - 1) as Branch;
  state.ke = (draw(random, 12) - 1) as Branch;
  const num = String(draw(random, 999));
  Object.assign(state.fields, { day, day2: day, num, month: String(draw(random, 12)) });
}

/** Draws a reported number and names the palace that it falls on. */
export function drawNumber(state: PageState, random: Random): { num: number; palace: string } {
  const num = draw(random, Number(state.fields.range));
  const left = remainder(num);
  const palace = GONGS[palaceAt(left - 1)].n;
  state.fields.num = String(num);
  state.mode = 'number';
  state.randNote = `随机报数 ${num}：${left} 数落 ${palace}，再自此宫起时辰定身宫。`;
  return { num, palace };
}

/** Empties the inputs; only the range of random numbers stays. */
export function clearInputs(state: PageState): void {
  const { range } = state.fields;
  Object.assign(state, blankInputs());
  state.fields.range = range;
}
