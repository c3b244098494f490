import { ZWZ } from '../../flights/zhuan/index.ts';

/** Palaces by role index: a term's two parts, and the palace whose terms are listed. */
export interface RotationChoice {
  from: number;
  to: number;
  palace: number;
}

export const FIRST_CHOICE: RotationChoice = { from: 11, to: 1, palace: 0 };

export function landing({ from, to }: RotationChoice): string {
  const term = `${ZWZ.ROLE[from]}之${ZWZ.ROLE[to]}`;
  const index = ZWZ.calcRel(term);
  return `<${term}> → ${index === null ? '' : ZWZ.PAL[index]}　(${from}+${to})%12=${index}`;
}
