/** The sentences of the marriage-year layer. */
import { line } from './lines.ts';

const list = (years: readonly number[]): string => years.join('、');

/**
 * Shared by both outcomes, since the same things were looked at whether or not a year was found.
 */
const BAZI_WHY = '各自配偶星年（男财星 / 女官杀）+ 红鸾 + 日支逢合';

/**
 * An empty list must go to none; in the other sentence it would leave a gap after the colon. none
 * is a finished line shared by all readings, so it has to be copied rather than changed.
 */
export const BAZI_YEARS = {
  some: (years: readonly number[]) =>
    line(
      `八字这边，两人同时走到财星/官杀年、又逢红鸾的是：${list(years)}。这类年份是"事到、人也到"的机会窗。`,
      BAZI_WHY,
    ),
  none: line('八字这边没看到两人都亮灯的年份，先不硬挑。', BAZI_WHY),
};

const ZIWEI_WHY = '流年四化落夫妻宫／落夫妻对宫';

export const ZIWEI_YEARS = {
  some: (years: readonly number[]) =>
    line(
      `紫微这边，往后这些年点到感情这一块的是：${list(years)}。这几年这条线会被拉起一次，往哪边走，看当年点过来的那颗星是给到、要求、讲清楚，还是执着卡住。`,
      ZIWEI_WHY,
    ),
  none: line('紫微这边，往后这些年感情这一块既没有星化过来，也没有从对面撞过来——这段里没被点着。', ZIWEI_WHY),
};

/**
 * Shows the three counts even when they are 0. One of any kind is enough for the first ending;
 * only when all three are 0 does it say that nothing was touched at birth.
 */
export const natalCounts = (name: string, inN: number, chongN: number, selfN: number) =>
  line(
    `${name}的感情这一块：本命上有 ${inN} 笔化进来、${chongN} 笔从对面撞过来、${selfN} 笔自己化回去。` +
      (inN + chongN + selfN > 0
        ? '这几笔管的是这条线的常态，流年只是把其中一笔再撞一次。'
        : '本命没点着，往后就看哪一年把它点起来。'),
    '生年四化／宫干四化落夫妻宫的笔数统计',
  );
