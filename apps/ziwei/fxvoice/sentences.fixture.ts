import { ZWFXV } from './index.ts';

/** What is asked of every table of sentences. Each answers with the texts at fault. */

export const repeated = (texts: readonly string[]): string[] =>
  texts.filter((text, i) => texts.indexOf(text) !== i);

/** The wording wrapper would take them for formulas or cut them. */
export const reworded = (texts: readonly string[]): string[] =>
  texts.filter((text) => ZWFXV.readable(ZWFXV.polish(text)) !== text);
