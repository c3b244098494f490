import { shownName } from '../../../core/safety.ts';
import { untitled } from '../../../core/untitled.ts';
import type { ZhidaDetail, ZhidaRecord } from '../../../years/zhida/index.ts';
import { monthList } from '../shared/months.ts';
import { isToldAt, themeName } from '../shared/themes.ts';
import { turnTo } from './turns.ts';

/** One year's answer for each theme of a life. */

export interface AnswerRow {
  text: string;
  when: string;
}

export interface Answer {
  key: string;
  /** Null where nothing lands. */
  tone: { word: '要留意' | '比较顺'; good: boolean } | null;
  say: string;
  /** What speaks against it, and what the decade adds. */
  more: string;
  groups: { title: string; rows: AnswerRow[] }[];
  base: { name: string; text: string }[];
  /** Said when there is nothing else to open. */
  empty: string;
}

const MOST_ROWS = 8;

type Landing = Pick<ZhidaDetail, 'type' | 'act'>;

const isBurden = ({ type, act }: Landing): boolean =>
  act === '自化' || type === '忌' || (type === '权' && act === '冲');

function toneOf(lines: readonly Landing[]): Answer['tone'] {
  if (lines.length === 0) return null;
  const good = !lines.some(isBurden);
  return { word: good ? '比较顺' : '要留意', good };
}

/**
 * The verdict tells the burden first, then the gain; a theme that goes well opens with its gain. The decade's word
 * stands beside the side that it agrees with.
 */
function sidesOf(
  verdict: string,
  { isGood, decadeHelps, row }: { isGood: boolean; decadeHelps: boolean; row: number },
): Pick<Answer, 'say' | 'more'> {
  // The second line lists the landings, for the craft.
  const [first = '', , decade = ''] = verdict.split('\n');
  const [burden = '', gain] = first.replace(/。$/, '').split('。另一面，');
  const [say, other] = gain && isGood ? [gain, burden] : [burden, gain];
  const [beside, against] = decadeHelps === isGood ? [decade, ''] : ['', decade];
  // 另一面，另一半… trips the tongue.
  const turn = other?.startsWith('另') ? '不过，' : turnTo(isGood ? 'toBad' : 'toGood', row);
  const turned = other ? `${turn}${other}。${against}` : against && `不过，${against}`;
  return { say: `${say}。`, more: beside + turned };
}

/** What reads the same is told once, with all its months. */
function rowsOf(lines: readonly ZhidaDetail[]): AnswerRow[] {
  const months = new Map<string, Set<string>>();
  for (const { hua, plain, months: names } of lines) {
    const text = hua || plain;
    months.set(text, new Set([...(months.get(text) ?? []), ...names]));
  }
  return [...months].map(([text, names]) => ({
    text,
    when: names.size > 0 ? `应期：${monthList([...names])}` : '',
  }));
}

export function answersOf({ topics, age }: Pick<ZhidaRecord, 'topics' | 'age'>): Answer[] {
  const told = new Set<string>();
  const atThisAge = topics.filter(({ k }) => isToldAt(k, age));
  return atThisAge.map(({ k, verdict, lines, daLines, base }, row) => {
    const tone = toneOf(lines);
    const decadeHelps = daLines[0]?.type === '禄' || daLines[0]?.type === '科';
    const groups = [
      { title: `流年本层 · ${lines.length} 条飞化`, rows: rowsOf(lines.slice(0, MOST_ROWS)) },
      { title: '大限压流年 · 十年应期', rows: rowsOf(daLines) },
    ].filter(({ rows }) => rows.length > 0);
    // Money and property, for one, rest on the same ground.
    const ground = base.filter(({ n }) => !told.has(n));
    for (const { n } of ground) told.add(n);
    return {
      key: themeName(k, age),
      tone,
      ...sidesOf(verdict, { isGood: tone?.good ?? false, decadeHelps, row }),
      groups,
      base: ground.map(({ n, say }) => ({ name: shownName(n), text: untitled(say) })),
      empty: groups.length + ground.length > 0 ? '' : '这一年这一块没有被四化引动，照大限底色走。',
    };
  });
}
