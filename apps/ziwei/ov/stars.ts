import { branchOf, twelve } from '../core/ganzhi.ts';
import type { Branch, Chart, Hua, Palace, StarEntry, StarType } from '../core/types.ts';
import type { Layer } from './fortune.ts';
import { BLACK, EXTRA_BRIGHT, FLOW_STARS, JIESHA, PURPLE, RANK, SUBST } from './tables.ts';

/** The stars of a palace as the face shows them. */

export type StarColour = 'main' | 'purple' | 'black' | 'blue' | 'grey';

export interface StarView {
  name: string;
  colour: StarColour;
  brightness: string;
  /** How the selected palace's stem transforms this star. */
  mark: Hua | null;
  /** Transformation boxes below the star; a birth-year one belongs to no layer. */
  boxes: { hua: Hua; layer: Layer['word'] | null }[];
}

/** The chart with the four stars that the engine leaves out, on the palaces where they are missing. */
export function addExtras(chart: Chart): Chart {
  const dahao = branchOf(chart.yearZhi + 7);
  const extras: [string, Branch][] = [
    ['大耗', dahao],
    ['龙德', dahao],
    ['劫煞', JIESHA[chart.yearZhi]],
  ];
  const xunkong = chart.palaces.find((p) => p.stars.some((star) => star.name === '旬空'));
  if (xunkong) extras.push(['副旬', branchOf(xunkong.branch + 1)]);

  const withExtras = (palace: Palace): Palace => {
    const missing = extras.filter(
      ([name, branch]) => branch === palace.branch && !palace.stars.some((star) => star.name === name),
    );
    const added = missing.map(([name]): StarEntry => ({ name, type: 'adj', brightness: '' }));
    return { ...palace, stars: [...palace.stars, ...added] };
  };
  return { ...chart, palaces: twelve((index) => withExtras(chart.palaces[index])) };
}

/** The face calls two stars otherwise than the rest of the tool. */
const dispName = (name: string): string => (name === '空亡' ? '副截' : name === '截路' ? '截空' : name);

function starCls(name: string, type: StarType): StarColour {
  if (SUBST.has(name)) return 'grey';
  if (type === 'main') return 'main';
  if (PURPLE.has(name)) return 'purple';
  return BLACK.has(name) ? 'black' : 'blue';
}

const rank = (star: StarEntry): number => RANK.get(dispName(star.name)) ?? 900;

/** With a flow year shown, the layers' transformations take the place of the birth year's. */
function boxesOf(star: StarEntry, layers: readonly Layer[]): StarView['boxes'] {
  if (!layers.length) return star.mutagen ? [{ hua: star.mutagen, layer: null }] : [];
  return layers.flatMap(({ word, hua }) => {
    const type = hua.get(star.name);
    return type ? [{ hua: type, layer: word }] : [];
  });
}

export const starsOf = (
  palace: Palace,
  marks: ReadonlyMap<string, Hua>,
  layers: readonly Layer[],
): StarView[] =>
  palace.stars
    .toSorted((a, b) => rank(a) - rank(b))
    .map((star) => {
      const name = dispName(star.name);
      return {
        name,
        colour: starCls(name, star.type),
        brightness: star.brightness || (EXTRA_BRIGHT[palace.branch][name] ?? ''),
        mark: marks.get(star.name) ?? null,
        boxes: boxesOf(star, layers),
      };
    });

/** The stars that the chosen layers' stems set on a branch, the finest layer first. */
export const flowStarsOn = (
  branch: Branch,
  layers: readonly Layer[],
): { layer: Layer['word']; star: string }[] =>
  layers.toReversed().flatMap(({ word, gan }) => {
    if (gan === null) return [];
    return FLOW_STARS.filter(({ at, shift }) => branchOf(at[gan] + shift) === branch).map(({ star }) => ({
      layer: word,
      star,
    }));
  });
