import type { CatName } from '../../casting/categories.ts';
import type { Six } from '../../types.ts';

export interface LrAsk {
  /** Stored in the history: never rename one. */
  id: string;
  cat: CatName;
  s: string;
  ask: string;
  /** Empty: never detected, only picked. */
  kw: readonly string[];
  ans: Six<string>;
  how: string;
  /** How its time is told: in days ahead, or in palace numbers of days or months. */
  when: 'day' | 'num' | 'month';
}

export const words = (text: string): string[] => text.split(' ');
