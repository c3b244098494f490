/*
 * Builds one chart from a lunar date and compares it with values written out in full: the head
 * data, the twelve palaces with their stars, the rings and the flights of the life palace. The
 * chart is built once and only read by the test.
 */
import { expect, test } from 'vitest';
import { ZW } from './index.ts';

// Lunar 1990, month 5, day 17, hour 辰, a man.
const birth = { year: 1990, month: 5, day: 17, hourZhi: 4, gender: 'm' } as const;
const chart = ZW.chartFromLunar(birth);
/**
 * Palaces run against the branches from the life palace on: with that at 2, branch 0 is index 2
 * (夫妻) and branch 3 is mod(-1, 12) = 11 (父母).
 */
const byBranch = (of: typeof chart) => ZW.ZHI.map((_, b) => of.palaces[ZW.mod(of.mingBranch - b, 12)]);

test('a chart in full', () => {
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
    // Minor stars of type 'adj' are left out, and a transformation is written straight after its
    // star, as in 太阳禄.
    const stars = p.stars.filter((s) => s.type !== 'adj').map((s) => s.name + (s.mutagen ?? ''));
    return `${p.ganzhi} ${p.name} ${p.daxian[0]} ${stars.join(' ')}`;
  });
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
  // Here `to` is a branch, not a palace index: 贪狼 stands in 庚辰, branch 4.
  expect(feixing).toEqual([
    { type: '禄', star: '贪狼', to: 4, toName: '福德', self: false },
    { type: '权', star: '太阴', to: 3, toName: '父母', self: false },
    { type: '科', star: '右弼', to: 6, toName: '官禄', self: false },
    { type: '忌', star: '天机', to: 1, toName: '兄弟', self: false },
  ]);
  expect(chart.palaces.filter((p) => p.isShen).map((p) => p.name)).toEqual(['财帛']);
});
