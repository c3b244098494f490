/*
 * Checks the birth times and pillars of the centre panel. Charts are cast directly by the engine
 * and laid over the opening state, which supplies the remaining fields.
 */
import { expect, test } from 'vitest';
import { openingState } from './casting.ts';
import { centreView } from './centre.ts';
import { ZW } from './lib/engine.ts';

const opening = openingState(2026);
const person = { hourZhi: 0, gender: 'm' } as const;

/** Born in 乌鲁木齐 at 00:40 by a clock that runs two hours ahead of the sun. */
const date = { y: 1985, m: 1, d: 20 };
const clock = { hh: 0, mm: 40 };
/**
 * Longitude alone accounts for (120 − 87.62) × 4, about 130 minutes, enough to move the birth to
 * the previous date and into 亥.
 */
const tst = ZW.trueSolar({ ...date, ...clock, lng: 87.62, tz: 8 });
const western = {
  ...ZW.chartFromSolar({ ...person, y: tst.y, m: tst.m, d: tst.d, hourZhi: tst.hourZhi }),
  tst,
  solarClock: date,
  hourZhiClock: 0 as const,
};
const plain = ZW.chartFromSolar({ ...person, ...date });
const late = ZW.chartFromSolar({ ...person, y: 2000, m: 1, d: 1, subHour: 1 });

// A null clock must hide the minutes even where the corrected time holds them.
test.each([
  ['corrected', western, clock, '1985-01-19 22:20', '1985-01-20 00:40'],
  ['corrected from a double-hour', western, null, '1985-01-19 亥时', '1985-01-20 子时'],
  ['by the clock', plain, clock, '未校正', '1985-01-20 00:40'],
  ['by its double-hour', plain, null, '未校正', '1985-01-20 子时'],
])('a birth %s states no time that nobody knows', (_, chart, clock, solarTime, clockTime) => {
  expect(centreView({ ...opening, chart, clock })).toMatchObject({ solarTime, clockTime });
});

test('the late 子 takes its hour stem from the next day', () => {
  // 戊 day would give 壬子; the next day, 己, gives 甲子.
  const pillars = ['己卯', '丙子', '戊午', '甲子'];
  expect(centreView({ ...opening, chart: late, clock: null }).pillars[0]).toMatchObject({ pillars });
});
