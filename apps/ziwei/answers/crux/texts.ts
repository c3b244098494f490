import type { PalaceName } from '../../core/types.ts';

/** What the palace of a year's trouble governs, and one small thing to do in its month. */

type ByPalace = Readonly<Record<PalaceName, string>>;

export const SAY: ByPalace = {
  命宫: '你自己这个人——状态、心态，别人怎么看你',
  兄弟: '兄弟姐妹、同辈的人，还有身体上的手脚',
  夫妻: '伴侣和感情，两个人怎么相处',
  子女: '孩子、晚辈，也包括你一手带出来的人和事',
  财帛: '钱——怎么进来、怎么花出去',
  疾厄: '身体和情绪——累不累、睡不睡得好',
  迁移: '出门在外、换环境、跟外面的人打交道',
  交友: '同事、朋友、合作的人、下属',
  官禄: '工作、职务、手上担的那一摊事',
  田宅: '家、房子、家里的东西',
  福德: '心态和睡眠，还有花在自己身上的钱',
  父母: '父母长辈、上级、公家，还有文书证明这一类',
};

export const ACT: ByPalace = {
  命宫: '这个月别硬撑，先把自己和情绪看住',
  兄弟: '这个月跟同辈、合伙的人把账算清，别含糊',
  夫妻: '这个月少谈「到底怎么办」，先各自冷静',
  子女: '这个月孩子、晚辈的事别急着定',
  财帛: '这个月别做大额支出和投资决定',
  疾厄: '这个月身体有信号就停，别拖到它替你停',
  迁移: '这个月少跑远路、少换环境，能推就推',
  交友: '这个月合作、借钱都要留字据',
  官禄: '这个月少接新承诺，手上的事尽量落成文字',
  田宅: '这个月家里、房子的事别急着拍板',
  福德: '这个月情绪容易闷，找个能说的人说出来',
  父母: '这个月跟长辈、上级说话留文字，别只口头',
};

interface KidText {
  say: string;
  act: string;
  /** The last nominal age that is spoken to in this way. */
  until: 15 | 17;
}

/** The same for a minor, whose palaces hold other things. */
export const FOR_KIDS: Readonly<Partial<Record<PalaceName, KidText>>> = {
  官禄: {
    say: '学业和考试，还有在老师、同学眼里你是什么样',
    act: '这个月作业考试别临时赶，提前做完',
    until: 17,
  },
  夫妻: { say: '跟你最亲近的那个人的相处——家里、同伴', act: '这个月跟最亲近的人少赌气', until: 17 },
  财帛: { say: '手上的钱：零花、压岁钱，攒不攒得住', act: '这个月零花别乱借、别乱花', until: 15 },
  子女: { say: '身边比你小的、你带着的人', act: '这个月弟妹、同学的事别急着出头', until: 15 },
  交友: { say: '同学、朋友', act: '这个月跟同学的事当面说清，别传话', until: 17 },
  兄弟: { say: '兄弟姐妹、堂表的同辈，还有一起玩的人', act: '这个月跟同学、堂表兄妹的事别较劲', until: 17 },
  父母: { say: '爸妈长辈、老师，还有要交的材料', act: '这个月跟老师、家长别瞒着', until: 17 },
};
