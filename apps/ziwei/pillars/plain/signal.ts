/** Whether something happens: the transformations of each layer that reach a topic's palaces. */
import { relation } from '../../core/palaces.ts';
import { landings } from '../../core/sihua.ts';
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

export const flyList = (chart: Chart, gan: Stem): PlainFlight[] =>
  landings(chart, { gan }, 'chosen').map(({ type, star, home }) => ({
    type,
    star,
    palace: home?.name ?? '',
    branch: home?.branch ?? -1,
  }));

/** How a landing touches a palace; nothing touches where there is no branch. */
export const touch = (target: Branch | -1, hit: Branch | -1): ReturnType<typeof relation> =>
  target === -1 || hit === -1 ? '' : relation(hit, target);

type Touch = Exclude<ReturnType<typeof touch>, ''>;

export interface SignalHit {
  layer: PlainLayer['label'];
  type: Hua;
  star: string;
  palace: PalaceName | '';
  rel: Touch;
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
function effectOf(type: Hua, rel: Touch): number {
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
  const targets = [pal, ...(extra ? [extra] : [])].flatMap((name) =>
    chart.palaces.filter((palace) => palace.name === name),
  );
  const hits: SignalHit[] = [];
  let sum = 0;

  for (const layer of layers) {
    const weight = layer === layers.at(-1) ? 1 : COARSER_LAYER;
    let fromSecond = 0;
    for (const { type, star, palace, branch } of flyList(chart, layer.gan)) {
      for (const target of targets) {
        const rel = touch(target.branch, branch);
        if (!rel) continue;
        const isSecond = target.name === extra;
        const share = isSecond ? SECOND_PALACE : 1;
        let units = Math.round(effectOf(type, rel) * share * weight * UNIT);
        if (isSecond) {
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
