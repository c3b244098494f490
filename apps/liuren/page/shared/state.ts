/** The page's one state record: events write it, the render reads it. */
import { verdictPalace } from '../../casting/cast.ts';
import { GONGS } from '../../casting/palaces.ts';
import { cn2num } from '../../techniques/lookups.ts';
import type { Branch, GodName, LrChart, Mode, Palace, Zhi } from '../../types.ts';

export const NOTE_ASK =
  '先选所占之事，或直接写一句具体所问（输入会自动判断分类与问法）；盘要按「起课排盘」才起。';
const NOTE_RANDOM = '随机数取自占事人随口报数之意，生成后可再按「起课排盘」复核。';

/** What stands in the fields, as typed. */
export interface Fields {
  question: string;
  cat: string;
  fmt: string;
  /** The lunar day of mode "ritime". */
  day: string;
  /** The lunar month and day of mode "zeji". */
  month: string;
  day2: string;
  num: string;
  /** The largest reported number to draw. */
  range: string;
}

type Chosen = Pick<Fields, 'cat' | 'fmt'> & { ask: string | null };

export type Tab = 'read' | 'yingqi' | 'combo' | 'ref' | 'rule';

/** What is being looked at in the shown cast. */
interface Look {
  /** The palace selected on the board. */
  sel: Palace;
  /** The palace whose situation the verdict card supposes. */
  previewSit: Palace | null;
  /** Candidate numbers as typed, and the palace from which they are counted. */
  numbers: string;
  start: Palace;
  /** The pair whose picture is looked up. */
  god: GodName;
  branch: Zhi;
}

export interface PageState extends Look {
  mode: Mode;
  zhi: Branch;
  ke: Branch;
  fields: Fields;
  /** The hour and the day as last taken from the clock; absent once they were set otherwise. */
  taken: { hour?: string; day?: string };
  /** The chosen way of asking, or null. */
  ask: string | null;
  /** What had been chosen before a typed question was recognised. */
  before: Chosen | null;
  detectNote: string;
  randNote: string;

  chart: LrChart | null;
  /** Whether the last cast is on screen. */
  shown: boolean;
  /** Whether the inputs have changed since that cast. */
  dirty: boolean;
  /** Whether the cast button calls for attention. */
  pulse: boolean;
  tab: Tab;
  /** How many days the timing tab looks ahead. */
  yqDays: 12 | 30;
  histOpen: boolean;
}

export const blankInputs = (): Pick<
  PageState,
  'mode' | 'zhi' | 'ke' | 'taken' | 'fields' | 'ask' | 'before' | 'detectNote' | 'randNote'
> => ({
  mode: 'ritime',
  zhi: 0,
  ke: 0,
  taken: {},
  fields: {
    question: '',
    cat: '',
    fmt: 'auto',
    day: '1',
    month: '1',
    day2: '1',
    num: '14',
    range: '999',
  },
  ask: null,
  before: null,
  detectNote: NOTE_ASK,
  randNote: NOTE_RANDOM,
});

export const freshState = (): PageState => ({
  ...blankInputs(),
  chart: null,
  shown: false,
  dirty: false,
  pulse: false,
  sel: 0,
  previewSit: null,
  numbers: '',
  start: 0,
  god: '青龙',
  branch: '子',
  tab: 'read',
  yqDays: 12,
  histOpen: false,
});

/** A new cast is looked at from its own palaces. */
export function lookAt(chart: LrChart): Look {
  const start = verdictPalace(chart);
  const numbers = cn2num(GONGS[start].nums).join(' ');
  return { sel: chart.shen, previewSit: null, numbers, start, god: '青龙', branch: '子' };
}

/** The page's own record. */
export const state = freshState();
