/*
 * Checks a life told year by year: ZWWL.build turns a chart into decades, a decade holds its
 * years, and a year holds themes with their lines beside the decade's own lines. The shared CHART
 * serves for exact expectations, while the rules on lines run over long age ranges of four further
 * charts, so they are tested as invariants. ZWWL's smaller functions are called directly towards
 * the end. The month mode is state kept behind ZW, so it has to be set back between tests.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART } from '../../chart/test-charts.ts';
import { isOpenAt, type WholeLifeLine, ZWWL } from './index.ts';

/**
 * With `to` left out, the range is a single nominal age.
 */
const yearsOf = (from: number, to = from, chart = CHART) =>
  ZWWL.build(chart, { from, to }).flatMap(({ years }) => years);
/**
 * Lines of the themes only; the year's daLines are not among them.
 */
const linesAt = (age: number) => yearsOf(age).flatMap(({ themes }) => themes.flatMap(({ lines }) => lines));

describe('a life in years', () => {
  test('runs from the first decade on, in decades', () => {
    const [first, second] = ZWWL.build(CHART, { from: 1, to: 90 });
    expect(first?.lo).toBe(CHART.daxianStart);
    expect(first?.years[0]?.age).toBe(CHART.daxianStart);
    expect(second?.lo).toBe(CHART.daxianStart + 10);
    // Nominal age counts the year of birth as 1, so 30 in 2019 means a birth year of 1990.
    expect(yearsOf(30)[0]).toMatchObject({ year: 2019, age: 30, ganzhi: '己亥' });
    expect(ZWWL.build(CHART, { from: 9, to: 8 })).toEqual([]);
    expect(ZWWL.build(null)).toEqual([]);
  });

  test('a chart without a lunar birth year counts from the solar one', () => {
    // Chart and input are both copied, because CHART is shared with the other tests and must keep
    // its lunar year.
    const unknown = { ...CHART, input: { ...CHART.input, lunarYear: 0 } };
    expect(yearsOf(30, 30, unknown)[0]?.year).toBe(2019);
  });

  test.each([
    [8, ['健康', '父母感情', '学业']],
    [17, ['财运', '健康', '父母感情', '桃花', '学业', '出外']],
    [35, ['财运', '事业', '健康', '父母感情', '夫妻感情', '桃花', '投资', '合伙', '出外']],
    [80, ['财运', '健康', '父母感情', '夫妻感情', '桃花', '投资', '合伙', '出外']],
  ])('at %i it speaks of what belongs to that age', (age, topics) => {
    // The filter keeps the order of THEMES and toEqual compares order, so moving a theme there
    // changes these lists too.
    expect(ZWWL.THEMES.filter((theme) => isOpenAt(theme, age)).map(({ k }) => k)).toEqual(topics);
  });

  test('a renamed palace acts from where it lands', () => {
    // Label and palace name are run together: 父母之夫 lands on the palace named 兄弟.
    const views = yearsOf(35)[0]?.themes.flatMap((theme) => theme.views.map(({ label, pal }) => label + pal));
    expect(views).toEqual(
      expect.arrayContaining(['父母之夫兄弟', '夫妻之夫财帛', '交友之财父母', '交友之官子女']),
    );
    expect([ZWWL.relUnder('父', '奴'), ZWWL.relUnder('奴', '命'), ZWWL.relUnder('命', '命')]).toEqual([
      '交友之财',
      '命之友',
      '命',
    ]);
  });
});

describe('a line', () => {
  const lives = [1950, 1973, 1990, 2001].map((y) =>
    ZW.chartFromSolar({ y, m: 4, d: 9, hourZhi: 7, gender: 'f' }),
  );
  const lines = lives.flatMap((chart) =>
    yearsOf(6, 90, chart).flatMap(({ themes, daLines }) => [...themes.flatMap((t) => t.lines), ...daLines]),
  );

  test('is told where it matters to everyone or a formula speaks of it', () => {
    // Without a formula, a line may stay only if it is 自化, or if it is not 科 and lands on one of
    // the seven palaces. A 禄入 to 兄 without one would be caught here.
    const untold = lines.filter(
      ({ act, formula, type, toRole }) =>
        act !== '自化' && !formula && (type === '科' || !'命财官夫疾子田'.includes(toRole)),
    );
    expect(untold).toEqual([]);
    expect(lines.filter(({ type, act }) => act === '冲' && (type === '禄' || type === '科'))).toEqual([]);
  });

  test('of a decade exists only where a formula names the decade and the year', () => {
    const ofDecades = lines.filter(({ fromLayer }) => fromLayer);
    for (const { formula, plain, bridge } of ofDecades) {
      expect(formula?.length).toBeGreaterThan(0);
      // daTextOf in zhida strips this opening by its own pattern, so the two wordings have to
      // change together.
      expect(plain).toMatch(/^十年压到今年：/);
      expect(bridge).toMatch(/^大限[入冲压]流年$/);
    }
  });

  test('trouble that strikes comes first, the natal chart before the year, what runs off last', () => {
    const acts = linesAt(35).map(({ type, act }) => type + act);
    expect(acts[0]).toBe('忌冲');
    const weights = ['忌冲', '权冲', '禄入', '权入', '忌入', '科入'];
    for (const { lines: told } of yearsOf(35)[0]?.themes ?? []) {
      // 自化 gets 6, behind the indices 0 to 5 of the weights. toSorted compares as text, which
      // agrees with numeric order for single digits. groupOf merges only neighbours, so this order
      // is what keeps equal acts in one run.
      const order = told.map(({ type, act }) => (act === '自化' ? 6 : weights.indexOf(type + act)));
      expect(order).toEqual(order.toSorted());
    }
  });
});

test('formulas for exactly these layers go before those for none', () => {
  const names = (...asked: Parameters<typeof ZWWL.formulaOf>) => ZWWL.formulaOf(...asked)?.map(({ n }) => n);
  expect(names('官', '科', '入', '命', '大', '流')).toEqual(['大官科入流命']);
  expect(names('官', '科', '入', '命', '流', '本')).not.toContain('大官科入流命');
  // Nothing found is undefined, not an empty list; the filter on untold lines above relies on
  // that.
  expect(names('父', '科', '入', '迁', '流', '本')).toBeUndefined();
  expect(names('父', '忌', '冲', '财', '流', '本', '财')?.length).toBeLessThanOrEqual(2);
});

describe('the months of a landing', () => {
  // The mode outlives a test, so without this reset 'jieqi' would leak into whichever test runs
  // next.
  afterEach(() => void ZW.setMonthMode('lunar'));
  const year = ZW.liunian(CHART, 2026);

  test('are those whose life palace or same role stands on it', () => {
    // Branch 3 is hit twice: by the month whose life palace is on 3, and by the one whose life
    // palace is on 7, as 财 lies four branches back from 命 (7 − 4 = 3).
    const months = ZWWL.monthsOf(CHART, year, 3, '财', { from: '大限' });
    const lives = months.map(({ m }) => ZW.liuyue(CHART, year, m).branch);
    expect(lives.toSorted((a, b) => a - b)).toEqual([3, 7]);
    expect(months.map(({ why }) => why).toSorted()).toEqual([
      '大限落点·流月命宫走到落点',
      '大限落点·流月财帛走到落点',
    ]);
    // For 命 the two conditions are the same, so one month remains.
    expect(ZWWL.monthsOf(CHART, year, 3, '命')).toHaveLength(1);
  });

  test('are named by the months that the page counts in', () => {
    expect(ZWWL.monthsOf(CHART, year, 3, '命')[0]?.name).toMatch(/^农历/);
    ZW.setMonthMode('jieqi');
    expect(ZWWL.monthsOf(CHART, year, 3, '命')[0]?.name).toMatch(/^公历/);
  });
});

// The pairs straddle two limits: wording about work is changed up to 17, wording about one's
// children up to 19.
test.each([
  [17, '工作本身带财，进帐稳', '课业带财，进帐稳'],
  [18, '工作本身带财，进帐稳', '工作本身带财，进帐稳'],
  [19, '孩子：为孩子操心，钱和心都贴进去', '孩子：为同学、弟妹的事操心，心思都贴进去'],
  [20, '孩子：为孩子操心，钱和心都贴进去', '孩子：为孩子操心，钱和心都贴进去'],
])('at %i %s', (age, plain, said) => {
  expect(ZWWL.childSay({ plain } as WholeLifeLine, age).plain).toBe(said);
});
