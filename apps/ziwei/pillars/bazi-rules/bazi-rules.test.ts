/*
 * Checks the lines that the rules draw from a chart, from the small finders of combinations up to
 * `judge`. One real chart serves as the base; variants replace its pillars, its strength or its
 * counts by hand, so a rule can be tried without searching for a birth that fits. Since the parts
 * of such a variant need not agree with each other, each test changes what its rule reads.
 */
import { expect, test } from 'vitest';
import type { Branch, Stem } from '../../core/types.ts';
import { type BaziChart, ZWBZ } from '../bazi-fusion/index.ts';
import { ZWRULES } from './index.ts';

/**
 * 庚午 辛巳 庚辰 壬午, a metal day master of level 偏强 whose first decade starts at age 7.
 */
const MAN = ZWBZ.chart({ y: 1990, m: 5, d: 15, hh: 12, gender: 'm' });
const { GAN, ZHI } = ZWBZ;

/**
 * Turns characters into stem indexes; one that is not a stem would give -1.
 */
const stems = (text: string) => [...text].map((char) => (GAN as readonly string[]).indexOf(char) as Stem);
const branches = (text: string) =>
  [...text].map((char) => (ZHI as readonly string[]).indexOf(char) as Branch);

/** The chart with other pillars; its strength and ten gods stay those of the man. */
function withPillars(...texts: [string, string, string, string]): BaziChart {
  // The place and its name come from the man's pillar; only the indexes and the joined text are
  // new.
  const [year, month, day, hour] = texts.map((ganzhi, i) => {
    const [gan = 0] = stems(ganzhi.slice(0, 1));
    const [zhi = 0] = branches(ganzhi.slice(1));
    return { ...(MAN.pillars[i] ?? MAN.pillars[0]), gan, zhi, ganzhi };
  }) as [BaziChart['pillars'][0], BaziChart['pillars'][0], BaziChart['pillars'][0], BaziChart['pillars'][0]];
  // The day master has to follow the new day stem, because `specialGe` reads its element.
  const { gan } = day;
  const dayMaster = { ...MAN.dayMaster, gan, wx: ZWBZ.GAN_WX[gan], name: GAN[gan] };
  return { ...MAN, pillars: [year, month, day, hour], dayMaster };
}

test('combinations and clashes are told in words', () => {
  // Every pair of places counts, so the second 子 clashes with 午 again, and each text keeps the
  // order of the places.
  expect(ZWRULES.chongPairs(branches('子午子卯'))).toEqual(['子午冲', '午子冲']);
  expect(ZWRULES.findGanhe(stems('甲己甲丙'))).toEqual(['甲己合土']);
  expect(ZWRULES.ganheWith(2, stems('甲己辛'))).toEqual(['丙辛合水']);
  expect(ZWRULES.findLiuhe(branches('子丑'))).toEqual(['子丑合']);
  expect(ZWRULES.findSanhe(branches('申子辰亥'))).toEqual(['申子辰合水局']);
  // The same four branches lack a full 合 group, so only the 会 group is told.
  expect(ZWRULES.findSanhe(branches('亥子丑寅'))).toEqual(['亥子丑会水方']);
});

test.each([
  [-2, 16, false],
  [-1.5, 18, false],
  [8.8, 54, false],
  [8.9, 55, true],
  [12, 60, true],
])('a strength of %f makes %i points', (score, points, special) => {
  // Only `wang.score` is replaced. The special mark sets in between 8.8 and 8.9, where the points
  // reach 55.
  expect(ZWRULES.score60({ ...MAN, wang: { ...MAN.wang, score } })).toMatchObject({ score: points, special });
});

test('one element far above the others is lopsided, two at the top are not', () => {
  const fiery = withPillars('丙午', '甲午', '丙寅', '戊戌');
  // Visible and hidden stems count alike, the day stem included. Fire has 6 and earth 5, a lead of
  // one where two are needed.
  expect(ZWRULES.wxCount(fiery)).toEqual([2, 6, 5, 1, 0]);
  expect(ZWRULES.wxBalance(fiery)).toEqual([]);

  const flaming = withPillars('丙午', '甲午', '丙午', '甲午');
  expect(ZWRULES.wxBalance(flaming)).toMatchObject([{ source: { ep: 19, rule: '2.6' }, tag: '五行' }]);
  expect(ZWRULES.wxBalance(flaming)[0]?.text).toContain('木2、火6、土4、金0、水0');
});

test('the flaming pattern needs a fire month and no water', () => {
  const textOf = (chart: BaziChart) => ZWRULES.specialGe(chart).map(({ text }) => text);
  expect(textOf(withPillars('丙午', '甲午', '丙午', '甲午'))).toEqual([expect.stringMatching(/^合乎/)]);
  // The month branch 子 fails both conditions at once: it is not fire, and it hides the water stem
  // 癸.
  const watery = withPillars('丙午', '丙子', '丙午', '丙午');
  expect(textOf(watery)).toEqual([expect.stringMatching(/^火偏重但月令非火、命局见水：/)]);
  expect(textOf(MAN)).toEqual([]);
});

test('a producer that is too heavy and one that is too light each have their line', () => {
  const chart = withPillars('甲寅', '戊辰', '戊子', '辛卯');
  expect(ZWRULES.wxCount(chart)).toEqual([4, 1, 4, 1, 2]);
  // Earth ×4 before metal ×1 is too heavy as well, but only the first heavy pair in the order of
  // the elements is told.
  expect(ZWRULES.chainRatios(chart).map(({ text }) => text.split('：')[0])).toEqual([
    '木×4 生 火×1（约 3:1）',
    '火×1 生 土×4（1:4）',
  ]);
});

test('decades and years stir what they clash or combine with', () => {
  // Keeps the opening of each line, up to the first bracket or arrow, so the explanations can
  // change freely.
  const openings = (moment: Parameters<typeof ZWRULES.timing>[1], chart = MAN) =>
    ZWRULES.timing(chart, moment).lines.map(({ text }) => text.split(/[（→]/)[0]);
  // 庚午 辛巳 庚辰 壬午; without an age the first decade, 壬午, counts.
  expect(ZWRULES.timing(MAN).dayun?.ganzhi).toBe('壬午');
  expect(openings({})).toEqual(['所选的大运和流年没有引动命局：这一段比较平静，不论具体的事。']);
  // At 3 the first decade has not begun, so only the year can stir: 戌 clashes with 辰 in the day.
  expect(openings({ age: 3, year: 2030 })).toEqual(['流年庚戌冲日支']);
  expect(openings({ age: 3, year: 2031 })).toEqual(['流年辛亥冲月支']);
  expect(openings({ age: 3, year: 2026 })).toEqual(['流年丙午天干与命局见合']);
  // At 8 the decade 壬午 meets an equal year pillar. The hour is 壬午 too, yet no line is expected for
  // it.
  expect(openings({ age: 8 }, withPillars('壬午', '辛巳', '庚辰', '壬午'))).toEqual([
    '大运壬午与年柱壬午伏吟 ',
  ]);
});

test('ten gods that form no combination say so', () => {
  // The count must be emptied by hand, since `withPillars` keeps the man's ten gods; four equal
  // pillars leave nothing to combine.
  const quiet = {
    ...MAN,
    tenGods: { ...MAN.tenGods, count: {} },
    pillars: withPillars('庚申', '庚申', '庚申', '庚申').pillars,
  };
  expect(ZWRULES.godCombos(quiet)).toMatchObject([{ source: { rule: '0.4' }, tag: '结构' }]);
  // The lessons stand in the order of the table in `god-combos.ts`, so moving an entry there
  // breaks this.
  expect(ZWRULES.godCombos(MAN).map(({ source }) => source.ep)).toEqual([4, 4, 2, 2, 2, 4, 6, 18, 22, 22]);
  // Of the combinations, a quarrel names those of the stems alone.
  const bound = withPillars('甲子', '己丑', '丁卯', '辛丑');
  expect(ZWRULES.godCombos(bound).find(({ tag }) => tag === '感情')?.text).toContain(
    '，且命局见合（甲己合土）',
  );
});

test('all lines are filed under their themes, also for three pillars and a balanced chart', () => {
  const balanced: BaziChart = {
    ...MAN,
    wang: { ...MAN.wang, level: '中和' },
    xiyong: { ...MAN.xiyong, xiyong: [] },
  };
  const threePillars = ZWBZ.chart({ y: 1986, m: 6, d: 10, gender: 'f', hourKnown: false });
  for (const chart of [MAN, balanced, threePillars]) {
    const { items, byTheme } = ZWRULES.judge(chart, { age: 30, year: 2026, hasHour: false });
    // Themes without a line are present too, with an empty list.
    expect(Object.keys(byTheme)).toHaveLength(17);
    expect(byTheme.夫妻).toEqual([]);
    // Equal lengths show that no line is lost or filed twice.
    expect(Object.values(byTheme).flat()).toHaveLength(items.length);
    expect(items.slice(-3).map(({ tag }) => tag)).toEqual(['护栏', '护栏', '护栏']);
    // Each text must close with a lesson of two digits and carry no value that failed to resolve.
    expect(items.filter(({ text }) => !/（ep\d\d）$/.test(text) || /undefined|NaN/.test(text))).toEqual([]);
  }
  expect(ZWRULES.familyNote(balanced)[0]?.text).toContain('未成势');
  expect(ZWRULES.carry(balanced).text).not.toMatch(/偏弱|有力/);
  expect(ZWRULES.noHourNote(null)).toEqual([]);
});
