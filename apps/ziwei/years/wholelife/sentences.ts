/** What a landing means, in one plain sentence. */

import type { Hua, Role } from '../../core/types.ts';
import { ROLE_FULL } from '../../formula/roles.ts';
import type { ThemeView } from './types.ts';

export const HUA = {
  禄: '给到、有情、带资源；落点就是这件事得到的好处，不直接断一定赚钱',
  权: '抓在手上、要管、要掌控；也主辛苦钱与摩擦',
  科: '名目讲得清、有人提携，金额与动静都小',
  忌: '放不下、扯不清；冲则是被推开、耗损',
} satisfies Record<Hua, string>;

/** Before and after the landing's name. Only 权 and 忌 act across the board. */
const PLAIN: Record<`${Hua}入` | '权冲' | '忌冲', readonly [before: string, after: string]> = {
  禄入: ['的好处落在', '，机会往这边来'],
  权入: ['抓在手上，管到', '，握得住但辛苦'],
  权冲: ['压到', '，扛着做、有摩擦'],
  科入: ['讲得清、有人提携，落在', '，动静小'],
  忌入: ['放不下，缠在', '，为这事扯不清'],
  忌冲: ['冲到', '，被推开、有耗损'],
};

/** How a transformation arrives. */
export type Arrival = keyof typeof PLAIN;

type Subject = Pick<ThemeView, 'who' | 'say' | 'role'>;

export const subjectOf = ({ who, role }: Subject): string => who || ROLE_FULL[role];

const MONEY_LANDINGS: readonly Role[] = ['命', '财', '官'];

/** Said in place of the landing when money, work or a house brings something in. */
function moneyPlain({ say, who }: Subject, arrival: Arrival, toRole: Role): string {
  if (arrival !== '禄入' || !MONEY_LANDINGS.includes(toRole)) return '';
  const isPlain = !who || who === '自己的钱' || who === '工作';
  if (say === '财') return `${isPlain ? '钱' : who}进来，落袋为安，这是进财的象`;
  if (say === '官') return `${isPlain ? '工作本身' : who}带财，进帐稳`;
  return say === '田' ? '房子、家业上有实在的好处' : '';
}

export function plainOf(view: Subject, arrival: Arrival, toRole: Role): string {
  const [before, after] = PLAIN[arrival];
  return moneyPlain(view, arrival, toRole) || subjectOf(view) + before + ROLE_FULL[toRole] + after;
}
