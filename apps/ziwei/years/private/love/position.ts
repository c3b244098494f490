/** The place of marriage: what a year's own palaces and its stem do there. */

import { ZW } from '../../../chart/engine/index.ts';
import { palaceOf } from '../../../core/palaces.ts';
import { SIHUA_LABEL } from '../../../core/sihua.ts';
import type { Branch, Chart, PalaceName, SihuaEntry } from '../../../core/types.ts';
import { flyTo } from '../../../formula/base.ts';
import type { FormulaFlight } from '../../../formula/index.ts';
import { formulasOf } from '../breakdown.ts';

/** A partner is seen from you, and you are seen from the partner. */
interface MarriageView {
  name: '命之夫' | '夫之夫';
  role: '夫' | '财';
  pal: PalaceName;
}

export const VIEWS: readonly MarriageView[] = [
  { name: '命之夫', role: '夫', pal: '夫妻' },
  { name: '夫之夫', role: '财', pal: '财帛' },
];

export interface MarriageHit extends SihuaEntry {
  view: MarriageView['name'];
  pal: PalaceName;
  act: '入' | '自化' | '射出';
}

export interface MarriageHua {
  /** By the stems of the year's own palaces of marriage. */
  gan: MarriageHit[];
  /** By the stem of the year itself. */
  year: SihuaEntry[];
}

const actOf = ({ self, shoot }: FormulaFlight): MarriageHit['act'] => (self ? '自化' : shoot ? '射出' : '入');

export function huaToMarriage(chart: Chart, year: number): MarriageHua {
  const layer = ZW.liunian(chart, year);
  const marriage = palaceOf(chart, '夫妻');
  const position: readonly Branch[] = [marriage.branch, palaceOf(chart, '财帛').branch];
  const { B } = formulasOf(chart, year);
  const gan = VIEWS.flatMap(({ name, role, pal }) =>
    SIHUA_LABEL.flatMap((type) => {
      const flight = flyTo(B, '流', role, type);
      return flight && position.includes(flight.to)
        ? [{ type, star: flight.star, view: name, pal, act: actOf(flight) }]
        : [];
    }),
  );
  const stars = marriage.stars.map((star) => star.name);
  return { gan, year: layer.sihua.filter(({ star }) => stars.includes(star)) };
}
