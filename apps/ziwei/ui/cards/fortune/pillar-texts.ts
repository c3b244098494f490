import type { TenGod } from '../../../core/wuxing.ts';
import type { BaziChart } from '../../../pillars/bazi-fusion/index.ts';
import type { PlainDecadeCard } from '../../../pillars/plain/index.ts';

/** What goes well for somebody whose useful elements bring these gods. */
export const XI_WORD = {
  正财: '钱',
  偏财: '钱',
  正官: '工作',
  七杀: '工作',
  食神: '手艺',
  伤官: '表达',
  正印: '学习',
  偏印: '学习',
  比肩: '朋友',
  劫财: '朋友',
} satisfies Record<TenGod, string>;

export const NOT_FOR_MINORS: readonly string[] = [XI_WORD.正财, XI_WORD.正官];

/** What drives a year, by the god of its stem. */
export const GOD_TALK = {
  正财: '钱靠做事换，稳',
  偏财: '机会多但来去快',
  正官: '讲规矩、容易被看见',
  七杀: '压力与机会并来',
  正印: '有人帮、宜学习沉淀',
  偏印: '想法多，容易钻牛角尖',
  食神: '舒展，适合把想法落地',
  伤官: '表达强，也容易不满',
  比肩: '靠自己和同伴',
  劫财: '分利与竞争并现',
} satisfies Record<TenGod, string>;

/** A minor neither earns nor shares profits. */
export const MINOR_TALK: Readonly<Record<TenGod, string>> = {
  ...GOD_TALK,
  正财: '下多少功夫，见多少成果',
  劫财: '同伴多，也爱比一比',
};

export const BZ_VARIANT = {
  strong: '这块这十年接得住，往这边使力',
  none: '',
  weak: '这块这十年吃力，先稳住别硬顶',
} satisfies Record<PlainDecadeCard['variant'], string>;

export const STRENGTH = {
  strong: { word: '偏强', say: '偏强，扛得住事' },
  weak: { word: '偏弱', say: '偏弱，硬扛会累' },
  even: { word: '匀', say: '还算匀' },
};

/** Somebody by the stem of their day of birth; it goes on from 你. */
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
  season: '生在顺着你的季节，闲着反而难受',
  company: '身边总有人跟你一条心，累了有人替',
  roots: '根扎得深，起落大一点也站得住',
  middling: '忙一阵歇两天，就又有劲了',
};

export const STRENGTH_SAY: Readonly<Record<Exclude<BaziChart['wang']['level'], '身强' | '偏强'>, string>> = {
  中和: '忙一阵歇一阵，最合适',
  偏弱: '先找好帮手，做什么都轻一半',
  身弱: '事情分几回做，反而做得完',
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

/** What helps in a decade, by the god of its stem; read at ten and at ninety. */
export const DECADE_HELP: Readonly<Record<TenGod, string>> = {
  正财: '一点一点攒，攒下的都是自己的。',
  偏财: '路子宽、变化多，先留一样稳的，再去试新的。',
  正官: '有人看着你怎么做，答应的做到了，别人就信你。',
  七杀: '急事来了，一次顾一件，别的先放着。',
  正印: '有人照应，适合学点东西、养养身体，不用赶。',
  偏印: '你爱往深里想，挑一样少有人懂的去学，很合适。',
  食神: '日子舒展些，把喜欢的那一样慢慢做精。',
  伤官: '你想按自己的法子来，话说得软一点，路就更宽。',
  比肩: '身边有同路的人，伴可以一起找，主意还得自己拿。',
  劫财: '来往的人多，东西分得清楚，交情就长。',
};

/** What helps in a year; it stands behind what drives it. */
export const YEAR_HELP: Readonly<Record<TenGod, string>> = {
  正财: '不用跟别人比快，做完一件算一件。',
  偏财: '想要的先问清楚，再伸手。',
  正官: '说好的日子按时做完，就留下好印象。',
  七杀: '先挑最要紧的一件做完，再看下一件。',
  正印: '想学的那一样，可以开口找人教了。',
  偏印: '想来想去定不下时，找个人说出来就清楚了。',
  食神: '一直想做的那件事，可以动手了。',
  伤官: '心里有话，挑要紧的说一句就够。',
  比肩: '遇事找个伴，能省一半力气。',
  劫财: '一起做的事，谁出多少先说好。',
};
