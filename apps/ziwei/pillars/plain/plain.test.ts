/*
 * Checks the plain-language verdicts through the published ZWPLAIN object, in the order in which
 * they are built: the signal of the transformations, its telling by the person's strength, then
 * the cards of a year and of a decade. The signal cases move single stars within a fixed chart so
 * that one landing can be weighed at a time. The later cases use a real pair of charts and mostly
 * assert order, grouping and age limits rather than wording.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWBZ } from '../bazi-fusion/index.ts';
import { ZWPLAIN } from './index.ts';
import type { Topic, TopicKey } from './topics.ts';

const MAN = ZWBZ.chart({ y: 1990, m: 6, d: 9, hh: 8, gender: 'm' });
const topic = (key: TopicKey): Topic => {
  const row = ZWPLAIN.TOPICS.find(({ k }) => k === key);
  // Fails at once with the key's name, and lets the helper return a Topic that can't be undefined.
  if (!row) throw new Error(key);
  return row;
};

describe('whether something happens', () => {
  // 丙 moves 天同 天机 文昌 廉贞.
  const away = { 天同: '兄弟', 天机: '兄弟', 文昌: '兄弟', 廉贞: '兄弟' } as const;
  // With the year as the only layer, it is also the last one and counts in full.
  const year = ZWPLAIN.layersOf(CHART, { year: 2026 });
  // All four moving stars are parked in 兄弟, which doesn't touch 财帛, and a case then overrides the
  // one it is about.
  const wealth = (moves: Parameters<typeof withStars>[0]) =>
    ZWPLAIN.zwSignal(withStars({ ...away, ...moves }), year, topic('财运'));

  // The weights are 2 for 禄, 1.5 for 权, 1 for 科 and −2 for 忌. A trine gives 0.35 of the size, so 忌
  // yields 0.35 × 2 = 0.7; the opposite palace takes 0.6 of it, so 权 yields −0.6 × 1.5 = −0.9.
  test.each([
    ['arriving counts in full', { 天同: '财帛' }, 2, '流年 禄→天同 入财帛'],
    ['a 忌 in the trine still helps', { 廉贞: '命宫' }, 0.7, '流年 忌→廉贞 照财帛'],
    ['from the opposite palace all of them hurt', { 天机: '福德' }, -0.9, '流年 权→天机 冲财帛'],
    ['elsewhere nothing happens', {}, 0, ''],
  ] as const)('%s', (_, moves, score, text) => {
    expect(wealth(moves)).toMatchObject({ score, text });
  });

  test('the second palace adds 0.6 of a layer at most', () => {
    const both = withStars({ ...away, 天同: '财帛', 天机: '财帛', 文昌: '福德', 廉贞: '福德' });
    const { hits } = ZWPLAIN.zwSignal(both, year, topic('开店'));
    const second = hits.filter(({ target }) => target === '财帛').map(({ v }) => v);
    // 禄 would give 2 × 0.4 = 0.8 and is cut to 0.6, which leaves 0 for 权. The cap is on the
    // running sum: 科 takes it to 0.36 and 忌 to −0.12, both within bounds, so these two count
    // uncut.
    expect(second).toEqual([0.6, 0, -0.24, -0.48]);
  });

  test('a month stands below its year, and nowhere without one', () => {
    const kinds = (choice: Parameters<typeof ZWPLAIN.layersOf>[1]) =>
      ZWPLAIN.layersOf(CHART, choice).map(({ kind }) => kind);
    expect(kinds({ age: 37, year: 2026, month: 3 })).toEqual(['dx', 'ln', 'yue']);
    expect(kinds({ age: 37, month: 3 })).toEqual(['dx']);
    // At 1 the first decade of the chart hasn't begun, so there is no layer at all.
    expect(kinds({ age: 1 })).toEqual([]);
  });
});

describe('how it is told', () => {
  const variant = (score: number, tone: 'strong' | 'weak' | 'mid') =>
    ZWPLAIN.verdict(topic('财运'), { score }, { tone }).variant;

  test('a topic moves from 1.5 on', () => {
    // The threshold itself already counts as movement, in both directions. Below it the person's
    // strength is irrelevant.
    expect([1.4, 1.5, -1.4, -1.5].map((score) => variant(score, 'strong'))).toEqual([
      'flat',
      'strong',
      'flat',
      'block',
    ]);
    expect([variant(2, 'weak'), variant(2, 'mid')]).toEqual(['weak', 'none']);
  });

  test.each([
    ['the year decides where it speaks', 2, '钱跟着流年走；其他', 'weak'],
    ['a placeholder says nothing', 2, '未明确', 'strong'],
    ['a block stays', -2, '钱跟着流年走', 'block'],
  ])('%s', (_, score, event, told) => {
    // The year's tone is bad while the person's is strong, so "weak" can only come from the year.
    // A placeholder event leaves the plain verdict standing, and a blocked topic isn't reopened by
    // the year.
    const year = { tone: 'bad', events: { 财运: event } } as const;
    const verdict = ZWPLAIN.verdictFused(topic('财运'), { score }, { tone: 'strong' }, year, { age: 30 });
    expect(verdict.variant).toBe(told);
    // Only the first clause is told, and 流年 is put into everyday words.
    if (told === 'weak') expect(verdict).toMatchObject({ liuText: '钱跟着往后这段走', liuTone: 'bad' });
  });
});

describe('the cards of a year', () => {
  const keys = (age: number | null) =>
    ZWPLAIN.plainAll(CHART, MAN, { age, year: 2026 }).cards.map(({ k }) => k);

  test('no topic comes before or after its time', () => {
    // At 10 just the topics with a minimum of 0, 3 or 6 are open; 学业 and 福德 begin at 12.
    expect(keys(10)).toEqual(['自身', '考运', '健康', '父母', '双亲', '朋友']);
    expect(keys(31)).not.toContain('学业');
    expect(keys(56)).toEqual(expect.not.arrayContaining(['考运', '子女']));
    // An unknown age closes no topic, so the full list appears.
    expect(keys(null)).toHaveLength(16);
  });

  test('all stand in one group, the three strongest in front', () => {
    const { cards, focus, rest, core, flat, meta } = ZWPLAIN.plainAll(CHART, MAN, {
      age: 37,
      year: 2026,
      gender: 'm',
    });
    // No card may drop out of the groups, and no group may hold a card that isn't in the list.
    expect(new Set([...focus, ...rest, ...core, ...flat])).toEqual(new Set(cards));
    expect(focus.length).toBeLessThanOrEqual(3);
    expect(meta.liu).toMatchObject({ ganzhi: '丙午', hasRule: true });
    expect(cards[0]?.evidence.liu).toMatch(/^丙午 年 · 日主/);
  });

  test('without a time nothing moves', () => {
    const { cards, meta } = ZWPLAIN.plainAll(CHART, MAN);
    expect(meta).toMatchObject({ main: null, liu: null });
    // The three fields are joined per card, so a set of one string shows that all cards agree in
    // all three.
    expect(new Set(cards.map(({ variant, evidence }) => variant + evidence.zw + evidence.liu))).toEqual(
      new Set(['flat未选年龄/年份未选年份']),
    );
  });
});

describe('the cards of a decade', () => {
  // Empty useful gods make the ten-god topics neutral. Health ignores those and looks at the
  // strength, which is why the level has to be changed as well.
  const balanced = {
    ...MAN,
    wang: { ...MAN.wang, level: '中和' as const },
    xiyong: { ...MAN.xiyong, xiyong: [] },
  };

  test('the useful gods that it brings decide, and the strong cards come first', () => {
    const decade = ZWPLAIN.plainDayun(null, MAN, { age: 37 });
    const variants = decade?.cards.map(({ variant }) => variant) ?? [];
    const rank = ['strong', 'none', 'weak'];
    expect(variants).toEqual(variants.toSorted((a, b) => rank.indexOf(a) - rank.indexOf(b)));
    // More than one variant must occur, or the check of the order above would prove nothing.
    expect(new Set(variants).size).toBeGreaterThan(1);
    expect(decade?.cards.filter(({ title, reason }) => /今年|这个阶段/.test(title + reason))).toEqual([]);

    const even = ZWPLAIN.plainDayun(null, balanced, { age: 37 });
    expect(new Set(even?.cards.map((card) => card.variant))).toEqual(new Set(['none']));
  });

  test('before the first one there are none', () => {
    expect(ZWPLAIN.plainDayun(null, MAN)).toBeNull();
    // The start is moved to 9 so that 8 surely lies before the first decade.
    const late = { ...MAN, dayun: { ...MAN.dayun, startAge: 9 } };
    expect(ZWPLAIN.plainDayun(null, late, { age: 8 })).toMatchObject({ started: false, cards: [] });
  });
});
