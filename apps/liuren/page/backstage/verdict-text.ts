/** The verdict of one palace as plain text for the clipboard. */

import { catName, useGods } from '../../casting/categories.ts';
import { GONGS } from '../../casting/palaces.ts';
import { SIT } from '../../questions/situations.ts';
import { VERDICT } from '../../questions/verdicts.ts';
import type { LrChart, Palace } from '../../types.ts';

/**
 * Strings only, since templates cannot go to the clipboard. The lines on situation, verdict and
 * palace numbers follow `i`; those on the body and day palaces come from the chart. An empty
 * question yields an empty string, so its brackets disappear as well.
 */
export function verdictText(chart: LrChart, i: Palace): string {
  const { cfg, catLabel, cat, startNote, selfQin, shen, ri } = chart;
  const sit = SIT[i];
  return [
    '【小六壬 · 所问即断】',
    `所占：${catLabel}${cfg.question && `（${cfg.question}）`}`,
    `起法：${startNote}`,
    `本课情况：用神 ${useGods(catLabel)} 落 ${GONGS[i].n}，属「${sit.n}」（${sit.tone} / ${sit.pace}）`,
    `结论：${VERDICT[catName(catLabel)][i]}`,
    `资料断语：${cat.duan[i]}`,
    `行动取向：${sit.act}`,
    `自身六亲主事：${selfQin}　身宫：${GONGS[shen].n}　日宫：${GONGS[ri].n}`,
    `宫数：${GONGS[i].nums}`,
  ].join('\n');
}
