import type { Branch, PalaceName, SihuaEntry } from '../../core/types.ts';
import type { Category, Grade } from '../../formula/index.ts';
import type { YunTopicResult } from '../../topics/infer.ts';

/** What the digest reads of a fortune verdict. */
export type TopicVerdict = Pick<
  YunTopicResult,
  'k' | 'pal' | 'key' | 'motion' | 'score' | 'hits' | 'layers' | 'head' | 'mainPoint' | 'alerts'
>;
export type Topic = TopicVerdict['k'];
export type Motion = TopicVerdict['motion'];
export type VerdictKey = TopicVerdict['key'];

export type Tone = 'good' | 'bad' | 'mixed';

/** A formula that holds in the year, as an event. */
export interface GroupItem {
  n: string;
  /** In plain words. */
  x: string;
  /** As its table states it. */
  raw: string;
  w: Grade;
  sub: string;
  /** The layers in which it holds: 本·流. */
  lv: string;
}

export interface FormulaGroup {
  cat: Category;
  items: GroupItem[];
}

/** The question that a topic is read by when its own palace speaks of something wider. */
export interface TopicView {
  pal: PalaceName;
  label: string;
  /** The palace whose wording fits the question. */
  sayPal: PalaceName;
  star: string;
  hua: readonly (SihuaEntry & { plain: string })[];
}

/** An opposing transformation in a topic that has a helping one, too. */
export interface OtherFace {
  say: string;
  mark: string;
}

export interface DigestItem {
  /** Several topics of one palace are joined by ／. */
  k: string;
  pal: PalaceName;
  t: string;
  tone: Tone;
  viewLabel: string;
  score: number;
  /** The score weighted by topic. */
  w: number;
  motion: Motion;
  star: string;
  hua: string;
  alt: string;
  altMark: string;
  altMore?: readonly OtherFace[];
  /** Set when the sentence comes again in four years or more. */
  repN?: number;
  repYears?: readonly number[];
}

export interface DigestYear {
  year: number;
  ganzhi: string;
  age: number;
  dx: { title: string; lo: number; hi: number };
  dxBranch: Branch;
  rows: DigestItem[];
  /** None in a quiet year. */
  groups?: readonly FormulaGroup[];
  worst: Tone | 'flat';
  quiet: boolean;
}

export interface DigestMonth {
  m: number;
  rows: { k: Topic; t: string; tone: Tone; w: number }[];
  worst: Tone | 'flat';
}
