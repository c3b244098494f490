import type { Role } from '../../core/types.ts';
import { basisOf } from '../../flights/zhuan/bases.ts';
import type { TopicBasis } from '../../flights/zhuan/index.ts';
import type { Category, FormulaItem } from '../../formula/index.ts';
import { KEYWORDS } from './keywords.ts';

/** The twelve topics that a question can be about. */

export type TopicKey = keyof typeof KEYWORDS;

type Test = (item: Pick<FormulaItem, 'cat' | 'sub' | 'n'>, q: string) => boolean;

interface TopicRow {
  readonly k: TopicKey;
  /** The heading of the answer. */
  readonly label: string;
  /** The formulas that may speak to the topic; `pick` narrows them down. */
  readonly cats: readonly Category[];
  readonly pick?: Test;
  /** The formulas that speak to its heart, and are told first. */
  readonly focusOn?: Test;
  /** The palaces that the answer lists. */
  readonly roles: readonly Role[];
  /** By which years are ranked; none where a year would say nothing. */
  readonly theme: string | null;
  readonly noItems?: true;
}

export interface AskTopic extends TopicRow {
  readonly kw: readonly string[];
  /** The palace on which the topic is read, and why. */
  readonly z: TopicBasis | null;
}

/** Of topics that suit a question equally the earlier one answers. */
const ROWS: readonly TopicRow[] = [
  { k: '学业', label: '学业与考运', cats: ['学业'], roles: ['官', '父'], theme: '学业' },
  {
    k: '感情',
    label: '感情与婚姻',
    cats: ['感情'],
    focusOn: ({ sub }) => /桃花|姻缘|结婚|分离/.test(sub),
    roles: ['夫', '命'],
    theme: '感情',
  },
  {
    k: '事业',
    label: '事业与工作',
    cats: ['事业', '开店', '合伙'],
    roles: ['官', '命'],
    theme: '事业',
  },
  {
    k: '合伙',
    label: '合伙与开店',
    cats: ['合伙', '事业'],
    pick: ({ cat, sub, n }) => cat === '合伙' || /合伙|开店|自营/.test(`${sub} ${n}`),
    // The partners' money and the shared business: 奴之财 and 奴之官.
    roles: ['父', '子'],
    theme: '合伙',
  },
  {
    k: '财运',
    label: '财运与理财',
    cats: ['事业', '动产', '不动产', '特殊', '合伙'],
    pick: ({ cat, sub }) =>
      cat === '动产' ||
      cat === '不动产' ||
      cat === '特殊' ||
      (cat === '事业' && sub === '行运赚钱') ||
      (cat === '合伙' && sub === '合伙盈亏'),
    roles: ['财', '田'],
    theme: '财运',
  },
  {
    k: '家庭',
    label: '家庭与六亲',
    cats: ['六亲'],
    pick: ({ sub }, q) => sub !== '官司是非' || /官司|是非|纠纷|告|争产/.test(q),
    roles: ['父', '兄', '田'],
    theme: '六亲',
  },
  { k: '健康', label: '健康与身体', cats: ['健康', '灾厄'], roles: ['疾', '命'], theme: '健康' },
  {
    k: '子女',
    label: '子女与生育',
    cats: ['健康', '感情', '六亲'],
    pick: ({ sub, n }) => sub.includes('妇科·生育') || /子缘|子女缘|求子|生育|怀孕|流产/.test(n),
    roles: ['子'],
    theme: '六亲',
  },
  {
    k: '出外',
    label: '出外与迁移',
    cats: ['出外', '事业'],
    pick: ({ cat, sub }) => cat === '出外' || sub === '出外·奔波',
    roles: ['迁'],
    theme: '出外',
  },
  {
    k: '是非',
    label: '是非与纠纷',
    cats: ['六亲', '事业', '合伙'],
    pick: ({ sub, n }) => /是非|纠纷|官司/.test(sub) || /是非|纠纷|官司|小人/.test(n),
    roles: ['命', '官'],
    theme: null,
  },
  { k: '性格', label: '性格与心性', cats: ['性格'], roles: ['命', '福'], theme: null },
  { k: '流年', label: '综合流年', cats: [], roles: ['命'], theme: null, noItems: true },
];

export const TOPICS: readonly AskTopic[] = ROWS.map((row) => ({
  ...row,
  kw: KEYWORDS[row.k],
  z: basisOf(row.k),
}));

export const TOPIC_KEY: readonly TopicKey[] = TOPICS.map(({ k }) => k);

export const askable = (): TopicKey[] => [...TOPIC_KEY];

export const SAMPLES = [
  '今年运势怎么样',
  '今年能考上吗',
  '学历如何',
  '感情怎么样',
  '什么时候结婚',
  '适合做什么工作',
  '财运如何',
  '身体要注意什么',
  '和父母关系怎么样',
  '要不要孩子',
  '自己开店怎么样',
  '该不该出外',
] as const;
