/** The themes of the rule lines, in the order of `judge`. */
export const TAGS = [
  '财运',
  '感情',
  '家庭',
  '夫妻',
  '事业',
  '才华',
  '人际',
  '五行',
  '合冲',
  '特殊格局',
  '家运',
  '护栏',
  '结构',
  '底色',
  '应期',
  '承载力',
  '提示',
] as const;

export type RuleTag = (typeof TAGS)[number];

/** The lesson that a line rests on, and the rule's number in the digest of the lessons. */
export interface RuleSource {
  master: '课堂';
  ep: number;
  rule: string;
}

export interface RuleLine {
  text: string;
  source: RuleSource;
  tag: RuleTag;
}

/** The time that a chart is held against. */
export interface RuleMoment {
  /** The nominal age. */
  age?: number | null;
  year?: number | null;
}
