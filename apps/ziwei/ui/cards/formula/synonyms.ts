/** Whoever searches for one of these also finds the others. */
const QSYN: readonly (readonly string[])[] = [
  ['破财', '损财', '赔钱', '亏钱', '耗财', '失财', '被劫'],
  ['财运', '赚钱', '进帐', '收入', '获利', '得利', '加薪', '财源'],
  ['换工作', '调职', '人事异动', '离职', '换头路'],
  ['升职', '升迁', '挖角', '介绍工作', '加薪'],
  ['创业', '开店', '当老板', '创业念头'],
  ['感情', '桃花', '姻缘', '恋爱', '异性'],
  ['婚姻', '结婚', '离婚', '分手', '配偶', '另一半'],
  ['健康', '身体', '疾病', '生病', '开刀', '疾厄'],
  ['考运', '考试', '升学', '读书'],
  ['买房', '不动产', '房产', '搬家', '置业'],
  ['投资', '理财', '股票', '买卖', '投机'],
  ['父母', '长辈', '父亲', '母亲', '兄弟'],
  ['出外', '远行', '迁移', '出差', '出国', '离乡'],
];

/** The word itself, then all that may be meant by it. */
export function expandQ(word: string): string[] {
  if (!word) return [];
  const meant = QSYN.filter((group) => group.some((term) => term.includes(word) || word.includes(term)));
  return [...new Set([word, ...meant.flat()])];
}
