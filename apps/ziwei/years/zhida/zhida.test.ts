/*
 * Follows a line of the chart from its names to finished text: bands and acts, one sentence, the
 * rows and verdict of a theme, whole built years, and big events. Most cases start from `line`,
 * which supplies a complete default, and change only the fields that matter to them. The expected
 * sentences are written out, so rewording a table means changing them here as well.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART } from '../../chart/test-charts.ts';
import type { WholeLifeLine } from '../wholelife/index.ts';
import { actName, fromShort, groupOf } from './acts.ts';
import { bandOf } from './bands.ts';
import { daTextOf } from './decade.ts';
import { ZWZD } from './index.ts';
import { listOf } from './inventory.ts';
import { plainOfTopic } from './rows.ts';
import { huaLine, type Told } from './telling.ts';
import { verdictOf } from './verdict.ts';

/**
 * By default a 忌冲 from 命|财 onto 命, without months. `rest` is spread last, so whatever a case
 * passes wins.
 */
const line = (rest: Partial<WholeLifeLine>): WholeLifeLine => ({
  src: '流年命之财（财帛）',
  gan: '',
  type: '忌',
  act: '冲',
  star: '',
  toLayer: '本',
  toRole: '命',
  toName: '本命命宫',
  toRel: '',
  viewLabel: '命之财',
  base: '命',
  rel: '财',
  who: '自己的钱',
  plain: '',
  formula: null,
  months: [],
  key: '',
  ...rest,
});
/**
 * Sets just the five fields that choose a sentence; `who` keeps its default.
 */
const told = (
  base: Told['base'],
  rel: Told['rel'],
  type: Told['type'],
  act: Told['act'],
  toRole: Told['toRole'],
) => line({ base, rel, type, act, toRole });

test('ages fall into bands', () => {
  // The ages stand on both sides of each border: 11 and 12, 15 and 16, 17 and 18, 22 and 23.
  const bands = [11, 12, 15, 16, 17, 18, 22, 23].map((age) => bandOf(age).k);
  expect(bands).toEqual(['child', 'junior', 'junior', 'school', 'school', 'youth', 'youth', 'adult']);
});

test('acts have names, and neighbours of one name go together', () => {
  expect([actName('权', '冲'), actName('科', '自化'), actName('禄', '入')]).toEqual([
    '权压',
    '科自化',
    '禄入',
  ]);
  // The last line has the same name as the first two but forms its own group, because the 禄入
  // stands between them.
  const lines = [line({}), line({}), line({ type: '禄', act: '入' }), line({})];
  expect(groupOf(lines).map(({ g, items }) => g + items.length)).toEqual(['忌冲2', '禄入1', '忌冲1']);
  // With viewLabel empty, the short name can only come from `src`: the layer 大限 and the palace in
  // brackets.
  expect(fromShort({ src: '大限命之财（财帛）', viewLabel: '' })).toBe('大限财帛');
});

describe('one line in words', () => {
  // Where a case passes null instead of this band, the adult wording is expected.
  const junior = bandOf(13);
  test.each<[string, string, Told, typeof junior | null, string]>([
    [
      'money comes upon a grown-up',
      '财运',
      told('命', '财', '忌', '冲', '命'),
      null,
      '正财和工作冲你，破财、留不住',
    ],
    ['a partner too', '合伙', told('奴', '财', '忌', '冲', '命'), null, '合伙人跟你翻脸，为钱或做法不同'],
    [
      'trouble reaches on',
      '财运',
      told('命', '财', '忌', '冲', '夫'),
      null,
      '钱留不住，破财或大笔开销，感情上的花销也会多',
    ],
    [
      'but not into its own palace',
      '财运',
      told('命', '财', '忌', '冲', '财'),
      null,
      '钱留不住，破财或大笔开销',
    ],
    ['the body runs off', '健康', told('命', '疾', '忌', '自化', '疾'), null, '身上这点事你想不管，反而拖住'],
    ['a pupil', '财运', told('命', '财', '忌', '冲', '命'), junior, '零花钱到手就花光'],
    [
      'a pupil, in general words',
      '学业',
      told('命', '官', '忌', '冲', '兄'),
      junior,
      '读书、考试跟同学闹得不愉快',
    ],
    ['a pupil lets go', '财运', told('命', '财', '禄', '自化', '财'), junior, '自己想放开，不较劲'],
    [
      'a student shares the words of pupils',
      '学业',
      told('命', '官', '忌', '冲', '夫'),
      null,
      '读书的事跟家里拧着',
    ],
    [
      'trouble with money is no income',
      '福德',
      told('奴', '财', '忌', '入', '财'),
      null,
      '合伙赚的钱自己缠着自己，放不下',
    ],
  ])('%s', (_, topic, said, band, sentence) => expect(huaLine(topic, said, band)).toBe(sentence));
});

describe('a theme of a year', () => {
  // Both `struck` and `onYou` are 忌冲; they differ in where they land and in their month, which
  // shows which of them a row was made from.
  const struck = line({ toRole: '官', toName: '流年官禄', months: [{ m: 1, name: '正月', why: '' }] });
  const onYou = line({ months: [{ m: 2, name: '二月', why: '' }] });
  const gain = line({ type: '禄', act: '入', toRole: '田', toName: '本命田宅' });

  test('has its heaviest burden and one gain, each with its own months', () => {
    const rows = ZWZD.topicRows('财运', [struck, onYou, gain], null);
    // Of the two burdens only the one on 命 is kept, hence 二月 and not 正月. The gain has no months,
    // so its entry is the tone alone.
    expect(rows.map(({ tone, months }) => [tone, ...months])).toEqual([['neg', '二月'], ['pos']]);
    // A 权入 counts as a gain, and the band may be left out.
    expect(ZWZD.topicRows('财运', [line({ type: '权', act: '入' })])).toMatchObject([{ tone: 'pos' }]);
  });

  // The same line gives two texts: the row has the replacement from SOFTEN, while plainOfTopic
  // keeps the sentence of the action table.
  test('is told in other words by its rows', () => {
    const kind = line({ base: '命', rel: '夫', type: '禄', act: '入', toRole: '官' });
    expect(ZWZD.topicRows('夫妻感情', [kind])[0]?.say).toBe('另一半主动对你好，关系转好');
    expect(plainOfTopic('夫妻感情', [kind])).toBe('另一半主动对你好，关系往好处走');
  });

  test('lists its landings, the gains apart', () => {
    // Landings of one source and act share a single opening, and the gain follows after ；只有.
    expect(listOf([onYou, struck, gain])).toBe('流年财帛忌冲本命命宫、又忌冲流年官禄；只有禄入本命田宅');
  });

  test('sums up in up to three lines', () => {
    const decade = line({ type: '禄', act: '入', plain: '十年压到今年：钱进来' });
    // The pattern leaves the gain's sentence open but fixes the joining 。另一面， and the closing
    // stop.
    expect(verdictOf({ lines: [onYou, gain] }, '财运', [decade]).split('\n')).toEqual([
      expect.stringMatching(/^正财和工作冲你，破财、留不住。另一面，.+。$/),
      '流年财帛忌冲本命命宫；只有禄入本命田宅。',
      '十年的底子还在帮：钱进来；今年的进项比平常年份顺。',
    ]);
    // For a 忌 the decade's own words, 被推开 and 耗损 among them, must not come through.
    expect(daTextOf('财运', [{ type: '忌', plain: '十年压到今年：钱冲到财帛，被推开、有耗损' }])).toBe(
      '今年的钱洞比平常年份大。',
    );
  });
});

test('a decade on a year says who feels it', () => {
  expect(ZWZD.daPlain(line({ who: '钱', toRole: '官' }))).toBe('钱那边出状况，工作跟着受影响');
});

describe('a year', () => {
  test('answers every theme of its age, the quiet ones too', () => {
    const adult = ZWZD.build(CHART, { year: 2024 });
    expect(adult).toMatchObject({ age: 35, ganzhi: '甲辰', band: 'adult', bandNote: '', hasAny: true });
    expect(adult?.topics).toHaveLength(9);
    // In the birth year the themes are still returned, each marked quiet and without lines,
    // instead of being left out.
    const unborn = ZWZD.build(CHART, { year: 1990, age: 1 });
    expect(unborn).toMatchObject({ ganzhi: '', dxName: '' });
    expect(unborn?.topics.every(({ quiet, lines }) => quiet && lines.length === 0)).toBe(true);
    expect(ZWZD.build(null)).toBeNull();
  });

  test('tells pupils nothing of posts and weddings, and children nothing at all of what a decade does', () => {
    const lives = [1962, 1985, 1990].map((y) =>
      ZW.chartFromSolar({ y, m: 3, d: 2, hourZhi: 1, gender: 'f' }),
    );
    // Three lives of twelve years each, from the fifth year after the lunar birth year: nominal
    // ages 6 to 17, which end just before the youth band.
    const years = lives.flatMap((chart) =>
      Array.from({ length: 12 }, (_, i) => ZWZD.build(chart, { year: chart.input.lunarYear + 5 + i })),
    );
    for (const year of years) {
      const heads = year?.head.map(({ n, say }) => n + say) ?? [];
      if (year?.band === 'child') expect(heads).toEqual([]);
      expect(heads.filter((text) => /结婚|加薪|投资|工作|买房/.test(text))).toEqual([]);
    }
  });

  test('rests on the natal chart, trouble first', () => {
    const grades =
      ZWZD.build(CHART, { year: 2024 })?.topics.map(({ base }) => base.map(({ w }) => w).join('')) ?? [];
    // Each theme's marks are joined into one string. The first pattern allows two marks at most,
    // the second refuses a milder mark before a graver one: 凶吉 passes, 吉凶 does not.
    expect(grades.filter((w) => !/^(凶|象|吉)?(凶|象|吉)?$/.test(w) || /[象吉]凶|吉象/.test(w))).toEqual([]);
    // Makes sure that at least one 凶 occurs, since the check above would also pass on empty
    // strings.
    expect(grades.join('')).toContain('凶');
  });
});

// The third column is the index of the telling: 0 and 1 have openings of their own, and 5 comes
// round to the sentence of 2.
test.each([
  ['the first time', 0, '忌', /^你会有投资失败/],
  ['from another side', 1, '忌', /^工作上的钱路被堵/],
  ['then in turn', 2, '忌', /^钱进来又走掉/],
  ['and from the start again', 5, '忌', /^钱进来又走掉/],
] as const)('a big event, %s', (_, idx, type, said) => {
  expect(ZWZD.bigEventSay('财运', line({ type }), idx)).toMatch(said);
});

test('an event needs a line, a topic and something that happens', () => {
  expect(ZWZD.bigEventSay('财运', null)).toBe('');
  // Every plain object inherits a property called `constructor`, so a bare index into the table
  // would find something; the lookup must count own entries only.
  expect(ZWZD.bigEventSay('constructor', line({}))).toBe('');
  expect(ZWZD.bigEventSay('财运', line({ type: '禄', act: '自化' }), 1)).toBe('');
  // Checks two things at once: 夫妻感情 shares the events of 感情, and index 4 arrives at the same
  // sentence as no index.
  expect(ZWZD.bigEventSay('夫妻感情', line({}), 4)).toBe(ZWZD.bigEventSay('感情', line({})));
});
