/** From the inputs of a cast to its six palaces with all their layers. */
import { branchOf, ZHI } from '../../ziwei/core/ganzhi.ts';
import type { Branch, Category, GodName, Kin, LrCfg, LrChart, Palace, Reported, Six } from '../types.ts';
import { monthBranch, WANG, WX_SEASON, wxRel, xunOf, ZHI_WX } from './branches.ts';
import { dayGZ } from './calendar.ts';
import { categoryOf, OTHER } from './categories.ts';
import { GODS, GODS2, godByName, STARS } from './gods.ts';
import { GONGS } from './palaces.ts';
import { eachPalace, PALACES, palaceAt } from './six.ts';

interface Count {
  ri: Palace;
  shen: Palace;
  /** The branch that stands for the hour: in mode "shike" that of the ke. */
  zhiIdx: Branch;
  startNote: string;
}

const name = (palace: Palace): string => GONGS[palace].n;

/** What is left of a reported number after division by six, with 6 for nothing. */
export const remainder = (num: Reported): number => Number(BigInt(num) % 6n) || 6;

/** Every count goes forward from 大安 and starts on its starting palace. */
function count(cfg: LrCfg): Count {
  const { zhi, day = 1 } = cfg;
  const hour = ZHI[zhi];
  const body = (ri: Palace) => palaceAt(ri + zhi);
  if (cfg.mode === 'ritime') {
    const ri = palaceAt(day - 1);
    const shen = body(ri);
    const startNote = `从大安起日，${day}日落${name(ri)}；再自此宫起${hour}时，落${name(shen)}为身宫。`;
    return { ri, shen, zhiIdx: zhi, startNote };
  }
  if (cfg.mode === 'shike') {
    const ri = palaceAt(zhi);
    const shen = palaceAt(ri + cfg.ke);
    const startNote =
      `从大安起${hour}时落${name(ri)}（时辰代表日）；` +
      `再自此宫起${ZHI[cfg.ke]}刻，落${name(shen)}为身宫（刻代表时辰）。`;
    return { ri, shen, zhiIdx: cfg.ke, startNote };
  }
  if (cfg.mode === 'number') {
    const num = cfg.num ?? 1;
    const left = remainder(num);
    const ri = palaceAt(left - 1);
    const shen = body(ri);
    const startNote = `${num} ÷ 6 余 ${left}，自大安起数落${name(ri)}；再起${hour}时，落${name(shen)}为身宫。`;
    return { ri, shen, zhiIdx: zhi, startNote };
  }
  const { month = 1 } = cfg;
  const monthPalace = palaceAt(month - 1);
  const ri = palaceAt(monthPalace + day - 1);
  const shen = body(ri);
  const startNote =
    `从大安起${month}月落${name(monthPalace)}，月上起${day}日落${name(ri)}，` +
    `日上起${hour}时落${name(shen)}。`;
  return { ri, shen, zhiIdx: zhi, startNote };
}

/** A row of six laid over the palaces, its first entry on `start`. */
const layFrom = <T>(row: Six<T>, start: Palace): Six<T> => eachPalace((i) => row[palaceAt(i - start)]);

function useGodPalaces(
  category: Category,
  { ri, shen }: Count,
  gods: readonly GodName[],
  kin: Six<Kin>,
): Palace[] {
  const found: Palace[] = [];
  for (const spec of category.y) {
    if (spec === '日宫') found.push(ri);
    else if (spec === '自身') found.push(shen);
    else found.push(...PALACES.filter((i) => (gods[i] === spec || kin[i] === spec) && !found.includes(i)));
  }
  return found;
}

export function buildChart(cfg: LrCfg): LrChart {
  const counted = count(cfg);
  const { ri, shen, zhiIdx } = counted;
  const day = cfg.dayGZ ?? dayGZ(new Date());
  const yueM = (cfg.mode === 'zeji' && cfg.month) || cfg.lunarMonth;
  const season = WX_SEASON[monthBranch(yueM)];

  const self = ZHI_WX[zhiIdx];
  const zhis = eachPalace((i) => branchOf(zhiIdx + 2 * palaceAt(i - shen)));
  const qins = eachPalace<Kin>((i) => (i === shen ? '自身' : wxRel(ZHI_WX[zhis[i]], self)));
  const gods = layFrom(GODS, palaceAt(zhiIdx));
  const cat = categoryOf(cfg.cat);
  return {
    ...counted,
    stars: layFrom(STARS, ri),
    gods,
    gods2: eachPalace((i) => godByName(GODS2[palaceAt(i - day.zi)])),
    zhis,
    qins,
    selfQin: wxRel(GONGS[shen].wx, self),
    wang: eachPalace((i) => WANG[season][GONGS[i].wx]),
    zhiWang: eachPalace((i) => WANG[season][ZHI_WX[zhis[i]]]),
    yueM,
    yueZhi: ZHI[monthBranch(yueM)],
    season,
    dayGZ: day,
    xk: xunOf(day.idx),
    cat,
    yongIdx: useGodPalaces(
      cat,
      counted,
      gods.map((god) => god.n),
      qins,
    ),
    cfg,
    catLabel: cfg.cat || OTHER,
    catPicked: cfg.cat !== '',
  };
}

/** The palace that answers: the first use god's, or the asker's own when no palace carries it. */
export const verdictPalace = (chart: LrChart): Palace => chart.yongIdx[0] ?? chart.shen;
