import { PALACES } from '../../core/palaces.ts';
import { publish } from '../../fxvoice/publish.ts';
import { forCrux } from './crux.ts';
import { brief, of, pick } from './note.ts';
import { FRAME, KID_FRAME } from './palaces.ts';
import { whyIs } from './sequence.ts';
import { AUX, FORM, JI_MODE, PRESS, SELFJI, SHORT } from './stars.ts';

export type { CruxPlace, CruxShape } from './crux.ts';
export type { FormBrief, FormNote, FormOptions, StarPick } from './note.ts';

/**
 * The form of a palace: transformations say which part of life is stirred and when, the main stars in it say
 * in what manner it runs.
 */
export const ZWSH = publish('ZWSH', {
  pick,
  of,
  whyIs,
  brief,
  forCrux,
  FORM,
  SHORT,
  PRESS,
  JI_MODE,
  SELFJI,
  AUX,
  FRAME,
  KID_FRAME,
  NAME: PALACES,
});
