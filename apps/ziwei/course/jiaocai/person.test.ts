/*
 * Pins down the sentence that describes a person by a main star, from the clipping of a single
 * clause to finished texts at each depth. The chart matters to that sentence in two ways, through
 * the gender and through the main stars of the life palace, so the cases vary just these on copies
 * of one fixture. The last test turns to the formula search and the lookup by category.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWJC } from './index.ts';
import { clipSay } from './person.ts';

const { starPerson } = ZWJC;
const WOMAN = { ...CHART, input: { ...CHART.input, gender: 'f' as const } };

// In the second row the cut at 3 leaves 甲乙，, whose comma goes before the … is added.
test.each([
  ['a first clause within the limit stays whole, without its stop', '甲乙，丙丁。戊己', 6, '甲乙，丙丁'],
  ['a longer one is cut, and not at a comma', '甲乙，丙丁。', 3, '甲乙…'],
  ['a clause keeps its semicolon', '甲乙；丙丁', 10, '甲乙；'],
])('clipping: %s', (_, text, limit, clipped) => expect(clipSay(text, limit)).toBe(clipped));

describe('the sentence on a star', () => {
  test('a name that is no main star has none', () => {
    // 左辅 is a star but not a main one; 'constructor' would find an inherited member if the lookup
    // table had a prototype.
    for (const name of ['左辅', '', 'constructor'])
      expect(starPerson(name, CHART, { level: 'deep' })).toBe('');
  });

  test('太阴 speaks of men and women apart, and of nothing else', () => {
    const short = (chart?: typeof CHART) => starPerson('太阴', chart, { level: 'short' });
    expect(short(CHART)).toContain('斯文、顾家');
    expect(short(WOMAN)).toContain('外柔内刚');
    // Without a chart there is no gender, and whatever isn't 'm' takes the woman's text.
    expect(short()).toBe(short(WOMAN));
    const together = withStars({ 太阴: '命宫', 天同: '命宫' });
    // 天同 shares the palace, yet 太阴 returns before the clause on company is reached.
    expect(starPerson('太阴', together, { level: 'deep', plain: true })).toBe(`太阴这颗星，${short(CHART)}`);
  });

  test('grows with its level', () => {
    expect(starPerson('紫微', CHART, { level: 'short' })).toBe('讲尊贵、重面子、爱被捧，也多疑孤高');
    expect(starPerson('紫微')).toBe(
      '紫微，爱体面、有主见、要人信服、肯担大事、难处不愿给人看；' +
        '爱面子常被当成架子大，其实是怕辜负了别人的看重，话总要想周全了才说，宁可自己多担着一些',
    );
    expect(starPerson('紫微', null, { plain: true, subject: false })).toBe(
      starPerson('紫微', null, { level: 'short' }),
    );
  });

  test('a star in the life palace tells how it gets on there, if its own entries know the other', () => {
    const alone = withStars({ 天机: '父母', 太阴: '父母', 天同: '父母', 太阳: '父母', 巨门: '父母' });
    const names = alone.palaces[0].stars.filter(({ type }) => type === 'main').map(({ name }) => name);
    // The life palace has to be emptied first: an entry matches only if it has as many stars as
    // the palace has main stars, so a third one would silence the clause.
    const away = Object.fromEntries(names.map((name) => [name, '父母' as const]));
    const pair = withStars({ ...away, 武曲: '命宫', 七杀: '命宫' }, alone);
    expect(starPerson('武曲', pair, { level: 'deep' })).toContain('；和七杀同宫，刚强利落，');
    // 七杀 has a pair entry for 紫微 alone, so its side of the same palace stays silent.
    expect(starPerson('七杀', pair, { level: 'deep' })).not.toContain('同宫');
    expect(starPerson('武曲', CHART, { level: 'deep' })).not.toContain('同宫');
  });

  test('every sentence ends cleanly and no two marks stand together', () => {
    // Two depths, each with and without plain words, make four sentences a star.
    const options = (['mid', 'deep'] as const).flatMap((level) => [{ level }, { level, plain: true }]);
    const said = ZWJC.ORDER.flatMap((star) => options.map((option) => starPerson(star, CHART, option)));
    expect(said.filter((text) => /[；：，。]$|[；，。：][；，。：]/.test(text))).toEqual([]);
  });
});

test('the formula reference is searched in its own words alone', () => {
  const found = ZWJC.search(' 离婚 ');
  expect(found.map(({ cat, sub }) => [cat, sub])).toEqual([['感情', '第33集·感情篇（相处与聚散）']]);
  // The label 第33集 stands in the match found above, but labels aren't searched; a blank keyword
  // finds nothing rather than everything.
  for (const keyword of ['', '  ', '第33集']) expect(ZWJC.search(keyword)).toEqual([]);
  expect(ZWJC.formulasByCat('事业')).toHaveLength(43);
  expect(ZWJC.formulasByCat('constructor')).toEqual([]);
});
