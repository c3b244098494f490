// As text: parsing 5107 rows at start is far quicker than running or type-checking them as code.
import text from '../../../../data/cities.json?raw';
import { publish } from '../../fxvoice/publish.ts';

/*! City data © GeoNames (geonames.org), licensed under CC BY 4.0, adapted. */

/**
 * 5107 cities of the world with coordinates and time zone, the largest first; generated on 2026-12-25.
 * data/README.md tells how, and from what.
 */

export type CityRow = [
  name: string,
  roman: string,
  lng: number,
  lat: number,
  region: number,
  /** Negative for a city without a zone. */
  zone: number,
  /** Joined by "|". */
  aliases?: string,
];

export interface CityTable {
  regions: string[];
  /** IANA names. */
  zones: string[];
  list: CityRow[];
}

export const ZWCITIES = publish('ZWCITIES', JSON.parse(text) as CityTable);
