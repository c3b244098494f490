/*
 * Runs the birth check on charts built for the purpose and compares its sentences word for word,
 * so a change of wording in the texts shows up here. Most cases move chosen stars with withStars
 * and then read the parents' fields of the result. The wording switch set by setJiaocai is shared
 * by all the tests in the file, so a test that turns it off turns it on again at its end.
 */
import { expect, test } from 'vitest';
import '../../course/jiaocai/index.ts';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { repeated } from '../../core/sentences.fixture.ts';
import { ZWINF } from '../infer.ts';
import { setJiaocai } from '../shared/wording.ts';
import { PAR_JOB, PAR_TRAIT } from './star-texts.ts';

/**
 * Passes no formula result and no law record, so what is tested comes from the chart alone. The
 * throw turns a null into a failure and spares the callers a null check.
 */
const check = (chart = CHART) => {
  const found = ZWINF.birth(chart, null, null);
  if (!found) throw new Error('no check');
  return found;
};

test('the birth year’s 忌 with the father weighs most', () => {
  // Born of 庚: 天同 is 忌.
  const { law, bond, head } = check(withStars({ 天同: '父母' }));
  expect(law?.focus[0]?.t).toBe('生年天同化忌坐父母宫：父亲这一边一生心事重，健康也要留意');
  expect(bond.why[0]).toBe('父宫坐生年天同化忌：父亲这一边心事重，身体上也要留意');
  expect(head).toContain('忌在父母冲疾厄宫');
  expect(law?.rows.map(({ tag }) => tag)).toEqual(['天']);
});

test('an empty palace takes the stars opposite; without any, nothing shows', () => {
  const mains = CHART.palaces.flatMap(({ stars }) => stars.filter(({ type }) => type === 'main'));
  // With every main star moved to 命宫, both 父母 and 疾厄 opposite it stand empty.
  const away = Object.fromEntries(mains.map(({ name }) => [name, '命宫' as const]));
  // The later keys win over the spread, so these two stars alone go to 疾厄, from where the father's
  // palace borrows them.
  const borrowing = check(withStars({ ...away, 紫微: '疾厄', 七杀: '疾厄' })).fa;
  expect(borrowing).toMatchObject({ borrowed: true, from: '疾厄宫', stars: '紫微\u3000七杀' });
  const bare = check(withStars(away)).fa;
  expect(bare).toMatchObject({ borrowed: false, stars: '空宫', short: '这一宫空着、性情不外显' });
});

test('how firm a parent is depends on the wording', () => {
  const chart = withStars({ 紫微: '父母', 天府: '兄弟' });
  // The other main stars are taken out, so that 紫微 and 天府 are sure to lead their palaces; the bond
  // is judged by the first main star.
  const lone = {
    ...chart,
    palaces: chart.palaces.map((palace) => ({
      ...palace,
      stars: palace.stars.filter(({ name, type }) => type !== 'main' || name === '紫微' || name === '天府'),
    })) as unknown as typeof chart.palaces,
  };
  expect(check(lone).bond.level).toBe('两刚');
  setJiaocai(false);
  // The same chart loses one 刚 with the other wording, so the tone belongs to the wording and not
  // to the star alone.
  expect(check(lone).bond.level).toBe('一刚一柔');
  setJiaocai(true);
});

test('ten charts, ten families', () => {
  // Year, month, day and hour all move with i; the hour wraps at twelve, so i = 3 gives 15 and
  // then 3.
  const heads = Array.from({ length: 10 }, (_, i) =>
    ZW.chartFromSolar({ y: 1960 + 5 * i, m: 1 + i, d: 3 + 2 * i, hourZhi: ZW.mod(i * 5, 12), gender: 'f' }),
  ).map((chart) => check(chart).head);
  expect(repeated(heads)).toEqual([]);
});

test('parents by star: 56 short sentences, none twice', () => {
  // The tables are read after each switch. The count covers both wordings, so no sentence may be
  // shared between them either.
  const texts = [true, false].flatMap((teaching) => {
    setJiaocai(teaching);
    return [...Object.values(PAR_TRAIT), ...Object.values(PAR_JOB)];
  });
  setJiaocai(true);
  expect(texts).toHaveLength(56);
  // Lengths of 13 and 30 still pass.
  expect(texts.filter(({ length }) => length < 13 || length > 30)).toEqual([]);
  expect(repeated(texts)).toEqual([]);
});
