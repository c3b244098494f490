/** The named techniques: each reads a finished cast in one more way. */
import { ZHI } from '../../ziwei/core/ganzhi.ts';
import { WANG, ZHI_WX } from '../casting/branches.ts';
import { godByName } from '../casting/gods.ts';
import { GONGS } from '../casting/palaces.ts';
import { PALACES, palaceAt } from '../casting/six.ts';
import type {
  Element,
  God,
  GodName,
  Gong,
  Grade,
  Kin,
  LrChart,
  Luck,
  Palace,
  Season,
  Zhi,
} from '../types.ts';
import { LING } from './ling.ts';
import { KU_OF, TAIJI_DIR, ZHEN_GOD, ZHI_TO_DIR, ZHI2GOD } from './tables.ts';

export const godWang = (season: Season, god: GodName): Grade => WANG[season][godByName(god).wx];

export const isZhenZhi = (god: GodName, zhi: Zhi): boolean => ZHEN_GOD[god].includes(zhi);

/** Empty when the pair has no text. */
export const lingOf = (god: GodName, zhi: Zhi): string => LING[god][zhi] ?? '';

/** Its first clause. */
export const gistOf = (ling: string): string => ling.replace(/，.*/, '');

/** The palace that stores what stands on another one; null when no palace carries that store. */
export const storeOf = ({ zhis }: LrChart, palace: Palace): Palace | null =>
  PALACES.find((i) => ZHI[zhis[i]] === KU_OF[ZHI_WX[zhis[palace]]]) ?? null;

export interface LrFlyGod {
  qin: Kin;
  zhi: Zhi;
  god: GodName;
  gi: Palace;
  gong: Gong;
  qin2: Kin;
  zhi2: Zhi;
  wang: Grade;
  ling: string;
}

/** Where a palace's kin really stands: on the palace that carries the fixed god of its branch. */
export function feiGong(chart: LrChart, palace: Palace): LrFlyGod | null {
  const zhi = ZHI[chart.zhis[palace]];
  const god = ZHI2GOD[zhi];
  const gi = PALACES.find((i) => chart.gods[i].n === god);
  if (gi === undefined) return null;
  const zhi2 = ZHI[chart.zhis[gi]];
  return {
    qin: chart.qins[palace],
    zhi,
    god,
    gi,
    gong: GONGS[gi],
    qin2: chart.qins[gi],
    zhi2,
    wang: godWang(chart.season, god),
    ling: lingOf(god, zhi2),
  };
}

export interface LrDualSide {
  god: GodName;
  wang: Grade;
  ling: string;
  zhen: boolean;
}

export interface LrDualSplit {
  i: Palace;
  zhi: Zhi;
  zhiWx: Element;
  me: LrDualSide;
  other: LrDualSide;
}

/** With both on one palace, the hour god speaks for the asker and the day god for the other side. */
export function splitDual({ ri, shen, zhis, gods, gods2, season }: LrChart): LrDualSplit | null {
  if (ri !== shen) return null;
  const zhi = ZHI[zhis[ri]];
  const side = ({ n }: God): LrDualSide => ({
    god: n,
    wang: godWang(season, n),
    ling: lingOf(n, zhi),
    zhen: isZhenZhi(n, zhi),
  });
  return { i: ri, zhi, zhiWx: ZHI_WX[zhis[ri]], me: side(gods[ri]), other: side(gods2[ri]) };
}

export interface LrTaijiRow {
  gi: Palace;
  dir: (typeof TAIJI_DIR)[number];
  zhi: Zhi;
  zhiDir: string;
  gong: Gong;
  qin: Kin;
  luck: Luck;
}

/** The directions around the asker: the five palaces after the body palace in turn. */
export const taijiOf = ({ shen, zhis, qins }: LrChart): LrTaijiRow[] =>
  TAIJI_DIR.map((dir, k) => {
    const gi = palaceAt(shen + k + 1);
    const zhi = ZHI[zhis[gi]];
    return { gi, dir, zhi, zhiDir: ZHI_TO_DIR[zhi], gong: GONGS[gi], qin: qins[gi], luck: GONGS[gi].luck };
  });

export interface LrNumPick {
  n: number;
  gi: Palace;
  gn: string;
  luck: Luck;
  ji: boolean;
}

/** Candidate numbers counted forward, the start palace being number 1. */
export const qushu = (start: Palace, candidates: readonly number[]): LrNumPick[] =>
  candidates.map((n) => {
    const gi = palaceAt(start + n - 1);
    const { n: gn, luck } = GONGS[gi];
    return { n, gi, gn, luck, ji: luck === '吉' };
  });

export const cn2num = (text: string): number[] =>
  [...text].map((char) => '一二三四五六七八九十'.indexOf(char) + 1).filter((n) => n > 0);
