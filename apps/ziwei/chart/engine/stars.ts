import { branchOf, ZHI } from '../../core/ganzhi.ts';
import { TIANFU_SERIES, ZIWEI_SERIES } from '../../core/main-stars.ts';
import { SIHUA_LABEL, type SihuaRow } from '../../core/sihua.ts';
import type { Branch, Bureau, StarEntry, StarType, Stem, Twelve, Zhi } from '../../core/types.ts';
import { brightnessOf } from './brightness.ts';
import {
  ADJECTIVE_BY_HOUR,
  ADJECTIVE_BY_MONTH,
  ADJECTIVE_BY_YEAR_BRANCH,
  ADJECTIVE_BY_YEAR_STEM,
  BY_HOUR,
  BY_MONTH,
  BY_YEAR_BRANCH,
  BY_YEAR_STEM,
  HUO_START,
  LING_START,
} from './star-tables.ts';
import { sanheGroup, xunkong } from './year.ts';

/** Places a birth's stars on the twelve branches. */

export interface Birth {
  /** The month that places, after the leap-month rule. */
  month: number;
  day: number;
  hour: Branch;
  yearGan: Stem;
  yearZhi: Branch;
  ju: Bureau;
  ming: Branch;
  shen: Branch;
  /** 旬空 is placed only for a birth whose solar date is known. */
  withXunkong: boolean;
}

export interface PlacedStars {
  /** Each branch's stars: main before soft before tough before adjective ones. */
  stars: Twelve<StarEntry[]>;
  standsAt: ReadonlyMap<string, Branch>;
  ziwei: Branch;
  tianfu: Branch;
  lucun: Branch;
}

const ZIWEI_STEPS = Object.entries(ZIWEI_SERIES);
const TIANFU_STEPS = Object.entries(TIANFU_SERIES);

/** From 寅 forward by how often the bureau fits into the day; what was borrowed for that is walked, too. */
function ziweiBranch(day: number, ju: Bureau): Branch {
  const times = Math.ceil(day / ju);
  const borrowed = times * ju - day;
  return branchOf(2 + times - 1 + (borrowed % 2 === 0 ? borrowed : -borrowed));
}

const BRANCH = Object.fromEntries(ZHI.map((zhi, branch) => [zhi, branch])) as Record<Zhi, Branch>;

export function placeStars(birth: Birth): PlacedStars {
  const { month, day, hour, yearGan, yearZhi, ming, shen } = birth;
  const stars: Twelve<StarEntry[]> = [[], [], [], [], [], [], [], [], [], [], [], []];
  const standsAt = new Map<string, Branch>();
  // Placed type by type, so that each palace's list needs no sorting.
  const place = (type: StarType, name: string, branch: number) => {
    const at = branchOf(branch);
    stars[at].push({ name, type, brightness: brightnessOf(name, at) });
    standsAt.set(name, at);
  };

  const ziwei = ziweiBranch(day, birth.ju);
  const tianfu = branchOf(4 - ziwei);
  for (const [name, steps] of ZIWEI_STEPS) place('main', name, ziwei + steps);
  for (const [name, steps] of TIANFU_STEPS) place('main', name, tianfu + steps);

  const monthIndex = branchOf(month - 1);
  const zuofu = BRANCH[BY_MONTH.左辅[monthIndex]];
  const youbi = BRANCH[BY_MONTH.右弼[monthIndex]];
  const wenchang = BRANCH[BY_HOUR.文昌[hour]];
  const wenqu = BRANCH[BY_HOUR.文曲[hour]];
  const lucun = BRANCH[BY_YEAR_STEM.禄存[yearGan]];
  place('soft', '左辅', zuofu);
  place('soft', '右弼', youbi);
  place('soft', '文昌', wenchang);
  place('soft', '文曲', wenqu);
  place('soft', '天魁', BRANCH[BY_YEAR_STEM.天魁[yearGan]]);
  place('soft', '天钺', BRANCH[BY_YEAR_STEM.天钺[yearGan]]);
  place('soft', '禄存', lucun);
  place('soft', '天马', BRANCH[BY_YEAR_BRANCH.天马[yearZhi]]);

  const triad = sanheGroup(yearZhi);
  place('tough', '擎羊', lucun + 1);
  place('tough', '陀罗', lucun - 1);
  place('tough', '火星', BRANCH[HUO_START[triad]] + hour);
  place('tough', '铃星', BRANCH[LING_START[triad]] + hour);
  place('tough', '地空', BRANCH[BY_HOUR.地空[hour]]);
  place('tough', '地劫', BRANCH[BY_HOUR.地劫[hour]]);

  for (const [name, row] of ADJECTIVE_BY_YEAR_STEM) place('adj', name, BRANCH[row[yearGan]]);
  for (const [name, row] of ADJECTIVE_BY_YEAR_BRANCH) place('adj', name, BRANCH[row[yearZhi]]);
  for (const [name, row] of ADJECTIVE_BY_MONTH) place('adj', name, BRANCH[row[monthIndex]]);
  for (const [name, row] of ADJECTIVE_BY_HOUR) place('adj', name, BRANCH[row[hour]]);

  // These four count the days from their star as day 1; the last two then take one step back.
  place('adj', '三台', zuofu + day - 1);
  place('adj', '八座', youbi - (day - 1));
  place('adj', '恩光', wenchang + day - 2);
  place('adj', '天贵', wenqu + day - 2);
  place('adj', '天伤', ming - 7);
  place('adj', '天使', ming - 5);
  place('adj', '天才', ming + yearZhi);
  place('adj', '天寿', shen + yearZhi);
  if (birth.withXunkong) place('adj', '旬空', xunkong(yearGan, yearZhi));

  return { stars, standsAt, ziwei, tianfu, lucun };
}

/** Writes the birth year's transformations on its four stars. */
export function markTransformed({ stars, standsAt }: PlacedStars, row: SihuaRow): void {
  row.forEach((name, i) => {
    const at = standsAt.get(name);
    const star = at === undefined ? undefined : stars[at].find((one) => one.name === name);
    const hua = SIHUA_LABEL[i];
    if (star && hua) star.mutagen = hua;
  });
}
