import { type ClockTime, clockText, dateStr } from '../../shared/format.ts';
import type { Chart } from '../core/types.ts';
import {
  type Birth,
  checkedDate,
  checkedSolarTime,
  isBranch,
  isClockTime,
  isLateZi,
  isTextOrMissing,
  knownTime,
  middleOf,
} from './shared/birth.ts';
import { correctedTime } from './shared/corrected-time.ts';
import type { TrueSolarInput } from './shared/state.ts';
import { cityAt } from './solar-time/place.ts';

/** The birth data of a chart as the fragment of the page's address, and back. */

export function linkOf(chart: Chart, input: TrueSolarInput): string {
  const pairs: [key: string, value: string | number][] = [
    ['d', dateStr(chart.solarClock ?? chart.solar)],
    ['t', chart.hourZhiClock ?? chart.input.hourZhi],
    ['g', chart.input.gender],
  ];
  if (chart.input.name) pairs.push(['n', chart.input.name]);
  const time = knownTime(input);
  if (isLateZi(input)) pairs.push(['s', 1]);
  if (time) pairs.push(['bt', clockText(time)]);
  if (chart.tst) {
    pairs.push(
      ['x', 1],
      ['lo', input.lng],
      ['la', input.lat],
      ['tz', chart.tst.tz],
      ['ck', clockText(input)],
    );
    if (input.zone) pairs.push(['zn', input.zone]);
    if (input.dst) pairs.push(['ds', 1]);
  }
  return `#${new URLSearchParams(pairs.map(([key, value]) => [key, String(value)]))}`;
}

export interface SharedChart {
  birth: Birth;
  /** A year to open the chart on. */
  year: number | null;
}

/** Null without a link, and for a link whose data can't be true. `input` fills in the place it leaves out. */
export function readLink(hash: string, input: TrueSolarInput): SharedChart | null {
  const link = new URLSearchParams(hash.replace(/^#/, ''));
  const solar = linkDate(link.get('d'));
  const hourZhi = Number(link.get('t') ?? 0);
  if (!solar || !isBranch(hourZhi)) return null;

  const subHour = link.get('s') === '1' ? 1 : 0;
  const clock = linkTime(link.get('bt'));
  const middle = middleOf(hourZhi, subHour);
  const corrected = link.get('x') === '1';
  const tst = corrected ? checkedSolarTime(linkSolarTime(link, input, clock, middle)) : null;
  const name = link.get('n') ?? '';
  if ((clock && !isClockTime(clock)) || (corrected && !tst) || !isTextOrMissing(name)) return null;
  // At either end of the lunar calendar the correction can lead out of it.
  if (tst && !checkedDate(correctedTime(tst, solar))) return null;
  return {
    birth: {
      name,
      gender: link.get('g') === 'f' ? 'f' : 'm',
      solar,
      hourZhi,
      subHour,
      clock,
      tst,
    },
    year: linkYear(link.get('y')),
  };
}

function linkDate(text: string | null) {
  const [y, m, d] = (text ?? '').split('-').map(Number);
  return checkedDate({ y, m, d });
}

/** Null when no hour is given; a missing minute is 0. */
function linkTime(text: string | null): ClockTime | null {
  const [hh = Number.NaN, mm = 0] = (text ?? '').split(':').map((part) => Number.parseInt(part, 10));
  return Number.isNaN(hh) ? null : { hh, mm: mm || 0 };
}

function linkSolarTime(
  link: URLSearchParams,
  input: TrueSolarInput,
  birthTime: ClockTime | null,
  middle: ClockTime,
): TrueSolarInput {
  const number = (key: string, otherwise: number) => Number.parseFloat(link.get(key) ?? String(otherwise));
  const place = { lng: number('lo', input.lng), lat: number('la', input.lat) };
  const clock = linkTime(link.get('ck')) ?? birthTime ?? middle;
  return {
    on: true,
    ...place,
    tz: number('tz', input.tz),
    ...clock,
    // A link always says what the correction starts from, also when nobody knows the minute.
    manual: birthTime !== null || clockText(clock) !== clockText(middle),
    city: cityAt(place)?.n ?? '',
    dst: link.get('ds') === '1',
    zone: link.get('zn') ?? '',
  };
}

function linkYear(text: string | null): number | null {
  const year = Number.parseInt(text ?? '', 10);
  return year >= 1900 && year <= 2200 ? year : null;
}
