/** What comes first where a row on how people get on would only hurt. */

import { asksOfFaith } from '../../core/asks.ts';
import { isMinor } from '../../core/reader.ts';

const UNSEEN = '谁心里有没有别人，命盘上看不出来，别凭它起疑；心里不安，就挑个两个人都平静的时候问一句。';
const NOT_YOUR_FAULT =
  '大人之间的事不怪你，也不用你来劝；心里难过，就跟信得过的家里人或老师说说，别一个人扛。';

const PARENTS = /父母|爸|妈/;
const APART = /离婚|分居|吵|冷战/;

/** Empty where the rows can speak for themselves. */
export function comfortFor(q: string, age: number): string {
  const isWorried = asksOfFaith(q);
  if (isMinor({ age }) && PARENTS.test(q) && (isWorried || APART.test(q))) return NOT_YOUR_FAULT;
  return isWorried ? UNSEEN : '';
}
