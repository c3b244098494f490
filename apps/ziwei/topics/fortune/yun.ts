/** The fortune of the layers that somebody chose: a decade, and a year with its month, day and hour. */

import { ZW } from '../../chart/engine/index.ts';
import { once } from '../../core/memory.ts';
import { palaceAt } from '../../core/palaces.ts';
import type { Branch, Chart, Palace, YearLayer } from '../../core/types.ts';
import { evaluateFor } from '../../formula/for-reader.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { childGate } from '../children/bond.ts';
import { jieMonthLabel, type LawOptions } from '../law/frame.ts';
import { lawOf } from '../law/law.ts';
import type { LawItem, LawLayer } from '../law/record.ts';
import { type Ground, type ToldTopics, toldTopics } from './blocks.ts';
import type { Anchors } from './hits.ts';
import { keyYears, type YunKeyYear } from './key-years.ts';
import { kinCaiBase } from './kin-money.ts';
import type { Depth } from './layers.ts';
import { YUN_TOPICS } from './topics.ts';

/**
 * What a chosen layer of any depth has in common: its title, its life palace, its transformations
 * and the topics told from them.
 */
export interface YunBlock extends ToldTopics {
  title: string;
  /** Where the layer's life palace stands. */
  branch: Branch;
  items: LawItem[];
}

export interface YunDecade extends YunBlock, Pick<Palace, 'name' | 'ganzhi' | 'gan'> {
  range: Palace['daxian'];
  /**
   * Worked out only when read; copying the decade with a spread reads it too.
   */
  years: readonly YunKeyYear[];
}
export interface YunYear extends YunBlock, Pick<YearLayer, 'year' | 'ganzhi' | 'age'> {
  /**
   * Empty when no decade was chosen along with the year.
   */
  dxTitle: string;
}
/**
 * A layer is null when it wasn't chosen or the law has nothing for it.
 */
export interface YunRecord {
  dx: YunDecade | null;
  ln: YunYear | null;
  yue: (YunBlock & { month: number; ganzhi: string }) | null;
  ri: (YunBlock & { day: number; ganzhi: string }) | null;
  shi: (YunBlock & { hour: Branch }) | null;
  topics: typeof YUN_TOPICS;
}

/**
 * lnYear opens the year and whatever lies inside it. Without it ln, yue, ri and shi are all null,
 * even if a month or day is given.
 */
export interface YunOptions extends Omit<LawOptions, 'noRen'> {
  lnYear?: number | null | undefined;
}

const decadeTitle = ({ daxian, ganzhi }: Palace): string => `${daxian.join('–')} 岁 · ${ganzhi}`;

/**
 * Anchors hold the decade alone and ages its whole span, so no year has a part in how its topics
 * are told.
 */
function decadeBlock(ground: Ground, branch: Branch): YunDecade | null {
  const { chart, law } = ground;
  if (!law.di) return null;
  const palace = palaceAt(chart, branch);
  const { name, ganzhi, gan, daxian } = palace;
  return {
    title: decadeTitle(palace),
    branch,
    items: law.di.items,
    ...toldTopics(ground, { depth: 'dx', ages: daxian, anchors: { di: branch } }),
    name,
    range: daxian,
    ganzhi,
    gan,
    // Costly, and not everybody who asks for a decade reads them.
    get years() {
      return keyYears(chart, palace);
    },
  };
}

/** The year, and whatever finer layers were chosen inside it. */
function yearBlocks(ground: Ground, year: YearLayer, options: YunOptions) {
  // A finer layer needs both its entry in the law and its option; one without the other gives
  // null.
  const { ren, yue, ri, shi } = ground.law;
  const { dxBranch = null } = options;
  // One set of anchors serves all four blocks. Layers that weren't chosen stay null, and targetsOf
  // in hits.ts then falls back to the natal palace.
  const anchors: Anchors = {
    di: dxBranch,
    ren: year.branch,
    yue: yue?.branch ?? null,
    ri: ri?.branch ?? null,
    shi: shi?.branch ?? null,
  };
  // The year's age is passed as both ends of the span, since toldTopics takes a range; month, day
  // and hour use the same age.
  const block = (depth: Depth, title: string, branch: Branch, { items }: LawLayer): YunBlock => ({
    title,
    branch,
    items,
    ...toldTopics(ground, { depth, ages: [year.age, year.age], anchors }),
  });
  // Month and day are tested for truth, so 0 counts as not chosen. The hour is a branch, for which
  // 0 would be a real value, so it is compared with null instead.
  const { lyMonth, lrDay, lsHour } = options;
  return {
    ln: ren && {
      ...block('ln', `${year.year} ${year.ganzhi} · ${year.age} 岁`, year.branch, ren),
      year: year.year,
      ganzhi: year.ganzhi,
      age: year.age,
      dxTitle: dxBranch === null ? '' : decadeTitle(palaceAt(ground.chart, dxBranch)),
    },
    yue:
      yue && lyMonth
        ? {
            ...block('yue', `${jieMonthLabel(year.year, lyMonth)} · ${yue.ganzhi}`, yue.branch, yue),
            month: lyMonth,
            ganzhi: yue.ganzhi,
          }
        : null,
    ri:
      ri && lrDay ? { ...block('ri', `${ri.ganzhi}日`, ri.branch, ri), day: lrDay, ganzhi: ri.ganzhi } : null,
    shi: shi && lsHour != null ? { ...block('shi', shi.title, shi.branch, shi), hour: lsHour } : null,
  };
}

/** The formulas are those of the asked year, whatever year the page shows. */
export function yunOf(
  chart: Chart | null | undefined,
  result: Pick<FormulaResult, 'liunianYear' | 'anchor'> | null | undefined,
  options: YunOptions = {},
): YunRecord | null {
  // Without a chart or a result there is nothing to tell, and null is returned before any formula
  // is evaluated.
  if (!chart || !result) return null;
  const { dxBranch, lnYear } = options;
  // The chosen year and decade win; whichever is absent falls back to that of the result passed
  // in. The law and the gate for children both rest on this evaluation, so it has to come first.
  const ofYear = evaluateFor(chart, {
    liunianYear: lnYear ?? result.liunianYear,
    daxianBranch: dxBranch ?? result.anchor.大,
  });
  const law = lawOf(chart, ofYear, options);
  if (!law) return null;
  // Shared by the decade and the year blocks, so both are told from the same law and formulas.
  const ground: Ground = {
    chart,
    law,
    result: ofYear,
    childGate: childGate(chart, ofYear),
    kinMoney: kinCaiBase(chart),
  };
  // Built at once, unlike the decade, because the year blocks are plain values by the time they
  // are spread into the record.
  const inYear = lnYear
    ? yearBlocks(ground, ZW.liunian(chart, lnYear), options)
    : { ln: null, yue: null, ri: null, shi: null };
  // Put off until dx is first read, then kept, so reading it again doesn't build the topics anew.
  // The loose comparison catches null and undefined but lets branch 0 through.
  const decade = once(() => (dxBranch == null ? null : decadeBlock(ground, dxBranch)));
  // dx is a getter, so spreading or serializing the record builds the decade after all.
  return {
    // Whoever follows a life year by year reads the years alone.
    get dx() {
      return decade();
    },
    ...inYear,
    topics: YUN_TOPICS,
  };
}
