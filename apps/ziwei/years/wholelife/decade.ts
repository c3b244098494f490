/** What a decade does to one of its years: only where a formula says so. */

import type { Hua, Role } from '../../core/types.ts';
import { flyTo } from '../../formula/base.ts';
import { type FormulaBase, ZWFORM } from '../../formula/index.ts';
import { formulaOf } from './formulas.ts';
import { actsOf, arrivalOf, flown, type Landing } from './landings.ts';
import { plainOf } from './sentences.ts';
import type { ThemeView } from './types.ts';
import { baseName, relUnder } from './views.ts';

const { ROLE_FULL, LV_NAME, roleAt } = ZWFORM;

const ROLE_WHO = {
  命: '自己',
  兄: '兄弟同辈',
  夫: '另一半',
  子: '孩子与桃花',
  财: '钱',
  疾: '身体',
  迁: '出外',
  奴: '朋友同事',
  官: '工作',
  田: '家与不动产',
  福: '心情福气',
  父: '父母长辈',
} satisfies Record<Role, string>;

/** A palace as itself, without another base. */
export const roleView = (role: Role): ThemeView => ({
  base: '命',
  rel: role,
  say: role,
  role,
  who: ROLE_WHO[role],
  label: baseName(role),
  pal: ROLE_FULL[role],
});

/**
 * Flies from the decade's palace of the view's role and names the landing by the year's life
 * palace. 禄 and 科 give at most one landing, 权 and 忌 at most two. A flight that stays in its own
 * palace gives none.
 */
export function decadeLandings(B: FormulaBase, view: ThemeView, type: Hua): Landing[] {
  const { 流: life } = B.anchor;
  const flight = life === null ? null : flyTo(B, '大', view.role, type);
  if (life === null || !flight || flight.self) return [];
  return actsOf(type).flatMap((act) => {
    const toRole = roleAt(life, act === '入' ? flight.to : flight.chongBranch);
    // `formulaOf` falls back on formulas for other layers when none fits exactly. The filter
    // removes those, so only formulas stated from 大 to 流 can carry a decade line.
    const formula = formulaOf(view.role, type, act, toRole, '大', '流')
      ?.filter(({ fl, tl }) => fl === '大' && tl === '流')
      .map(({ n, x, w, sub }) => ({ n, x, w, sub }));
    if (!formula?.length) return [];
    const line: Landing['line'] = {
      ...flown(B, view, flight),
      src: `大限${view.label}（${view.pal}）`,
      act,
      fromLayer: '大',
      toLayer: '流',
      toRole,
      toName: LV_NAME.流 + ROLE_FULL[toRole],
      toRel: relUnder(toRole, '命'),
      bridge: `大限${type === '权' && act === '冲' ? '压' : act}流年`,
      plain: `十年压到今年：${plainOf(view, arrivalOf(type, act), toRole)}`,
      formula,
      key: `大${view.label}${type}${act}${toRole}`,
    };
    // The seat is where the star sits, for 冲 as well: a star in 子 that strikes 午 has its months
    // counted from 子, while `toRole` names the struck place.
    return [{ source: view.role, seat: flight.to, line }];
  });
}
