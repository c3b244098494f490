import { entryOf } from '../../../core/table.ts';

/** The themes of a year, as its reader knows them. */

/** Nominal ages at which a theme would speak of a marriage, a house or parents that most people don't have. */
const TOLD_AT: Readonly<Record<string, readonly [from: number, to: number]>> = {
  事业: [20, Infinity],
  夫妻感情: [23, Infinity],
  投资: [23, Infinity],
  合伙: [23, Infinity],
  父母感情: [0, 60],
};

export function isToldAt(theme: string, age: number): boolean {
  const [from, to] = entryOf(TOLD_AT, theme) ?? [0, Infinity];
  return from <= age && age <= to;
}

const AMONG_PUPILS: Readonly<Record<string, string>> = { 财运: '零花钱', 桃花: '同学朋友' };
const GROWN_UP = 18;

/** What the sentences of a year's theme speak of, at a nominal age. */
export function themeName(theme: string, age: number): string {
  if (theme === '投资') return '家和房子';
  return (age < GROWN_UP && entryOf(AMONG_PUPILS, theme)) || theme;
}
