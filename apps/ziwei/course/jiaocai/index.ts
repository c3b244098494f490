/** The course: reference texts on the main stars and the transformations, and what other cards take from them. */

import { MAIN_STARS } from '../../core/main-stars.ts';
import { publish } from '../../fxvoice/publish.ts';
import { render } from './card.ts';
import { SIHUA } from './formulas/index.ts';
import { formulaCount, formulasByCat, search } from './lookups.ts';
import { overlay, setEnabled } from './overlay.ts';
import { starPerson } from './person.ts';
import { comboCount, STAR, starByName } from './stars/index.ts';

export type * from './types.ts';

export const ZWJC = publish('ZWJC', {
  STAR,
  SIHUA,
  ORDER: MAIN_STARS,
  starByName,
  overlay,
  render,
  setEnabled,
  formulasByCat,
  formulaCount,
  comboCount,
  search,
  starPerson,
  SOURCE: `${STAR.source} / ${SIHUA.source}`,
});

declare module '../../core/registry.ts' {
  interface Optional {
    ZWJC: typeof ZWJC;
  }
}
