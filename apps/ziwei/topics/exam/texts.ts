import type { Hua } from '../../core/types.ts';

/** The first that the year holds decides; what is struck by 禄, 权 or 科 decides nothing. */
export const VERDICTS: readonly { type: Hua; rel: '冲' | '入'; tier: string }[] = [
  { type: '忌', rel: '冲', tier: '这一场容易断' },
  { type: '忌', rel: '入', tier: '卡在一处' },
  { type: '科', rel: '入', tier: '名分进得来' },
  { type: '禄', rel: '入', tier: '资源进得来' },
  { type: '权', rel: '入', tier: '有推动，但不轻松' },
];

export const NO_VERDICT = {
  tier: '这一年没出象',
  say: '流年四化没有落到官禄与文书这两边，按平常发挥看，不必特意调整',
};

export const NOTE = '；考运只看这一年的流年四化落在官禄与文书哪一边，不给学历区间，也不排升学口年份。';

export const GATE_NOTE =
  '；按周岁到虚岁的常规学制折算：十二岁以后才谈考运。要看读书的底子，可以问「学业」或「孩子读书怎么样」。';

/** For a pupil: what the birth chart and the year say instead. */
export const pupilText = (learning: string, health: string): string =>
  '小学里的考试是学校自己的测验，不决定升学，「考不考得上」在这里没有落点。' +
  `能看的有两样：坐不坐得住、肯不肯读（${learning}），还有身体跟不跟得上（${health}）。`;

export const EARLY_TEXT = '这个年纪谈考运还太早。吃好、睡好、养成好习惯，比哪一年的运气都要紧。';

export const bookish = (place: string): string =>
  `${place}，孩子和书的缘分从这里看，往后读书的底子也在这里。`;
