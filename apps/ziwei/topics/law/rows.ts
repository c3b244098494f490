/*
 * Flattens a law record into rows of one shape, so that a panel can draw the birth layer and the
 * passing ones alike. The rows follow `LAYER_KEYS` from birth to hour, and a layer that is null in
 * the record gets no row. Fields that a layer does not carry become ''. Palace names are looked up
 * on the chart passed in, so it has to be the chart that the record was made from.
 */
import { palaceAt } from '../../core/palaces.ts';
import type { Branch, Chart, PalaceName, Stem } from '../../core/types.ts';
import { canAffect, LAYER_KEYS, type LawKey } from './layers.ts';
import type { LawItem, LawLayer, LawRecord } from './record.ts';
import { LAYER_EN, LAYER_LABEL, LAYER_TAG } from './texts.ts';

/** One layer of the law as the panels show it. */
export interface LayerRow {
  key: LawKey;
  tag: string;
  label: string;
  enLabel: string;
  title: string;
  note: string;
  /**
   * Filled for the month and day layers; the others carry no such field and get ''.
   */
  ganzhi: string;
  gan: Stem;
  branch: Branch | null;
  palace: PalaceName | '';
  items: LawItem[];
  ji: Branch | null;
  jiRole: PalaceName | '';
  vsSelf: LawLayer['vsSelf'];
  vs: LawLayer['vs'];
  /** The layers it may act on. */
  affects: LawKey[];
  /** 太阳化禄→夫妻 … */
  text: string;
}

export function layerRowsOf(chart: Chart | null | undefined, law: LawRecord | null | undefined): LayerRow[] {
  if (!chart || !law) return [];
  return LAYER_KEYS.flatMap((key) => {
    const layer = law[key];
    if (!layer) return [];
    const { title, note, gan, items, ji, vsSelf, vs } = layer;
    const branch = law.anchors[key];
    return {
      key,
      tag: LAYER_TAG[key],
      label: LAYER_LABEL[key],
      enLabel: LAYER_EN[key],
      title,
      note,
      ganzhi: 'ganzhi' in layer ? layer.ganzhi : '',
      gan,
      branch,
      palace: branch === null ? '' : palaceAt(chart, branch).name,
      items: [...items],
      ji,
      jiRole: 'jiRole' in layer ? layer.jiRole : '',
      vsSelf,
      vs: { ...vs },
      affects: LAYER_KEYS.filter((dst) => canAffect(key, dst)),
      text: items.map(({ star, type, pal }) => `${star}化${type}→${pal}`).join(' '),
    };
  });
}
