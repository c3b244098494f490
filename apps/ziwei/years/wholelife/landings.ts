/** Follows a palace's transformations to every place that they touch, and says what they do there. */

import { GAN, ZHI } from '../../core/ganzhi.ts';
import { perChart } from '../../core/memory.ts';
import type { Branch, Chart, Hua, Role } from '../../core/types.ts';
import { SELF_SAY } from '../../flights/palhua/palace-texts.ts';
import { flyTo, base as formulaBase } from '../../formula/base.ts';
import { type FormulaBase, type FormulaFlight, type Layer, ZWFORM } from '../../formula/index.ts';
import { type FormulaIndexEntry, formulaOf } from './formulas.ts';
import { type Arrival, plainOf, subjectOf } from './sentences.ts';
import { THEMES, type ThemeDef } from './themes.ts';
import type { LineFormula, ThemeView, WholeLifeLine } from './types.ts';
import { relUnder, viewOf } from './views.ts';

const { ROLE_FULL, LV_NAME, TYPES, roleAt } = ZWFORM;

/** What is true of a landing in every year that has it. */
export interface Landing {
  /** The role whose stem transforms, and where the star sits: they say when the landing comes due. */
  readonly source: Role;
  readonly seat: Branch;
  readonly line: Omit<WholeLifeLine, 'months'>;
}

/** 禄 and 科 only enter; 权 and 忌 also act on the place opposite. */
export const actsOf = (type: Hua): ('入' | '冲')[] =>
  type === '权' || type === '忌' ? ['入', '冲'] : ['入'];

export function arrivalOf(type: Hua, act: '入' | '冲'): Arrival {
  if (act === '入') return `${type}入`;
  return type === '权' ? '权冲' : '忌冲';
}

/** What all landings of one flight share. */
export const flown = (B: FormulaBase, view: ThemeView, { from, type, star }: FormulaFlight) => ({
  gan: GAN[B.ganOf[from]] + ZHI[from],
  type,
  star,
  viewLabel: view.label,
  base: view.base,
  rel: view.rel,
  who: view.who,
});

/** Trouble that strikes comes first, what runs off by itself last. */
function rankOf({ line: { type, act } }: Landing): number {
  if (act === '自化') return 6;
  if (act === '冲') return type === '忌' ? 0 : 1;
  return { 禄: 2, 权: 3, 忌: 4, 科: 5 }[type];
}

export const byWeight = (a: Landing, b: Landing): number => rankOf(a) - rankOf(b);
const natalFirst = (a: Landing, b: Landing): number =>
  byWeight(a, b) || Number(b.line.toLayer === '本') - Number(a.line.toLayer === '本');

const withCategory = ({ n, x, w, sub, cat }: FormulaIndexEntry): LineFormula => ({ n, x, w, sub, cat });

function landingsOf(B: FormulaBase, view: ThemeView, type: Hua): Landing[] {
  const flight = flyTo(B, '流', view.role, type);
  if (!flight) return [];
  const src = `流年${view.label}（${view.pal}）`;
  const shared = { ...flown(B, view, flight), src };
  const origin = { source: view.role, seat: flight.to };
  if (flight.self) {
    const line: Landing['line'] = {
      ...shared,
      act: '自化',
      toLayer: '流',
      toRole: view.role,
      toName: src,
      toRel: relUnder(view.role, view.base),
      plain: `${subjectOf(view)}：${SELF_SAY[ROLE_FULL[view.role]]}`,
      formula: null,
      key: `自化${view.label}${type}`,
    };
    return [{ ...origin, line }];
  }
  const onto = (toLayer: Layer, act: '入' | '冲'): Landing[] => {
    const anchor = B.anchor[toLayer];
    if (anchor === null) return [];
    const toRole = roleAt(anchor, act === '入' ? flight.to : flight.chongBranch);
    const found = formulaOf(view.role, type, act, toRole, '流', toLayer, view.rel);
    const line: Landing['line'] = {
      ...shared,
      act,
      toLayer,
      toRole,
      toName: LV_NAME[toLayer] + ROLE_FULL[toRole],
      toRel: relUnder(toRole, view.base),
      plain: plainOf(view, arrivalOf(type, act), toRole),
      formula: found?.map(withCategory) ?? null,
      key: `流${view.label}${type}${act}${toLayer}${toRole}`,
    };
    return [{ ...origin, line }];
  };
  const layers: Layer[] = ['本', '流'];
  return layers.flatMap((layer) => actsOf(type).flatMap((act) => onto(layer, act)));
}

export interface ThemeLandings {
  readonly theme: ThemeDef;
  readonly views: readonly ThemeView[];
  readonly landings: readonly Landing[];
}

const viewsOf = perChart((chart: Chart) =>
  THEMES.map((theme) => ({ theme, views: theme.views.flatMap((def) => viewOf(chart, def) ?? []) })),
);

/** Every twelfth year has the same life palace, and with it the same landings. */
export const themesOfBranch = perChart((chart: Chart, life: Branch): readonly ThemeLandings[] => {
  const B = formulaBase(chart, { liunianBranch: life });
  return viewsOf(chart).map(({ theme, views }) => ({
    theme,
    views,
    landings: views.flatMap((view) => TYPES.flatMap((type) => landingsOf(B, view, type))).sort(natalFirst),
  }));
});
