import { PALACES } from '../../core/palaces.ts';
import { publish } from '../../fxvoice/publish.ts';
import { layerMap, of } from './crux.ts';
import { ACT, SAY } from './texts.ts';

export type { CruxRecord } from './crux.ts';

/** This year's crux: where the year's trouble gathers, in which month, and what helps. */
export const ZWCRUX = publish('ZWCRUX', { of, layerMap, SAY, ACT, NAME: PALACES });
