import { indexOfPalace, opposite, PALACES, relative } from '../../core/palaces.ts';
import { sihuaOf } from '../../core/sihua.ts';
import type {
  Branch,
  Chart,
  Hua,
  LayerKey,
  LayerOption,
  Palace,
  PalaceName,
  SihuaEntry,
} from '../../core/types.ts';
import { layerMingBranch } from '../zhuan/layers.ts';
import { relOf } from '../zhuan/roles.ts';

/** 立太极 by palace name: which natal palace holds a role under a base or in a layer of time. */

export type MaybeChart = Chart | null | undefined;

export const ROLE_FULL = PALACES;

export interface PalaceAlias {
  base: PalaceName;
  rel: PalaceName;
  label: string;
  w: number;
}

export interface PivotPalace {
  name: PalaceName;
  branch: Branch;
  ganzhi: string;
  label: string;
  base: PalaceName;
  role: PalaceName;
  palace: Palace;
  layer: LayerKey;
}

/** Kin come first among the names of a palace. */
const ALIAS_W = {
  命宫: 2,
  兄弟: 4,
  夫妻: 5,
  子女: 4,
  财帛: 2,
  疾厄: 1,
  迁移: 0,
  交友: 3,
  官禄: 3,
  田宅: 1,
  福德: 1,
  父母: 5,
} satisfies Record<PalaceName, number>;

/** What a palace is called under every other base, the most telling names first. */
export function aliasesOf(palaceName: string): PalaceAlias[] {
  const index = indexOfPalace(palaceName);
  if (index === null) return [];
  return ROLE_FULL.flatMap((base, b) => {
    const rel = ROLE_FULL[relative(index, -b)];
    if (base === palaceName) return [];
    // Under the life palace it only keeps its own name.
    const w = ALIAS_W[base] + ALIAS_W[rel] - (rel === palaceName ? 8 : 0);
    return [{ base, rel, label: `${base}之${rel.replace('宫', '')}`, w }];
  }).sort((a, b) => b.w - a.w);
}

/** The natal palace that holds the role once the layer's life palace is known. */
export function palaceOfLayer(chart: MaybeChart, roleName: string, opt: LayerOption = {}): Palace | null {
  const role = indexOfPalace(roleName);
  if (!chart?.palaces || role === null) return null;
  const life = layerMingBranch(chart, opt.layer ?? 'ben', opt);
  return chart.palaces[relative(chart.mingBranch, -life, role)];
}

export function pivotPal(
  chart: MaybeChart,
  baseName: PalaceName,
  roleName: PalaceName,
  opt: LayerOption = {},
): PivotPalace | null {
  const base = palaceOfLayer(chart, baseName, opt);
  const from = indexOfPalace(baseName);
  const role = indexOfPalace(roleName);
  if (!chart || !base || from === null || role === null) return null;
  const palace = chart.palaces[relative(base.index, role)];
  return {
    name: palace.name,
    branch: palace.branch,
    ganzhi: palace.ganzhi,
    label: relOf(from, from + role),
    base: baseName,
    role: roleName,
    palace,
    layer: opt.layer ?? 'ben',
  };
}

/** Only when the natal palace found is known by that name, so a palace taken as its own base is none. */
export function pivotChecked(
  chart: MaybeChart,
  baseName: PalaceName,
  roleName: PalaceName,
  opt: LayerOption = {},
): PivotPalace | null {
  const pivot = pivotPal(chart, baseName, roleName, opt);
  if (pivot?.layer !== 'ben') return pivot;
  const isKnown = aliasesOf(pivot.name).some(({ base, rel }) => base === baseName && rel === roleName);
  return isKnown ? pivot : null;
}

/** The transformations that one palace's stem sends into another, by the standard table whatever the chart chose. */
export const huaInto = (from: Palace, to: Palace): SihuaEntry[] =>
  sihuaOf(from.gan).filter(({ star }) => to.stars.some(({ name }) => name === star));

/** 忌 counts before the others when a palace transforms several of its own stars. */
export const selfHuaAt = (palace: Palace): SihuaEntry | undefined => huaInto(palace, palace).at(-1);

/** The palaces that transform a star of their own, by their role in the layer. */
export function selfHuaOf(
  chart: MaybeChart,
  opt?: LayerOption,
): Partial<Record<PalaceName, { type: Hua; star: string }>> {
  return Object.fromEntries(
    ROLE_FULL.flatMap((role) => {
      const palace = palaceOfLayer(chart, role, opt);
      const own = palace && selfHuaAt(palace);
      return own ? [[role, own]] : [];
    }),
  );
}

export function oppositeOf(palaceName: string): PalaceName | '' {
  const index = indexOfPalace(palaceName);
  return index === null ? '' : ROLE_FULL[opposite(index)];
}

/** 对待位: who the palace faces, two places on. */
export const TREAT_OF = Object.fromEntries(
  ROLE_FULL.map((name, i) => [name, ROLE_FULL[relative(i, 2)]]),
) as Record<PalaceName, PalaceName>;

export const TREAT_WHO: Readonly<Record<string, string>> = {
  父母: '母亲',
  兄弟: '你的孩子',
  夫妻: '你',
  子女: '你',
  交友: '你的家业',
};
