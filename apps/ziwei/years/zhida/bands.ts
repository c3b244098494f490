/** The age bands of a life, and what the young call a theme. */

export type BandKey = 'child' | 'junior' | 'school' | 'youth' | 'adult';

export interface AgeBand {
  readonly k: BandKey;
  readonly n: string;
}

const BANDS: readonly (readonly [last: number, band: AgeBand])[] = [
  [11, { k: 'child', n: '儿童' }],
  [15, { k: 'junior', n: '少年' }],
  [17, { k: 'school', n: '就学' }],
  [22, { k: 'youth', n: '青年' }],
];
const ADULT: AgeBand = { k: 'adult', n: '成年' };

export const bandOf = (age: number): AgeBand => BANDS.find(([last]) => age <= last)?.[1] ?? ADULT;

export const isMinor = (band: AgeBand | null | undefined): boolean =>
  band?.k === 'child' || band?.k === 'junior' || band?.k === 'school';

export const BAND_NOTE = {
  child: '现在先看读书、身体和家里，别的长大再说。',
  junior: '现在先看读书、身体、家里、零花钱和同学，别的长大再说。',
  school: '这几年以读书升学为主，工作的事先不看。',
  youth: '这几年读书和工作一起看。',
  adult: '',
} satisfies Record<BandKey, string>;

export const KID_WHO: Readonly<Record<string, string>> = {
  财运: '零花钱、家里的钱',
  出外: '上学、出门',
  桃花: '喜欢的人、同学',
  学业: '读书、考试',
};
