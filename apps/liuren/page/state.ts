/** The page's one state record: events write it, the render reads it. */
import type { Branch, LrChart, Mode, Palace } from '../types.ts';

export const NOTE_ASK =
  '先选所占之事，或直接写一句具体所问（输入会自动判断分类与问法）；盘要按「起课排盘」才起。';
export const NOTE_RANDOM = '随机数取自占事人随口报数之意，生成后可再按「起课排盘」复核。';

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

export interface PageState {
  mode: Mode;
  zhi: Branch;
  ke: Branch;
  fields: Fields;
  /** The chosen way of asking, or null. */
  ask: string | null;
  detectNote: string;
  randNote: string;

  chart: LrChart | null;
  /** Whether the last cast is on screen. */
  shown: boolean;
  /** Whether the inputs have changed since that cast. */
  dirty: boolean;
  /** Whether the cast button calls for attention. */
  pulse: boolean;
  /** The palace selected on the board. */
  sel: Palace;
  yqDays: 12 | 30;
  previewSit: Palace | null;
  histOpen: boolean;
}

export const blankInputs = (): Pick<
  PageState,
  'mode' | 'zhi' | 'ke' | 'fields' | 'ask' | 'detectNote' | 'randNote'
> => ({
  mode: 'ritime',
  zhi: 0,
  ke: 0,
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
  yqDays: 12,
  previewSit: null,
  histOpen: false,
});

/** The page's own record. */
export const state = freshState();
