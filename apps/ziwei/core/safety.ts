import { LINES } from '../../shared/help/texts.ts';

/** Many charts hit one every year: their names would frighten people for no reason, and their advice is what counts. */
const VIOLENCE = /性暴力|性侵|强暴|强来|SM/;

export const isSafetyAdvice = (formulaName: string): boolean => VIOLENCE.test(formulaName);

export const SAFETY_NAME = '人身安全';

export const shownName = (formulaName: string): string =>
  isSafetyAdvice(formulaName) ? SAFETY_NAME : formulaName;

/** No chart knows who is faithful: what accuses somebody is told to nobody. */
const ACCUSING = [
  '移情别恋·对方',
  '配偶去爱别人',
  '第三方介入',
  '他爱你和另一个',
  '小三找上长辈',
  '抓奸·正宫叫你分',
];

export const accusesSomebody = (formulaName: string): boolean => ACCUSING.includes(formulaName);

/** Whoever may be in danger is led to a person before anything is read to them. */
export const HELPLINE = `12356 ${LINES[12356]}热线`;
