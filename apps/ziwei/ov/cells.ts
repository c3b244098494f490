import { branchOf, GAN, monthStemOf } from '../core/ganzhi.ts';
import { BOARD_ORDER, palaceAt, roleOn } from '../core/palaces.ts';
import type { Branch, Chart, Hua, Palace } from '../core/types.ts';
import {
  birthYear,
  decadeLayer,
  decadeStart,
  type FlowYear,
  firstAgeOn,
  flowYear,
  hasDecade,
  type Layer,
  layerOf,
  liuSeq,
  xiaoSeq,
} from './fortune.ts';
import { ZW } from './lib/engine.ts';
import { flowStarsOn, type StarView, starsOf } from './stars.ts';
import { type FaceState, finestLayer } from './state.ts';
import { DAX_LABEL, REL, SHORT } from './tables.ts';

/** What each of the twelve palaces shows, worked out from the chart and the chosen layers. */

interface NatalBody {
  kind: 'natal';
  name: string;
  flowAges: number[];
  limitAges: number[];
  decade: [number, number];
  isShen: boolean;
}

interface DecadeBody {
  kind: 'decade';
  name: string;
  /** The year of the decade that falls on this palace, and the age in it. */
  year: { year: number; age: number } | null;
  label: string;
}

interface YearBody {
  kind: 'year';
  name: string;
  /** 小限, 年 and 大, each with this palace's role in that layer. */
  roles: { word: '小限' | '年' | '大'; role: string }[];
  month: { name: string; role: string } | null;
  flowStars: FlowStar[];
}

/** With a day or an hour chosen, a chip for every layer. */
interface MomentBody {
  kind: 'moment';
  chips: { word: Layer['word']; role: string }[];
  natal: string;
  flowStars: FlowStar[];
}

type FlowStar = ReturnType<typeof flowStarsOn>[number];

export interface CellView {
  branch: Branch;
  selected: boolean;
  /** The life palace of the deepest chosen layer. */
  deepest: boolean;
  stars: StarView[];
  /** Boshi, jiangqian and suiqian. */
  gods: string[];
  /** What this palace is to the selected one. */
  relation: string;
  changsheng: string;
  ganzhi: string;
  body: NatalBody | DecadeBody | YearBody | MomentBody;
}

const shortName = (palace: Palace): string => palace.name.replace(/宫$/, '');
const shownName = (palace: Palace): string => shortName(palace) + (palace.isShen ? '★身' : '');

const fullRole = (from: Branch, branch: Branch): string =>
  ZW.PALACES[roleOn(from, branch)].replace(/宫$/, '');
const shortRole = (from: Branch, branch: Branch): string => SHORT[ZW.PALACES[roleOn(from, branch)]];

/** 命宫 stands spaced out beside the three-character names. */
const pnOf = (palace: Palace): string => (palace.isMing ? '命\u3000宫' : `${palace.name}宫`);

const natalBody = (chart: Chart, palace: Palace): NatalBody => ({
  kind: 'natal',
  name: pnOf(palace),
  flowAges: liuSeq(chart, palace.branch),
  limitAges: xiaoSeq(chart, palace.branch),
  decade: palace.daxian,
  isShen: palace.isShen,
});

function decadeBody(chart: Chart, palace: Palace, decade: Layer, start: number): DecadeBody {
  const age = start + branchOf(firstAgeOn(chart, palace.branch) - start);
  return {
    kind: 'decade',
    name: shownName(palace),
    // Ten years reach ten of the twelve palaces.
    year: age < start + 10 ? { year: birthYear(chart) + age - 1, age } : null,
    label: DAX_LABEL[roleOn(decade.branch, palace.branch)],
  };
}

function yearBody(palace: Palace, flow: FlowYear): YearBody {
  const { branch } = palace;
  const [decade, year, month] = flow.layers;
  // Counted in the order of the year's months, so its stem may differ from that of the month's own palace.
  const monthIndex = branchOf(branch - flow.monthOne);
  return {
    kind: 'year',
    name: shownName(palace),
    roles: [
      { word: '小限', role: fullRole(flow.limit, branch) },
      { word: '年', role: fullRole(year.branch, branch) },
      { word: '大', role: fullRole(decade.branch, branch) },
    ],
    month: month
      ? {
          name: ZW.lunarMonthName(monthIndex + 1) + GAN[monthStemOf(flow.gan, branchOf(monthIndex + 2))],
          role: `月${shortRole(month.branch, branch)}`,
        }
      : null,
    flowStars: flowStarsOn(branch, flow.layers),
  };
}

const momentBody = (palace: Palace, { layers }: FlowYear): MomentBody => ({
  kind: 'moment',
  chips: layers.map(({ word, branch }) => ({ word, role: shortRole(branch, palace.branch) })),
  natal: shortName(palace),
  flowStars: flowStarsOn(palace.branch, layers),
});

/** The stars that the selected palace's stem transforms. */
const marksOf = (selected: Palace | null): Map<string, Hua> =>
  new Map(selected?.feixing.filter((fly) => fly.to !== null).map((fly) => [fly.star, fly.type]));

export function cellViews(state: FaceState): CellView[] {
  const { chart, pk, sel } = state;
  const layerName = state.layer || finestLayer(pk);
  const flow = pk.ln !== null && layerName.startsWith('流') ? flowYear(state, pk, pk.ln) : null;
  const decade = hasDecade(pk) ? decadeLayer(state, pk.dx) : null;
  const selected = sel === null ? null : palaceAt(chart, sel);
  const marks = marksOf(selected);
  const deepest = layerOf(state, pk);

  const bodyOf = (palace: Palace): CellView['body'] => {
    if (flow) return pk.day === null ? yearBody(palace, flow) : momentBody(palace, flow);
    return decade && hasDecade(pk)
      ? decadeBody(chart, palace, decade, decadeStart(chart, pk.dx))
      : natalBody(chart, palace);
  };

  return BOARD_ORDER.map((branch) => palaceAt(chart, branch)).map((palace) => ({
    branch: palace.branch,
    selected: palace === selected,
    deepest: palace.branch === deepest,
    stars: starsOf(palace, marks, flow?.layers ?? []),
    gods: [palace.boshi, palace.jiangqian, palace.suiqian],
    relation:
      selected && palace !== selected
        ? `${SHORT[selected.name]}之${REL[roleOn(selected.branch, palace.branch)]}`
        : '',
    changsheng: palace.changsheng,
    ganzhi: palace.ganzhi,
    body: bodyOf(palace),
  }));
}
