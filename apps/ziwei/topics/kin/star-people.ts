/** What somebody is like by the main star of their palace, and what brings you closer; fits any relative or friend. */

import type { MainStar } from '../../core/main-stars.ts';
import { starsSeen } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, PalaceName } from '../../core/types.ts';

/**
 * Both are fragments that personSay sets into a sentence: like stands before 的人, closer before the
 * full stop, so neither ends in punctuation.
 */
interface Person {
  like: string;
  closer: string;
}

/**
 * The satisfies check makes a missing main star a type error.
 */
export const STAR_PERSON = {
  紫微: { like: '有主见、爱面子', closer: '当着别人多给一分尊重，私下什么都好商量' },
  天机: { like: '脑子快、主意多', closer: '聊新鲜事最投缘，说好的事帮着记一笔' },
  太阳: { like: '热心、爱张罗', closer: '开口请帮忙一般都肯，别忘了当面道谢' },
  武曲: { like: '话不多、做事实在', closer: '有事直说，比客套管用' },
  天同: { like: '随和、不爱争', closer: '笑着说，比讲道理管用' },
  廉贞: { like: '好恶分明、熟了才交心', closer: '玩笑别开过头，答应的事要做到' },
  天府: { like: '稳重、会打算', closer: '有事提前说，别临时催' },
  太阴: { like: '心细、话藏在心里', closer: '多问一句“怎么了”，能少好些误会' },
  贪狼: { like: '爱热闹、兴趣多', closer: '找件都喜欢的事一起做，最容易走近' },
  巨门: { like: '爱问到底、嘴快心软', closer: '别在气头上争对错，隔天再说就通了' },
  天相: { like: '讲礼数、怕让人为难', closer: '想要什么说具体些，别让人猜' },
  天梁: { like: '爱照应人、也爱讲道理', closer: '先听完，再说自己的打算' },
  七杀: { like: '性子直、来去都快', closer: '有话当面讲，别绕弯子' },
  破军: { like: '想到就做、常改主意', closer: '约好的事，提前一天再问一句' },
} satisfies Record<MainStar, Person>;

/**
 * Goes by the first star that starsSeen lists. With 七杀 and 他 it says 他多半是性子直、来去都快的人：有话当面讲，别绕弯子。
 * Without an entry for that star the text is empty, so callers can append it as it is.
 */
export function personSay(chart: Chart, name: PalaceName, called: string): string {
  const person = entryOf<Person>(STAR_PERSON, starsSeen(chart, name)[0] ?? '');
  return person ? `${called}多半是${person.like}的人：${person.closer}。` : '';
}
