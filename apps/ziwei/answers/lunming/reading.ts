/*
 * Gathers the chart, the decade, the year and the palaces their transformations reach into one
 * object, and supplies the wording helpers that the steps share. Missing layers become null with
 * an empty list beside them, so a step can filter the lists without asking whether the layer
 * exists. The decade is settled first, because its transformations are placed from it.
 */
import { ZW } from '../../chart/engine/index.ts';
import { decadeAt } from '../../core/layers.ts';
import { type Landed, landed } from '../../core/sihua.ts';
import type { Chart, DecadeLayer, Palace, PalaceName, YearLayer } from '../../core/types.ts';
import { isNei, roleName } from '../../flights/zhuan/roles.ts';

/** What all steps of the procedure read: the chart, its layers, and where their transformations landed. */

export interface ProcedureContext {
  /**
   * Left out or null, the decade is derived from the year if there is one.
   */
  dx?: Pick<DecadeLayer, 'branch' | 'range' | 'ganzhi' | 'sihua'> | null;
  ln?: Pick<YearLayer, 'year' | 'branch' | 'ganzhi' | 'age' | 'sihua'> | null;
}

export interface Asked {
  topic?: string;
  facts?: readonly { role: PalaceName }[];
}

export interface ProcedureStep {
  readonly k: string;
  readonly title: string;
  readonly body: string;
  readonly items: readonly string[];
}

export interface Reading {
  chart: Chart;
  birth: readonly Landed[];
  decade: NonNullable<ProcedureContext['dx']> | null;
  inDecade: readonly Landed[];
  year: NonNullable<ProcedureContext['ln']> | null;
  inYear: readonly Landed[];
}

/** The chosen decade, else the one in which the year falls; before the first decade that of the life palace. */
function decadeOf(chart: Chart, { dx, ln }: ProcedureContext): Reading['decade'] {
  // A given decade wins even when a year is present. With neither, there is no age to go by and
  // the result is null.
  if (dx || !ln) return dx ?? null;
  const { branch } = decadeAt(chart, ln.age) ?? chart.palaces[0];
  return ZW.daxianOf(chart, branch);
}

export function readingOf(chart: Chart, context: ProcedureContext): Reading {
  const decade = decadeOf(chart, context);
  const year = context.ln ?? null;
  return {
    chart,
    birth: landed(chart, chart.sihua),
    decade,
    inDecade: landed(chart, decade?.sihua ?? []),
    year,
    inYear: landed(chart, year?.sihua ?? []),
  };
}

/**
 * Named by position, not by the name stored on the palace, so the result carries 宫 where matterOf
 * leaves it out.
 */
export const nameOf = ({ index }: Palace): string => roleName(index);

/** What lands in the other six palaces depends on other people. */
export const isOwnSide = ({ home }: Landed): boolean => isNei(home.index);

export const typesOf = (placed: readonly Landed[]): string => placed.map(({ type }) => type).join('、');
export const placesOf = (placed: readonly Landed[]): string =>
  placed.map(({ home }) => nameOf(home)).join('、');

/**
 * Folds seven grades into four words: 庙 and 旺 both read 旺, 得 and 利 read 中, 不 and 陷 read 弱.
 */
const PLAIN_BRIGHTNESS: Readonly<Record<string, string>> = {
  庙: '旺',
  旺: '旺',
  得: '中',
  利: '中',
  平: '平',
  不: '弱',
  陷: '弱',
};

export function starsOf({ stars }: Palace): string {
  const named = (type: 'main' | 'soft' | 'tough') =>
    stars
      .filter((star) => star.type === type)
      .map(({ name, brightness }) => {
        // A grade outside the table gives undefined, and the star then stands without brackets.
        const word = PLAIN_BRIGHTNESS[brightness];
        return word ? `${name}（${word}）` : name;
      })
      .join('、');
  const [main, soft, tough] = [named('main'), named('soft'), named('tough')];
  // A palace without main stars is called empty, while missing soft or tough stars simply leave
  // their part out.
  return `${main ? `主星 ${main}` : '空宫（借对宫的主星来看）'}${soft && `；吉星 ${soft}`}${tough && `；煞星 ${tough}`}`;
}
