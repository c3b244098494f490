/** What is said when no day can be named. */

export const NO_DRIVE = '自营开店：这张盘没看出自己当老板的劲，自己出钱守店的事先放着。';
export const NO_DRIVE_SAY = '自己出钱守店的事，眼下先放一放；手艺和客源可以慢慢攒。';
/**
 * For a chart with no sign and nothing against it; whyNot in shop.ts chooses between this and
 * ONE_SIGN.
 */
export const NO_SIGN =
  '官禄自化权、命宫干化权入官禄、财帛干化禄入官禄、生年化权坐官禄，这四条一条都没出现；' +
  '没有四化把创业这条线拉出来，先做小、或与人合股。';
export const ONE_SIGN =
  '自己当老板的四条里只出现了一条，还撑不起一家店；想试的话，先做小、或与人合股，做顺了再说。';
/** Follows what speaks against it. */
export const MEANWHILE = '。眼下先不挑日子，手艺和客源可以慢慢攒，这两样什么时候都用得上。';

/**
 * The ten years named here are YEARS_AHEAD in shop.ts, so the two change together.
 */
export const NO_YEAR = {
  head: '自营开店：这十年的官禄没被禄权引动，先不开。',
  say: '你有自己当老板的劲，只是这十年还不到时候，先把客源和手艺攒起来。',
  detail: '逐年看下来，官禄、财帛上没有禄权落进来的年份，先攒客源与手艺，等下一个大限再看。',
};

export const noDay = (year: number) => ({
  head: `自营开店：${year} 年可开，但那个月没挑到合用的日子。`,
  say: `${year} 年可以自己开店，日子换一个月再挑。`,
  detail: '换一个月再看，或请当地择日师按实地复核。',
});

/**
 * `detail` names the marks that days.ts and almanac.ts weigh, and has to follow when a kind of
 * mark is added or dropped there.
 */
export const openIn = (year: number) => ({
  head: `自营开店：可以自己出钱、自己守店 —— ${year} 年官禄被四化引动得最明显，选这一年开`,
  say: `可以自己开店，${year} 年最合适。`,
  detail:
    '只按「命主自己出钱、自己经营」这一种情形推：先取禄权扶官禄的年份，再按黄历宜忌（建除、天德、月德、天赦、月破、杨公忌）' +
    '与命主四柱合参挑月、挑日、挑时，避开冲命主日支、出生月与生时的日子。若与人合伙，出资与分红另有看法，不套这个日子。',
});
