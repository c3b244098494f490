import { entryOf } from '../../../core/table.ts';

const AMONG_PUPILS: Readonly<Record<string, string>> = { 财运: '零花钱', 桃花: '同学朋友' };
const GROWN_UP = 18;

/** What the sentences of a year's theme speak of, at a nominal age. */
export function themeName(theme: string, age: number): string {
  if (theme === '投资') return '房子家业';
  return (age < GROWN_UP && entryOf(AMONG_PUPILS, theme)) || theme;
}
