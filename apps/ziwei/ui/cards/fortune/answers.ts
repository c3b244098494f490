import type { Say } from '../../../core/minors.ts';
import { shownName } from '../../../core/safety.ts';
import type { ZhidaDetail, ZhidaTopic } from '../../../years/zhida/index.ts';
import { monthList } from '../shared/months.ts';

/** One year's answer for each theme of a life. */

export interface AnswerRow {
  text: string;
  when: string;
}

export interface Answer {
  key: string;
  /** Null where nothing lands. */
  tone: '要留意' | '比较顺' | null;
  verdict: string;
  /** What the decade adds. */
  segments: string[];
  groups: { title: string; rows: AnswerRow[] }[];
  base: { name: string; text: string }[];
}

const MOST_ROWS = 8;

const isTrouble = ({ type, act }: Pick<ZhidaDetail, 'type' | 'act'>): boolean =>
  act === '自化' || type === '忌' || (type === '权' && act === '冲');

function toneOf(lines: readonly ZhidaDetail[]): Answer['tone'] {
  if (lines.length === 0) return null;
  return lines.some(isTrouble) ? '要留意' : '比较顺';
}

const rowsOf = (lines: readonly ZhidaDetail[], say: Say): AnswerRow[] =>
  lines.flatMap(({ hua, plain, months }) => {
    const text = say(hua || plain);
    return text ? [{ text, when: months.length > 0 ? `应期：${monthList(months)}` : '' }] : [];
  });

export function answerOf({ k, verdict, lines, daLines, base }: ZhidaTopic, say: Say): Answer {
  // The second line lists the landings, which the rows tell one by one.
  const [first = '', , ...segments] = verdict.split('\n');
  const rows = rowsOf(lines, say);
  const groups = [
    { title: `流年本层 · ${rows.length} 条飞化`, rows: rows.slice(0, MOST_ROWS) },
    { title: '大限压流年 · 十年应期', rows: rowsOf(daLines, say) },
  ];
  return {
    key: k,
    tone: toneOf(lines),
    // Whose first side is left out is told by the other one alone.
    verdict: say(first).replace(/^另一面，/, ''),
    segments: segments.map(say).filter(Boolean),
    groups: groups.filter((group) => group.rows.length > 0),
    base: base.map(({ n, say: text }) => ({ name: shownName(n), text })),
  };
}
