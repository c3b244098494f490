/** Where somebody's work takes them, and whether they would rather move or stay. */

import { fullName, mainStars, palaceOf } from '../../core/palaces.ts';
import { flightsOf, type Landed } from '../../core/sihua.ts';
import type { Chart, Hua, Palace } from '../../core/types.ts';
import { JC_GAN_TXT, JOB_FIELD, seatOf, triad } from '../shared/chart.ts';
import { heaviestFirst, type Insight } from '../shared/insight.ts';
import { SELF, STAYS, WORK } from './texts.ts';
import { venture } from './venture.ts';

export interface JobReading extends Insight {
  kind: 'job';
  /** Suits a business of one's own, and why or why not. */
  selfRun: boolean;
  selfWhy: string;
}

interface WorkRow {
  type: Hua;
  say: string;
  line: string;
  w: number;
}

/**
 * Ranks the rows and nothing more: job() hands its lines out with w 0. 忌 leads, so trouble comes
 * first in the lines even though the headline leaves it out.
 */
const WEIGHT = { 忌: 4.5, 禄: 3, 权: 2.6, 科: 2.2 } satisfies Record<Hua, number>;

/**
 * A flight from 官禄 speaks with WORK, one from 命宫 with SELF. The own palace is tested first, so 命宫
 * into itself gets the own text of SELF; what reaches the 命宫 branch then comes from 官禄, and SELF
 * needs no self entry.
 */
function sayOf(from: Palace, { type, home }: Landed): string {
  const says = from.name === '官禄' ? WORK : SELF;
  if (home === from) return says[type].own;
  return home.name === '命宫' ? WORK[type].self : says[type].field(JOB_FIELD[home.name]);
}

function rowOf(from: Palace, hua: Landed): WorkRow {
  const { star, type, home } = hua;
  const say = sayOf(from, hua);
  const src = from.name + JC_GAN_TXT(from);
  return {
    type,
    say,
    line: `${src} ${star}化${type}入${fullName(home.name)} → ${say}`,
    w: WEIGHT[type],
  };
}

/**
 * The first palace of the triad that holds 天马 decides for moving. Otherwise the main stars of 迁移
 * are added, and a 迁移 without main stars adds nothing.
 */
function mobility(chart: Chart): string {
  const moving = triad(chart).find(({ stars }) => stars.some(({ name }) => name === '天马'));
  if (moving) return `以动为主：天马在${fullName(moving.name)}，收入靠动、坐不住。`;
  const away = mainStars(palaceOf(chart, '迁移'));
  const field = away.length > 0 ? `，迁移宫坐${away.join('、')}，活动场在外但不必天天跑` : '';
  return `以静为主：命三方不见天马${field}。`;
}

export function job(chart: Chart): JobReading {
  const [work, life] = [palaceOf(chart, '官禄'), palaceOf(chart, '命宫')];
  const rows = heaviestFirst(
    [work, life].flatMap((from) => flightsOf(chart, from).map((hua) => rowOf(from, hua))),
  );
  // Takes the two heaviest after 忌 is dropped: two 禄 of 3 come before a 权 of 2.6. With none left,
  // STAYS fills the headline.
  const ways = rows.filter(({ type }) => type !== '忌').slice(0, 2);
  const { ok, hits, bad } = venture(chart);
  return {
    kind: 'job',
    head: `工作这条线：${ways.map(({ say }) => say).join('；') || STAYS}。`,
    detail: `${mobility(chart)}取象旁证：${seatOf(work)}；${seatOf(life)}（只看是什么星，不作好坏）。`,
    lines: rows.slice(0, 4).map(({ line }) => ({ t: line, w: 0 })),
    selfRun: ok,
    selfWhy: ok ? hits.slice(0, 2).join('；') : bad,
  };
}
