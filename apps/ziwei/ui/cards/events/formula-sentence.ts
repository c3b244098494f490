/** An everyday sentence out of a formula's text, for an event that has none of its own. */

import { indexOfPalace, indexOfRole, ROLES } from '../../../core/palaces.ts';
import type { Role } from '../../../core/types.ts';
import type { Category } from '../../../formula/index.ts';
import type { LineFormula } from '../../../years/wholelife/index.ts';
import type { EventKind } from './kinds.ts';

const LIFE_OF = {
  命: '自己',
  财: '钱',
  田: '家底',
  疾: '身体',
  迁: '出行',
  子: '孩子',
  夫: '感情',
  奴: '朋友',
  官: '工作',
  父: '长辈',
  兄: '同辈',
  福: '心情',
} satisfies Record<Role, string>;

/** 财帛 or 财 → 钱; the empty text for anything else. */
export function lifeWord(palace: string): string {
  // The full name is tried before the single character. Index 0 is a real palace, so the test is
  // for null and not for a falsy value.
  const role = indexOfPalace(palace) ?? indexOfRole(palace);
  return role === null ? '' : LIFE_OF[ROLES[role]];
}

const ROLE = '[财官田疾迁命兄夫子奴福父]';

/**
 * A function gets the whole match first and then its groups, as replace passes them; lifeWord can
 * therefore stand in the list by itself.
 */
type Step = readonly [found: RegExp, instead: string | ((...found: string[]) => string)];

/** In this order: each takes what the ones before have left. */
const CLEAN: readonly Step[] = [
  [/【[^】]*】/g, ' '],
  [/（[^）]*）/g, ''],
  [/ \([^)]*\)/g, ''],
  [/命宫|本命|大限|流年|流月|命主/g, ''],
  // The same palace in several layers is one matter of life.
  [new RegExp(`(?:[本大流](${ROLE})[、,，]?)+[本大流]\\1`, 'g'), (_, role = '') => lifeWord(role)],
  [new RegExp(`[本大流](${ROLE})`, 'g'), (_, role = '') => lifeWord(role)],
  [/疾厄|迁移|田宅|父母|子女|夫妻|财帛|官禄|交友|兄弟|福德/g, lifeWord],
  [new RegExp(`${ROLE}(?=四化|[禄权科忌入冲])`, 'g'), ''],
  [/[禄权科忌](?=[入冲])/g, ''],
  [/四化/g, ''],
  [/飞[入化]/g, '到'],
  [/冲撞/g, '撞上'],
  [/[亦最]凶/g, '要留神'],
  [/冲到\d+/g, '撞到跟前'],
  // A title and its colon.
  [/^[^：:]{1,10}[：:](?=[^：:]{2})/, ''],
  [/^[，,、；;：:\s]+/, ''],
  [/，+/g, '，'],
  [/。$/, ''],
];

/**
 * Well above LONGEST_TOLD, so a text cut off here is never told by formulaSentence.
 */
const LONGEST = 64;

export function cleanFormula(text: string): string {
  // Only what stands before the first arrow is used. From 破财格：那几年的积蓄留不住。 the title step then takes
  // the first four characters and the last step the stop.
  const [before = ''] = text.trim().split('→');
  const cleaned = CLEAN.reduce((said, [found, instead]) => said.replace(found, instead as string), before);
  return cleaned.slice(0, LONGEST).trim();
}

/**
 * Tested on the raw text, so that a word in a title or bracket that cleaning removes still rules
 * the formula out.
 */
const EXCESS = /癌|自杀|死亡|开刀|刀关|血光|家暴|坐牢|牢狱|离婚|破产|重病|绝症/;
const CAVEAT =
  /教材|口径|公式|不是失业|除非|须先|可参考|不能绝对|不能直接|也可能|二者之一|不一定|单一层|只当|验证/;
/**
 * Tested after cleaning. It also catches 要留神 and 撞到, which the cleaning itself puts in for harsher
 * wording.
 */
const CRAFT = /[冲忌权禄科宫]|四化|为凶|较不凶|要留神|某六亲|撞到|先赚后赔|盘的/;

const SHORTEST_TOLD = 6;
const LONGEST_TOLD = 34;
/**
 * A word of the kind is enough by itself with 5. Without one, a fitting category needs 12
 * characters, or 8 and an opening 那, 这 or 其; without either the score stops at 3.
 */
const ENOUGH = 4;

const ABOUT: Readonly<Record<EventKind, readonly [categories: readonly Category[], words: RegExp]>> = {
  自身: [['性格'], /自己|本人|状态|心气/],
  感情: [['感情'], /感情|关系|配偶|另一半|对象|桃花|相处/],
  学业: [['学业'], /读书|学业|学校|考试|文书/],
  考运: [['学业'], /考试|进修|文书|证/],
  事业: [['事业'], /工作|事业|职位|上司|同事/],
  合伙: [['合伙'], /合伙|搭档|手下|属下/],
  开店: [['开店'], /开店|店面|门市|生意/],
  财运: [['动产', '不动产'], /钱|财|投资|进帐|收入|开销|房子/],
  健康: [['健康', '灾厄'], /身体|病|健康|身子/],
  父母: [['六亲'], /父母|父亲|母亲|长辈/],
  双亲: [['六亲'], /父母|父亲|母亲/],
  朋友: [['六亲'], /朋友|同事|交友/],
  子女: [['六亲'], /孩子|子女|小孩|添丁|生育|怀孕|胎儿/],
  出外: [['出外', '灾厄'], /出外|出门|出行|外面|路上/],
  田宅: [['不动产'], /房子|家宅|搬家|田宅/],
  福德: [['性格'], /心情|心境|享受|烦恼/],
};

function scoreOf(kind: EventKind, said: string, category: Category | undefined): number {
  const [categories, words] = ABOUT[kind];
  // 12 characters or more give 2, 8 to 11 give 1, shorter ones nothing.
  const byLength = said.length >= 12 ? 2 : Number(said.length >= 8);
  const isFitting = category !== undefined && categories.includes(category);
  return (isFitting ? 2 : 0) + (words.test(said) ? 5 : 0) + byLength + (/^[那这其]/.test(said) ? 1 : 0);
}

const JARGON = /被推开|耗损|顶着做|扯不清|握得住但辛苦|好处往这边来|有人提携|撞到/;
/** Worded as people speak. */
export const isPlain = (text: string): boolean => text !== '' && !JARGON.test(text);

/** The sentence that speaks of the kind most clearly; the empty text when none does. */
export function formulaSentence(kind: EventKind, formulas: readonly LineFormula[] | null): string {
  // Null counts as no formulas. Of equal scores the earlier formula wins, because the sort is
  // stable.
  const told = (formulas ?? [])
    .filter(({ x }) => x.length >= 4 && !EXCESS.test(x))
    .map(({ x, cat }) => ({ said: cleanFormula(x), cat }))
    .filter(
      ({ said }) =>
        said.length >= SHORTEST_TOLD &&
        said.length <= LONGEST_TOLD &&
        !CAVEAT.test(said) &&
        !CRAFT.test(said),
    )
    .map(({ said, cat }) => ({ said, score: scoreOf(kind, said, cat) }))
    .toSorted((a, b) => b.score - a.score);
  // A sentence that scores high but isn't plain is passed over for the next one that still scores
  // enough.
  return told.find(({ said, score }) => score >= ENOUGH && isPlain(said))?.said ?? '';
}
