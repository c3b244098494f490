/** The topics of a life, in the order of the cards. */
import type { PalaceName } from '../../core/types.ts';
import type { TenGod } from '../../core/wuxing.ts';
import type { ThemeKey } from '../liunian/index.ts';

export type TopicKey =
  | '自身'
  | '感情'
  | '学业'
  | '考运'
  | '事业'
  | '合伙'
  | '开店'
  | '财运'
  | '健康'
  | '父母'
  | '双亲'
  | '朋友'
  | '子女'
  | '出外'
  | '田宅'
  | '福德';

export interface Topic {
  k: TopicKey;
  pal: PalaceName;
  /** A second palace, of less weight. */
  extra?: PalaceName;
  /** The ten gods that stand for the topic. */
  gods: readonly TenGod[];
  /** Nominal ages, both inclusive. */
  min: number;
  max?: number;
  /** What everybody calls it. */
  plain: string;
  /** Judged by the balance of the elements instead of the ten gods. */
  special?: 'health';
}

export const TOPICS: readonly Topic[] = [
  { k: '自身', pal: '命宫', gods: ['比肩', '劫财'], min: 6, plain: '状态' },
  { k: '感情', pal: '夫妻', gods: ['正财', '偏财', '正官', '七杀'], min: 18, plain: '感情' },
  {
    k: '学业',
    pal: '官禄',
    extra: '父母',
    gods: ['正印', '偏印', '食神', '伤官'],
    min: 12,
    max: 30,
    plain: '读书',
  },
  {
    k: '考运',
    pal: '官禄',
    extra: '父母',
    gods: ['正印', '偏印', '正官'],
    min: 6,
    max: 50,
    plain: '考试进修',
  },
  { k: '事业', pal: '官禄', gods: ['正官', '七杀', '正印'], min: 16, plain: '工作' },
  { k: '合伙', pal: '交友', extra: '子女', gods: ['比肩', '劫财', '正财'], min: 18, plain: '合伙' },
  { k: '开店', pal: '官禄', extra: '财帛', gods: ['正财', '偏财', '食神', '伤官'], min: 18, plain: '开店' },
  { k: '财运', pal: '财帛', gods: ['正财', '偏财', '食神', '伤官'], min: 14, plain: '钱' },
  { k: '健康', pal: '疾厄', gods: ['正印', '偏印'], min: 0, plain: '身体', special: 'health' },
  { k: '父母', pal: '父母', gods: ['正印', '偏印'], min: 0, plain: '父母' },
  { k: '双亲', pal: '父母', extra: '兄弟', gods: ['正印', '偏印', '比肩'], min: 3, plain: '父母之间' },
  { k: '朋友', pal: '交友', gods: ['比肩', '劫财'], min: 3, plain: '朋友' },
  { k: '子女', pal: '子女', gods: ['食神', '伤官'], min: 20, max: 55, plain: '子女' },
  { k: '出外', pal: '迁移', gods: ['正财', '七杀'], min: 14, plain: '外出' },
  { k: '田宅', pal: '田宅', gods: ['正财', '正印'], min: 18, plain: '房子' },
  { k: '福德', pal: '福德', gods: ['食神', '伤官', '正印'], min: 12, plain: '心情' },
];

/** The themes of a four-pillar year that speak of a topic, the closest first. */
export const YEAR_THEMES: Readonly<Record<TopicKey, readonly ThemeKey[]>> = {
  自身: ['心情', '健康'],
  感情: ['感情'],
  学业: ['学业', '考试'],
  考运: ['考试', '学业'],
  事业: ['事业', '创业', '名声'],
  合伙: ['合伙', '事业'],
  开店: ['创业', '财运'],
  财运: ['财运'],
  健康: ['健康'],
  父母: ['长辈', '贵人'],
  双亲: ['长辈'],
  朋友: ['贵人', '是非'],
  子女: ['生育'],
  出外: ['心情', '创业'],
  田宅: ['居宅'],
  福德: ['心情', '名声'],
};

/** Whether a topic belongs to an age; every topic does when the age isn't known. */
export const suits = ({ min, max = Infinity }: Topic, age: number | null): boolean =>
  age === null || (age >= min && age <= max);
