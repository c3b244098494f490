/** Whether a question is a child's, a parent's or a sibling's own matter, but answered from the asker's chart. */
import { asks } from '../../../core/questions.ts';
import type { TopicAnswer } from '../../../topics/infer.ts';

/** All but the children. */
const FAMILY = '[爸妈哥姐弟妹爷奶舅]|父亲|母亲|父母';
const KIN = `(?<![男女])孩|儿子|女儿|闺女|${FAMILY}`;

/** 我妈 and 我家孩子 are theirs; 和妈妈, 给孩子 and 生孩子 are about the asker, too, and 宝妈 may be the asker. */
const THEIRS = new RegExp(
  `(?<![和跟与给替帮为陪带对有生要个学师找承怀上是象宝亲职][我表堂小老爸妈哥姐弟妹]?)(?:${KIN})`,
);
const MINE = new RegExp(`我(?![^，]{0,6}(?:${KIN}))|同意|反对|支持|催|逼|介绍`);

const TELLS_OF_KIN: readonly string[] = ['kinTopic', 'familyTrade', 'kin'];

export const isOfRelative = (q: string, insight: TopicAnswer | null): boolean =>
  THEIRS.test(q) && !MINE.test(q) && !TELLS_OF_KIN.includes(insight?.kind ?? '');

export const namesFamily = asks(new RegExp(FAMILY));
