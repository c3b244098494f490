import { ZW } from '../../chart/engine/index.ts';
import { twelve } from '../../core/ganzhi.ts';
import { ageIn } from '../../core/layers.ts';
import { fullName, mainStars, opposite, PALACES, palaceAt, roleOn, starHomes } from '../../core/palaces.ts';
import type { Branch, Chart, Palace, PalaceName, Stem, Twelve, YearLayer } from '../../core/types.ts';
import { ACT, FOR_KIDS, SAY } from './texts.ts';

/**
 * The one palace in which a year's trouble gathers. The palace on the year's branch sends its 忌 by its own
 * natal stem, and the 忌 strikes the palace opposite the one where it lands.
 */

export interface CruxRecord {
  ok: true;
  year: number;
  branch: Branch;
  /** The year's life branch. */
  lnBranch: Branch;
  /** The palace in the year's layer and in the natal one. */
  lnName: PalaceName;
  benName: PalaceName;
  /** The 忌 stays in the palace that sent it, which then is the crux itself. */
  self: boolean;
  month: number;
  monthHit: number;
  monthText: string;
  fromGanzhi: string;
  fromGan: Stem;
  jiStar: string;
  jiLandBranch: Branch;
  jiLandName: PalaceName;
  age: number;
  /** Speaks to a minor. */
  kid: boolean;
  title: string;
  body: string;
  when: string;
  act: string;
  say: string;
  /** The whole chain in the craft's words. */
  proof: string;
  why: string;
}

/** By branch, which palace stands there once the life palace is on `base`. */
export const layerMap = (base: Branch): Twelve<PalaceName> =>
  twelve((branch) => PALACES[roleOn(base, branch)]);

function textsFor(palace: PalaceName, age: number): { say: string; act: string; kid: boolean } {
  const forKids = FOR_KIDS[palace];
  if (forKids && age <= forKids.until) return { say: forKids.say, act: forKids.act, kid: true };
  return { say: SAY[palace], act: ACT[palace], kid: false };
}

/** Each month has its life palace on another branch, so that one month belongs to the crux. */
function monthsOn(chart: Chart, year: YearLayer, branch: Branch): number[] {
  const months = Array.from({ length: 12 }, (_, i) => i + 1);
  return months.filter((month) => ZW.liuyue(chart, year, month).branch === branch);
}

const inYear = (name: PalaceName): string => `流年${fullName(name)}`;

type Chain = Pick<CruxRecord, 'self' | 'jiStar' | 'jiLandName' | 'lnName' | 'monthText'>;

function proofOf(life: Palace, { self, jiStar, jiLandName, lnName, monthText }: Chain): string {
  const strikes = self
    ? '，落回本宫（自化忌），冲不出去，症结就在自己这一块'
    : `，落${inYear(jiLandName)}，冲${inYear(lnName)}`;
  return `流年命宫坐${life.ganzhi}，宫干${ZW.GAN[life.gan]}使${jiStar}化忌${strikes}；该宫当值的月份是${monthText}。`;
}

function whyOf(life: Palace, { self, jiStar, lnName }: Chain): string {
  const struck = lnName === '命宫' ? '命宫，也就是你自己' : `${lnName}这一块`;
  const end = self ? '，又落回自己这一块' : `，冲的正是${struck}`;
  return `今年的命宫（${mainStars(life).join('') || '空宫'}）带出的忌落在${jiStar}${end}。`;
}

export function of(chart: Chart | null | undefined, year: number): CruxRecord | null {
  if (!chart?.palaces?.length || !(year > 1900 && year < 2200)) return null;
  const layer = ZW.liunian(chart, year);
  const life = palaceAt(chart, layer.branch);
  const jiStar = ZW.sihuaFor(chart, life.gan)[3].star;
  const landing = starHomes(chart).get(jiStar)?.branch;
  if (landing === undefined) return null;

  const self = landing === layer.branch;
  const branch = self ? landing : opposite(landing);
  const names = layerMap(layer.branch);
  const lnName = names[branch];
  const benName = palaceAt(chart, branch).name;
  const months = monthsOn(chart, layer, branch);
  const [month = 1] = months;
  const monthText = ZW.monthSpan(year, month - 1).text;
  const chain = { self, jiStar, jiLandName: names[landing], lnName, monthText };
  const age = ageIn(chart, year);
  const { say, act, kid } = textsFor(lnName, age);
  return {
    ok: true,
    year,
    branch,
    lnBranch: layer.branch,
    benName,
    month,
    monthHit: months.length,
    fromGanzhi: life.ganzhi,
    fromGan: life.gan,
    jiLandBranch: landing,
    ...chain,
    age,
    kid,
    title: `本年症结 · ${lnName}（本命${benName}）`,
    body: `今年最费心思、也最容易反复的，是这一块：${say}。`,
    when: `要格外留意的时段：${monthText}。`,
    act: `这段时间${act.replace('这个月', '')}。`,
    say,
    proof: proofOf(life, chain),
    why: whyOf(life, chain),
  };
}
