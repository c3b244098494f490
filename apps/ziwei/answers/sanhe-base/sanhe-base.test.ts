/*
 * Tests the palace forms and the year's crux on charts whose stars are mostly placed by hand. The
 * helper only sets the named stars where a case needs them and parks the others in 福德, so that the
 * palaces asked about hold nothing unexpected. Star wording is taken from the published tables and
 * the joining words are written out, so the tests fix how sentences are built, not what is said of
 * a star.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { MAIN_STARS } from '../../core/main-stars.ts';
import type { Chart, PalaceName, Twelve } from '../../core/types.ts';
import { type CruxPlace, ZWSH } from './index.ts';

const { FORM, SHORT, PRESS, JI_MODE, SELFJI, AUX } = ZWSH;

/** Every star but these stands in 福德. */
function only(places: Readonly<Record<string, PalaceName>>): Chart {
  const away = [...MAIN_STARS, ...Object.keys(AUX)].map((star) => [star, '福德'] as const);
  // The later key wins in the spread, so a star named in places leaves 福德. A case must therefore
  // not count on 福德 being empty.
  return withStars({ ...Object.fromEntries(away), ...places });
}

const BORROWED = '这一宫没坐主星，借对宫的说。';

test('an empty palace speaks through the stars of the opposite one', () => {
  // 夫妻 holds four smaller stars but no main one, and 官禄 opposite lends it 紫微 and 天相.
  const chart = only({ 紫微: '官禄', 天相: '官禄', 左辅: '夫妻', 右弼: '夫妻', 文昌: '夫妻', 文曲: '夫妻' });
  const note = ZWSH.of(chart, '夫妻');
  const line = `在两个人的关系里，底子是紫微——${FORM.紫微}；还带天相，${FORM.天相}。`;
  // Four smaller stars stand there and three are told. 文昌 falls to the cut, as the order is that
  // of the palace's list and not of the call above.
  const aux = `旁边还有左辅（${AUX.左辅}），文曲（${AUX.文曲}），右弼（${AUX.右弼}）。`;
  expect(note).toMatchObject({ borrowed: true, borrowNote: BORROWED, line, auxLine: aux });
  expect(note?.text).toBe(`${BORROWED}${line}紧的时候，${PRESS.紫微}。${note?.dim}${aux}`);
  expect(ZWSH.brief(chart, '夫妻')?.text).toBe(`紫微——${SHORT.紫微}；带天相，${SHORT.天相}。`);
  // 疾厄 opposite is empty too, so there is nothing to lend.
  expect(ZWSH.of(chart, '父母')).toBeNull();
});

test('a layer names the palace anew, and a caller may frame it', () => {
  const { branch } = CHART.palaces[4];
  expect(ZWSH.of(CHART, branch, { lnName: '官禄' })?.line).toMatch(/^做事的方式，/);
  // The given frame beats the one that lnName would choose, but lnName still names the palace.
  const framed = ZWSH.of(CHART, branch, { lnName: '命宫', frame: '今年的状态' });
  expect(framed?.line).toMatch(/^今年的状态，/);
  expect(framed?.palace).toBe('命宫');
});

test.each([
  ['平陷', true],
  ['平利', false],
  ['庙陷', false],
] as const)('stars of brightness %s stay out of sight: %s', (brightness, isDim) => {
  const [a, b] = brightness;
  const star = (name: string, bright: string | undefined) => ({ name, type: 'main', brightness: bright });
  const [life, ...rest] = CHART.palaces;
  // Only the life palace is replaced. The cast is needed because the stars made here have loose
  // string types.
  const palaces = [{ ...life, stars: [star('天机', a), star('太阴', b)] }, ...rest];
  const chart = { ...CHART, palaces: palaces as unknown as Twelve<typeof life> };
  expect(ZWSH.of(chart, '命宫')?.dim !== '').toBe(isDim);
});

// In the first row 破军 lies four steps from 七杀 in their series, and 官禄, role 8, lies at -8, which
// is 4 in a ring of twelve, so the reason holds. 财帛, role 4, lies at 8, and the same star gets
// none.
test.each([
  ['a star of the same series, in its place', { 七杀: '命宫', 破军: '官禄' }, '官禄', '破军', true],
  ['the same star asked of another palace', { 七杀: '命宫', 破军: '官禄' }, '财帛', '破军', false],
  ['the other series', { 紫微: '命宫', 天府: '财帛' }, '财帛', '天府', false],
  ['two stars in the life palace', { 七杀: '命宫', 紫微: '命宫' }, '官禄', '破军', false],
  ['an empty life palace', {}, '官禄', '破军', false],
] as const)('why a star stands here: %s', (_, places, palace, star, isTold) => {
  // Only the first row expects a text, so 七杀 and the words for 官禄 can be written out.
  const text = `这一宫不是随便定的：命宫坐七杀，工作这一块就轮到${star}。`;
  expect(ZWSH.whyIs(only(places), palace, star)).toEqual(isTold ? { text } : null);
});

describe('a year’s crux', () => {
  // 天相 stands in 夫妻, opposite 官禄, so with jiStar 天相 the 忌 reaches the crux from the other side.
  const chart = only({ 武曲: '官禄', 擎羊: '官禄', 火星: '官禄', 天相: '夫妻' });
  const { branch } = chart.palaces[8];
  const crux: CruxPlace = {
    branch,
    lnBranch: chart.palaces[0].branch,
    lnName: '官禄',
    benName: '官禄',
    self: false,
    jiStar: '天相',
    kid: false,
  };

  // 文昌 is no main star, so it has a line only when the 忌 turns on itself. 天相 has no entry in
  // SELFJI and falls back to its JI_MODE wording.
  test.each([
    ['from the other side', {}, `压过来的那头是天相——${JI_MODE.天相}，这一块就跟着紧。`],
    ['of a star without a manner', { jiStar: '文昌' }, ''],
    ['turned on itself', { self: true, jiStar: '文昌' }, `这一块自己就卡住了：${SELFJI.文昌}。`],
    ['of a 庚 variant', { self: true }, `今年这块被压着，${JI_MODE.天相}。`],
  ])('a 忌 %s', (_, change, jiLine) => {
    expect(ZWSH.forCrux(chart, { ...crux, ...change })?.jiLine).toBe(jiLine);
  });

  test('has its form in one line, in a minor’s words for a minor', () => {
    // 火星 stands there too, but a crux names just one smaller star. The full stops inside give way
    // to ； and one is set at the end.
    const clauses = `底子是武曲——${SHORT.武曲}，位置不张扬；另有擎羊，${AUX.擎羊}；紧的时候，${PRESS.武曲}。`;
    const dim = withStars({}, chart);
    dim.palaces[8].stars = dim.palaces[8].stars.map((star) => ({ ...star, brightness: '平' }));
    expect(ZWSH.forCrux(dim, crux)?.shape).toBe(`做事的方式，${clauses}`);
    expect(ZWSH.forCrux(dim, { ...crux, kid: true })?.shape).toBe(`念书、考试这件事，${clauses}`);
  });

  test('in the year’s own life palace repeats nothing that the base line has said', () => {
    // With lnBranch equal to branch, the crux is the year's own life palace and takes the short
    // form.
    const own = { ...crux, lnBranch: branch };
    const { shape, shapeOnly, text, jiLine } = ZWSH.forCrux(chart, own) ?? {};
    expect({ shape, shapeOnly, text }).toEqual({
      shape: jiLine,
      shapeOnly: true,
      text: `这一块就是你自己。${jiLine}`,
    });
    // 文曲 yields no 忌 line here, and without one the full form is used even in the life palace.
    expect(ZWSH.forCrux(chart, { ...own, jiStar: '文曲' })?.shapeOnly).toBe(false);
  });
});
