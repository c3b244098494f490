/** What minor stars add to a person. The lower the rank, the sooner it is told. */

export interface MinorTrait {
  rank: number;
  say: string;
}

export const AUX_SELF: Readonly<Record<string, MinorTrait>> = {
  火星: { rank: 1, say: '性子急、风风火火，火上来自己先着' },
  擎羊: { rank: 1, say: '说话直来直去，不带情绪也会戳人' },
  铃星: { rank: 2, say: '话碎、爱反复讲，急起来也会爆' },
  陀罗: { rank: 2, say: '想得多、爱打磨，事情容易在脑子里绕' },
  地空: { rank: 2, say: '想得多、落地慢，钱不宜囤货投机' },
  地劫: { rank: 2, say: '钱容易散，讲话也直' },
  天刑: { rank: 2, say: '讲规矩、讲公平，话直' },
  天马: { rank: 2, say: '坐不住，闲下来就空转' },
  文曲: { rank: 3, say: '靠嘴和表达吃饭，话利' },
  文昌: { rank: 3, say: '讲条理，重文书和名声' },
  禄存: { rank: 3, say: '钱守得住，讲实用' },
  左辅: { rank: 4, say: '不用求就有人搭手' },
  右弼: { rank: 4, say: '不用求就有人搭手' },
  天魁: { rank: 4, say: '年长的男贵人会拉你一把' },
  天钺: { rank: 4, say: '长辈里有人挺你' },
  凤阁: { rank: 5, say: '讲究体面与排场' },
};

/** Of somebody else: what the star makes of them, not the help that it brings you. */
export const AUX_KIN: Readonly<Record<string, string>> = {
  左辅: '做人厚道，肯帮人',
  右弼: '做人厚道，肯帮人',
  天魁: '有威望，说话有人听',
  天钺: '有威望，说话有人听',
};
