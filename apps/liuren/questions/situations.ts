/** What the answering palace says of a matter's state, and what the asker's own kin adds to it. */

import { type CatName, catName } from '../casting/categories.ts';
import type { LrChart, Relative, Six } from '../types.ts';

/**
 * The state of a matter as one palace tells it; the palace's number is the index into SIT.
 */
export interface Situation {
  n: string;
  tone: string;
  pace: string;
  act: string;
  color: string;
}

/**
 * The order must follow Palace: index 2 is 速喜, so a cast answered there reads 速至速决 with the pace
 * 速.
 */
export const SIT: Six<Situation> = [
  { n: '静守待成', tone: '平吉', pace: '缓', act: '宜守不宜进，静候其变', color: '#2f6c60' },
  { n: '拖延反复', tone: '平', pace: '迟', act: '不可求快，须多次往返、留出余量', color: '#b18a32' },
  { n: '速至速决', tone: '吉', pace: '速', act: '机不可失，宜速断速决，可一不可再', color: '#a5372c' },
  { n: '阻隔口舌', tone: '凶', pace: '滞', act: '防口舌差错与破耗，宜避锋芒、留凭据', color: '#5b5142' },
  { n: '和合顺遂', tone: '吉', pace: '顺', act: '宜合伙商议、托人引荐、见面相谈', color: '#2f6c60' },
  { n: '落空无果', tone: '凶', pace: '空', act: '不宜强求，宜另作打算；占凶事反主无妨', color: '#8d8069' },
];

/**
 * Sorts the kin for one category. A kin left out of all three lists does not decide, which differs
 * from being in mid.
 */
interface SelfKin {
  good: readonly Relative[];
  bad: readonly Relative[];
  /**
   * Decides, but only with effort.
   */
  mid: readonly Relative[];
  /**
   * Returned with every rating, the undecided one too, so it has to read well beside each of them.
   */
  note: string;
}

/** Categories in which the asker's kin decides nothing. */
const neutral = (note: string): SelfKin => ({ good: [], bad: [], mid: [], note });

/**
 * The satisfies clause makes a missing category a type error, so a new CatName needs an entry
 * here. In 考试学业, 兄弟 stands in no list and therefore comes out as undecided.
 */
const QIN_FIX = {
  求财投资: {
    good: ['妻财', '子孙'],
    bad: ['兄弟'],
    mid: ['父母', '官鬼'],
    note: '自身妻财、子孙主事利进账；自身兄弟主事防同行分利、朋友借支。',
  },
  婚姻感情: {
    good: ['妻财', '官鬼', '子孙'],
    bad: ['兄弟', '父母'],
    mid: [],
    note: '自身妻财、官鬼、子孙主事利感情；兄弟、父母主事易有旁人插手。',
  },
  考试学业: {
    good: ['官鬼', '父母'],
    bad: ['妻财', '子孙'],
    mid: [],
    note: '自身官鬼、父母主事利考试；自身妻财、子孙主事不利。',
  },
  官司是非: neutral('自身六亲只看心境与助力，轻重仍看官鬼落宫，凭据与期限最要紧。'),
  疾病医药: {
    good: ['子孙'],
    bad: ['官鬼', '父母'],
    mid: ['妻财', '兄弟'],
    note: '自身子孙主事，调养得力；官鬼、父母主事较为劳神，更要听医生的。',
  },
  失物寻人: neutral('自身六亲不定得失，以用神落宫看方位，以六神看藏处。'),
  出行迁移: {
    good: ['子孙', '妻财'],
    bad: ['官鬼'],
    mid: ['父母', '兄弟'],
    note: '自身子孙、妻财主事，路上轻松；官鬼主事多劳累，行程宜放宽。',
  },
  工作求职: {
    good: ['官鬼'],
    bad: ['子孙'],
    mid: [],
    note: '自身官鬼主事，担当与机会同来；子孙主事，心不愿受拘束。',
  },
  孕育求子: {
    good: ['子孙', '妻财'],
    bad: ['父母'],
    mid: [],
    note: '自身子孙、妻财主事较顺；父母主事多劳心，宜放松并按时检查。',
  },
  阳宅风水: neutral('自身六亲只说住的人心安不安，房屋好坏仍看父母落宫。'),
  阴宅风水: neutral('自身六亲只说后人的心意，坟地安稳与否仍看勾陈落宫。'),
  音信快递: neutral('自身六亲不改迟速，音信的早晚仍以父母落在哪一宫为准。'),
  合作对方: neutral('自身六亲说的是自己的姿态，对方的诚意看日宫与所临六神。'),
  竞赛比赛: neutral('自身六亲只添一点气势，胜负仍以身宫与日宫的强弱相较。'),
  其他事项: neutral('自身六亲作旁证，主线仍看身宫落在哪里、临什么六神。'),
} satisfies Record<CatName, SelfKin>;

/** How the kin that governs the asker weighs on what is asked. */
export function selfKin({ cfg, selfQin }: LrChart): { rating: string; decides: boolean; note: string } {
  // The annotation widens the lists: the table keeps narrower literal types, whose includes would
  // not accept every Relative.
  const { good, bad, mid, note }: SelfKin = QIN_FIX[catName(cfg.cat)];
  // The lists are tried in turn and the first hit wins, so a kin should stand in one list only.
  // With 求财投资 and 兄弟 as the asker's kin, good misses and bad hits: 不利, and it decides.
  if (good.includes(selfQin)) return { rating: '有利', decides: true, note };
  if (bad.includes(selfQin)) return { rating: '不利', decides: true, note };
  if (mid.includes(selfQin)) return { rating: '平（须费力）', decides: true, note };
  // Reached by the neutral categories, whose lists are empty, and by a kin that its category
  // leaves out. The caller learns from decides that the rating carries no weight.
  return { rating: '中性，以用神落宫为主', decides: false, note };
}
