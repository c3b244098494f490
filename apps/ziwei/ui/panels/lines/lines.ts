import { palaceAt } from '../../../core/palaces.ts';
import { landed, SIHUA_LABEL, sihuaFor } from '../../../core/sihua.ts';
import type { Branch, Chart, Hua, LayerKey, PalaceName, SihuaEntry } from '../../../core/types.ts';
import type { FlyChart, FlyLanding } from '../../../flights/feixing/index.ts';
import type { UiState, XianContext } from '../../shared/state.ts';

/** The transformations of the layer shown, as lines from its life palace to the palaces that receive them. */

export interface LineSource {
  lv: LayerKey;
  /** The layer's life palace. */
  src: Branch;
  ganzhi: string;
  sihua: readonly SihuaEntry[];
}

export interface SihuaLine extends SihuaEntry {
  /** "gong" for a flight of the palace's own stem, else the layer whose stem sends it. */
  from: LayerKey | 'gong';
  to: Branch | null;
  toName: PalaceName | '';
  /** Falls back into the palace that it starts from. */
  self: boolean;
  kind: FlyLanding['kind'];
  /** Its place among the lines into the same palace, and their number. */
  j: number;
  jn: number;
}

/** A day or an hour acts through the stem of the palace that it stands on. */
function palaceStem(chart: Chart, lv: LayerKey, src: Branch): LineSource {
  const { gan, ganzhi } = palaceAt(chart, src);
  return { lv, src, ganzhi, sihua: sihuaFor(chart, gan) };
}

const benNode = ({ mingBranch, yearGanzhi, sihua }: Chart): LineSource => ({
  lv: 'ben',
  src: mingBranch,
  ganzhi: yearGanzhi,
  sihua,
});

/** A layer that isn't chosen gives way to the year. */
export function lineSrcOf(chart: Chart, ctx: XianContext, lnSrc: LayerKey): LineSource {
  const { dx, ln, ly, lr, ls } = ctx;
  if (lnSrc === 'ben') return benNode(chart);
  if (lnSrc === 'dx' && dx) return { lv: 'dx', src: dx.branch, ganzhi: dx.ganzhi, sihua: dx.sihua };
  if (lnSrc === 'ly' && ly) return { lv: 'ly', src: ly.branch, ganzhi: ly.ganzhi, sihua: ly.sihua };
  if (lnSrc === 'lr' && lr) return palaceStem(chart, 'lr', lr.branch);
  if (lnSrc === 'ls' && ls) return palaceStem(chart, 'ls', ls.branch);
  return { lv: 'ln', src: ln.branch, ganzhi: ln.ganzhi, sihua: ln.sihua };
}

type Unplaced = Omit<SihuaLine, 'j' | 'jn'>;

function ownFlights(fx: FlyChart, src: Branch): Unplaced[] {
  const { name, items } = fx.byBranch[src];
  return items.map(({ type, star, kind, to, toName }) => {
    const self = kind === 'self';
    return { from: 'gong', type, star, kind, self, to: self ? src : to, toName: self ? name : toName };
  });
}

const layerLines = (chart: Chart, { lv, src, sihua }: LineSource): Unplaced[] =>
  landed(chart, sihua).map(({ type, star, home }) => {
    const self = home.branch === src;
    return { from: lv, type, star, kind: self ? 'self' : 'out', self, to: home.branch, toName: home.name };
  });

const order = (type: Hua): number => SIHUA_LABEL.indexOf(type);

/** Lines into one palace end side by side, 禄 first; those that fall back into their own palace form one group. */
const markDup = (lines: readonly Unplaced[]): SihuaLine[] =>
  lines.map((line) => {
    const group = lines.filter(({ self, to }) => self === line.self && (self || to === line.to));
    const placed = line.self ? group : group.toSorted((a, b) => order(a.type) - order(b.type));
    return { ...line, j: placed.indexOf(line), jn: group.length };
  });

export const palaceLines = (fx: FlyChart, palace: Branch): SihuaLine[] => markDup(ownFlights(fx, palace));

export const lnLines = (
  chart: Chart,
  source: LineSource,
  fx: FlyChart,
  mode: UiState['lnMode'],
): SihuaLine[] => (mode === 'gong' ? palaceLines(fx, source.src) : markDup(layerLines(chart, source)));

/** While a palace's flights are shown, the chart carries those alone. */
export const showsLines = ({ settings, flyPinned, hl }: UiState): boolean =>
  settings.showLnLine && !flyPinned && !hl;

export const showsFlights = ({ settings, flyPinned, hl }: UiState): boolean =>
  settings.showFly && (hl !== null || flyPinned || !settings.showLnLine);
