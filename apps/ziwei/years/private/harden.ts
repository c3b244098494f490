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

/** The longer words stand before the shorter ones that they hold. */
const FIRM: readonly (readonly [soft: string, firm: string])[] = [
  ['多半是', '就是'],
  ['多半会', '会'],
  ['多半', '通常'],
  ['可能是', '是'],
  ['也许会', '会'],
  ['或许会', '会'],
  ['或许', '会'],
  ['有可能', '会'],
  ['比较容易', '容易'],
  ['较易', '容易'],
  ['倾向于', '会'],
  ['似乎', '看得出'],
  ['看起来', '看得出'],
  ['算是', '就是'],
  ['某种程度上', ''],
  ['一般来说', ''],
  ['大致上', ''],
  ['原则上', ''],
  ['可以视为', '就是'],
  ['可视为', '就是'],
  ['视为', '就是'],
  ['建议您', '要'],
  ['建议你', '要'],
  ['建议', '要'],
  ['不妨', '就'],
  ['未必', '不一定'],
  ['尚可', '还行'],
  ['有些', '有'],
  ['一点点', '一点'],
  ['稍微', '略'],
  ['相对', ''],
  ['可能', '会'],
  // 可能会
  ['会会', '会'],
];

/** Other words that hold a soft one. */
const WHOLE = /(可能性|尽可能|打算是|的建议|相对于)/;

const firmWords = (text: string): string =>
  text
    .split(WHOLE)
    .map((piece) =>
      WHOLE.test(piece) ? piece : FIRM.reduce((said, [soft, firm]) => said.replaceAll(soft, firm), piece),
    )
    .join('');

const FINAL_PARTICLE = /[呢啊哦啦吧嘛](?=[，。；、])/g;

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
  firm = firmWords(firm).replace(FINAL_PARTICLE, '');
  for (const [left, tidied] of TIDY) firm = firm.replace(left, tidied);
  return firm.trim();
}
