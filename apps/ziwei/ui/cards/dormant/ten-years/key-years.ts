/*
 * Sorts the years of a decade into themed groups and keeps only the foremost few of each.
 * dxKeyYears picks the years of each group by their kind and hands them to foremost, which ranks
 * and cuts them; groups left empty drop out, so the rest keep the order of the table. lifeOf
 * stands apart and turns a palace name into a word for a part of life.
 */
import { PAL_LIFE } from '../../../../core/palaces.ts';
import { entryOf } from '../../../../core/table.ts';
import type { YunRecord } from '../../../../topics/infer.ts';

/** The years of a decade that stand out, by what they bring. */

export type Decade = NonNullable<YunRecord['dx']>;
export type KeyYear = Decade['years'][number];
export type Kind = KeyYear['kind'];

export interface YearGroup {
  k: string;
  /** In short. */
  s: string;
  tone: 'ji' | 'jin' | 'kao' | 'ming' | 'quan' | 'da';
  kinds: readonly Kind[];
  hint: string;
}

const DX_YEAR_GROUP: readonly YearGroup[] = [
  {
    k: '要顶住的年份',
    s: '要顶住',
    tone: 'ji',
    kinds: ['忌坐', '忌冲'],
    hint: '事情会直接压到身上，得正面处理，绕不开',
  },
  {
    k: '有钱进的年份',
    s: '有钱进',
    tone: 'jin',
    kinds: ['进项'],
    hint: '钱能进来：接单、加薪、有人给',
  },
  {
    k: '考试办证的年份',
    s: '办证顺',
    tone: 'kao',
    kinds: ['文书'],
    hint: '学籍、证件、报名、录取这一类办得下来',
  },
  {
    k: '被看见的年份',
    s: '被看见',
    tone: 'ming',
    kinds: ['名分'],
    hint: '职称、评价、考核、有人介绍',
  },
  {
    k: '担子加身的年份',
    s: '担子加',
    tone: 'quan',
    kinds: ['担子'],
    hint: '活儿和责任多一份，要自己拍板',
  },
  {
    k: '十年压到今年的年份',
    s: '十年压今年',
    tone: 'da',
    kinds: ['大限压流年'],
    hint: '这十年的底色在当年被引动，看哪条十年公式撞上这一年',
  },
];

export interface GroupedYears extends YearGroup {
  items: KeyYear[];
}

/** Those in which most layers meet come first. */
export const byLayers = (a: KeyYear, b: KeyYear): number => b.layers - a.layers || b.w - a.w;

function foremost(years: readonly KeyYear[], tone: YearGroup['tone']): KeyYear[] {
  // Ranked by layers alone; the sort is stable, so equals keep the order they came in.
  if (tone === 'ji') return years.toSorted((a, b) => b.layers - a.layers).slice(0, 3);
  const sorted = years.toSorted(byLayers);
  const meeting = (layers: number) => sorted.filter((year) => year.layers >= layers);
  // Three layers or more push out all weaker years: layers 3, 3, 2 keep two years, and 2, 1, 1
  // keep one. Only when no year has two do single layers fill the three places.
  const all = meeting(3);
  if (all.length > 0) return all.slice(0, 4);
  const two = meeting(2);
  return (two.length > 0 ? two : sorted).slice(0, 3);
}

export const dxKeyYears = ({ years }: Pick<Decade, 'years'>): GroupedYears[] =>
  DX_YEAR_GROUP.map((group) => ({
    ...group,
    items: foremost(
      years.filter(({ kind }) => group.kinds.includes(kind)),
      group.tone,
    ),
  })).filter(({ items }) => items.length > 0);

/** 官禄宫 → 工作和事业. */
export function lifeOf(palace: string): string {
  // An unlisted palace comes back as its own name without 宫, not as an empty text.
  const bare = palace.replace(/宫$/, '');
  return entryOf(PAL_LIFE, palace) ?? entryOf(PAL_LIFE, bare) ?? bare;
}
