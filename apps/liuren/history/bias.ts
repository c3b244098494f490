/** Hits and misses over the marked casts, and which way the readings lean. */
import { OTHER } from '../casting/categories.ts';
import type { LrHistEntry } from './entries.ts';

/**
 * The keys are the marks themselves, so a mark can pick the counter to raise.
 */
export interface Tally {
  ok: number;
  no: number;
}

export interface LrHistStat extends Tally {
  n: number;
  /** Hits in percent. */
  rate: number;
  cat: Map<string, Tally>;
  gong: Map<string, Tally>;
  god: Map<string, Tally>;
  ji: Tally;
  xiong: Tally;
}

/** A line of text in which every second piece is bold, the first never. */
export type Line = readonly string[];

/**
 * Makes a new object on each call, because the counters are changed in place and must not be
 * shared.
 */
const none = (): Tally => ({ ok: 0, no: 0 });
const total = ({ ok, no }: Tally): number => ok + no;

/**
 * With nothing counted the share is 0, not NaN.
 */
const pct = (a: number, b: number): number => (b === 0 ? 0 : Math.round((a * 100) / b));

function tally(table: Map<string, Tally>, name: string, mark: keyof Tally): void {
  const row = table.get(name) ?? none();
  row[mark] += 1;
  table.set(name, row);
}

export function histStat(list: readonly LrHistEntry[]): LrHistStat {
  const sum = none();
  const [ji, xiong] = [none(), none()];
  const [cat, gong, god] = [new Map(), new Map(), new Map()];
  for (const { y, snap, cfg } of list) {
    // Casts without a mark count nowhere, not even in n.
    if (!y) continue;
    sum[y] += 1;
    tally(cat, snap?.cat || cfg.cat || OTHER, y);
    // A cast without a snapshot still counts in the sum and under its category, so the tables of
    // palaces and gods can add up to less than n.
    if (!snap) continue;
    tally(gong, snap.gongName, y);
    tally(god, snap.god, y);
    // A verdict other than 吉 or 凶 enters neither side, so the two together may also fall short of
    // n.
    if (snap.lu === '吉') ji[y] += 1;
    if (snap.lu === '凶') xiong[y] += 1;
  }
  return { ...sum, n: total(sum), rate: pct(sum.ok, total(sum)), cat, gong, god, ji, xiong };
}

/** How much more often lucky verdicts missed than unlucky ones, in points; null while there are too few. */
function missGap({ ji, xiong }: LrHistStat): { jr: number; xr: number; lean: '乐观' | '悲观' | null } | null {
  // Each side needs two marked casts, or a single miss would already read as 100%.
  if (total(ji) < 2 || total(xiong) < 2) return null;
  const jr = pct(ji.no, total(ji));
  const xr = pct(xiong.no, total(xiong));
  // Under 20 points apart counts as even. Three misses in five lucky verdicts give 60, one in four
  // unlucky ones 25; the gap of 35 leans to 乐观.
  const even = Math.abs(jr - xr) < 20;
  return { jr, xr, lean: even ? null : jr > xr ? '乐观' : '悲观' };
}

/**
 * Tells apart two cases that calibLine treats alike: too few casts, where it gives the counts so
 * far, and enough casts without a lean.
 */
function leanLine(stat: LrHistStat): Line {
  const [jn, xn] = [total(stat.ji), total(stat.xiong)];
  const gap = missGap(stat);
  if (!gap) return [`吉、凶两类各需至少 2 例才能判偏向（现吉 ${jn} 例、凶 ${xn} 例）。`];
  const { jr, xr, lean } = gap;
  if (lean === '乐观') {
    // The lean stands second in the list because that is the bold place.
    return [
      `吉断（${jn} 例）未验 ${jr}%、凶断（${xn} 例）未验 ${xr}% —— 整体`,
      '偏乐观',
      '：吉断降一档看，先想「会不会落空」。',
    ];
  }
  if (lean === '悲观') {
    return [
      `凶断（${xn} 例）未验 ${xr}%、吉断（${jn} 例）未验 ${jr}% —— 整体`,
      '偏悲观',
      '：凶断可留余地，别把话说死。',
    ];
  }
  return [`吉凶两侧未验率接近（吉 ${jr}% / 凶 ${xr}%），暂无系统性偏向。`];
}

/** Names with a miss: most misses first, fewest hits among equals. */
const worst = (table: Map<string, Tally>): [string, Tally][] =>
  [...table].filter(([, { no }]) => no > 0).sort(([, a], [, b]) => b.no - a.no || a.ok - b.ok);

const ratio = (row: Tally): string => `${row.no}/${total(row)}`;

function worstLine(table: Map<string, Tally>, lead: string, advice: string): Line[] {
  const [first] = worst(table);
  // One miss is not enough to name a palace or god. As worst puts the most misses first, no later
  // row could pass if this one fails.
  if (!first || first[1].no < 2) return [];
  const [name, row] = first;
  return [[lead, name, `（未验 ${ratio(row)}）——${advice}`]];
}

export function biasLines(stat: LrHistStat): Line[] {
  // Without marks there are no rates to tell, so the only line explains how to mark a cast.
  if (stat.n === 0) {
    return [
      [
        '还没有标记过对错。起课后点开「最近起课记录」，在每条右侧点 ',
        '✓',
        '（应验）或 ',
        '✗',
        '（未验）；标错会自动出一条偏误分析。',
      ],
    ];
  }
  const cats = worst(stat.cat)
    .slice(0, 3)
    .map(([name, row]) => `「${name}」${ratio(row)}`);
  // The pieces alternate between plain and bold: the number of marks and the hit rate fall on bold
  // places. Adding or removing a piece shifts the bold of those after it.
  return [
    ['已标记 ', String(stat.n), ` 条：应验 ${stat.ok}、未验 ${stat.no}，命中 `, `${stat.rate}%`, '。'],
    leanLine(stat),
    ...(cats.length > 0 ? [[`未验最多的类：${cats.join('、')}。`]] : []),
    ...worstLine(stat.gong, '易错宫位：', '此宫在你所问之事上信号偏弱，宜以另一宫为主参。'),
    ...worstLine(stat.god, '易错六神：', '临此神的断语建议再叠旺衰与真位复核。'),
  ];
}

/** What the marks say about an answer of this category; null when they say nothing. */
export function calibLine(stat: LrHistStat, cat: string): Line | null {
  const row = stat.cat.get(cat);
  // A category speaks for itself from two marked casts on; below that the text stays empty and
  // only the overall lean can fill the line.
  const own =
    row && total(row) >= 2
      ? `「${cat}」已验 ${total(row)} 例：应验 ${row.ok}、未验 ${row.no}（命中 ${pct(row.ok, total(row))}%）`
      : '';
  // Undefined for too few casts and null for an even result both mean no lean, and both end in the
  // next line.
  const lean = missGap(stat)?.lean;
  if (!lean) return own ? [`${own}。`] : null;
  // An empty text stays empty here, so the sentence does not open with a stray semicolon.
  const lead = own && `${own}；`;
  return lean === '乐观'
    ? [`${lead}整体吉断未验偏多，本断若为`, '吉', '请降一档看。']
    : [`${lead}整体凶断未验偏多，本断若为`, '凶', '可留余地。'];
}
