/** What the formulas of a topic come to, layer by layer; finer layers than the year are told as places. */

import { ZW } from '../../chart/engine/index.ts';
import { fullName, mainStars, palaceAt } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Chart, Palace } from '../../core/types.ts';
import { evaluate } from '../../formula/evaluate.ts';
import { namedFor } from '../../formula/for-reader.ts';
import type { Category, FormulaItem, FormulaResult, Layer } from '../../formula/index.ts';
import type { LawOptions } from '../law/frame.ts';
import { lawOf } from '../law/law.ts';
import type { LawLayer } from '../law/record.ts';

export interface StackRow {
  k: string;
  /** 1 easy, 0 even, −1 strained. */
  w: 1 | 0 | -1;
  /**
   * The finished sentence for the row, with the counts already written into it.
   */
  t: string;
}

/**
 * A category may serve several topics: a formula of 事业 counts for 财运, 事业, 出外 and 是非 alike. A topic
 * without an entry gets no stack at all.
 */
const STACK_CATS: Readonly<Record<string, readonly Category[]>> = {
  学业: ['学业'],
  感情: ['感情'],
  财运: ['动产', '不动产', '特殊', '合伙', '事业'],
  健康: ['健康', '灾厄'],
  事业: ['事业', '开店', '合伙'],
  家庭: ['六亲', '感情'],
  子女: ['六亲', '健康'],
  出外: ['出外', '事业'],
  是非: ['特殊', '事业'],
  性格: ['性格'],
};

function toneOf(good: number, bad: number): Pick<StackRow, 'w'> & { tone: string } {
  // Strained means at least twice as many bad as good: 2 good and 4 bad give −1, 2 and 3 only 0.
  // The test for bad above 0 keeps a 0 to 0 tie from passing as strained.
  if (bad > 0 && bad >= 2 * good) return { w: -1, tone: '吃紧' };
  if (bad > good) return { w: 0, tone: '偏紧' };
  return good > bad ? { w: 1, tone: '偏顺' } : { w: 0, tone: '持平' };
}

/** The sub-category that most of the formulas belong to; of equals the first. */
function leadingSub(items: readonly FormulaItem[]): string {
  const subs = items.map(({ sub }) => sub);
  const count = (sub: string) => subs.filter((one) => one === sub).length;
  // The sort is stable, so equal counts keep their order: for subs A, B, B, A the answer is A.
  return subs.toSorted((a, b) => count(b) - count(a))[0] ?? '';
}

function levelRow(k: string, items: readonly FormulaItem[]): StackRow {
  // Returns early, so the sentence below can rely on there being a leading sub-category.
  if (items.length === 0) return { k, w: 0, t: '这一层没有出象' };
  const graded = (grade: FormulaItem['w']) => items.filter(({ w }) => w === grade).length;
  const [good, bad] = [graded('吉'), graded('凶')];
  const { w, tone } = toneOf(good, bad);
  // The first number counts the items of whatever grade, so it need not equal 吉 and 凶 together.
  const counts = `（${items.length} 条，吉 ${good}、凶 ${bad}）`;
  return { k, w, t: `${leadingSub(items)}为主 · ${tone}${counts}` };
}

/** The first decade that holds years of secondary school and after. */
export const schoolDecade = ({ palaces }: Chart): Palace | null =>
  palaces
    .filter(({ daxian: [from, to] }) => from <= 20 && to >= 14)
    .toSorted((a, b) => a.daxian[0] - b.daxian[0])[0] ?? null;

function monthRow(chart: Chart, branch: Branch, year: number, month: number): StackRow {
  const palace = palaceAt(chart, branch);
  // monthSpan is given the month counted from 0, so month 1 goes in as 0.
  const { name, from, to } = ZW.monthSpan(year, month - 1);
  const stars = mainStars(palace).join('、') || '空宫';
  return { k: '流月', w: 0, t: `${name} ${from}–${to}\u3000流月命宫落${fullName(palace.name)}，坐${stars}` };
}

function passingRow(chart: Chart, k: string, branch: Branch, { items }: LawLayer, ending: string): StackRow {
  // A transformation with an empty pal has landed nowhere and is not told. If none is left, the
  // text says 四化未引动 instead.
  const landed = items
    .filter(({ pal }) => pal !== '')
    .map(({ star, type, pal }) => `${star}化${type}入${pal}`);
  const place = fullName(palaceAt(chart, branch).name);
  // Months, days and hours are not scored: their weight stays 0, and the text tells only where
  // things fall.
  return { k, w: 0, t: `${landed.join('、') || '四化未引动'}；${k}命宫落${place}${ending}` };
}

function finerRows(chart: Chart, result: FormulaResult, year: number, options: LawOptions): StackRow[] {
  const { lyMonth, lrDay, lsHour } = options;
  const law = lawOf(chart, result, { lyMonth, lrDay, lsHour });
  // A row appears only for a layer that the law record holds. The month also needs its number,
  // because the span is worked out from it.
  return [
    ...(law?.yue && lyMonth ? [monthRow(chart, law.yue.branch, year, lyMonth)] : []),
    ...(law?.ri ? [passingRow(chart, '流日', law.ri.branch, law.ri, '（本日）')] : []),
    ...(law?.shi ? [passingRow(chart, '流时', law.shi.branch, law.shi, '（本时辰）')] : []),
  ];
}

/**
 * A decade of 14 to 23 reads 14–23 岁, followed by the palace name.
 */
const decadeLabel = ({ daxian, name }: Palace): string => `${daxian.join('–')} 岁·${name}`;

export function stackOf(chart: Chart, result: FormulaResult, topic: string, options: LawOptions): StackRow[] {
  const cats = entryOf(STACK_CATS, topic);
  if (!cats) return [];
  // A result without a year falls back on the current calendar year.
  const year = result.liunianYear ?? new Date().getFullYear();
  // Takes the result as an argument because schooling reads a second one, evaluated for another
  // decade. A formula must have hit, be of the topic's categories and reach the layer asked for.
  const holding = ({ items }: Pick<FormulaResult, 'items'>, layer: Layer) =>
    items
      .filter(({ hit, cat, lvs }) => hit && cats.includes(cat) && lvs.includes(layer))
      .map(namedFor(chart));
  const natal = levelRow('本命', holding(result, '本'));
  if (topic === '学业') {
    // Schooling is decided in its own years, wherever the page stands.
    const decade = schoolDecade(chart);
    if (decade) {
      // Evaluated anew with the school decade's branch, since the page's result holds the formulas
      // of its own decade.
      const then = evaluate(chart, { liunianYear: year, daxianBranch: decade.branch });
      const row = levelRow(`学龄期 ${decadeLabel(decade)}`, holding(then, '大'));
      // Changes the first 为主 only. A row for an empty layer lacks these words and stays as it is.
      return [natal, { ...row, t: row.t.replace('为主', '为主（上学那几年）') }];
    }
  }
  // Without a decade on the page the label is just 大限, with no ages or palace.
  const at = result.anchor.大;
  const decade = levelRow(
    `大限${at === null ? '' : decadeLabel(palaceAt(chart, at))}`,
    holding(result, '大'),
  );
  // Reached for schooling only when the chart yields no school decade. The year and the finer
  // layers are left out here too.
  if (topic === '学业') return [natal, decade];
  const ofYear = levelRow(`流年 ${year}`, holding(result, '流'));
  return [natal, decade, ofYear, ...finerRows(chart, result, year, options)];
}
