/*
 * Builds the year records once, when the module loads, and publishes them as one flat list. Each
 * record crosses a year with a day stem: the gods of the year's stem and main hidden stem choose
 * the texts and the tone, and `formulasOf` adds the bonds. Nothing of a particular chart enters.
 */
import { GAN, stemOf } from '../../../core/ganzhi.ts';
import type { Stem } from '../../../core/types.ts';
import { GAN_WX, type TenGod, tenGodOf, WX } from '../../../core/wuxing.ts';
import { publish } from '../../../fxvoice/publish.ts';
import { liunian } from '../../bazi-fusion/pillars.ts';
import { CANG } from '../../bazi-fusion/ten-gods.ts';
import { THEME_KEYS, type YearEvents, type YearRuleRecord, type YearTone } from '../types.ts';
import { formulasOf } from './formulas.ts';
import { ALWAYS, CAVEATS, GODS, SILENT } from './texts.ts';

const FIRST_YEAR = 2024;
/**
 * Both ends are included, so twelve years by ten stems make 120 records.
 */
const LAST_YEAR = 2035;

/** How a god sits with any day master; whether a chart can carry it, only the whole chart tells. */
const EASE: Readonly<Record<TenGod, -1 | 0 | 1>> = {
  比肩: 0,
  劫财: -1,
  食神: 1,
  伤官: -1,
  偏财: 0,
  正财: 1,
  七杀: -1,
  正官: 1,
  偏印: 0,
  正印: 1,
};

/**
 * The two eases add up to between −2 and 2. 正官 with 比肩 gives 1, good with conditions; 食神 with 七杀
 * gives 0, mixed, just as two neutral gods do.
 */
function toneOf(ganGod: TenGod, zhiGod: TenGod): YearTone {
  const ease = EASE[ganGod] + EASE[zhiGod];
  if (ease === 0) return 'mixed';
  if (ease > 0) return ease > 1 ? 'good' : 'good-conditional';
  return ease < -1 ? 'bad' : 'bad-conditional';
}

const verdictOf = (ganGod: TenGod, zhiGod: TenGod): string =>
  ganGod === zhiGod
    ? `${GODS[ganGod].lead}；整年都是这个调子。`
    : `${GODS[ganGod].lead}；另外，${GODS[zhiGod].beside}。`;

/**
 * The stem's clause goes before the branch's. A theme that neither god mentions stays without a
 * key, unless it is in `ALWAYS`.
 */
function eventsOf(ganGod: TenGod, zhiGod: TenGod): YearEvents {
  const events: YearEvents = {};
  for (const theme of THEME_KEYS) {
    // The set drops the repeat when both gods are the same, so the clause is not said twice.
    const said = new Set([GODS[ganGod].events[theme], GODS[zhiGod].events[theme]]);
    const text = [...said].filter((clause) => clause !== undefined).join('；');
    // 比肩 with 劫财 has nothing on 健康, so that theme gets the silent text, while 学业 is left out.
    if (text) events[theme] = text;
    else if (ALWAYS.includes(theme)) events[theme] = SILENT;
  }
  return events;
}

/**
 * For 2024, 甲辰, and day stem 甲, the stem gives 比肩 and 戊, the main stem of 辰, gives 偏财: 0 + 0, a
 * mixed year.
 */
function recordOf(year: number, dayGan: Stem): YearRuleRecord {
  const { ganzhi, gan, zhi } = liunian(year);
  const ganGod = tenGodOf(dayGan, gan);
  const zhiGod = tenGodOf(dayGan, CANG[zhi][0]);
  return {
    id: `${year}-stem-${dayGan}`,
    year,
    ganzhi,
    dayMaster: GAN[dayGan] + WX[GAN_WX[dayGan]],
    dayGan: GAN[dayGan],
    ganGod,
    zhiGod,
    verdict: verdictOf(ganGod, zhiGod),
    tone: toneOf(ganGod, zhiGod),
    formulas: formulasOf(dayGan, gan, zhi),
    events: eventsOf(ganGod, zhiGod),
    caveats: CAVEATS,
    cClass: [],
    quality: '',
  };
}

/** The years around the present, each for every day master. */
export const ZWLIUNIAN_DATA: readonly YearRuleRecord[] = publish(
  'ZWLIUNIAN_DATA',
  Array.from({ length: LAST_YEAR - FIRST_YEAR + 1 }, (_, i) => FIRST_YEAR + i).flatMap((year) =>
    GAN.map((_, dayGan) => recordOf(year, stemOf(dayGan))),
  ),
);
