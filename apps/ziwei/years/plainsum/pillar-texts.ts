import type { TenGod } from '../../core/wuxing.ts';

/** What the four pillars make of a person. */

export const GOD_SELF: Readonly<Record<TenGod, string>> = {
  比肩: '主意定得下来，不太求人',
  劫财: '对朋友大方，肯给，钱上不抠',
  食神: '懂享受、有口福，做事有自己的节奏',
  伤官: '才气外露、嘴不绕，听不得人家管',
  正财: '钱看得实，过日子算得清',
  偏财: '来钱路子活，出手也大方',
  正官: '讲规矩、肯担责，做事有分寸',
  七杀: '性子硬、不怕事，敢出头',
  正印: '有人帮衬，心里有靠，肯学',
  偏印: '想得比别人深一层，脑子拐得弯多',
};

/** Of a parent: the own character instead of the support that you have from them. */
export const GOD_KIN: Readonly<Partial<Record<TenGod, string>>> = { 正印: '心软、护着家里人，爱学东西' };

export const LEVEL_SELF: Readonly<Record<string, string>> = {
  身强: '扛得住事，能出力',
  偏强: '扛得住事，能出力',
  中和: '底子匀，不偏哪一头',
  偏弱: '底子不算厚，别太勉强',
  身弱: '底子不算厚，别太勉强',
};

/** Of equal counts the earlier speaks. */
export const GOD_WORK: readonly (readonly [TenGod, string])[] = [
  ['七杀', '你敢担事、敢拍板'],
  ['正官', '你做事讲规矩，按流程来'],
  ['伤官', '你靠本事和表达吃饭'],
  ['食神', '你靠手艺和耐心吃饭'],
  ['偏印', '你靠一门偏门本事吃饭'],
  ['正印', '你靠专业和资历吃饭'],
  ['偏财', '你对机会和来钱的路子敏感'],
  ['正财', '你对钱和结果算得清'],
];

export const MONEY_BY_COUNT = {
  none: '钱上不是靠横财，更多是一份一份挣',
  one: '钱主要靠一份稳当收入，够用但要算着花',
  more: '钱的路子不止一条，靠工资也靠别的进项',
};
