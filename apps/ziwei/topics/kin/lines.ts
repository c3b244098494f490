/** One sentence on each relative, by how much of the chart's movement rests on them. */

export type KinLevel = '多' | '中' | '少';
type Lines = Readonly<Record<KinLevel, string>>;

export type KinKey =
  | '父'
  | '母'
  | '夫'
  | '子'
  | '兄'
  | '领'
  | '同'
  | '友'
  | '祖'
  | '祖父'
  | '外公'
  | '外'
  | '媳'
  | '孙'
  | '次'
  | '公'
  | '婆';

/**
 * Partial on purpose of the type: 祖, 祖父, 外公, 外, 媳, 孙 and 次 have no sentence, and `lineOf` gives an
 * empty string for them.
 */
const KIN_LINE: Readonly<Partial<Record<KinKey, Lines>>> = {
  父: { 多: '来往密，遇事愿意跟你商量。', 中: '礼数到了，深谈不多。', 少: '各过各的，走动不多。' },
  母: {
    多: '来往密，愿意跟你讲心里话。',
    中: '家常话多，正事上不常商量。',
    少: '聚少，心里话不容易说开。',
  },
  夫: {
    多: '能商量事，日子过得住。',
    中: '日子过得下去，摩擦也不少。',
    少: '聚少离多，话不容易说到一处。',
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
    少: '对你不算上心，好处轮不到你。',
  },
  同: { 多: '搭得上手，事情推得动。', 中: '相处得过去，深交的不多。', 少: '各管各的，配合起来费劲。' },
  友: { 多: '叫得动，肯为你出面。', 中: '有事叫得动，平时各忙各的。', 少: '面子上过得去，深交不多。' },
};

/** A man's parents-in-law are his wife's. */
export function lineOf(key: KinKey, level: KinLevel, isMale: boolean): string {
  const line = KIN_LINE[key]?.[level] ?? '';
  // The table is worded for a wife. For a man 婆媳之间说得通 becomes 两人之间说得通, and 婆家的事 becomes 岳家的事.
  // `replace` changes the first match only, which is enough while a sentence holds each word at
  // most once.
  return isMale ? line.replace('婆媳', '两人').replace('婆家', '岳家') : line;
}
