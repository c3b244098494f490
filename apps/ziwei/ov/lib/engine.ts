import { assemble } from '../../chart/engine/assemble.ts';
import { publish } from '../../fxvoice/publish.ts';

/** The chart face's own engine: the tool's, without the city table. */
export const ZW = publish('ZW', assemble());
