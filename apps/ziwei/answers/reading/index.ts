import { MAIN_STARS } from '../../core/main-stars.ts';
import { NATURE } from '../../course/jiaocai/natures.ts';
import { publish } from '../../fxvoice/publish.ts';
import { BRIGHT, MEET, SIHUA } from './modifiers.ts';
import { PALACE } from './palaces.ts';
import { keyOf, MING, read, tierOf } from './read.ts';

export type { Modifier, PalaceReading, StarReading, StarTrait } from './read.ts';

/** Set by the course once its wording lies over the star natures. */
const courseMarks: { JIAOCAI?: boolean; JIAOCAI_SOURCE?: string } = {};

/** The reading of each natal palace by its stars. */
export const ZWREADING = publish('ZWREADING', {
  ...courseMarks,
  read,
  keyOf,
  tierOf,
  ORDER: MAIN_STARS,
  MING,
  PALACE,
  NATURE,
  BRIGHT,
  SIHUA,
  MEET,
  SOURCE: '依传统星曜论十四篇整理',
  shapes: Object.keys(MING).length,
});

declare module '../../core/registry.ts' {
  interface Optional {
    ZWREADING: typeof ZWREADING;
  }
}
