/*
 * Describes a character from two sides, 命宫 for dealings with others and 福德 for the inner life,
 * with no years.
 */
import { mainStars, palaceOf, starsSeen } from '../../../../core/palaces.ts';
import type { Chart } from '../../../../core/types.ts';
import { starPerson } from '../../../../course/jiaocai/person.ts';
import type { AskReport } from './report.ts';

/**
 * Takes the first star that has a text, so star order decides; none gives an empty string.
 */
const firstOf = (chart: Chart, stars: readonly string[]): string =>
  stars.map((star) => starPerson(star, chart, { level: 'deep' })).find((told) => told !== '') ?? '';

/** How somebody is with others, and by themselves. */
export function buildNatureReport(chart: Chart): AskReport {
  const outside = firstOf(chart, starsSeen(chart, '命宫'));
  const inside = firstOf(chart, mainStars(palaceOf(chart, '福德')));
  // Each half vanishes when empty; the stock sentence appears only when both are.
  const head = (outside && `性子：${outside}。`) + (inside && `心里头：${inside}。`);
  return { kind: 'nature', head: head || '性情没有特别突出的一面，随环境调整。', years: [] };
}
