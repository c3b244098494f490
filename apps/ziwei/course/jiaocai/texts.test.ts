/*
 * Guards the course's texts as data: how many entries each table has, which stars have an entry
 * for a shared palace, and whether the wording fits a sentence about a person. Readings quote
 * these texts directly, so an edit to a text can fail here though no code has changed.
 */
import { expect, test } from 'vitest';
import { ZWJC } from './index.ts';

const { STAR, SIHUA } = ZWJC;
const combos = STAR.stars.flatMap((star) => star.combos.map((combo) => ({ star, combo })));

/**
 * The name has to be looked at too, since an entry for an opposite palace can also list two stars.
 */
const isPair = (name: string, stars: readonly string[]) => !/独坐|对宫/.test(name) && stars.length === 2;

test('the tables are whole', () => {
  expect(STAR.stars.map(({ combos, quotes }) => [combos.length, quotes.length])).toEqual(
    ZWJC.ORDER.map((name) => [6, ['武曲', '天同', '天梁', '七杀'].includes(name) ? 3 : 4]),
  );
  const counts = Object.fromEntries(
    SIHUA.categories.map(({ cat, subs }) => [cat, subs.map((lecture) => lecture.formulas.length)]),
  );
  // A partial match, so categories not named here may exist with other counts.
  expect(counts).toMatchObject({ 基础观念: [21], 事业: [14, 15, 14], 矛盾公式: [8], 实务: [6] });
  const graded = ['基础观念', '事业', '矛盾公式', '实务'].flatMap(ZWJC.formulasByCat);
  const grades = (['吉', '凶', '象'] as const).map((w) => graded.filter((f) => f.w === w).length);
  // The grades add up to 78, as do the counts above (21 + 43 + 8 + 6), so no formula in these
  // categories is without a grade.
  expect(grades).toEqual([6, 25, 47]);
});

test('each star has an entry for those who share its palace, but for the few that say it elsewhere', () => {
  const mates = STAR.stars.map(({ name, combos }) => {
    const pairs = combos.filter((combo) => isPair(combo.name, combo.stars));
    // Joined in the order of the entries, so reordering a star's combinations changes the string
    // expected below.
    return [name, pairs.flatMap(({ stars }) => stars.filter((star) => star !== name)).join('')];
  });
  expect(Object.fromEntries(mates)).toEqual({
    紫微: '七杀破军贪狼天府天相',
    天机: '巨门太阴天梁',
    太阳: '天梁巨门太阴',
    武曲: '天府贪狼七杀破军天相',
    天同: '太阴天梁巨门',
    廉贞: '天府七杀破军天相贪狼',
    天府: '廉贞武曲紫微',
    太阴: '天同太阳天机',
    贪狼: '武曲廉贞',
    巨门: '太阳天机天同',
    天相: '武曲紫微廉贞',
    天梁: '',
    七杀: '紫微',
    破军: '',
  });
});

/** What the plain summary drops from a pair's first point. */
const NOT_OF_A_PERSON =
  /与[^，。]*不同|比[^，。]{0,8}强|不如|不像|独坐|同宫|对宫|古称|教材|公式|宫位|课堂|符号|在[子丑寅卯辰巳午未申酉戌亥]宫|[弟妻女帛厄移友禄宅德母]宫|武贪|廉府|生年|化[禄权科忌]|本命|大运|流年|命[禄权科忌]|入[官夫子]|老公|老婆|另一半|配偶|[结离]婚|吵|对象|公务员|适合当|员工|主管|老板|买房|置产|理财|守财|好惹|本人|都有可能|底色|这一位|[男女]命|把.{0,8}带到/;

test('what readings take up speaks of the person, to anybody', () => {
  // The first point is the one tested because the plain summary takes it.
  const points = combos
    .filter(({ combo }) => isPair(combo.name, combo.stars))
    .map(({ combo }) => combo.points[0]);
  expect(points.filter((text) => NOT_OF_A_PERSON.test(text))).toEqual([]);
  // Cut at the first 。 or ；, since later sentences aren't held to the rule on pronouns.
  const shown = STAR.stars.flatMap(({ nature, corrections }) =>
    [...Object.values(nature), corrections].map((text) => text.split(/[。；]/)[0] ?? ''),
  );
  const read = [...points, ...shown];
  // The reader may be the person whom the sentence is about, or anybody else.
  expect(read.filter((text) => /(?<!其)他|她|你/.test(text))).toEqual([]);
});
