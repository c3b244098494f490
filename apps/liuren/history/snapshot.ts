/** What the verdict palace of a marked cast looked like, for learning from it later. */
import { buildChart, verdictPalace } from '../casting/cast.ts';
import { MATCH } from '../casting/categories.ts';
import { layersAt } from '../casting/layers.ts';
import { scorePred } from '../match/score.ts';
import { askOf } from '../questions/ask.ts';
import { godWang, isZhenZhi } from '../techniques/lookups.ts';
import type { GodName, Grade, LrCfg, Luck, Palace, Season, Zhi } from '../types.ts';

export interface LrSnap {
  cat: string;
  q: string;
  gong: Palace;
  gongName: string;
  god: GodName;
  wang: Grade;
  lu: Luck;
  zi: Zhi;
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
  /** The predicted score of a match, "3:1"; empty for everything else. */
  score: string;
}

export function snapOf(cfg: LrCfg): LrSnap {
  const chart = buildChart(cfg);
  const i = verdictPalace(chart);
  const { gong, god, zhi, wang, kong } = layersAt(chart, i);
  const ask = askOf(chart);
  return {
    cat: cfg.cat,
    q: cfg.question.trim(),
    gong: i,
    gongName: gong.n,
    god: god.n,
    wang,
    lu: gong.luck,
    zi: zhi,
    gw: godWang(chart.season, god.n),
    zhen: isZhenZhi(god.n, zhi) ? 1 : 0,
    kong: kong ? 1 : 0,
    dual: chart.ri === chart.shen ? 1 : 0,
    askId: ask.id,
    askS: ask.s,
    season: chart.season,
    score: cfg.cat === MATCH ? scorePred(chart).main.join(':') : '',
  };
}
