import { ZW } from '../../chart/engine/index.ts';
import type { SolarDate, TrueSolarResult } from '../../core/types.ts';
import type { TrueSolarInput } from './state.ts';

/** The birth moment by the sun over the birth place, from the date and time that the clock showed. */
export function correctedTime(input: TrueSolarInput, date: SolarDate): TrueSolarResult {
  const { lng, lat, tz, zone } = input;
  return ZW.trueSolar({ ...clockMoment(input, date), lng, lat, tz, zone });
}

/** A zone knows its own daylight saving; without one, the hour that the user names comes off the clock. */
function clockMoment({ hh, mm, zone, dst }: TrueSolarInput, { y, m, d }: SolarDate) {
  if (zone || !dst) return { y, m, d, hh, mm };
  const moment = new Date(Date.UTC(y, m - 1, d, hh - 1, mm));
  return {
    y: moment.getUTCFullYear(),
    m: moment.getUTCMonth() + 1,
    d: moment.getUTCDate(),
    hh: moment.getUTCHours(),
    mm,
  };
}
