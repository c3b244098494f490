/** How a child learns best, by the main star of the child's palace; to be read by the child or a parent. */

import type { MainStar } from '../../core/main-stars.ts';
import { starsSeen } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, PalaceName } from '../../core/types.ts';

export const LEARNER = {
  紫微: '喜欢被当成榜样，当面夸一句，劲头能管一周',
  天机: '脑子快、坐不久，二十分钟换一样功课最合适',
  太阳: '爱讲给别人听，当一回小老师，记得最牢',
  武曲: '认准了就肯下功夫，给个清楚的小目标就行',
  天同: '玩够了才学得进去，把功课变成游戏最管用',
  廉贞: '喜欢哪位老师，那一科就好，多找找每科有趣的地方',
  天府: '按部就班最安心，每天同一个时间写作业',
  太阴: '安静、记得细，晚饭后的一小时最学得进',
  贪狼: '样样都想试，挑一两样一直学下去',
  巨门: '问题多是好事，把“为什么”记下来，一个个去查',
  天相: '爱整齐、听得进道理，书桌收拾好就坐得住',
  天梁: '懂事早，道理讲清楚就肯做，不用跟别人比',
  七杀: '性子急，先做难的再做容易的，做完就去跑一跑',
  破军: '不爱照着来，换个自己的法子做，往往更快',
} satisfies Record<MainStar, string>;

export function learnerSay(chart: Chart, palace: PalaceName = '命宫'): string {
  const told = entryOf<string>(LEARNER, starsSeen(chart, palace)[0] ?? '');
  return told ? `${told}。` : '';
}
