/** What a line's transformation is called, where it comes from, and which lines belong together. */

import type { Hua } from '../../core/types.ts';
import type { WholeLifeLine } from '../wholelife/index.ts';
import type { ActName, SelfName } from './texts/keys.ts';

/**
 * 冲 is named apart only for 权 (权压) and 忌 (忌冲); any other pair falls through to 入.
 */
export function actName(type: Hua, act: WholeLifeLine['act']): ActName | SelfName {
  if (act === '自化') return `${type}自化`;
  if (act === '冲' && type === '权') return '权压';
  return act === '冲' && type === '忌' ? '忌冲' : `${type}入`;
}

/**
 * A src of 大限（财帛） gives 大限财帛. Empty or absent brackets fall back to the view's label, then to 本宫.
 */
export const fromShort = ({ src, viewLabel }: Pick<WholeLifeLine, 'src' | 'viewLabel'>): string =>
  (src.includes('大限') ? '大限' : '流年') + (/（([^）]*)）/.exec(src)?.[1] || viewLabel || '本宫');

export interface ActGroup<Line> {
  g: ActName | SelfName;
  /**
   * Never empty, so callers read items[0] unchecked.
   */
  items: [Line, ...Line[]];
}

/** Runs of neighbouring lines that do the same. */
export function groupOf<Line extends Pick<WholeLifeLine, 'type' | 'act'>>(
  lines: readonly Line[],
): ActGroup<Line>[] {
  const groups: ActGroup<Line>[] = [];
  // 忌冲, 忌冲, 禄入, 忌冲 gives three groups, since only the last group is compared.
  for (const line of lines) {
    const g = actName(line.type, line.act);
    const last = groups.at(-1);
    if (last?.g === g) last.items.push(line);
    else groups.push({ g, items: [line] });
  }
  return groups;
}

/**
 * 自化 counts as trouble whatever the type; 权入 is neither trouble nor gain.
 */
export const isTrouble = (g: string): boolean => /忌冲|权压|忌入|自化/.test(g);
export const isGain = (g: string): boolean => g === '禄入' || g === '科入';
