import type { CityRecord } from '../../core/types.ts';
import type { CityTable } from '../cities/index.ts';

/** Finds cities by Chinese name, alias, roman name or region; without a table it knows none. */
export function cityIndex(table: CityTable | null) {
  const CITIES = table ? recordsOf(table) : [];
  // Made at the first search: the page can be drawn without them.
  let keys: { city: CityRecord; roman: string; aliases: string[] }[] | null = null;

  const findCity = (name: string): CityRecord | null =>
    CITIES.find((city) => city.n === name) ?? CITIES.find((city) => city.a.includes(name)) ?? null;

  /** The best matches first; equal ones in the table's order, the largest city first. */
  function searchCities(query = '', limit = 0): CityRecord[] {
    const count = limit || 30;
    const raw = query.trim();
    if (!raw) return CITIES.slice(0, count);
    const key = normName(raw);
    const byRank: CityRecord[][] = Array.from({ length: REGION_RANK + 1 }, () => []);
    keys ??= CITIES.map((city) => ({ city, roman: normName(city.e), aliases: city.a.map(normName) }));
    for (const { city, roman, aliases } of keys) {
      let rank = Math.min(match(city.n, raw, NAME), match(roman, key, ROMAN));
      for (const alias of aliases) rank = Math.min(rank, match(alias, key, ALIAS));
      if (rank === Infinity && raw.length >= 2 && city.p.includes(raw)) rank = REGION_RANK;
      byRank[rank]?.push(city);
    }
    return byRank.flat().slice(0, count);
  }

  return { CITIES, findCity, searchCities };
}

const recordsOf = ({ regions, zones, list }: CityTable): CityRecord[] =>
  list.map(([n, e, lng, lat, region, zone, aliases]) => ({
    n,
    e,
    lng,
    lat,
    p: regions[region] ?? '',
    z: zones[zone] ?? '',
    a: aliases ? aliases.split('|') : [],
  }));

/** Spaces and punctuation don't tell roman names apart: "Xi'an" and "xian", "L.A." and "la". */
const normName = (name: string): string => name.toLowerCase().replace(/[\s'’.-]/g, '');

/** The rank of a text that equals the query, begins with it or contains it. */
type Ranks = readonly [equal: number, begins: number, contains: number];
const NAME: Ranks = [0, 2, 4];
const ALIAS: Ranks = [1, 3, 7];
const ROMAN: Ranks = [5, 6, 8];
const REGION_RANK = 9;

function match(text: string, query: string, [equal, begins, contains]: Ranks): number {
  const at = text.indexOf(query);
  if (at < 0) return Infinity;
  if (at > 0) return contains;
  return text.length === query.length ? equal : begins;
}
