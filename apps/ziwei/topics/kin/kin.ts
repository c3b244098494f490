/** How you get on with the people around you: a lifelong base, and years where the question names them. */

import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import type { LawOptions } from '../law/frame.ts';
import { lawOf } from '../law/law.ts';
import { isMale } from '../shared/chart.ts';
import type { AskOptions, Insight } from '../shared/insight.ts';
import { countWord, pickYear, type YearPick } from './asked-years.ts';
import { peopleFor } from './people.ts';
import { type KinRow, kinRow } from './rows.ts';
import { type KinYearRecord, kinHour, kinYear, notesText, type Touched } from './time.ts';
import { inYears } from './year-row.ts';

/**
 * The hour's 四化 laid over the same people as the main rows. `up` and `dn` are what `toneOf`
 * compares to word each person's `tone`.
 */
export interface KinHourOverlay extends Touched {
  title: string;
  line: string;
  rows: (Pick<KinRow, 'key' | 'name'> & {
    up: number;
    dn: number;
    tone: '未引动' | '偏顺' | '易摩擦' | '一顺一忌';
  })[];
}

export interface KinInsight extends Insight {
  kind: 'kin';
  rows: KinRow[];
  male: boolean;
  mode: 'plain' | 'year' | 'range';
  modeTxt: string;
  /**
   * Holds a year only in mode 'year'; it is 0 for 'plain' and 'range'.
   */
  year: number;
  hour: KinHourOverlay | null;
}

type KinOptions = AskOptions & Pick<LawOptions, 'lyMonth' | 'lrDay' | 'lsHour'>;
type Result = Pick<FormulaResult, 'anchor' | 'liunianYear'>;

const toneOf = (up: number, dn: number): KinHourOverlay['rows'][number]['tone'] => {
  // Equal counts come first because they mean two things: 0 and 0 is untouched, 1 and 1 is one of
  // each. After that 2 against 1 is 偏顺 and 1 against 2 is 易摩擦.
  if (up === dn) return up === 0 ? '未引动' : '一顺一忌';
  return up > dn ? '偏顺' : '易摩擦';
};

function hourOverlay(
  chart: Chart,
  result: Result | null | undefined,
  options: KinOptions,
  rows: readonly KinRow[],
): KinHourOverlay | null {
  // Compared with null and not by truthiness, since hour 0 is valid. Without an hour `lawOf` is
  // not called at all.
  const layer = options.lsHour == null ? null : lawOf(chart, result, options)?.shi;
  const touched = layer && kinHour(chart, layer.items);
  if (!touched) return null;
  return {
    title: layer.title,
    ...touched,
    line: notesText(touched.notes),
    rows: rows.map(({ key, name }) => {
      // A person whom the hour doesn't reach has no entry under the key; 0 on both sides then
      // gives 未引动.
      const [up, dn] = [touched.up[key] ?? 0, touched.dn[key] ?? 0];
      return { key, name, up, dn, tone: toneOf(up, dn) };
    }),
  };
}

const METHOD =
  '这一层只看生年四化落在哪一宫，再看两边宫干怎么对待；星曜只取象，不论强弱。' +
  '我的禄、权、科进了他的宫，是我肯给；我的忌进去，是我放不下；忌落到他对面，就会碰着他。' +
  '他的禄、权、科进命宫，是实在的给；进财帛、官禄、田宅、疾厄，是在那一块帮得上；' +
  '他的忌进命宫，或者落在迁移来碰命宫，是在拉扯我。两个方向合起来看，才知道谁在给、谁放不下。' +
  '这是一辈子的底子，不随年份变。' +
  '取宫：父亲看父母宫；母亲看兄弟宫，不看日月；兄弟姐妹看兄弟宫，姐妹另参父母宫；' +
  '伴侣、子女按已婚、已有子女来看；领导看父母宫兼官禄宫；同事看官禄宫兼交友宫。';
const WITH_YEARS =
  '问句点了年份才叠流年：禄权科落在哪一宫，那一位当年更肯出力，忌入则容易起摩擦——这一段只作当年的参考，不改常年的底子。';
const WITHOUT_YEARS =
  '问句里没有年份，这里就不排年份；想问某一年的起伏，问「今年／明年／近三年和某人关系怎么样」即可。';

const names = (rows: readonly KinRow[]): string => rows.map(({ name }) => name).join('、');

/**
 * Names those at 多 and those at 少; whoever is at 中 is covered only by the closing words. Of the
 * people with `boost` it names the two with the highest score, sorting a separate array so that
 * `rows` keeps its order.
 */
function headOf(rows: readonly KinRow[]): string {
  const [many, few] = (['多', '少'] as const).map((level) => rows.filter((row) => row.level === level));
  const most = many?.length ? `四化落得最多的是${names(many)}` : '没有哪一位四化落得特别多';
  const least = few?.length ? `；没有四化落到身上的，是${names(few)}` : '；其余几位都有一两笔';
  const helping = rows.filter(({ boost }) => boost).toSorted((a, b) => b.score - a.score);
  const giving = helping.length > 0 ? `四化往你这边给的，是${names(helping.slice(0, 2))}这一线。` : '';
  return `亲缘与人事逐位看：${most}${least}。${giving}`;
}

/**
 * One year gets a full sentence. Several years are strung together with ； after a common opening,
 * each with its number and 干支.
 */
function yearsHead(records: readonly KinYearRecord[], { mode }: YearPick): string {
  const told = records.map(({ year, ganzhi, notes }) =>
    mode === 'year'
      ? `${year} 年（${ganzhi}）流年四化里落到人事宫位的：${notesText(notes)}`
      : `${year}（${ganzhi}）${notesText(notes)}`,
  );
  return `${mode === 'year' ? '' : '逐年看流年四化：'}${told.join('；')}。`;
}

function modeOf(
  records: readonly KinYearRecord[],
  asked: YearPick | null,
): Pick<KinInsight, 'mode' | 'modeTxt' | 'year'> {
  const [first, last] = [records[0], records.at(-1)];
  // Without a year in the question, or when no year gave a record, the reading is the lifelong
  // one. `kin` chooses the closing part of `detail` by the same condition, so the two agree.
  if (!asked || !first || !last) return { mode: 'plain', modeTxt: '常年 · 不排年份', year: 0 };
  if (asked.mode === 'year') {
    return { mode: 'year', modeTxt: `流年 · ${first.year} ${first.ganzhi}`, year: first.year };
  }
  const span = `${first.year}–${last.year}（${countWord(asked.n)}年）`;
  return { mode: 'range', modeTxt: `流年 · ${span}`, year: 0 };
}

export function kin(chart: Chart, result: Result | null | undefined, options: KinOptions = {}): KinInsight {
  const { q = '' } = options;
  const asked = pickYear(q, result?.liunianYear);
  // A year for which `kinYear` returns nothing is dropped here, so there can be fewer records than
  // years asked for.
  const records = (asked?.years ?? []).flatMap((year) => kinYear(chart, year) ?? []);
  // The lifelong row is built first and the years are laid over it afterwards. Without a year in
  // the question the row stays as `kinRow` made it.
  const rows = peopleFor(chart, q)
    .map((person) => kinRow(chart, person))
    .map((row) => (asked ? inYears(row, records, asked) : row));
  // Empty when there is nothing to tell of years. It goes before the lifelong head, and whether it
  // is empty also decides between WITH_YEARS and WITHOUT_YEARS.
  const years = asked && records.length > 0 ? yearsHead(records, asked) : '';
  return {
    kind: 'kin',
    head: years + headOf(rows),
    detail: METHOD + (years ? WITH_YEARS : WITHOUT_YEARS),
    lines: [],
    rows,
    male: isMale(chart),
    ...modeOf(records, asked),
    hour: hourOverlay(chart, result, options, rows),
  };
}
