/** What a decade and a year stir in a chart. */

import { ZHI } from '../../core/ganzhi.ts';
import { opposite } from '../../core/palaces.ts';
import type { Branch, Stem } from '../../core/types.ts';
import { dayunAt } from '../bazi-fusion/decades.ts';
import type { BaziChart, DayunStep, ZWBZ } from '../bazi-fusion/index.ts';
import { liunian } from '../bazi-fusion/pillars.ts';
import { godName } from '../bazi-fusion/ten-gods.ts';
import { ganheWith } from './bonds.ts';
import { line } from './line.ts';
import { pillarsOf, structureOf } from './structure.ts';
import type { RuleLine, RuleMoment } from './types.ts';

interface Layer {
  kind: '大运' | '流年';
  ganzhi: string;
  gan: Stem;
  zhi: Branch;
}

/**
 * The decade comes before the year, and callers keep that order in their output. A null layer
 * drops out, and `kind` follows the spread so that it has the last word.
 */
const layersOf = (decade: DayunStep | null, year: ReturnType<typeof ZWBZ.liunian> | null): Layer[] => [
  ...(decade ? [{ ...decade, kind: '大运' as const }] : []),
  ...(year ? [{ ...year, kind: '流年' as const }] : []),
];

/**
 * The loose comparison catches both null and undefined; year 0 would still be looked up.
 */
const yearOf = ({ year }: RuleMoment) => (year == null ? null : liunian(year));

const stirred = (ep: number, text: string) => line('应期', ep, '2.3', text);

const clash = (own: Branch, zhi: Branch) => `${ZHI[own]}逢${ZHI[zhi]}冲`;

/**
 * Tests one layer against the natal pillars. The tests are independent, so one layer can give
 * several lines, in the order day clash, month clash, stem bond, repeated year pillar.
 */
function stirredBy(chart: BaziChart, { kind, ganzhi, gan, zhi }: Layer): RuleLine[] {
  const [year, month, day] = chart.pillars;
  const label = kind + ganzhi;
  const lines: RuleLine[] = [];
  if (zhi === opposite(day.zhi)) {
    const text = `${label}冲日支（${clash(day.zhi, zhi)}）→ 自己、亲近的关系和住处容易有变动。`;
    lines.push(stirred(2, text));
  }
  if (zhi === opposite(month.zhi)) {
    const text = `${label}冲月支（${clash(month.zhi, zhi)}）→ 工作和家里的环境容易有变动。`;
    lines.push(stirred(2, text));
  }
  // With an unknown hour only three stems are offered for a bond, because `pillarsOf` leaves out
  // the missing pillar.
  const stems = pillarsOf(chart).map((pillar) => pillar.gan);
  const bonds = ganheWith(gan, stems);
  if (bonds.length > 0) {
    const text = `${label}天干与命局见合（${bonds.join('、')}）→ 人情和感情上的牵引会强一些。`;
    lines.push(stirred(4, text));
  }
  // Stem and branch must both match the year pillar, and only a decade is tested: a single year
  // with the same pair gives no line.
  if (kind === '大运' && ganzhi === year.ganzhi) {
    const text = `${label}与年柱${year.ganzhi}伏吟 → 这一段事情多，压力和选择都会多一些。`;
    lines.push(stirred(17, text));
  }
  return lines;
}

/**
 * Gives back the decade and year it used along with the lines, so a caller can show what the
 * reading rests on.
 */
export function timing(chart: BaziChart, moment: RuleMoment = {}) {
  const { age } = moment;
  // Without an age the first decade of the list stands in, or null when the list is empty. Age 0
  // is a real age and goes to `dayunAt`.
  const dayun = age == null ? (chart.dayun.list[0] ?? null) : dayunAt(chart, age);
  // This local hides the imported `liunian` inside the function; `yearOf` stands outside and still
  // calls the import.
  const liunian = yearOf(moment);
  const lines = layersOf(dayun, liunian).flatMap((layer) => stirredBy(chart, layer));
  const quiet = '所选的大运和流年没有引动命局：这一段比较平静，不论具体的事。';
  return { dayun, liunian, lines: lines.length > 0 ? lines : [stirred(1, quiet)] };
}

/** A weak day master meets wealth, or is cushioned by its patrons. */
export function weakMeetCai(chart: BaziChart, moment: RuleMoment = {}): RuleLine[] {
  const { weak, wealth, seals } = structureOf(chart);
  // Unlike `timing`, no decade is assumed when the age is missing, so the natal counts and a given
  // year decide alone.
  const dayun = moment.age == null ? null : dayunAt(chart, moment.age);
  // Only the stem of a layer is judged here, by its ten god towards the day stem; its branch plays
  // no part.
  const wealthy = layersOf(dayun, yearOf(moment))
    .filter(({ gan }) => ['正财', '偏财'].includes(godName(chart.dayMaster.gan, gan)))
    .map(({ kind, ganzhi }) => kind + ganzhi);

  // Two wealth gods in the chart are enough, and so is one wealth stem in the decade or year. With
  // one natal god and such a decade, the text says 见岁运 instead of a count.
  if (weak && (wealth >= 2 || wealthy.length > 0)) {
    const natal = wealth >= 2 ? `成势（×${wealth}）` : '见岁运';
    const stirred = wealthy.length > 0 ? `，且 ${wealthy.join('、')} 天干为财星` : '';
    return [
      line(
        '财运',
        17,
        '2.10',
        `身弱而财星${natal}${stirred}：用钱量力而行，帮过你的人也要常联系。只说倾向。`,
      ),
    ];
  }
  // Reached only when the wealth line did not apply, so at most one line comes back.
  if (seals >= 2) {
    return [line('家庭', 12, '2.10', `正印×${seals}：身边有人护着，遇到难处有个缓冲。只说倾向。`)];
  }
  return [];
}
