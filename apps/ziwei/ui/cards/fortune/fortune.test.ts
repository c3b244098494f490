import { describe, expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { decadeAt, yearOfAge } from '../../../core/layers.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { ZWFORM } from '../../../formula/index.ts';
import type { YunTopicResult } from '../../../topics/infer.ts';
import type { ZhidaDetail, ZhidaTopic } from '../../../years/zhida/index.ts';
import { initialState } from '../../state.ts';
import { bzChartOf } from '../shared/birth-pillars.ts';
import { answersOf } from './answers.ts';
import { yunCleanJargon, yunThemeHasContent, yunThemeHead } from './clean.ts';
import { cruxBox } from './crux-box.ts';
import { dtDxNav, dtLnNav, shiftDx, shiftLn } from './pager.ts';
import { bzPunch } from './pillar-person.ts';
import { bzMarkOf, pillarSections } from './pillars.ts';
import { type Chosen, type Fortune, fortuneSteps, type Instead, summaryOf } from './reading.ts';
import { dxPlainOf, dxWhyOf, whenOf, yearsTold } from './topic.ts';

const DECADE = decadeAt(CHART, 37)?.branch as Branch;
const NOTHING: Chosen = initialState();
const NOW = new Date(2026, 5, 15);

function whole(steps: Generator<void, Fortune | Instead>): Fortune | Instead {
  let step = steps.next();
  while (!step.done) step = steps.next();
  return step.value;
}

function read(chart: Chart, chosen: Partial<Chosen>): Fortune {
  const state = { ...NOTHING, ...chosen };
  const formulas = () =>
    ZWFORM.evaluate(chart, { daxianBranch: state.dxBranch, liunianYear: state.lnYear ?? 2026 });
  const reading = whole(fortuneSteps(chart, formulas, state, NOW));
  if (reading.kind !== 'told') throw new Error(reading.text);
  return reading;
}

describe('what is chosen decides what is read', () => {
  test.each<[string, Partial<Chosen>, string, string[]]>([
    [
      'a decade, with the year that came along',
      { dxBranch: DECADE, lnYear: 2026, lnSrc: 'dx' },
      '35–44 岁 · ',
      ['十年大运'],
    ],
    ['a year in it', { dxBranch: DECADE, lnYear: 2026, lnExplicit: true }, ' · 2026', ['十年大运', '这一年']],
    [
      'a month, which needs its year',
      { dxBranch: DECADE, lnYear: 2026, lyMonth: 3 },
      ' · 2026',
      ['十年大运', '这一年'],
    ],
    ['a year alone', { lnYear: 2026, lnSrc: 'ln' }, '2026', ['这一年']],
  ])('%s', (_, chosen, sum, titles) => {
    const { decade, year, pillars, opening } = read(CHART, chosen);
    expect([decade, year].flatMap((section) => section?.title ?? [])).toEqual(titles);
    expect(pillars.some(({ title }) => title === '八字 · 这一年')).toBe(year !== null);
    expect(opening).toMatch(year ? /[先再]看 2026 这一年。$/ : /。先看这十年（.+）。$/);
    const ctx = { dx: ZW.daxianOf(CHART, chosen.dxBranch ?? null), year: 2026 };
    expect(summaryOf(ctx, { ...NOTHING, ...chosen })).toContain(sum);
  });

  test('nothing, and this year is read as it will be once it is chosen', () => {
    const formulas = () => ZWFORM.evaluate(CHART, { liunianYear: 2026 });
    const { decade, year } = whole(fortuneSteps(CHART, formulas, NOTHING, NOW)) as Fortune;
    expect(decade).toBeNull();
    expect(year).toEqual(read(CHART, { dxBranch: DECADE, lnYear: 2026, lnExplicit: true }).year);
    expect(summaryOf({ dx: null, year: 2026 }, NOTHING)).toBe('2026');
  });
});

describe('teaching notes', () => {
  const topic = (k: YunTopicResult['k'], head: string) => ({ k, head, events: [], points: [] });

  test.each([
    ['钱进得快（禄＝进）。', '钱进得快。'],
    ['权压财帛宫：开销躲不开', '开销躲不开'],
    ['有进项（禄入大运财帛宫）。', '有进项。'],
    ['先缓；，再看，，也行', '先缓；再看，也行'],
  ])('are cut: %s', (text, clean) => expect(yunCleanJargon(text)).toBe(clean));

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
    const quiet = topic('财运', '这一层这一宫没被四化引动，大体照旧。');
    expect(yunThemeHasContent(quiet)).toBe(false);
    expect(yunThemeHasContent({ ...quiet, points: [{ t: '有进项' }] })).toBe(true);
    expect(yunThemeHasContent(topic('财运', '有进项。'))).toBe(true);
  });
});

describe('a topic of the decade', () => {
  const point = (t: string, lv = '大限', w: '吉' | '凶' = '吉') => ({ t, lv, w, n: 1, d: 1, at: '' });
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

  test.each([
    ['the decade before birth, two at most', [point('本命的', '本命'), point('甲'), point('乙')], '甲+；乙+'],
    ['a year becomes ten, a colon a comma', [point('这一年忙：多歇')], '这十年忙，多歇+'],
    ['good and bad are told apart', [point('有进项'), point('也漏财', '大限', '凶')], '有进项+；也漏财-'],
    ['no palace is named instead of a matter', [point('冲夫妻：见面少了')], '见面少了+'],
  ])('%s', (_, points, said) =>
    expect(
      dxPlainOf({ k: '财运', points, mainPoint: null })
        .map(({ text, isGood }) => text + (isGood ? '+' : '-'))
        .join('；'),
    ).toBe(said),
  );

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
    const why = dxWhyOf(CHART, { k, pal, hits: [...hits] }, DECADE);
    expect(why.endsWith(end) && (end !== '' || why === '')).toBe(true);
  });

  test('tells only once that every year counts, and else the first five', () => {
    const years = (n: number) => Array.from({ length: n }, (_, i) => 2021 + i);
    expect(yearsTold([years(6), years(8), years(9)]).map(({ length }) => length)).toEqual([6, 8, 0]);
    expect([whenOf(years(6)), whenOf(years(8)), whenOf([])]).toEqual([
      '应期｜2021、2022、2023、2024、2025 年这块最明显',
      '应期｜这十年一直在动，不挑年份',
      '',
    ]);
  });
});

describe('the month in which a year’s trouble gathers', () => {
  // In 2026 from 12/9 to 1/7.
  test.each([
    ['lies ahead', NOW, /^要格外留意的时段/, /^这段时间/],
    ['is on', new Date(2026, 11, 25), /^要格外留意的时段/, /^这段时间/],
    ['is over', new Date(2027, 0, 20), /已经过去了。$/, /^(?!这段时间)./],
    ['was over long ago', new Date(2028, 0, 1), /已经过去了。$/, /^$/],
  ])('%s', (_, now, when, act) => {
    const crux = cruxBox(CHART, 2026, now);
    expect(crux?.when).toMatch(when);
    expect(crux?.act).toMatch(act);
  });
});

describe('a theme of the year', () => {
  const line = (type: string, act: string, toRole = '官', hua = type + act + toRole) =>
    ({ type, act, toRole, hua, plain: '', months: ['农历二月 3/19–4/16'] }) as unknown as ZhidaDetail;
  const answer = (lines: ZhidaDetail[], daLines: ZhidaDetail[] = []) => {
    const verdict = '难。另一面，好。\n清单。\n十年在帮。';
    const topic = { k: '财运', quiet: lines.length === 0, verdict, lines, daLines, base: [] };
    return answersOf({ age: 40, topics: [topic as unknown as ZhidaTopic] })[0];
  };

  test.each([
    ['only gains', [line('禄', '入'), line('科', '入')], '比较顺'],
    ['any trouble', [line('忌', '冲', '财'), line('禄', '入')], '要留意'],
    ['pressure without any gain', [line('权', '冲')], '要留意'],
    ['nothing', [], undefined],
  ])('%s', (_, lines, word) => expect(answer(lines)?.tone?.word).toBe(word));

  test('opens with its better side when it goes well; the list for the craft stays out', () => {
    const gain = answer([line('禄', '入')]);
    expect([gain?.say, gain?.more]).toEqual(['好。', '另一面，难。十年在帮。']);
    expect(answer([line('忌', '入', '命')])?.say).toBe('难。');
  });

  test('what the decade adds stands with the side that it agrees with', () => {
    const help = [line('禄', '入')];
    expect(answer([line('禄', '入')], help)?.more).toBe('十年在帮。另一面，难。');
    expect(answer([line('忌', '入', '命')], help)?.more).toBe('另一面，好。十年在帮。');
  });

  test('counts all its lines, shows eight, and tells what reads the same once', () => {
    const lines = Array.from({ length: 11 }, (_, i) => line('忌', '入', '官', `第${Math.max(i, 1)}句`));
    const group = answer(lines)?.groups[0];
    expect(group?.title).toBe('流年本层 · 11 条飞化');
    expect(group?.rows).toHaveLength(7);
    expect(group?.rows[0]).toEqual({ text: '第1句', when: '应期：3/19–4/16（农历二月）' });
  });
});

describe('the pagers', () => {
  const at = (chosen: Partial<Chosen>) => ({ ...initialState(), ...chosen });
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
    expect(shiftDx(state, CHART, 1)).toBe(true);
    expect(state).toMatchObject({ lnYear: 2034, lnExplicit: true, lnSrc: 'dx' });
    expect(shiftDx(at({ lnYear: 2026 }), CHART, 1)).toBe(false);
  });

  test('another year takes its decade along', () => {
    const state = at({ dxBranch: DECADE, lnYear: 2033 });
    expect(shiftLn(state, CHART, 1)).toBe(true);
    expect(state.dxBranch).toBe(decadeAt(CHART, 45)?.branch);
    expect(shiftLn(at({ lnYear: yearOfAge(CHART, 120) }), CHART, 1)).toBe(false);
  });
});

describe('the four pillars', () => {
  const card = (k: '财运' | '健康', variant: 'strong' | 'none' | 'weak') => ({
    k,
    variant,
    title: `这十年${k}有动静。`,
  });

  test('sum a decade up by what tires, then by what goes well', () => {
    const pillars = bzChartOf(CHART);
    expect(bzPunch([card('财运', 'strong'), card('健康', 'weak')], pillars)).toBe(
      '这十年八字最吃力的是健康——健康有动静，先稳住这块。',
    );
    expect(bzPunch([card('健康', 'none'), card('财运', 'strong')], pillars)).toContain('最顺的是财运');
    expect(bzPunch([card('健康', 'none')], pillars)).toContain('没有明显的偏枯');
    expect(bzPunch([], pillars)).toBe('');
    expect(bzMarkOf({ god: '七杀', note: '', variant: 'weak' }, '丙午')).toBe('大运丙午，引动七杀（走忌神）');
  });

  test('the year leaves out what the decade has said', () => {
    const lives = [1951, 1984, 2003, 2014].map((y) =>
      ZW.chartFromSolar({ y, m: 6, d: 3, hourZhi: 4, gender: 'm' }),
    );
    for (const chart of lives) {
      const titles = pillarSections(chart, 2026, true).flatMap(({ groups }) =>
        groups.flatMap(({ cards }) => cards.map(({ title }) => title.replace('今年', '这十年'))),
      );
      expect(new Set(titles).size).toBe(titles.length);
    }
  });
});

test('people of every age read whole sentences that fit them', () => {
  const unfit = [
    [6, 17, /工作|客户|合伙|投资|婚|上司|桃花/],
    [62, 99, /上司|升职|加薪/],
  ] as const;
  for (const y of [1948, 1961, 1975, 1988, 1999, 2009, 2013, 2019]) {
    const chart = ZW.chartFromSolar({ y, m: 3, d: 9, hourZhi: 7, gender: y % 2 ? 'f' : 'm' });
    const age = 2026 - chart.input.lunarYear + 1;
    const dxBranch = decadeAt(chart, age)?.branch ?? null;
    const { decade, year, pillars } = read(chart, { dxBranch, lnYear: 2026, lnExplicit: true });
    const now = [decade?.topics, year?.crux, year?.answers, pillars];
    const texts = JSON.stringify(now).match(/"(?:say|other|more|body|act|lead|title|reason)":"[^"]+/g) ?? [];
    expect(texts.length).toBeGreaterThan(10);
    expect(texts.filter((text) => /原句|，，|。。|:"[，。；]|undefined/.test(text))).toEqual([]);
    for (const [from, to, words] of unfit) {
      if (from <= age && age <= to) expect(texts.filter((text) => words.test(text))).toEqual([]);
    }
  }
});
