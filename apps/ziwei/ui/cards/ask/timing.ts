/** The years, or the day, that an answer names. */

import type { TimingWindow } from '../../../answers/ask/index.ts';
import type { TopicAnswer } from '../../../topics/infer.ts';
import { isGate } from './gate.ts';

/**
 * Used as a CSS class by the views, so the words must match the style sheet.
 */
export type Tone = 'good' | 'bad' | 'plain';

/**
 * A year in brief. An empty `tag` shows no small print.
 */
export interface YearChip {
  year: number;
  ganzhi: string;
  tone: Tone;
  tag: string;
  /** Why, on a touch. */
  why: string;
}

/**
 * A year told at length, with `text` in the open. Parts that don't apply are '' or [], which the
 * views take as nothing to show.
 */
export interface YearRow {
  year: number;
  ganzhi: string;
  tone: Tone;
  age: number;
  badges: string[];
  text: string;
  note: string;
  /** Why, on a touch. */
  tip: string;
}

/**
 * One line of the chosen day. The views also go by `label` to style the hour.
 */
export interface DayRow {
  label: string;
  value: string;
  note: string;
}

/**
 * The one shape that every builder here returns and the views draw. Years go into `chips` or
 * `rows`, and only a shop fills `day`.
 */
export interface Timing {
  title: '应期' | '择日';
  sub: string;
  chips: { label: string; years: YearChip[] }[];
  rows: { label: string; years: YearRow[] }[];
  day: DayRow[];
  /** The formulas by which the decade reaches into these years. */
  decade: string;
  notes: string[];
}

/**
 * A reading of one kind without its gated form, which is why `timingFor` must rule out the gate
 * before it calls a builder.
 */
type Told<Kind> = Extract<Exclude<TopicAnswer, { ageGate: true }>, { kind: Kind }>;

/**
 * `parts` is spread last and so wins over the defaults: a shop replaces the title 应期 with 择日.
 */
const timing = (sub: string, parts: Partial<Timing>): Timing => ({
  title: '应期',
  sub,
  chips: [],
  rows: [],
  day: [],
  decade: '',
  notes: [],
  ...parts,
});

/**
 * Keeps a label from standing over an empty list, and lets a builder see by the length whether
 * anything is left.
 */
const filled = <Group extends { years: readonly unknown[] }>(groups: readonly Group[]): Group[] =>
  groups.filter(({ years }) => years.length > 0);

/**
 * What a chip needs of a year; the records of several kinds fit it.
 */
interface Pick {
  year: number;
  ganzhi: string;
  why: readonly string[];
}

/**
 * The first call fixes what a group shares, the second turns a year into a chip, so the result can
 * go straight to `map`. With no reasons the join gives '' and `silent` is shown.
 */
const chip =
  (tone: Tone, silent: string, tag = '') =>
  ({ year, ganzhi, why }: Pick): YearChip => ({
    year,
    ganzhi,
    tone,
    tag,
    why: why.join('；') || silent,
  });

const row = (
  tone: Tone,
  { year, ganzhi, age }: Omit<Pick, 'why'> & { age: number },
  told: Partial<YearRow>,
): YearRow => ({ year, ganzhi, tone, age, badges: [], text: '', note: '', tip: '', ...told });

/**
 * Without good years there is no timing at all, even if `low` has some.
 */
function askTimingMarry({ top, low, soft }: Told<'marry'>): Timing | null {
  if (top.length === 0) return null;
  const silent = '这一年没有突出的婚位信号';
  return timing('按夫妻位四化与流年叠宫推算', {
    chips: filled([
      { label: soft ? '参考（四化只沾到边）' : '夫妻位被四化引动', years: top.map(chip('good', silent)) },
      { label: '忌压夫妻位', years: low.map(chip('bad', silent)) },
    ]),
  });
}

/**
 * From 3 up is good, from -2 down is bad. What lies between is plain, so 2 and -1 both read 没被引动.
 */
const gateOf = (score: number): readonly [tone: Tone, text: string] => {
  if (score >= 3) return ['good', '科名落到这一口'];
  return score <= -2 ? ['bad', '被忌压住'] : ['plain', '没被引动'];
};

const isExam = ({ stage }: { stage: string }): boolean => /中考|高考|考研|专升本/.test(stage);

/**
 * Every key stage is listed whatever its score, with the outcome in the tag: 高考 at -2 becomes
 * 高考（被忌压住） in the bad tone.
 */
function askTimingEdu({ top, low, keys }: Told<'edu'>): Timing | null {
  const silent = '这一年没有突出的科名信号';
  // The tag differs from year to year, so `chip` is set up anew for each.
  const tagged = (tone: Tone, years: typeof top) => years.map((year) => chip(tone, silent, year.stage)(year));
  const gates = keys.map((key) => {
    const [tone, text] = gateOf(key.score);
    return chip(tone, silent, `${key.stage}（${text}）`)(key);
  });
  // Good years are split by stage: those of an exam count as good, the rest appear as plain under
  // a label of their own.
  const others = top.filter((year) => !isExam(year));
  const chips = filled([
    { label: '升学口', years: gates },
    { label: '科名落到这一口', years: tagged('good', top.filter(isExam)) },
    { label: '文书位被引动', years: tagged('plain', others) },
    { label: '被忌压住', years: tagged('bad', low) },
  ]);
  return chips.length > 0 ? timing('13–25 岁逐年对照', { chips }) : null;
}

/**
 * The subtitle when a reading gives no `win`.
 */
const DECADE = '本大限';

/**
 * Only the first two reasons of a year are told. Years in `mix` add a note but can't bring about a
 * timing: without rows the result is null.
 */
function askTimingWealth({ win, top, low, mix }: Told<'wealth'>): Timing | null {
  const rowsOf = (tone: Tone, years: typeof top) =>
    years.map((year) => row(tone, year, { text: year.why.slice(0, 2).join('；') }));
  const rows = filled([
    { label: '进项较明', years: rowsOf('good', top) },
    { label: '出项较多', years: rowsOf('bad', low) },
  ]);
  const both = `${mix.join('、')} 这一年进项与破耗撞在一起，钱过手不入袋，别在那年加杠杆或替人担保。`;
  return rows.length > 0 ? timing(win || DECADE, { rows, notes: mix.length > 0 ? [both] : [] }) : null;
}

/**
 * The tones are reversed here: `top` holds the years under pressure and is bad, `low` is good.
 */
function askTimingHealth({ win, top, low, male }: Told<'health'>): Timing | null {
  const rowsOf = (tone: Tone, years: typeof top) =>
    years.map((year) => {
      const { part, at, sec, risk } = year.ill;
      // An empty `at` or `sec` adds nothing, brackets included: part 胃 with at 中 and no sec gives
      // 胃（中）.
      return row(tone, year, {
        badges: year.worst ? ['最重'] : [],
        text: part + (at && `（${at}）`) + (sec && `\u3000兼看 ${sec}`),
        note: risk,
        tip: year.why.join('；') || '这一年没有突出的煞忌信号',
      });
    });
  const rows = filled([
    { label: '疾厄被四化压', years: rowsOf('bad', top) },
    { label: '疾厄没被压', years: rowsOf('good', low) },
  ]);
  const notes = male ? ['男命，妇科、经血一类条目已略去。'] : [];
  return rows.length > 0 ? timing(win || DECADE, { rows, notes }) : null;
}

/**
 * As with marriage, `low` alone gives no timing. A soft reading changes the subtitle and the first
 * label, and leaves `band` out.
 */
function askTimingChild({ top, low, soft, band }: Told<'child'>): Timing | null {
  if (top.length === 0) return null;
  const rowsOf = (tone: Tone, years: typeof top) =>
    years.map((year) => row(tone, year, { badges: year.sex ? [year.sex] : [], text: year.why.join('；') }));
  return timing(soft ? '四化只沾到边，只列被点到的年份' : `子女位被引动 ${band}`, {
    rows: filled([
      { label: soft ? '略沾到边' : '子女这边动静最大', years: rowsOf('good', top) },
      { label: '子女上卡住的年', years: rowsOf('bad', low) },
    ]),
    notes: ['子女性别按子女宫阴阳星的比例推。'],
  });
}

/**
 * `none` replaces the title as well, so it has to be a full phrase.
 */
const listed = (title: string, words: readonly string[], none: string): string =>
  words.length > 0 ? `${title} ${words.join('、')}` : none;

/**
 * Without an opening day there is nothing to tell. The lines are shown in the order built here;
 * the pillars and the spare day join only if the reading has them.
 */
function askTimingShop(shop: Told<'shop'>): Timing | null {
  if (!shop.open) return null;
  const { open, alt, bazi, band } = shop;
  const line = (label: string, value: string, note = ''): DayRow => ({ label, value, note });
  // Follows the lunar date in the note, so the bar is part of it and goes when there are no
  // reasons.
  const why = open.why.length > 0 ? `｜${open.why.join('；')}` : '';
  return timing('命主出钱、自己经营', {
    title: '择日',
    day: [
      ...(bazi ? [line('八字', `命主四柱\u3000${bazi}`, '择日避冲命主日支、出生月与生时')] : []),
      line('年', `${open.year} 年（${open.ganzhi}）\u3000${open.age} 岁`, band && `候选 ${band}`),
      line('月', `农历 ${open.monthName}（${open.monthGanzhi}）`, open.monthWhy.join('；')),
      line('日', `${open.solar}（${open.weekday}）`, open.lunar + why),
      line(
        '黄历',
        listed('宜', open.yi, '宜：无特别吉神'),
        listed('忌', open.ji, '忌：月破与杨公忌均已避开'),
      ),
      line('时', open.hour, open.hourWhy.join('；')),
      ...(alt ? [line('备选', `${alt.solar}（${alt.weekday}）\u3000${alt.hour}`, alt.lunar)] : []),
    ],
    notes: [
      '日子按建除十二神、黄历宜忌与命主四柱合参粗择，只作参考；定下来之前，按店面实地与当地习俗再核一遍。',
    ],
  });
}

/**
 * Turns the ranked window into chips whose reason gives the place: rank 2 of 10 reads 窗口内第 2 / 10
 * 位.
 */
function askTiming({ win, top, low, cur }: TimingWindow): Timing {
  const ranked = (tone: Tone, rows: typeof top) =>
    rows.map(({ year, ganzhi, rank, total, note }): YearChip => {
      return { year, ganzhi, tone, tag: '', why: `窗口内第 ${rank} / ${total} 位\u3000${note}` };
    });
  // Takes years from both ends of the ranking, `top` first, so the decade line doesn't run by
  // date. If none has an entry in `da`, the line stays '' and its heading is left off.
  const pressed = [...top, ...low].filter(({ da }) => da.length > 0);
  const decade = pressed.map(({ year, da }) => `${year} ${da.join('、')}`).join('；');
  return timing(win, {
    chips: filled([
      { label: '靠前', years: ranked('good', top) },
      { label: '靠后', years: ranked('bad', low) },
    ]),
    decade: decade && `大限压到今年\u3000${decade}`,
    notes: cur?.tier === '居中' ? [`当年 ${cur.year} 处中段，不偏。`] : [],
  });
}

/** The years that belong to a reading; other answers take those that the formulas rank. */
function timingFor(insight: TopicAnswer | null, ranked: TimingWindow | null): Timing | null {
  // A question before its age gets no years, not even the ranked ones.
  if (isGate(insight)) return null;
  switch (insight?.kind) {
    // These are named because the default would give them the ranked years. A new kind gets those
    // years unless it is listed here or has a builder.
    case 'job':
    case 'kin':
    case 'exam':
    case 'peach':
    case 'year':
    // The ranked years are the asker's own.
    case 'kinTopic':
    case 'familyTrade':
      return null;
    case 'marry':
      return askTimingMarry(insight);
    case 'edu':
      return askTimingEdu(insight);
    case 'wealth':
      return askTimingWealth(insight);
    case 'health':
      return askTimingHealth(insight);
    case 'child':
      return askTimingChild(insight);
    case 'shop':
      return askTimingShop(insight);
    // Also reached without an insight, which `timingsFor` relies on when it passes null to get the
    // ranked years.
    default:
      return ranked && askTiming(ranked);
  }
}

/** Questions of partners and shops keep their ranked years beside the days to open a shop of one's own. */
export const timingsFor = (
  topic: string,
  insight: TopicAnswer | null,
  ranked: TimingWindow | null,
): Timing[] =>
  [
    timingFor(insight, ranked),
    topic === '合伙' && insight?.kind === 'shop' ? timingFor(null, ranked) : null,
  ].filter((timing) => timing !== null);
