import { ROLES } from '../../core/palaces.ts';
import { calcRel, PAL } from '../../flights/zhuan/roles.ts';

/** Palaces by role index: a term's two parts, and the palace whose terms are listed. */
export interface RotationChoice {
  from: number;
  to: number;
  palace: number;
}

export const FIRST_CHOICE: RotationChoice = { from: 11, to: 1, palace: 0 };

export function landing({ from, to }: RotationChoice): string {
  const term = `${ROLES[from]}之${ROLES[to]}`;
  const index = calcRel(term);
  return `<${term}> → ${index === null ? '' : PAL[index]}　(${from}+${to})%12=${index}`;
}
