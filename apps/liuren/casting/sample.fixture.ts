/** The cast that the tests read: day 3 at 辰 in the fifth month, on a day 甲辰. */
import type { LrCfg } from '../types.ts';

export const sampleCfg = (given: Partial<LrCfg> = {}): LrCfg => ({
  mode: 'ritime',
  zhi: 4,
  ke: 0,
  cat: '',
  fmt: 'auto',
  ask: '',
  question: '',
  timeLabel: '2024-06-08 08:20 起课',
  day: 3,
  lunarText: '5月3日',
  lunarMonth: 5,
  dayGZ: { idx: 40, gan: '甲', zhi: '辰', zi: 4, gz: '甲辰' },
  ...given,
});
