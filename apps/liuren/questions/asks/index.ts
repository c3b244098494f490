import { ABOUT_BIRTH } from './birth.ts';
import { ABOUT_DEALINGS } from './dealings.ts';
import { ABOUT_DISPUTES } from './disputes.ts';
import { ABOUT_EXAMS } from './exams.ts';
import { ABOUT_HOMES } from './homes.ts';
import { ABOUT_ILLNESS } from './illness.ts';
import { ABOUT_JOURNEYS } from './journeys.ts';
import { ABOUT_LOST } from './lost.ts';
import { ABOUT_LOVE } from './love.ts';
import { ABOUT_MONEY } from './money.ts';
import { ABOUT_NEWS } from './news.ts';
import { ABOUT_OTHERS } from './others.ts';
import type { LrAsk } from './types.ts';
import { ABOUT_WORK } from './work.ts';

/**
 * The common ways of asking, each with one answer a palace: 大安 留连 速喜 赤口 小吉 空亡.
 *
 * An answer keeps to its palace's luck and pace, opens with what was asked and ends with something to do.
 * The first row of a category stands for it when nothing more was said, so it is the most general one.
 */
export const ASKS: readonly LrAsk[] = [
  ...ABOUT_MONEY,
  ...ABOUT_LOVE,
  ...ABOUT_EXAMS,
  ...ABOUT_DISPUTES,
  ...ABOUT_ILLNESS,
  ...ABOUT_LOST,
  ...ABOUT_JOURNEYS,
  ...ABOUT_WORK,
  ...ABOUT_BIRTH,
  ...ABOUT_HOMES,
  ...ABOUT_NEWS,
  ...ABOUT_DEALINGS,
  ...ABOUT_OTHERS,
];
