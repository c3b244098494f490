import { publish } from '../../fxvoice/publish.ts';
import { ageSafe, childSay } from './ages.ts';
import { build, daLines, hasXiang } from './build.ts';
import { formulaOf } from './formulas.ts';
import { monthsOf } from './months.ts';
import { HUA } from './sentences.ts';
import { THEMES } from './themes.ts';
import { relUnder, viewOf } from './views.ts';

export { isOpenAt, type ThemeDef } from './themes.ts';
export type * from './types.ts';

/** A whole life: the transformations of ten themes in every year. */
export const ZWWL = publish(
  'ZWWL',
  {
    THEMES,
    HUA,
    build,
    formulaOf,
    monthsOf,
    hasXiang,
    ageSafe,
    childSay,
    viewOf,
    relUnder,
    daLines,
  },
  ['childSay', 'daLines', 'build'],
);
