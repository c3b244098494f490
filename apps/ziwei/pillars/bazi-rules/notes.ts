/** What to keep in mind when reading the other lines. */
import type { BaziChart } from '../bazi-fusion/index.ts';
import { line } from './line.ts';
import { structureOf } from './structure.ts';
import type { RuleLine } from './types.ts';

/**
 * Only an explicit false gives the note; a flag left out says nothing about the hour.
 */
export const noHourNote = (hasHour?: boolean): RuleLine[] =>
  hasHour === false
    ? [
        line(
          '提示',
          4,
          '2.5',
          '出生时辰没有计入：结构只按三柱看，时柱只能假设一个范围，结论说的是可能性的大小。',
        ),
      ]
    : [];

/**
 * Always gives one line. With no useful elements, as in a balanced chart, it reads 未成势.
 */
export function familyNote(chart: BaziChart): RuleLine[] {
  const { formed, usefulCount } = structureOf(chart);
  const state = formed ? `成势（${usefulCount} 见）` : '未成势';
  const text = `家运只看四柱，不看大运流年。本盘喜用${state}。这里不说家境好坏，也不说谁妨碍谁。`;
  return [line('家运', 21, '2.11', text)];
}

/**
 * Direction and age come from the decades already reckoned; the age is in whole years, so a start
 * after six months reads 0.
 */
export function dayunGenderNote({ dayun: { forward, startAge } }: BaziChart): RuleLine[] {
  const text =
    `大运阳男阴女顺行，阴男阳女逆行。本盘${forward ? '顺行' : '逆行'}、起运约 ${startAge} 岁。` +
    '同一天出生的人，性别相同，大运才相同。';
  return [line('提示', 16, '2.12', text)];
}

/**
 * Depends on no chart. `judge` puts these three last, and the tests hold it to that.
 */
export const caveats = (): RuleLine[] => [
  line(
    '护栏',
    16,
    '2.13',
    '护栏①：只说结构上的倾向。不从一处结构推出一生，不凭日柱下结论，没看完整盘不下结论，分数高低也不是人生的成败。',
  ),
  line(
    '护栏',
    3,
    '2.13',
    '护栏②：合能不能化、格成不成立，要看月令和整盘。课堂不用老办法，这里也就不查神煞，不列魁罡日。',
  ),
  line(
    '护栏',
    14,
    '2.13',
    '护栏③：结论和实际明显不合时，先核对出生资料。不说妨碍亲人的话，不说绝对的话。这些内容供文化学习和消遣，不是预测。',
  ),
];
