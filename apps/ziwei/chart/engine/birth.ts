import type { BirthInput, Branch, Chart, LunarDay, SolarDate, Stem } from '../../core/types.ts';
import { lunarToSolar, solarToLunar } from './lunar.ts';
import type { Cast, LunarDayOptions, Person, Undated } from './natal.ts';

/** The ways into the engine: from a lunar or a solar birth date to the chart. */

/** `solar` only tells that the solar date is known. */
type BuildOptions = LunarDayOptions & Person & { yearGan?: Stem; yearZhi?: Branch; solar?: SolarDate | null };

export const entryPoints = <Input extends BirthInput>(cast: Cast<Input>) => ({
  /** Checks no date and stores none: the two functions below do. */
  buildChart(birth: BuildOptions): Undated<Chart<Input>> {
    const date = { ...lunarDayOf(birth), yearGan: birth.yearGan, yearZhi: birth.yearZhi };
    return cast(birth, date, birth.solar ?? null);
  },

  chartFromSolar(birth: SolarDate & Person): Chart<Input> {
    const { y, m, d } = birth;
    const lunar = solarToLunar(y, m, d);
    return dated(cast, birth, lunar, { y, m, d });
  },

  chartFromLunar(birth: LunarDayOptions & Person): Chart<Input> {
    const lunar = lunarDayOf(birth);
    const solar = lunarToSolar(lunar.year, lunar.month, lunar.day, lunar.leap);
    if (!solar) throw new Error('该农历日期不存在，请检查年份与闰月');
    return dated(cast, birth, lunar, solar);
  },
});

const lunarDayOf = (birth: LunarDayOptions): LunarDay => ({
  year: birth.lunarYear ?? birth.year,
  month: birth.lunarMonth ?? birth.month,
  day: birth.lunarDay ?? birth.day,
  leap: Boolean(birth.leap),
});

const dated = <Input extends BirthInput>(
  cast: Cast<Input>,
  person: Person,
  lunar: LunarDay,
  solar: SolarDate,
): Chart<Input> => Object.assign(cast(person, lunar, solar), { solar, lunar });
