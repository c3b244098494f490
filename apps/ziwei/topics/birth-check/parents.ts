/** One parent, as the chart draws them. */

import { fullName, mainStars, opposite, palaceAt, palaceOf, starsAmong } from '../../core/palaces.ts';
import { flightsOf, landed } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, Gender, Palace } from '../../core/types.ts';
import { starPerson } from '../../course/jiaocai/person.ts';
import type { TradeEntry } from '../kin/trade.ts';
import { JOB_FIELD, SHA4, sihuaPlace } from '../shared/chart.ts';
import { bornTrait, NO_STAR, OWN_WORK, ownTrait, WORK_THROUGH } from './parent-texts.ts';
import { PAR_JOB, PAR_TRAIT } from './star-texts.ts';

/** 父母 for the father, 兄弟 for the mother: she is the father's partner. */
export type ParentPalace = '父母' | '兄弟';

export interface ParentProfile {
  name: '父亲' | '母亲';
  pal: ParentPalace;
  palace: Pick<Palace, 'name' | 'branch' | 'ganzhi'>;
  ganzhi: string;
  /** An empty palace takes the stars of the one opposite. */
  borrowed: boolean;
  /**
   * The full name of the opposite palace when stars are borrowed, otherwise empty.
   */
  from: string;
  stars: string;
  /** Work, from where the palace's stem sends its transformations. */
  hua: string[];
  trait: string[];
  /**
   * Three lines at most, in order of priority: the first line of hua, then the trades of the
   * leading stars or the text for an empty palace, then the signs. With one work line and two
   * trades there is no room left for a sign.
   */
  job: string[];
  /**
   * The first two clauses of the first trait. For a palace without stars, 这一宫空着，性情不外显，… becomes
   * 这一宫空着、性情不外显. An empty first trait gives the stock phrase instead.
   */
  short: string;
  trade?: TradeEntry;
}

/** The sentence on 太阴 differs for men and women, and goes by the parent's sex. */
function temper(chart: Chart, star: string, gender: Gender): string {
  // A copy with only the gender replaced. The chart belongs to the child, whose own gender must
  // stay as it is for everything else that reads it.
  const parent = { ...chart, input: { ...chart.input, gender } };
  const told = starPerson(star, parent, { level: 'short', plain: true, subject: false });
  // The shared description of the star goes first; the table of parents' traits fills in only
  // where that comes back empty.
  return told || (entryOf(PAR_TRAIT, star) ?? '');
}

/**
 * The birth 禄 and the star 禄存 say nearly the same, so 禄存 is looked at only if the birth 禄 is not
 * here. Palaces are compared by identity, so the palace must come from this very chart, not from a
 * copy.
 */
function signsIn(chart: Chart, palace: Palace): string[] {
  const seen = (names: readonly string[]) => starsAmong([palace], names);
  const tough = seen(SHA4);
  return [
    ...(sihuaPlace(chart, '禄')?.home === palace
      ? ['手上有活钱，或自己另有一份收入（生年禄落此宫）']
      : seen(['禄存']).map(() => '见禄存（取象）：手上有活钱，或自己另有一份')),
    ...(seen(['文昌', '文曲']).length > 0 ? ['见昌曲（取象）：兼文书、教学、跑手续'] : []),
    ...(tough.length > 0 ? [`见${tough.join('、')}（取象）：偏技术、现场这类活`] : []),
  ];
}

/**
 * A transformation that stays in the palace or goes to 命宫 counts as work in the parent's own
 * hands. Any other destination is turned into a field of work through JOB_FIELD.
 */
function workOf(chart: Chart, palace: Palace): string[] {
  return flightsOf(chart, palace).map(({ type, home }) =>
    home === palace || home.name === '命宫' ? OWN_WORK[type] : WORK_THROUGH[type](JOB_FIELD[home.name]),
  );
}

/**
 * Takes two palaces on purpose: birth transformations are sought where the stars are read, which
 * may be the opposite palace, while self-transformation goes by the stem of the parent's own
 * palace.
 */
function traitsFromHua(chart: Chart, palace: Palace, source: Palace): string[] {
  const born = landed(chart, chart.sihua).filter(({ home }) => home === source);
  const [first, ...others] = flightsOf(chart, palace)
    .filter(({ home }) => home === palace)
    .map(({ type }) => type);
  // Testing first lets the list be rebuilt as a non-empty tuple, which ownTrait demands.
  return [...born.map(({ type }) => bornTrait(type)), ...(first ? [ownTrait([first, ...others])] : [])];
}

export function parentProfile(chart: Chart, pal: ParentPalace): ParentProfile {
  const palace = palaceOf(chart, pal);
  const facing = palaceAt(chart, opposite(palace.branch));
  // Borrowing needs main stars on the other side. If both palaces are empty, source stays the
  // parent's own palace, and the NO_STAR texts speak for trait and job.
  const borrowed = mainStars(palace).length === 0 && mainStars(facing).length > 0;
  const source = borrowed ? facing : palace;
  const stars = mainStars(source);
  // Only two stars get texts, though the stars field names them all.
  const leading = stars.slice(0, 2);
  const isFather = pal === '父母';
  const tempers = leading.map((star) => temper(chart, star, isFather ? 'm' : 'f'));
  const jobs = leading.flatMap((star) => entryOf(PAR_JOB, star) ?? []);
  const trait = [...(stars.length > 0 ? tempers : [NO_STAR.trait]), ...traitsFromHua(chart, palace, source)];
  // Work goes by the stem of the parent's own palace, even when the stars are borrowed.
  const hua = workOf(chart, palace);
  const { name, branch, ganzhi } = palace;
  return {
    name: isFather ? '父亲' : '母亲',
    pal,
    palace: { name, branch, ganzhi },
    ganzhi,
    borrowed,
    from: borrowed ? fullName(source.name) : '',
    stars: stars.join('\u3000') || '空宫',
    hua,
    trait,
    job: [...hua.slice(0, 1), ...(stars.length > 0 ? jobs : [NO_STAR.job]), ...signsIn(chart, source)].slice(
      0,
      3,
    ),
    short: trait[0]?.split('，').slice(0, 2).join('、') || '性情不外显',
  };
}
