/** The bonds by which a year takes hold of a chart. */
import { type BranchGroup, GANHE, LIUHE, SANHE, SANHUI } from '../../../core/combinations.ts';
import { GAN, ZHI } from '../../../core/ganzhi.ts';
import { opposite } from '../../../core/palaces.ts';
import type { Branch, Stem } from '../../../core/types.ts';
import { elementAt, GAN_WX, PRODUCED, relationOf, tenGodOf, WX } from '../../../core/wuxing.ts';
import { CANG } from '../../bazi-fusion/ten-gods.ts';
import type { YearFormula } from '../types.ts';
import { effectOf } from './texts.ts';

interface Bond {
  kind: Parameters<typeof effectOf>[0];
  name: string;
  level: NonNullable<YearFormula['level']>;
  /** What the chart must carry: any one of these. */
  carries: readonly Stem[] | readonly Branch[];
  /** The stem that tells which part of life is touched. */
  touches: Stem;
}

/**
 * Expects `one` to be in the pair; callers filter for that first, since a stranger would simply
 * get `a` back.
 */
const partnerIn = <T>([a, b]: readonly [T, T], one: T): T => (a === one ? b : a);
/**
 * The first hidden stem stands for the whole branch wherever a bond needs a ten god.
 */
const mainStem = (zhi: Branch): Stem => CANG[zhi][0];
const names = (zhis: readonly Branch[]): string => zhis.map((zhi) => ZHI[zhi]).join('');

/**
 * A year stem can take hold in three ways: by its partner, by the element it produces, or by
 * meeting itself in the chart.
 */
function stemBonds(gan: Stem): Bond[] {
  const next = elementAt(GAN_WX[gan], PRODUCED);
  // Stems go in twos by element, so element n owns 2n and 2n + 1. For 甲, wood is 0 and the next is
  // fire, 1, giving stems 2 and 3, 丙 and 丁.
  const outlet: [Stem, Stem] = [(next * 2) as Stem, (next * 2 + 1) as Stem];
  return [
    ...GANHE.filter(({ pair }) => pair.includes(gan)).map(({ pair }): Bond => {
      // In a year of 甲 the pair 甲己 asks for 己 in the chart, and 己 also decides which part of life
      // is touched.
      const partner = partnerIn(pair, gan);
      const name = `${GAN[pair[0]]}${GAN[pair[1]]}合`;
      return { kind: 'stemBond', name, level: 'high', carries: [partner], touches: partner };
    }),
    {
      kind: 'outlet',
      name: `${GAN[gan]}${WX[GAN_WX[gan]]}生${WX[next]}`,
      level: 'mid',
      carries: outlet,
      touches: outlet[0],
    },
    { kind: 'stemAgain', name: `${GAN[gan]}重见`, level: 'low', carries: [gan], touches: gan },
  ];
}

/**
 * The branch counterpart of `stemBonds`, with the clash in front. One branch can belong to several
 * groups, so a chart may meet more than one of these bonds.
 */
function branchBonds(zhi: Branch): Bond[] {
  const rival = opposite(zhi);
  // Shared by the triads and the seasons, which differ only in kind, level and table.
  const gathering = (kind: Bond['kind'], level: Bond['level'], groups: readonly BranchGroup[]) =>
    groups
      .filter(({ zhis }) => zhis.includes(zhi))
      .map(({ zhis, wx }): Bond => {
        // The year brings one member and the chart needs any one of the others: for 子 in the group
        // 申子辰, either 申 or 辰 will do.
        const carries = zhis.filter((other) => other !== zhi);
        // The group's second member speaks for it, even when that is the year's own branch.
        return { kind, name: `${names(zhis)}聚${wx}`, level, carries, touches: mainStem(zhis[1]) };
      });
  return [
    {
      kind: 'clash',
      name: `${names([zhi, rival].toSorted((a, b) => a - b))}冲`,
      level: 'high',
      carries: [rival],
      touches: mainStem(rival),
    },
    ...LIUHE.filter((pair) => pair.includes(zhi)).map((pair): Bond => {
      const partner = partnerIn(pair, zhi);
      const name = `${names(pair)}合`;
      return { kind: 'branchBond', name, level: 'mid', carries: [partner], touches: mainStem(partner) };
    }),
    ...gathering('triad', 'mid', SANHE),
    ...gathering('season', 'low', SANHUI),
    { kind: 'branchAgain', name: `${ZHI[zhi]}重见`, level: 'mid', carries: [zhi], touches: mainStem(zhi) },
  ];
}

/**
 * Everything here depends on day stem and year alone. Whether the chart meets a condition is
 * decided later, in `analyze`, so bonds are listed whether or not they will fire.
 */
export function formulasOf(dayGan: Stem, gan: Stem, zhi: Branch): YearFormula[] {
  // The stem touched is read twice against the day stem, as a ten god and as an element relation.
  // For day 甲 and touched 己 that is 正财 and relation 2, so the effect begins with 钱.
  const formula = (condition: string, { kind, name, level, touches }: Bond): YearFormula => ({
    name,
    cond: condition,
    god: tenGodOf(dayGan, touches),
    effect: effectOf(kind, relationOf(GAN_WX[dayGan], GAN_WX[touches])),
    level,
    src: '',
  });
  // Conditions name stems and branches by the same characters that `analyze` collects from the
  // pillars; 或 joins the alternatives.
  return [
    ...stemBonds(gan).map((bond) =>
      formula(`命局天干带${bond.carries.map((stem) => GAN[stem as Stem]).join('或')}`, bond),
    ),
    ...branchBonds(zhi).map((bond) =>
      formula(`命局地支带${bond.carries.map((branch) => ZHI[branch]).join('或')}`, bond),
    ),
  ];
}
