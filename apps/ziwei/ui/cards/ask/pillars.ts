/** What the four pillars add to an answer. */

import { ZWQIN } from '../../../answers/qin.ts';
import { GAN, stemOf } from '../../../core/ganzhi.ts';
import { entryOf } from '../../../core/table.ts';
import type { Chart } from '../../../core/types.ts';
import { GAN_WX, relationOf, WX } from '../../../core/wuxing.ts';
import { ZWPLAIN } from '../../../pillars/plain/index.ts';
import { attempt } from '../shared/attempt.ts';
import { bzChartOf } from '../shared/birth-pillars.ts';

export interface AskBazi {
  year: number;
  age: number;
  parents: ReturnType<typeof ZWQIN.of>;
  /** What the decade and the year say of the matter, and what to do about it. */
  dx: PillarCard | null;
  ln: PillarCard | null;
  /** 丙戌 37–46 岁 */
  decade: string;
}

export interface PillarCard {
  title: string;
  reason: string;
}

const ASK_TOPIC_TO_PLAIN: Readonly<Record<string, readonly string[]>> = {
  学业: ['学业', '考运'],
  感情: ['感情'],
  事业: ['事业', '合伙', '开店'],
  合伙: ['合伙', '开店'],
  财运: ['财运'],
  健康: ['健康'],
  子女: ['子女'],
  出外: ['出外'],
  性格: ['自身'],
};

/** The card that is most about the topic. */
const firstOf = <Card extends { k: string }>(cards: readonly Card[], keys: readonly string[]): Card | null =>
  keys.flatMap((key) => cards.find(({ k }) => k === key) ?? [])[0] ?? null;

type Pillars = ReturnType<typeof bzChartOf>;

function decadeOf(chart: Chart, pillars: Pillars, age: number, keys: readonly string[]) {
  const verdict = ZWPLAIN.plainDayun(chart, pillars, { age, gender: chart.input.gender });
  if (!verdict?.started) return { dx: null, decade: '' };
  const card = firstOf(verdict.cards, keys);
  return {
    dx: card,
    decade: `${verdict.ganzhi} ${verdict.age}–${verdict.ageTo} 岁`,
  };
}

function yearOf(chart: Chart, pillars: Pillars, year: number, age: number, keys: readonly string[]) {
  const { focus, rest, core } = ZWPLAIN.plainAll(chart, pillars, { year, age, gender: chart.input.gender });
  return firstOf([...focus, ...rest, ...core], keys);
}

/** Ages count from the solar year of birth here. */
export function buildAskBazi(chart: Chart, year: number, topic: string): AskBazi | null {
  const pillars = attempt(() => bzChartOf(chart));
  if (!pillars) return null;
  const age = Math.max(1, year - pillars.input.y + 1);
  const keys = entryOf(ASK_TOPIC_TO_PLAIN, topic) ?? [];
  return {
    year,
    age,
    parents: topic === '家庭' ? attempt(() => ZWQIN.of(pillars)) : null,
    ...attempt(() => decadeOf(chart, pillars, age, keys), { dx: null, decade: '' }),
    ln: attempt(() => yearOf(chart, pillars, year, age, keys)),
  };
}

/** What the year's stem is to the day master, by the steps along the cycle of the elements. */
const TO_DAY_MASTER = [
  '与日主比和，气势足、也容易争',
  '我生，主耗',
  '我克，主财',
  '克我，压力落在这边',
  '生我，这一边有帮',
] as const;

export function baziNote(chart: Chart, year: number): string {
  const day = attempt(() => bzChartOf(chart).dayMaster.gan);
  if (day === null) return '';
  const stem = stemOf(year - 4);
  const relation = TO_DAY_MASTER[relationOf(GAN_WX[day], GAN_WX[stem])];
  return `八字旁证：日主${GAN[day]}（${WX[GAN_WX[day]]}）；${year} 年 ${GAN[stem]}（${WX[GAN_WX[stem]]}），${relation}。`;
}
