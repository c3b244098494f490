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

const together =
  (...types: Hua[]) =>
  ({ inside }: Seen): boolean =>
    types.every((type) => inside(type) > 0);
const twice =
  (type: Hua) =>
  ({ inside }: Seen): boolean =>
    inside(type) > 1;
const isPressed = ({ hits }: Seen): boolean => hits.some(({ type, wrel }) => type === '权' && wrel === '压');
const isStruck = ({ hits }: Seen): boolean => hits.some(({ wrel }) => wrel === '冲');

const MONEY: readonly ComboRow[] = [
  { when: twice('禄'), w: '吉', t: '双禄进财：钱从不止一边来，加薪之外还有另一笔' },
  {
    when: together('禄', '忌'),
    w: '象',
    t: '禄与忌同年进财帛：好消息抵不掉那个结，先进后出，到手的先存一部分',
  },
  {
    when: (seen) => isPressed(seen) && isStruck(seen),
    w: '凶',
    t: '权冲与忌冲同时压到财帛：花得比进得快，数目也不小，大额的先停一停',
  },
  {
    when: (seen) => isPressed(seen) && !isStruck(seen),
    w: '凶',
    t: '权压／权冲财帛：有一笔不小的开销躲不开，提前备着',
  },
  {
    when: (seen) => together('权')(seen) && !seen.hits.some(({ type }) => type === '禄'),
    w: '象',
    t: '权入财帛而这一层不见禄：钱是自己扛出来的，没有白来的',
  },
];

const WORK: readonly ComboRow[] = [
  { when: together('禄', '忌'), w: '象', t: '官禄禄忌同宫：先升后卡，谈好的职位或条件又改，落到纸上再算' },
  { when: together('权', '忌'), w: '凶', t: '官禄权忌同宫：责任堆着，事情推不动，还容易替人背锅，留好记录' },
  { when: twice('禄'), w: '吉', t: '双禄入官：加薪和升职可能一起来' },
];

const pairs = (palace: string, mixed: string, strained: string): readonly ComboRow[] => [
  { when: together('禄', '忌'), w: '象', t: `禄忌同入${palace}：${mixed}` },
  { when: together('权', '忌'), w: '凶', t: `权忌同入${palace}：${strained}` },
];

const COMBOS: Readonly<Partial<Record<YunKey, readonly ComboRow[]>>> = {
  财运: MONEY,
  事业: WORK,
  感情: pairs(
    '夫妻',
    '又亲又别扭，先热后冷，给彼此留点空',
    '管得紧又放不下，吵急了先分开冷静，谁动手都不该忍着',
  ),
  朋友: pairs('交友', '有人帮也有人耗，人情和钱别混在一起', '被人支使，欠你的又拖着，不好推也要推一推'),
  合伙: pairs('交友', '先赚后赔，账目不清，早一点对账', '伙伴拿得多、结得慢，分成谈不拢就先停'),
  子女: pairs('子女', '孩子让你高兴，也让你操心', '又严又急，孩子反而顶着来，先缓一缓'),
  开店: pairs('官禄', '有进有出，赚的又投回店里', '成本高、生意淡，撑得吃力，先减开支'),
};

export function yunCombo({ k, pal }: Pick<YunTopic, 'k' | 'pal'>, hits: readonly YunHit[]): YunComboLine[] {
  const inside = (type: Hua): number => hits.filter((hit) => hit.type === type && hit.pal === pal).length;
  return (COMBOS[k] ?? []).filter(({ when }) => when({ inside, hits })).map(({ w, t }) => ({ w, t }));
}
