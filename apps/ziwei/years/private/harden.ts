/** Makes a hedged reading firm: drops its disclaimers, and says outright what it says softly. */

/** As far as the next 。 ； or ， and without it. */
const REST = '[^。；，]*';

/** Whole brackets first, then loose clauses, the longer before the shorter that they hold. */
const DISCLAIMERS: readonly RegExp[] = [
  /（[^（）]*(?:参考|定论|断定|研究|娱乐|为准)[^（）]*）/g,
  /\([^()]*(?:参考|定论|断定|研究|娱乐|为准)[^()]*\)/g,
  ...[
    '具体[^，。；]{0,18}请?以[^。；]{0,24}为准[^。]*',
    `仅供参考${REST}`,
    `仅作文化研究${REST}`,
    `仅作${REST}`,
    `只作${REST}参考${REST}`,
    `供[^。；，]{0,8}参考${REST}`,
    `不当定论${REST}`,
    `不作断定${REST}`,
    `不宜据此${REST}`,
    `请以[^。；，]{0,16}为准${REST}`,
    `以医院${REST}`,
    `不构成${REST}`,
    '民俗参考',
    `作文化研究${REST}`,
  ].map((clause) => new RegExp(`[，；、]?\\s*${clause}`, 'g')),
];

/** 会 as a verb further on in the clause, not in 机会 or 会议. */
const WILL_FOLLOW = '(?=[^，。；、]*(?<![机社聚约开])会(?![议计员]))';

/** 会 stands before a verb, not before whoever acts or a reason. */
const CLAUSE_FOLLOWS = '(?=[你我他她它这那]|因为|可以|该)';

/**
 * Longer words stand before the shorter ones that they hold. What stands around a word tells whether it is
 * the soft one at all: 可能性, 尽可能 and 医生的建议 stay.
 */
const FIRM: readonly (readonly [soft: RegExp, firm: string])[] = [
  [/多半是/g, '就是'],
  [/多半会/g, '会'],
  [/多半/g, '通常'],
  [/[很极]有?可能/g, '可能'],
  [new RegExp(`也(?:或许|有?可能)${CLAUSE_FOLLOWS}`, 'g'), '也是'],
  [/可能是/g, '是'],
  [/也许会/g, '会'],
  [/或许会/g, '会'],
  [new RegExp(`(?:或许|(?<![没尽不种]|没有)有?可能(?!性))${WILL_FOLLOW}`, 'g'), ''],
  [/或许(?=，)/g, ''],
  [new RegExp(`(?:或许|(?<![没尽不种]|没有)有?可能)${CLAUSE_FOLLOWS}`, 'g'), ''],
  [/或许/g, '会'],
  [/(?<!没)有可能(?![性的])/g, '会'],
  [/比较容易/g, '容易'],
  [/较易/g, '容易'],
  [/倾向于/g, '会'],
  [/似乎/g, '看得出'],
  [/看起来/g, '看得出'],
  [/(?<![打就不还])算是/g, '就是'],
  [/某种程度上/g, ''],
  [/一般来说/g, ''],
  [/大致上/g, ''],
  [/原则上/g, ''],
  [/可以视为/g, '就是'],
  [/可视为/g, '就是'],
  [/(?<![把被][^，。；]{0,8})视为/g, '就是'],
  [/建议(?:您|你(?!们))/g, '要'],
  [/(?<![的条些个听])建议(?![，。；、：的]|$)/g, '要'],
  [/不妨/g, '就'],
  [/未必/g, '不一定'],
  [/尚可(?!以)/g, '还行'],
  [/有些(?![不偏紧急慢烦乱难累闷冷赶重吃钱])/g, '有'],
  [/一点点/g, '一点'],
  [/稍微/g, '略'],
  [/相对(?:来说|而言)?(?![于的应])/g, ''],
  [/(?<![没尽不种]|没有)可能(?![性的])/g, '会'],
];

const FINAL_PARTICLE = /(?:[呢啊哦啦嘛]|(?<![网酒])吧)(?=[，。；、])/g;

/** What the cuts leave behind. */
const TIDY: readonly (readonly [RegExp, string])[] = [
  [/[，、；]{2,}/g, '，'],
  [/。{2,}/g, '。'],
  [/（\s*）|\(\s*\)/g, ''],
  [/^[，。；、\s]+/, ''],
  [/[，、；]+(?=。)/g, ''],
  [/[，、；]+\s*$/, ''],
  [/\s{2,}/g, ' '],
];

export function harden(text: string | null | undefined): string {
  let firm = text ?? '';
  for (const disclaimer of DISCLAIMERS) firm = firm.replace(disclaimer, '');
  for (const [soft, word] of FIRM) firm = firm.replace(soft, word);
  firm = firm.replace(FINAL_PARTICLE, '');
  for (const [left, tidied] of TIDY) firm = firm.replace(left, tidied);
  return firm.trim();
}
