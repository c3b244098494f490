import { publish } from '../../fxvoice/publish.ts';
import { baziModule } from './module.ts';

export type { BirthMoment } from './pillars.ts';

/** Four pillars in local true solar time, for the chart's centre and the search for birth dates. */
export const ZWB = publish('ZWB', baziModule({ lateZi: true }));

declare module '../../core/registry.ts' {
  interface Optional {
    ZWB: typeof ZWB;
  }
}
