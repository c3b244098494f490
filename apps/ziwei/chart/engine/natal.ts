import { branchOf, monthStemOf, SHENGXIAO } from '../../core/ganzhi.ts';
import { entriesOf, transformedBy } from '../../core/sihua.ts';
import type {
  BirthInput,
  Branch,
  Chart,
  ChartInput,
  ChartSettings,
  Gender,
  LunarDay,
  SolarDate,
  Stem,
} from '../../core/types.ts';
import { bureauOf, JU_NAME } from './bureau.ts';
import { MING_ZHU, SHEN_ZHU } from './masters.ts';
import { palacesOf } from './palaces.ts';
import { markTransformed, placeStars } from './stars.ts';
import { pairText, yearBranch, yearStem } from './year.ts';

/** The natal chart of one birth. */

/** A lunar date, under its long names or its short ones. */
export type LunarDayOptions = (
  | { lunarYear: number; year?: number }
  | { lunarYear?: undefined; year: number }
) &
  ({ lunarMonth: number; month?: number } | { lunarMonth?: undefined; month: number }) &
  ({ lunarDay: number; day?: number } | { lunarDay?: undefined; day: number }) & { leap?: boolean };

export interface Person {
  hourZhi: Branch;
  gender: Gender;
  name?: string | undefined;
  settings?: ChartSettings | undefined;
  subHour?: 0 | 1 | boolean | undefined;
  hh?: number | null | undefined;
  mm?: number | null | undefined;
  twin?: string | undefined;
}

/** The lunar date that a chart is cast for. The year's stem and branch follow from the year when not given. */
export interface CastDate extends LunarDay {
  yearGan?: Stem | undefined;
  yearZhi?: Branch | undefined;
}

/** The entry points add the dates. */
export type Undated<C extends Chart<BirthInput>> = Omit<C, 'solar' | 'lunar'>;

/** A page's way of casting; 旬空 is placed only when the solar date is known. */
export type Cast<Input extends BirthInput> = (
  person: Person,
  date: CastDate,
  solar: SolarDate | null,
) => Undated<Chart<Input>>;

/** A second twin takes the next double-hour, on the same date. */
export const castChart: Cast<ChartInput> = (person, date, solar) => {
  const second = person.twin === 'second';
  const input: ChartInput = {
    name: person.name ?? '',
    gender: person.gender,
    hourZhi: second ? branchOf(person.hourZhi + 1) : person.hourZhi,
    subHour: person.subHour ? 1 : 0,
    hh: numberOrNull(person.hh),
    mm: numberOrNull(person.mm),
    hourZhiSrc: person.hourZhi,
    twin: second ? 'second' : '',
    lunarYear: date.year,
    lunarMonth: date.month,
    lunarDay: date.day,
    leap: date.leap,
  };
  return natalChart(input, date, solar, person.settings);
};

const numberOrNull = (value: number | null | undefined) => (value == null ? null : Number(value));

/** The pair page's rule: a second twin keeps the hour, and the palaces move back by one under the stars. */
export const castPairChart: Cast<BirthInput> = (person, date, solar) => {
  const input: BirthInput = {
    name: person.name ?? '',
    gender: person.gender,
    hourZhi: person.hourZhi,
    lunarYear: date.year,
    lunarMonth: date.month,
    lunarDay: date.day,
    leap: date.leap,
  };
  return natalChart(input, date, solar, person.settings, person.twin === 'second' ? 1 : 0);
};

function natalChart<Input extends BirthInput>(
  input: Input,
  date: CastDate,
  solar: SolarDate | null,
  settings: ChartSettings = {},
  palacesBack: 0 | 1 = 0,
): Undated<Chart<Input>> {
  const yearGan = date.yearGan ?? yearStem(input.lunarYear);
  const yearZhi = date.yearZhi ?? yearBranch(input.lunarYear);
  const month = placingMonth(input, settings);
  const hour = input.hourZhi;

  // From 寅 forward to the month, then back by the hour for the life palace, forward for the body palace.
  const countedMing = branchOf(2 + month - 1 - hour);
  const countedShen = branchOf(2 + month - 1 + hour);
  const ju = bureauOf(monthStemOf(yearGan, countedMing), countedMing);
  const ming = branchOf(countedMing - palacesBack);
  const shen = branchOf(countedShen - palacesBack);

  const day = input.lunarDay;
  const withXunkong = solar !== null;
  const placed = placeStars({ month, day, hour, yearGan, yearZhi, ju, ming, shen, withXunkong });
  const birthHua = transformedBy(yearGan, settings);
  markTransformed(placed, birthHua);

  const yang = yearGan % 2 === 0;
  const forward = yang === (input.gender === 'm');
  const palaces = palacesOf({ yearGan, yearZhi, ju, ming, shen, forward, placed, settings });

  return {
    input,
    yearGan,
    yearZhi,
    yearGanzhi: pairText(yearGan, yearZhi),
    shengxiao: SHENGXIAO[yearZhi],
    yinYang: yang ? '阳' : '阴',
    ju,
    juName: JU_NAME[ju],
    mingBranch: ming,
    shenBranch: shen,
    mingGanzhi: pairText(monthStemOf(yearGan, ming), ming),
    shenGanzhi: pairText(monthStemOf(yearGan, shen), shen),
    mingZhu: MING_ZHU[ming],
    shenZhu: SHEN_ZHU[yearZhi],
    ziweiBranch: placed.ziwei,
    tianfuBranch: placed.tianfu,
    palaces,
    sihua: entriesOf(birthHua),
    daxianShun: forward,
    daxianStart: ju,
    // Every stem stands on one palace at least.
    laiyin: palaces.filter((p) => p.gan === yearGan).map((p) => p.branch) as Chart['laiyin'],
    settings,
  };
}

/** The month that a birth is placed by: a leap month's births may belong to the next one. */
function placingMonth({ lunarMonth, lunarDay, leap }: BirthInput, settings: ChartSettings): number {
  const rule = settings.leapMonth || 'split';
  const next = leap && (rule === 'next' || (rule === 'split' && lunarDay > 15));
  return next ? Math.min(lunarMonth + 1, 12) : lunarMonth;
}
