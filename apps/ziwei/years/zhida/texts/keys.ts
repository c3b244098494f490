import type { Hua, Role } from '../../../core/types.ts';

/** What arrives, and how: the keys of the sentence tables. */

/** A 权 that acts from across the board presses, a 忌 strikes. */
export type FlowKey = '禄' | '权' | '科' | '忌入' | '忌冲' | '权冲';
export type ActName = '禄入' | '权入' | '科入' | '忌入' | '忌冲' | '权压';
export type SelfName = `${Hua}自化`;

/** The landing tables write the palace of friends as 友. */
export type RoleLetter = Exclude<Role, '奴'> | '友';

export type LandingTable = Readonly<
  Partial<Record<ActName, Partial<Record<RoleLetter, string>>>> & Record<'忌自化' | '科自化', string>
>;
