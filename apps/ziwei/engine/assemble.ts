import { dayGanzhiIndex, GAN, hourZhiMid, hourZhiOf, jdn, jiaziIndex, mod, ZHI } from '../ganzhi.ts';
import { entryPoints } from './birth.ts';
import { BRIGHT, BRIGHT_RANK, brightnessOf } from './brightness.ts';
import { JU_NAME, NAYIN_JU } from './bureau.ts';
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
import { buildChart } from './natal.ts';
import { PALACE_NOTE, PALACES } from './palaces.ts';
import { BOSHI12, CHANGSHENG12, JIANGQIAN12, SUIQIAN12 } from './rings.ts';
import { SIHUA, SIHUA_LABEL, SIHUA_VARIANTS, sihuaFor, sihuaOf } from './sihua.ts';
import { sanheGroup, xunkong } from './year.ts';

/** The engine as its pages see it. */
export const assemble = () => ({
  GAN,
  ZHI,
  SHICHEN,
  PALACES,
  PALACE_NOTE,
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
  buildChart,
  ...entryPoints(buildChart),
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
  palaceNamesFrom,
  sihuaOf,
  sihuaFor,
  brightnessOf,
  jdn,
  dayGanzhiIndex,
  xunkong,
  hourZhiOf,
  hourZhiMid,
  mod,
  jiaziIndex,
  sanheGroup,
});
