/** The sentences of the match layer. */
import type { Element, Gender } from '../../ziwei/core/types.ts';
import { line } from './lines.ts';
import type { PairSummary } from './types.ts';

/**
 * Sentences for two day stems, each with the ground it rests on. The caller picks exactly one, so
 * they need not make sense together.
 */
export const DAY_STEMS = {
  combined: (a: string, b: string) =>
    line(`两位日干相合（${a}${b}合），天生说到一处去，容易互相吸引。`, `日干五合：${a}与${b}合`),
  sameElement: (wx: Element) =>
    line(
      `两人日干同一五行（都属${wx}），脾气性情像，好处是懂彼此，难处是缺点也容易撞在一起。`,
      `日干同五行：${wx}`,
    ),
  different: (a: Element, b: Element) =>
    line(
      `日干一个属${a}、一个属${b}，性情路子不一样，靠的是后面说的互补，不是天生一个模子。`,
      '日干五行不同',
    ),
};

export const DAY_BRANCHES = {
  same: (a: string) => line(`两人日支一样（都是${a}），过日子的节奏很像，容易理解对方。`, '日支同支'),
  pair: (a: string, b: string) =>
    line(`日支六合（${a}${b}合），属于能凑到一处去、越处越顺的那种。`, '日支六合'),
  triad: (a: string, b: string) =>
    line(`日支三合（${a}、${b}同局），大方向一致，遇事能往一处使劲。`, '日支三合'),
  clash: (a: string, b: string) =>
    line(`日支相冲（${a}冲${b}），性格底色有对着来的地方。好处是有火花，难处是要学着错开锋芒。`, '日支六冲'),
  // Unlike the year branches, day branches that have nothing to do with each other still get a
  // sentence, which the caller enters with a value of 0.
  none: () => line('日支不冲不合，属于平淡相处型——不靠天生默契，靠后天磨合。', '日支无合冲'),
};

/**
 * There is no entry for unrelated years, since the caller then leaves the line out. The combined
 * sentence also serves two people of the same year branch, because a branch shares a group with
 * itself. Its clause about the elders is searched for word by word when a couple is past fifty, so
 * a change here must be made there too.
 */
export const YEAR_BRANCHES = {
  combined: (a: string, b: string) =>
    line(`生肖也合（${a}与${b}），家里长辈这边一般也更容易点头。`, '生肖六合/三合'),
  clash: (a: string, b: string) =>
    line(`生肖相冲（${a}冲${b}），是最表层的一条，单看它不作数，得和日柱、喜用一起看。`, '生肖六冲'),
};

export const FAVOURABLE = {
  // The elements are those of the day masters: wxA is what a has and b needs, wxB what b has and a
  // needs. That is why they appear crosswise in the sentence.
  both: (a: string, b: string, wxA: Element, wxB: Element) =>
    line(
      `互相互补：${a}喜${wxB}，${b}正好带这个；${b}喜${wxA}，${a}也正好带。这种是越过越省力的组合。`,
      '双方喜用神落在对方日主五行上',
    ),
  // The order is by role, not by first and second person: whoever needs the element comes first,
  // and wx is the day master of the one who gives it.
  one: (needs: string, gives: string, wx: Element) =>
    line(
      `${needs}命里需要的${wx}，${gives}身上有，等于${gives}能补${needs}一块；反过来就没那么明显，关系里容易一边多付出一点。`,
      '单方喜用落在对方日主五行上',
    ),
};

/**
 * With two people of different sex one wording covers both orders; with the same sex, looking at a
 * alone is enough.
 */
export const spouseRule = (a: Gender, b: Gender): string => {
  if (a !== b) return '男命按财星、女命按官杀看配偶';
  return a === 'm' ? '同为男命，双方都按财星看配偶' : '同为女命，双方都按官杀看配偶';
};

/**
 * Puts the rule in front of the sentence and into the ground as well, so that the two cannot name
 * different rules.
 */
const spouseLine = (rule: string, rest: string) =>
  line(`${rule}：${rest}`, `${rule}；各自配偶星五行 vs 对方日主五行`);

export const SPOUSE_STARS = {
  both: (rule: string, a: string, starA: string, b: string, starB: string) =>
    spouseLine(
      rule,
      `${a}的配偶星（${starA}）落在${b}的日主上，${b}的配偶星（${starB}）也落在${a}的日主上。两边都对位，这一条是加分项。`,
    ),
  one: (rule: string, a: string, star: string) =>
    spouseLine(rule, `${a}的配偶星（${star}）落在对方日主上，另一边不对位，属于半合。`),
  none: (rule: string) =>
    spouseLine(rule, '两边的配偶星都没有正对位，说明吸引不靠"天生就是那个人"这种设定，更多靠相处磨出来。'),
};

type Verdict = Pick<PairSummary, 'word' | 'tone' | 'title'>;

/**
 * Keyed by tone and checked against the summary's type: a new tone without a verdict here will not
 * compile.
 */
const VERDICTS = {
  yes: { word: '对得上', tone: 'yes', title: '对得上的落点多' },
  soft: { word: '半对半', tone: 'soft', title: '两边落点各占一部分' },
  no: { word: '分歧多', tone: 'no', title: '对不上的落点多' },
} satisfies Record<PairSummary['tone'], Verdict>;

/**
 * Both limits belong to the higher verdict: 64 is still yes, 54 to 63 is soft, and 53 is no.
 */
export function verdictOf(pct: number): Verdict {
  if (pct >= 64) return VERDICTS.yes;
  return pct >= 54 ? VERDICTS.soft : VERDICTS.no;
}

/**
 * Counts for both people together. The first three concern what each chart does to its own spouse
 * line, the last two what passes between the charts; zwFuHit can be 2 at most.
 */
export interface Landings {
  zwIn: number;
  zwChong: number;
  zwSelf: number;
  zwCross: number;
  zwFuHit: number;
}

/**
 * The first figure is the sum of the two in its brackets: 2 entering and 1 striking are told as 3.
 */
const landingsText = ({ zwIn, zwChong, zwSelf, zwCross, zwFuHit }: Landings): string =>
  `紫微这一侧：感情这一头本命被点到 ${zwIn + zwChong} 笔（化进来 ${zwIn} 笔、从对面撞过来 ${zwChong} 笔），宫干自己化回去 ${zwSelf} 笔；` +
  `另有 ${zwCross} 处是夫妻宫化到对方自己这一头、${zwFuHit} 处是对方命宫正落在夫妻这一头。` +
  '数的是几笔、落在哪一块，不判吉凶，也不看星曜亮度。';

/**
 * Plus and minus are numbers of steps, not their weights, and a step worth 0 is in neither. They
 * can therefore add up to less than the number of lines shown.
 */
export const verdictText = (plus: number, minus: number, landings: Landings): string =>
  '这里只数落点、不做合不合的判定。' +
  `八字这一侧：对得上的 ${plus} 处、对不上的 ${minus} 处，看的是日干、日支、生肖、喜用和配偶星。` +
  landingsText(landings) +
  '某一侧多几笔少几笔很正常，具体还是看下面列出来的现象，对得上就参考，对不上就当没说。';
