/*
 * Turns a reading about children into one headline and two year lists. The listed years come from
 * the reading's own rows; the four pillars add a clause that backs them up or offers others, and
 * never alter the lists.
 */
import { attempt } from '../../../../core/attempt.ts';
import { liunian } from '../../../../pillars/bazi-fusion/pillars.ts';
import { CANG, godName } from '../../../../pillars/bazi-fusion/ten-gods.ts';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { bzChartOf } from '../../shared/birth-pillars.ts';
import { type AskReport, listsOf } from './report.ts';
import { type Asked, askScopedYears, askScopeLabel, inOrder, yearList } from './years.ts';

/**
 * The age-gated variant has to be ruled out before the report is built, as `reportFor` does.
 */
type ChildReading = Exclude<Extract<TopicAnswer, { kind: 'child' }>, { ageGate: true }>;

const CHILD_STARS = {
  m: { gods: ['正官', '七杀'], name: '官杀' },
  f: { gods: ['食神', '伤官'], name: '食伤' },
};

/** The years in which the four pillars, too, speak of children. */
function yearsByPillars(asked: Asked): number[] {
  const { gods } = CHILD_STARS[asked.chart.input.gender];
  const day = bzChartOf(asked.chart).dayMaster.gan;
  return askScopedYears(asked).filter((year) => {
    const { gan, zhi } = liunian(year);
    // One match suffices, whether from the year's own stem or from a stem listed under its branch.
    return [gan, ...CANG[zhi]].some((stem) => gods.includes(godName(day, stem)));
  });
}

function pillarsText(asked: Asked, good: readonly number[]): string {
  const { name } = CHILD_STARS[asked.chart.input.gender];
  const years = attempt(() => yearsByPillars(asked), []);
  if (years.length === 0) return '';
  const shared = years.filter((year) => good.includes(year));
  // Years found both ways are all named; with none shared, only the first two from the pillars
  // are.
  return shared.length > 0
    ? `八字看，${yearList(asked, shared)} 年${name}也被引动，两边对得上`
    : `八字看，${yearList(asked, years.slice(0, 2))} 年${name}被引动，也可作参考`;
}

/** The bond with one's children, and the years in which they come. */
export function buildChildReport(asked: Asked, { bond, top, low, soft }: ChildReading): AskReport {
  const good = inOrder(top);
  const opening = soft ? '只是沾到边的是' : '子女这边动静最明显的是';
  const when =
    good.length > 0
      ? `${opening} ${yearList(asked, good)} 年`
      : `${askScopeLabel(asked)}四化没落到子女位，顺其自然为宜`;
  // An empty bond or pillars clause is filtered out, so no stray ； is left.
  const sentences = [bond && `子女缘${bond}`, when, pillarsText(asked, good)];
  return {
    kind: 'child',
    head: `${sentences.filter(Boolean).join('；')}。`,
    years: listsOf(['引动年', good], ['子女上卡住的年', inOrder(low)]),
  };
}
