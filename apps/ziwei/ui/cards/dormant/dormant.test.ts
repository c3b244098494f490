/*
 * Checks the wording and the choices behind the cards: which decade and year an overview tells,
 * which years stand out, and how sentences are put together. Some tests run on real charts built
 * by the engine, others on hand-made objects that hold just the fields the tested function needs
 * and are cast to its type. Where the date matters it is passed in as NOW, so the results don't
 * drift with the calendar. The tests call ypEffective directly and hand it the last result, which
 * keeps them clear of the time remembered by ownTime.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { decadeAt } from '../../../core/layers.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { ZWFORM } from '../../../formula/index.ts';
import { type YunTopicResult, ZWINF } from '../../../topics/infer.ts';
import { initialState } from '../../shared/state.ts';
import { layerOptOf } from '../check/layer-option.ts';
import { baziCareerLines, buildCareerReport } from './career/report.ts';
import { kinReadings } from './kin/reading.ts';
import { type OwnTime, ypEffective } from './own-time.ts';
import { pairsReading } from './pairs/reading.ts';
import { pivotSum } from './pivot/card.ts';
import { itemRow, natalNotes, overviewOf } from './rules/reading.ts';
import { evtTag } from './ten-years/event-type.ts';
import { type Decade, dxKeyYears, type KeyYear, lifeOf } from './ten-years/key-years.ts';
import { dxListOf, yunPunch, yunThemeEvents } from './ten-years/sentences.ts';
import { dxTenYearSummary } from './ten-years/summary.ts';
import { flowPunch, lnYearOfBranch } from './ten-years/years.ts';

/**
 * Months count from zero in Date, so this is 15 June 2026.
 */
const NOW = new Date(2026, 5, 15);
/**
 * Born in March 2016, this person is ten at NOW and serves as the minor in the tests below.
 */
const CHILD = ZW.chartFromSolar({ y: 2016, m: 3, d: 8, hourZhi: 1, gender: 'm' });
/**
 * Nothing chosen on the chart, the state in which the overviews fall back to the paged or the
 * current time.
 */
const NOTHING = { dxBranch: null, lnYear: null };

test('an overview pages by itself until another decade or year is chosen on the chart', () => {
  const at = (
    chosen: { dxBranch: Branch | null; lnYear: number | null },
    last: OwnTime | null,
    chart = CHART,
  ) => ypEffective(chart, chosen, last, NOW);
  // Without a choice or an earlier time, the year is that of NOW and the decade is the one that
  // holds age 37.
  const first = at(NOTHING, null);
  expect([first.dx, first.ln]).toEqual([decadeAt(CHART, 37)?.branch, 2026]);
  // Stands for a turn of the pager: the year moves to 2028 while the remembered choice stays null,
  // so null again is no new choice and 2028 holds.
  const paged = { ...first, ln: 2028 };
  expect(at(NOTHING, paged).ln).toBe(2028);
  // A choice that differs from the remembered one beats the paged year: 2030 replaces 2028.
  const chosen = at({ dxBranch: 3, lnYear: 2030 }, paged);
  expect([chosen.dx, chosen.ln]).toEqual([3, 2030]);
  // The same choice was already seen, so it doesn't pull the reader back from the paged 2031.
  expect(at({ dxBranch: 3, lnYear: 2030 }, { ...chosen, ln: 2031 }).ln).toBe(2031);
  // Clearing the choice is a change too, but it offers no value, so the year last told stays.
  expect(at(NOTHING, chosen).ln).toBe(2030);
  // A time that belongs to another chart is dropped whole, and the year starts again from NOW.
  expect(at(NOTHING, chosen, CHILD).ln).toBe(2026);
});

test('the rules of a life: notes, and a neutral name for violence', () => {
  const overview = overviewOf(ypEffective(CHART, NOTHING, null, NOW));
  expect(overview?.ln.total).toBeGreaterThan(0);
  // The second note holds the natal transformations; the pattern fixes that 禄 comes before 权 and
  // that each names a star and a palace.
  expect(overview && natalNotes(overview.ben)[1]).toMatch(/^生年四化：禄・..→..宫?　权・/);
  const item = { w: '吉', hua: ['甲', '乙'], rows: [{ text: '丙' }] };
  const row = (n: string) => itemRow({ ...item, n } as Parameters<typeof itemRow>[0]);
  expect(row('财运好')).toEqual({ name: '财运好', grade: '吉', lines: ['参与四化　甲　/　乙', '丙'] });
  // The displayed name goes through shownName, which swaps this one for a neutral wording; an
  // ordinary name such as the one above stays as it is.
  expect(row('性暴力').name).toBe('人身安全');
});

test('relatives: a child hears of its family alone, and no sentence stumbles', () => {
  // NOW goes both to the layer and to the check for minors, so the two agree on the date.
  const read = (chart: Chart, layer: 'ben' | 'ln') =>
    pairsReading(chart, layerOptOf(chart, initialState(), layer, NOW), NOW);
  expect(read(CHART, 'ln')?.opening).toContain('流年这一层');
  expect(read(CHART, 'ben')?.questions).toHaveLength(5);
  expect(JSON.stringify(read(CHILD, 'ben'))).not.toMatch(/另一半|配偶/);
  const all = JSON.stringify([kinReadings(CHART), read(CHART, 'ben'), read(CHART, 'ln')]);
  // Looks for the marks of an empty piece in a joined sentence: doubled punctuation, the word
  // undefined, or a string that opens with the separator. JSON text is searched because there a
  // string's start shows as a quote.
  expect(all).not.toMatch(/；，|，，|原句|飞化例|undefined|"｜/);
  expect(
    kinReadings(CHART)
      .map(({ name }) => name)
      .join(),
  ).toBe('命宫,兄弟宫,夫妻宫,子女宫,交友宫,父母宫');
});

test('a palace taken as the life palace is named with its layer and time', () => {
  // The month and day are passed in either case, but the natal layer shows neither, and the month
  // layer shows the month alone.
  expect(pivotSum('夫妻', { layer: 'ben', mUsed: 5, dUsed: 1 })).toBe('本命 · 以夫妻宫立太极');
  expect(pivotSum('夫妻', { layer: 'ly', mUsed: 5, dUsed: 1 })).toBe('流月 · 以流月夫妻宫立太极（5 月）');
});

/**
 * Builds a key year with blank texts. The age is the year less 1989, which fits the decade used
 * below: 35 to 44 is 2024 to 2033.
 */
const keyYear = (year: number, kind: KeyYear['kind'], layers: number, w = 1, pal = '官禄宫'): KeyYear => ({
  year,
  kind,
  layers,
  w,
  pal,
  age: year - 1989,
  ganzhi: '',
  star: '',
  role: '',
  text: '',
});

test('of a decade’s years those stand out in which most layers meet', () => {
  // Covers each rule of the grouping: 2026 and 2033 have one layer and drop out, while 2030 and
  // 2031 stay with one layer because 名分 is treated otherwise. The year 2034 is entered twice on
  // purpose.
  const years = [
    keyYear(2026, '忌坐', 1),
    keyYear(2027, '忌冲', 3),
    keyYear(2028, '忌坐', 2),
    keyYear(2029, '忌坐', 2),
    keyYear(2030, '名分', 1, 1),
    keyYear(2031, '名分', 1, 2),
    keyYear(2032, '进项', 2),
    keyYear(2033, '进项', 1),
    keyYear(2034, '大限压流年', 2, 0, ''),
    keyYear(2034, '大限压流年', 2, 0, ''),
  ];
  // Flattens each group to its heading and years, so the expected order of both can be read at
  // once: 2027 leads with three layers, and 2031 precedes 2030 by its greater w.
  const groups = dxKeyYears({ years }).map(({ s, items }) => [s, ...items.map(({ year }) => year)]);
  expect(groups).toEqual([
    ['要顶住', 2027, 2028, 2029],
    ['有钱进', 2032],
    ['被看见', 2031, 2030],
    ['十年压今年', 2034, 2034],
  ]);
  const decade = { years, topics: [], range: [35, 44] } as unknown as Decade;
  const { span, starred, others } = dxTenYearSummary(CHART, decade);
  expect(span).toBe('2024–2033 年　·　35–44 岁');
  // Just 2027, with three layers, is starred; 2028 and 2029 from the same group move to the
  // others. The repeated 2034 is written once there.
  expect(starred?.years.map(({ year, kind }) => year + kind)).toEqual(['2027 年 撞过来']);
  expect(others.map(({ text }) => text)).toEqual([
    '工作和事业 2028、2029',
    '工作和事业 2032',
    '工作和事业 2031、2030',
    '2034',
  ]);
  expect(dxTenYearSummary(CHART, { ...decade, years: [] }).quiet).toContain('没啥特别要紧的事');
});

test('topics of a decade in a sentence or a few', () => {
  const point = (t: string, w = '吉') => ({ t, w });
  const topic = (k: string, rest: object) =>
    ({
      k,
      head: '有动静。',
      points: [],
      mainPoint: null,
      events: [],
      motion: 'mid',
      weight: 1,
      ...rest,
    }) as unknown as YunTopicResult;
  // The main point has a label before its colon and a full stop, and both must be gone from the
  // sentence expected below.
  const money = topic('财运', {
    mainPoint: point('冲财帛：开销躲不开。', '凶'),
    points: [point('进项稳。')],
  });
  expect(yunThemeEvents(money)).toEqual(['开销躲不开', '也有相反的一面：进项稳']);
  // An event written with an arrow is left out, and a repeated one is told once.
  expect(yunThemeEvents(topic('财运', { events: ['忌→财帛', '手头紧', '手头紧'] }))).toEqual(['手头紧']);

  const heavy = topic('健康', { motion: 'heavy' });
  expect(yunPunch([])).toBe('');
  expect(yunPunch([heavy])).toBe('这十年最要紧的是身体（压得比较重）这一块。');
  // The heavy topic comes first although its weight is 1 against 3; money is left for the closing
  // contrast, told by its favourable point.
  expect(yunPunch([money, topic('事业', { weight: 3 }), heavy])).toBe(
    '这十年最要紧的是身体（压得比较重）、工作（一直在动）这两块——事情会往这两边去，不是说好坏。另一边，钱——进项稳。',
  );

  const hit = (type: string, wrel: string, pal: string, src = 'di') => ({
    type,
    wrel,
    pal,
    src,
    rel: wrel.replace('压', '冲'),
  });
  // Hits with the same type and relation share one phrase, so 忌冲 names two palaces. The last hit
  // has the source tian and doesn't appear in the result.
  const hits = [
    hit('忌', '冲', '夫妻'),
    hit('忌', '冲', '官禄'),
    hit('权', '压', '官禄'),
    hit('禄', '入', '财帛'),
    hit('忌', '入', '命宫', 'tian'),
  ];
  expect(dxListOf({ hits } as unknown as YunTopicResult)).toBe('忌冲夫妻、官禄；权压官禄；禄入财帛');
});

test.each([
  ['换工作时闹出纠纷', '纠纷口舌'],
  ['这一年遇到人', '有桃花/恋爱'],
  ['有没有结婚暂无记录', ''],
  ['天气好', ''],
])('%s is of the kind "%s"', (sentence, kind) => expect(evtTag(sentence)).toBe(kind));

test('a year by its palace, and in one sentence', () => {
  const dx = ZW.daxianOf(CHART, decadeAt(CHART, 37)?.branch ?? null);
  const life = ZW.liunian(CHART, 2026).branch;
  // The palace of 2026 leads back to 2026 inside the decade; without a decade there are no years
  // to search, so the answer is null.
  expect([lnYearOfBranch(CHART, { dx }, life), lnYearOfBranch(CHART, { dx: null }, life)]).toEqual([
    2026,
    null,
  ]);
  // A palace without a phrase of its own falls back to its name less 宫.
  expect([lifeOf('官禄宫'), lifeOf('命宫'), lifeOf('某宫')]).toEqual(['工作和事业', '自己', '某']);
  const flow = ZWINF.flowYear(CHART, ZWFORM.evaluate(CHART, { liunianYear: 2026 }), ZWFORM);
  expect(flow && flowPunch(flow)).toMatch(/^这一年，.+；.+。这一年重心在.+这一块。$/);
  expect(flowPunch({ rows: [], lnLife: '钱' })).toBe('');
});

test('work by the four pillars: the leading god, the first structure that applies, the trades of two elements', () => {
  const pillars = (count: object, useful: string[]) =>
    ({
      tenGods: { count },
      xiyong: { xiyong: useful.map((name) => ({ name })) },
      dayMaster: { wxName: '木' },
    }) as unknown as Parameters<typeof baziCareerLines>[0];
  // 劫财 and 正官 tie at two, and 正官 leads. Of the three useful elements the first two are used, in
  // the order given.
  expect(baziCareerLines(pillars({ 劫财: 2, 正官: 2, 正印: 1 }, ['火', '土', '金']))).toEqual([
    '偏「管理 / 体制型」，按规矩、带团队、走组织路线更顺',
    '官印相生，体制、教育或专业技术这条路更稳',
    '行业属性偏 火、土，对应 能源电子、餐饮、传媒；房产建筑、农业、仓储 这一类',
  ]);
  // With no gods counted those lines are left out, and without useful elements the day master's
  // own element gives the trades.
  expect(baziCareerLines(pillars({}, []))).toEqual(['行业属性偏 木，对应 教育文化、医药、林木 这一类']);
  const { head, pick } = buildCareerReport(CHART);
  expect(pick.length).toBeLessThanOrEqual(4);
  expect(head).toMatch(/^紫微看，.+。八字看，.+。$/);
  expect(head).not.toContain('原句');
});
