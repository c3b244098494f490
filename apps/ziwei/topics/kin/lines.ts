/** One sentence on each relative, by how much of the chart's movement rests on them. */

export type KinLevel = '多' | '中' | '少';
type Lines = Readonly<Record<KinLevel, string>>;

const ELDERS: Lines = {
  多: '惦记着你，有事肯替你张罗。',
  中: '逢年过节走动，平时打个电话。',
  少: '见面不多，得空多去看看。',
};
const JUNIORS: Lines = {
  多: '跟你走得近，有事愿意来商量。',
  中: '大体和气，平时各过各的日子。',
  少: '来往不多，少管一点，反而处得来。',
};

const KIN_LINE = {
  父: { 多: '来往密，遇事愿意跟你商量。', 中: '礼数到了，深谈不多。', 少: '各过各的，走动不多。' },
  母: {
    多: '来往密，愿意跟你讲心里话。',
    中: '家常话多，正事上不常商量。',
    少: '聚少，心里话不容易说开。',
  },
  夫: {
    多: '能商量事，日子过得住。',
    中: '日子过得下去，摩擦也不少。',
    少: '各忙各的时候多，坐下来吃顿饭，话就近了。',
  },
  子: {
    多: '亲近，愿意跟你讲心里话。',
    中: '大体亲近，管得多了会回嘴。',
    少: '带养上多费心，长大以后才慢慢近。',
  },
  兄: {
    多: '同辈里最靠得住的一个。',
    中: '逢节走动，平时各忙各的。',
    少: '来往少，钱上的事容易僵。',
  },
  公: {
    多: '长辈那头肯照应，遇事替你说话。',
    中: '礼数周全，真正交心的时候不多。',
    少: '走动不多，婆家的事少插手为好。',
  },
  婆: {
    多: '婆媳之间说得通，家务上肯配合。',
    中: '礼数往来为主，做法上各有各的习惯。',
    少: '住得近也话不多，各管各的一摊。',
  },
  领: {
    多: '肯带你、肯把机会给你。',
    中: '公事公办，不会格外照顾。',
    少: '各忙各的，想要什么得自己开口。',
  },
  同: { 多: '搭得上手，事情推得动。', 中: '相处得过去，深交的不多。', 少: '各管各的，配合起来费劲。' },
  友: { 多: '叫得动，肯为你出面。', 中: '有事叫得动，平时各忙各的。', 少: '面子上过得去，深交不多。' },
  祖: ELDERS,
  祖父: ELDERS,
  外公: ELDERS,
  外: ELDERS,
  媳: JUNIORS,
  孙: JUNIORS,
  次: JUNIORS,
} as const satisfies Record<string, Lines>;

export type KinKey = keyof typeof KIN_LINE;

/** Told to whoever still lives at home and goes to school. */
export const YOUNG_LINE: Partial<Record<KinKey, Lines>> = {
  父: {
    多: '愿意陪你，有事肯跟你商量。',
    中: '管你的吃穿和功课，心里话说得少。',
    少: '陪你的时候不多，想他了就直接说。',
  },
  母: {
    多: '贴心，愿意听你讲心里话。',
    中: '家常话多，心里话由你先开口就好。',
    少: '忙起来顾不上细听，挑她闲的时候慢慢说。',
  },
  兄: {
    多: '玩得到一起，有事会护着你。',
    中: '吵归吵，转头又和好。',
    少: '各玩各的，一起做件事就近了。',
  },
  领: {
    多: '肯教你，也愿意给你机会。',
    中: '对大家都一样，不懂的要自己开口问。',
    少: '不常留意到你，下课多去问一句就熟了。',
  },
  友: {
    多: '叫得动，肯帮你说话。',
    中: '和大家都玩得来，真要好的有一两个。',
    少: '慢热一点，要好的朋友得花时间处。',
  },
};

/** A man's parents-in-law are his wife's. */
const HIS_IN_LAWS: Partial<Record<KinKey, Lines>> = {
  公: { ...KIN_LINE.公, 少: '走动不多，岳家的事少插手为好。' },
  婆: { ...KIN_LINE.婆, 多: '跟你说得通，家里的事肯搭手。' },
};

export const lineOf = (key: KinKey, level: KinLevel, isMale: boolean): string =>
  ((isMale && HIS_IN_LAWS[key]) || KIN_LINE[key])[level];
