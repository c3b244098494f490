/** The sentences of the getting-along layer. */

import { fullName, PAL_LIFE } from '../../ziwei/core/palaces.ts';
import type { Hua, PalaceName } from '../../ziwei/core/types.ts';
import {
  CONTROLLED,
  type ElementIndex,
  PRODUCED,
  PRODUCER,
  relationOf,
  WX,
} from '../../ziwei/core/wuxing.ts';
import { line } from './lines.ts';
import { FU_TO, HUA_WORD, REL_IN } from './texts.ts';

/**
 * One line for each mix of strong and weak. The arguments appear only in the grounds, not in the
 * sentence. The brief looks for fragments of these sentences, so changing their wording can change
 * what it quotes.
 */
export const STRENGTHS = {
  strong: (a: string, b: string) =>
    line(
      '两个人都偏身强，各有主见。好处是都不容易被对方拖垮，难处是谁也不肯先低头——家里得事先说好哪些事谁拍板。',
      `双方身强：${a} / ${b}`,
    ),
  weak: (a: string, b: string) =>
    line(
      '两个人都偏弱，容易互相依赖、也容易一起犹豫。这种组合最需要一个人负责往前推，别两个人都在等对方拿主意。',
      `双方身弱：${a} / ${b}`,
    ),
  mixed: (a: string, b: string) =>
    line(
      '一个强、一个弱，天然形成"一个拿主意、一个补位"的搭配。要留意的是强的那个别把话说到太满，弱的那个别把委屈都憋着。',
      `一强一弱：${a} / ${b}`,
    ),
};

/** For two different elements. */
export function wxRelationText(a: ElementIndex, b: ElementIndex, self: string, other: string): string {
  // Told from the side of a: the relation says what b is to a.
  const [one, two] = [WX[a], WX[b]];
  switch (relationOf(a, b)) {
    // With 木 for a and 水 for b, water feeds wood, so the help comes from the other person.
    case PRODUCER:
      return `${one}靠${two}养，${other}对${self}的帮助是默默托底的那种`;
    case PRODUCED:
      return `${one}生${two}，${self}是付出、滋养的那一方`;
    case CONTROLLED:
      return `${one}克${two}，${self}强势一点，凡事容易自己说了算`;
    // Since the elements differ, the one relation left is b controlling a. Equal elements have no
    // sentence here, so the caller must keep them out.
    default:
      return `${two}克${one}，${other}更硬，${self}容易被牵着走`;
  }
}

/** By the palace of one chart in which the other person's life palace stands. */
const POSITIONS = {
  命宫: '对方落在自己这个位置上，两个人看事情的角度容易叠在一起',
  兄弟: '对方落在平辈的位置上，相处更像自己人',
  夫妻: '对方正好落在感情这一块上，这条线正对着',
  子女: '对方落在晚辈的位置上，会有照顾、带着走的一面',
  财帛: '对方落在钱这个位置上，两人的往来会和钱连在一起',
  疾厄: '对方落在身体与情绪这个位置上，会牵动你的状态',
  迁移: '对方落在外跑动这个位置上，见面与分开、外出会和对方有关',
  交友: '对方落在朋友这个位置上，来往更像朋友那一层',
  官禄: '对方落在工作这个位置上，事情与正事会和对方绑在一起',
  田宅: '对方落在房子和家这个位置上，住哪、怎么安顿会和对方有关',
  福德: '对方落在心情和享受这个位置上，在一起时自己的状态会被牵动',
  父母: '对方落在长辈和文书这个位置上，会有依靠的一面，也会有拘束的一面',
} satisfies Record<PalaceName, string>;

/**
 * The life palace has its own short word here, the others take theirs from PAL_LIFE. The words
 * 命宫落在 in the sentence are what the brief searches for.
 */
export function position(self: string, other: string, palace: PalaceName) {
  const place = palace === '命宫' ? '命' : PAL_LIFE[palace];
  return line(
    `${self}盘上，${other}的命宫落在「${place}」——${POSITIONS[palace]}。`,
    `${other}命宫地支 → ${self}盘上的${fullName(palace)}`,
  );
}

/**
 * A return to the own life palace needs a different sentence, as nothing is carried elsewhere. The
 * FU_TO phrase goes in unchanged, which lets fitting.ts find and replace it for older couples.
 */
export const carried = (to: keyof typeof FU_TO): string =>
  to === '命宫'
    ? `关系这一头落回自己身上——${FU_TO[to]}。`
    : `关系这一头被带到「${PAL_LIFE[to]}」去——${FU_TO[to]}。`;

/**
 * Expects the palace across from the one already spoken of; it doesn't work out the opposite
 * itself.
 */
export const alsoMoves = (opposite: PalaceName): string =>
  `另一头（${PAL_LIFE[opposite]}）也跟着动：一处被压住，对面那一块一定跟着晃。`;

/**
 * Self is whose feelings move, other is where they land; swapping the two turns the statement
 * round. The REL_IN phrase must stay whole here too, since fitting.ts swaps those for 科 and 禄.
 */
export const crossing = (self: string, other: string, type: Hua): string =>
  `${self}那边，感情这件事落到${other}自己这一头：在${other}身上是「${HUA_WORD[type]}」——${REL_IN[type]}。`;
