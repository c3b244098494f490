import { steadily } from '../../../core/steady.ts';
import type { Chart } from '../../../core/types.ts';

/** Where love comes from, by what the formulas call it, for people who read no chart. */
const PLAINLY: readonly (readonly [said: string, plainly: readonly [string, ...string[]]])[] = [
  ['你自己：主动追、主动给机会', ['你先开口约人', '你先记住了对方的喜好']],
  [
    '另一半那边：他／她先走近你',
    ['对方先走近你', '对方先找话跟你聊', '对方先来请你帮个小忙', '对方先约你吃饭'],
  ],
  ['桃花自己找上门：年轻、玩心、走到身体', ['玩得来的人先动了心']],
  ['老相识：从住处、工作场所牵进来', ['住处或做事的地方早就认识的人']],
  ['从钱与应酬的场合来', ['吃饭聚会时认识的人']],
  ['从工作、同事、客户那边来', ['工作上认识的人']],
  ['长辈、文书那条线牵进来', ['长辈介绍的人']],
  ['从身体关系这条线起', ['处得久了，慢慢亲近起来']],
];

export const plainSource = (chart: Chart, told: string): string =>
  PLAINLY.reduce((text, [said, plainly]) => text.replace(said, steadily(chart, said, plainly)), told);
