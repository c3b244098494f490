/*
 * Checks the house and grave readings against whole casts made by buildChart from a sample
 * configuration. Two casts are shared, one with all relatives the readings look for and one
 * without 兄弟, so that both the full and the shortened results are covered.
 */
import { expect, test } from 'vitest';
import { buildChart } from '../casting/cast.ts';
import { sampleCfg } from '../casting/sample.fixture.ts';
import { yinInfo } from './grave.ts';
import { zhaiInfo } from './house.ts';

const cast = buildChart(sampleCfg());
/** At 子 no palace but the asker's own has the asker's element. */
const noSiblings = buildChart(sampleCfg({ zhi: 0 }));

test('a house stands where 父母 is, with its rooms and sides around it', () => {
  const house = zhaiInfo(cast);
  expect(house).toMatchObject({ gong: '留连', luck: '平', god: '白虎', zhi: '午', missing: [] });
  expect(house.rooms.map(({ use, gong }) => use + gong)).toEqual([
    '房门、墙壁赤口',
    '客厅空亡',
    '卧室留连',
    '厨房小吉',
    '卫生间速喜',
  ]);
  expect(house.around.map(({ pos, gong }) => pos + gong)).toEqual(['前速喜', '后赤口', '左空亡', '右小吉']);
  expect(house.special).toEqual(['六神临兄弟（房门墙壁）：腾蛇——门处有缠绕怪异之气。']);
});

// 兄弟 stands for both the door and the back, so its absence removes the 后 side and the door line
// together.
test('a house without door and walls says what is missing', () => {
  const house = zhaiInfo(noSiblings);
  expect(house.missing).toEqual(['兄弟']);
  expect(house.special).toEqual([]);
  expect(house.around.map(({ pos }) => pos)).toEqual(['前', '左', '右']);
});

// Only the yard lines are compared, as the door line may be present too. The middle case shows
// that no line appears unless god and branch fit the same sign.
test.each([
  [6, 0, ['白虎临赤口、地支申（金）：院内可能有青石。']],
  [5, 0, []],
  [1, 3, ['青龙临赤口、地支卯（木）：院内可能有树木。']],
] as const)('the yard on day %i at hour %i', (day, zhi, signs) => {
  const { special } = zhaiInfo(buildChart(sampleCfg({ day, zhi })));
  expect(special.filter((text) => text.includes('院内'))).toEqual(signs);
});

test('a grave lies where 勾陈 is, seen from the asker', () => {
  expect(yinInfo(cast)).toMatchObject({ gong: '大安', hunGong: '赤口', dir: '', lin: { god: '腾蛇' } });
  // Without 兄弟 its place is null, and the relative is named under missing.
  const grave = yinInfo(noSiblings);
  expect(grave).toMatchObject({ gong: '速喜', lin: null, missing: ['兄弟'] });
});
