import { isRetired } from '../../core/reader.ts';
import type { Hua } from '../../core/types.ts';
import type { Matter } from './palace-texts.ts';

/** How the procedure speaks to readers of different ages: about the same palaces, but each in their own life. */

export type KinPalace = '父母' | '兄弟' | '夫妻' | '子女' | '交友' | '田宅';

export interface Voice {
  /** The plain matter that a palace stands for. */
  gist: Readonly<Record<Matter, string>>;
  /** In the order in which the six kin are read. */
  kin: Readonly<Record<KinPalace, string>>;
  /** What somebody's transformation makes of the reader. */
  stance: Readonly<Record<Hua, string>>;
  money: string;
  /** Whether income and investments are theirs already. */
  earns: boolean;
  /** How trouble in one matter reaches the others. */
  links: { body: string; money: string; work: string };
}

const INCOME_AND_INVESTMENT =
  '收入看官禄（公司派给你的）和交友（客户和口碑），投资看财帛。混在一起看，会把加薪当成投资，把投资亏了当成没收入。';
const SCALE =
  '大小只给一把尺子，不是许诺：禄约 100 万、权约 50 万、科约 30 万、忌常不足 30 万，这是照普通人家定的，看地方往上调。' +
  '禄落到田宅，是钱存进家底，不算收入。';

const GROWN: Voice = {
  gist: {
    命: '你自己',
    兄弟: '兄弟姐妹',
    夫妻: '另一半',
    子女: '孩子',
    财帛: '钱',
    疾厄: '身体',
    迁移: '出门在外',
    交友: '朋友同事',
    官禄: '工作',
    田宅: '家和房子',
    福德: '心情',
    父母: '长辈和文书',
  },
  kin: {
    父母: '父母',
    兄弟: '兄弟姐妹',
    夫妻: '另一半',
    子女: '子女',
    交友: '朋友同事',
    田宅: '家里',
  },
  stance: {
    禄: '他对你是给好处',
    权: '他对你带要求、给压力',
    科: '他对你讲道理、留余地',
    忌: '他的事常让你操心，有话商量着来',
  },
  money: `钱要分两件事看：${INCOME_AND_INVESTMENT}${SCALE}`,
  earns: true,
  links: {
    body: '身体一紧，情绪就差，家里的气氛和两个人的耐性都会跟着变',
    money: '钱上有压力，工作就不敢松手，回到家也容易没耐性',
    work: '工作一忙一卡，陪伴的时间先被牺牲，关系就容易生疏',
  },
};

const YOUNG: Voice = {
  gist: {
    ...GROWN.gist,
    夫妻: '最要好的人',
    子女: '比你小的伙伴',
    财帛: '零花钱',
    交友: '同学朋友',
    官禄: '功课',
    田宅: '家里',
    父母: '爸妈和老师',
  },
  kin: { ...GROWN.kin, 夫妻: '最要好的人', 子女: '比你小的伙伴', 交友: '同学朋友' },
  stance: {
    禄: '他待你好，有好东西想着你',
    权: '他对你期望高，要求也多',
    科: '他肯跟你讲道理',
    忌: '他放不下你，话会多一些',
  },
  money:
    '钱现在是家里大人在管，这一步留到自己挣钱以后再看：收入看官禄（做事得来的）和交友（别人帮着带来的），存钱和投资看财帛。',
  earns: false,
  links: {
    body: '身体一累，心情就差，跟家里人说话也容易冲',
    money: '想买的东西买不到，做功课也静不下心，跟爸妈商量一个存法就好',
    work: '功课一紧，陪朋友和家人的时间先少了，周末补回来',
  },
};

const RETIRED: Voice = {
  ...GROWN,
  gist: { ...GROWN.gist, 子女: '孩子和孙辈', 交友: '老朋友', 官禄: '手上张罗的事' },
  kin: { ...GROWN.kin, 交友: '老朋友' },
  money: `钱要分两件事看，退下来也一样，退休金和别人请你帮忙的酬劳都算收入：${INCOME_AND_INVESTMENT}${SCALE}`,
  links: {
    ...GROWN.links,
    money: '钱上有压力，夜里就睡不踏实，跟家里人说话也容易急',
    work: '手上张罗的事一多，陪家人和老朋友的时间先少了，关系就容易生疏',
  },
};

export function voiceFor(age: number | undefined): Voice {
  if (age === undefined) return GROWN;
  return age < 18 ? YOUNG : isRetired({ age }) ? RETIRED : GROWN;
}
