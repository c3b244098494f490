/** All that a birth chart says about somebody's studies, with its points. */

import { fullName, mainStars, palaceOf, starHomes, starsAmong } from '../../core/palaces.ts';
import { forEach, type Reason } from '../../core/score.ts';
import { flightsOf, type Landed, landed } from '../../core/sihua.ts';
import type { Chart, Palace, PalaceName } from '../../core/types.ts';
import { huaOf, SHA4, triad } from '../shared/chart.ts';
import { decadeEvidence } from './decades.ts';
import {
  BORN_ROWS,
  LITERARY_BORN,
  LITERARY_PLACES,
  LITERARY_SELF_JI,
  STEM_ROWS,
  type StudyRow,
  TEACHERS_PLACES,
} from './evidence-rows.ts';

export const WENCHANG = ['文昌', '文曲'] as const;
/**
 * The cast lets any star name be asked about; the tuple's own `includes` accepts just its two
 * literal names.
 */
const isLiterary = (star: string): boolean => (WENCHANG as readonly string[]).includes(star);

interface Found extends Reason {
  hua: Landed;
}

/**
 * A row without `in` fits any palace. As the first fit wins in `found`, such a row belongs after
 * the rows of its type that name palaces, or it would hide them.
 */
const fits = ({ in: palaces }: StudyRow, { home }: Landed): boolean => palaces?.includes(home.name) ?? true;

/** For each type, in the order of the rows, the first row that fits. */
function found(rows: readonly StudyRow[], landings: readonly Landed[]): Found[] {
  // The Set keeps one entry per type, so several rows for 忌 still give one reason at most. A type
  // with no landing, or whose landing fits no row, adds nothing.
  return [...new Set(rows.map(({ type }) => type))].flatMap((type) => {
    const hua = landings.find((one) => one.type === type);
    const row = hua && rows.find((one) => one.type === type && fits(one, hua));
    return row ? [{ points: row.points, text: row.text.replace('〇', fullName(hua.home.name)), hua }] : [];
  });
}

const born = (rows: readonly StudyRow[], landings: readonly Landed[]): Reason[] =>
  found(rows, landings).map(({ points, text, hua }) => ({ points, text: `生年${hua.star}${text}` }));

/** A star's 忌 counts once, whoever sends it. */
function stemEvidence(chart: Chart): Reason[] {
  // Birth's 忌 is read from the fourth place of `chart.sihua`, and marks its star before a palace's
  // stem can send one there.
  const troubled = new Set<string>([chart.sihua[3].star]);
  return (['命宫', '官禄', '父母'] as const)
    .flatMap((name) => found(STEM_ROWS[name], flightsOf(chart, palaceOf(chart, name))))
    .filter(({ hua }) => {
      // This filter changes `troubled` as it runs, so the order of the palaces above decides whose
      // 忌 is kept: 命宫, then 官禄, then 父母. A 忌 that fits no row was already dropped by `found` and
      // doesn't use up its star.
      if (hua.type !== '忌') return true;
      const isNew = !troubled.has(hua.star);
      troubled.add(hua.star);
      return isNew;
    });
}

const SELF_JI_POINTS = { 文昌: -4, 文曲: -2 };

function literaryEvidence(chart: Chart, star: (typeof WENCHANG)[number], home: Palace): Reason[] {
  const transformed = born(
    LITERARY_BORN,
    landed(chart, chart.sihua).filter((hua) => hua.star === star),
  );
  // A line from birth replaces what the seat would say, so 文曲 with birth's 科 isn't also paid for
  // standing in 官禄.
  if (transformed.length > 0) return transformed;
  if (huaOf(chart, home, '忌')?.home === home) {
    return [{ points: SELF_JI_POINTS[star], text: star + LITERARY_SELF_JI }];
  }
  const place = placeIn(LITERARY_PLACES, home.name);
  return [
    place
      ? { points: place.points, text: star + place.text }
      : { points: 0, text: `${star}在${fullName(home.name)}，不在官禄与命三方` },
  ];
}

/**
 * Widening the table to all palace names makes a palace without a row come back as undefined
 * instead of a type error.
 */
const placeIn = (table: Partial<Record<PalaceName, Reason>>, name: PalaceName): Reason | undefined =>
  table[name];

function teachersEvidence(chart: Chart): Reason[] {
  const palaces = triad(chart);
  return ['天魁', '天钺'].flatMap((star) => {
    // A star outside 命宫, 财帛, 官禄 and 迁移 isn't found here and adds nothing.
    const home = palaces.find(({ stars }) => stars.some(({ name }) => name === star));
    const place = home && placeIn(TEACHERS_PLACES, home.name);
    return place ? [{ points: place.points, text: star + place.text }] : [];
  });
}

function maleficEvidence(chart: Chart): Reason[] {
  const pressing = (['官禄', '父母'] as const).flatMap((name) =>
    starsAmong([palaceOf(chart, name)], SHA4).map((star) => `${name}·${star}`),
  );
  return forEach(pressing, { points: -2, most: 2 }, (stars) => `${stars}压在官禄／文书宫，读书里程多拖磨`);
}

function lifeStars(chart: Chart): Reason {
  const stars = mainStars(palaceOf(chart, '命宫')).join('、');
  const text = stars ? `命宫${stars}：只作取象旁证，不参与学历打分` : '命宫无主星，读书的推动力多半来自外缘';
  return { points: 0, text };
}

/**
 * 文昌 and 文曲 are kept out of the first group because `literaryEvidence` reads the same birth
 * transformations; left in, one of them could be told twice.
 */
export function studyEvidence(chart: Chart): Reason[] {
  const homes = starHomes(chart);
  const natal = landed(chart, chart.sihua);
  return [
    ...born(
      BORN_ROWS,
      natal.filter(({ star }) => !isLiterary(star)),
    ),
    ...stemEvidence(chart),
    ...teachersEvidence(chart),
    ...WENCHANG.flatMap((star) => {
      const home = homes.get(star);
      return home ? literaryEvidence(chart, star, home) : [];
    }),
    ...maleficEvidence(chart),
    ...decadeEvidence(chart),
    lifeStars(chart),
  ];
}
