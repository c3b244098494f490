import type { Branch, PalaceName, Twelve } from '../../core/types.ts';

/** The board in reading order, around the centre. */
export const LAYOUT: Twelve<Branch> = [5, 6, 7, 8, 4, 9, 3, 10, 2, 1, 0, 11];

/** One character for each palace: 交友 would be taken for 交, which nobody says. */
export const shortName = (name: PalaceName): string => (name === '交友' ? '友' : name.charAt(0));
