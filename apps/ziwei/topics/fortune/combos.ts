/** Where two landings together mean more than each alone. */

import type { Hua } from '../../core/types.ts';
import type { Grade } from '../../formula/index.ts';
import type { YunHit } from './hits.ts';
import type { YunKey, YunTopic } from './topics.ts';

export interface YunComboLine {
  w: Grade;
  t: string;
}

/** What stands in the topic's palace, and all that reaches it. */
interface Seen {
  inside: (type: Hua) => number;
  hits: readonly YunHit[];
}

interface ComboRow extends YunComboLine {
  when: (seen: Seen) => boolean;
}

/**
 * Counts just what stands in the topic's own palace: a 忌 striking from across doesn't make 禄 and 忌
 * meet.
 */
const together =
  (...types: Hua[]) =>
  ({ inside }: Seen): boolean =>
    types.every((type) => inside(type) > 0);
const twice =
  (type: Hua) =>
  ({ inside }: Seen): boolean =>
    inside(type) > 1;
/**
 * This and isStruck look through all the hits, without asking which palace a hit stands in.
 */
const isPressed = ({ hits }: Seen): boolean => hits.some(({ type, wrel }) => type === '权' && wrel === '压');
const isStruck = ({ hits }: Seen): boolean => hits.some(({ wrel }) => wrel === '冲');

const MONEY: readonly ComboRow[] = [
  { when: twice('禄'), w: '吉', t: '双禄进财：钱从不止一边来，加薪之外还有另一笔' },
  {
    when: together('禄', '忌'),
    w: '象',
    t: '禄与忌同年进财帛：禄不可解忌，按双忌算，先好后坏，进来的又赔出去',
  },
  {
    // This row and the next share isPressed and differ on isStruck, so a pressed palace gets
    // exactly one of the two lines.
    when: (seen) => isPressed(seen) && isStruck(seen),
    w: '凶',
    t: '权冲与忌冲同时压到财帛：权忌相争，钱出得比进得快，数目不小',
  },
  {
    when: (seen) => isPressed(seen) && !isStruck(seen),
    w: '凶',
    t: '权压／权冲财帛：有一笔不得不出的开销，数目不小',
  },
  {
    // A 禄 anywhere among the hits rules this line out, even one that isn't inside the palace.
    when: (seen) => together('权')(seen) && !seen.hits.some(({ type }) => type === '禄'),
    w: '象',
    t: '权入财帛而这一层不见禄：钱是自己扛出来的，没有白来的',
  },
];

/**
 * Rows don't exclude each other: with 禄, 权 and 忌 all inside, the first two both come out, in this
 * order.
 */
const WORK: readonly ComboRow[] = [
  { when: together('禄', '忌'), w: '象', t: '官禄禄忌同宫：先升后挫，谈好的职位或条件又改' },
  { when: together('权', '忌'), w: '凶', t: '官禄权忌同宫：责任堆着，事情推不动，累人还替人背锅' },
  { when: twice('禄'), w: '吉', t: '双禄入官：加薪和升职可能一起来' },
];

const same = (mixed: string, strained: string): readonly ComboRow[] => [
  { when: together('禄', '忌'), w: '象', t: mixed },
  { when: together('权', '忌'), w: '凶', t: strained },
];

const COMBOS: Readonly<Partial<Record<YunKey, readonly ComboRow[]>>> = {
  财运: MONEY,
  事业: WORK,
  感情: same('禄忌同入夫妻：又亲又别扭，先热后冷', '权忌同入夫妻：管得紧又放不下，吵起来可能动手'),
  朋友: same(
    '禄忌同入交友：有人帮也有人耗，人情和钱缠在一起',
    '权忌同入交友：被朋友支使，欠的又拖着，人情推不掉',
  ),
  合伙: same('禄忌同入交友：先赚后赔，账目不清', '权忌同入交友：伙伴拿得多、结得慢，分成谈不拢'),
  子女: same('禄忌同入子女：孩子让你高兴，也让你操心', '权忌同入子女：又严又急，跟孩子顶着来'),
  开店: same('禄忌同入官禄：有进有出，赚的又投回店里', '权忌同入官禄：成本压着，生意又淡，撑得吃力'),
};

/**
 * Returns each row that holds, in table order, without its test. For 财运 with two 禄 and one 忌
 * inside, inside('禄') is 2 and inside('忌') is 1, so both the 双禄 and the 禄忌 lines are returned. A
 * topic without a table gives an empty list.
 */
export function yunCombo({ k, pal }: Pick<YunTopic, 'k' | 'pal'>, hits: readonly YunHit[]): YunComboLine[] {
  const inside = (type: Hua): number => hits.filter((hit) => hit.type === type && hit.pal === pal).length;
  return (COMBOS[k] ?? []).filter(({ when }) => when({ inside, hits })).map(({ w, t }) => ({ w, t }));
}
