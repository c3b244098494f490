import { baziModule } from '../../bazi/module.ts';
import { publish } from '../../publish.ts';

/** The chart face casts by the double-hour, so its 子 hour always belongs to its own day. */
export const ZWB = publish('ZWB', baziModule({ lateZi: false }));
