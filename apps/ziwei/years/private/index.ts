import { PALACES } from '../../core/palaces.ts';
import { publish } from '../../fxvoice/publish.ts';
import { buildKin } from './cards/kin-card.ts';
import { buildPivot } from './cards/pivot-card.ts';
import { pivotTable } from './cards/pivot-table.ts';
import { harden } from './harden.ts';
import { desireYears } from './love/body.ts';
import { loveTimeline } from './love/timeline.ts';
import { monthBreak } from './months.ts';
import { buildDigest } from './panels/digest.ts';
import { keyYears } from './panels/key-years.ts';
import { buildLove } from './panels/love-panel.ts';
import { injectCSS, mount } from './panels/mount.ts';
import { buildYearTable } from './panels/year-table.ts';
import { plainOf } from './sentence.ts';
import { PLAIN } from './texts.ts';
import { ageFilter, TOPIC_ORDER } from './topics.ts';
import { yearRows } from './year-rows.ts';

export type * from './types.ts';

/** One firm sentence for each topic that moves in a year or a month, and panels that draw a life of them. */
export const ZWPR = publish(
  'ZWPR',
  {
    harden,
    plainOf,
    yearRows,
    keyYears,
    monthBreak,
    ageFilter,
    loveTimeline,
    buildLove,
    desireYears,
    pivotTable,
    buildPivot,
    buildKin,
    ROLES12: PALACES,
    buildDigest,
    buildYearTable,
    mount,
    injectCSS,
    PLAIN,
    TOPIC_ORDER,
  },
  ['harden', 'yearRows', 'buildDigest', 'buildYearTable', 'buildPivot', 'buildKin'],
);

declare module '../../core/registry.ts' {
  interface Optional {
    ZWPR: typeof ZWPR;
  }
}
