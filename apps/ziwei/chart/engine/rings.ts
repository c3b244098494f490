import { mod } from '../../core/ganzhi.ts';
import type { Branch, Bureau, Twelve } from '../../core/types.ts';
import { sanheGroup } from './year.ts';

/** The four rings of twelve gods that are laid over the palaces. */

export const BOSHI12: Twelve<string> = [
  '博士',
  '力士',
  '青龙',
  '小耗',
  '将军',
  '奏书',
  '飞廉',
  '喜神',
  '病符',
  '大耗',
  '伏兵',
  '官府',
];
export const CHANGSHENG12: Twelve<string> = [
  '长生',
  '沐浴',
  '冠带',
  '临官',
  '帝旺',
  '衰',
  '病',
  '死',
  '墓',
  '绝',
  '胎',
  '养',
];
export const JIANGQIAN12: Twelve<string> = [
  '将星',
  '攀鞍',
  '岁驿',
  '息神',
  '华盖',
  '劫煞',
  '灾煞',
  '天煞',
  '指背',
  '咸池',
  '月煞',
  '亡神',
];
export const SUIQIAN12: Twelve<string> = [
  '岁建',
  '晦气',
  '丧门',
  '贯索',
  '官符',
  '小耗',
  '大耗',
  '龙德',
  '白虎',
  '天德',
  '吊客',
  '病符',
];

/** 长生 stands at 申, 亥, 巳, 申 or 寅. */
const CHANGSHENG_START: Record<Bureau, Branch> = { 2: 8, 3: 11, 4: 5, 5: 8, 6: 2 };
/** 将星 stands at the middle branch of the year's triad: 午, 子, 酉 or 卯. */
const JIANGXING = [6, 0, 9, 3] as const;

export interface RingStarts {
  lucun: Branch;
  ju: Bureau;
  yearZhi: Branch;
  /** The decades' direction, which the first two rings share. */
  forward: boolean;
}

export function godsAt(branch: Branch, { lucun, ju, yearZhi, forward }: RingStarts) {
  const from = (start: Branch) => mod(branch - start, 12);
  const along = (start: Branch) => mod(forward ? branch - start : start - branch, 12);
  return {
    boshi: BOSHI12[along(lucun)],
    changsheng: CHANGSHENG12[along(CHANGSHENG_START[ju])],
    jiangqian: JIANGQIAN12[from(JIANGXING[sanheGroup(yearZhi)])],
    suiqian: SUIQIAN12[from(yearZhi)],
  };
}
