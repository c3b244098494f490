/** What people do to each other in the natal chart, as the ground under what a year brings. */

import type { Chart, Hua, PalaceName } from '../../core/types.ts';
import { flyBetween, relSay } from '../../flights/palhua/flights.ts';
import type { PalaceState, RelSayOptions } from '../../flights/palhua/index.ts';
import type { Topic } from './types.ts';

const PERSON: Readonly<Partial<Record<Topic, readonly [palace: PalaceName, who: string]>>> = {
  父母: ['父母', '父亲'],
  感情: ['夫妻', '另一半'],
  子女: ['子女', '孩子'],
  朋友: ['交友', '朋友同事'],
  合伙: ['交友', '合伙人'],
};

type Side = readonly [palace: PalaceName, who: string];

const YOU: Side = ['命宫', '你'];

/** The first flight from one person to another; `skip` names a transformation that the year tells already. */
function between(chart: Chart, [from, who]: Side, [to, whom]: Side, skip?: Hua, opt?: RelSayOptions): string {
  const [flight] = flyBetween(chart, from, to);
  if (!flight || flight.type === skip) return '';
  return relSay(who, whom, [flight], { ...opt, short: true });
}

const TOLD: Readonly<Record<PalaceState, Hua>> = {
  禄: '禄',
  权: '权',
  科: '科',
  忌入: '忌',
  忌冲: '忌',
  权压: '权',
};

export function flyExtra(chart: Chart, topic: Topic, state: PalaceState): string {
  const person = PERSON[topic];
  if (!person) return '';
  const treatment =
    topic === '感情' && between(chart, person, ['财帛', '你'], undefined, { toward: true, bPal: '财帛' });
  return treatment || between(chart, person, YOU, TOLD[state]) || between(chart, YOU, person, TOLD[state]);
}

const FATHER: Side = ['父母', '父亲'];
const MOTHER: Side = ['兄弟', '母亲'];

/** Father and mother to each other; where neither does anything, the mother to you. */
export function parentsSay(chart: Chart): string {
  const each = [between(chart, FATHER, MOTHER), between(chart, MOTHER, FATHER)].filter(Boolean);
  return each.join('；') || between(chart, MOTHER, YOU);
}
