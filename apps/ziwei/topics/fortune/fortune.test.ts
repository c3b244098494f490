/*
 * Exercises the fortune reading, through yunOf for whole blocks and through single functions for
 * alerts, points and money from kin. Cases on one part of life place the year's stars by hand, so
 * that a known landing explains the outcome. Alert cases copy a formula from the shared 2026 page
 * and overwrite its fields, so what they get depends on filtering and order, not on what the chart
 * holds. Age cases move the asked year against a fixed birth year.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import type { Branch, PalaceName } from '../../core/types.ts';
import { type FormulaItem, type FormulaResult, ZWFORM } from '../../formula/index.ts';
import { ZWINF } from '../infer.ts';
import { loveAlerts } from './love-alerts.ts';
import type { YunOptions } from './yun.ts';

const page = ZWFORM.evaluate(CHART, { liunianYear: 2026 });

/**
 * Throws on null so that cases can read a layer directly; the null answer itself is checked on
 * ZWINF.yunOf below.
 */
function fortune(options: YunOptions, chart = CHART) {
  const found = ZWINF.yunOf(chart, page, options);
  if (!found) throw new Error('no fortune');
  return found;
}
const branchOfPalace = (name: PalaceName): Branch =>
  CHART.palaces.find((palace) => palace.name === name)?.branch ?? 0;

describe('one part of life in a year', () => {
  // 2026 is of 丙 (天同 天机 文昌 廉贞) and begins on 午, so that its money palace stands on 寅, the natal life palace.
  const STARS = { 天同: '兄弟', 天机: '兄弟', 文昌: '兄弟', 廉贞: '兄弟' } as const;
  // STARS parks all four in 兄弟, beside the natal 命宫 that serves as the year's money palace, where
  // they neither stand in it nor face it. The spread order lets moves override single stars. The
  // result is undefined when the topic was skipped.
  const money = (moves: Record<string, PalaceName>) =>
    fortune({ lnYear: 2026 }, withStars({ ...STARS, ...moves })).ln?.topics.find(({ k }) => k === '财运');

  test('a 忌 from across strikes it', () => {
    // 迁移 faces 命宫, so 廉贞, which carries the 忌 of 丙, strikes the money palace from there.
    const struck = money({ 廉贞: '迁移' });
    expect(struck).toMatchObject({
      key: '忌冲',
      motion: 'heavy',
      tone: 'bad',
      layers: ['tian', 'di', 'ren'],
    });
    expect(struck?.head).toMatch(/^钱这一块被冲到了：找麻烦——钱上被扯、账目扯不清；.+（忌冲流年财帛宫）/);
    expect(struck?.conflict).toMatch(/^忌冲流年财帛宫——找麻烦：钱上被扯、账目扯不清；廉贞主法：/);
    expect(struck?.events).toContain('流年·忌 廉贞 → 流年财帛宫·本命迁移（冲本宫）');
  });

  // 丙 gives 禄 to 天同, 权 to 天机 and 忌 to 廉贞, so the star moved fixes the type, and 命宫 or 迁移 fixes
  // whether it lands inside or across. In the last row 禄 and 忌 share the palace and key names 禄.
  test.each([
    ['权 from across presses', { 天机: '迁移' }, { key: '权压', motion: 'heavy' }],
    ['忌 inside is to be dealt with', { 廉贞: '命宫' }, { key: '忌', motion: 'mid' }],
    ['禄 across shines', { 天同: '迁移' }, { key: '禄', motion: 'light' }],
    ['of two the heavier speaks', { 天同: '命宫', 廉贞: '命宫' }, { key: '禄' }],
  ] as const)('%s', (_, moves, expected) => expect(money(moves)).toMatchObject(expected));

  test('a 忌 from a triangle isn’t felt, and a topic that the year leaves alone isn’t told', () => {
    // 官禄 stands in a triangle with the life palace.
    expect(money({ 廉贞: '官禄' })).toBeUndefined();
  });

  test('the mother’s palace is judged beside the father’s', () => {
    // With the year's life palace on 午, its 父母 falls on 未, the natal 交友. A 忌 placed there stands
    // in that palace and strikes the one opposite, hence the 冲 in the expected event.
    const chart = withStars({ ...STARS, 天同: '命宫', 天机: '命宫', 文昌: '命宫', 廉贞: '交友' });
    const parents = fortune({ lnYear: 2026 }, chart).ln?.topics.find(({ k }) => k === '双亲');
    expect(parents?.events.some((event) => event.endsWith('（冲母宫）'))).toBe(true);
  });
});

describe('layers', () => {
  test('a decade, a year and an hour, each with its title; 子 counts as chosen', () => {
    // dxBranch and lsHour are both 0 here, so a plain truthiness check on the options would lose
    // the decade and the hour.
    const all = fortune({ dxBranch: 0, lnYear: 2026, lyMonth: 1, lrDay: 3, lsHour: 0 });
    expect(all.dx?.title).toMatch(/^\d+–\d+ 岁 · .子$/);
    expect(all.ln).toMatchObject({ title: '2026 丙午 · 37 岁', dxTitle: all.dx?.title });
    expect(all.yue?.title).toMatch(/^正月·寅月 · ..$/);
    expect(all.ri?.title).toMatch(/^..日$/);
    expect(all.shi?.title).toMatch(/^流时 · /);
    // Each of the 16 topics is either told or skipped. That sum holds for a grown-up's chart; a
    // topic spared for a minor goes into neither list.
    expect(all.dx?.topics).toHaveLength(16 - (all.dx?.skip.length ?? 0));
  });

  test('the leap month is that of the block’s own year', () => {
    // 2025 had a second 六月.
    expect(fortune({ lnYear: 2025, lyMonth: 6 }).yue?.title).toContain('六月（含闰六月）·未月');
    expect(fortune({ lnYear: 2026, lyMonth: 6 }).yue?.title).not.toContain('闰');
  });

  test('nothing finer than what was chosen', () => {
    expect(fortune({ dxBranch: 4 })).toMatchObject({ ln: null, yue: null, ri: null, shi: null });
    // The month and the day are absent, so the hour has nothing to stand on and stays null.
    expect(fortune({ lnYear: 2026, lsHour: 3 }).shi).toBeNull();
    expect(ZWINF.yunOf(null, page)).toBeNull();
  });
});

describe('ages', () => {
  // Nominal ages start at 1 in the birth year: 1989 + 37 is 2026, the year titled 37 岁 above.
  const inYear = (age: number) => fortune({ lnYear: 1989 + age }).ln;
  const skipped = (age: number) => inYear(age)?.skip.map(({ k }) => k) ?? [];
  test('teenagers are told whom to turn to, children and grown-ups aren’t', () => {
    // 子女 has a guard from 12 and 感情 from 14, both ending before 18. So 11 gets none, 13 gets the
    // first, 15 gets both and 18 none.
    const guards = [11, 13, 15, 18].map((age) =>
      inYear(age)
        ?.guards.map(({ k }) => k)
        .join(),
    );
    expect(guards).toEqual(['', '子女', '感情,子女', '']);
    expect(skipped(15)).toEqual(expect.arrayContaining(['感情', '子女', '事业', '田宅']));
  });
  test('nobody hears of what is behind them', () => {
    expect(skipped(75)).toEqual(expect.arrayContaining(['学业', '考运', '子女']));
  });
  test('a decade speaks of love only when all of it is grown up', () => {
    // Decades run from 3 on: 13–22 holds years of both.
    const decade = CHART.palaces.find(({ daxian: [from] }) => from > 10 && from < 20);
    // For 13–22 both guards apply, since the start is under 18 and the end reaches 12 and 14. 事业
    // is told even though the decade begins at 13.
    const { dx } = fortune({ dxBranch: decade?.branch });
    expect(dx?.guards.map(({ k }) => k)).toEqual(['感情', '子女']);
    expect(dx?.topics.map(({ k }) => k)).toContain('事业');
  });
});

/** The page's result with these formulas alone. */
function holding(...made: (Pick<FormulaItem, 'n'> & Partial<FormulaItem>)[]): Pick<FormulaResult, 'items'> {
  // Copying a real item fills the fields that a case doesn't name. lvs and hit must be set,
  // because fxAlerts drops whatever doesn't hold in 流 at its default depth; the case's own fields
  // come last and win.
  const [first] = page.items;
  if (!first) throw new Error('no formulas');
  return { items: made.map((item) => ({ ...first, x: '', lvs: ['流'], hit: true, ...item })) };
}

describe('what the formulas say', () => {
  const names = (...made: Parameters<typeof holding>) => ({
    on: (topic: '财运' | '健康' | '感情') => ZWINF.fxAlerts(holding(...made), topic).map(({ n }) => n),
  });
  const ill = (n: string, w: FormulaItem['w']) => ({ n, w, cat: '健康', sub: '健康疾病' }) as const;

  test('what is hard comes first, four in all', () => {
    const found = names(
      ill('a', '吉'),
      ill('b', '凶'),
      ill('c', '象'),
      ill('d', '凶'),
      ill('b', '凶'),
      ill('e', '吉'),
    );
    // The second b falls out by name, b and d move ahead as 凶, and the cut at four drops e. 吉 and
    // 象 rank alike, so a and c keep their order.
    expect(found.on('健康')).toEqual(['b', 'd', 'a', 'c']);
  });

  test('money speaks of several matters', () => {
    const loss = (n: string) => ({ n, w: '凶', cat: '动产', sub: '投资·损财' }) as const;
    const income = { n: '收入', w: '吉', cat: '事业', sub: '行运赚钱' } as const;
    // 行运赚钱 has the first turn, so the income leads in spite of its 吉. Losses have two seats at
    // most, so c is left out although five are allowed.
    expect(names(loss('a'), loss('b'), loss('c'), income).on('财运')).toEqual(['收入', 'a', 'b']);
  });

  test('a contradiction among what holds takes the last seat', () => {
    const conflict = { n: '夫·矛盾', w: '象', cat: '特殊', sub: '矛盾关系' } as const;
    const love = (n: string) => ({ n, w: '凶', cat: '感情', sub: '关系对待' }) as const;
    // Only two formulas hold, so the conflict is seated already and pushes nobody out.
    expect(names(love('a'), conflict).on('感情')).toEqual(['a', '夫·矛盾']);
    const full = names(love('a'), love('b'), love('c'), love('d'), conflict);
    expect(full.on('感情')).toEqual(['a', 'b', 'c', '夫·矛盾']);
    const loss = (n: string) => ({ n, w: '凶', cat: '动产', sub: '投资·损财' }) as const;
    const money = names(loss('a'), loss('b'), { ...conflict, n: '财·矛盾' });
    // No money turn takes the conflict, so it replaces b, even with fewer than five seated.
    expect(money.on('财运')).toEqual(['a', '财·矛盾']);
  });

  test('romance isn’t crowded out by getting on', () => {
    const items = holding(
      ...['a', 'b', 'c', 'd', 'e', 'f'].map((n) => ({ n, w: '凶', cat: '感情', sub: '关系对待' }) as const),
      { n: '花', w: '吉', cat: '感情', sub: '桃花·姻缘' },
    );
    const alerts = loveAlerts(items, 'ln');
    // The one 吉 comes last in the input behind six 凶, yet it gets the second seat.
    expect(alerts.map(({ n }) => n)).toEqual(['a', '花', 'b', 'c']);
  });
});

test('who brings money and on whom it goes, by the standard table', () => {
  // 父母 is of 己: 武曲禄, 贪狼权, 文曲忌. 福德 faces the money palace.
  const chart = withStars({ 武曲: '财帛', 文曲: '福德', 贪狼: '命宫' });
  const line = ZWINF.kinCaiBase(chart).find(({ t }) => t.startsWith('父母'));
  expect(line).toEqual({
    w: '凶',
    t: expect.stringMatching(/^父母／长辈的宫干化文曲忌入福德，冲财帛：.+（同宫另见禄武曲）$/),
  });
});

test('landings that read the same are told once, the nearest layer first', () => {
  const topic = { k: '健康', pal: '疾厄' } as const;
  const hit = (src: 'tian' | 'ren', type: '禄' | '忌', w: number) =>
    ({
      src,
      type,
      w,
      star: '天同',
      pal: '疾厄',
      branch: 0,
      rel: '入',
      wrel: '入',
      tag: '',
      lw: 1,
      lpal: '',
    }) as const;
  // The two 忌 differ only in layer and weight, so one of them is told, here the one of 本命, after
  // the year's 禄. The 0 doesn't empty the list: two points come back.
  const points = ZWINF.yunPoints(
    topic,
    [hit('tian', '忌', -1), hit('ren', '禄', 2.4), hit('ren', '忌', -2.2)],
    0,
    'layer',
  );
  expect(points.map(({ lv, w }) => lv + w)).toEqual(['流年吉', '本命凶']);
});

test('the years of a decade that stand out', () => {
  const years = fortune({ dxBranch: branchOfPalace('夫妻') }).dx?.years ?? [];
  // Without this length check, an empty list would pass the text check below.
  expect(years.length).toBeGreaterThan(5);
  expect(years.filter(({ text }) => /【|原句/.test(text))).toEqual([]);
});

test('twenty charts, twenty fortunes', () => {
  // Steps of 5 modulo 12 run through all twelve hours before repeating, and days 1 to 20 exist in
  // every month, so each birth date is valid.
  const heads = Array.from({ length: 20 }, (_, i) => {
    const chart = ZW.chartFromSolar({
      y: 1960 + 2 * i,
      m: 1 + (i % 12),
      d: 1 + i,
      hourZhi: ZW.mod(i * 5, 12),
      gender: i % 2 ? 'm' : 'f',
    });
    return fortune({ lnYear: 2026 }, chart)
      .ln?.topics.map(({ head }) => head)
      .join();
  });
  // A chart without a year block would give undefined, and two of those would collapse in the Set
  // and fail the count.
  expect(new Set(heads).size).toBe(20);
});
