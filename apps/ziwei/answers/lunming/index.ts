/*
 * Publishes the procedure with its text tables under the key ZWLM, and declares that key in the
 * registry's types so that its value is known there.
 */
import { publish } from '../../fxvoice/publish.ts';
import { BN } from './born-texts.ts';
import { TOPIC_ROLES } from './closing-steps.ts';
import { procedure, RULES } from './procedure.ts';
import { SELF } from './self-texts.ts';

export type { ReadingProcedure } from './procedure.ts';
export type { ProcedureContext, ProcedureStep } from './reading.ts';

/** A chart read in ten steps. */
export const ZWLM = publish('ZWLM', { procedure, BN, SELF, RULES, TOPIC_ROLES });

declare module '../../core/registry.ts' {
  interface Optional {
    ZWLM: typeof ZWLM;
  }
}
