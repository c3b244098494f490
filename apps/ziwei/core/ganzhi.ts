/** Stems, branches and the count of days: the arithmetic that every engine of the collection rests on. */
import type { Branch, Gan, SolarDate, Stem, Ten, Twelve, Zhi } from './types.ts';

export const GAN: Ten<Gan> = ['甲', '乙', '丙', '丁', '戊', '己', '庚', '辛', '壬', '癸'];
export const ZHI: Twelve<Zhi> = ['子', '丑', '寅', '卯', '辰', '巳', '午', '未', '申', '酉', '戌', '亥'];

/** The animal of each branch. */
export const SHENGXIAO: Twelve<string> = [
  '鼠',
  '牛',
  '虎',
  '兔',
  '龙',
  '蛇',
  '马',
  '羊',
  '猴',
  '鸡',
  '狗',
  '猪',
];

/** The remainder in 0..m − 1, also for a negative n. */
export function mod(n: number, m: 12): Branch;
export function mod(n: number, m: 10): Stem;
export function mod(n: number, m: number): number;
export function mod(n: number, m: number): number {
  return ((n % m) + m) % m;
}

export const stemOf = (n: number): Stem => mod(n, 10);
export const branchOf = (n: number): Branch => mod(n, 12);

/** The two characters of a sexagenary index (0 = 甲子). */
export const ganzhiText = (gz: number): string => GAN[stemOf(gz)] + ZHI[branchOf(gz)];

/** 0 = 甲子 … 59 = 癸亥; 0 as well for a stem and a branch that never meet. */
export const jiaziIndex = (gan: Stem, zhi: Branch): number =>
  gan % 2 === zhi % 2 ? mod(6 * gan - 5 * zhi, 60) : 0;

/** The Julian Day Number of a Gregorian date. */
export function jdn(y: number, m: number, d: number): number {
  // Years begin in March here, so that the leap day comes last.
  const a = Math.floor((14 - m) / 12);
  const year = y + 4800 - a;
  const month = m + 12 * a - 3;
  const leapDays = Math.floor(year / 4) - Math.floor(year / 100) + Math.floor(year / 400);
  return d + Math.floor((153 * month + 2) / 5) + 365 * year + leapDays - 32045;
}

/** The Gregorian date of a Julian Day Number. */
export function dateOfJdn(day: number): SolarDate {
  const a = day + 32044;
  const century = Math.floor((4 * a + 3) / 146097);
  const inCentury = a - Math.floor((146097 * century) / 4);
  const year = Math.floor((4 * inCentury + 3) / 1461);
  const inYear = inCentury - Math.floor((1461 * year) / 4);
  const month = Math.floor((5 * inYear + 2) / 153);
  return {
    y: 100 * century + year - 4800 + Math.floor(month / 10),
    m: month + 3 - 12 * Math.floor(month / 10),
    d: inYear - Math.floor((153 * month + 2) / 5) + 1,
  };
}

export const daysInMonth = (y: number, m: number): number => new Date(Date.UTC(y, m, 0)).getUTCDate();

/** The day's sexagenary index. */
export const dayGanzhiIndex = (y: number, m: number, d: number): number => mod(jdn(y, m, d) + 49, 60);

/** The double-hour of a clock time; 子 runs from 23:00 to 00:59. */
export const hourZhiOf = (hh: number, mm = 0): Branch => branchOf(Math.floor((hh + mm / 60 + 1) / 2));

/** The clock hour that stands for a double-hour when no minute is known. */
export const hourZhiMid = (hourZhi: Branch): number => mod(2 * hourZhi, 24);

/** The stem of a solar-term month: years of 甲 and 己 begin with 丙寅. */
export const monthStemOf = (yearGan: Stem, monthZhi: Branch): Stem =>
  stemOf(yearGan * 2 + 2 + mod(monthZhi - 2, 12));

/** The stem of a double-hour: days of 甲 and 己 begin with 甲子. */
export const hourStemOf = (dayGan: Stem, hourZhi: Branch): Stem => stemOf(dayGan * 2 + hourZhi);

/** 红鸾 of a year runs backward from 卯; 天喜 stands opposite. */
export const hongluanOf = (yearZhi: Branch): Branch => branchOf(3 - yearZhi);

/** One value for each branch, or for each of the twelve palaces. */
export const twelve = <T>(at: (index: Branch) => T): Twelve<T> => [
  at(0),
  at(1),
  at(2),
  at(3),
  at(4),
  at(5),
  at(6),
  at(7),
  at(8),
  at(9),
  at(10),
  at(11),
];
