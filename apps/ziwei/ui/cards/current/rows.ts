/*
 * Turns the context of the view into lines of label, value and transformations, from the birth
 * chart down to the hour. Most transformations come from the context itself, those of day and hour
 * from the rows of the layers. Layers that aren't set drop out, except the decade, which leaves a
 * hint to choose one.
 */
import { ZW } from '../../../chart/engine/index.ts';
import { ZHI } from '../../../core/ganzhi.ts';
import type { LayerKey, SihuaEntry } from '../../../core/types.ts';
import type { LawKey } from '../../../topics/infer.ts';
import { jieLabelOf } from '../../shared/month-names.ts';
import type { View } from '../../shared/view.ts';

/** Which layers are in force, and what each of them sets off. */

export interface LayerLine {
  label: string;
  value: string;
  sihua: string;
}

const list = (sihua: readonly SihuaEntry[]): string =>
  sihua.map(({ star, type }) => `${star}化${type}`).join(' ');

export function currentLayers({ chart, ctx, layerRows }: View, lnSrc: LayerKey): LayerLine[] {
  const { dx, ln, xx, ly, lr, ls } = ctx;
  // A day and an hour have no transformations in the context; the law of the layers knows them.
  const byLaw = (key: LawKey): string => layerRows.find((row) => row.key === key)?.text ?? '';
  const line = (label: string, value: string, sihua = ''): LayerLine => ({ label, value, sihua });
  // The order here is the order shown. A layer that isn't there leaves false or null in its place.
  const lines = [
    lnSrc === 'ben' && line('本命', `${chart.yearGanzhi} · 生年四化`, list(chart.sihua)),
    dx
      ? line('大限', `${dx.range.join('–')} 岁 · ${dx.name} ${dx.ganzhi}`, list(dx.sihua))
      : line('大限', '未选（点下方岁数）'),
    line('流年', `${ln.year} ${ln.ganzhi} · 虚岁 ${ln.age}`, list(ln.sihua)),
    xx && line('小限', `${xx.age} 岁 · ${ZHI[xx.branch]}宫`),
    ly && line('流月', `${jieLabelOf(ly.month)} · ${ly.ganzhi}`, list(ly.sihua)),
    lr && line('流日', `${lr.day} 日 · ${ZHI[lr.branch]}宫`, byLaw('ri')),
    ls && line('流时', `${ZW.SHICHEN[ls.hourZhi].label} · ${ZHI[ls.branch]}宫`, byLaw('shi')),
  ];
  // Both comparisons are spelled out so that the compiler can narrow the result to LayerLine[];
  // filter(Boolean) wouldn't do that.
  return lines.filter((each) => each !== false && each !== null);
}
