import { publish } from '../../fxvoice/publish.ts';
import { baziModule } from '../../pillars/bazi/module.ts';

/** The chart face casts by the double-hour, so its 子 hour always belongs to its own day. */
export const ZWB = publish('ZWB', baziModule({ lateZi: false }));
