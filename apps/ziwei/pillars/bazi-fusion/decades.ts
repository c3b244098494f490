import { branchOf, GAN, stemOf, ZHI } from '../../core/ganzhi.ts';
import { termAfter, termBefore } from '../../core/solar-months.ts';
import { tenGodOf } from '../../core/wuxing.ts';
import { hiddenGods } from './ten-gods.ts';
import type { BaziChart, CastPillars, Dayun, DayunStep } from './types.ts';

/** Twelve decades, counted from the month pillar; three days to the next or last term make a year. */
export function dayunList({
  dayMaster,
  pillars: [year, month],
  male,
  _jd: { birth },
}: Pick<CastPillars, 'dayMaster' | 'pillars' | 'male' | '_jd'>): Dayun {
  const forward = (year.gan % 2 === 0) === male;
  const days = forward ? termAfter(birth) - birth : birth - termBefore(birth);
  const startAge = Math.floor(days / 3);

  const list = Array.from({ length: 12 }, (_, i): DayunStep => {
    const offset = forward ? i + 1 : -i - 1;
    const gan = stemOf(month.gan + offset);
    const zhi = branchOf(month.zhi + offset);
    const age = startAge + 10 * i;
    return {
      index: i + 1,
      ganzhi: GAN[gan] + ZHI[zhi],
      gan,
      zhi,
      age,
      ageTo: age + 9,
      gods: {
        gan: tenGodOf(dayMaster.gan, gan),
        zhi: hiddenGods(dayMaster.gan, zhi).map(({ god }) => god),
      },
    };
  });
  return {
    forward,
    startAge,
    startMonth: Math.floor(((days % 3) / 3) * 12),
    list,
    daysToJie: Math.round(days * 10) / 10,
  };
}

/** Past the last decade it goes on; before the first there is none. */
export function dayunAt({ dayun: { startAge, list } }: Pick<BaziChart, 'dayun'>, age: number) {
  if (age < startAge) return null;
  return list[Math.floor((age - startAge) / 10)] ?? list.at(-1) ?? null;
}
