/** Whose matter a question is about: somebody close, and their work, money, health, school or marriage. */

import { meantBy } from '../../core/slips.ts';

export type KinWho =
  | '父母'
  | '父'
  | '母'
  | '祖父'
  | '祖母'
  | '外公'
  | '外婆'
  | '公'
  | '婆'
  | '配偶'
  | '媳'
  | '孙'
  | '子女'
  | '兄弟';
export type KinMatter = '事业' | '财运' | '健康' | '学业' | '感情' | '子女' | '出外';

/** 老公的妈妈 is 婆婆, 孩子他爸 is 老公: said in one word, so that nobody is taken for somebody else. */
const SAID_SHORTER: readonly [RegExp, string][] = [
  [/(老公|丈夫|男朋友|老婆|妻子|女朋友|对象)[他她]?的?(爸爸?|父亲)/g, '公公'],
  [/(老公|丈夫|男朋友|老婆|妻子|女朋友|对象)[他她]?的?(妈妈?|母亲)/g, '婆婆'],
  [/(孩子|宝宝|娃|儿子|女儿)[他她]?的?(爸爸?|妈妈?)/g, '配偶'],
  [/[他她](爸爸?|父亲)(?!的)/g, '公公'],
  [/[他她](妈妈?|母亲)(?!的)/g, '婆婆'],
];

/** A mother, not an aunt, a 老板娘, or somebody who calls herself one. */
export const MOTHER =
  /母亲|家母|(?<!妈|姑|姨|舅|大|干|奶|婶|宝|准|[二三]胎|全职|单亲|新手|当|做|成为)妈(?!宝)|(?:^|[我俺咱爹亲，。\s])娘(?!家)/;
export const FATHER = /父亲|家父|(?<!爸|干|奶|宝|准|[二三]胎|全职|单亲|新手|当|做|成为)爸|爹/;
/** 要孩子 and 带孩子 are the asker's own matters. */
const CHILD = /子女|儿女|(?<![要生怀有带完养])(?:儿子|女儿|孩子|小孩|宝宝)|闺女|[我俺]娃/;

const WHO: readonly [KinWho, RegExp][] = [
  ['父母', /父母|爸妈|爹娘|双亲/],
  ['父', FATHER],
  ['母', MOTHER],
  ['公', /公公|岳父|老?丈人/],
  ['婆', /婆婆|岳母|丈母娘/],
  ['祖父', /爷爷|祖父/],
  ['祖母', /奶奶|祖母/],
  ['外公', /外公|姥爷/],
  ['外婆', /外婆|姥姥/],
  [
    '配偶',
    /配偶|老婆|老公|妻子|丈夫|太太|爱人|(?<!找.{0,2})老伴|[我俺]先生|(?<![找有交谈])(?:[男女]朋友|[男女]友)/,
  ],
  ['媳', /媳妇|女婿/],
  ['孙', /孙子|孙女|孙辈/],
  ['子女', CHILD],
  ['兄弟', /兄弟|哥哥|弟弟|姐妹|姐姐|妹妹|[我俺][哥弟姐妹]/],
];

const MATTER: readonly [KinMatter, RegExp][] = [
  ['子女', /怀孕|怀上|备孕|生育|生孩子|[二三]胎/],
  ['事业', /工作|职业|做什么|干什么|干啥|事业|职位|上班|升职|跳槽|失业|转正|考公/],
  ['财运', /生意|赚钱|财运|收入|工资|买卖|经营|挣|投资|欠/],
  [
    '健康',
    /身体|健康|病|住院|出院|手术|体检|血压|血糖|[疼痛癌]|肿瘤|中风|抑郁|焦虑|失眠|康复|好起来|吃饭|睡觉|走路|腿脚|眼睛|耳朵|[去过]世|长寿|活多久/,
  ],
  ['学业', /学习|读书|学业|成绩|考|升学|大学|高中|志愿|作业|功课|学[文理]|[文理]科|选科|专业/],
  ['感情', /结婚|对象|恋爱|嫁|娶|成家|脱单|姻缘|婚姻/],
  ['出外', /出国|留学|外地|外派|出差|移民/],
];

/** 爸妈让我换工作: the relative has a say, but the matter is the asker's. */
const ABOUT_ME = /[让叫劝催逼要求望持对意帮给欠]我|一起|借|不同意|反对|感情.{0,3}[淡好变]|[不才]让|不[许准]/;

/** Two people who are married to each other have no marriage, and no children, of their own. */
const isShared = (who: KinWho, matter: KinMatter): boolean =>
  (matter === '感情' || matter === '子女') && (who === '配偶' || who === '父母');

/** The question in short and rightly spelled words. */
export const plainly = (q: string): string =>
  SAID_SHORTER.reduce((text, [long, short]) => text.replace(long, short), meantBy(q));

const relativeIn = (asked: string): KinWho | undefined => WHO.find(([, words]) => words.test(asked))?.[0];

export const namesRelative = (q: string): boolean => {
  const asked = plainly(q);
  return !ABOUT_ME.test(asked) && relativeIn(asked) !== undefined;
};

export function pickKin(q: string): { who: KinWho; topic: KinMatter } | null {
  const asked = plainly(q);
  if (ABOUT_ME.test(asked)) return null;
  const who = relativeIn(asked);
  const topic = MATTER.find(([, words]) => words.test(asked))?.[0];
  return who && topic && !isShared(who, topic) ? { who, topic } : null;
}

/** Whether the family lives on a business of its own. */
export const FAMILY_BIZ_Q =
  /家里[^我]*(?:生意|经营|开店)|(?:父母|爸妈|长辈)[^我]*生意|家底|家里是做|家里搞|家里开(?!销|支|心|始)|家族生意|家里干[什啥]/;
