/** What the spread of the elements, the combinations and the clashes show. */
import { CONTROLLED, type ElementIndex, elementAt, PRODUCED, WX, ZHI_WX } from '../../core/wuxing.ts';
import type { BaziChart } from '../bazi-fusion/index.ts';
import { chongPairs } from './bonds.ts';
import { line } from './line.ts';
import { pillarsOf, structureOf, wxCount } from './structure.ts';
import type { RuleLine } from './types.ts';

/**
 * The order matches the places in the counts, and decides which pair `chainRatios` finds first.
 */
const ELEMENTS: readonly ElementIndex[] = [0, 1, 2, 3, 4];

/** By the heavy element: the phrase for it, and its lesson. */
const LOPSIDED: Readonly<Record<ElementIndex, { phrase: string; ep: number }>> = {
  0: { phrase: '木盛土薄', ep: 16 },
  1: { phrase: '火烈金軟', ep: 19 },
  2: { phrase: '土厚水淺', ep: 8 },
  3: { phrase: '金堅木弱', ep: 2 },
  4: { phrase: '水滿火微', ep: 16 },
};

export function wxBalance(chart: BaziChart): RuleLine[] {
  const counts = wxCount(chart);
  // Sorting works on a copy, so `counts` keeps its order by element for the lookup of `top`.
  const [most, second] = counts.toSorted((a, b) => b - a) as [number, number];
  // The heaviest needs at least 5 and a lead of two: 6 against 4 passes, 6 against 5 does not. A
  // tie always ends here, so `top` is unambiguous.
  if (most < 5 || most < second + 2) return [];

  const top = counts.indexOf(most) as ElementIndex;
  const { phrase, ep } = LOPSIDED[top];
  const name = WX[top];
  const spread = ELEMENTS.map((wx) => WX[wx] + counts[wx]).join('、');
  const text =
    `五行计数（天干＋藏干）：${spread}。${name}偏重（${most} 个），「${phrase}」，` +
    `被${name}克制的${WX[elementAt(top, CONTROLLED)]}不容易伸展。只说结构偏了，不论健康、婚姻和具体的事。`;
  return [line('五行', ep, '2.6', text)];
}

/**
 * The two findings are independent: a chart can get both lines, one or none.
 */
export function heChongShape(chart: BaziChart): RuleLine[] {
  const { bonds } = structureOf(chart);
  const clashes = chongPairs(pillarsOf(chart).map(({ zhi }) => zhi));
  const lines: RuleLine[] = [];
  if (bonds.length >= 3) {
    const text = `命局合象 ${bonds.length} 组（${bonds.join('、')}）：牵引多，性子偏向自己待着。只说倾向，不建议做哪一行。`;
    lines.push(line('合冲', 10, '2.7', text));
  }
  if (clashes.length > 0) {
    const text = `命局带冲（${clashes.join('、')}）：变动多，灵感和直觉也强。`;
    lines.push(line('合冲', 10, '2.7', text));
  }
  return lines;
}

/** An element that outweighs what it produces, and one that is outweighed. */
export function chainRatios(chart: BaziChart): RuleLine[] {
  // The chain is a circle of five pairs, in which water leads back to wood.
  const counts = wxCount(chart);
  const chain = ELEMENTS.map((wx) => {
    const next = elementAt(wx, PRODUCED);
    return {
      from: counts[wx],
      to: counts[next],
      pair: `${WX[wx]}×${counts[wx]} 生 ${WX[next]}×${counts[next]}`,
    };
  });
  // The first match wins, so there is at most one heavy line. A product that is missing
  // altogether, 0, counts too.
  const heavy = chain.find(({ from, to }) => from >= 3 && to <= 1);
  // The producer must occur exactly once; a missing one gives no line.
  const light = chain.find(({ from, to }) => from === 1 && to >= 3);
  return [
    ...(heavy
      ? [`${heavy.pair}（约 3:1）：生的一方太重，才华不容易被看见。这是从一堂课的例子推来的大概说法。`]
      : []),
    ...(light ? [`${light.pair}（1:${light.to}）：1:2 还好，到了 1:3，付出就偏重了。`] : []),
  ].map((text) => line('结构', 18, '2.8', text));
}

const FIRE = 1;
const WATER = 4;

/** 炎上, the flaming pattern. */
export function specialGe(chart: BaziChart): RuleLine[] {
  const counts = wxCount(chart);
  // Fire may share the top with another element here, unlike in `wxBalance`, which wants a clear
  // lead.
  const fireOnTop = counts[FIRE] >= 5 && counts[FIRE] === Math.max(...counts);
  // Other charts get no line at all; a fiery one that fails a condition below is still told why.
  if (chart.dayMaster.wx !== FIRE || !fireOnTop) return [];

  const fireMonth = ZHI_WX[chart.pillars[1].zhi] === FIRE;
  // Collects every failed condition, so the text can name both; an empty list means that the
  // pattern holds.
  const reasons = [...(fireMonth ? [] : ['月令非火']), ...(counts[WATER] === 0 ? [] : ['命局见水'])];
  const text =
    reasons.length === 0
      ? '合乎标准炎上格的条件：喜木火，不喜水，要请懂的人看过整盘再定。'
      : `火偏重但${reasons.join('、')}：至多是不标准的炎上格，这里不套用。`;
  return [line('特殊格局', 19, '2.9', text)];
}
