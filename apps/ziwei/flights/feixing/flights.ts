import { opposite, starHomes } from '../../core/palaces.ts';
import { type Landing, landings, SIHUA_LABEL } from '../../core/sihua.ts';
import type {
  Branch,
  Chart,
  Hua,
  Palace,
  PalaceName,
  SihuaEntry,
  StarEntry,
  Stem,
} from '../../core/types.ts';
import { XIANG_PAIR } from './texts.ts';

/** The flights of a whole chart, and the patterns that they form. */

/** The six inner palaces: what lands there stays with the person. */
export const SIX_IN: readonly PalaceName[] = ['命宫', '财帛', '疾厄', '官禄', '田宅', '福德'];
export const isInner = (palace: string): boolean => SIX_IN.some((name) => name === palace);

interface Landed {
  type: Hua;
  star: string;
  to: Branch;
  toName: PalaceName;
  toGanzhi: string;
  /** In the flying palace itself, in the opposite one (which counts as a self-transformation), or elsewhere. */
  kind: 'self' | 'opposite' | 'out';
}

interface Unplaced {
  type: Hua;
  star: string;
  to: null;
  toName: '';
  toGanzhi: '';
  kind: 'none';
}

export type FlyLanding = Landed | Unplaced;

/** Two flights of one stem into one palace. */
export interface FlyDouble {
  to: Branch;
  toName: PalaceName;
  types: [Hua, Hua];
  kinds: [Landed['kind'], Landed['kind']];
  pair: string;
  selfBoth: boolean;
  oppoBoth: boolean;
  stars: [string, string];
  text: string;
}

/** Three or four flights of one stem into one palace. */
export interface FlyTriple {
  to: Branch;
  toName: PalaceName;
  types: Hua[];
  stars: string[];
}

export interface FlyRow {
  branch: Branch;
  /** The palace's index in the chart. */
  pi: number;
  name: PalaceName;
  gan: Stem;
  ganzhi: string;
  stars: StarEntry[];
  /** In the order 禄 权 科 忌. */
  items: FlyLanding[];
  doubles: FlyDouble[];
  triples: FlyTriple[];
  self: Hua[];
  opposite: Hua[];
  get(type: Hua): FlyLanding | null;
  /** 禄遭忌劫: other palaces that fly 忌 onto the star that this one turns into its own 禄. */
  jie: { star: string; from: PalaceName; fromBranch: Branch }[];
}

export interface BirthLanding extends SihuaEntry {
  to: Branch | null;
  toName: PalaceName | '';
  inner: boolean;
}

export interface FlyChart {
  chart: Chart;
  /** In the order of the chart's palaces, the life palace first. */
  rows: FlyRow[];
  byBranch: Record<Branch, FlyRow>;
  byPalace: Record<Branch, Palace>;
  /** What the palace of the row sends into the palace of the column. */
  matrix: Hua[][][];
  stat: {
    selfLu: number;
    selfQuan: number;
    selfKe: number;
    selfJi: number;
    /** Palaces with a flight into their opposite. */
    xiangxin: number;
    totalSelf: number;
  };
  shengNian: BirthLanding[];
  ming: FlyRow;
  laiyin: Branch[];
  laiyinName: PalaceName[];
  /** The number of doubles on the chart. */
  singlesPhi: number;
  triples: ({ from: PalaceName } & FlyTriple)[];
}

export const pairKey = (types: readonly Hua[]): string =>
  types.toSorted((a, b) => SIHUA_LABEL.indexOf(a) - SIHUA_LABEL.indexOf(b)).join('');

function flight(palace: Palace, { type, star, home }: Landing): FlyLanding {
  if (!home) return { type, star, to: null, toName: '', toGanzhi: '', kind: 'none' };
  const faces = home.branch === opposite(palace.branch);
  const kind = home === palace ? 'self' : faces ? 'opposite' : 'out';
  return { type, star, to: home.branch, toName: home.name, toGanzhi: home.ganzhi, kind };
}

const double = (a: Landed, b: Landed): FlyDouble => {
  const pair = pairKey([a.type, b.type]);
  return {
    to: a.to,
    toName: a.toName,
    types: [a.type, b.type],
    kinds: [a.kind, b.kind],
    pair,
    selfBoth: a.kind === 'self' && b.kind === 'self',
    oppoBoth: a.kind === 'opposite' && b.kind === 'opposite',
    stars: [a.star, b.star],
    text: XIANG_PAIR[pair] ?? '',
  };
};

const doublesOf = (landed: Landed[]): FlyDouble[] =>
  landed.flatMap((a, i) =>
    landed
      .slice(i + 1)
      .filter((b) => b.to === a.to)
      .map((b) => double(a, b)),
  );

/** Four flights leave room for one triple at most. */
function triplesOf(landed: Landed[]): FlyTriple[] {
  for (const { to, toName } of landed) {
    const group = landed.filter((l) => l.to === to);
    if (group.length >= 3)
      return [{ to, toName, types: group.map((l) => l.type), stars: group.map((l) => l.star) }];
  }
  return [];
}

function flyRow(chart: Chart, palace: Palace, pi: number): FlyRow {
  const items = landings(chart, palace, 'chosen').map((landing) => flight(palace, landing));
  const landed = items.filter((l) => l.kind !== 'none');
  const typesOf = (kind: Landed['kind']): Hua[] => landed.filter((l) => l.kind === kind).map((l) => l.type);
  return {
    branch: palace.branch,
    pi,
    name: palace.name,
    gan: palace.gan,
    ganzhi: palace.ganzhi,
    stars: palace.stars,
    items,
    doubles: doublesOf(landed),
    triples: triplesOf(landed),
    self: typesOf('self'),
    opposite: typesOf('opposite'),
    get: (type) => items.find((l) => l.type === type) ?? null,
    jie: [],
  };
}

function robbersOf(row: FlyRow, rows: FlyRow[]): FlyRow['jie'] {
  const lu = row.get('禄');
  if (lu?.kind !== 'self') return [];
  return rows
    .filter((other) => other !== row && other.get('忌')?.star === lu.star)
    .map((other) => ({ star: lu.star, from: other.name, fromBranch: other.branch }));
}

const keyedByBranch = <T extends { branch: Branch }>(list: readonly T[]): Record<Branch, T> =>
  Object.fromEntries(list.map((entry) => [entry.branch, entry])) as Record<Branch, T>;

function countsOf(rows: FlyRow[]): FlyChart['stat'] {
  const selfOf = (type: Hua): number => rows.filter((row) => row.self.includes(type)).length;
  return {
    selfLu: selfOf('禄'),
    selfQuan: selfOf('权'),
    selfKe: selfOf('科'),
    selfJi: selfOf('忌'),
    xiangxin: rows.filter((row) => row.opposite.length > 0).length,
    totalSelf: rows.reduce((sum, row) => sum + row.self.length, 0),
  };
}

function birthLanding({ type, star }: SihuaEntry, home: Palace | undefined): BirthLanding {
  if (!home) return { type, star, to: null, toName: '', inner: false };
  return { type, star, to: home.branch, toName: home.name, inner: isInner(home.name) };
}

export function build(chart: Chart): FlyChart {
  const homes = starHomes(chart);
  const rows = chart.palaces.map((palace, pi) => flyRow(chart, palace, pi));
  for (const row of rows) row.jie = robbersOf(row, rows);
  const byBranch = keyedByBranch(rows);
  return {
    chart,
    rows,
    byBranch,
    byPalace: keyedByBranch(chart.palaces),
    matrix: rows.map((from) =>
      rows.map((to) => from.items.filter((l) => l.to === to.branch).map((l) => l.type)),
    ),
    stat: countsOf(rows),
    shengNian: chart.sihua.map((hua) => birthLanding(hua, homes.get(hua.star))),
    ming: byBranch[chart.mingBranch],
    laiyin: chart.laiyin,
    laiyinName: chart.laiyin.map((branch) => byBranch[branch].name),
    singlesPhi: rows.reduce((sum, row) => sum + row.doubles.length, 0),
    triples: rows.flatMap((row) => row.triples.map((triple) => ({ from: row.name, ...triple }))),
  };
}
