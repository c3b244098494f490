/*
 * Checks which verdict the exam reading gives for a year, and when the person's age replaces that
 * verdict with a gate. The table cases take one test chart and move just the stars that 2026
 * transforms, so each row isolates a placement. The age cases build a chart from a birth date and
 * vary the asked year, through the question or through the page.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import type { PalaceName } from '../../core/types.ts';
import { exam } from './exam.ts';

const page = { liunianYear: 2026 };
const stars = ZW.liunian(CHART, 2026).sihua.map(({ star }) => star);
/** Where 禄 权 科 忌 of the year stand; 田宅 is far from 官禄 and 父母. */
const yearAt = (...palaces: PalaceName[]) =>
  withStars(Object.fromEntries(stars.map((star, i) => [star, palaces[i] ?? '田宅'])));

// Palaces go in the order 禄, 权, 科, 忌, and those left out fall back to 田宅. The last column counts
// the landings that reach the matter: in the first row three stand inside 官禄 and a 忌 strikes from
// 夫妻, which makes 4.
test.each([
  ['忌 against 官禄 outranks all', yearAt('官禄', '官禄', '官禄', '夫妻'), '这一场容易断', 4],
  ['忌 inside', yearAt('官禄', '官禄', '官禄', '官禄'), '卡在一处', 4],
  ['科 before 禄 and 权', yearAt('官禄', '官禄', '父母'), '名分进得来', 3],
  ['禄 before 权', yearAt('官禄', '官禄'), '资源进得来', 2],
  ['权 alone', yearAt('田宅', '官禄'), '有推动，但不轻松', 1],
  ['禄 against 官禄 decides nothing', yearAt('夫妻'), '这一年没出象', 1],
])('%s', (_, chart, tier, xiang) => expect(exam(chart, page)).toMatchObject({ kind: 'exam', tier, xiang }));

test('the age in the asked year decides whether there is an exam to speak of', () => {
  const girl = ZW.chartFromSolar({ y: 2016, m: 5, d: 3, hourZhi: 3, gender: 'f' });
  const now = exam(girl, page, { q: '今年考得上吗' });
  expect(now).toMatchObject({ ageGate: true, age: 11, stage: '小学', tier: '未到年纪', lines: [] });
  expect(now?.head).toContain('2026 年他 11 岁');
  // 明年 counts from the page's 2026, so the year is 2027 and the age 12, where the gate no longer
  // holds.
  expect(exam(girl, page, { q: '明年考得上吗' })?.head).toMatch(/^12 岁（初中）\u30002027 丁未年考运：/);
  const small = exam(girl, { liunianYear: 2019 });
  expect(small?.detail).toContain('谈考运还太早');
  // Before birth there is no age, and no gate.
  expect(exam(girl, { liunianYear: 2010 })?.head).toMatch(/^2010 /);
});
