/** What minor stars add to a person. The lower the rank, the sooner it is told. */

export interface MinorTrait {
  rank: number;
  say: string;
}

export const AUX_SELF: Readonly<Record<string, MinorTrait>> = {
  火星: { rank: 1, say: '急起来一刻也等不了，火气来得快，去得也快' },
  擎羊: { rank: 1, say: '说话直，明明是好意，听的人要过一会儿才明白' },
  铃星: { rank: 2, say: '不高兴不当场说，隔几天才一起说出来' },
  陀罗: { rank: 2, say: '别人说行了，你还想再改一遍' },
  地空: { rank: 2, say: '想法多得写不完，真动手的只有一两个' },
  地劫: { rank: 2, say: '小东西常丢常找，零碎开销也多' },
  天刑: { rank: 2, say: '看不得不公平，有人插队，你会出声' },
  天马: { rank: 2, say: '在家待不住，出去走一圈心情就好' },
  文曲: { rank: 3, say: '平常的一件事，从你嘴里说出来就好听' },
  文昌: { rank: 3, say: '看到错字、放歪的东西，忍不住想改过来' },
  禄存: { rank: 3, say: '东西用旧了才换，好的总舍不得用' },
  左辅: { rank: 4, say: '人缘不错，没开口就有人来搭手' },
  右弼: { rank: 4, say: '人缘不错，没开口就有人来搭手' },
  天魁: { rank: 4, say: '年长的人喜欢点拨你，你也听得进' },
  天钺: { rank: 4, say: '要紧的时候，常有人悄悄替你说句好话' },
  凤阁: { rank: 5, say: '出门前要照照镜子，东西也挑好看的' },
};
