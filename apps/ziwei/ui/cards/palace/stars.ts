/*
 * Builds the rows that describe the stars of a palace, ordered by kind, with main stars first.
 * Each text is looked up by the star's name and passes through `forMinors` when the chart is a
 * minor's. A palace without a main star gets one more row in front, which refers to the palace
 * opposite.
 */
import { ZW } from '../../../chart/engine/index.ts';
import { isMainStar } from '../../../core/main-stars.ts';
import { forMinors, isMinor } from '../../../core/minors.ts';
import { opposite, palaceAt } from '../../../core/palaces.ts';
import { entryOf } from '../../../core/table.ts';
import type { Chart, Hua, Palace, StarEntry, StarType } from '../../../core/types.ts';
import { NATURE } from '../../../course/jiaocai/natures.ts';
import { starPerson } from '../../../course/jiaocai/person.ts';

/** The stars of a palace, each with what it is. */

export interface StarRow {
  name: string;
  born: Hua | null;
  /** Element, kind and brightness. */
  kind: string;
  text: string;
}

/**
 * The order of these keys is the order of the rows, since `starRows` walks them; within a kind,
 * stars keep their order in the palace.
 */
const KINDS = { main: '主星', soft: '吉星', tough: '煞星', adj: '杂曜' } satisfies Record<StarType, string>;

export const starInfo = (name: string) => entryOf(ZW.STAR_INFO, name);

function meaning(chart: Chart, { name }: StarEntry): string {
  // Each `||` also passes over an empty string: a main star without a person text falls back to
  // its nature, then to the table's `desc`, and at last to an empty text.
  const person = isMainStar(name) ? starPerson(name, chart, { level: 'deep' }) || NATURE[name].q : '';
  const told = person || starInfo(name)?.desc || '';
  return isMinor(chart) ? forMinors(told) : told;
}

export function starRows(chart: Chart, { branch, stars }: Palace): StarRow[] {
  const rows = (Object.keys(KINDS) as StarType[]).flatMap((type) =>
    stars
      .filter((star) => star.type === type)
      .map((star) => ({
        name: star.name,
        born: star.mutagen ?? null,
        kind: [starInfo(star.name)?.wx, KINDS[type], star.brightness].filter(Boolean).join(' · '),
        text: meaning(chart, star),
      })),
  );
  if (stars.some(({ type }) => type === 'main')) return rows;
  const facing = palaceAt(chart, opposite(branch)).name;
  const text = `本宫无主星，古称「空宫」，须借对宫（${facing}）之星为用，格局随对宫与三方而定。`;
  return [{ name: '空宫', born: null, kind: '', text }, ...rows];
}
