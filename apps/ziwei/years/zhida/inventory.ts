/** Every landing of a theme in a year, in the manner of a hand-written reading. */

import type { WholeLifeLine } from '../wholelife/index.ts';
import { type ActGroup, fromShort, groupOf, isGain } from './acts.ts';

export type ListedLine = Pick<WholeLifeLine, 'type' | 'act' | 'src' | 'viewLabel' | 'toName'>;

/** Between landings of one kind from one palace. */
const JOINED: Readonly<Record<string, (act: string) => string>> = {
  // 忌冲 and 忌入 repeat the act before each further palace, as in 流年财帛忌冲命宫、又忌冲夫妻; 权压 joins the
  // palaces by 与, and acts not listed here by 、.
  忌冲: (act) => `、又${act}`,
  忌入: (act) => `、又${act}`,
  权压: () => '与',
};

function entryOfLine(
  line: ListedLine,
  index: number,
  { g, items }: ActGroup<ListedLine>,
  named: boolean,
): string {
  const source = fromShort(line);
  const comma = index > 0 ? '，' : '';
  if (line.act === '自化') return comma + source + g;
  if (index === 0) return (named ? source : '') + g + line.toName;
  // A source other than the group's first has to be named again, or the landing would be read as
  // coming from the first.
  if (source !== fromShort(items[0])) return `，${source}${g}${line.toName}`;
  return (JOINED[g]?.(g) ?? '、') + line.toName;
}

export function listOf(lines: readonly ListedLine[]): string {
  let last = '';
  return groupOf(lines)
    .map((group, at) => {
      // A group leaves out its source when the group before ended on the same one. The first is
      // always named, since fromShort starts with 大限 or 流年.
      const named = fromShort(group.items[0]) !== last;
      last = fromShort(group.items.at(-1) ?? group.items[0]);
      const between = at === 0 ? '' : isGain(group.g) ? '；只有' : '，';
      return between + group.items.map((line, i) => entryOfLine(line, i, group, named)).join('');
    })
    .join('');
}
