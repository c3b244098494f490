/*
 * Checks the sentences and lookups published as ZWPX against exact wording. The cases go from
 * single palace sentences through the renaming of palaces under a base or a layer to flights
 * between people and the question views. Most charts come from withStars, which puts named stars
 * into named palaces, so that a case controls which transformations land. The stems noted beside
 * the cases belong to the natal palaces and stay the same in every layer.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import type { LayerOption, PalaceName } from '../../core/types.ts';
import { ZWPX } from './index.ts';

describe('palace sentences', () => {
  // 红鸾 yields no temperament, so the tail loses its first character, the comma. In 官禄 the star 巨门
  // adds an event and 天同 does not, because only the first is listed as hard. The last two rows
  // have an unknown palace and an unknown state, and both give an empty string.
  test.each([
    ['父母', '紫微', '禄', '父亲讲尊贵、重面子、爱被捧，也多疑孤高，肯出钱出力，给得动'],
    ['父母', '红鸾', '禄', '父亲肯出钱出力，给得动'],
    ['子女', '七杀', '忌入', '为孩子操心，钱和心都贴进去'],
    ['双亲', '紫微', '权', '父母之间都要作主，谁也不服谁'],
    ['官禄', '天同', '忌冲', '被挑毛病，位置坐不稳'],
    ['官禄', '巨门', '忌冲', '被挑毛病，位置坐不稳，出在说明汇报、话里的误会上'],
    ['疾厄', '天府', '忌入', '不利索，小病拖着变慢性的，出在脾胃、消化、吸收上'],
    ['疾厄', '天梁', '忌入', '不利索，小病拖着变慢性的'],
    ['迁移', '太阳', '权压', ZWPX.PAL_HUA.迁移.权压],
    ['福德', '巨门', '忌冲', ZWPX.PAL_HUA.福德.忌冲],
    ['财', '巨门', '忌冲', ''],
    ['财帛', '巨门', '忌', ''],
  ])('%s %s %s', (palace, star, state, said) => expect(ZWPX.say(palace, star, state)).toBe(said));

  test('two main stars in one palace', () => {
    // The key is sorted before the lookup, so 七杀 comes before 紫微 however the chart lists them.
    // Three main stars in 兄弟 make a key of three names, which has no sentence.
    const chart = withStars({ 紫微: '命宫', 七杀: '命宫', 天府: '兄弟', 天机: '兄弟', 太阳: '兄弟' });
    expect(ZWPX.comboOf(chart, '命宫')).toEqual({ name: '七杀、紫微', say: ZWPX.COMBO_SAY['七杀+紫微'] });
    expect(ZWPX.comboOf(chart, '兄弟')).toBeNull();
    expect(ZWPX.comboOf(null, '命宫')).toBeNull();
  });
});

/**
 * Branch 11 is 亥, where the natal 子女 lies, so each role of this decade sits three places on from
 * its natal palace.
 */
const DECADE: LayerOption = { layer: 'dx', dxBranch: 11 };

describe('rotation by name', () => {
  test('what a palace is called elsewhere, kin first', () => {
    // The number is the sum of both weights: 兄弟之夫妻 is 4 + 5 = 9, and 命宫之子女 is 2 + 4 - 8 = -2.
    // Equal sums keep the palace order, since the sort is stable.
    expect(ZWPX.aliasesOf('子女').map(({ label, w }) => label + w)).toEqual([
      '兄弟之夫妻9',
      '夫妻之兄弟9',
      '财帛之父母7',
      '父母之财帛7',
      '交友之官禄6',
      '官禄之交友6',
      '疾厄之福德2',
      '福德之疾厄2',
      '迁移之田宅1',
      '田宅之迁移1',
      '命宫之子女-2',
    ]);
    // Names are matched without the suffix 宫, so this one is unknown.
    expect(ZWPX.aliasesOf('夫妻宫')).toEqual([]);
  });

  // The role is counted on from the base: 交友 is 7 and 财帛 is 4, and 11 is 父母. 父母 with 夫妻 is 11 + 2
  // = 13, which wraps to 1, 兄弟. The last row lands on the base itself, which aliasesOf leaves out.
  test.each([
    ['交友', '财帛', '父母 奴之财'],
    ['夫妻', '夫妻', '财帛 夫之夫'],
    ['父母', '夫妻', '兄弟 父之夫'],
    ['交友', '命宫', undefined],
  ] as const)('%s, its %s', (base, role, found) => {
    const pivot = ZWPX.pivotChecked(CHART, base, role);
    expect(pivot ? `${pivot.name} ${pivot.label}` : undefined).toBe(found);
  });

  test('a layer is laid over the natal palaces', () => {
    // The decade at 亥 begins in the natal 子女.
    expect(ZWPX.pivotChecked(CHART, '夫妻', '命宫', DECADE)?.name).toBe('疾厄');
    // With no decade branch the roles rest on the natal palaces, though the result still carries
    // the layer that was asked for.
    expect(ZWPX.pivotPal(CHART, '夫妻', '命宫', { layer: 'dx', dxBranch: null })).toMatchObject({
      name: '夫妻',
      layer: 'dx',
    });
    // 2024 is a 辰 year, branch 4. Palaces run backwards through the branches, so 夫妻, two places
    // on, is at branch 2.
    const year = { layer: 'ln', year: 2024 } as const;
    expect([
      ZWPX.palaceOfLayer(CHART, '命宫', year)?.branch,
      ZWPX.palaceOfLayer(CHART, '夫妻', year)?.branch,
    ]).toEqual([4, 2]);
    expect(ZWPX.palaceOfLayer(CHART, '仆役')).toBeNull();
    expect([ZWPX.oppositeOf('疾厄'), ZWPX.oppositeOf('仆役')]).toEqual(['父母', '']);
  });

  test('self-transformations, 忌 before the others, by the role in the layer', () => {
    // 命宫 is 戊: 贪狼 takes 禄 and 天机 takes 忌.
    const chart = withStars({ 贪狼: '命宫', 天机: '命宫' });
    expect(ZWPX.selfHuaOf(chart).命宫).toEqual({ type: '忌', star: '天机' });
    // The natal 命宫 is the 田宅 of the decade that begins in 子女.
    expect(ZWPX.selfHuaOf(chart, DECADE).田宅).toEqual({ type: '忌', star: '天机' });
  });
});

describe('flights between people', () => {
  // Undefined when the pair has nothing to say, so a lost sentence shows up as a mismatch with the
  // expected text.
  const says = (moves: Record<string, PalaceName>, a: PalaceName, b: PalaceName, opt?: LayerOption) =>
    ZWPX.allPairs(withStars(moves), opt).find(({ pair }) => pair.a === a && pair.b === b);

  // The stars sent to 田宅 are kept out of the target. In the first row 太阴 must not stand in 疾厄,
  // whose stem 乙 would turn it into 忌 and add the letting-go ending.
  test.each([
    // 兄弟 is 己: 武曲禄 贪狼权 天梁科 文曲忌.
    [
      '忌 also reaches the opposite palace',
      { 文曲: '疾厄', 武曲: '田宅', 贪狼: '田宅', 天梁: '田宅', 天机: '田宅', 太阴: '田宅' },
      '兄弟',
      '疾厄',
      '母亲放不下你，会担心；同时冲到父亲这边，母亲和你的父亲容易吵（忌文曲）',
    ],
    // 父母 is 己 as well.
    [
      'a clash with a matter is not told, 禄 never clashes',
      { 文曲: '命宫', 武曲: '命宫', 贪狼: '田宅', 天梁: '田宅', 天机: '田宅' },
      '父母',
      '命宫',
      '父亲对你舍得（禄武曲）；父亲放不下你，会担心（忌文曲）',
    ],
    // 夫妻 is 戊: 贪狼禄 太阴权 右弼科 天机忌; 财帛 is 丙 and turns 廉贞 into 忌.
    [
      'how the partner treats you',
      { 天机: '财帛', 太阴: '田宅', 贪狼: '田宅', 右弼: '田宅', 廉贞: '田宅' },
      '夫妻',
      '财帛',
      '另一半拿走你的钱，同时粘着你、天天找你（忌天机）',
    ],
  ] as const)('%s', (_, moves, a, b, said) => expect(says(moves, a, b)?.sayAB).toBe(said));

  test('a decade names its own palaces, a month leaves them out of the formula', () => {
    // The decade's 命宫 is the natal 子女, 丁, its 夫妻 the natal 疾厄, 乙, which turns 太阴 into 忌.
    const moves = { 太阴: '疾厄', 天同: '田宅', 天机: '田宅', 巨门: '田宅' } as const;
    expect(says(moves, '命宫', '夫妻', DECADE)?.sayAB).toBe(
      '大运命宫对大运夫妻宫舍得（大运命宫化禄入大运夫妻宫·太阴）' +
        '。但大运夫妻宫根本不听（大运夫妻宫自化忌，代表散掉），两个人容易吵起来',
    );
    // The name begins with 流月, which the long formula does not accept, so the short one appears.
    // The pattern leaves the end open because the letting-go sentence follows.
    expect(says(moves, '命宫', '夫妻', { layer: 'ly', monthBranch: 11 })?.sayAB).toMatch(
      /^流月命宫对流月夫妻宫舍得（禄太阴）。/,
    );
  });

  test('at most two flights; a target that lets go is named once, as it was called', () => {
    // 命宫 is 戊 and turns 天机 into 忌.
    const flights = ZWPX.flyBetween(withStars({ 贪狼: '命宫', 太阴: '命宫', 天机: '命宫' }), '命宫', '命宫');
    // All three are found, but relSay below tells two. The ending still appears, because selfJi is
    // set on the 禄 and 权 flights as well.
    expect(flights.map(({ type }) => type)).toEqual(['禄', '权', '忌']);
    expect(ZWPX.relSay('另一半', '财帛', flights, { short: true })).toBe(
      '另一半对钱舍得；另一半管着钱，想掌权。但财帛不听（自化忌，散掉），两个人容易吵',
    );
    expect(ZWPX.relSay('另一半', '你', [])).toBe('');
  });

  test('letting go is told while it lasts', () => {
    // The first flight is the 禄 of 贪狼. Its selfJi comes from 天机 in the same palace, and clearing
    // that field alone removes the ending.
    const [flight] = ZWPX.flyBetween(withStars({ 贪狼: '命宫', 天机: '命宫' }), '命宫', '命宫');
    if (!flight) throw new Error('no flight');
    const plain = '孩子对你舍得。但你不听（自化忌，散掉），两个人容易吵';
    expect(ZWPX.relSay('孩子', '你', [flight], { short: true })).toBe(plain);
    const calm = { ...flight, selfJi: null };
    expect(ZWPX.relSay('孩子', '你', [calm], { short: true })).toBe('孩子对你舍得');
  });
});

describe('question views', () => {
  test('each question has its palace, and senders are named from its base', () => {
    const views = ZWPX.questionViews(withStars({ 天机: '父母', 贪狼: '父母' }));
    expect(views.map(({ pal, label }) => `${pal} ${label}`)).toEqual([
      '父母 奴之财',
      '子女 奴之官',
      '财帛 夫之夫',
      '疾厄 子之夫',
      '兄弟 父之夫',
    ]);
    // 父母 receives from 命宫, which is 戊. Seen from 交友 the sender is 0 - 7, wrapped to 5, 疾厄, hence
    // 奴之疾.
    const fromLife = views[0]?.hua.filter(({ from }) => from === '命宫');
    expect(fromLife?.map(({ say, plain }) => `${say} ${plain}`)).toEqual([
      '奴之疾化禄「贪狼」入奴之财 合伙耗你的精力：在合伙赚到的钱上肯给，往好处带',
      '奴之疾化权「太阴」入奴之财 合伙耗你的精力：在合伙赚到的钱上要管，想掌控',
      '奴之疾化忌「天机」入奴之财 合伙耗你的精力：放不下合伙赚到的钱，为这件事扯不清',
    ]);
  });

  test('in a year the natal palaces change and the labels stay', () => {
    const [money] = ZWPX.questionViews(CHART, { layer: 'ln', year: 2024 });
    expect(money).toMatchObject({
      label: '奴之财',
      layerWord: '流年',
      note: '以交友宫立太极，看「合伙能不能赚到钱」这件事落在这一层哪一宫',
    });
    // 交友 and its 财帛 add up to the role 父母, so the year's 父母 must be the same natal palace.
    expect(money?.pal).toBe(ZWPX.palaceOfLayer(CHART, '父母', { layer: 'ln', year: 2024 })?.name);
    expect([ZWPX.roleUnderBase('交友', '交友'), ZWPX.roleUnderBase('夫妻宫', '交友')]).toEqual([
      '奴',
      '夫妻宫',
    ]);
  });
});
