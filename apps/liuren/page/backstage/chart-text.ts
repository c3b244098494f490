/** A cast as plain text for the clipboard. */
import { layersAt } from '../../casting/layers.ts';
import { GONGS, ORDER } from '../../casting/palaces.ts';
import { ZHU_QIN } from '../../techniques/tables.ts';
import type { LrChart, Palace } from '../../types.ts';
import { MODES } from '../shared/modes.ts';

/**
 * The marks add up: a palace that is both day and self palace carries both arrows, and one without
 * a role ends after its layers.
 */
function palaceLine(chart: LrChart, i: Palace): string {
  const marks = [
    i === chart.ri && '←日',
    i === chart.shen && '←身',
    chart.yongIdx.includes(i) && '←用神',
  ].filter(Boolean);
  const { gong, star, god, god2, zhi, wang, qin } = layersAt(chart, i);
  const layers = `〔${gong.n}〕 ${star.n} / ${god.n}（日神${god2.n}）/ ${zhi}（${wang}）/ ${qin}`;
  return [layers, ...marks].join('　');
}

export function chartText(chart: LrChart): string {
  const { cfg, ri, shen, cat, yongIdx, selfQin, gods } = chart;
  // An empty question stays an empty string, so no empty brackets follow the category.
  const asked = cfg.question && `（${cfg.question}）`;
  // Nothing is filtered here, unlike in askText, so the two empty strings survive as blank lines
  // around the six palaces. The list ends with one judgement for each palace in yongIdx, and with
  // none if that is empty.
  return [
    '【小六壬排盘 · Tovan体系】',
    `起课：${MODES[cfg.mode].name}　${cfg.timeLabel}`,
    `所占：${cfg.cat || '未选（按其他事项总断）'}${asked}`,
    `起法：${chart.startNote}`,
    `日宫：${GONGS[ri].n}　身宫：${GONGS[shen].n}　用神：${cat.y.join('、')}`,
    '',
    ...ORDER.map((i) => palaceLine(chart, i)),
    '',
    `身宫断：${GONGS[shen].jue}　${GONGS[shen].yi}`,
    `身宫六神：${gods[shen].n}——${gods[shen].xiang}`,
    `自身六亲主事：${selfQin}——${ZHU_QIN[selfQin]}`,
    ...yongIdx.map((i) => `用神落${GONGS[i].n}：${cat.duan[i]}`),
  ].join('\n');
}
