/** The age bands of a life, and what the young call a theme. */

export type BandKey = 'child' | 'junior' | 'school' | 'youth' | 'adult';

export interface AgeBand {
  readonly k: BandKey;
  readonly n: string;
}

/**
 * Last ages are inclusive and must ascend, because the first match wins: 16 passes 11 and 15 and
 * stops at 17, 就学. From 23 on nothing matches and ADULT applies.
 */
const BANDS: readonly (readonly [last: number, band: AgeBand])[] = [
  [11, { k: 'child', n: '儿童' }],
  [15, { k: 'junior', n: '少年' }],
  [17, { k: 'school', n: '就学' }],
  [22, { k: 'youth', n: '青年' }],
];
const ADULT: AgeBand = { k: 'adult', n: '成年' };

export const bandOf = (age: number): AgeBand => BANDS.find(([last]) => age <= last)?.[1] ?? ADULT;

/**
 * A missing band counts as not young, so callers without an age get the adult wording.
 */
export const isYoung = (band: AgeBand | null | undefined): boolean =>
  band?.k === 'child' || band?.k === 'junior' || band?.k === 'school';

export const BAND_NOTE = {
  child: '儿童段：只论读书、身体、家里这三块；事业、投资、合伙、婚恋这一年龄段不论。',
  junior: '少年段：论读书、身体、家里、零花钱和同学相处；事业、投资、合伙、婚恋这一年龄段不论。',
  school: '就学段：以读书升学为主，事业暂并入学业看。',
  youth: '青年段：学业与事业并行看。',
  adult: '',
} satisfies Record<BandKey, string>;

/**
 * Fills the {w} slot of a pupil's general sentence, ahead of the line's own `who`.
 */
export const KID_WHO: Readonly<Record<string, string>> = {
  财运: '零花钱、家里的钱',
  出外: '上学、出门',
  桃花: '喜欢的人、同学',
  学业: '读书、考试',
};
