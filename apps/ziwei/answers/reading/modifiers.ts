/*
 * Holds the fixed wording that a reading adds for brightness, for birth-year transformations and
 * for smaller stars. The brightness texts are functions that set the star names before a fixed
 * tail, while the other two tables are plain lookups, by transformation and by star name. Choosing
 * the tier and collecting the names is left to the caller.
 */
import type { Hua } from '../../core/types.ts';

/** What a star's brightness, its birth-year transformation and its neighbours add to a reading. */

export type Tier = 'up' | 'mid' | 'flat' | 'low';

/**
 * Joins the names with 、 and adds the tail, so a caller may pass labels such as 天机（平） as well as
 * bare names. An empty list would leave the tail alone, with its leading comma.
 */
const after =
  (tail: string) =>
  (names: readonly string[]): string =>
    names.join('、') + tail;

export const BRIGHT: Readonly<Record<Tier, (names: readonly string[]) => string>> = {
  up: after('，星性正面尽显，力量可充分发挥。'),
  mid: after('，长短俱见，成事在人，须以努力与三方吉助补之。'),
  flat: after('，力量平常，须借三方吉助与后天修为补足。'),
  low: after('，长处打折、短处放大；宜收敛锋芒，以后天修为补之。'),
};

/** For a main star in the life palace, and in any other. */
export const SIHUA: Readonly<Record<Hua, { ming: string; pal: string }>> = {
  禄: {
    ming: '化禄入命，此生顺遂处多，人缘与财源俱佳，性情温和而好施。',
    pal: '化禄入此宫，主此宫之事有实质收益与人缘，宜顺势而取。',
  },
  权: {
    ming: '化权入命，主掌控与主见，性情刚而能任事，忌过度强势。',
    pal: '化权入此宫，主此宫之事能推动、有主导权，忌揽权过甚。',
  },
  科: {
    ming: '化科入命，主名声、文书与贵人，气质斯文，利考试与专业声名。',
    pal: '化科入此宫，主此宫之事有体面、有贵人，利文书与专业名声。',
  },
  忌: {
    ming: '化忌入命，为此生最执着处：个性上易钻一角，凡事亲力亲为而不易放下。',
    pal: '化忌入此宫，为此生牵挂之地，事多阻滞反复，须以耐心化解。',
  },
};

export interface MeetTag {
  n: string;
  t: string;
  bad?: true;
}

/**
 * Keyed by each tag's own n, so the key and the name shown cannot drift apart.
 */
export const MEET: Readonly<Record<string, MeetTag>> = Object.fromEntries(
  (
    [
      { n: '擎羊', t: '刚性伤损，防外伤冲突', bad: true },
      { n: '陀罗', t: '拖延纠缠，进展缓慢', bad: true },
      { n: '火星', t: '急躁突发，成败皆快', bad: true },
      { n: '铃星', t: '情绪内压，闷而后发', bad: true },
      { n: '地空', t: '理想高于现实，易生落差', bad: true },
      { n: '地劫', t: '得失皆速，破耗较多', bad: true },
      { n: '左辅', t: '助力协作' },
      { n: '右弼', t: '暗中扶助，人缘可倚' },
      { n: '文昌', t: '条理文书，利考试名声' },
      { n: '文曲', t: '才艺口才，利表达巧思' },
      { n: '天魁', t: '男性贵人与机遇' },
      { n: '天钺', t: '女性贵人与机遇' },
      { n: '禄存', t: '积蓄实惠可守' },
      { n: '天马', t: '奔波流动，动中求成' },
    ] satisfies MeetTag[]
  ).map((tag) => [tag.n, tag]),
);
