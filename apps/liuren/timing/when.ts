/** When something comes about, for questions that ask it. */

import { simplified } from '../../shared/simplified.ts';
import { GONGS } from '../casting/palaces.ts';
import type { LrAsk } from '../questions/asks/types.ts';
import type { LrChart, Palace } from '../types.ts';
import { nextJi } from './days.ts';

/**
 * Written in simplified script only, as the question is converted before the test.
 */
const TIME_WORDS = /什么时候|哪天|哪日|哪月|哪年|哪一天|几号|几时|何时|多久|几天|几个月|什么时间|多长|几岁/;

export const isTimeQ = (question: string): boolean => TIME_WORDS.test(simplified(question));

/**
 * The good days depend on the chart's day palace alone; the palace asked about just chooses the
 * wording.
 */
function byDays(chart: LrChart, palace: Palace, now: Date): string {
  // Three days serve every branch: a good palace names the first two, 空亡 the third, the others all
  // three.
  const days = nextJi(chart, now, 3).map(
    ({ k, gi, label }) => `${label}（${GONGS[gi].n}${k === 1 ? ' · 明日' : ''}）`,
  );
  const { n, luck } = GONGS[palace];
  if (luck === '吉') return `转宫验期：${days.slice(0, 2).join('、')}，事多在此二日，取近者。`;
  // Has to come before the general sentence, which would otherwise promise 空亡 a day.
  if (n === '空亡') return `用神落空亡，应期难定；若必求时日，可待 ${days.at(-1)} 之后再问。`;
  return `转宫验期：${days.join('、')}；用神落滞宫，按资料卦例须舍首个吉日，取后两个为验。`;
}

export function yqText(chart: LrChart, palace: Palace, when: LrAsk['when'], now: Date): string {
  if (when === 'day') return byDays(chart, palace, now);
  const { nums } = GONGS[palace];
  const numerals = nums.split('、');
  // The numerals run from soonest to latest: 四、七、十 gives 四 as the quick case and 十 as the slow
  // one.
  const [first, last] = [numerals[0], numerals.at(-1)];
  return when === 'num'
    ? `按宫数 ${nums}：快则 ${first} 日内外，迟则 ${last} 日；逢 ${nums} 之日更验。`
    : `按月数 ${nums}：快则 ${first} 个月，迟则 ${last} 个月；逢用神临值月、六合三合之月更验。`;
}
