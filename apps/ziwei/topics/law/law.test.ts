/*
 * Checks which layers a law reading contains, which layer may act on which, and how a 忌 that
 * enters or opposes a life palace is scored. Most tests run ZWFORM's result for one fixed chart
 * through lawOf and read the outcome directly or as the tags of layerRowsOf. Where the place of a
 * star matters, they move or remove it so that one effect stands out. The chart and the result are
 * shared and so are copied rather than changed, while the month mode belongs to ZW and is put back
 * after each test.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWFORM } from '../../formula/index.ts';
import { ZWB } from '../../pillars/bazi/index.ts';
import { ZWINF } from '../infer.ts';

const result = ZWFORM.evaluate(CHART, { liunianYear: 2026 });
/**
 * With no decade in the anchor, a 地 layer can come only from dxBranch.
 */
const noDecade = { ...result, anchor: { ...result.anchor, 大: null } };
const keys = (...[chart, from, options]: Parameters<typeof ZWINF.lawOf>) =>
  ZWINF.layerRowsOf(chart, ZWINF.lawOf(chart, from, options)).map(({ tag }) => tag);

// Running this as a hook restores the mode even when an expectation fails halfway through a test.
afterEach(() => ZW.setMonthMode('lunar'));

test('a layer acts on the birth chart, on itself and on what is finer', () => {
  const reach = Object.entries(ZWINF.affectMatrix()).map(([src, on]) =>
    [src, ...Object.keys(on).filter((dst) => ZWINF.canAffect(src, dst))].join(' '),
  );
  expect(reach).toEqual([
    'tian tian',
    'di tian di ren yue ri shi',
    'ren tian ren yue ri shi',
    'yue tian yue ri shi',
    'ri tian ri shi',
    'shi tian shi',
  ]);
  // Plain objects inherit constructor, so a lookup that didn't ask for own keys would take it for
  // a layer.
  expect(ZWINF.canAffect('tian', 'constructor')).toBe(false);
});

// Branch 0 and hour 0 are real choices, and a truthiness test would drop them. Each finer layer
// needs the one above it: without lrDay the hour disappears, and noRen takes year, month, day and
// hour with it.
test.each([
  ['nothing chosen', noDecade, {}, '天人'],
  ['a decade of its own', noDecade, { dxBranch: 0 }, '天地人'],
  ['a month alone', result, { lyMonth: 3 }, '天地人月'],
  ['an hour needs its day', result, { lyMonth: 3, lsHour: 4 }, '天地人月'],
  ['子时 is an hour', result, { lyMonth: 3, lrDay: 1, lsHour: 0 }, '天地人月日时'],
  ['no year, so nothing finer', result, { noRen: true, lyMonth: 3, lrDay: 1, lsHour: 0 }, '天地'],
] as const)('%s', (_, from, options, tags) => expect(keys(CHART, from, options).join('')).toBe(tags));

test('days follow the solar term, whichever way the page counts its months', () => {
  // 立春 2026 falls on 4 February.
  const [, , day] = ZWB.calc({ y: 2026, m: 2, d: 4, hh: 12 }).pillars;
  // Month 1 opens at 立春, so its day 1 must carry the day pillar that ZWB works out for that date,
  // in both month modes.
  const title = (lrDay: number) => ZWINF.lawOf(CHART, result, { lyMonth: 1, lrDay })?.ri?.title;
  expect(title(1)).toBe(`流日 · ${day.text}日`);
  ZW.setMonthMode('jieqi');
  expect(title(1)).toBe(`流日 · ${day.text}日`);
  expect(title(2)).not.toBe(title(1));
});

describe('where a 忌 falls', () => {
  const { sihua, palaces } = CHART;
  // The four stand in the order 禄, 权, 科, 忌, so the fourth is the 忌; the decade's 权 and 忌 are
  // picked the same way below.
  const [, , , { star: birthJi }] = sihua;
  const decade = palaces[2];
  const [, decadeQuan, , decadeJi] = ZW.sihuaFor(CHART, decade.gan);
  // Year 0 counts as no year, which leaves the birth and decade layers alone to be judged.
  const lawWith = (chart: typeof CHART, year = 0) =>
    ZWINF.lawOf(chart, { ...result, liunianYear: year }, { dxBranch: decade.branch });

  test('in its own life palace', () => {
    // For the birth layer its own life palace and 命宫 are the same, so one landing shows as 入 in
    // both fields yet adds just 1. The decade's 忌 is put in 兄弟, which neither is 命宫 nor faces it.
    const law = lawWith(withStars({ [birthJi]: '命宫', [decadeJi.star]: '兄弟' }));
    expect(law?.tian).toMatchObject({ vsSelf: '入', vsMing: '入', jiPal: '命宫', jiChongPal: '迁移' });
    expect(law).toMatchObject({
      bad: [{ where: '本命忌坐本命命宫', w: 1 }],
      tone: '有入',
      score: 1,
    });
  });

  test('against the life palace of a layer that it reaches, counted once', () => {
    // 迁移 faces 命宫, so the decade's 忌 there opposes it. The clash shows in vsMing and in cross but
    // enters bad once, with weight 2. The decade's 权 is moved away so that it can't press from 迁移
    // as well.
    const law = lawWith(withStars({ [birthJi]: '兄弟', [decadeJi.star]: '迁移', [decadeQuan.star]: '兄弟' }));
    expect(law?.di?.vsMing).toBe('冲');
    expect(law?.cross.map(({ t }) => t)).toEqual([
      `大限入本命：${decadeJi.star}化忌落迁移，冲本命命宫——按法则，这是这一段里最吃紧的一处`,
    ]);
    expect(law).toMatchObject({ bad: [{ where: '大限入本命', w: 2 }], tone: '有冲', score: 2 });
  });

  test('a year never strikes up at the decade, and a pressing 权 is told without being counted', () => {
    // The year's 忌 goes to 夫妻 and its 权 to 迁移, from where it presses on 命宫. vsDx stays empty
    // because a year's reach doesn't include the decade, and the pressing 权 is marked secondary
    // and kept out of bad.
    const year = ZW.liunian(CHART, 2026);
    const chart = withStars({
      [year.sihua[3].star]: '夫妻',
      [year.sihua[1].star]: '迁移',
      [birthJi]: '兄弟',
    });
    const law = lawWith(chart, 2026);
    expect(law?.ren?.vsDx).toBe('');
    expect(law?.paths.map(({ k }) => k)).toEqual(['大限入本命', '大限入流年', '流年入本命']);
    const pressing = law?.cross.filter(({ rel }) => rel === '压') ?? [];
    expect(pressing.map(({ k, secondary }) => [k, secondary])).toContainEqual(['流年入本命', true]);
    expect(law?.bad.map(({ where }) => where)).not.toContain('流年入本命');
  });

  test('nowhere: the star is told without a palace', () => {
    // Taking the star out of every palace leaves the birth 忌 nowhere to land, so ji is null and
    // the row's text must stop right after the arrow.
    const stars = CHART.palaces.map((palace) => ({
      ...palace,
      stars: palace.stars.filter(({ name }) => name !== birthJi),
    }));
    const chart = { ...CHART, palaces: stars as unknown as typeof palaces };
    const law = ZWINF.lawOf(chart, noDecade);
    expect(law?.tian).toMatchObject({ ji: null, vsSelf: '', jiPal: '' });
    expect(ZWINF.layerRowsOf(chart, law)[0]?.text).toMatch(new RegExp(`${birthJi}化忌→$`));
  });
});

test('the 庚 row that the chart chose holds for every layer', () => {
  // The decade has to be one of 庚, since the setting changes that stem's row alone. The expected
  // stars appear only if the chart's choice is passed on when the decade's transformations are
  // looked up.
  const decade = CHART.palaces[10]; // 福德, of 庚
  const chart = { ...CHART, settings: { sihuaGeng: '3' } as const };
  const law = ZWINF.lawOf(chart, result, { dxBranch: decade.branch });
  expect(law?.di?.items.map(({ star }) => star)).toEqual(['太阳', '武曲', '天府', '天同']);
});
