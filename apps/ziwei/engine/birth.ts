import type { BirthInput, Chart, SolarDate } from '../types.ts';
import { lunarToSolar, solarToLunar } from './lunar.ts';
import type { BirthOptions, LunarDayOptions, PersonOptions, Undated } from './natal.ts';

/** From a birth date to its chart, by the page's way of building one. */
export const entryPoints = <Input extends BirthInput>(
  build: (birth: BirthOptions) => Undated<Chart<Input>>,
) => ({
  chartFromSolar(birth: SolarDate & PersonOptions): Chart<Input> {
    const { y, m, d } = birth;
    const solar = { y, m, d };
    const lunar = solarToLunar(y, m, d);
    return Object.assign(build({ ...personOf(birth), ...lunar, solar }), { solar, lunar });
  },

  chartFromLunar(birth: LunarDayOptions & PersonOptions): Chart<Input> {
    const year = birth.lunarYear ?? birth.year;
    const month = birth.lunarMonth ?? birth.month;
    const day = birth.lunarDay ?? birth.day;
    const lunar = { year, month, day, leap: Boolean(birth.leap) };
    const solar = lunarToSolar(year, month, day, lunar.leap);
    if (!solar) throw new Error('该农历日期不存在，请检查年份与闰月');
    return Object.assign(build({ ...personOf(birth), ...lunar, solar }), { solar, lunar });
  },
});

// Only the person's own fields: a caller's record may hold another date beside the one it is read by.
const personOf = ({ hourZhi, gender, name, settings, subHour, hh, mm, twin }: PersonOptions) => ({
  hourZhi,
  gender,
  name,
  settings,
  subHour,
  hh,
  mm,
  twin,
});
