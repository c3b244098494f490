/** How you get on with the people around you: a lifelong base, and years where the question names them. */

import { ageIn } from '../../core/layers.ts';
import { isMinor } from '../../core/reader.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import type { LawOptions } from '../law/frame.ts';
import { lawOf } from '../law/law.ts';
import { baseYear, isMale } from '../shared/chart.ts';
import type { AskOptions, Insight } from '../shared/insight.ts';
import { plainly } from './asked.ts';
import { countWord, pickYear, type YearPick } from './asked-years.ts';
import { comfortFor } from './comfort.ts';
import { type KinKey, YOUNG_LINE } from './lines.ts';
import { calledIn, peopleFor } from './people.ts';
import { type KinRow, kinRow } from './rows.ts';
import { personSay } from './star-people.ts';
import { type KinYearRecord, kinHour, kinYear, notesText, type Touched } from './time.ts';
import { PLAIN_PAIR } from './trade-texts.ts';
import { inYears } from './year-row.ts';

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
  /** Whom the question names. */
  asked: KinKey[];
  male: boolean;
  /** A child has been comforted, and needs no more on its parents. */
  isComfort: boolean;
  mode: 'plain' | 'year' | 'range';
  modeTxt: string;
  year: number;
  hour: KinHourOverlay | null;
}

type KinOptions = AskOptions & Pick<LawOptions, 'lyMonth' | 'lrDay' | 'lsHour'>;
type Result = Pick<FormulaResult, 'anchor' | 'liunianYear'>;

const toneOf = (up: number, dn: number): KinHourOverlay['rows'][number]['tone'] => {
  if (up === dn) return up === 0 ? '未引动' : '一顺一忌';
  return up > dn ? '偏顺' : '易摩擦';
};

function hourOverlay(
  chart: Chart,
  result: Result | null | undefined,
  options: KinOptions,
  rows: readonly KinRow[],
): KinHourOverlay | null {
  const layer = options.lsHour == null ? null : lawOf(chart, result, options)?.shi;
  const touched = layer && kinHour(chart, layer.items);
  if (!touched) return null;
  return {
    title: layer.title,
    ...touched,
    line: notesText(touched.notes),
    rows: rows.map(({ key, name }) => {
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

function headOf(rows: readonly KinRow[]): string {
  const [many, few] = (['多', '少'] as const).map((level) => rows.filter((row) => row.level === level));
  const most = many?.length ? `四化落得最多的是${names(many)}` : '没有哪一位四化落得特别多';
  const least = few?.length ? `没有四化落到身上的，是${names(few)}` : '其余几位都有一两笔';
  const helping = rows.filter(({ boost }) => boost).toSorted((a, b) => b.score - a.score);
  const giving = helping.length > 0 ? `四化往你这边给的，是${names(helping.slice(0, 2))}这一线。` : '';
  return `亲缘与人事逐位看：${most}；${least}。${giving}`;
}

function yearsHead(records: readonly KinYearRecord[], { mode }: YearPick): string {
  const told = records.map(({ year, ganzhi, notes }) =>
    mode === 'year'
      ? `${year} 年（${ganzhi}）流年四化里落到人事宫位的：${notesText(notes)}`
      : `${year}（${ganzhi}）${notesText(notes)}`,
  );
  return `${mode === 'year' ? '' : '逐年看流年四化：'}${told.join('；')}。`;
}

const IN_YEARS = { s: '更肯出力帮你', z: '容易有摩擦，有话慢慢说', q: '帮得上忙，也容易碰着' };

const JUNIORS: readonly KinKey[] = ['子', '次', '孙'];
const GROWN_CHILDREN_FROM = 55;

/** Somebody's line for people who read no chart. */
function plainLine(
  { key, level, line, help, trade }: KinRow,
  {
    name,
    age,
    ysort,
    when,
  }: Pick<KinRow, 'name'> & { ysort: KinRow['ysort'] | undefined; age: number; when: string },
): string {
  const young = isMinor({ age }) ? YOUNG_LINE[key]?.[level] : undefined;
  const isHelper = !young && !(JUNIORS.includes(key) && age < GROWN_CHILDREN_FROM);
  const helping = help && isHelper ? `；${help}` : '';
  const pair = trade && !young ? PLAIN_PAIR[trade.pair] : '';
  const bond = pair && `${pair}。`;
  const inYear = ysort ? `；${when}${IN_YEARS[ysort]}` : '';
  return `${name}：${(young ?? line).slice(0, -1)}${helping}${inYear}。${bond}`;
}

function modeOf(
  records: readonly KinYearRecord[],
  asked: YearPick | null,
): Pick<KinInsight, 'mode' | 'modeTxt' | 'year'> {
  const [first, last] = [records[0], records.at(-1)];
  if (!asked || !first || !last) return { mode: 'plain', modeTxt: '常年 · 不排年份', year: 0 };
  if (asked.mode === 'year') {
    return { mode: 'year', modeTxt: `流年 · ${first.year} ${first.ganzhi}`, year: first.year };
  }
  const span = `${first.year}–${last.year}（${countWord(asked.n)}年）`;
  return { mode: 'range', modeTxt: `流年 · ${span}`, year: 0 };
}

export function kin(
  chart: Chart,
  result: Result | null | undefined,
  _engine?: unknown,
  options: KinOptions = {},
): KinInsight {
  const q = plainly(options.q ?? '');
  const age = ageIn(chart, baseYear(result));
  const people = peopleFor(chart, q, age);
  const asked = pickYear(q, result?.liunianYear);
  const records = (asked?.years ?? []).flatMap((year) => kinYear(chart, year) ?? []);
  const lifelong = people.map((person) => kinRow(chart, person));
  const rows = lifelong.map((row) => (asked ? inYears(row, records, asked) : row));
  // Whoever the question names comes first.
  const isNamed = (_: unknown, i: number) => people[i]?.asked.test(q) ?? false;
  const named = rows.filter(isNamed);
  const when = asked?.mode === 'year' ? asked.word : '这几年';
  const told = people.map((person, i) => {
    const [row, name] = [lifelong[i], calledIn(q, person)];
    const line = row ? plainLine(row, { name, age, ysort: rows[i]?.ysort, when }) : '';
    const like = person.asked.test(q) ? personSay(chart, person.pal, name) : '';
    return like ? `${like}\n${line.replace(`${name}：`, '')}` : line;
  });
  const comfort = comfortFor(q, age);
  const opening = comfort || named.map(({ name, line }) => `${name}：${line}`).join('');
  const years = asked && records.length > 0 ? yearsHead(records, asked) : '';
  return {
    kind: 'kin',
    head: opening + years + headOf(rows),
    say: comfort || (named.length > 0 ? told.filter(isNamed) : told.slice(0, 3)).join('\n'),
    detail: METHOD + (years ? WITH_YEARS : WITHOUT_YEARS),
    lines: [],
    rows,
    asked: named.map(({ key }) => key),
    male: isMale(chart),
    isComfort: comfort !== '' && isMinor({ age }),
    ...modeOf(records, asked),
    hour: hourOverlay(chart, result, options, rows),
  };
}
