/** The sixteen parts of life that a decade, a year or a day is told by, and the palace of each. */

import type { PalaceName } from '../../core/types.ts';
import { basisOf } from '../../flights/zhuan/bases.ts';
import type { TopicBasis } from '../../flights/zhuan/index.ts';

interface TopicRow {
  readonly pal: PalaceName;
  /** Nominal ages at which it is spoken of, a decade's first year for the last; 0 is from birth on. */
  readonly min: number;
  readonly max?: number;
  /** A decade speaks of it only when all its years are old enough. */
  readonly strict?: true;
  readonly brief: string;
  /** The palace of papers: what lands there counts as well. */
  readonly extra?: PalaceName;
  /** A second palace, judged beside the first. */
  readonly pair?: PalaceName;
  readonly pairTag?: string;
}

const ROWS = {
  自身: { pal: '命宫', min: 6, brief: '本人状态 · 心气' },
  感情: { pal: '夫妻', min: 18, strict: true, brief: '婚恋 · 伴侣' },
  学业: { pal: '官禄', min: 12, max: 30, extra: '父母', brief: '学历 · 读书' },
  考运: { pal: '官禄', min: 6, max: 50, extra: '父母', brief: '考试 · 进修' },
  事业: { pal: '官禄', min: 16, brief: '工作 · 职位' },
  合伙: { pal: '交友', min: 18, brief: '合伙 · 分成' },
  开店: { pal: '官禄', min: 18, brief: '开店 · 门市' },
  财运: { pal: '财帛', min: 14, brief: '收入看官奴 · 投资看财帛' },
  健康: { pal: '疾厄', min: 0, brief: '身体 · 病痛' },
  父母: { pal: '父母', min: 0, brief: '与父母的关系' },
  双亲: { pal: '父母', min: 3, pair: '兄弟', pairTag: '母宫', brief: '父亲与母亲之间' },
  朋友: { pal: '交友', min: 3, brief: '朋友 · 同事' },
  子女: { pal: '子女', min: 20, max: 55, strict: true, brief: '子女 · 晚辈' },
  出外: { pal: '迁移', min: 14, brief: '外出 · 异地' },
  田宅: { pal: '田宅', min: 18, brief: '家宅 · 不动产' },
  福德: { pal: '福德', min: 12, brief: '心境 · 享受' },
} satisfies Record<string, TopicRow>;

export type YunKey = keyof typeof ROWS;

export interface YunTopic extends TopicRow {
  readonly k: YunKey;
  /** On which palace the topic is read, and why. */
  readonly z: TopicBasis | null;
}

const rows: Readonly<Record<YunKey, TopicRow>> = ROWS;

export const YUN_TOPICS: readonly YunTopic[] = (Object.keys(ROWS) as YunKey[]).map((k) => ({
  k,
  ...rows[k],
  z: basisOf(k),
}));
