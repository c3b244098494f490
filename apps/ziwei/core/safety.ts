/** Many charts hit one every year: their names would frighten people for no reason, and their advice is what counts. */
const VIOLENCE = /性暴力|性侵|强暴|强来|SM/;

export const isSafetyAdvice = (formulaName: string): boolean => VIOLENCE.test(formulaName);

const SAFETY_NAME = '人身安全';

export const shownName = (formulaName: string): string =>
  isSafetyAdvice(formulaName) ? SAFETY_NAME : formulaName;

/** Whoever may be in danger is led to a person before anything is read to them. */
export const HELPLINE = '12356 心理援助热线';
