/*
 * Checks the flights that palaces send to one another, the patterns they form, the chains that
 * follow them and the texts that put them into words. Each case builds its flights from the
 * fixture chart or from a copy with a few stars moved, because a palace's stem fixes which stars
 * it transforms and the place of those stars decides where the flights land. Moving one star is
 * therefore enough to bring about a pattern.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import type { Hua, PalaceName } from '../../core/types.ts';
import { ZWF } from './index.ts';

/**
 * Throws on an unknown name, so a wrong fixture fails with that name and callers needn't handle
 * undefined.
 */
const rowOf = (fx: ReturnType<typeof ZWF.build>, name: PalaceName) => {
  const row = fx.rows.find((r) => r.name === name);
  if (!row) throw new Error(`no ${name}`);
  return row;
};
/**
 * Read from the unmoved fixture; it serves the altered charts as well, as long as only stars are
 * moved and palaces keep their branches.
 */
const branchOf = (name: PalaceName) => rowOf(ZWF.build(CHART), name).branch;

test('the flights of a whole chart', () => {
  const fx = ZWF.build(CHART);
  expect(fx.ming.items.map((f) => `${f.type}${f.star} ${f.toName} ${f.kind}`)).toEqual([
    '禄贪狼 福德 out',
    '权太阴 父母 out',
    '科右弼 官禄 out',
    '忌天机 兄弟 out',
  ]);
  // The flag is true for 财帛 and 疾厄, which are among the six inner palaces, and false for 子女 and
  // 父母.
  expect(fx.shengNian.map((f) => `${f.type}${f.star} ${f.toName} ${f.inner}`)).toEqual([
    '禄太阳 子女 false',
    '权武曲 财帛 true',
    '科太阴 父母 false',
    '忌天同 疾厄 true',
  ]);
  expect(fx.laiyinName).toEqual(['福德']);
  fx.matrix.forEach((row, i) => {
    // Four flights leave each palace, so a row with fewer would mean that a star has no home on
    // the chart.
    expect(row.flat()).toHaveLength(4);
    // The diagonal is what a palace sends into itself.
    expect(row[i]).toEqual(fx.rows[i]?.self);
  });
});

// 财帛 is 丙: 天同 天机 文昌 廉贞. 福德 lies opposite.
describe('several flights of one stem into one palace', () => {
  test.each([
    ['two', { 天同: '兄弟', 天机: '兄弟', 文昌: '交友', 廉贞: '迁移' }, ['禄权'], []],
    [
      'three',
      { 天同: '兄弟', 天机: '兄弟', 文昌: '兄弟', 廉贞: '迁移' },
      ['禄权', '禄科', '权科'],
      ['禄权科'],
    ],
    [
      'four',
      { 天同: '兄弟', 天机: '兄弟', 文昌: '兄弟', 廉贞: '兄弟' },
      ['禄权', '禄科', '禄忌', '权科', '权忌', '科忌'],
      ['禄权科忌'],
    ],
  ] as const)('%s', (_, moves, doubles, triples) => {
    const row = rowOf(ZWF.build(withStars(moves)), '财帛');
    // Each pair is counted once: two flights into one palace give 1, three give 3 and four give 6.
    expect(row.doubles.map((d) => d.pair)).toEqual(doubles);
    expect(row.doubles.every((d) => d.text === ZWF.XIANG_PAIR[d.pair])).toBe(true);
    // Four flights into one palace are a single group of four types, not several groups of three.
    expect(row.triples.map((t) => t.types.join(''))).toEqual(triples);
  });

  test('into itself or into the opposite palace', () => {
    const moves = { 天同: '财帛', 天机: '财帛', 文昌: '福德', 廉贞: '福德' } as const;
    const row = rowOf(ZWF.build(withStars(moves)), '财帛');
    expect(row).toMatchObject({ self: ['禄', '权'], opposite: ['科', '忌'] });
    // The two pairs are 禄权 at home and 科忌 opposite; a pair needs one landing palace, so 禄 and 科
    // form none.
    expect(row.doubles).toMatchObject([
      { selfBoth: true, oppoBoth: false },
      { selfBoth: false, oppoBoth: true },
    ]);
  });
});

test("庚 palaces follow the chart's own row, the others don't change", () => {
  const chosen = ZWF.build({ ...CHART, settings: { sihuaGeng: '3' } });
  const standard = ZWF.build(CHART);
  const stars = (fx: typeof chosen, name: PalaceName) => rowOf(fx, name).items.map((f) => f.star);
  // Only the third star differs from the standard row, 天府 in place of 太阴.
  expect(stars(chosen, '福德')).toEqual(['太阳', '武曲', '天府', '天同']);
  expect(stars(standard, '福德')).toEqual(['太阳', '武曲', '太阴', '天同']);
  expect(stars(chosen, '父母')).toEqual(stars(standard, '父母'));
});

test('禄遭忌劫: both 戊 palaces fly 忌 onto the star that 疾厄 turns into its own 禄', () => {
  const fx = ZWF.build(withStars({ 天机: '疾厄' }));
  // 乙 of 疾厄 turns 天机 into 禄, and with 天机 moved there it becomes a self-transformation. The robbers
  // come in the order of the rows, the life palace first.
  expect(rowOf(fx, '疾厄').jie.map((j) => j.star + j.from)).toEqual(['天机命宫', '天机夫妻']);
  // 贪狼 stands in 福德, so the 禄 of 命宫 isn't its own and there is nothing to rob.
  expect(rowOf(fx, '命宫').jie).toEqual([]);
});

describe('chains', () => {
  const names = (entries: { name: string }[]) => entries.map((e) => e.name);

  test('忌 goes on from the palace it entered, unless that palace lets its own go', () => {
    expect(ZWF.zhuanji(ZWF.build(CHART), branchOf('命宫'))).toMatchObject({
      stop: false,
      star: '天机',
      toName: '兄弟',
    });
    // With 天机 at home, the 忌 of 命宫 is a self-transformation and the chain ends there.
    expect(ZWF.zhuanji(ZWF.build(withStars({ 天机: '命宫' })), branchOf('命宫'))).toMatchObject({
      stop: true,
      reason: expect.stringContaining('该宫自化忌'),
    });
  });

  test('交禄 joins the two palaces of one stem', () => {
    const fx = ZWF.build(CHART);
    // Ten stems over twelve palaces repeat two of them: 戊 in 命宫 and 夫妻, 己 in 兄弟 and 父母. 丙 of 财帛
    // occurs once and so has no partner.
    expect(names(ZWF.chaseLu(fx, branchOf('命宫')))).toEqual(['夫妻']);
    expect(names(ZWF.chaseLu(fx, branchOf('兄弟')))).toEqual(['父母']);
    expect(names(ZWF.chaseLu(fx, branchOf('财帛')))).toEqual([]);
  });

  test('交忌 takes the same landing or its opposite', () => {
    // 迁移 is 甲, whose 忌 is 太阳; 交友 lies opposite 兄弟, where 天机 stands.
    const fx = ZWF.build(withStars({ 太阳: '交友' }));
    // Opposite branches differ by 6: 兄弟 is 1 and 交友 is 7, so 太阳 counts although the star and the
    // palace are different.
    expect(ZWF.chaseJi(fx, branchOf('命宫'))).toMatchObject([
      { name: '夫妻', star: '天机', direct: true },
      { name: '迁移', star: '太阳', toName: '交友', direct: false },
    ]);
  });

  test('each flight in words', () => {
    // The two moves bring out all three wordings at once: 贪狼 at home, 太阴 opposite, and the other
    // two flights elsewhere.
    const texts = ZWF.explain(ZWF.build(withStars({ 贪狼: '命宫', 太阴: '迁移' })), branchOf('命宫'));
    expect(texts?.map((t) => `${t.title} ${t.text}`)).toEqual([
      '飞禄 自化禄：本宫宫干戊使贪狼自化禄，此象落回本宫。主自己这一头松、给得出去，留不住。',
      '飞权 视同自化权：太阴化权恰落对宫（迁移），为向心之力，另起缘起。',
      '飞科 命宫干戊使右弼化科，入官禄（壬午）。',
      '飞忌 命宫干戊使天机化忌，入兄弟（己丑）。',
    ]);
  });
});

test('texts by name, empty where the tables have none', () => {
  // The types are sorted into the order 禄 权 科 忌 before the lookup, so either order of arguments
  // finds the same text.
  expect(ZWF.pairText('忌', '禄')).toBe(ZWF.XIANG_PAIR.禄忌);
  expect(ZWF.pairText('禄', '禄')).toBe('');
  expect(ZWF.zifeiText('财帛', '禄')).toBe('现金容易来也容易去，缺理财概念；宜日日见财的现金生意。');
  // The charts call this palace 交友, and an unknown name gives an empty text instead of an error.
  expect(ZWF.zifeiText('仆役', '禄')).toBe('');
});

test('every self-transformation has one sentence of its own', () => {
  const texts = Object.values(ZWF.ZIFEI_TEXT).flatMap((byType: Record<Hua, string>) => Object.values(byType));
  // Twelve palaces by four types; a text copied from one place to another would make the set
  // smaller.
  expect(new Set(texts).size).toBe(48);
  // The pattern allows 。 at the end alone, which keeps each text to one sentence, and rejects
  // digits, Latin letters and spaces.
  expect(texts.filter((t) => !/^[一-龥，、；]+。$/.test(t))).toEqual([]);
});
