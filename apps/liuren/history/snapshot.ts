/** What the verdict palace of a marked cast looked like, for learning from it later. */
import { ZHI } from '../casting/branches.ts';
import { buildChart, verdictPalace } from '../casting/cast.ts';
import { GONGS } from '../casting/palaces.ts';
import { askOf } from '../questions/ask.ts';
import { godWang, isZhenZhi } from '../techniques/lookups.ts';
import type { BranchName, GodName, Grade, LrCfg, Luck, Palace, Season } from '../types.ts';

export interface LrSnap {
  cat: string;
  q: string;
  gong: Palace;
  gongName: string;
  god: GodName;
  wang: Grade;
  lu: Luck;
  zi: BranchName;
  /** Strength of the god in the month. */
  gw: Grade;
  /** 1 when the god stands on a true seat. */
  zhen: 0 | 1;
  /** 1 when the branch is void. */
  kong: 0 | 1;
  /** 1 when the day palace is the body palace. */
  dual: 0 | 1;
  askId: string;
  askS: string;
  season: Season;
}

export function snapOf(cfg: LrCfg): LrSnap {
  const chart = buildChart(cfg);
  const gong = verdictPalace(chart);
  const god = chart.gods[gong].n;
  const zi = ZHI[chart.zhis[gong]];
  const ask = askOf(chart);
  return {
    cat: cfg.cat,
    q: cfg.question.trim(),
    gong,
    gongName: GONGS[gong].n,
    god,
    wang: chart.wang[gong],
    lu: GONGS[gong].luck,
    zi,
    gw: godWang(chart.season, god),
    zhen: isZhenZhi(god, zi) ? 1 : 0,
    kong: chart.xk.kong.includes(zi) ? 1 : 0,
    dual: chart.ri === chart.shen ? 1 : 0,
    askId: ask.id,
    askS: ask.s,
    season: chart.season,
  };
}
