import type { TenGod } from '../../../core/wuxing.ts';
import type { BaziChart } from '../../../pillars/bazi-fusion/index.ts';
import type { PlainDecadeCard, TopicKey } from '../../../pillars/plain/index.ts';

/** Somebody by the stem of their day of birth. */
export const STEM_SAY: readonly string[] = [
  '像一棵大树，认准了方向就往上长，不爱拐弯',
  '像爬墙的花藤，硬的地方会绕过去，一点点往上走',
  '像太阳，走到哪儿，哪儿就热闹一点',
  '像一盏灯，白天不显眼，要紧的时候才看出它有多亮',
  '像一座山，遇事不慌，别人心里没底时爱靠过来',
  '像园子里的土，肯照料，谁来都能长出点东西',
  '像一块铁，直来直去，经得起敲打',
  '像磨过的玉，讲究细处，差一点也不肯将就',
  '像一条大河，点子多，路堵了就换个方向流',
  '像细雨，不声不响，做过的事日子久了才看得见',
];

/** Most people stand strong: what they have their strength from says more. */
export const STRONG_SAY = {
  season: '生在顺着你的季节，底子厚，闲着反而难受',
  company: '身边总有人跟你一条心，累了有人替',
  roots: '根扎得深，起落大一点也站得住',
  middling: '底子偏强，忙一阵歇两天，就又有劲了',
};

export const STRENGTH_SAY: Readonly<Record<Exclude<BaziChart['wang']['level'], '身强' | '偏强'>, string>> = {
  中和: '底子匀，忙一阵歇一阵最合适',
  偏弱: '底子偏弱，硬扛会累，先找好帮手',
  身弱: '底子薄一些，事情分几回做，反而做得完',
};

/** Where strength is well spent, by the gods that somebody's useful elements bring. */
const USE = {
  task: '有人给你定个目标、定个日子，你做得更好',
  craft: '拿手的那一样，做得越久越省力',
  word: '把想法说出来、写下来，路就宽了',
  study: '多学一样、多问一个人，心里就稳一分',
  friend: '找个伴一起做，比一个人硬撑走得远',
};

export const USE_SAY = {
  正财: '力气用在看得见收成的事上，最不浪费',
  偏财: '几条路摆在面前，先挑能马上试一试的那条',
  正官: USE.task,
  七杀: USE.task,
  食神: USE.craft,
  伤官: USE.word,
  正印: USE.study,
  偏印: USE.study,
  比肩: USE.friend,
  劫财: USE.friend,
} satisfies Record<TenGod, string>;

/** What drives a decade, by the god of its stem; read at ten and at ninety. */
export const DECADE_TALK: Readonly<Record<TenGod, string>> = {
  正财: '这十年靠一点一点攒，攒下的都是自己的。',
  偏财: '这十年路子宽、变化多，先留一样稳的，再去试新的。',
  正官: '这十年有人看着你怎么做，答应的做到了，别人就信你。',
  七杀: '这十年事情来得急，一次顾一件，别的先放着。',
  正印: '这十年有人照应，适合学点东西、养养身体，不用赶。',
  偏印: '这十年你爱往深里想，挑一样少有人懂的去学，很合适。',
  食神: '这十年日子舒展些，把喜欢的那一样慢慢做精。',
  伤官: '这十年你想按自己的法子来，话说得软一点，路就更宽。',
  比肩: '这十年身边有同路的人，伴可以一起找，主意还得自己拿。',
  劫财: '这十年来往的人多，东西分得清楚，交情就长。',
};

/** What drives a year, by the god of its stem. */
export const YEAR_TALK: Readonly<Record<TenGod, string>> = {
  正财: '今年下多少功夫，见多少收成，不用跟别人比快。',
  偏财: '今年机会来得快，走得也快，想要的先问清楚再伸手。',
  正官: '今年做的事有人看着，按时做完，就留下好印象。',
  七杀: '今年急事和机会一起来，先挑最要紧的一件做完。',
  正印: '今年有人肯帮你，适合静下来学点东西。',
  偏印: '今年想法多，想来想去定不下时，找个人说出来就清楚了。',
  食神: '今年心里松快些，一直想做的那件事可以动手了。',
  伤官: '今年点子多，不满也多，挑要紧的说一句就够。',
  比肩: '今年多半靠自己，遇事找个同伴，能省一半力气。',
  劫财: '今年一起玩、一起忙的人多，谁出多少先说好。',
};

export const VARIANT_SAY = {
  strong: '接得住，往这边使力',
  none: '机会有，接不接看你',
  weak: '费力些，先稳住，别硬顶',
} satisfies Record<PlainDecadeCard['variant'], string>;

/** Topics whose common word would speak of something else to the young or the old. */
export const OTHER_WORDS: readonly { k: TopicKey; from: number; to: number; word: string }[] = [
  { k: '自身', from: 0, to: Infinity, word: '自己' },
  { k: '事业', from: 0, to: 23, word: '要做的事' },
  { k: '事业', from: 60, to: Infinity, word: '要做的事' },
  { k: '财运', from: 0, to: 17, word: '零花钱' },
  { k: '考运', from: 0, to: Infinity, word: '考试' },
  { k: '父母', from: 60, to: Infinity, word: '上一辈' },
  { k: '双亲', from: 50, to: Infinity, word: '亲戚' },
  { k: '子女', from: 0, to: Infinity, word: '孩子晚辈' },
  { k: '出外', from: 0, to: Infinity, word: '出门' },
];
