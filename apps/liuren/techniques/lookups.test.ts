/*
 * Traces the techniques on charts built from one sample cast, changing its day or hour where a
 * case needs the palaces to fall differently.
 */
import { expect, test } from 'vitest';
import { buildChart } from '../casting/cast.ts';
import { sampleCfg } from '../casting/sample.fixture.ts';
import { cn2num, feiGong, qushu, splitDual, taijiOf } from './lookups.ts';

const cast = buildChart(sampleCfg());

test('a palace’s kin is read where the fixed god of its branch stands', () => {
  // Palace 0 carries 辰, whose fixed god 勾陈 stands on that same palace, so the kin stays at home.
  expect(feiGong(cast, 0)).toMatchObject({ zhi: '辰', god: '勾陈', gi: 0 });
  // Palace 4 carries 子, which leads to 玄武 on palace 2; zhi2 and qin2 are read there.
  expect(feiGong(cast, 4)).toMatchObject({
    qin: '妻财',
    zhi: '子',
    god: '玄武',
    gi: 2,
    zhi2: '申',
    qin2: '子孙',
  });
});

test('a palace shared by day and body splits into the hour god and the day god', () => {
  // Day and body lie apart in the sample; hour branch 0 brings both to palace 2.
  expect(splitDual(cast)).toBeNull();
  expect(splitDual(buildChart(sampleCfg({ zhi: 0 })))).toMatchObject({
    i: 2,
    zhi: '子',
    zhiWx: '水',
    me: { god: '勾陈', wang: '相', zhen: false },
    other: { god: '白虎', wang: '死' },
  });
});

test('directions start after the body palace', () => {
  // The body palace is 空亡, the last, so the first direction wraps round to 大安.
  const rows = taijiOf(buildChart(sampleCfg({ day: 6, zhi: 0 })));
  expect(rows.map(({ gong, dir }) => gong.n + dir)).toEqual([
    '大安东',
    '留连南',
    '速喜西',
    '赤口北',
    '小吉中',
  ]);
});

test('numbers are taken by turning palaces', () => {
  // The separators are no numerals and drop out.
  expect(cn2num('四、七、十')).toEqual([4, 7, 10]);
  // From palace 2 as number 1, number 5 is palace 6, which wraps to 大安; 2 and 8 lie six apart and
  // share 赤口.
  const picks = qushu(2, cn2num('二、五、八'));
  expect(picks.map(({ gn, ji }) => [gn, ji])).toEqual([
    ['赤口', false],
    ['大安', true],
    ['赤口', false],
  ]);
});
