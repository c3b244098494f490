import { ZW } from '../../../chart/engine/index.ts';
import type { Chart, Hua, Palace, SihuaEntry, StarEntry } from '../../../core/types.ts';
import type { UiState, XianContext } from '../../shared/state.ts';

/** The stars of a palace as the classic grid shows them. */

export interface StarBadge {
  name: string;
  type: StarEntry['type'];
  brightness: string;
  /** Bright stars are "hi", dim ones "lo". */
  light: 'hi' | 'lo' | '';
  born: Hua | null;
  /** All transformations in the chosen layers, that of the birth year first. */
  types: Hua[];
  title: string;
  /** The transformation to light the star for, when a palace was picked. */
  lit: Hua | null;
}

type Choice = Pick<UiState, 'selectedBranch' | 'flyPicked' | 'flyPinned' | 'settings' | 'lnHi' | 'hl'>;

const pickedPalace = (chart: Chart, choice: Choice): Palace | undefined =>
  choice.flyPicked && choice.flyPinned
    ? chart.palaces.find((palace) => palace.branch === choice.selectedBranch)
    : undefined;

/** The transformations that the chosen layers and the picked palace bring to each star. */
export function transformations(
  chart: Chart,
  { dx, ln, ly }: XianContext,
  choice: Choice,
): Map<string, Hua[]> {
  const byStar = new Map<string, Hua[]>();
  const entries: SihuaEntry[] = [
    ...(dx?.sihua ?? []),
    ...ln.sihua,
    ...(ly?.sihua ?? []),
    ...(pickedPalace(chart, choice)?.feixing ?? []),
  ];
  for (const { star, type } of entries) {
    const types = byStar.get(star) ?? [];
    if (!types.includes(type)) byStar.set(star, [...types, type]);
  }
  return byStar;
}

/** The stars to light: that of the line picked in the legend, of the flight under the pointer, or of a picked palace. */
export function muFocusSet(chart: Chart, choice: Choice): Map<string, Hua> | null {
  const { lnHi, hl } = choice;
  const [type, star] = lnHi?.split('|') ?? [];
  if (type && star) return new Map([[star, type as Hua]]);
  if (hl) return new Map([[hl.star, hl.type]]);
  const flights = pickedPalace(chart, choice)?.feixing;
  return flights
    ? new Map(flights.filter(({ to }) => to !== null).map(({ star, type }) => [star, type]))
    : null;
}

export function starBadge(
  star: StarEntry,
  layered: readonly Hua[],
  focus: ReadonlyMap<string, Hua> | null,
  showBright: boolean,
): StarBadge {
  const born = star.mutagen ?? null;
  const types = [...new Set(born ? [born, ...layered] : layered)];
  const brightness = showBright ? star.brightness : '';
  const rank = brightness ? ZW.BRIGHT_RANK[brightness] : 1;
  return {
    name: star.name,
    type: star.type,
    brightness,
    light: rank >= 4 ? 'hi' : rank <= 0 ? 'lo' : '',
    born,
    types,
    title: types.map((type) => `${type}（${type === born ? '生年' : '流年/大限'}）`).join('　'),
    lit: focus?.get(star.name) ?? null,
  };
}
