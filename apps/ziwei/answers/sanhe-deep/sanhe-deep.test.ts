/*
 * Builds charts whose stars stand just where a case wants them, asks `of` for the block on one
 * palace, and compares the lines under one heading. The cases cover how the life star fixes a
 * palace's star, sayings that need a condition, health lines, borrowed stars and missing input.
 * The last group checks the text tables themselves: the palaces that `PAIR` names against the star
 * series, and the wording for repeats.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { MAIN_STARS, TIANFU_SERIES, ZIWEI_SERIES } from '../../core/main-stars.ts';
import { indexOfPalace } from '../../core/palaces.ts';
import { repeated } from '../../core/sentences.fixture.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import type { CruxOfYear } from './block.ts';
import { ZWDEEP } from './index.ts';

const { DEEP, of, PAIR, pair, SELF, star } = ZWDEEP;

/** The chart with its main stars away in 迁移, except for those that a case places. */
function chartWith(moves: Readonly<Record<string, PalaceName>>): Chart {
  // 迁移 is neither opposite 兄弟, 财帛, 疾厄 or 田宅 nor in triangle with them, so a star parked there
  // can't set off a condition in the palaces that the cases ask about.
  const away = Object.fromEntries(
    [...MAIN_STARS, '擎羊', '陀罗', '火星', '铃星', '地空', '地劫', '天刑', '文昌', '文曲'].map((name) => [
      name,
      '迁移' as const,
    ]),
  );
  // `moves` is spread last, so a placed star overrides its parking place.
  return withStars({ ...away, ...moves });
}

/**
 * The default year palace 福德 differs from the natal palaces used here, so a case that wants the
 * two to agree must pass `lnName` itself.
 */
const cruxIn = (chart: Chart, palace: PalaceName, more: Partial<CruxOfYear> = {}): CruxOfYear => {
  const found = chart.palaces.find(({ name }) => name === palace);
  return { branch: found?.branch ?? 0, kid: false, self: false, jiStar: '太阴', lnName: '福德', ...more };
};

/**
 * An empty list means either that `of` gave no block at all or that the block lacks this heading;
 * a case that expects [] doesn't tell the two apart.
 */
const section = (chart: Chart, crux: CruxOfYear, h: string): string[] =>
  of(chart, crux)?.blocks.find((block) => block.h === h)?.lines ?? [];

describe('why a star stands where it stands', () => {
  const chart = chartWith({ 紫微: '命宫', 天机: '兄弟' });
  const lines = (more: Partial<CruxOfYear>) =>
    section(chart, cruxIn(chart, '兄弟', more), '为什么这一宫是它');

  test('the life star settles it, and an adult hears the reading', () => {
    const reading = pair('紫微', '兄弟');
    expect(lines({})).toEqual([
      '这一宫本命是兄弟、今年走福德；星序定死——命宫坐紫微，本命兄弟就一定是天机。',
      `原话（本命兄弟宫）：${reading}`,
    ]);
    // Where the natal and the year's palace bear the same name, the sentence that tells them apart
    // is dropped. For a child the reading gives way to the bare reason.
    expect(lines({ lnName: '兄弟' })).toEqual([`原话：${reading}`]);
    expect(lines({ lnName: '兄弟', kid: true })).toEqual([
      '命宫坐紫微，本命兄弟就一定是天机；位置是星序定死的，不是随便落的。',
    ]);
  });

  test('an empty life palace, or one with two stars, settles nothing', () => {
    // In the first case 命宫 is empty although 迁移 opposite is full of stars: a borrowed star doesn't
    // fix the order.
    for (const stars of [{}, { 紫微: '命宫', 天府: '命宫' }] as const) {
      const other = chartWith({ ...stars, 天机: '兄弟' });
      expect(section(other, cruxIn(other, '兄弟'), '为什么这一宫是它')).toEqual([]);
    }
  });
});

describe('sayings on a condition', () => {
  const risk = (moves: Readonly<Record<string, PalaceName>>, palace: PalaceName) => {
    const chart = chartWith(moves);
    return section(chart, cruxIn(chart, palace), '原话·条件成立的断语');
  };

  test('whoever may think of ending it reads first where help is', () => {
    const moves = { 巨门: '财帛', 擎羊: '财帛', 地劫: '财帛' } as const;
    const [line = ''] = risk(moves, '财帛');
    // The pattern also fixes the order within the line: the helpline number must come before the
    // word for the dark thought.
    expect(line).toMatch(/^巨门同宫见擎羊、地劫：.*12356.*轻生/);
    // 火星 and 铃星 are two harming stars, but the saying also asks for 擎羊 or 陀罗.
    expect(risk({ 巨门: '财帛', 火星: '财帛', 铃星: '财帛' }, '财帛')).toEqual([]);
  });

  test('two conditions give two lines, in order', () => {
    // 陀罗 in the palace itself gives the first line; 文曲 counts from 父母, which lies opposite 疾厄.
    const lines = risk({ 破军: '疾厄', 陀罗: '疾厄', 文曲: '父母' }, '疾厄');
    expect(lines.map((line) => line.slice(0, 6))).toEqual(['破军在疾厄见', '破军会文曲：']);
  });
});

describe('appearances and health', () => {
  const health = (
    moves: Readonly<Record<string, PalaceName>>,
    palace: PalaceName,
    more?: Partial<CruxOfYear>,
  ) => {
    const chart = chartWith(moves);
    return section(chart, cruxIn(chart, palace, more), '现象与健康');
  };

  test('a 忌 that falls back is told by the star that bears it', () => {
    expect(health({ 巨门: '财帛' }, '财帛', { self: true, jiStar: '巨门' })).toEqual([
      `自化忌（丁干自化忌，由巨门承担）：${SELF.巨门?.face}`,
      `健康：${SELF.巨门?.body}`,
      '以上是说法，不是诊断。',
    ]);
    // 天相 has no entry in `SELF`, so the line has to say so and name the star.
    expect(health({ 天相: '财帛' }, '财帛', { self: true, jiStar: '天相' })[0]).toContain(
      '不在自化忌表里（天相）',
    );
    expect(health({ 天相: '财帛' }, '财帛')).toEqual([]);
  });

  test('the palace of the body adds its harming stars', () => {
    // Both harming stars stand in 疾厄, yet the pattern lets just one clause follow the colon.
    const lines = health({ 天相: '疾厄', 擎羊: '疾厄', 地空: '疾厄' }, '疾厄');
    expect(lines).toEqual([
      `这颗星对应的身体部位：${DEEP.天相.body}`,
      expect.stringMatching(/^准则：.*这一宫的煞星：主外伤、开刀，来得急。$/),
      '以上是说法，不是诊断。',
    ]);
  });
});

test('an empty palace borrows its star, and two are both named', () => {
  // 田宅 lies opposite 子女 and holds no main star here, so it takes both of these; the block then
  // speaks of 廉贞 alone.
  const chart = chartWith({ 廉贞: '子女', 天相: '子女' });
  const block = of(chart, cruxIn(chart, '田宅'));
  expect(block).toMatchObject({ main: '廉贞', palace: '田宅', risk: false, health: false });
  expect(block?.text).toMatch(/^这颗星本来的样子｜.*廉贞＋天相同宫，下面只讲廉贞这一颗/);
  // Every plain object inherits the key `constructor`, so a lookup by name must not take it for a
  // star.
  expect([
    of(null, cruxIn(CHART, '命宫')),
    of(CHART, null),
    star('擎羊'),
    pair('constructor', '兄弟'),
  ]).toEqual([null, null, null, null]);
});

describe('the texts', () => {
  test('each pair names a palace that the life star settles', () => {
    // A palace with index i lies i branches behind the life palace, so some star of the same
    // series must stand i branches behind the life star. For 紫微 and 兄弟 that is 天机: -1 + 1 = 0. An
    // unknown star or palace gives NaN, which equals nothing, and the pair is reported.
    const steps = (series: Readonly<Record<string, number>>, life: string, palace: string) =>
      Object.values(series).some(
        (at) => (at - (series[life] ?? NaN) + (indexOfPalace(palace) ?? NaN)) % 12 === 0,
      );
    const wrong = Object.entries(PAIR).flatMap(([life, palaces]) =>
      Object.keys(palaces).filter(
        (palace) => !steps(life in ZIWEI_SERIES ? ZIWEI_SERIES : TIANFU_SERIES, life, palace),
      ),
    );
    expect(wrong).toEqual([]);
    // Without the count, an empty table would pass the check above.
    expect(Object.values(PAIR).flatMap((palaces) => Object.keys(palaces)).length).toBe(84);
  });

  test('none comes back', () => {
    // The three tables go into one list, so a text that two of them share is seen too.
    const rows: Readonly<Record<string, string>>[] = [DEEP, PAIR, SELF].flatMap((table) =>
      Object.values(table),
    );
    const texts = rows.flatMap((row) => Object.values(row));
    expect(repeated(texts)).toEqual([]);
  });
});
