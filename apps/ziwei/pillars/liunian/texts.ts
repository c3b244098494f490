/*
 * Supplies the general wording for a year that no record covers. The table is typed over the full
 * set of ten gods, so a lookup by a year's stem god can't miss, and a new god would fail to
 * compile until it has a text.
 */
import type { TenGod } from '../../core/wuxing.ts';

export interface GodBase {
  /**
   * Both values are also members of YearTone.
   */
  dir: 'good' | 'mixed';
  plain: string;
}

/** A year without a record, by the ten god of its stem. */
export const GOD_BASE: Readonly<Record<TenGod, GodBase>> = {
  正财: { dir: 'good', plain: '付出和回报大致相当，钱多是做事换来的。' },
  偏财: { dir: 'mixed', plain: '来钱的机会活络，来得快去得也快，别指望意外之财。' },
  正官: { dir: 'good', plain: '责任和规矩多一些，守得住，工作就容易得到认可。' },
  七杀: { dir: 'mixed', plain: '压力和机会一起来，扛得住是台阶，扛不住就先放下一些工作。' },
  正印: { dir: 'good', plain: '容易得到帮助，适合读书学习，长辈会在背后照应。' },
  偏印: { dir: 'mixed', plain: '灵感来得特别，也容易想多、看偏，大事先多问一个人。' },
  食神: { dir: 'good', plain: '适合舒展手脚，创作、学习，把想法做成东西。' },
  伤官: { dir: 'mixed', plain: '点子多、话也有力，也容易不满，把才华用对地方就好。' },
  比肩: { dir: 'mixed', plain: '自己和同伴并肩走，是搭档还是对手，看你站在哪一边。' },
  劫财: { dir: 'mixed', plain: '有人分享，也有人竞争，合伙、借钱和投资都多想一步。' },
};
