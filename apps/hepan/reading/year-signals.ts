/** What one year brings to one person's relationships. */

import { hongluanOf } from '../../ziwei/core/ganzhi.ts';
import { ageIn } from '../../ziwei/core/layers.ts';
import { opposite } from '../../ziwei/core/palaces.ts';
import { GAN_WX } from '../../ziwei/core/wuxing.ts';
import { liunian } from '../../ziwei/pillars/bazi-fusion/pillars.ts';
import { ZW } from './engine.ts';
import { combine, dayBranch, SPOUSE_STAR, spouseElement } from './relations.ts';
import { fuPalace, type Touch, touching } from './spouse-line.ts';
import { REL_CHONG, REL_IN } from './texts.ts';
import type { PairPerson } from './types.ts';

/**
 * Both ends are included: 18 and 70 are still read.
 */
const ofAge = (age: number): boolean => 18 <= age && age <= 70;

export interface ZiweiYear {
  /** How many transformations touch the spouse palace, and what each of them says. */
  sig: string[];
  /** Side evidence. */
  side: string[];
  /**
   * Two points for a touch and half a point for side evidence: one touch with 红鸾 on the spouse
   * palace gives 2.5.
   */
  score: number;
}

const touchText = ({ star, type, how }: Touch): string =>
  `流年${star}化${type}${how === '入' ? `落夫妻这一头：${REL_IN[type]}` : `冲夫妻这一头：${REL_CHONG[type]}`}`;

/**
 * Null stands both for an age outside the range and for a year without touch or side evidence, so
 * a signal that is returned has at least one text.
 */
export function ziweiYear({ zw }: PairPerson, year: number): ZiweiYear | null {
  if (!ofAge(ageIn(zw, year))) return null;
  const { zhi, sihua } = ZW.liunian(zw, year);
  const sig = touching(zw, sihua).map(touchText);
  const hongluan = hongluanOf(zhi);
  const spouse = fuPalace(zw).branch;
  // 天喜 is reckoned as the place opposite 红鸾, so one lookup serves both checks.
  const side = [
    ...(hongluan === spouse ? ['红鸾走到夫妻这一宫'] : []),
    ...(opposite(hongluan) === spouse ? ['天喜走到夫妻这一宫'] : []),
  ];
  return sig.length + side.length > 0 ? { sig, side, score: 2 * sig.length + 0.5 * side.length } : null;
}

export interface BaziYear {
  sig: string[];
  score: number;
}

export function baziYear(person: PairPerson, year: number): BaziYear | null {
  // The birth year counts as age 1: someone born in 1990 is 18 in 2007, the first year read.
  if (!ofAge(year - person.bz.input.y + 1)) return null;
  const { gan, zhi, ganzhi } = liunian(year);
  const day = dayBranch(person);
  const hongluan = hongluanOf(zhi);
  // Each sign that holds adds its own weight. 红鸾 and 天喜 share one entry and count once; with the
  // spouse star showing as well, the year scores 2 + 1.5 = 3.5.
  const signs = [
    {
      is: GAN_WX[gan] === spouseElement(person),
      score: 2,
      text: `流年${SPOUSE_STAR[person.gender]}透出（${ganzhi}）`,
    },
    { is: day === hongluan || day === opposite(hongluan), score: 1.5, text: '流年逢红鸾/天喜' },
    { is: combine(zhi, day), score: 1, text: '流年合日支' },
  ].filter(({ is }) => is);
  if (signs.length === 0) return null;
  return {
    sig: signs.map(({ text }) => text),
    score: signs.reduce((sum, { score }) => sum + score, 0),
  };
}
