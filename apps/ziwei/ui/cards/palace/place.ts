/*
 * Collects the facts about a palace's position: its pills, its related palaces, the
 * transformations on its stars and the time layers that fall on it. Each builder returns plain
 * data for the card to draw, and none changes the chart.
 */
import { ZW } from '../../../chart/engine/index.ts';
import { palaceAt } from '../../../core/palaces.ts';
import type { Chart, Palace } from '../../../core/types.ts';
import type { XianContext } from '../../shared/state.ts';
import type { Section } from './section.ts';

/** Where a palace stands among the others, and in time. */

export function pillsOf({ laiyin }: Chart, { daxian, isMing, isShen, branch }: Palace): string[] {
  // A condition that fails leaves `false` in the list, which the filter then removes.
  const pills = [
    `大限 ${daxian.join('–')}`,
    isMing && '命宫',
    isShen && '身宫',
    laiyin.includes(branch) && '来因宫',
  ];
  return pills.filter((pill) => pill !== false);
}

/**
 * Matched by position to the branches from `ZW.related`, so both must keep the same order.
 */
const SIDES = ['本宫', '三合', '三合', '对宫'];

export const sidesSection = (chart: Chart, palace: Palace): Section => ({
  title: '三 方 四 正',
  links: ZW.related(palace.branch).map((branch, i) => {
    const { name, ganzhi, stars } = palaceAt(chart, branch);
    const detail = stars
      .slice(0, 4)
      .map((star) => star.name)
      .join(' ');
    // An empty list of stars joins to an empty string, hence `||`.
    return { branch, label: SIDES[i] ?? '', name: `${name} ${ganzhi}`, detail: detail || '空宫' };
  }),
});

export const bornSection = ({ stars }: Palace): Section => ({
  title: '四 化 落 宫',
  chips: stars.flatMap(({ name, mutagen }) =>
    mutagen ? [{ hua: mutagen, text: `${name}化${mutagen}` }] : [],
  ),
});

export function layersSection({ dx, ln, xx, ly, lr, ls }: XianContext, { branch }: Palace): Section {
  const layers = { 大限命宫: dx, 流年命宫: ln, 小限: xx, 流月: ly, 流日: lr, 流时: ls };
  // A layer that isn't set has no branch and so never matches.
  const here = Object.entries(layers).filter(([, layer]) => layer?.branch === branch);
  return { title: '运 限 落 本 宫', chips: here.map(([text]) => ({ text })) };
}
