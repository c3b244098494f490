import { ZW } from '../../chart/engine/index.ts';
import type { CityRecord } from '../../core/types.ts';
import { isLatitude, isLongitude } from '../shared/birth.ts';
import type { UiState } from '../shared/state.ts';

type Coordinates = Pick<CityRecord, 'lng' | 'lat'>;

/** Within about two kilometres, so that rounded coordinates still find their city. */
export const isAt = (city: CityRecord, { lng, lat }: Coordinates): boolean =>
  Math.abs(city.lng - lng) < 0.02 && Math.abs(city.lat - lat) < 0.02;

/** Neighbouring cities can be that close, so the one that stands exactly there goes first. */
export const cityAt = (place: Coordinates): CityRecord | undefined =>
  ZW.CITIES.find(({ lng, lat }) => lng === place.lng && lat === place.lat) ??
  ZW.CITIES.find((city) => isAt(city, place));

/** The three ways to say where a birth was: a city, coordinates, an offset from UTC. */

export function pickCity(
  { tst, solar }: Pick<UiState, 'tst' | 'solar'>,
  { n, lng, lat, z }: CityRecord,
): void {
  const offset = z ? ZW.zoneOffsetForWall(z, solar.y, solar.m, solar.d, tst.hh, tst.mm) : null;
  Object.assign(tst, { city: n, lng, lat, zone: z, tz: offset ?? ZW.tzOfLng(lng) });
}

/**
 * Says whether the number was taken: one out of bounds is ignored like text. `leavesZone` is true for all digits
 * of a number typed in place of a city's: the offset follows the longitude to its last digit.
 */
export function typeCoordinate(
  { tst }: Pick<UiState, 'tst'>,
  field: 'lng' | 'lat',
  value: number,
  leavesZone: boolean,
): boolean {
  if (!(field === 'lng' ? isLongitude(value) : isLatitude(value))) return false;
  tst[field] = value;
  if (leavesZone) tst.tz = ZW.tzOfLng(tst.lng);
  tst.zone = '';
  tst.city = '';
  return true;
}

export function pickOffset({ tst }: Pick<UiState, 'tst'>, tz: number): void {
  Object.assign(tst, { tz, zone: '', city: '' });
}
