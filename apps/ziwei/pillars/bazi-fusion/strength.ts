/** How strong the day master stands, and which elements serve it. */
import {
  CONTROLLED,
  CONTROLLER,
  type ElementIndex,
  elementAt,
  GAN_WX,
  PRODUCED,
  PRODUCER,
  relationOf,
  SAME,
  WX,
  ZHI_WX,
} from '../../core/wuxing.ts';
import { CANG } from './ten-gods.ts';
import type {
  CastPillars,
  FusionPillar,
  Strength,
  StrengthLevel,
  UsefulElement,
  UsefulElements,
} from './types.ts';

/** By the relation of the month's element to the day master's. */
const SEASON = {
  [SAME]: 3,
  [PRODUCER]: 1.5,
  [PRODUCED]: 0,
  [CONTROLLED]: -1,
  [CONTROLLER]: -2,
} satisfies Record<ElementIndex, number>;

/**
 * Each lower bound belongs to its level: 2 is 偏强, 0 is 中和, and -2 is still 偏弱 while -2.5 is 身弱.
 */
const levelOf = (score: number): StrengthLevel => {
  if (score >= 4) return '身强';
  if (score >= 2) return '偏强';
  if (score >= 0) return '中和';
  return score >= -2 ? '偏弱' : '身弱';
};

const sum = (values: number[]): number => values.reduce((a, b) => a + b, 0);

/**
 * Adds three weights: the season from the month branch, the stems hidden in all branches, and the
 * visible stems beside the day master.
 */
export function prosperity({ dayMaster, pillars }: Pick<CastPillars, 'dayMaster' | 'pillars'>): Strength {
  const [year, month, , hour] = pillars;
  // Only the day master's own element and the one that produces it add weight; the others add 0
  // and never subtract. A producer counts half when hidden and fully when visible.
  const support = (wx: ElementIndex, fromProducer: number): number => {
    const relation = relationOf(dayMaster.wx, wx);
    if (relation === SAME) return 1;
    return relation === PRODUCER ? fromProducer : 0;
  };
  const present = (list: (FusionPillar | undefined)[]) => list.filter((p) => p !== undefined);

  const ling = SEASON[relationOf(dayMaster.wx, ZHI_WX[month.zhi])];
  // The month branch counts here too, although its element has already set `ling`.
  const hidden = present(pillars).flatMap(({ zhi }) => CANG[zhi]);
  const di = sum(hidden.map((gan) => support(GAN_WX[gan], 0.5)));
  // The day stem is left out: it is the day master, and would add 1 to every chart.
  const shi = sum(present([year, month, hour]).map(({ gan }) => support(GAN_WX[gan], 1)));
  const score = ling + di + shi;
  return { ling, di, shi, score, level: levelOf(score) };
}

/**
 * Holds a relation instead of an element, because the element is known only once the day master
 * is.
 */
type Useful = Pick<UsefulElement, 'gods' | 'role'> & { relation: ElementIndex };

const FOR_STRONG = {
  useful: [
    { relation: CONTROLLED, gods: ['正财', '偏财'], role: '耗' },
    { relation: CONTROLLER, gods: ['正官', '七杀'], role: '克' },
    { relation: PRODUCED, gods: ['食神', '伤官'], role: '泄' },
  ] satisfies Useful[],
  note: '身强喜财官食伤（耗克泄），忌印比再扶。',
};
const FOR_WEAK = {
  useful: [
    { relation: PRODUCER, gods: ['正印', '偏印'], role: '生' },
    { relation: SAME, gods: ['比肩', '劫财'], role: '扶' },
  ] satisfies Useful[],
  note: '身弱喜印比（生扶），忌财官食伤再泄耗。',
};
/**
 * The two strong levels share one list, as do the two weak ones. A balanced chart has no useful
 * elements, so readers must cope with an empty list.
 */
const USEFUL: Record<StrengthLevel, { useful: Useful[]; note: string }> = {
  身强: FOR_STRONG,
  偏强: FOR_STRONG,
  中和: { useful: [], note: '中和之命，随岁运扶抑，不预设固定喜忌。' },
  偏弱: FOR_WEAK,
  身弱: FOR_WEAK,
};

export function xiYongShen({
  dayMaster,
  wang: { level },
}: Pick<CastPillars, 'dayMaster'> & { wang: Pick<Strength, 'level'> }): UsefulElements {
  const { useful, note } = USEFUL[level];
  // The order of the table is kept. For a strong 庚, metal, the relations 耗, 克 and 泄 turn into 木, 火
  // and 水.
  const xiyong = useful.map(({ relation, gods: [first, second], role }): UsefulElement => {
    const wx = elementAt(dayMaster.wx, relation);
    return { wx, name: WX[wx], gods: [first, second], role };
  });
  return { level, xiyong, note };
}
