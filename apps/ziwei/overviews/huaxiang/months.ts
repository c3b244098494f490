/*
 * Scores the twelve months of a year for one topic and keeps at most two that stand out. monthHits
 * builds one Setting, shared by all twelve, from the chart, the topic and two life palaces, the
 * birth chart's and the year's. Each month passes through monthHit, which fetches its layer and
 * dates and turns the reasons from reasonsOf into a score and a short explanation. All twelve
 * scores are needed before the choice, since the bar depends on the best of them.
 */
import { ZW } from '../../chart/engine/index.ts';
import { branchOfRole, PALACES, starHomes } from '../../core/palaces.ts';
import { bestFirst, type Reason, scoreOf } from '../../core/score.ts';
import type { Branch, Chart, MonthBounds, MonthLayer, YearLayer } from '../../core/types.ts';
import type { ImageTopic } from './topics.ts';

/** The months of a year in which a topic comes due. */

export interface MonthHit {
  m: number;
  name: string;
  lunar: string;
  jie: string;
  mode: MonthBounds['mode'];
  ganzhi: string;
  score: number;
  why: string[];
}

/** What the months of one year are held against. */
interface Setting {
  chart: Chart;
  topic: Pick<ImageTopic, 'pivot' | 'stars'>;
  /** From a layer's life palace to the topic's. */
  toTopic(life: Branch): Branch;
  lives: { word: string; branch: Branch }[];
}

const ENOUGH = 3;

function reasonsOf({ chart, topic, toTopic, lives }: Setting, month: MonthLayer): Reason[] {
  const { pivot } = topic;
  const homes = starHomes(chart);
  const topicBranches = lives.map(({ branch }) => toTopic(branch));
  const isTopic = (star: string): boolean =>
    topicBranches.some((branch) => branch === homes.get(star)?.branch);
  // Takes the first listed star whose home is a topic palace, so the order of topic.stars decides
  // which one is named; the outcome does not depend on the month.
  const star = topic.stars.find(isTopic);
  return [
    ...lives
      .filter(({ branch }) => toTopic(branch) === month.branch)
      .map(({ word }) => ({ points: 3, text: `流月命宫走到${word}${pivot}` })),
    ...lives
      .filter(({ branch }) => branch === toTopic(month.branch))
      .map(({ word }) => ({ points: 4, text: `流月${pivot}宫入${word}命宫` })),
    ...lives
      .filter(({ branch }) => branch === month.branch)
      .map(({ word }) => ({ points: 2, text: `流月命宫叠${word}命宫` })),
    ...month.sihua
      .filter((hua) => isTopic(hua.star))
      .map((hua) => ({
        points: hua.type === '禄' || hua.type === '科' ? 2 : 1,
        text: `月干${hua.star}化${hua.type}入${pivot}`,
      })),
    ...(star ? [{ points: 1, text: `主题宫见${star}` }] : []),
  ];
}

function monthHit(setting: Setting, year: YearLayer, m: number): MonthHit {
  const month = ZW.liuyue(setting.chart, year, m);
  const reasons = reasonsOf(setting, month);
  // monthSpan is given a month index from 0, liuyue and lunarMonthName the month number from 1.
  const bounds = ZW.monthSpan(year.year, m - 1);
  const days = `流月${bounds.name}（${bounds.from}–${bounds.to}）`;
  // In why the dates take the first of three places, so at most two reasons are shown, though all
  // of them go into the score.
  return {
    m,
    name: bounds.text,
    lunar: ZW.lunarMonthName(m),
    jie: bounds.jie,
    mode: bounds.mode,
    ganzhi: month.ganzhi,
    score: scoreOf(reasons),
    why: [days, ...reasons.map(({ text }) => text)].slice(0, 3),
  };
}

/** At most two months, best first; none when no month stands out. */
export function monthHits(
  chart: Chart,
  topic: Pick<ImageTopic, 'pivot' | 'stars'>,
  year: YearLayer | null | undefined,
): MonthHit[] {
  if (!year) return [];
  const setting: Setting = {
    chart,
    topic,
    toTopic: (life) => branchOfRole(life, PALACES.indexOf(topic.pivot)),
    lives: [
      { word: '本命', branch: chart.mingBranch },
      { word: '流年', branch: year.branch },
    ],
  };
  const months = Array.from({ length: 12 }, (_, i) => monthHit(setting, year, i + 1));
  // Scores of 7, 6 and 5 give a best of 7 and a bar of 6, so 5 drops out; with a best of 3, ENOUGH
  // still keeps a 2 out.
  const best = Math.max(ENOUGH, ...months.map(({ score }) => score));
  return bestFirst(months.filter(({ score }) => score >= ENOUGH && score >= best - 1)).slice(0, 2);
}
