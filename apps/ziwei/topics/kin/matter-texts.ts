/** What is said of a relative's work, money, health, school or marriage. */

import type { KinMatter, KinWho } from './asked.ts';

/** How a relative is written, and called where a palace is theirs. */
interface Named {
  name: string;
  role: string;
  pronoun: string;
}

/**
 * The name is for the reader and the role for the palace, so they can differ: 祖父 is written 爷爷 but
 * keeps the role 祖父, and 父母 together take the role 父. 媳, 孙 and 子女 are spoken of as 孩子, which
 * leaves their gender open.
 */
const NAMED: Readonly<Record<KinWho, Named>> = {
  父母: { name: '父母', role: '父', pronoun: '他们' },
  父: { name: '父亲', role: '父', pronoun: '他' },
  母: { name: '母亲', role: '母', pronoun: '她' },
  祖父: { name: '爷爷', role: '祖父', pronoun: '他' },
  祖母: { name: '奶奶', role: '祖母', pronoun: '她' },
  外公: { name: '外公', role: '外公', pronoun: '他' },
  外婆: { name: '外婆', role: '外婆', pronoun: '她' },
  公: { name: '公公', role: '公公', pronoun: '他' },
  婆: { name: '婆婆', role: '婆婆', pronoun: '她' },
  配偶: { name: '配偶', role: '配偶', pronoun: '他' },
  媳: { name: '媳妇', role: '媳', pronoun: '孩子' },
  孙: { name: '孙辈', role: '孙', pronoun: '孩子' },
  子女: { name: '子女', role: '子女', pronoun: '孩子' },
  兄弟: { name: '兄弟姐妹', role: '兄弟', pronoun: '他们' },
};

/**
 * Only what depends on the asker's gender stands here. 配偶 keeps its name and changes its pronoun;
 * anyone not listed falls back to NAMED.
 */
const FOR_A_MAN: Partial<Record<KinWho, Named>> = {
  公: { name: '岳父', role: '岳父', pronoun: '他' },
  婆: { name: '岳母', role: '岳母', pronoun: '她' },
  配偶: { name: '配偶', role: '配偶', pronoun: '她' },
};

/**
 * The match is the word that the answer will use, so longer forms such as 男朋友 are listed whole.
 * Without the `g` flag `exec` keeps no position between calls, so these shared patterns can be
 * used again and again.
 */
const CALLED: Partial<Record<KinWho, RegExp>> = {
  配偶: /老公|老婆|丈夫|妻子|太太|爱人|老伴|先生|[男女]朋友|[男女]友/,
  媳: /媳妇|女婿/,
  孙: /孙子|孙女/,
  子女: /女儿|儿子|闺女|孩子|宝宝/,
  兄弟: /哥哥|弟弟|姐姐|妹妹/,
};

/** Whoever a question calls 女儿 or 弟弟 is called so in the answer. */
export function namedFor(who: KinWho, isMale: boolean, q: string): Named {
  // For a woman the left side is false, and for a man it is undefined unless the relative is in
  // FOR_A_MAN; both lead to NAMED.
  const named = (isMale && FOR_A_MAN[who]) || NAMED[who];
  // Only the name follows the question: 子女 asked about as 我女儿 gives the name 女儿, still with role
  // 子女 and pronoun 孩子. If the question holds two such words, the one that comes first in it wins.
  // The spread makes a new object, so the tables stay unchanged.
  return { ...named, name: CALLED[who]?.exec(q)?.[0] ?? named.name };
}

export interface YearWords {
  /** 今年, or the year in figures. */
  when: string;
  /** 廉贞化忌 … */
  stars: string;
  /**
   * The palace of the matter itself. In a `pressed` sentence the stars stand opposite to it and it
   * is the one under pressure.
   */
  palace: string;
  /**
   * Read only by the 健康 sentence for a year of 忌.
   */
  pronoun: string;
}
type Say = (words: YearWords) => string;

/** The year's 忌, its 权 from the palace opposite, what it brings, and nothing at all. */
export type YearSays = Readonly<Record<'stuck' | 'pressed' | 'good' | 'quiet', Say>>;

/**
 * Shared by six of the seven matters; 健康 has its own wording.
 */
const quiet: Say = ({ when }) => `${when}没有四化落到这一宫，按常年的路子走。`;

/**
 * For each matter one sentence per verdict. `yearSay` looks it up by topic and by the kind that
 * `verdictOf` returns, so the four keys must be the same in both places.
 */
export const YEAR_SAY = {
  事业: {
    stuck: ({ when, stars }) => `${when}有${stars}压在这一宫，手上的事要多返工几回，慢一点反而稳。`,
    // With 今年, 天机化权 and a palace name this reads 今年天机化权落在对宫，压着 and then that palace.
    pressed: ({ when, stars, palace }) => `${when}${stars}落在对宫，压着${palace}，担子多是别人派下来的。`,
    good: ({ when, stars }) => `${when}${stars}进来，做的事有人认，机会也多一些。`,
    quiet,
  },
  财运: {
    stuck: ({ when, stars }) => `${when}有${stars}压在这一宫，进项会紧。`,
    pressed: ({ when, stars, palace }) => `${when}${stars}落在对宫，压着${palace}，钱被事、被人牵着走。`,
    good: ({ when, stars }) => `${when}${stars}进来，是能进钱的年份。`,
    quiet,
  },
  健康: {
    // The one sentence that needs the pronoun, since it tells the reader to send the relative for
    // a check.
    stuck: ({ when, stars, pronoun }) => `${when}${stars}冲在这里，要提醒${pronoun}去查。`,
    pressed: ({ when, stars, palace }) => `${when}${stars}落在对宫，压着${palace}，是硬撑出来的累。`,
    // Leaves out the stars, so a year of 禄 is not sold as a gain in health; it says the same as a
    // quiet year, that no 忌 came in.
    good: ({ when }) => `${when}没有化忌落进来，按常年的样子保养即可。`,
    quiet: ({ when }) => `${when}没有化忌落进来，按常年的样子保养即可。`,
  },
  学业: {
    stuck: ({ when, stars }) => `${when}有${stars}压在这一宫，总有一门要反复补，有人陪着理一理就顺了。`,
    pressed: ({ when, stars, palace }) => `${when}${stars}落在对宫，压着${palace}，外面催得紧，先把觉睡够。`,
    good: ({ when, stars }) => `${when}${stars}进来，学得进去，肯用功就看得见。`,
    quiet,
  },
  感情: {
    // The asker is a relative and not the person concerned, so these sentences advise on how to
    // treat them; 本人 is the one whose matter it is.
    stuck: ({ when, stars }) => `${when}有${stars}压在这一宫，心里有事没理清，越催越慢。`,
    pressed: ({ when, stars, palace }) =>
      `${when}${stars}落在对宫，压着${palace}，旁人的意见多，主意让本人来拿。`,
    good: ({ when, stars }) => `${when}${stars}进来，有人愿意走近，多留些时间给这件事。`,
    quiet,
  },
  子女: {
    // As a matter, 子女 is about having children, hence 小两口 and the advice not to hurry them. The
    // same word is also a key of NAMED, where it means the relatives themselves.
    stuck: ({ when, stars }) => `${when}有${stars}压在这一宫，先把身体养好，谁也别催。`,
    pressed: ({ when, stars, palace }) =>
      `${when}${stars}落在对宫，压着${palace}，旁人催得紧，替小两口挡一挡。`,
    good: ({ when, stars }) => `${when}${stars}进来，家里容易添喜气，顺其自然就好。`,
    quiet,
  },
  出外: {
    stuck: ({ when, stars }) => `${when}有${stars}压在这一宫，行程和手续容易改，多留些时间。`,
    pressed: ({ when, stars, palace }) => `${when}${stars}落在对宫，压着${palace}，多是被事情催着走。`,
    good: ({ when, stars }) => `${when}${stars}进来，外面有人接应，出去有收获。`,
    quiet,
  },
} satisfies Record<KinMatter, YearSays>;

/** The years to come in which the matter stands best, for a question that asks when. */
export const AHEAD = {
  事业: '工作上容易有进展',
  财运: '容易进钱',
  健康: '精神最足',
  学业: '读书最顺',
  感情: '缘分容易有着落',
  子女: '容易添喜气',
  出外: '出门最顺',
} satisfies Record<KinMatter, string>;
/**
 * Said by `aheadSay` when none of the years it looks at is good. 十年 is written out here, so it has
 * to be changed together with YEARS_AHEAD.
 */
export const NONE_AHEAD = '往后十年没有哪一年特别突出，准备好了就是时候。';

/** What no chart should answer: the first that a question brings up. */
export const CAUTIONS: readonly (readonly [asked: RegExp, caution: string])[] = [
  [/[去过]世|长寿|活多久/, '能陪多久，命盘上看不出来；身体的事听医生的，能陪的时候多陪陪。'],
  [/怀孕了|怀上了/, '已经怀上了，就先陪着去正规医院看看；往后怎么打算，听医生的，也听本人的。'],
  [
    /病|住院|出院|手术|癌|肿瘤|中风|抑郁|焦虑|康复|好起来/,
    '病情听医生的，命盘说不了治不治得好；陪着复诊、按时吃饭睡觉，都是帮得上的。',
  ],
];

/** The same for people who read no chart; follows the relative and the year. */
export const PLAIN_SAY = {
  事业: {
    stuck: '工作上容易返工，慢一点反而稳',
    pressed: '担子多是别人派下来的，会比往年累',
    good: '做的事有人认，机会也多一些',
    quiet: '工作和往年差不多，没有大变动',
  },
  财运: {
    stuck: '进账会紧一点，大笔的钱先缓一缓',
    pressed: '花钱多是被人和事催着走，账要看紧',
    good: '是进得来钱的一年',
    quiet: '钱上和往年差不多',
  },
  健康: {
    stuck: '身上有一处要留心，陪着去做个检查最安心',
    pressed: '累多半是硬撑出来的，劝着早点歇',
    good: '身体没有特别压着的地方，照平常保养就好',
    quiet: '身体没有特别压着的地方，照平常保养就好',
  },
  学业: {
    stuck: '总有一门要反复补，有人陪着理一理就顺了',
    pressed: '外面催得紧，先把觉睡够',
    good: '学得进去，肯用功就看得见',
    quiet: '读书和平常差不多，按自己的步子来',
  },
  感情: {
    stuck: '心里有事没理清，越催越慢',
    pressed: '旁人的意见多，主意留给本人来拿',
    good: '有人愿意走近，多留些时间给这件事',
    quiet: '感情上没有大动静，顺其自然就好',
  },
  子女: {
    stuck: '先把身体养好，谁也别催',
    pressed: '旁人催得紧，替小两口挡一挡',
    good: '家里容易添喜气，顺其自然就好',
    quiet: '这件事没有大动静，不急',
  },
  出外: {
    stuck: '行程和手续容易改，多留些时间',
    pressed: '多是被事情催着出门，路上别赶',
    good: '外面有人接应，出去会有收获',
    quiet: '出门和平常差不多，想去就安排',
  },
} satisfies Record<KinMatter, Record<keyof YearSays, string>>;

/** What a head begins with: 父亲做什么. */
export const MATTER_OPENING = {
  事业: '做什么',
  财运: '的生意',
  健康: '的身体',
  学业: '读书',
  感情: '的婚事',
  子女: '的孩子缘',
  出外: '出门在外',
} satisfies Record<KinMatter, string>;

/** What tough stars in the matter's palace say, in the explanation and as a line of evidence. */
export const TOUGH = {
  事业: {
    // Here and in the matters below, `detail` is a whole sentence ending in 。 to be joined to
    // others, while `line` is a short note without one.
    detail: (stars: string) => `见${stars}，这行当里有硬仗要打。`,
    line: (stars: string) => `见${stars}：过程不轻松`,
  },
  财运: {
    detail: (stars: string) => `宫见${stars}，本钱别压太满。`,
    line: (stars: string) => `见${stars}：破耗口`,
  },
  健康: {
    detail: (stars: string) => `宫坐${stars}，平常多照看一点。`,
    // The only `line` that uses the palace. The others take one parameter, which TypeScript
    // accepts where a function of two is expected.
    line: (stars: string, palace: string) => `${stars}在${palace}：多照看一点`,
  },
  学业: {
    detail: (stars: string) => `见${stars}，功课要多磨几遍。`,
    line: (stars: string) => `见${stars}：多磨几遍`,
  },
  感情: {
    detail: (stars: string) => `见${stars}，两个人要慢慢磨合。`,
    line: (stars: string) => `见${stars}：慢慢磨合`,
  },
  子女: {
    detail: (stars: string) => `见${stars}，来得慢一些也平常。`,
    line: (stars: string) => `见${stars}：慢慢来`,
  },
  出外: {
    detail: (stars: string) => `见${stars}，路上多留个心眼。`,
    line: (stars: string) => `见${stars}：路上多留心`,
  },
} satisfies Record<
  KinMatter,
  { detail: (stars: string) => string; line: (stars: string, palace: string) => string }
>;

/**
 * These four sentences also stand as literals in matters.ts, so a new wording here doesn't reach
 * the answers built there.
 */
export const NO_TRADE = '这一宫没有主星，工作性质随环境走，多借对宫看';
export const CALM_BODY = '宫性平顺，不必过度紧张。';
export const NO_DIAGNOSIS = '这一层只能指方向，不是诊断。';
export const MATTER_NOTE = '六亲的事以「立太极」取宫：先以那一位的宫为命，再找对应的事宫。';
