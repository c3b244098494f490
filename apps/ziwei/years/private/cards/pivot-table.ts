/** The twelve palaces counted anew from one of them. */

import { twelve } from '../../../core/ganzhi.ts';
import { layersOf } from '../../../core/layers.ts';
import { PALACES, palaceAt, roleOn } from '../../../core/palaces.ts';
import { landings } from '../../../core/sihua.ts';
import type {
  Branch,
  Chart,
  LayerKey,
  LayerOption,
  PalaceName,
  SihuaEntry,
  Stem,
} from '../../../core/types.ts';
import { layerWordOf } from '../../../flights/zhuan/layers.ts';

export interface PivotRow {
  role: PalaceName;
  /** What the palace is called in the natal chart, and in the layer. */
  oldName: PalaceName;
  layerRole: PalaceName;
  branch: Branch;
  gan: Stem;
  ganzhi: string;
  stars: string[];
  /**
   * toNew joins the natal name of the palace reached with its relation to the pivot.
   */
  hua: (SihuaEntry & { toNew: string })[];
}

export interface PivotTable {
  pivot: PalaceName;
  /**
   * The branch on which the pivot sits, which becomes the new 命宫.
   */
  base: Branch;
  layer: LayerKey;
  layerName: string;
  rows: PivotRow[];
}

/** 父 for 父母; 交友 is told by the friend. */
const shortName = (name: PalaceName): string => (name === '交友' ? '友' : name.charAt(0));

/**
 * roleOn is used in both directions here: from a starting branch it turns a palace index into a
 * branch, and a branch back into a palace index. The layer's 命宫 leads to the pivot's branch, and
 * from there the twelve are counted again.
 */
export function pivotTable(
  chart: Chart | null | undefined,
  name: string,
  option: LayerOption = {},
): PivotTable | null {
  // Matches the name exactly, so an unknown name ends in null and pivot is a true PalaceName from
  // here on.
  const pivot = PALACES.find((one) => one === name);
  if (!chart || !pivot) return null;
  const { layer = 'ben' } = option;
  // A layer for which layersOf gives no branch is counted from the natal 命宫.
  const life = layersOf(chart, option)[layer] ?? chart.mingBranch;
  const base = roleOn(life, PALACES.indexOf(pivot));
  const newName = (branch: Branch): PalaceName => PALACES[roleOn(base, branch)];
  const rows = twelve((index) => {
    const palace = palaceAt(chart, roleOn(base, index));
    const { branch, gan, ganzhi, stars } = palace;
    return {
      role: PALACES[index],
      oldName: palace.name,
      layerRole: PALACES[roleOn(life, branch)],
      branch,
      gan,
      ganzhi,
      stars: stars.map((star) => star.name),
      hua: landings(chart, palace, 'standard').flatMap(({ type, star, home }) => {
        // A landing without a home palace is dropped, so hua can be shorter than the list of
        // landings.
        if (!home) return [];
        const role = newName(home.branch);
        // With 夫妻 as pivot, a star landing in the new 父母 reads 夫妻之父, one in the new 交友 reads 夫妻之友,
        // and one in the new 命宫 reads 自己.
        const relation = role === '命宫' ? '自己' : `${pivot}之${shortName(role)}`;
        return [{ type, star, toNew: `${home.name}（${relation}）` }];
      }),
    };
  });
  return { pivot, base, layer, layerName: layerWordOf(layer) || '本命', rows: [...rows] };
}
