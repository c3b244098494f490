/*
 * Builds the sentence for one flight from two role numbers: the subject, or what it owns, then a
 * verb chosen by the transformation, then the landing. A flight that stays in its cell takes its
 * ending from STAYS instead.
 */
import { ROLES, relative } from '../../core/palaces.ts';
import type { Hua } from '../../core/types.ts';
import { IS_PERSON, PLACE_WORD } from './kin-words.ts';
import { roleName } from './roles.ts';

/** One flight inside a rotated chart, said plainly; the roles are those of the rotated chart. */
export function flySay(subject: string, roleFrom: number, roleTo: number, type: Hua): string {
  const from = relative(roleFrom);
  const to = relative(roleTo);
  const flying = from === 0 ? subject : `${subject}的${PLACE_WORD[ROLES[from]]}`;
  // As an object 你 has to become 你自己; other subjects are repeated as they are.
  const oneself = subject === '你' ? '你自己' : subject;
  const landing = to === 0 ? oneself : PLACE_WORD[ROLES[to]];
  if (from === to) return flying + STAYS[type];
  switch (type) {
    case '禄':
      return from === 0 ? `${subject}把心力放在${landing}上` : `${flying}往${landing}去`;
    case '权':
      return `${flying}要抓${landing}`;
    case '科':
      return `${flying}在${landing}上讲究、讲分寸`;
    case '忌':
      // People are "not let go of", matters are "got stuck on": role 2 gives 放不下另一半, role 9 gives
      // 卡在房子家业上.
      return IS_PERSON[roleName(to)] ? `${flying}放不下${landing}` : `${flying}卡在${landing}上`;
  }
}

const STAYS = {
  禄: '自己就转得动，不用外求',
  权: '自己更有主见、自己扛',
  科: '自己小心、想得细',
  忌: '自己想放手、往外推，提桶跑路',
} satisfies Record<Hua, string>;
