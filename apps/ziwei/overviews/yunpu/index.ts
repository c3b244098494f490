import { publish } from '../../fxvoice/publish.ts';
import { clausesOf, groupThemes, itemsOfLevel, prettyClause } from './items.ts';
import { produce } from './overview.ts';
import { FAMILY, THEME_DEF, themeOf } from './themes.ts';

export type { OverviewItem, OverviewRow, ThemeGroup } from './items.ts';
export type { BornLanding, FamilySection, FortuneOverview, OverviewOptions } from './overview.ts';
export type { DecadeInfo, YearInfo } from './periods.ts';
export type { FamilyRow, LifeTheme } from './themes.ts';

/** The fortune overview by life themes. */
export const ZWYP = publish(
  'ZWYP',
  { produce, themeOf, prettyClause, clausesOf, itemsOfLevel, groupThemes, THEMES: THEME_DEF, FAMILY },
  ['produce', 'prettyClause', 'clausesOf', 'groupThemes'],
);
