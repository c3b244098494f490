/** Prepares a chart for testing formulas: who lands where, which palaces are empty, where each layer begins. */

import { branchOf, twelve } from '../core/ganzhi.ts';
import { perChart } from '../core/memory.ts';
import { opposite, palaceAt, starHomes, trines } from '../core/palaces.ts';
import { landings, SIHUA_LABEL } from '../core/sihua.ts';
import type { Branch, Chart, Hua, StarEntry } from '../core/types.ts';
import { brOf, roleAt } from './roles.ts';
import type { FormulaBase, FormulaFlight, Landing, Layer, SelfTransformation } from './types.ts';

/**
 * Places of the decade and the year. Null or a missing value leaves that layer without an anchor,
 * while 0 is a valid branch.
 */
export interface BaseOptions {
  daxianBranch?: number | null | undefined;
  liunianBranch?: number | null | undefined;
}

/**
 * Reads its four inputs by position, so they must come in the order 禄, 权, 科, 忌; nothing here looks
 * at their own labels.
 */
const byHua = <From, To>([lu, quan, ke, ji]: [From, From, From, From], of: (from: From) => To) => ({
  禄: of(lu),
  权: of(quan),
  科: of(ke),
  忌: of(ji),
});

const isMain = (star: StarEntry): boolean => star.type === 'main';
/**
 * Compares with null and undefined rather than testing truth, since branch 0 must pass. A caller
 * may give a running number such as year - 4: for 2026 that is 2022, which comes out as branch 6.
 */
const anchorAt = (branch: number | null | undefined): Branch | null =>
  branch === undefined || branch === null ? null : branchOf(branch);

/** What no decade and no year changes. */
const natalBase = perChart((chart: Chart): Omit<FormulaBase, 'anchor'> => {
  const byBranch = twelve((branch) => palaceAt(chart, branch));
  const homes = starHomes(chart);
  const seatOf = (star: string): Branch | null => homes.get(star)?.branch ?? null;
  // Empty means without a main star; lesser stars may still sit there.
  const kong = twelve((branch) => !byBranch[branch].stars.some(isMain));
  const land = twelve((branch) =>
    byHua(
      landings(chart, byBranch[branch], 'chosen'),
      ({ star, home }): Landing => ({
        star,
        to: home?.branch ?? null,
      }),
    ),
  );
  return {
    chart,
    P: chart.palaces,
    byBranch,
    ganOf: twelve((branch) => byBranch[branch].gan),
    pNameOf: twelve((branch) => byBranch[branch].name),
    kong,
    land,
    born: byHua(chart.sihua, ({ star }) => ({ star, branch: seatOf(star) })),
    bornBranch: Object.fromEntries(
      chart.sihua.flatMap(({ star, type }) => {
        // Stars without a palace are left out. If two transformations share a branch, the later
        // one in the chart's order stays, because both write the same key.
        const branch = seatOf(star);
        return branch === null ? [] : [[branch, type]];
      }),
    ),
    selfOf: twelve((branch) => selfTransformations(branch, land[branch], kong[branch])),
    // One of the names is enough.
    hasStar: (branch, names) =>
      chart.palaces.some(
        (palace) => palace.branch === branch && palace.stars.some(({ name }) => names.includes(name)),
      ),
    squareOf: (branch) => [branch, ...trines(branch), opposite(branch)],
  };
});

/**
 * Each call makes a new record around the natal facts, so two years of a chart differ in their
 * anchors and share the rest.
 */
export const base = (chart: Chart, { daxianBranch, liunianBranch }: BaseOptions = {}): FormulaBase => ({
  ...natalBase(chart),
  anchor: { 本: chart.mingBranch, 大: anchorAt(daxianBranch), 流: anchorAt(liunianBranch) },
});

/**
 * A transformation that lands where it started is the palace's own. An empty palace also counts
 * one landing opposite, marked as borrowed: from empty branch 2 to 8 gives 'borrow', but with a
 * main star in 2 there is no entry.
 */
function selfTransformations(branch: Branch, landed: Record<Hua, Landing>, isEmpty: boolean) {
  const found: Partial<Record<Hua, SelfTransformation>> = {};
  for (const type of SIHUA_LABEL) {
    const { star, to } = landed[type];
    if (to === branch) found[type] = { star, kind: 'self' };
    else if (isEmpty && to === opposite(branch)) found[type] = { star, kind: 'borrow' };
  }
  return found;
}

/**
 * Keyed by the base itself, because the same role lies elsewhere under other anchors. The weak key
 * lets the flights go together with their base.
 */
const flights = new WeakMap<FormulaBase, Map<string, FormulaFlight>>();

/** A palace's transformation on its way, told in the names of one layer; asking again gives the same record. */
export function flyTo(B: FormulaBase, lv: Layer, role: string, type: Hua): FormulaFlight | null {
  const anchor = B.anchor[lv];
  if (anchor === null) return null;
  const known = flights.get(B) ?? new Map<string, FormulaFlight>();
  flights.set(B, known);
  // Layer and type are one character each, so a role of any length can follow without two keys
  // meeting, as in 本忌夫之子.
  const key = lv + type + role;
  const flown = known.get(key);
  if (flown) return flown;

  const from = brOf(anchor, role);
  const { star, to } = B.land[from][type];
  // A star without a palace gives null, and that outcome isn't stored.
  if (to === null) return null;
  const chongBranch = opposite(to);
  const chongRole = roleAt(anchor, chongBranch);
  // Roles are named from the anchor of the asked layer, while the branches and the landing itself
  // are natal.
  const flight: FormulaFlight = {
    lv,
    role,
    type,
    from,
    fromRole: roleAt(anchor, from),
    to,
    toRole: roleAt(anchor, to),
    star,
    self: to === from,
    shoot: chongBranch === from,
    chongBranch,
    chongRole,
    isKong: B.kong[to],
    pressRole: chongRole,
  };
  known.set(key, flight);
  return flight;
}
