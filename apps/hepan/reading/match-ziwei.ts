/** The match layer's other view: what each life palace holds, and what moves each spouse line. */
import { isMainStar } from '../../ziwei/core/main-stars.ts';
import { mainStars, PAL_LIFE } from '../../ziwei/core/palaces.ts';
import { noSignals, spouseReach, styleZh, temperaments } from './match-ziwei-texts.ts';
import { fuFlyOut, fuSelf, relSigs } from './spouse-line.ts';
import type { Pair, PairChart, PairLine, PairPerson } from './types.ts';

/**
 * Relies on the life palace being first in the chart's list. With two main stars both are named,
 * but the style is that of the first alone. With none, the joined names are an empty string, which
 * gives way to 无主星, and a general style stands in.
 */
function lifeStars({ palaces: [life] }: PairChart): { stars: string; style: string } {
  const stars = mainStars(life).filter(isMainStar);
  const [first] = stars;
  return { stars: stars.join('、') || '无主星', style: first ? styleZh[first] : '个性温和' };
}

/**
 * Someone whose spouse line is not touched at birth gets one line saying so, so both people are
 * heard of in this view.
 */
const signals = ({ name, zw }: PairPerson): PairLine[] => {
  const { lines } = relSigs(zw);
  return lines.length > 0 ? lines.map(({ t, why }) => ({ t: `${name}这边，${t}`, why })) : [noSignals(name)];
};

function reach({ name, zw }: PairPerson): PairLine[] {
  const self = fuSelf(zw).map(({ type }) => type);
  // Several transformations may go to one palace; the set names that area once. Those that stay at
  // home are kept as a list, because there the number itself is told.
  const places = new Set(fuFlyOut(zw).map(({ toName }) => PAL_LIFE[toName]));
  // An empty half becomes false and is filtered out, so no separator is left hanging.
  const parts = [
    self.length > 0 && `自己化回去的 ${self.length} 笔（${self.join('、')}）`,
    places.size > 0 && `往外化到 ${[...places].join('、')}`,
  ].filter(Boolean);
  return parts.length > 0 ? [spouseReach(name, parts.join('；'))] : [];
}

export function matchZiwei(pair: Pair): PairLine[] {
  const [a, b] = pair;
  const [one, other] = [lifeStars(a.zw), lifeStars(b.zw)];
  // Goes by subject rather than by person: both temperaments in one line, then both people's
  // signals, then both reaches.
  return [
    temperaments(a.name, one.stars, one.style, b.name, other.stars, other.style),
    ...pair.flatMap(signals),
    ...pair.flatMap(reach),
  ];
}
