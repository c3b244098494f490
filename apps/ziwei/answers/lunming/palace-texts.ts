import type { Hua, Palace, PalaceName } from '../../core/types.ts';

/** A palace's name without 宫. */
export type Matter = Exclude<PalaceName, '命宫'> | '命';

export type PalaceTexts = Readonly<Record<Matter, Readonly<Record<Hua, string>>>>;

export const matterOf = ({ name }: Pick<Palace, 'name'>): Matter => (name === '命宫' ? '命' : name);

/** The direct half; the proverb behind "｜" is for whoever studies the table. */
export const sayOf = (text: string): string => text.split('｜', 1)[0] ?? '';
