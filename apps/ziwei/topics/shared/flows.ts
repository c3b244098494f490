/** Where a matter's palace sends its transformations, and which ones birth laid on it. */

import { fullName, palaceOf } from '../../core/palaces.ts';
import { flightsOf, type Landed } from '../../core/sihua.ts';
import type { Chart, Hua, Palace, PalaceName } from '../../core/types.ts';
import { JC_GAN_TXT, sihuaPlace } from './chart.ts';
import { heaviestFirst } from './insight.ts';

/** What a transformation says, and where it comes from: 财帛丙干 天机化权入官禄宫. */
export interface FlowLine {
  t: string;
  type: Hua;
  src: string;
  w: number;
}

/** How much each transformation says of a matter. */
export const FLOW_WEIGHT = { 禄: 3, 权: 2.4, 科: 2.4, 忌: 4.5 } satisfies Record<Hua, number>;

export const sourceOf = (palace: Palace, { star, type, home }: Landed): string =>
  `${palace.name}${JC_GAN_TXT(palace)} ${star}化${type}${home === palace ? '（本宫自化）' : `入${fullName(home.name)}`}`;

export interface BornRow {
  type: Hua;
  in: PalaceName;
  w: number;
  /** Follows 生年 and the star. */
  src: string;
  t: string;
}

const bornFlows = (chart: Chart, rows: readonly BornRow[]): FlowLine[] =>
  rows.flatMap(({ type, in: name, w, src, t }) => {
    const born = sihuaPlace(chart, type);
    if (born?.home.name !== name) return [];
    return [{ t: `生年${born.star}${t}`, type, src: `生年 ${born.star}${src}`, w }];
  });

/** What a matter's palace sends out and what birth laid on it, the weightiest first. */
export function matterFlows(
  chart: Chart,
  matter: PalaceName,
  say: (type: Hua, landing: PalaceName) => string,
  born: readonly BornRow[],
): FlowLine[] {
  const palace = palaceOf(chart, matter);
  const flown = flightsOf(chart, palace).map((hua) => ({
    t: say(hua.type, hua.home.name),
    type: hua.type,
    src: sourceOf(palace, hua),
    w: FLOW_WEIGHT[hua.type],
  }));
  return heaviestFirst([...flown, ...bornFlows(chart, born)]);
}
