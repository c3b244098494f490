import type { PairLine, PairPerson, PairView } from './types.ts';

export const line = (t: string, why: string): PairLine => ({ t, why });

export const craft = (t: string, why: string): PairLine => ({ t, why, craft: true });

/** Marks what is read from somebody's palaces while the hour that places them is unknown. */
export const readFrom = (people: readonly PairPerson[], lines: readonly PairLine[]): PairLine[] =>
  people.every((person) => person.hasHour) ? [...lines] : lines.map((one) => ({ ...one, unsure: true }));

export const bothViews = (bazi: PairLine[], ziwei: PairLine[]): [PairView, PairView] => [
  { src: '八字', srcClass: 'src-bazi', lines: bazi },
  { src: '紫微', srcClass: 'src-ziwei', lines: ziwei },
];
