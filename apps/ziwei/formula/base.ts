/** Prepares a chart for testing formulas: who lands where, which palaces are empty, where each layer begins. */

import { ZW } from '../chart/engine/index.ts';
import { palaceAt } from '../core/find-palace.ts';
import { branchOf, twelve } from '../core/ganzhi.ts';
import type { Branch, Chart, Hua, Sihua, StarEntry } from '../core/types.ts';
import { brOf, roleAt } from './roles.ts';
import type { FormulaBase, FormulaFlight, Landing, Layer, SelfTransformation } from './types.ts';

export interface BaseOptions {
  daxianBranch?: number | null | undefined;
  liunianBranch?: number | null | undefined;
}

const byHua = <T>([lu, quan, ke, ji]: Sihua, of: (star: string) => T): Record<Hua, T> => ({
  禄: of(lu.star),
  权: of(quan.star),
  科: of(ke.star),
  忌: of(ji.star),
});

const isMain = (star: StarEntry): boolean => star.type === 'main';
const anchorAt = (branch: number | null | undefined): Branch | null =>
  branch === undefined || branch === null ? null : branchOf(branch);

export function base(chart: Chart, { daxianBranch, liunianBranch }: BaseOptions = {}): FormulaBase {
  const byBranch = twelve((branch) => palaceAt(chart, branch));
  const seats = new Map(byBranch.flatMap(({ branch, stars }) => stars.map(({ name }) => [name, branch])));
  const seatOf = (star: string): Branch | null => seats.get(star) ?? null;

  const kong = twelve((branch) => !byBranch[branch].stars.some(isMain));
  const land = twelve((branch) =>
    byHua(ZW.sihuaFor(chart, byBranch[branch].gan), (star): Landing => ({ star, to: seatOf(star) })),
  );
  return {
    chart,
    P: chart.palaces,
    byBranch,
    ganOf: twelve((branch) => byBranch[branch].gan),
    pNameOf: twelve((branch) => byBranch[branch].name),
    kong,
    land,
    born: byHua(chart.sihua, (star) => ({ star, branch: seatOf(star) })),
    bornBranch: Object.fromEntries(
      chart.sihua.flatMap(({ star, type }) => {
        const branch = seatOf(star);
        return branch === null ? [] : [[branch, type]];
      }),
    ),
    anchor: { 本: chart.mingBranch, 大: anchorAt(daxianBranch), 流: anchorAt(liunianBranch) },
    selfOf: twelve((branch) => selfTransformations(branch, land[branch], kong[branch])),
    hasStar: (branch, names) => byBranch[branch].stars.some(({ name }) => names.includes(name)),
    squareOf: ZW.related,
  };
}

function selfTransformations(branch: Branch, landings: Record<Hua, Landing>, isEmpty: boolean) {
  const found: Partial<Record<Hua, SelfTransformation>> = {};
  for (const type of ZW.SIHUA_LABEL) {
    const { star, to } = landings[type];
    if (to === branch) found[type] = { star, kind: 'self' };
    else if (isEmpty && to === branchOf(branch + 6)) found[type] = { star, kind: 'borrow' };
  }
  return found;
}

const flights = new WeakMap<FormulaBase, Map<string, FormulaFlight>>();

/** A palace's transformation on its way, told in the names of one layer; asking again gives the same record. */
export function flyTo(B: FormulaBase, lv: Layer, role: string, type: Hua): FormulaFlight | null {
  const anchor = B.anchor[lv];
  if (anchor === null) return null;
  const known = flights.get(B) ?? new Map<string, FormulaFlight>();
  flights.set(B, known);
  const key = lv + type + role;
  const flown = known.get(key);
  if (flown) return flown;

  const from = brOf(anchor, role);
  const { star, to } = B.land[from][type];
  if (to === null) return null;
  const chongBranch = branchOf(to + 6);
  const chongRole = roleAt(anchor, chongBranch);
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
