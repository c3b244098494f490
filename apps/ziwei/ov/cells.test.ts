/*
 * Checks what each palace shows as layers are chosen, from the natal board down to a single day.
 * Every case starts from the same opening chart and overrides only the selection, the chosen
 * layers or the shown layer. Palaces are then looked up by branch number, so most expectations do
 * not depend on board order.
 */
import { expect, test } from 'vitest';
import type { Branch, Chart } from '../core/types.ts';
import { openingState } from './casting.ts';
import { type CellView, cellViews } from './cells.ts';
import { NO_LAYERS } from './fortune.ts';
import { addExtras } from './stars.ts';
import type { FaceState } from './state.ts';

/**
 * The fixed year keeps the result stable: 2026 − 1966 + 1 is age 61, past the first decade's
 * start, so no layer is chosen at the outset.
 */
const opening = openingState(2026);

const board = (change: Partial<FaceState> = {}): ((branch: Branch) => CellView) => {
  const cells = cellViews({ ...opening, ...change });
  return (branch) => cells.find((cell) => cell.branch === branch) as CellView;
};

/**
 * Joins name, brightness and transformations, so 天同, 平 and 禄 read 天同平禄; a star without brightness
 * shows its name alone.
 */
const starText = ({ stars }: CellView): string =>
  stars.map(({ name, brightness, boxes }) => name + brightness + boxes.map((b) => b.hua).join('')).join(' ');

// The list follows board order, and the order of stars within a palace counts too.
test('the opening chart, palace by palace', () => {
  const cell = board();
  expect(cellViews(opening).map(starText)).toEqual([
    '天相得 地劫不 地空庙 禄存庙 三台平 天官旺 副截庙 破碎陷',
    '天梁庙 擎羊陷 天刑平 天月',
    '廉贞利忌 七杀庙 火星利 恩光旺 天空陷',
    '天马旺 封诰 天巫 孤辰平 阴煞',
    '巨门陷 陀罗庙 文昌得科 凤阁陷 解神庙 截空陷 寡宿陷 年解庙',
    '铃星得 天钺庙 红鸾旺 八座庙',
    '紫微旺 贪狼利 天喜旺 副旬平 咸池平 天德平',
    '天同平禄 文曲陷 天姚庙 龙池陷 天伤平 华盖平',
    '天机得权 太阴旺 旬空陷 蜚廉',
    '天府庙 左辅庙 右弼庙 天贵旺 大耗平 龙德',
    '太阳陷 天福平 天使陷 台辅 天厨 天哭平 天虚陷',
    '武曲平 破军平 天魁旺 天才庙 天寿旺 劫煞 月德',
  ]);
  expect(cell(5)).toMatchObject({
    ganzhi: '癸巳',
    changsheng: '绝',
    gods: ['博士', '亡神', '病符'],
    relation: '',
    body: {
      kind: 'natal',
      name: '命\u3000宫',
      flowAges: [12, 24, 36, 48, 60],
      decade: [2, 11],
      isShen: true,
    },
  });
  // The twelfth decade, eleven steps after the one that starts at 2: 2 + 110 = 112.
  expect(cell(4).body).toMatchObject({ name: '兄弟宫', decade: [112, 121], isShen: false });
});

test('the extra stars are set once, and 副旬 only beside 旬空', () => {
  const names = (chart: Chart) => chart.palaces.map((p) => p.stars.map((star) => star.name).join());
  expect(names(addExtras(opening.chart))).toEqual(names(opening.chart));
  // With every star removed, 旬空 is gone as well, so 副旬 must not appear among what addExtras sets.
  const bare = (chart: Chart) =>
    ({ ...chart, palaces: chart.palaces.map((p) => ({ ...p, stars: [] })) }) as unknown as Chart;
  expect(
    names(addExtras(bare(opening.chart)))
      .filter(Boolean)
      .toSorted(),
  ).toEqual(['劫煞', '大耗,龙德']);
});

test('a selected palace names the others and marks the stars its stem transforms', () => {
  const cell = board({ sel: 5 });
  expect([cell(5), cell(4), cell(10)].map((c) => [c.selected, c.relation])).toEqual([
    [true, ''],
    [false, '命之兄'],
    [false, '命之友'],
  ]);
  // The set ignores where on the board the marked stars stand.
  const marked = cellViews({ ...opening, sel: 3 }).flatMap((c) => c.stars.filter((star) => star.mark));
  expect(new Set(marked.map((star) => star.name + star.mark))).toEqual(
    new Set(['巨门禄', '太阳权', '文曲科', '文昌忌']),
  );
});

test('a decade gives ten palaces their year and the other two the label alone', () => {
  // `dx` counts from zero, so 2 is the decade from age 22 to 31. Palace 5 has flow ages 12, 24,
  // 36…, of which only 24 falls inside, and 1966 + 24 − 1 = 1989.
  const third = board({ pk: { ...NO_LAYERS, dx: 2 } });
  expect(third(5).body).toMatchObject({ year: { year: 1989, age: 24 }, label: '大夫妻' });
  expect(third(7)).toMatchObject({ deepest: true, body: { label: '大限命' } });
  const seventh = cellViews({ ...opening, pk: { ...NO_LAYERS, dx: 6 } });
  expect(seventh.filter(({ body }) => body.kind === 'decade' && !body.year)).toHaveLength(2);
  // The birth-year transformation stays on its star while a decade is shown.
  expect(starText(third(7))).toContain('廉贞利忌');
});

test('a flow year shows its roles, its stars and its own transformations', () => {
  // Entry 60 counts from the birth year: 1966 + 60 = 2026, a 丙午 year, which puts the year's life
  // palace on 6.
  const cell = board({ pk: { dx: 5, ln: 60, mo: 3, day: null, hour: null } });
  expect(cell(6).body).toMatchObject({
    kind: 'year',
    name: '父母',
    roles: [
      { word: '小限', role: '福德' },
      { word: '年', role: '命' },
      { word: '大', role: '财帛' },
    ],
    month: { name: '十月己', role: '月疾' },
  });
  // The first month of a 丙 year reads 庚, whatever palace it stands on.
  expect(cell(9).body).toMatchObject({ month: { name: '正月庚' } });
  expect(cell(5).body).toMatchObject({
    flowStars: [
      { layer: '月', star: '陀' },
      { layer: '月', star: '曲' },
      { layer: '年', star: '禄' },
      { layer: '大', star: '禄' },
    ],
  });
  // The array must match in length, so the natal 禄 on the same star may not add a second box.
  expect(cell(10).stars[0]).toMatchObject({ name: '天同', boxes: [{ hua: '禄', layer: '年' }] });
});

test('a day gives every layer a chip; the picker may leave the decade as the shown layer', () => {
  const pk = { dx: 5, ln: 60, mo: 3, day: 15, hour: null };
  expect(board({ pk })(1).body).toMatchObject({
    kind: 'moment',
    chips: [
      { word: '大', role: '田' },
      { word: '年', role: '疾' },
      { word: '月', role: '福' },
      { word: '日', role: '命' },
    ],
    natal: '财帛',
  });
  // The body follows the picker, but `deepest` still marks the life palace of the chosen day.
  const decade = board({ pk, layer: '大限' })(1);
  expect(decade).toMatchObject({ deepest: true, body: { kind: 'decade' } });
});
