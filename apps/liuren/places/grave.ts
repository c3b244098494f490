/** A cast read as a grave: 勾陈 is the grave field, 腾蛇 the soul, the kin those whom it concerns. */

import { gongByGod, gongByQin, missingOf } from '../casting/find.ts';
import { GONGS } from '../casting/palaces.ts';
import { taijiOf } from '../techniques/lookups.ts';
import type { GodName, LrChart, Luck, Relative } from '../types.ts';
import { type Notes, YIN_CAI_GOD, YIN_HUN, YIN_LIN_GOD, YIN_ZISUN, ZHAI_JING } from './texts.ts';

const SIDES: readonly (readonly [GodName, string])[] = [
  ['青龙', '左'],
  ['白虎', '右'],
  ['朱雀', '前'],
  ['玄武', '后'],
];
const KIN: readonly Relative[] = ['子孙', '妻财', '兄弟', '官鬼'];

export interface KinPlace {
  gong: string;
  god: GodName;
  /** Empty when neither god nor palace says nothing here. */
  note: string;
}

export interface LrGrave {
  gong: string;
  luck: Luck;
  jing: string;
  hunGong: string;
  hun: string;
  zi: KinPlace | null;
  cai: KinPlace | null;
  lin: KinPlace | null;
  men: KinPlace | null;
  si4: { god: GodName; pos: string; gong: string; jing: string }[];
  /** Empty when the grave field is the asker's own palace. */
  dir: string;
  missing: Relative[];
}

export function yinInfo(chart: LrChart): LrGrave {
  const field = gongByGod(chart, '勾陈');
  const soul = gongByGod(chart, '腾蛇');
  const toward = taijiOf(chart).find(({ gi }) => gi === field);
  const kin = (qin: Relative, notes: Notes): KinPlace | null => {
    const i = gongByQin(chart, qin);
    if (i === null) return null;
    const god = chart.gods[i].n;
    return { gong: GONGS[i].n, god, note: notes[god] ?? notes[GONGS[i].n] ?? '' };
  };
  return {
    gong: GONGS[field].n,
    luck: GONGS[field].luck,
    jing: ZHAI_JING[field],
    hunGong: GONGS[soul].n,
    hun: YIN_HUN[soul],
    zi: kin('子孙', YIN_ZISUN),
    cai: kin('妻财', YIN_CAI_GOD),
    lin: kin('兄弟', YIN_LIN_GOD),
    men: kin('官鬼', {}),
    si4: SIDES.map(([god, pos]) => {
      const i = gongByGod(chart, god);
      return { god, pos, gong: GONGS[i].n, jing: ZHAI_JING[i] };
    }),
    dir: toward ? `${toward.dir}（地支${toward.zhi}·${toward.zhiDir}）` : '',
    missing: missingOf(chart, KIN),
  };
}
