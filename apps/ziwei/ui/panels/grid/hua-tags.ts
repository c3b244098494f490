/*
 * Turns a layer's transformations into the tags of one palace cell. Both functions get their
 * transformations from lineSrcOf, let landed find the palace of each star and keep those at home
 * in the given branch. One does so for a single layer, the other for the year and each finer layer
 * that is chosen.
 */
import { ZHI } from '../../../core/ganzhi.ts';
import { landed } from '../../../core/sihua.ts';
import type { Branch, Chart, Hua, LayerKey } from '../../../core/types.ts';
import { LV_NAME, LV_TAG } from '../../shared/layer-names.ts';
import type { XianContext } from '../../shared/state.ts';
import { lineSrcOf } from '../lines/lines.ts';

/** What the layers bring to the stars of a palace, as marks in its cell. */

export interface HuaTag {
  type: Hua;
  text: string;
  title: string;
}

/** Of the layer shown. */
export function lineTagsOf(chart: Chart, ctx: XianContext, lnSrc: LayerKey, branch: Branch): HuaTag[] {
  // For a layer that isn't chosen lv comes back as the year, so the wording follows lv and not
  // lnSrc.
  const { lv, sihua } = lineSrcOf(chart, ctx, lnSrc);
  return landed(chart, sihua)
    .filter(({ home }) => home.branch === branch)
    .map(({ type, star }) => ({
      type,
      text: LV_TAG[lv] + type,
      title: `${LV_NAME[lv]}${type} · ${star}（${ZHI[branch]}宫）`,
    }));
}

const YEAR_AND_FINER = [
  ['ln', '年'],
  ['ly', '月'],
  ['lr', '日'],
  ['ls', '时'],
] as const;

/**
 * Without the filter, an unchosen month would show the year's transformations again under 月.
 */
export const layerTagsOf = (chart: Chart, ctx: XianContext, branch: Branch): HuaTag[] =>
  YEAR_AND_FINER.filter(([key]) => ctx[key]).flatMap(([key, word]) => {
    const { src, sihua } = lineSrcOf(chart, ctx, key);
    const own = branch === src ? '（自化）' : '';
    return landed(chart, sihua)
      .filter(({ home }) => home.branch === branch)
      .map(({ type, star, home }) => ({
        type,
        text: word + type,
        title: `${LV_NAME[key]}化${type} ${star}，落${home.name}${own}`,
      }));
  });
