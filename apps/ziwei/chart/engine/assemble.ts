/*
 * Gathers the engine's tables and functions into one flat object. `entryPoints` is given
 * `castChart` and adds the ways from a birth date to a chart; `cityIndex` adds the city list and
 * its searches, which find nothing when no table is passed. Each call makes a new city index with
 * its own search keys. The layer, month and calendar functions, the two mode setters among them,
 * are passed on as they are, so every assembled engine holds the same ones.
 */
import { dayGanzhiIndex, GAN, hourZhiMid, hourZhiOf, jdn, jiaziIndex, mod, ZHI } from '../../core/ganzhi.ts';
import { PALACES } from '../../core/palaces.ts';
import { SIHUA, SIHUA_LABEL, SIHUA_VARIANTS, sihuaFor, sihuaOf } from '../../core/sihua.ts';
import { JIE_NAME } from '../../core/solar-months.ts';
import type { Branch } from '../../core/types.ts';
import type { CityTable } from '../cities/index.ts';
import { entryPoints } from './birth.ts';
import { BRIGHT, BRIGHT_RANK, brightnessOf } from './brightness.ts';
import { JU_NAME, NAYIN_JU } from './bureau.ts';
import { cityIndex } from './cities.ts';
import { SHICHEN } from './hours.ts';
import {
  daxianOf,
  doujun,
  douMode,
  liunian,
  liuri,
  liushi,
  liuyue,
  palaceNamesFrom,
  related,
  setDouMode,
  xiaoxian,
} from './layers.ts';
import { lunarDayName, lunarMonthName, lunarToSolar, solarToLunar } from './lunar.ts';
import { MING_ZHU, SHEN_ZHU } from './masters.ts';
import {
  jieDate,
  lunarMonthSpan,
  lunarYearSpan,
  monthMode,
  monthSpan,
  monthSpanJie,
  setMonthMode,
} from './months.ts';
import { castChart } from './natal.ts';
import { PALACE_INFO } from './palace-info.ts';
import { PALACE_NOTE } from './palaces.ts';
import { BOSHI12, CHANGSHENG12, JIANGQIAN12, SUIQIAN12 } from './rings.ts';
import { dayOfYear, eqTime, sunDecl, trueSolar } from './solar-time.ts';
import { STAR_INFO } from './star-info.ts';
import { sanheGroup, xunkong } from './year.ts';
import { tzOffset, tzOfLng, zoneOffsetForWall, zoneStandardOffset } from './zones.ts';

/**
 * The engine as its pages see it; a page that needs no city search leaves the city table out. Callers outside
 * name a chart or a year before some arguments, though the answer doesn't depend on it.
 */
export const assemble = (cities: CityTable | null = null) => ({
  GAN,
  ZHI,
  SHICHEN,
  PALACES,
  PALACE_NOTE,
  STAR_INFO,
  PALACE_INFO,
  SIHUA,
  SIHUA_LABEL,
  SIHUA_VARIANTS,
  JU_NAME,
  NAYIN_JU,
  MING_ZHU,
  SHEN_ZHU,
  BRIGHT,
  BRIGHT_RANK,
  BOSHI12,
  CHANGSHENG12,
  JIANGQIAN12,
  SUIQIAN12,
  solarToLunar,
  lunarToSolar,
  lunarDayName,
  lunarMonthName,
  ...entryPoints(castChart),
  liunian,
  daxianOf,
  xiaoxian,
  doujun,
  setDouMode,
  douMode,
  liuyue,
  liuri,
  liushi,
  related,
  // The chart comes first only for the callers' sake: `palaceNamesFrom(chart, 3)` becomes
  // `palaceNamesFrom(3)` inside. A caller that passes the branch alone would have it dropped as
  // the chart.
  palaceNamesFrom: (_chart: unknown, ming: Branch) => palaceNamesFrom(ming),
  sihuaOf,
  sihuaFor,
  brightnessOf,
  monthSpan,
  // Only the index counts, so two different years give the same call; `monthSpan` above is passed
  // on with its own parameters.
  monthSpanJie: (_y: number, idx: number) => monthSpanJie(idx),
  setMonthMode,
  monthMode,
  lunarMonthSpan,
  lunarYearSpan,
  // As with `monthSpanJie`, the year is dropped. Code inside the engine that imports `jieDate`
  // directly passes the index alone, so the two forms must not be mixed up.
  jieDate: (_y: number, idx: number) => jieDate(idx),
  JIE_CN: JIE_NAME,
  jdn,
  dayGanzhiIndex,
  xunkong,
  trueSolar,
  eqTime,
  sunDecl,
  dayOfYear,
  hourZhiOf,
  hourZhiMid,
  tzOfLng,
  ...cityIndex(cities),
  tzOffset,
  zoneOffsetForWall,
  zoneStandardOffset,
  mod,
  jiaziIndex,
  sanheGroup,
});
