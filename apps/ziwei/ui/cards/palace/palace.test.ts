/*
 * Tests the palace card below its drawing, on the data that the section builders and the reading
 * return. The sample chart serves most cases; a chart cast for a child serves those on what minors
 * may read. The replacements made in a man's reading are tried on bare strings.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { palaceOf } from '../../../core/palaces.ts';
import { ZWF } from '../../../flights/feixing/index.ts';
import { flightSections } from './flights.ts';
import { kinSection } from './kin.ts';
import { readBox } from './reading.ts';
import { scrubText } from './scrub.ts';
import { hasContent, sectionForMinors } from './section.ts';
import { starRows } from './stars.ts';

test('a palace without main stars looks to the one opposite', () => {
  const palace = palaceOf(CHART, '夫妻');
  const stars = palace.stars.filter(({ type }) => type !== 'main');
  // The row for the empty palace comes in addition to the remaining stars, so it is split off
  // before they are counted.
  const [first, ...others] = starRows(CHART, { ...palace, stars });
  expect(first).toMatchObject({ name: '空宫', text: expect.stringContaining('须借对宫（官禄）') });
  expect(others).toHaveLength(stars.length);
});

test('a palace’s 忌 goes on to another palace, or is spent in its own', () => {
  const fx = ZWF.build(CHART);
  for (const row of fx.rows) {
    const turn = flightSections(fx, row).find(({ title }) => title === '忌 之 转 折');
    // A missing section or row gives an empty text, which starts with neither phrase and so fails
    // the test.
    const text = turn?.rows?.[0]?.text ?? '';
    expect(text.startsWith(row.self.includes('忌') ? '本宫自化忌' : '本宫化忌为')).toBe(true);
  }
});

test('a child’s chart keeps to what a child may read, and every section stays', () => {
  // The birth year moves with the current one, so the chart stays that of a child whenever the
  // test runs.
  const child = ZW.chartFromSolar({ y: new Date().getFullYear() - 9, m: 5, d: 15, hourZhi: 5, gender: 'f' });
  const sections = [kinSection(child, palaceOf(child, '夫妻'), 'ben')].filter((section) => section !== null);
  // Shows that the word is there before the filter, so its absence afterwards is the filter's
  // doing.
  expect(JSON.stringify(sections)).toContain('性关系');
  const spared = sections.map(sectionForMinors);
  expect(JSON.stringify(spared)).not.toMatch(/性关系|桃花/);
  expect(spared.every(hasContent)).toBe(true);
  expect(JSON.stringify(readBox(child, palaceOf(child, '夫妻')))).not.toMatch(/桃花|婚|配偶/);
});

// The last case holds no word on women's bodies, so its doubled comma stays: the tidying is part
// of the replacements and doesn't run alone.
test.each([
  ['眼睛；女命妇科宜留心。多走动', '眼睛。多走动'],
  ['泌尿、妇科、风湿', '泌尿、风湿'],
  ['泌尿；女为妇科、男为糖尿病', '泌尿；男生防血糖与泌尿'],
  ['心肺与妇科', '心肺'],
  ['不相干的话，，照旧', '不相干的话，，照旧'],
])('a man reads nothing on a woman’s body: %s', (text, clean) => expect(scrubText(text)).toBe(clean));

test('the money palace says that money has two sides; the life palace names its branch', () => {
  expect(readBox(CHART, palaceOf(CHART, '财帛'))?.money).toBe(true);
  expect(readBox(CHART, palaceOf(CHART, '命宫'))?.title).toMatch(/\u3000寅$/);
});
