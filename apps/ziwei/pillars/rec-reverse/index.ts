import { GAN, ZHI } from '../../core/ganzhi.ts';
import { MAIN_STARS } from '../../core/main-stars.ts';
import type { Chart, Palace, Twelve } from '../../core/types.ts';
import { publish } from '../../fxvoice/publish.ts';
import { reverse } from './search.ts';

export type { BirthCandidate, ReverseResult, SearchOptions } from './search.ts';

const JUS = ['水二局', '木三局', '金四局', '土五局', '火六局'];

/** The place of each branch on the 4 × 4 board, from 子. */
const CELLS: Twelve<readonly [row: number, col: number]> = [
  [3, 2],
  [3, 1],
  [3, 0],
  [2, 0],
  [1, 0],
  [0, 0],
  [0, 1],
  [0, 2],
  [0, 3],
  [1, 3],
  [2, 3],
  [3, 3],
];

const chartLayout = ({ palaces }: Pick<Chart, 'palaces'>): { palace: Palace; row: number; col: number }[] =>
  palaces.map((palace) => {
    const [row, col] = CELLS[palace.branch];
    return { palace, row, col };
  });

/** The search for a birth date from its four pillars or from what its chart looks like. */
export const ZWREV = publish('ZWREV', { reverse, chartLayout, ZHI, GAN, JUS, MAIN14: MAIN_STARS });

declare module '../../core/registry.ts' {
  interface Optional {
    ZWREV: typeof ZWREV;
  }
}
