import { mod, monthStemOf, twelve } from '../../core/ganzhi.ts';
import { branchOfRole, PALACES, roleOn } from '../../core/palaces.ts';
import { transformedBy } from '../../core/sihua.ts';
import type {
  Branch,
  Bureau,
  ChartSettings,
  FlyEntry,
  Hua,
  Palace,
  PalaceName,
  Stem,
  Twelve,
} from '../../core/types.ts';
import { godsAt } from './rings.ts';
import type { PlacedStars } from './stars.ts';
import { pairText } from './year.ts';

/** The older names of two palaces. */
export const PALACE_NOTE = {
  交友: '交友宫（古称仆役）',
  官禄: '官禄宫（古称事业）',
} satisfies Partial<Record<PalaceName, string>>;

interface Frame {
  yearGan: Stem;
  yearZhi: Branch;
  ju: Bureau;
  ming: Branch;
  shen: Branch;
  /** The decades' direction. */
  forward: boolean;
  placed: PlacedStars;
  settings: ChartSettings;
}

/** The palaces of a natal chart: backward from the life palace, with their stars, decades, gods and flights. */
export function palacesOf(frame: Frame): Twelve<Palace> {
  const { yearGan, yearZhi, ju, ming, shen, forward, placed } = frame;
  const rings = { lucun: placed.lucun, ju, yearZhi, forward };
  return twelve((index) => {
    const branch = branchOfRole(ming, index);
    // The palaces carry the stems of the birth year's months.
    const gan = monthStemOf(yearGan, branch);
    const firstAge = ju + 10 * mod(forward ? branch - ming : ming - branch, 12);
    const gods = godsAt(branch, rings);
    return {
      index,
      branch,
      name: PALACES[index],
      gan,
      ganzhi: pairText(gan, branch),
      isMing: index === 0,
      isShen: branch === shen,
      stars: placed.stars[branch],
      daxian: [firstAge, firstAge + 9],
      boshi: gods.boshi,
      changsheng: gods.changsheng,
      jiangqian: gods.jiangqian,
      suiqian: gods.suiqian,
      feixing: flightsFrom(branch, gan, frame),
    };
  });
}

/** Where the stars stand that a palace's stem transforms. */
function flightsFrom(branch: Branch, gan: Stem, { ming, placed, settings }: Frame): Palace['feixing'] {
  const flight = (type: Hua, star: string): FlyEntry => {
    const to = placed.standsAt.get(star) ?? null;
    const toName = to === null ? '' : PALACES[roleOn(ming, to)];
    return { type, star, to, toName, self: to === branch };
  };
  const [lu, quan, ke, ji] = transformedBy(gan, settings);
  return [flight('禄', lu), flight('权', quan), flight('科', ke), flight('忌', ji)];
}
