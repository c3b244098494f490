import { publish } from '../../fxvoice/publish.ts';
import { ZWCITIES } from '../cities/index.ts';
import { assemble } from './assemble.ts';

/** The chart engine of the Ziwei page: from a birth moment to the natal chart and its time layers. */
export const ZW = publish('ZW', assemble(ZWCITIES));

declare module '../../core/registry.ts' {
  interface Optional {
    ZW: typeof ZW;
  }
}
