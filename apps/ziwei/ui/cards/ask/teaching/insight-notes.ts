/*
 * Supplies two notes on how a topic is read: the method beside the insight's heading and the tag
 * beside the answer's title. Both settle the age gates and 'peach' before they look the kind up in
 * a partial table. A kind without an entry gets a general method, or a tag by the question's
 * intent.
 */
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { isGate } from '../gate.ts';

/** By which method a topic is read. */
const INS_NOTE: Readonly<Partial<Record<TopicAnswer['kind'], string>>> = {
  edu: '看化科落点与文书宫宫干，魁钺按教材原话作旁证；不看庙旺平陷，给区间不给绝对值',
  job: '看官禄宫干与命宫干的四化把工作带到哪一宫，星曜只作取象',
  marry: '看夫妻宫干四化定早晚；应期按流年四化入夫妻、流年命宫叠夫妻位合算',
  wealth: '看财帛宫干四化与逐年流年四化，进项与出项分开列，星曜只作取象',
  health: '看疾厄宫干四化与生年忌落点，煞星只取病形，病位指方向不作诊断',
  child: '看子女宫干四化与生年四化落点，星曜只取象，性别只作参考',
  shop: '按命主出钱、自己经营推，黄历宜忌与四柱合参',
  year: '只按四化落到主题宫（入／冲／自化）出象，不数吉凶、不比高下',
  exam: '只看流年四化有没有落到官禄与文书，答这一场，不给学历区间',
  kin: '看生年四化落点与两边宫干的四化对待（谁在给、谁放不下），星曜只取象',
  industry: '按星曜取象对行业，四化只说明这一行有没有被引动，不说合不合',
  flow: '看该年太岁四化落到哪几宫、忌犯不犯对宫，只说明事落在哪几块，不判高低',
};

/**
 * The gate must come first: a gated insight still has its kind, and the table would credit it with
 * a method that wasn't applied.
 */
export function methodOf(insight: TopicAnswer): string {
  if (isGate(insight)) return '按年纪先筛一遍，这个年纪还谈不上';
  if (insight.kind === 'peach') return `按这一年的${insight.label || '桃花'}与流月判，含月份与方位`;
  return INS_NOTE[insight.kind] ?? '由宫位与星曜归纳';
}

const TAG: Readonly<Partial<Record<TopicAnswer['kind'], string>>> = {
  child: '子女缘与时段一起看',
  year: '按这一年的四化公式判',
  exam: '按这一年的四化公式判，不出学历区间',
  shop: '择日列在推断之后，按黄历与四柱合参',
  flow: '不设单一主题，按这一年的太岁四化摊开看',
};

const BY_INTENT: Readonly<Record<string, string>> = {
  when: '问的是时间，先看推断给的年份',
  whether: '问的是与否，先看有据与无据',
};

/** The small print beside an answer's title. */
export function tagOf(insight: TopicAnswer | null, intent: string): string {
  if (insight?.kind === 'exam' && isGate(insight)) return '先看年纪 · 还没到考试的岁数';
  if (insight?.kind === 'peach') {
    return isGate(insight)
      ? '先看年纪 · 还不到谈感情的年纪'
      : `按这一年的${insight.label || '桃花'}与流月判，含月份与方位`;
  }
  // The kind wins over the intent: 'child' asked with 'when' keeps its own tag, 'job' with 'when'
  // gets the one on time, and 'job' with 'how' gets ''.
  return (insight && TAG[insight.kind]) || (BY_INTENT[intent] ?? '');
}
