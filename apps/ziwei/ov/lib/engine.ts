import { assemble } from '../../engine/assemble.ts';
import { publish } from '../../publish.ts';

/** The chart face's own engine: the tool's, without the city table. */
export const ZW = publish('ZW', assemble());
