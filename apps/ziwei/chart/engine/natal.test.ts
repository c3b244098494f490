/*
 * Checks natal charts from the entry points down to single stars. One birth is compared in full,
 * and later tests change one thing at a time: bureau and day, leap month, twin, gender, year stem
 * or settings. Most results are read as strings of branch names, with helpers that look up a
 * palace by branch or a star by name. 紫微 is tested on `placeStars` directly, because a chart
 * derives its bureau and cannot be given one.
 */
import { expect, test } from 'vitest';
import type { Branch, Bureau, Chart } from '../../core/types.ts';
import { ZW } from './index.ts';
import { placeStars } from './stars.ts';

// Lunar 1990, month 5, day 17, hour 辰, a man.
const birth = { year: 1990, month: 5, day: 17, hourZhi: 4, gender: 'm' } as const;
const chart = ZW.chartFromLunar(birth);
/**
 * Palaces are stored backward from the life palace, so branch b has index ming − b, wrapped: with
 * the life palace at 2, branch 0 is at index 2. This puts them in order from 子.
 */
const byBranch = (of: typeof chart) => ZW.ZHI.map((_, b) => of.palaces[ZW.mod(of.mingBranch - b, 12)]);

test('a chart in full', () => {
  // The life palace is 2 + 5 − 1 − 4 = 2, 寅, and the body palace 2 + 5 − 1 + 4 = 10, 戌. Stem 庚 is
  // even, so the year is yang, and a man's decades then run forward from age 5, the bureau's
  // number.
  expect(chart).toMatchObject({
    yearGanzhi: '庚午',
    shengxiao: '马',
    yinYang: '阳',
    juName: '土五局',
    mingGanzhi: '戊寅',
    shenGanzhi: '丙戌',
    mingZhu: '禄存',
    shenZhu: '火星',
    ziweiBranch: 2,
    tianfuBranch: 2,
    daxianShun: true,
    daxianStart: 5,
    laiyin: [4],
    solar: { y: 1990, m: 6, d: 9 },
    lunar: { year: 1990, month: 5, day: 17, leap: false },
  });
  const rows = byBranch(chart).map((p) => {
    const stars = p.stars.filter((s) => s.type !== 'adj').map((s) => s.name + (s.mutagen ?? ''));
    return `${p.ganzhi} ${p.name} ${p.daxian[0]} ${stars.join(' ')}`;
  });
  // A decade's first age is 5 plus ten for each step from 寅: 子 is ten steps forward, hence 105.
  expect(rows).toEqual([
    '戊子 夫妻 105 破军',
    '己丑 兄弟 115 天机 天魁',
    '戊寅 命宫 5 紫微 天府',
    '己卯 父母 15 太阴科 地劫',
    '庚辰 福德 25 贪狼',
    '辛巳 田宅 35 巨门 火星',
    '壬午 官禄 45 廉贞 天相 右弼 文昌',
    '癸未 交友 55 天梁 天钺 陀罗 铃星 地空',
    '甲申 迁移 65 七杀 左辅 文曲 禄存 天马',
    '乙酉 疾厄 75 天同忌 擎羊',
    '丙戌 财帛 85 武曲权',
    '丁亥 子女 95 太阳禄',
  ]);
  const { boshi, changsheng, jiangqian, suiqian, feixing } = chart.palaces[0];
  expect([boshi, changsheng, jiangqian, suiqian]).toEqual(['飞廉', '病', '指背', '白虎']);
  expect(feixing).toEqual([
    { type: '禄', star: '贪狼', to: 4, toName: '福德', self: false },
    { type: '权', star: '太阴', to: 3, toName: '父母', self: false },
    { type: '科', star: '右弼', to: 6, toName: '官禄', self: false },
    { type: '忌', star: '天机', to: 1, toName: '兄弟', self: false },
  ]);
  expect(chart.palaces.filter((p) => p.isShen).map((p) => p.name)).toEqual(['财帛']);
});

test('紫微 on the thirty days of each bureau', () => {
  // Only the bureau and the day vary here; the other arguments are fixed fillers for this check.
  const at = (ju: Bureau, day: number) =>
    ZW.ZHI[
      placeStars({ month: 1, day, hour: 0, yearGan: 0, yearZhi: 0, ju, ming: 2, shen: 2, withXunkong: true })
        .ziwei
    ];
  const rows = ([2, 3, 4, 5, 6] as const).map((ju) =>
    Array.from({ length: 30 }, (_, i) => at(ju, i + 1)).join(''),
  );
  // Days that are multiples of the bureau's number step forward from 寅: in bureau 5, days 5, 10
  // and 15 give 寅, 卯 and 辰.
  expect(rows).toEqual([
    '丑寅寅卯卯辰辰巳巳午午未未申申酉酉戌戌亥亥子子丑丑寅寅卯卯辰',
    '辰丑寅巳寅卯午卯辰未辰巳申巳午酉午未戌未申亥申酉子酉戌丑戌亥',
    '亥辰丑寅子巳寅卯丑午卯辰寅未辰巳卯申巳午辰酉午未巳戌未申午亥',
    '午亥辰丑寅未子巳寅卯申丑午卯辰酉寅未辰巳戌卯申巳午亥辰酉午未',
    '酉午亥辰丑寅戌未子巳寅卯亥申丑午卯辰子酉寅未辰巳丑戌卯申巳午',
  ]);
});

/**
 * A repeated name would overwrite the earlier star in this map, so the test for duplicates counts
 * the palaces' lists instead.
 */
const starsOf = (of: Pick<Chart, 'palaces'>) =>
  new Map(of.palaces.flatMap((p) => p.stars.map((s) => [s.name, { ...s, at: ZW.ZHI[p.branch] }] as const)));
/**
 * A star that is not placed shows as a dash, which keeps one character for each name.
 */
const places = (of: Pick<Chart, 'palaces'>, names: string) =>
  names
    .split(' ')
    .map((name) => starsOf(of).get(name)?.at ?? '–')
    .join('');

test('each star stands once, graded where it has a grade', () => {
  const all = chart.palaces.flatMap((p) => p.stars.map((s) => s.name));
  expect([all.length, new Set(all).size]).toEqual([66, 66]);
  const grades = ['紫微', '天府', '太阳', '擎羊', '陀罗', '左辅', '旬空'].map(
    (n) => starsOf(chart).get(n)?.brightness,
  );
  expect(grades).toEqual(['旺', '庙', '陷', '陷', '庙', '', '']);
  expect(starsOf(ZW.buildChart(birth)).has('旬空')).toBe(false);
});

test('stars that count from others', () => {
  // 甲子, month 1, day 1, hour 子: life and body palace both at 寅.
  const first = ZW.chartFromLunar({ year: 1984, month: 1, day: 1, hourZhi: 0, gender: 'm' });
  expect([first.mingBranch, first.shenBranch]).toEqual([2, 2]);
  // On day 1, 三台 and 八座 stand with 左辅 and 右弼, while 恩光 and 天贵 stand one palace before 文昌 and 文曲.
  expect(places(first, '左辅 三台 右弼 八座 文昌 恩光 文曲 天贵')).toBe('辰辰戌戌戌酉辰卯');
  expect(places(first, '禄存 擎羊 陀罗 火星 铃星 天伤 天使 天才 天寿 旬空')).toBe('寅卯丑寅戌未酉寅寅戌');
  // The year is that of the full chart and the hour seven later, so both stars move seven palaces
  // on: 巳 to 子 and 未 to 寅, each past the wrap.
  const horse = ZW.chartFromLunar({ year: 1990, month: 1, day: 1, hourZhi: 11, gender: 'm' });
  expect(places(horse, '火星 铃星')).toBe('子寅');
});

// Month 5 puts 左辅 at 申 and month 6 at 酉, so the palace tells which month was used. An empty rule
// counts as "split", which changes over after day 15.
test.each([
  ['split', 15, '申'],
  ['split', 16, '酉'],
  ['', 16, '酉'],
  ['next', 1, '酉'],
  ['same', 29, '申'],
] as const)('a leap fifth month under "%s", day %d, puts 左辅 at %s', (leapMonth, day, zuofu) => {
  const options = { year: 2009, month: 5, day, hourZhi: 0, gender: 'f', settings: { leapMonth } } as const;
  const leap = ZW.chartFromLunar({ ...options, leap: true });
  // The input keeps month 5 even when the stars are placed by month 6.
  expect([places(leap, '左辅'), leap.input.lunarMonth]).toEqual([zuofu, 5]);
  expect(places(ZW.chartFromLunar(options), '左辅')).toBe('申');
});

// The placing month is capped at 12, so "next" leaves a leap twelfth month where the plain one is.
test('a leap twelfth month has no next one', () => {
  const settings = { leapMonth: 'next' } as const;
  const last = { year: 2000, month: 12, day: 20, hourZhi: 0, gender: 'f', settings } as const;
  expect(places(ZW.buildChart({ ...last, leap: true }), '左辅')).toBe(places(ZW.buildChart(last), '左辅'));
});

// Hour 11 wraps to 0 but the lunar day stays 17. The given hour survives in `hourZhiSrc`, and the
// clock time is left as it was.
test('a second twin takes the next double-hour of the same day', () => {
  const late = { ...birth, hourZhi: 11, name: '乙', hh: 22, mm: 0 } as const;
  const second = ZW.chartFromLunar({ ...late, twin: 'second' });
  expect(second.input).toEqual({
    name: '乙',
    gender: 'm',
    hourZhi: 0,
    subHour: 0,
    hh: 22,
    mm: 0,
    hourZhiSrc: 11,
    twin: 'second',
    lunarYear: 1990,
    lunarMonth: 5,
    lunarDay: 17,
    leap: false,
  });
  expect(second.palaces).toEqual(ZW.chartFromLunar({ ...birth, hourZhi: 0 }).palaces);
  expect(ZW.chartFromLunar({ ...late, twin: 'first' }).input).toMatchObject({ hourZhi: 11, twin: '' });
});

test('a woman of a yang year counts decades and the first two rings backward', () => {
  const man = ZW.chartFromLunar({ year: 1984, month: 1, day: 1, hourZhi: 0, gender: 'm' });
  const woman = ZW.chartFromLunar({ year: 1984, month: 1, day: 1, hourZhi: 0, gender: 'f' });
  const at = (of: Chart, branch: Branch) => of.palaces[ZW.mod(of.mingBranch - branch, 12)];
  // Subtracting the bureau leaves ten years, one step from the life palace at 寅: forward to 卯 for
  // the man, back to 丑 for the woman. 力士 moves to the same side.
  expect([at(man, 3), at(woman, 1)].map((p) => [p.daxian[0] - man.ju, p.boshi])).toEqual([
    [10, '力士'],
    [10, '力士'],
  ]);
  expect(at(woman, 0).suiqian).toBe('岁建');
  expect(at(woman, 0).jiangqian).toBe('将星');
});

test("the palaces that carry the year's stem", () => {
  const origins = Array.from({ length: 10 }, (_, i) =>
    ZW.chartFromLunar({ year: 1984 + i, month: 1, day: 1, hourZhi: 0, gender: 'm' })
      .laiyin.map((b) => ZW.ZHI[b])
      .join(''),
  );
  // Twelve palaces share ten stems, so two stems stand twice. Each pair is listed in palace order,
  // backward from 寅, which is why 丑 comes before 卯 and 寅 before 子.
  expect(origins.join(' ')).toBe('戌 酉 申 未 午 巳 辰 丑卯 寅子 亥');
});

test("a chart's row for 庚 holds for the year, the palaces and the layers, and for no other stem", () => {
  const settings = { sihuaGeng: '4' } as const;
  const varied = ZW.chartFromLunar({ ...birth, settings });
  const stars = (sihua: { star: string }[]) => sihua.map((s) => s.star).join(' ');
  expect(stars(varied.sihua)).toBe('太阳 武曲 天府 天相');
  // Index 10 is branch 2 − 10, wrapped to 4: the palace 庚辰. The year 2030 has the stem 庚 too, so
  // both must use the chart's own row.
  expect(stars(varied.palaces[10].feixing)).toBe('太阳 武曲 天府 天相');
  expect(stars(ZW.liunian(varied, 2030).sihua)).toBe('太阳 武曲 天府 天相');
  expect(varied.palaces[0].feixing).toEqual(chart.palaces[0].feixing);
  // Without a variant the usual row still applies: the choice belongs to the chart and does not
  // leak into other calls.
  expect(stars(ZW.sihuaOf(6))).toBe('太阳 武曲 太阴 天同');
  expect([ZW.sihuaOf(0, '2'), ZW.sihuaOf(0, '3')].map(stars)).toEqual([
    '廉贞 破军 文曲 太阳',
    '廉贞 破军 武曲 太阳',
  ]);
});

test('both entry points know both calendars and say when a date is none', () => {
  const person = { hourZhi: 4, gender: 'm' } as const;
  // This day falls before New Year, so the chart belongs to lunar 1989.
  const january = ZW.chartFromSolar({ y: 1990, m: 1, d: 20, ...person });
  expect([january.yearGanzhi, january.lunar]).toEqual([
    '己巳',
    { year: 1989, month: 12, day: 24, leap: false, yearGan: 5, yearZhi: 5 },
  ]);
  // The lunar date from the solar entry also carries the year's stem and branch, so `lunar` is
  // replaced and everything else must be equal.
  expect({ ...ZW.chartFromSolar({ y: 1990, m: 6, d: 9, ...person }), lunar: chart.lunar }).toEqual(chart);
  expect(() => ZW.chartFromLunar({ year: 2024, month: 6, day: 1, leap: true, ...person })).toThrow(
    '该农历日期不存在，请检查年份与闰月',
  );
  expect(() => ZW.chartFromSolar({ y: 2023, m: 2, d: 29, ...person })).toThrow('日期无效');
});
