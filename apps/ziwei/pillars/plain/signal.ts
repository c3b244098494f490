/** Whether something happens: the transformations of each layer that reach a topic's palaces. */
import { ZW } from '../../chart/engine/index.ts';
import { starHomes } from '../../core/find-palace.ts';
import { branchOf } from '../../core/ganzhi.ts';
import type { Branch, Chart, Hua, PalaceName, Stem } from '../../core/types.ts';
import type { PlainLayer } from './layers.ts';
import type { Topic } from './topics.ts';

export interface PlainFlight {
  type: Hua;
  star: string;
  /** Empty, and −1 as its branch, when no palace holds the star. */
  palace: PalaceName | '';
  branch: Branch | -1;
}

export function flyList(chart: Chart, gan: Stem): PlainFlight[] {
  const homes = starHomes(chart);
  return ZW.sihuaFor(chart, gan).map(({ type, star }) => {
    const home = homes.get(star);
    return { type, star, palace: home?.name ?? '', branch: home?.branch ?? -1 };
  });
}

export type Relation = '入' | '冲' | '照';

export function relation(target: number, hit: number): Relation | '' {
  if (target < 0 || hit < 0) return '';
  const steps = branchOf(hit - target);
  if (steps === 0) return '入';
  if (steps === 6) return '冲';
  return steps === 4 || steps === 8 ? '照' : '';
}

export interface SignalHit {
  layer: PlainLayer['label'];
  type: Hua;
  star: string;
  palace: PalaceName | '';
  rel: Relation;
  target: PalaceName;
  v: number;
}

export interface ZwSignal {
  score: number;
  hits: SignalHit[];
  text: string;
}

const W: Readonly<Record<Hua, number>> = { 禄: 2, 权: 1.5, 科: 1, 忌: -2 };
const SECOND_PALACE = 0.4;
const COARSER_LAYER = 0.5;

/** Contributions are whole ten-thousandths, so that a sum on a threshold stands exactly on it. */
const UNIT = 10_000;
const SECOND_PALACE_CAP = 0.6 * UNIT;

/** A clash always takes away, a trine always adds, whatever arrives. */
function effectOf(type: Hua, rel: Relation): number {
  if (rel === '冲') return -0.6 * Math.abs(W[type]);
  return rel === '照' ? 0.35 * Math.abs(W[type]) : W[type];
}

const rounded = (units: number, decimals: 1 | 2): number => {
  const steps = 10 ** decimals;
  // Never −0, which is no number to show or compare.
  return Math.round((units * steps) / UNIT) / steps || 0;
};

export const hitText = ({ layer, type, star, rel, target }: SignalHit): string =>
  `${layer} ${type}→${star} ${rel}${target}`;

export function zwSignal(chart: Chart, layers: readonly PlainLayer[], { pal, extra }: Topic): ZwSignal {
  const branchOfPalace = (name: PalaceName) => chart.palaces.find((p) => p.name === name)?.branch ?? -1;
  const targets = [
    { name: pal, branch: branchOfPalace(pal), second: false },
    ...(extra ? [{ name: extra, branch: branchOfPalace(extra), second: true }] : []),
  ];
  const hits: SignalHit[] = [];
  let sum = 0;

  for (const layer of layers) {
    const weight = layer === layers.at(-1) ? 1 : COARSER_LAYER;
    let fromSecond = 0;
    for (const { type, star, palace, branch } of flyList(chart, layer.gan)) {
      for (const target of targets) {
        const rel = relation(target.branch, branch);
        if (!rel) continue;
        const share = target.second ? SECOND_PALACE : 1;
        let units = Math.round(effectOf(type, rel) * share * weight * UNIT);
        if (target.second) {
          if (Math.abs(fromSecond + units) > SECOND_PALACE_CAP) {
            units = (SECOND_PALACE_CAP - Math.abs(fromSecond)) * Math.sign(units);
          }
          fromSecond += units;
        }
        sum += units;
        hits.push({ layer: layer.label, type, star, palace, rel, target: target.name, v: rounded(units, 2) });
      }
    }
  }
  return { score: rounded(sum, 1), hits, text: hits.map(hitText).join('；') };
}
