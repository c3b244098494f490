/*
 * Turns one solar-time correction into display data: a badge, a list of text lines, a place
 * summary and rows for the city search. A `Correction` carries the panel's input, the clock's date
 * and double-hour, and the computed result. The functions only read it and hand back plain text
 * and flags. Comparing the clock's double-hour with the corrected one decides the warnings,
 * whether or not the correction is switched on.
 */
import { clockText, fmtLat, fmtLng, tzText } from '../../../shared/format.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { Branch, CityRecord, SolarDate, TrueSolarResult } from '../../core/types.ts';
import type { TrueSolarInput } from '../shared/state.ts';
import { isAt } from './place.ts';

/** What the solar-time panel says about a correction. */

/** The middle text of three stands out. */
export type Words = [text: string] | [before: string, strong: string, after: string];

/**
 * The kind sets the tone: `alarm` when the double-hour moves, `good` when an enabled correction
 * leaves it alone, `tip` for hints and conditions.
 */
export interface Line {
  kind: 'big' | 'small' | 'alarm' | 'good' | 'tip';
  words: Words;
}

/**
 * `hourZhi` here is the double-hour by the clock, while `result.hourZhi` is the one after
 * correction. Mixing them up would silence the warnings.
 */
export interface Correction {
  input: TrueSolarInput;
  /** The clock's date and double-hour. */
  date: SolarDate;
  hourZhi: Branch;
  result: TrueSolarResult;
}

const label = (hour: Branch): string => ZW.SHICHEN[hour].label;

/**
 * Rounds to one decimal, and `Number` then drops a trailing zero: -12.34 gives −12.3 and 8 gives
 * +8.
 */
const signed = (minutes: number): string =>
  `${minutes < 0 ? '−' : '+'}${Number(Math.abs(minutes).toFixed(1))}`;

/** The header's badge: what the correction does, or would do. */
export function badge({ input, hourZhi, result }: Correction): { text: string; warn: boolean } {
  // Worked out before looking at `input.on`, so a correction that is switched off still warns that
  // it would change the double-hour.
  const warn = result.hourZhi !== hourZhi;
  if (input.on) return { text: `${label(result.hourZhi)} · ${signed(result.totalMin)}分`, warn };
  return { text: warn ? `校正后为${label(result.hourZhi)}` : '', warn };
}

export function resultLines(correction: Correction): Line[] {
  const { result } = correction;
  const parts = `经度差 ${signed(result.lngMin)} ＋ 均时差 ${signed(result.eotMin)}`;
  // The array order is the reading order. The helpers for date, daylight saving and clock return
  // null when they have nothing to say.
  const lines: (Line | null)[] = [
    { kind: 'big', words: ['真太阳时 ', result.timeText, `　${label(result.hourZhi)}`] },
    { kind: 'small', words: [`${parts} ＝ ${signed(result.totalMin)} 分`] },
    { kind: 'small', words: [daylight(result)] },
    hourLine(correction),
    dateLine(result),
    savingLine(correction),
    clockLine(correction),
  ];
  return lines.filter((line) => line !== null);
}

const tip = (text: string): Line => ({ kind: 'tip', words: [text] });

/**
 * The polar cases come first because a day without sunrise or sunset has no times to print.
 */
function daylight({ polar, sunrise, sunset }: TrueSolarResult): string {
  if (polar === 'day') return '极昼（太阳不落）';
  if (polar === 'night') return '极夜（太阳不升）';
  return `日出 ${sunrise}　日落 ${sunset}`;
}

/**
 * A changed double-hour wins over the switch: it raises the alarm in both states, and only the
 * wording tells whether the chart already follows it. The "not enabled" tip therefore appears only
 * when both double-hours agree.
 */
function hourLine({ input, hourZhi, result }: Correction): Line {
  const hour = label(result.hourZhi);
  if (result.hourZhi !== hourZhi) {
    const moved = `钟表 ${clockText(input)} 属${label(hourZhi)}，校正后落入${hour}。`;
    return { kind: 'alarm', words: [moved + (input.on ? '命盘已按' : '启用后命盘将按'), hour, '排。'] };
  }
  if (!input.on) return tip('未启用：当前命盘按钟表时辰排。');
  return { kind: 'good', words: [`校正后仍在${hour}，与钟表时辰一致。`] };
}

/**
 * The sign of `dayShift` picks the wording, forward or back; zero gives no line.
 */
function dateLine({ dayShift, m, d }: TrueSolarResult): Line | null {
  if (!dayShift) return null;
  const [into, lunar] = dayShift > 0 ? ['进', '后'] : ['退', '前'];
  return tip(`真太阳时已${into}入 ${m} 月 ${d} 日，农历日期随之${lunar}移一天。`);
}

/**
 * With a named zone the offset already holds daylight saving, so `input.dst` isn't consulted.
 * Without one, a ticked box is confirmed, and only an unticked one can bring the reminder about
 * China.
 */
function savingLine({ input, date, result }: Correction): Line | null {
  if (input.zone) {
    if (result.dstAdd <= 0) return null;
    const saving = `${date.y} 年该地实行夏令时（钟表拨快 ${result.dstAdd} 小时），`;
    return tip(`${saving}时区偏移已自动按 UTC${tzText(result.tz)} 计，无需另行勾选。`);
  }
  if (input.dst) return tip('已先把钟表时间扣回 1 小时，再算经度差与均时差。');
  // Tests the clock's date by whole months, both ends included, so it prompts a check rather than
  // settling whether daylight saving applied.
  const inChina = date.y >= 1986 && date.y <= 1991 && date.m >= 4 && date.m <= 9;
  if (!inChina) return null;
  return tip('中国 1986–1991 年 4–9 月实行夏令时。若出生时间取自当时钟表，须勾选下方夏令时。');
}

/**
 * A time filled in from the double-hour's midpoint says nothing about closeness to a boundary, so
 * that check is kept for times entered by hand.
 */
function clockLine({ input, hourZhi }: Correction): Line | null {
  if (!input.manual) {
    const middle = `钟表时刻由所选${label(hourZhi)}的中点自动填入。`;
    return tip(`${middle}若知道真实几点几分，直接改上面的时刻，校正才准。`);
  }
  // Double-hours begin at the odd hours.
  const past = ZW.mod(input.hh * 60 + input.mm - 60, 120);
  // The nearer boundary may be the one behind or the one ahead. At 12:50, 710 minutes past 1:00
  // leave 110 within the double-hour, so the distance is min(110, 10) = 10. Exactly 30 still gives
  // the tip.
  const distance = Math.min(past, 120 - past);
  if (distance > 30) return null;
  return tip(`钟表时刻距时辰交界仅 ${distance} 分，出生地经度差 1° 即偏移 4 分钟，请核准坐标。`);
}

/** The offset in force, with the part that daylight saving adds to it. */
export function offsetLabel(zone: string, tz: number, year: number): string {
  const base = `UTC${tzText(tz)}`;
  // An empty zone, an unknown standard offset or one equal to `tz` all leave the bare offset. With
  // `tz` 9 and a standard of 8 the label gains +1; the rounding is to whole minutes.
  const standard = zone ? ZW.zoneStandardOffset(zone, year) : null;
  if (standard === null || standard === tz) return base;
  return `${base}（${year} 年夏令时 +${Math.round((tz - standard) * 60) / 60}）`;
}

/** The city that the input names. Two cities can share a name; the coordinates tell which one was picked. */
function cityOf({ city, lng, lat }: TrueSolarInput): CityRecord | null {
  if (!city) return null;
  const there = ZW.CITIES.find((record) => record.n === city && isAt(record, { lng, lat }));
  return there ?? ZW.findCity(city);
}

export interface PlaceView {
  name: string;
  region: string;
  coordinates: string;
  zone: string;
}

/**
 * Without a matching city the name falls back to "custom coordinates" and the region is empty,
 * while the coordinates still come from the input.
 */
export function placeView({ input, date, result }: Correction): PlaceView {
  const city = cityOf(input);
  const offset = offsetLabel(input.zone, result.tz, date.y);
  return {
    name: city?.n ?? '自定义坐标',
    region: city?.p ?? '',
    coordinates: `${fmtLng(input.lng)} ${fmtLat(input.lat)}`,
    zone: input.zone ? `${input.zone} · ${offset}` : `手动时区 UTC${tzText(input.tz)}`,
  };
}

export interface CityRow {
  city: CityRecord;
  /** The other name that the search found, when the city's own doesn't show it. */
  alias: string | null;
  picked: boolean;
}

export function cityRows(query: string, input: TrueSolarInput): CityRow[] {
  // An empty query is contained in every name, so no row then gets an alias.
  const typed = query.trim();
  // Looked up once for all rows. `picked` compares object identity, so the search has to return
  // the same records as `cityOf`, not copies.
  const current = cityOf(input);
  return ZW.searchCities(typed, 40).map((city) => ({
    city,
    alias: (!city.n.includes(typed) && city.a.find((alias) => alias.includes(typed))) || null,
    picked: city === current,
  }));
}
