/*
 * Turns a topic's formulas and hits into counts and ready sentences. `statsOf` and `leadOf` count
 * by grade and by layer, while `verdictOf` picks a single verdict: no hits, the ranked years, or
 * the subject that the question dwells on. The subject verdicts share one tally of hits by `sub`,
 * and fall back to the busiest line when no special subject applies. The functions keep no state
 * and leave the hits as they are.
 */
import { entryOf } from '../../core/table.ts';
import type { FormulaItem } from '../../formula/index.ts';
import { DWELLS_ON } from './question.ts';
import type { TimingRow, TimingWindow } from './timing.ts';
import type { AskTopic } from './topics.ts';

/** The answer's own sentences. They repeat what was counted and listed, and judge nothing. */

export interface AnswerStats {
  total: number;
  hit: number;
  ji: number;
  xiong: number;
  xiang: number;
  dxHit: number;
  lnHit: number;
  /** The share of 凶 among the topic's hits and among all of the chart's, in percent. */
  xiongRate: number;
  baseRate: number;
}

/**
 * An empty whole gives 0 instead of a division by zero; otherwise the share is rounded, so 1 of 3
 * becomes 33.
 */
const percent = (part: number, whole: number): number => (whole > 0 ? Math.round((part * 100) / whole) : 0);

export function statsOf(
  pool: readonly FormulaItem[],
  hits: readonly FormulaItem[],
  all: { hit: number; xiong: number },
): AnswerStats {
  const count = (test: (item: FormulaItem) => boolean) => hits.filter(test).length;
  const xiong = count(({ w }) => w === '凶');
  // The layer counts may overlap: a hit with both 大 and 流 in `lvs` adds one to `dxHit` and one to
  // `lnHit`, so their sum can exceed `hit`.
  return {
    total: pool.length,
    hit: hits.length,
    ji: count(({ w }) => w === '吉'),
    xiong,
    xiang: count(({ w }) => w === '象'),
    dxHit: count(({ lvs }) => lvs.includes('大')),
    lnHit: count(({ lvs }) => lvs.includes('流')),
    xiongRate: percent(xiong, hits.length),
    baseRate: percent(all.xiong, all.hit),
  };
}

export function leadOf({ k, label, noItems }: AskTopic, hits: readonly FormulaItem[], total: number): string {
  // This comes before any counting, since a topic without formulas would otherwise be told that it
  // has 0 hits.
  if (noItems) return `「${label}」不引条文，只看这一年太岁四化的四颗星各落到哪一宫、忌犯不犯对宫。`;
  const inLayer = (layer: '本' | '大' | '流') => hits.filter(({ lvs }) => lvs.includes(layer)).length;
  return (
    `「${k}」这一类在公式库共 ${total} 条，这张盘出象 ${hits.length} 条：` +
    `本命层 ${inLayer('本')}、大限层 ${inLayer('大')}、流年层 ${inLayer('流')}。` +
    `条数只说明四化在这一层落了几条，是引动的多少，不是好坏。${hits.length > 0 ? '' : '这一层没有出象。'}`
  );
}

const LOAN = /借贷|奴自化禄|奴冲田|奴忌入财|财务纠纷/;

function loanVerdict(hits: readonly FormulaItem[]): string {
  // The pattern is tried on the names of the hits, not on the question. The sentence gives the
  // full count but names at most the first three.
  const names = hits.map(({ n }) => n).filter((name) => LOAN.test(name));
  if (names.length === 0)
    return '问的是借贷与周转：这一层没有出「借贷」这一条，就看交友宫（银行）与田宅宫（抵押物）本身的星曜，别只看利率。';
  return (
    `问的是借贷与周转：老师说交友宫就是银行。这一线出象 ${names.length} 条——${names.slice(0, 3).join('、')}。` +
    '贷得到不等于还得起，先看交友宫有没有冲田宅（担保、抵押的风险在那一头）。'
  );
}

/** The line with the most hits; of equal ones the one met first. */
function busiestVerdict(hits: readonly FormulaItem[], lines: readonly (readonly [string, number])[]): string {
  // The strict comparison keeps the earlier line on a tie: counts of 2, 3 and 3 choose the second.
  // The seed with 0 gives way to the first real line.
  const [name, count] = lines.reduce((found, next) => (next[1] > found[1] ? next : found), ['', 0] as const);
  const own = hits.filter((item) => lineOf(item) === name);
  const graded = (grade: FormulaItem['w']) => own.filter(({ w }) => w === grade).length;
  // What birth laid down doesn't move this year.
  const moves = own.some(({ lvs }) => lvs.includes('大') || lvs.includes('流'));
  return (
    `「${name}」这条线有 ${count} 条引动：` +
    `偏顺 ${graded('吉')} 条、偏紧 ${graded('凶')} 条、只出象 ${graded('象')} 条。` +
    `${moves ? '这一块今年确实在动，' : ''}具体落在哪，看下面几条。`
  );
}

/**
 * Tallying and filtering must both use this key, or hits with an empty `sub` would be counted
 * under 其他 and then not found again.
 */
const lineOf = ({ sub }: FormulaItem): string => sub || '其他';

function countsByLine(hits: readonly FormulaItem[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const item of hits) counts[lineOf(item)] = (counts[lineOf(item)] ?? 0) + 1;
  return counts;
}

/** What the question dwells on, as far as the chart has hits there. */
function subjectVerdict(q: string, hits: readonly FormulaItem[]): string {
  const counts = countsByLine(hits);
  const on = (line: string) => entryOf(counts, line) ?? 0;
  // The order of the cases below matters where the word lists overlap. 房贷 is a matter of house
  // first and falls to the loan only when the house line has no hits; 套牢 stands under both
  // investment and loss, and investment is asked first. The loan case needs no count, because its
  // verdict has a sentence for finding nothing.
  const [house, gain, loss, income] = [on('投资·买卖房产'), on('投资·获利'), on('投资·损财'), on('行运赚钱')];
  if (DWELLS_ON.house(q) && house > 0)
    return `问的是房产：「投资·买卖房产」这一线出象 ${house} 条，另看「买房·搬家」与「风水福祸」两节。`;
  if (DWELLS_ON.loan(q)) return loanVerdict(hits);
  if (DWELLS_ON.investment(q) && gain + loss > 0)
    return (
      `问的是投资：库里「投资」这一线（获利与损财分开看）出象 ${gain + loss} 条` +
      '——工作收入看官禄与交友，投资看财帛，财入命讲的是投资这件事，不是收入。'
    );
  if (DWELLS_ON.loss(q) && loss > 0)
    return `问的是破财：「投资·损财」这一线出象 ${loss} 条，轻重按地空＜地劫＜截空排，再看大运财帛有没有冲到当年的财帛或命宫。`;
  if (DWELLS_ON.income(q) && income > 0)
    return (
      `问的是收入：「行运赚钱」这一线出象 ${income} 条——收入看官禄（公司指派）与交友（客户、口碑），老师说奴比官好用；` +
      '投资才看财帛。金额按禄＞权＞科＞忌递减。'
    );
  return busiestVerdict(hits, Object.entries(counts));
}

const yearsOf = (rows: readonly TimingRow[]): string => rows.map(({ year }) => year).join('、');

function yearsVerdict({ top, low }: TimingWindow): string {
  const last = low.length > 0 ? `，排在后面的是 ${yearsOf(low)}` : '';
  return `按条文排在前面的是 ${yearsOf(top)}${last}。`;
}

/** The years are given only for a question that asks for a time. */
export function verdictOf(q: string, hits: readonly FormulaItem[], years: TimingWindow | null): string {
  // This goes before the years, so even a question about a time hears that there are no hits.
  if (hits.length === 0) return '这一层没有出象的条，只能看宫位本身。';
  return years ? yearsVerdict(years) : subjectVerdict(q, hits);
}

const LOVE_SOURCE: Readonly<Record<string, string>> = {
  命: '你自己：主动追、主动给机会',
  夫: '另一半那边：他／她的心思或外缘',
  子: '桃花自己找上门：年轻、玩心、走到身体',
  田: '已婚／老桃花：从住处、工作场所牵进来',
  财: '从钱与应酬的场合来',
  官: '从工作、同事、客户那边来',
  父: '长辈、文书那条线牵进来',
  疾: '从身体关系这条线起',
};

/** Where love comes from: the palace with which most of the hits' names begin. */
export function loveSourceOf(hits: readonly FormulaItem[]): string {
  // Names that begin with a character outside the table are dropped, so they can't outvote a
  // palace that has a sentence.
  const openings = hits.map(({ n }) => n.charAt(0)).filter((palace) => entryOf(LOVE_SOURCE, palace));
  const count = (palace: string) => openings.filter((other) => other === palace).length;
  // The sort is stable, so on a tie the palace met first wins. Openings 夫, 子, 子 give 子; no
  // openings give an empty string.
  const [most] = openings.toSorted((a, b) => count(b) - count(a));
  return most ? `从盘面上看，多半是${LOVE_SOURCE[most]}。` : '';
}
