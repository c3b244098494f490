/*
 * Tests the panel's wording and the ways to set a place, without drawing anything. The first group
 * builds a correction from a few changed inputs and compares the sentences made from it, word for
 * word, so new wording in the view needs new wording here. The second group changes a fresh state
 * through the place functions and reads the outcome from the state or the view.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import type { Branch, SolarDate } from '../../core/types.ts';
import { correctedTime } from '../shared/corrected-time.ts';
import { initialState, type TrueSolarInput } from '../shared/state.ts';
import { pickCity, pickOffset, typeCoordinate } from './place.ts';
import { badge, cityRows, offsetLabel, placeView, resultLines } from './view.ts';

const MAY_1990: SolarDate = { y: 1990, m: 5, d: 15 };

/**
 * Starts from Beijing, 12:00, in the zone Asia/Shanghai. `manual` makes the time count as exact,
 * not as the middle of a double-hour; `changes` come last and can override both flags.
 */
function correction(changes: Partial<TrueSolarInput>, hourZhi: Branch, date = MAY_1990) {
  const input = { ...initialState().tst, on: true, manual: true, ...changes };
  return { input, date, hourZhi, result: correctedTime(input, date) };
}

const said = (...args: Parameters<typeof correction>) =>
  resultLines(correction(...args)).map(({ kind, words }) => `${kind} ${words.join('')}`);

describe('the panel explains', () => {
  // Without a zone the offset stays at 8. With it, May 1990 would count as daylight saving, at
  // UTC+9.
  const byHand = { zone: '', hh: 12 };

  test('the sum of minutes', () => {
    // Beijing lies at 116.41°, and (116.41 − 120) × 4 minutes gives −14.4. The pattern leaves the
    // last digit of the equation of time open.
    expect(said(byHand, 6)).toContainEqual(
      expect.stringMatching(/^small 经度差 −14\.4 ＋ 均时差 \+3\.\d ＝ −10\.\d 分$/),
    );
  });

  // At 104.07° the longitude takes off about 64 minutes and the equation of time gives back almost
  // 4, so the sun is an hour behind the clock. 09:05 becomes about 08:05, in the double-hour
  // before, and 00:05 falls back to 14 May. The boundary case counts from the clock time: 00:50 is
  // 10 minutes short of 01:00.
  test.each([
    [
      'a double-hour that moves',
      { ...byHand, hh: 9, mm: 5, lng: 104.07 },
      5,
      'alarm 钟表 09:05 属巳时，校正后落入辰时。命盘已按辰时排。',
    ],
    [
      'what switching it on would do',
      { ...byHand, on: false, hh: 9, mm: 5, lng: 104.07 },
      5,
      'alarm 钟表 09:05 属巳时，校正后落入辰时。启用后命盘将按辰时排。',
    ],
    ['a double-hour that stays', byHand, 6, 'good 校正后仍在午时，与钟表时辰一致。'],
    [
      'a date that moves',
      { ...byHand, hh: 0, mm: 5, lng: 104.07 },
      0,
      'tip 真太阳时已退入 5 月 14 日，农历日期随之前移一天。',
    ],
    [
      'daylight saving by the zone',
      {},
      6,
      'tip 1990 年该地实行夏令时（钟表拨快 1 小时），时区偏移已自动按 UTC+9 计，无需另行勾选。',
    ],
    [
      'daylight saving to be ticked',
      byHand,
      6,
      'tip 中国 1986–1991 年 4–9 月实行夏令时。若出生时间取自当时钟表，须勾选下方夏令时。',
    ],
    [
      'a time near a boundary',
      { ...byHand, hh: 0, mm: 50 },
      0,
      'tip 钟表时刻距时辰交界仅 10 分，出生地经度差 1° 即偏移 4 分钟，请核准坐标。',
    ],
    ['polar day', { ...byHand, lat: 80 }, 6, 'small 极昼（太阳不落）'],
  ] as const)('%s', (_, input, hour, line) => expect(said(input, hour)).toContain(line));

  test('an hour of daylight saving ticked by hand comes off the clock, over midnight too', () => {
    const { result } = correction({ zone: '', dst: true, hh: 0, mm: 30, lng: 120 }, 0);
    // `clock` is the time after the ticked hour but before the solar correction: 00:30 less one
    // hour is 23:30 the day before.
    expect(result.clock).toEqual({ y: 1990, m: 5, d: 14, hh: 23, mm: 30 });
  });

  test('in the header only what matters', () => {
    // Noon stays in its double-hour, so the badge is empty; the next case moves and warns although
    // the correction is off.
    expect(badge(correction({ ...byHand, on: false }, 6))).toEqual({ text: '', warn: false });
    expect(badge(correction({ ...byHand, on: false, hh: 9, mm: 5, lng: 104.07 }, 5))).toEqual({
      text: '校正后为辰时',
      warn: true,
    });
  });
});

describe('the place', () => {
  const city = (name: string) => {
    const found = ZW.findCity(name);
    if (!found) throw new Error(name);
    return found;
  };

  test('a city brings its coordinates and its offset on the birth date', () => {
    const state = initialState();
    pickCity(state, city('纽约'));
    // New York is at −5 in winter and −4 on 15 May. Picking a city does not switch the correction
    // on.
    expect(state.tst).toMatchObject({ city: '纽约', zone: 'America/New_York', tz: -4, on: false });
    expect(offsetLabel(state.tst.zone, -4, 1990)).toBe('UTC−4（1990 年夏令时 +1）');
  });

  test('typed coordinates leave the city and its zone; numbers off the globe are ignored', () => {
    const state = initialState();
    // Latitude ends at 90, and NaN is what an emptied number field yields.
    expect([typeCoordinate(state, 'lat', 91, true), typeCoordinate(state, 'lng', Number.NaN, true)]).toEqual([
      false,
      false,
    ]);
    expect(state.tst.city).toBe('北京');
    typeCoordinate(state, 'lng', 100.5, true);
    // 100.5 / 15 is 6.7, which gives offset 7; the latitude is still Beijing's.
    expect(state.tst).toMatchObject({ lng: 100.5, lat: 39.9, tz: 7, zone: '', city: '' });
    pickOffset(state, 5.75);
    expect(placeView(correction(state.tst, 6))).toMatchObject({
      name: '自定义坐标',
      zone: '手动时区 UTC+5:45',
    });
  });

  test('of two cities under one name, the coordinates tell which', () => {
    const state = initialState();
    const canadian = ZW.CITIES.find(({ n, p }) => n === '伦敦' && p === '加拿大');
    if (canadian) pickCity(state, canadian);
    expect(placeView(correction(state.tst, 6))).toMatchObject({ name: '伦敦', region: '加拿大' });
    // Both cities match the search, but just the one at the stored coordinates is marked as
    // picked.
    expect(cityRows('伦敦', state.tst).filter((row) => row.picked)).toMatchObject([{ city: canadian }]);
  });

  test('a city found by another name shows that name', () => {
    expect(cityRows('山城', initialState().tst)[0]).toMatchObject({ city: { n: '重庆' }, alias: '山城' });
  });
});
