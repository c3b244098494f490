/*
 * Tests the parts of the fortune card: which sections a choice brings up, how teaching notes are
 * cut, and how decade topics, year themes, pagers and pillars are worded. The helper read runs the
 * whole reading on a fixed date, while the smaller tests hand made-up input to single functions.
 * The last two build charts of their own and look at what is told to readers of different ages.
 * Expected sentences are spelled out, so a change of wording has to be made here too.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { ageIn, decadeAt, yearOfAge } from '../../../core/layers.ts';
import { fitsMinors, forMinors } from '../../../core/minors.ts';
import { whole } from '../../../core/steps.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { ZWFORM } from '../../../formula/index.ts';
import type { YunTopicResult } from '../../../topics/infer.ts';
import type { ZhidaDetail } from '../../../years/zhida/index.ts';
import { initialState } from '../../shared/state.ts';
import { answerOf } from './answers.ts';
import { yunCleanJargon, yunThemeHasContent, yunThemeHead } from './clean.ts';
import { cruxBox } from './crux-box.ts';
import { dtDxNav, dtLnNav, shiftDx, shiftLn } from './pager.ts';
import { bzMarkOf, bzPunch, pillarSections } from './pillars.ts';
import { type Chosen, type Fortune, fortuneSteps, summaryOf } from './reading.ts';
import { dxPlainOf, dxWhyOf, whenOf, yearsTold } from './topic.ts';

/**
 * The decade that holds age 37, expected below as 35–44. The cast relies on the sample chart
 * having one.
 */
const DECADE = decadeAt(CHART, 37)?.branch as Branch;
const NOTHING: Chosen = initialState();
/**
 * Date counts months from zero, so this is 15 June 2026.
 */
const NOW = new Date(2026, 5, 15);

function read(chart: Chart, chosen: Partial<Chosen>): Fortune {
  const state = { ...NOTHING, ...chosen };
  // Without a chosen year the formulas are evaluated for 2026, the year of NOW.
  const formulas = () =>
    ZWFORM.evaluate(chart, { daxianBranch: state.dxBranch, liunianYear: state.lnYear ?? 2026 });
  const reading = whole(fortuneSteps(chart, formulas, state, NOW));
  // Throwing gives callers a Fortune without a check of their own, and lets the test of an empty
  // choice match the text with toThrow.
  if (reading.kind !== 'told') throw new Error(reading.text);
  return reading;
}

describe('what is chosen decides what is read', () => {
  // Each case gives a name, the choice, the summary, the end of the opening and the sections. In
  // the first, the year only came along with the decade (lnSrc 'dx'), so no year section is
  // expected; in the second, a month is chosen and the year section appears.
  test.each<[string, Partial<Chosen>, string, RegExp, string[]]>([
    [
      'a decade, with the year that came along',
      { dxBranch: DECADE, lnYear: 2026, lnSrc: 'dx' },
      '35–44 岁 · 辛巳',
      /。先看这十年（35–44 岁 · 辛巳）。$/,
      ['decade', '八字底子', '八字 · 这十年'],
    ],
    [
      'a month, which needs its year',
      { dxBranch: DECADE, lnYear: 2026, lyMonth: 3 },
      '35–44 岁 · 辛巳 · 2026',
      /（35–44 岁 · 辛巳），再看 2026 这一年。$/,
      ['decade', 'year', '八字底子', '八字 · 这十年', '八字 · 这一年'],
    ],
    [
      'a year alone',
      { lnYear: 2026, lnSrc: 'ln' },
      '2026',
      /不列。再看 2026 这一年。$/,
      ['year', '八字底子', '八字 · 这十年', '八字 · 这一年'],
    ],
  ])('%s', (_, chosen, sum, opening, sections) => {
    const told = read(CHART, chosen);
    const { decade, year, pillars } = told;
    // A missing decade or year is falsy and filtered out, so the comparison shows which sections
    // exist and in what order the pillars come.
    expect(
      [decade && 'decade', year && 'year', ...pillars.map(({ title }) => title)].filter(Boolean),
    ).toEqual(sections);
    expect(told.opening).toMatch(opening);
    // summaryOf takes its decade from ctx, apart from the state, so ctx is built by hand; for a
    // year alone daxianOf is given null.
    const ctx = { dx: ZW.daxianOf(CHART, chosen.dxBranch ?? null) };
    expect(summaryOf(ctx, { ...NOTHING, ...chosen })).toBe(sum);
  });

  test('nothing, and the card asks for a choice', () => {
    expect(() => read(CHART, {})).toThrow(/^先在盘上点一个大限或某一年/);
    expect(summaryOf({ dx: null }, NOTHING)).toBe('点大限或流年');
  });
});

describe('teaching notes', () => {
  // Events and points stay empty, so that only the head can make such a topic count.
  const topic = (k: YunTopicResult['k'], head: string) => ({ k, head, events: [], points: [] });

  // The last case holds leftovers of earlier cuts: ；， becomes ； and then ，， becomes ，, which gives
  // 先缓；再看，也行.
  test.each([
    ['钱进得快（禄＝进）。', '钱进得快。'],
    ['权压财帛宫：开销躲不开', '开销躲不开'],
    ['有进项（禄入大运财帛宫）。', '有进项。'],
    ['先缓；，再看，，也行', '先缓；再看，也行'],
  ])('are cut: %s', (text, clean) => expect(yunCleanJargon(text)).toBe(clean));

  // The topic's name goes only if a second naming follows directly: 合伙这一块… loses 合伙, while 合伙有进项
  // keeps it. The exam sentence stays for 考运 and is cut for 事业.
  test.each([
    ['合伙', '合伙这一块有进项。', '这一块有进项。'],
    ['合伙', '合伙有进项。', '合伙有进项。'],
    ['双亲', '父母之间这一块平和。', '这一块平和。'],
    ['考运', '状态好；正对考试，容易上榜、拿到资格。', '状态好；正对考试，容易上榜、拿到资格。'],
    ['事业', '状态好；正对考试，容易上榜、拿到资格。', '状态好'],
    ['财运', '有进项；公式库另有三条。', '有进项'],
    [
      '财运',
      '今年这一宫没被流年四化引动，不必硬找事，按本命底色看即可。',
      '今年大体照旧：按本命底色看即可。',
    ],
  ] as const)('leave a head of %s: %s', (k, head, clean) => expect(yunThemeHead(topic(k, head))).toBe(clean));

  test('a head that tells of no change needs something that happens', () => {
    // 照旧 in the head marks it as no news, so the answer hangs on events and points: false without
    // them, true once a point says something.
    const quiet = topic('财运', '这一层这一宫没被四化引动，大体照旧。');
    expect(yunThemeHasContent(quiet)).toBe(false);
    expect(yunThemeHasContent({ ...quiet, points: [{ t: '有进项' }] })).toBe(true);
    expect(yunThemeHasContent(topic('财运', '有进项。'))).toBe(true);
  });
});

describe('a topic of the decade', () => {
  const point = (t: string, lv = '大限', w: '吉' | '凶' = '吉') => ({ t, lv, w, n: 1, d: 1, at: '' });
  // A 忌 of the decade that enters 官禄, unless a case overrides some of it.
  const hit = (rest: object) =>
    ({
      src: 'di',
      type: '忌',
      star: '天机',
      pal: '官禄',
      wrel: '入',
      tag: '',
      w: -2,
      ...rest,
    }) as YunTopicResult['hits'][number];

  // In the first case the natal point gives way to the decade's 甲 and 乙. In the last, the point
  // with 照旧 is dropped and the doubled 财运 is said once.
  test.each([
    ['the decade before birth, two at most', [point('本命的', '本命'), point('甲'), point('乙')], '甲；乙'],
    ['a year becomes ten, a colon a comma', [point('这一年忙：多歇')], '这十年忙，多歇'],
    ['what stays as it was is no news', [point('大体照旧'), point('财运财运有进项')], '财运有进项'],
  ])('%s', (_, points, said) => expect(dxPlainOf({ k: '财运', points, mainPoint: null })).toBe(said));

  // In the first case the 冲 of weight -3 wins over the 入 of -2, and the 禄 of 4 doesn't outrank
  // either.
  test.each([
    [
      'the heavier of two 忌',
      '财运',
      '财帛',
      [hit({}), hit({ wrel: '冲', w: -3 }), hit({ type: '禄', w: 4 })],
      '忌落在官禄，冲的正是财帛这一块。',
    ],
    ['oneself', '自身', '命宫', [hit({ type: '权', wrel: '压' })], '权压在命宫，也就是你自己。'],
    [
      'the mother’s palace',
      '双亲',
      '父母',
      [hit({}), hit({ type: '科', tag: '母宫' })],
      '科落在母宫这一块。（这一条父宫、母宫一起看）',
    ],
    ['nothing of birth', '财运', '财帛', [hit({ src: 'tian' })], ''],
  ] as const)('rests on %s', (_, k, pal, hits, end) => {
    // Only the end of the sentence is compared. Every string ends with an empty one, so the case
    // that expects '' must also check that the result itself is empty.
    const why = dxWhyOf(CHART, { k, pal, hits: [...hits] }, DECADE);
    expect(why.endsWith(end) && (end !== '' || why === '')).toBe(true);
  });

  test('tells only once that every year counts, and else the first five', () => {
    const years = (n: number) => Array.from({ length: n }, (_, i) => 2021 + i);
    // Eight years already count as the whole decade, so the later list of nine is emptied, while
    // the six before it stay.
    expect(yearsTold([years(6), years(8), years(9)]).map(({ length }) => length)).toEqual([6, 8, 0]);
    // Six years are cut to the first five, 2021 to 2025; eight are told without naming any.
    expect([whenOf(years(6)), whenOf(years(8)), whenOf([])]).toEqual([
      '应期｜2021、2022、2023、2024、2025 年这块最明显',
      '应期｜这十年一直在动，不挑年份',
      '',
    ]);
  });
});

describe('a theme of the year', () => {
  // The text defaults to type plus act, because answerOf drops a line that has nothing to say.
  const line = (type: string, act: string, hua = type + act) =>
    ({ type, act, hua, plain: '', months: ['农历二月 3/19–4/16'] }) as unknown as ZhidaDetail;
  // The three lines of the verdict go different ways: the first is the verdict, the second is
  // skipped and the third becomes a segment. With say as the identity, no text is held back.
  const answer = (lines: ZhidaDetail[]) =>
    answerOf(
      {
        k: '财运',
        note: '',
        quiet: lines.length === 0,
        verdict: '难。另一面，好。\n清单。\n十年在帮。',
        plain: '',
        daText: '',
        lines,
        daLines: [],
        base: [],
      },
      (text) => text,
    );

  // One troubling line decides the tone, whatever gains stand beside it. 权 passes with 入 but not
  // with 冲, and 自化 is trouble even for 禄.
  test.each([
    ['only gains', [line('禄', '入'), line('科', '入'), line('权', '入')], '比较顺'],
    ['a 忌 among gains', [line('忌', '入'), line('禄', '入')], '要留意'],
    ['pressure from the opposite palace', [line('权', '冲')], '要留意'],
    ['a matter that runs off by itself', [line('禄', '自化')], '要留意'],
    ['nothing', [], null],
  ])('%s', (_, lines, tone) => expect(answer(lines).tone).toBe(tone));

  test('counts all its lines and shows eight; the list for the craft stays out', () => {
    // The title counts all eleven rows before the cut to eight. 另一面， stays in the verdict, since
    // it is removed only at the very start, and the empty decade group is left out.
    const { verdict, segments, groups } = answer(Array.from({ length: 11 }, () => line('忌', '入', '甲')));
    expect([verdict, ...segments]).toEqual(['难。另一面，好。', '十年在帮。']);
    expect(groups.map(({ title, rows }) => [title, rows.length])).toEqual([['流年本层 · 11 条飞化', 8]]);
    expect(groups[0]?.rows[0]).toEqual({ text: '甲', when: '应期：3/19–4/16（农历二月）' });
  });
});

describe('the pagers', () => {
  // A fresh state for each call, since the shift functions write into the one they are given.
  const at = (chosen: Partial<Chosen>) => ({ ...initialState(), ...chosen });
  // Brackets mark a disabled entry, so one string shows both the title and whether it can be used.
  const titles = (pager: ReturnType<typeof dtDxNav>) =>
    pager.map(({ title, disabled }) => (disabled ? `(${title})` : title));

  test('end with the first and the last decade, with birth and with 120', () => {
    const first = decadeAt(CHART, 3)?.branch as Branch;
    expect(titles(dtDxNav(CHART, { dxBranch: first }))[0]).toBe('(已到第一限)');
    expect(titles(dtDxNav(CHART, { dxBranch: DECADE }))[1]).toMatch(/^45–54 岁 · /);
    expect(titles(dtLnNav(CHART, { lnYear: 1990 }))).toEqual(['(已到出生年)', '1991 年']);
    expect(titles(dtLnNav(CHART, { lnYear: yearOfAge(CHART, 120) }))[1]).toBe('(已到 120 岁)');
  });

  test('another decade keeps a year that lies in it, or reads its first', () => {
    const state = at({ dxBranch: DECADE, lnYear: 2026 });
    // 2026 lies outside the next decade, 45–54, so the year moves to that decade's first, 2034.
    // With no decade chosen, as further down, there is nothing to shift and the result is false.
    expect(shiftDx(state, CHART, 1)).toBe(true);
    expect(state).toMatchObject({ lnYear: 2034, lnExplicit: true, lnSrc: 'dx' });
    expect(shiftDx(at({ lnYear: 2026 }), CHART, 1)).toBe(false);
  });

  test('another year takes its decade along', () => {
    const state = at({ dxBranch: DECADE, lnYear: 2033 });
    // 2033 is the last year of 35–44, so one step forward must change the decade as well.
    expect(shiftLn(state, CHART, 1)).toBe(true);
    expect(state.dxBranch).toBe(decadeAt(CHART, 45)?.branch);
    expect(shiftLn(at({ lnYear: yearOfAge(CHART, 120) }), CHART, 1)).toBe(false);
  });
});

describe('the four pillars', () => {
  const card = (k: '财运' | '健康' | '事业', variant: 'strong' | 'none' | 'weak') => ({
    k,
    variant,
    title: `这十年${k}有动静。`,
  });

  // Weak topics come before strong ones. In the first case both weak names are listed, but only
  // the first one's title is quoted, without its full stop.
  test.each([
    [
      'what tires',
      [card('财运', 'strong'), card('健康', 'weak'), card('事业', 'weak')],
      '这十年八字最吃力的是健康、事业——这十年健康有动静，先稳住这块。',
    ],
    [
      'else what goes best',
      [card('健康', 'none'), card('财运', 'strong')],
      '这十年八字最顺的是财运——这十年财运有动静，该借的力在这块。',
    ],
    ['neither', [card('健康', 'none')], '这十年八字没有明显的偏枯，按命局平着走，机会看你怎么接。'],
    ['nothing', [], ''],
  ])('sum a decade up by %s', (_, cards, punch) => expect(bzPunch(cards)).toBe(punch));

  test('name what moves a topic', () =>
    expect(bzMarkOf({ god: '七杀', note: '', variant: 'weak' }, '丙午')).toBe(
      '大运丙午，引动七杀（走忌神）',
    ));

  test('leave the reading standing when they fail', () => {
    // A birth year of NaN makes the pillars fail on purpose; a last section titled 八字 must still
    // come back instead of an exception.
    const broken = { ...CHART, solar: { y: Number.NaN, m: 1, d: 1 } } as Chart;
    expect(pillarSections(broken, 2026, true, (text) => text).at(-1)?.title).toBe('八字');
  });
});

test('nobody reads broken sentences, and no minor of love or the body', () => {
  // Births are counted back from the running year, so the listed ages keep their distance from it.
  const year = new Date().getFullYear();
  for (const age of [4, 10, 16, 19, 37, 70]) {
    const chart = ZW.chartFromSolar({ y: year - age, m: 1, d: 9, hourZhi: 7, gender: age % 2 ? 'f' : 'm' });
    for (const lnYear of [year, year + 15]) {
      // The decade is looked up for each year, so both always belong together; null stands for a
      // year without one.
      const dxBranch = decadeAt(chart, ageIn(chart, lnYear))?.branch ?? null;
      const { decade, year: told, pillars } = read(chart, { dxBranch, lnYear, lnExplicit: true });
      const texts = JSON.stringify([decade, told, pillars]).match(/"[^"]+"(?!:)/g) ?? [];
      expect(texts.length).toBeGreaterThan(30);
      expect(texts.filter((text) => /原句|，，|。。|"[，。；]|undefined|NaN/.test(text))).toEqual([]);
      if (age < 18) expect(texts.filter((text) => !fitsMinors(text))).toEqual([]);
    }
  }
});

test('a minor reads of no trouble whose matter is left out', () => {
  const chart = ZW.chartFromSolar({ y: 2016, m: 4, d: 20, hourZhi: 5, gender: 'f' });
  // Passing forMinors by hand applies its wording to all 24 years, 2040 to 2063, whatever age is
  // reached in them.
  const boxes = Array.from({ length: 24 }, (_, i) => cruxBox(chart, 2040 + i, forMinors));
  // At least one year must come out as null, which shows that a matter was really left out; the
  // boxes that remain must each have a body.
  expect(boxes).toContain(null);
  expect(boxes.filter((box) => box?.body === '')).toEqual([]);
});
