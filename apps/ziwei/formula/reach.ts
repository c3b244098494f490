/** Which layers a transformation reaches: time moves the natal chart, never the other way round. */

import type { FormulaClause, Layer, LayerPair } from './types.ts';

export const PAIRS = {
  fl: { 本: ['本'], 大: ['本', '大', '流'], 流: ['本', '流', '大'] },
} satisfies { fl: Record<Layer, Layer[]> };

const reaches = ({ fl, tl }: LayerPair): boolean => (PAIRS.fl[fl] as Layer[]).includes(tl);

const SOURCES: readonly Layer[] = ['本', '大', '流'];
/** Only a clause that writes both layers goes from the year to the decade. */
const OPEN_PAIRS: readonly LayerPair[] = SOURCES.flatMap((fl) =>
  PAIRS.fl[fl].map((tl) => ({ fl, tl })),
).filter(({ fl, tl }) => fl !== '流' || tl !== '大');

/** The few ways for a year to enter the decade: [source, target]. */
export const FLOW_DA_ALLOW: readonly (readonly [string, string])[] = [
  ['命', '夫'],
  ['夫', '命'],
  ['夫', '夫'],
  ['子', '子'],
  ['兄之财', '命'],
  ['兄之财', '田'],
];

export const allowFlowToDa = (c: FormulaClause): boolean =>
  c.k === 'fly' &&
  c.a === '入' &&
  c.flGiven &&
  c.tlGiven &&
  c.fl === '流' &&
  c.tl === '大' &&
  FLOW_DA_ALLOW.some(([from, to]) => from === c.fr && to === c.tr);

const writtenSource = (c: FormulaClause): Layer | undefined => {
  if ('flGiven' in c && c.flGiven) return c.fl;
  return 'lvGiven' in c && c.lvGiven ? c.lv : undefined;
};
const writtenTarget = (c: FormulaClause): Layer | undefined =>
  'tlGiven' in c && c.tlGiven ? c.tl : undefined;

/** The layers whose place on the board decides whether a clause holds under a pair. */
export function layersSeen(clause: FormulaClause, pair: LayerPair): readonly Layer[] {
  const layers = layersOf(clause, pair);
  if (!layers) return [];
  switch (clause.k) {
    case 'fly':
    case 'seat':
      return [layers.fl, layers.tl];
    case 'self':
    case 'shoot':
      return [layers.fl];
    case 'born':
    case 'star':
    case 'square':
      return [layers.tl];
    case 'clean':
    case 'onlyJi':
      return [clause.lv];
    case 'bornZhi':
    case 'selfZhi':
    case 'starSelf':
      return [];
  }
}

const writesLayer = (clause: FormulaClause): boolean =>
  (writtenSource(clause) ?? writtenTarget(clause)) !== undefined;

/** The layers in which a clause is tested under a pair: its own where it writes them. Null when out of reach. */
export function layersOf(clause: FormulaClause, pair: LayerPair): LayerPair | null {
  const fl = writtenSource(clause) ?? pair.fl;
  const tl = writtenTarget(clause) ?? pair.tl;
  const allowed = reaches({ fl, tl }) && (fl !== '流' || tl !== '大' || allowFlowToDa(clause));
  return allowed ? { fl, tl } : null;
}

/** The pairs under which a rule is tried: all of them unless a clause writes its layer. */
export function pairsOf(clauses: readonly FormulaClause[]): readonly LayerPair[] {
  if (!clauses.some(writesLayer)) return OPEN_PAIRS;
  const sources = new Set(clauses.map((c) => writtenSource(c) ?? '本'));
  const targets = [...new Set(clauses.map((c) => writtenTarget(c) ?? '本'))];
  const pairs = [...sources].flatMap((fl) => targets.map((tl) => ({ fl, tl }))).filter(reaches);
  // 生科在大官 writes a target that no natal source reaches: any layer that does may be its source.
  return pairs.length > 0 ? pairs : OPEN_PAIRS.filter(({ tl }) => targets.includes(tl));
}
