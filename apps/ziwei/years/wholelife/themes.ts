/*
 * Holds the table of life matters that a year is read by, and decides at which ages each is open.
 * A theme names one or two palaces by relation, a base and a role counted from it; these are found
 * on a chart elsewhere, and transformations are followed from there. The age check is separate
 * from the table, so landings can be worked out once per chart and filtered year by year.
 */
import type { Role } from '../../core/types.ts';
import type { ViewDef } from './types.ts';

export interface ThemeDef {
  /**
   * Also the key by which `GROWN_UP` finds a theme: a new name here has to be changed there too,
   * or the limit of 18 no longer applies.
   */
  readonly k: string;
  /** The nominal ages at which the theme is read, both included. */
  readonly min: number;
  readonly max?: number;
  readonly note: string;
  readonly views: readonly ViewDef[];
}

const view = (base: Role, rel: Role, who: string): ViewDef => ({ base, rel, say: rel, who });

/** Ten matters of a life. */
export const THEMES: readonly ThemeDef[] = [
  {
    k: '财运',
    min: 10,
    note: '以命宫立太极，取命之财；飞化用所落之宫的宫干。',
    views: [view('命', '财', '自己的钱')],
  },
  {
    k: '事业',
    min: 16,
    max: 60,
    note: '以命宫立太极，取命之官；工作落在哪一宫，就从那一宫起飞。',
    views: [view('命', '官', '工作')],
  },
  {
    k: '健康',
    min: 0,
    note: '以命宫立太极，取命之疾；身体落在哪一宫，就从那一宫起飞。',
    views: [view('命', '疾', '身体')],
  },
  {
    k: '父母感情',
    min: 0,
    note: '取命之父母；再以父母宫立太极，它的夫妻就是母亲。',
    views: [view('命', '父', '父母'), view('父', '夫', '父母之间')],
  },
  {
    k: '夫妻感情',
    min: 12,
    note: '取命之夫妻；再以夫妻宫立太极，它的夫妻就是对方怎么待你。',
    views: [view('命', '夫', '另一半'), view('夫', '夫', '另一半')],
  },
  {
    k: '桃花',
    min: 12,
    note: '取命之子女，这是桃花的位置；上了初中才看。',
    views: [view('命', '子', '桃花')],
  },
  {
    k: '投资',
    min: 18,
    note: '取命之田宅，动产与不动产一起看。',
    views: [view('命', '田', '房子与不动产')],
  },
  {
    k: '合伙',
    min: 18,
    note: '以交友宫立太极：它的财帛是合伙赚多少，它的官禄是合伙的事业。',
    views: [view('奴', '财', '合伙赚到的钱'), view('奴', '官', '合伙的事业')],
  },
  {
    k: '学业',
    min: 6,
    max: 30,
    note: '取命之官，看考试与名次。',
    views: [view('命', '官', '读书考试')],
  },
  {
    k: '出外',
    min: 12,
    note: '取命之迁移，看出门在外。',
    views: [view('命', '迁', '出门在外')],
  },
];

/** Before 18 work is read as study, and love as romance. */
const GROWN_UP = ['事业', '夫妻感情'];

/**
 * Both bounds count, and a theme without `max` stays open for life. The limit of 18 overrides a
 * lower `min`: 事业 has 16 but is closed at 17, when 学业 is open, and it closes again at 61.
 */
export const isOpenAt = ({ k, min, max = Number.POSITIVE_INFINITY }: ThemeDef, age: number): boolean =>
  min <= age && age <= max && (age >= 18 || !GROWN_UP.includes(k));
