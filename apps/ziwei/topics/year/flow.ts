/** A year as a whole: where the stars of its stem stand, what it presses on, and what it turns on. */

import { ZW } from '../../chart/engine/index.ts';
import { decadeAt } from '../../core/layers.ts';
import { sayTo } from '../../core/minors.ts';
import { fullName, opposite, PAL_LIFE, palaceAt } from '../../core/palaces.ts';
import { askedYear } from '../../core/questions.ts';
import { type Landed, landed } from '../../core/sihua.ts';
import type { Chart, Hua, Palace, PalaceName, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear, huaOf } from '../shared/chart.ts';
import type { AskOptions, Insight, InsightLine } from '../shared/insight.ts';
import { JC_AW } from '../teaching/topics.ts';
import { FLOW_DETAIL, FLOW_SAY, HUA_WORD, LN_WORD, saidOf } from './words.ts';

/** One transformation of the year, told for people who know no chart. */
export interface FlowRow {
  type: Hua;
  pal: PalaceName;
  palTxt: string;
  say: string;
  life: string;
  word: string;
}

export interface FlowInsight extends Insight {
  kind: 'flow';
  topic: '流年';
  label: '综合流年';
  year: number;
  ganzhi: string;
  lines: (InsightLine & { layer: '流年' })[];
  /** The decade in the background. */
  dxNote: string;
  rows: FlowRow[];
  /** The palace opposite the year's 忌. */
  chong: { pal: string; life: string; fromLife: string; say: string } | null;
  /**
   * Part of life of the palace on the year's own branch, the one the headline ends with.
   */
  lnLife: string;
}

/** Several sentences on one palace, the second without the subject that the first opened with. */
function together(says: readonly string[]): string {
  // The subject is the opening up to 这边, 那边 or 上, with two to twelve characters and no comma
  // before it. 身体这边 is thus cut from a second sentence on 疾厄; if the first sentence doesn't match,
  // nothing is cut from the others.
  const subject = /^[^，]{2,12}(?:这边|那边|上)/.exec(says[0] ?? '')?.[0] ?? '';
  return says
    .map((say, i) => (i > 0 && say.startsWith(subject) ? say.slice(subject.length) : say))
    .join('，');
}

/** What the year does, before it is told. */
interface YearFacts {
  layer: YearLayer;
  landings: Landed[];
  ji: Landed | undefined;
  /** The palace opposite the 忌. */
  pressed: Palace | null;
  /** The palace that the year begins from. */
  focus: Palace;
}

/**
 * Gathers once what the headline, the lines and the rows share, so they can't disagree. Landings
 * come from the year's transformations, focus from its branch; pressed is null when no 忌 landed.
 */
function factsOf(chart: Chart, year: number): YearFacts {
  const layer = ZW.liunian(chart, year);
  const landings = landed(chart, layer.sihua);
  const ji = landings.find(({ type }) => type === '忌');
  return {
    layer,
    landings,
    ji,
    pressed: ji ? palaceAt(chart, opposite(ji.home.branch)) : null,
    focus: palaceAt(chart, layer.branch),
  };
}

function headOf(chart: Chart, { layer, landings, pressed, focus }: YearFacts): string {
  const time = `${layer.year} ${layer.ganzhi}年`;
  const say = sayTo(chart);
  // Landings are grouped by palace object in the order they first appear, so two stars in one
  // palace make one sentence. The predicate from sayTo may drop a group from the headline alone;
  // linesOf and the rows still tell it.
  const groups = [...new Set(landings.map(({ home }) => home))]
    .map((palace) =>
      together(landings.filter(({ home }) => home === palace).map(({ type }) => FLOW_SAY[palace.name][type])),
    )
    .filter(say);
  // With no group left, the year is called quiet, but the pressed palace and the focus are still
  // told, as neither passes the filter.
  const parts = [
    groups.length > 0
      ? `${time}，今年这几件事要留意：${groups.join('；')}`
      : `${time}：这一年没有特别引动的地方`,
    ...(pressed ? [`另外还有一块压着，${FLOW_SAY[pressed.name].忌}`] : []),
    `今年的重心在${LN_WORD[focus.name]}这块`,
  ];
  return `${parts.join('；')}。`;
}

/**
 * Empty when the age falls in no decade or the decade's 忌 finds no palace; flowYear then leaves
 * out 底色 as well.
 */
function decadeNote(chart: Chart, { age }: YearLayer): string {
  const decade = decadeAt(chart, age);
  const ji = decade && huaOf(chart, decade, '忌');
  if (!ji) return '';
  const { name } = ji.home;
  return `这十年（${decade.ganzhi}）最重的一条是${ji.star}化忌入${fullName(name)}，${FLOW_SAY[name].忌}。`;
}

function linesOf({ layer, landings, ji, pressed }: YearFacts): FlowInsight['lines'] {
  const lines = landings.map(({ type, star, home: { name } }) => {
    const w = JC_AW[type].入;
    const t = `【流年】${layer.ganzhi}干 ${star}化${type}入${fullName(name)} → ${FLOW_SAY[name][type]}（${w}）`;
    return { t, w, layer: '流年' as const };
  });
  // The clash is a line of its own, put last, with the weight for 冲 instead of 入; it needs both
  // the 忌 and the palace opposite.
  if (!ji || !pressed) return lines;
  const t = `【流年】忌犯${ji.home.name}之对宫 → ${fullName(pressed.name)}被压：${FLOW_SAY[pressed.name].忌}`;
  return [...lines, { t, w: JC_AW.忌.冲, layer: '流年' }];
}

export function flowYear(
  chart: Chart | null | undefined,
  result: Pick<FormulaResult, 'liunianYear'> | null | undefined,
  { q }: AskOptions = {},
): FlowInsight | null {
  if (!chart) return null;
  const base = baseYear(result);
  // A year named in the question wins over the page's: with 2026 on the page, 2022年怎么样 reads 2022.
  // headOf writes 今年 regardless, and saidOf rewords it when year and base differ.
  const { year } = askedYear(q, base);
  const facts = factsOf(chart, year);
  const { layer, landings, ji, pressed, focus } = facts;
  const dxNote = decadeNote(chart, layer);
  return {
    kind: 'flow',
    topic: '流年',
    label: '综合流年',
    year,
    ganzhi: layer.ganzhi,
    head: saidOf(year, base, headOf(chart, facts)),
    detail: FLOW_DETAIL + (dxNote && `底色：${dxNote}`),
    lines: linesOf(facts),
    dxNote,
    rows: landings.map(({ type, home: { name } }) => ({
      type,
      pal: name,
      palTxt: fullName(name),
      say: FLOW_SAY[name][type],
      life: PAL_LIFE[name],
      word: HUA_WORD[type],
    })),
    chong:
      ji && pressed
        ? {
            pal: fullName(pressed.name),
            life: PAL_LIFE[pressed.name],
            fromLife: PAL_LIFE[ji.home.name],
            say: FLOW_SAY[pressed.name].忌,
          }
        : null,
    lnLife: PAL_LIFE[focus.name],
  };
}
