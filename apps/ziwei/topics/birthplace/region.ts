/** Where somebody was born, as an element beside their own. */

import { ZW } from '../../chart/engine/index.ts';
import type { Chart, Element } from '../../core/types.ts';
import { GAN_WX, relationOf, WX } from '../../core/wuxing.ts';
import { ZWB } from '../../pillars/bazi/index.ts';
import { PROV_WX, provinceIn } from './provinces.ts';
import { NOTE, RELATIONS, topicSay } from './texts.ts';

export interface Birthplace {
  q?: string | undefined;
  /** The city chosen for true solar time. */
  city?: string | undefined;
  /** Its degrees east. */
  lon?: number | null | undefined;
}

export interface RegionNote {
  name: string;
  wx: Element;
  rel: string;
  txt: string;
  note: string;
}

/** 出生, not merely a place that somebody asks about moving to. */
const BORN_THERE = /出生|生在|生于|老家|籍贯/;

const BANDS: readonly [until: number, province: string][] = [
  [104, '四川'],
  [110, '陕西'],
  [116, '湖北'],
  [121, '江苏'],
  [135, '上海'],
];
const WEST_END = 73;

/** The province for coordinates typed by hand, as near as a longitude tells; they may lie outside China. */
function provinceAt(chart: Chart, lon: number): string | null {
  const { tz, lat } = chart.tst ?? { tz: 8, lat: 30 };
  const isInChina = tz === 8 && lat > 18 && lat < 54 && lon >= WEST_END;
  return (isInChina && BANDS.find(([until]) => lon < until)?.[1]) || null;
}

function provinceOf(chart: Chart, { q = '', city, lon }: Birthplace): string | null {
  if (city) return provinceIn(ZW.findCity(city)?.p ?? city);
  if (lon != null) return provinceAt(chart, lon);
  return BORN_THERE.test(q) ? provinceIn(q) : null;
}

export function regionNote(chart: Chart, topic: string, birthplace: Birthplace): RegionNote | null {
  const name = provinceOf(chart, birthplace);
  const region = name && PROV_WX.get(name);
  if (!region) return null;
  const { gan, ganName } = ZWB.fromChart(chart).pillars[2];
  const own = GAN_WX[gan];
  const day = WX[own];
  const { rel, pair, say } = RELATIONS[relationOf(own, WX.indexOf(region) as typeof own)];
  const forTopic = topicSay(topic, rel, region, day);
  const txt = `出生地${name}属${region}，日主${ganName}（${day}）：${pair(region, day)}，${say}。`;
  return { name, wx: region, rel, txt: txt + (forTopic && `${forTopic}。`), note: NOTE };
}
