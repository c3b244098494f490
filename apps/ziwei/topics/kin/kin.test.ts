/*
 * Checks how 四化 are read as give and take with relatives, from the trade between two palaces up to
 * the finished reading that `kin` returns. The trade and closeness cases place a few stars by hand
 * and park the others in 兄弟, so that the result hangs on the stars that are told. `ask` runs `kin`
 * with 2026 as the current year unless told otherwise, and `rowOf` picks one person out of the
 * rows. The years are tested twice: first as words that `pickYear` understands, then as tags and
 * sentences on the people they reach.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import type { PalaceName } from '../../core/types.ts';
import { ZWINF } from '../infer.ts';
import { pickYear } from './asked-years.ts';
import { kin } from './kin.ts';

/** Every star of the two stems out of the way, but for those that are told. */
const ASIDE = '兄弟';
const SENT = '贪狼 太阴 右弼 天机 天梁 紫微 左辅 武曲 文曲 破军 巨门 太阳 天同'.split(' ');
/**
 * The moves are spread last, so a star that is told overrides its place in 兄弟: `only({ 太阴: '夫妻'
 * })` moves 太阴 and leaves the other twelve aside.
 */
const only = (moves: Record<string, PalaceName>) =>
  withStars({ ...Object.fromEntries(SENT.map((star) => [star, ASIDE])), ...moves });

describe('the life palace (戊: 贪狼 太阴 右弼 天机) and work (壬: 天梁 紫微 左辅 武曲) treat each other', () => {
  // `d` and `has` are separate answers. My pressing from across costs 3 and still leaves `has`
  // false, while giving and pressing at once comes to 0 with `has` true, so a tie can't be told
  // from the score.
  test.each([
    ['both give', { 贪狼: '官禄', 天梁: '命宫' }, 'both_give', 9, true],
    ['both hold on', { 天机: '官禄', 武曲: '命宫' }, 'both_hold', -12, true],
    ['I hold on to somebody who gives', { 天机: '官禄', 天梁: '命宫' }, 'hold_give', -1, true],
    ['somebody presses me from across while I give', { 贪狼: '官禄', 紫微: '迁移' }, 'give_take', 0, true],
    ['my pressing from across is no tie', { 太阴: '夫妻' }, 'flat', -3, false],
    ['nor is what somebody keeps to himself', { 天梁: '官禄' }, 'flat', 0.5, false],
    ['help in an area of life weighs less', { 天梁: '财帛' }, 'his_give', 1.8, true],
  ] as const)('%s', (_, moves, pair, d, has) =>
    expect(ZWINF.kinTrade(only(moves), '官禄')).toMatchObject({ pair, d, has }),
  );

  test('a star that birth made 禄 and I make 忌 is told after my lines and before the other’s', () => {
    const chart = only({ 天机: '官禄', 天梁: '命宫' });
    // Only the birth 四化 are swapped; the stars and the palace stems stay as they were, so both
    // directions of the trade are unchanged.
    const born = { ...chart, sihua: ZW.sihuaFor(chart, 1) }; // 乙: 天机 is 禄
    // Four characters are enough to recognise a line, so this fixes the order of the lines and not
    // their full wording.
    const lines = ZWINF.kinTrade(born, '官禄')?.lines.map((line) => line.slice(0, 4));
    expect(lines).toEqual(['命宫干化', '同一颗天', '官禄宫干']);
  });

  test('nobody trades with themselves', () => expect(ZWINF.kinTrade(CHART, '命宫')).toBeNull());
});

const ask = (q: string, chart = CHART, liunianYear = 2026) =>
  kin(chart, { liunianYear, anchor: { 本: chart.mingBranch, 大: null, 流: null } }, { q });
const rowOf = (name: string, reading: ReturnType<typeof ask>) =>
  reading.rows.find((row) => row.name === name);

describe('people', () => {
  // The same chart with only the gender changed, so any difference in names comes from that.
  const woman = { ...CHART, input: { ...CHART.input, gender: 'f' as const } };
  const names = (q: string, chart = CHART, year = 2026) => ask(q, chart, year).rows.map(({ name }) => name);

  test('those whom nearly everybody has, and those whom the question names', () => {
    expect(names('家里人')).toEqual('父亲 母亲 妻子 子女 兄弟姐妹 领导 同事 朋友'.split(' '));
    expect(names('和男朋友', woman)[2]).toBe('对象');
    expect(names('奶奶')).toContain('祖母／奶奶');
    // People named by the question follow the standing eight, which is why the in-laws are the
    // last two.
    expect(names('婆家', woman).slice(-2)).toEqual(['公公', '婆婆']);
  });

  // 公婆 in the question brings in both parents-in-law, and for a man they must come out as 岳父 and
  // 岳母. Palace formulas in brackets are cut out before the check for a wife's wording.
  test('a man hears of his wife’s parents, a minor of neither partner nor children', () => {
    const told = JSON.stringify(ask('和岳父岳母、公婆关系怎么样').rows);
    expect(told).toContain('岳母');
    expect(told.replaceAll(/（<[^）]*）/g, '')).not.toMatch(/婆媳|婆家|婆婆/);
    const child = ZW.chartFromSolar({
      y: new Date().getFullYear() - 10,
      m: 3,
      d: 8,
      hourZhi: 1,
      gender: 'm',
    });
    expect(names('家里人', child)).toEqual('父亲 母亲 兄弟姐妹 领导 同事 朋友'.split(' '));
  });
});

test('closeness counts what stays with somebody, not what passes between the two', () => {
  // Born of 庚: 太阳 太阴 武曲 天同.
  const close = rowOf('朋友', ask('', only({ 武曲: '交友', 太阴: '交友' })));
  expect(close).toMatchObject({ level: '多', boost: true, help: '能替你拿主意、递门路' });
  // The boss is read on 父母, with a word from 官禄: what birth laid there is no tie to him.
  const boss = only({ 太阳: '官禄' });
  // 太阳 is one of the birth stars and sits in 官禄, the boss's second palace; that alone gives
  // neither `boost` nor `help`.
  expect(rowOf('领导', ask('', boss))).toMatchObject({ boost: false, help: '' });
  // 戊 of both palaces: what I give passes by, what stays in the palace counts.
  const giving = rowOf('妻子', ask('', only({ 贪狼: '夫妻', 天同: '财帛' })));
  expect(giving).toMatchObject({ level: '中', boost: false });
});

describe('years', () => {
  // Counted from 2026: 大后年 is 2026 + 3 = 2029. 近三年 starts with the current year, 前两年 ends before
  // it, and a year that is denied, as in 不是今年, is not picked.
  test.each([
    ['2027年，不是今年', [2027], '2027 年'],
    ['大后年', [2029], '大后年'],
    ['大前年', [2023], '大前年'],
    ['前年', [2024], '前年'],
    ['近三年，还有明年', [2026, 2027, 2028], '这 3 年'],
    ['前两年', [2024, 2025], '前 2 年'],
    ['未来几年', [2026, 2027, 2028], '这 3 年'],
    ['过年', [2026, 2027, 2028], '这 3 年'],
    ['最近', [2026], '今年'],
  ])('%s', (q, years, word) => expect(pickYear(q, 2026)).toMatchObject({ years, word }));
  test.each(['过去三年', '一直', ''])('none in “%s”', (q) => expect(pickYear(q, 2026)).toBeNull());

  // 丙, of 2026: 天同 天机 文昌 廉贞.
  const chart = withStars({ 天同: '夫妻', 天机: '兄弟', 文昌: '福德', 廉贞: '疾厄' });
  // 廉贞化忌 in 疾厄 stands opposite 父母 and so reaches the father. 天机化权 in 兄弟 stands opposite 交友 in the
  // same way, yet the friend gets no tag: from across, 忌 tells and 权 does not.
  test('a year touches the people whose palaces it reaches, or presses from across', () => {
    const reading = ask('今年和家人关系', chart);
    expect(rowOf('妻子', reading)).toMatchObject({ ytag: '今年 禄权科', ysort: 's' });
    expect(rowOf('父亲', reading)?.line).toMatch(/今年忌压到这一位身上。$/);
    expect(rowOf('朋友', reading)).not.toHaveProperty('ytag');
    expect(reading).toMatchObject({ mode: 'year', year: 2026, modeTxt: '流年 · 2026 丙午' });
    // The text runs from 天机 straight to 廉贞; 文昌化科 in 福德 is left out between them.
    expect(reading.head).toContain('天同化禄入夫妻宫、天机化权入兄弟宫、廉贞化忌入疾厄宫');
  });

  test('several years are told by their numbers', () => {
    const line = rowOf('妻子', ask('近三年和老婆', chart))?.line ?? '';
    // 天同 in 夫妻 turns 禄 in 2026 and 权 in 2027. 2028 brings nothing there, so its number is missing.
    expect(line).toContain('这三年里 2026、2027 禄权科落到这一位身上。');
  });
});

test('an hour needs its year, month and day', () => {
  // `lsHour: 0` is a real hour here, so the missing day alone must make the result null.
  const at = (lrDay: number | null) =>
    kin(
      CHART,
      { liunianYear: 2026, anchor: { 本: 2, 大: null, 流: null } },
      {
        lyMonth: 1,
        lrDay,
        lsHour: 0,
      },
    ).hour;
  expect(at(null)).toBeNull();
  expect(at(5)?.rows).toHaveLength(8);
});
