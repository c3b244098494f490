import { ZW } from '../../../chart/engine/index.ts';
import { ZHI } from '../../../core/ganzhi.ts';
import { palaceAt } from '../../../core/palaces.ts';
import type { Branch, Chart, Hua, LayerKey } from '../../../core/types.ts';
import type { FlyChart, FlyRow } from '../../../flights/feixing/index.ts';
import { LV_NAME, LV_TAG } from '../../shared/layer-names.ts';
import { jieLabelOf } from '../../shared/month-names.ts';
import type { UiState, XianContext } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { type LineSource, lineSrcOf, lnLines, type SihuaLine } from './lines.ts';

/** What the lines and arrows over the chart say, in words below it. */

export interface Chip {
  type: Hua;
  name: string;
  target: string;
  /** Several transformations fall into one palace. */
  together: boolean;
  title: string;
}

export interface LineChip extends Chip {
  /** How the state names the line that is picked. */
  key: string;
  on: boolean;
}

export interface LineLegend {
  title: string;
  modes: { mode: UiState['lnMode']; text: string; on: boolean }[];
  chips: LineChip[];
}

/** What the lines of a layer are called: those of its own stem, and the flights of its life palace. */
const MODES = {
  ben: ['生年四化', '命宫飞化'],
  dx: ['大限四化', '限宫飞化'],
  ln: ['年干四化', '命宫飞化'],
  ly: ['月干四化', '命宫飞化'],
  lr: ['宫干四化', '命宫飞化'],
  ls: ['宫干四化', '命宫飞化'],
} satisfies Record<LayerKey, [string, string]>;

function lvHead({ dx, ln, ly, lr, ls }: XianContext, lv: LayerKey, chart: Chart): string {
  const at = (branch: Branch) => `${ZHI[branch]}宫`;
  if (lv === 'ben') return `本命 ${chart.yearGanzhi} · 生年四化`;
  if (lv === 'dx' && dx) return `大限 ${dx.range.join('–')} 岁 · ${dx.ganzhi}`;
  if (lv === 'ly' && ly) return `流月 ${jieLabelOf(ly.month)} · ${ly.ganzhi}`;
  if (lv === 'lr' && lr) return `流日 ${lr.day} 日 · ${at(lr.branch)}`;
  if (lv === 'ls' && ls) return `流时 ${ZW.SHICHEN[ls.hourZhi].label} · ${at(ls.branch)}`;
  return `流年 ${ln.year} ${ln.ganzhi}`;
}

const lnLabel = ({ from, type, star }: SihuaLine, { lv }: Pick<LineSource, 'lv'>): string => {
  const tag = from === 'gong' ? (lv === 'dx' ? '限' : '命') : LV_TAG[from];
  return `${tag}${type} ${star}`;
};

/** Whose stem sends a line. */
function origin(chart: Chart, { lv, src, ganzhi }: LineSource, from: SihuaLine['from']): string {
  const life = palaceAt(chart, src);
  if (from === 'gong') {
    const where = lv === 'ben' ? `${ZHI[src]}宫 ${life.ganzhi}` : `${life.name} ${ganzhi}`;
    return `${LV_NAME[lv]}命宫（${where}）宫干飞化`;
  }
  if (lv === 'ben') return `生年 ${ganzhi} 年干四化`;
  return `${LV_NAME[lv]} ${ganzhi} ${lv === 'ln' ? '年干' : '宫干'}四化`;
}

type Shown = Pick<UiState, 'lnSrc' | 'lnMode' | 'lnHi'>;

export function lineLegend({ chart, ctx, fx }: View, { lnSrc, lnMode, lnHi }: Shown): LineLegend {
  const source = lineSrcOf(chart, ctx, lnSrc);
  const flights = lnMode === 'gong';
  const [own, palace] = MODES[source.lv];
  return {
    title:
      flights && source.lv === 'ben' ? `本命 ${chart.yearGanzhi} · 命宫飞化` : lvHead(ctx, source.lv, chart),
    modes: [
      { mode: 'year', text: own, on: !flights },
      { mode: 'gong', text: palace, on: flights },
    ],
    chips: lnLines(chart, source, fx, lnMode).map((line) => {
      const { type, star, self, toName, jn, from } = line;
      const key = `${type}|${star}`;
      const lands = self ? '落回本宫' : `入${toName}`;
      return {
        type,
        key,
        on: key === lnHi,
        name: lnLabel(line, source),
        target: self ? '↗自化' : `→${toName}`,
        together: jn > 1,
        title: `${origin(chart, source, from)}：${star}化${type}，${lands}`,
      };
    }),
  };
}

export interface FlightLegend {
  name: string;
  chips: Chip[];
  hint: string;
}

const NOTE = { self: '·自化', opposite: '·视同', out: '', none: '' } satisfies Record<
  FlyRow['items'][number]['kind'],
  string
>;

/** The flights of the palace that the pointer rests on in the flight table, or else of the selected one. */
export function flightLegend(fx: FlyChart, { hl, selectedBranch, settings }: UiState): FlightLegend | null {
  const branch = hl?.branch ?? selectedBranch;
  if (branch === null) return null;
  const { name, items } = fx.byBranch[branch];
  return {
    name,
    chips: items.map(({ type, star, kind, toName }) => ({
      type,
      name: star + NOTE[kind],
      target: `→${kind === 'self' ? '本宫' : toName || '—'}`,
      together: false,
      title: '',
    })),
    hint: settings.showLnLine ? '点年份看该年四化线' : '',
  };
}

/** Palaces whose 忌 strikes the one opposite carry a small red arrow. */
export const hasShoot = ({ rows }: FlyChart): boolean =>
  rows.some(({ get }) => get('忌')?.kind === 'opposite');
