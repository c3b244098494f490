/** How much a chart can carry. */
import type { BaziChart } from '../bazi-fusion/index.ts';
import { line } from './line.ts';
import { type Structure, structureOf } from './structure.ts';
import type { RuleLine } from './types.ts';

/** The strength from −5 to 9, laid out over 5 to 55 points of 60. */
export function score60({ wang, xiyong }: BaziChart): { score: number; special: boolean; lines: RuleLine[] } {
  // Strength −5 gives 5 points and 9 gives 55. Zero gives 5 / 14 × 50 + 5 = 22.86, rounded to 23.
  const points = Math.round(((wang.score + 5) / 14) * 50 + 5);
  // The clamp only matters for a strength outside −5 to 9, since the formula by itself stays
  // between 5 and 55 there.
  const score = Math.min(Math.max(points, 5), 60);
  // Among whole strengths, −4 gives 9 points and counts as special, −3 gives 12 and does not; at
  // the top 8 gives 51, so it takes 9.
  const special = score <= 10 || score >= 55;
  const lines = [
    line(
      '底色',
      1,
      '2.1',
      `身强身弱：${wang.level}，折算约 ${score}/60 分（得令${wang.ling}、得地${wang.di}、得势${wang.shi}）。${xiyong.note}`,
    ),
  ];
  if (special) {
    lines.push(
      line(
        '提示',
        1,
        '2.1',
        '分数落在两头（10 分及以下，或 55 分及以上）：按课堂经验，这样的命局可能转成特殊格局（从格、专旺），按强弱取的喜用就不合用了，要看过整盘再说。',
      ),
    );
  }
  return { score, special, lines };
}

/**
 * Strong and weak exclude each other, and the pairs with `formed` are tested first so that the
 * plain cases below mean "not formed".
 */
function carrying({ strong, weak, formed, useful }: Structure): string {
  if (strong && formed) {
    return `底色较稳：日主有力，喜用也成势（${useful.join('/')}）。经得起事，机会来了留得住。`;
  }
  if (strong) return '有力无局：扛事的底子有了，眼前缺一个抓手，要看大运给不给。';
  if (weak && formed) return '有局无力：格局有了开头，日主偏弱，等到有扶助的大运流年再用力。';
  if (weak) return '承载力偏弱：机会看得见，接住它费力。挑准时候再动，不用勉强。';
  return '底子匀称：日主不强不弱，能担多少跟着大运流年变，量力而行。';
}

export const carry = (chart: BaziChart): RuleLine => line('承载力', 1, '2.2', carrying(structureOf(chart)));
