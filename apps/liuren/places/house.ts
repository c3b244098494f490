/** A cast read as a dwelling: 父母 is the house, the other kin its rooms and sides. */

import { gongByQin, missingOf } from '../casting/find.ts';
import { layersAt } from '../casting/layers.ts';
import type { GodName, LrChart, Luck, Palace, Relative, Zhi } from '../types.ts';
import { ZHAI_GOD, ZHAI_GOD_XD, ZHAI_JING, ZHAI_QIN } from './texts.ts';

/**
 * Sets the order of the rooms in the result, and also the relatives checked for absence.
 */
const ROOMS: readonly Relative[] = ['兄弟', '官鬼', '父母', '妻财', '子孙'];
const SIDES: readonly (readonly [Relative, string])[] = [
  ['子孙', '前'],
  ['兄弟', '后'],
  ['官鬼', '左'],
  ['妻财', '右'],
];

export interface LrHouse {
  gong: string;
  luck: Luck;
  god: GodName;
  zhi: Zhi;
  jing: string;
  godNote: string;
  /**
   * Relatives found in no palace are left out, so this may hold fewer than five entries; the same
   * goes for the sides below.
   */
  rooms: { qin: Relative; use: string; gong: string; god: GodName; luck: Luck }[];
  around: { pos: string; qin: Relative; gong: string; jing: string }[];
  special: string[];
  missing: Relative[];
}

/** What lies in the yard when these three meet. */
const YARD: readonly { god: GodName; zhis: readonly Zhi[]; wx: string; what: string }[] = [
  { god: '白虎', zhis: ['申', '酉'], wx: '金', what: '青石' },
  { god: '青龙', zhis: ['寅', '卯'], wx: '木', what: '树木' },
];
/**
 * Must stay the index of the palace that the yard texts call 赤口.
 */
const CHIKOU: Palace = 3;

/**
 * Gathers the door line, if 兄弟 is present, then any yard sign. A sign needs both its god and one
 * of its branches at 赤口: 白虎 with 申 gives 青石, 白虎 with 寅 gives nothing.
 */
function specials(chart: LrChart): string[] {
  const door = gongByQin(chart, '兄弟');
  const doorGod = door !== null && chart.gods[door].n;
  const { god, zhi } = layersAt(chart, CHIKOU);
  return [
    ...(doorGod ? [`六神临兄弟（房门墙壁）：${doorGod}——${ZHAI_GOD_XD[doorGod]}。`] : []),
    ...YARD.filter((sign) => sign.god === god.n && sign.zhis.includes(zhi)).map(
      ({ wx, what }) => `${god.n}临赤口、地支${zhi}（${wx}）：院内可能有${what}。`,
    ),
  ];
}

export function zhaiInfo(chart: LrChart): LrHouse {
  // With no 父母 in the cast, the house is read at the 身 palace; 父母 is then still listed under
  // missing.
  const house = gongByQin(chart, '父母') ?? chart.shen;
  const { gong, god, zhi } = layersAt(chart, house);
  // Returns a list of one or none, so that flatMap drops an absent relative. The null test must be
  // explicit because palace 0 is a valid index.
  const present = <T>(qin: Relative, of: (i: Palace) => T): T[] => {
    const i = gongByQin(chart, qin);
    return i === null ? [] : [of(i)];
  };
  return {
    gong: gong.n,
    luck: gong.luck,
    god: god.n,
    zhi,
    jing: ZHAI_JING[house],
    godNote: ZHAI_GOD[god.n],
    rooms: ROOMS.flatMap((qin) =>
      present(qin, (i) => {
        const room = layersAt(chart, i);
        return { qin, use: ZHAI_QIN[qin], gong: room.gong.n, god: room.god.n, luck: room.gong.luck };
      }),
    ),
    around: SIDES.flatMap(([qin, pos]) =>
      present(qin, (i) => ({ pos, qin, gong: layersAt(chart, i).gong.n, jing: ZHAI_JING[i] })),
    ),
    special: specials(chart),
    missing: missingOf(chart, ROOMS),
  };
}
