import { publish } from '../../fxvoice/publish.ts';
import { analyze, fullDayName, themes, zhiGodOf } from './analyze.ts';
import { ZWLIUNIAN_DATA } from './data/index.ts';
import { evalFormula, findRule, parseCond } from './rules.ts';
import { safeEvents, safeEventText } from './safe-events.ts';
import { GOD_BASE } from './texts.ts';

export type { BaziYearVerdict } from './analyze.ts';
export type { EventReader } from './safe-events.ts';
export type { ThemeKey, YearTone } from './types.ts';

/** What a solar year is to four pillars. */
export const ZWLIU = publish('ZWLIU', {
  analyze,
  findRule,
  evalFormula,
  parseCond,
  fullDayName,
  zhiGodOf,
  safeEventText,
  safeEvents,
  themes,
  GOD_BASE,
  data: ZWLIUNIAN_DATA,
});
