/*
 * Checks which Gregorian days a month of a flow year covers, by the moon and by solar terms.
 * `monthSpan` follows a mode kept in the module, so each test starts from the lunar one.
 */
import { afterEach, expect, test } from 'vitest';
import { ZW } from './index.ts';

afterEach(() => {
  ZW.setMonthMode('lunar');
});

// An index outside 0 to 11 wraps within the same year: −1 is month 12 of 2025, not of 2024. Month
// 12 of 2100 needs the New Year of 2101 for its end, so it falls back to solar terms.
test.each([
  [2026, 0, '农历正月 2/17–3/18'],
  [2025, 5, '农历六月（含闰六月） 6/25–8/22'],
  [2025, 11, '农历十二月 1/19–2/16'],
  [2025, -1, '农历十二月 1/19–2/16'],
  [2026, 12, '农历正月 2/17–3/18'],
  [2100, 11, '公历 1/6–2/4'],
  [1899, 0, '公历 2/4–3/6'],
])('month %d/%d by the moon: %s', (year, idx, text) => expect(ZW.monthSpan(year, idx).text).toBe(text));

test('a month says in which years it begins and ends', () => {
  expect(ZW.monthSpan(2025, 11)).toMatchObject({
    month: 12,
    name: '十二月',
    fromY: 2026,
    toY: 2026,
    toD: 16,
  });
});

test('months by solar terms join without a gap', () => {
  // The last call leaves "jieqi" set, which the spans below rely on.
  expect(['JieQi', 'other', '', 'jieqi'].map((mode) => ZW.setMonthMode(mode))).toEqual([
    'jieqi',
    'lunar',
    'lunar',
    'jieqi',
  ]);
  expect(ZW.monthSpan(2026, 0)).toEqual({
    mode: 'jieqi',
    idx: 0,
    month: 1,
    name: '立春月',
    jie: '立春',
    nextJie: '惊蛰',
    from: '2/4',
    to: '3/6',
    text: '公历 2/4–3/6',
  });
  // Index 12 wraps to 0, so the twelfth month must end on 2/4, where the first begins.
  for (let i = 0; i < 12; i++) expect(ZW.monthSpan(2026, i).to).toBe(ZW.monthSpan(2026, i + 1).from);
});

test('a lunar year from New Year to New Year', () => {
  expect(ZW.lunarYearSpan(2026)?.text).toBe('2026/2/17–2027/2/5');
  expect(ZW.lunarYearSpan(2100)).toBeNull();
});

test('callers name the year before the month', () => {
  expect(ZW.monthSpanJie(2026, 2)).toMatchObject({ jie: '清明', from: '4/5', to: '5/6' });
  expect(ZW.jieDate(2026, 2)).toEqual({ m: 4, d: 5 });
});
