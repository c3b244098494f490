/** Where a matter's palace sends its transformations, and which ones birth laid on it. */

import { fullName } from '../../core/palaces.ts';
import { type Landed, landed, sihuaFor } from '../../core/sihua.ts';
import type { Chart, Hua, Palace, PalaceName } from '../../core/types.ts';
import { JC_GAN_TXT, sihuaPlace } from './chart.ts';

/** What a transformation says, and where it comes from: 财帛丙干 天机化权入官禄宫. */
export interface FlowLine {
  t: string;
  type: Hua;
  src: string;
  w: number;
}

export const flowsOf = (chart: Chart, palace: Palace): Landed[] => landed(chart, sihuaFor(chart, palace.gan));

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

export const bornFlows = (chart: Chart, rows: readonly BornRow[]): FlowLine[] =>
  rows.flatMap(({ type, in: name, w, src, t }) => {
    const born = sihuaPlace(chart, type);
    if (born?.home.name !== name) return [];
    return [{ t: `生年${born.star}${t}`, type, src: `生年 ${born.star}${src}`, w }];
  });
