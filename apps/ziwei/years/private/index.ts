import { publish } from '../../fxvoice/publish.ts';
import { harden } from './harden.ts';
import { monthBreak } from './months.ts';
import { plainOf } from './sentence.ts';
import { PLAIN } from './texts.ts';
import { ageFilter, TOPIC_ORDER } from './topics.ts';
import { yearRows } from './year-rows.ts';

export type * from './types.ts';

/** One firm sentence for each topic that moves in a year or a month. */
export const ZWPR = publish('ZWPR', {
  harden,
  plainOf,
  yearRows,
  monthBreak,
  ageFilter,
  PLAIN,
  TOPIC_ORDER,
});

declare module '../../core/registry.ts' {
  interface Optional {
    ZWPR: typeof ZWPR;
  }
}
