/*
 * Checks the love reading from the sorting of single formulas up to the finished page. Most cases
 * swap the evaluated formulas for made ones, so that counts, scores and kinds can be worked out by
 * hand. Others place stars on the chart to bring about known events, or ask about other years to
 * cross the age limits.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { type FormulaItem, type FormulaResult, type Layer, ZWFORM } from '../../formula/index.ts';
import { ZWINF } from '../infer.ts';
import { peachKind } from './kinds.ts';

const result = ZWFORM.evaluate(CHART, { liunianYear: 2026 });

type Made = Pick<FormulaItem, 'n'> & Partial<Pick<FormulaItem, 'w' | 'sub' | 'rawX'>> & { lvs?: Layer[] };

/** The page's result with these formulas alone. */
function holding(...made: Made[]): FormulaResult {
  // The first real formula serves as a template for the fields that a test does not set.
  const [first] = result.items;
  if (!first) throw new Error('no formulas');
  // The spread of `item` comes last, so a test can override any default. `rawX` has no default and
  // stays that of the template unless given.
  const items = made.map((item) => ({
    ...first,
    cat: '感情' as const,
    sub: '桃花·姻缘',
    w: '象' as const,
    x: '',
    lvs: ['流' as const],
    hit: true,
    ...item,
  }));
  return { ...result, items };
}

const love = (...made: Made[]) => {
  const reading = ZWINF.peach(CHART, holding(...made), ZWFORM);
  // An answer for someone under age has no `mainKind`, so it becomes null here.
  return reading && 'mainKind' in reading ? reading : null;
};
const times = (count: number, made: Made): Made[] => Array.from({ length: count }, () => made);

test.each([
  ['夫四化入子', '', 'third'],
  ['大命四化到本子', '感情外缘：欣赏归欣赏。', 'third'],
  ['夫四化入夫之田', '', 'married'],
  ['子权入命', '', 'young'],
  ['大夫冲本命', '对方提出分开。', 'plain'],
] as const)('%s %s speaks of %s', (n, rawX, kind) => expect(peachKind({ n, rawX })).toBe(kind));

describe('how much is moving, and of which kind', () => {
  const THIRD = { n: '夫四化入子' };
  const MARRIED = { n: '田四化入命' };
  const YOUNG = { n: '子四化入命' };

  // One 第三方 formula weighs 1.5: against two married ones it loses 1.5 to 2, while two against two
  // win 3 to 2. Young and married tie at 1, and the kind listed earlier in `PEACH_KINDS` wins.
  test.each([
    [[THIRD, MARRIED, MARRIED], 'married'],
    [[MARRIED, MARRIED, THIRD, THIRD], 'third'],
    [[YOUNG, MARRIED], 'married'],
    [[], null],
  ] as const)('%j', (made, kind) => expect(love(...made)?.mainKind).toBe(kind));

  test('counts and score', () => {
    // Eight hits of which two are 凶: 20 + 6 × 8 − 3 × 2 = 62, and six or more hits reach the top
    // tier.
    expect(love(...times(6, YOUNG), ...times(2, { ...YOUNG, w: '凶' }))).toMatchObject({
      score: 62,
      tier: '动静很大',
      counts: { young: 8 },
    });
    // 20 + 6 × 15 = 110, held at the cap of 95.
    expect(love(...times(15, YOUNG))?.score).toBe(95);
    // Without 流 among its layers the formula counts for the decade, so the year keeps the base
    // score of 20 and has no lines.
    const behind = love({ ...YOUNG, lvs: ['本', '大'] });
    expect(behind).toMatchObject({ score: 20, tier: '几乎没有', lines: [] });
    expect(behind?.head).toContain('（大限层另有 1 条在铺底）');
  });

  test('the source is the side that most formulas begin from', () => {
    expect(love(MARRIED, YOUNG, YOUNG)?.detail).toContain('（子宫起 2 条）');
    // 奉 names no side that has a source text, so the sentence is left out.
    expect(love({ n: '奉子成婚' })?.detail).not.toContain('来源看');
  });
});

describe('two people in a year', () => {
  const year = ZW.liunian(CHART, 2026);
  // In 2026 the life palace stands on 午, so the year's partner palace is that on 辰.
  const partner = CHART.palaces.find(({ branch }) => branch === 4);
  // The four transformations are taken by position: 禄 is the first and 忌 the fourth.
  const [lu, , , ji] = partner ? ZW.sihuaFor(CHART, partner.gan) : [];
  // Branch 0 faces the year's life palace on 午, which makes it the year's 迁移.
  const named = (role: '命宫' | '迁移') =>
    CHART.palaces.find(({ branch }) => branch === (role === '命宫' ? year.branch : 0))?.name ?? '命宫';

  test('what the partner brings, and what comes in from outside', () => {
    const chart = withStars({ [lu?.star ?? '']: named('命宫'), [ji?.star ?? '']: named('迁移') });
    const reading = ZWINF.peach(chart, holding(), ZWFORM);
    const texts = reading?.events.map(({ t, w }) => `${w} ${t.split('：')[0]}`);
    expect(texts).toEqual(
      expect.arrayContaining(['2 流年夫妻宫化禄入流年命宫', '-1.5 流年夫妻宫化忌入流年迁移，冲流年命宫']),
    );
  });

  test('months in calendar order, the strongest named', () => {
    const reading = ZWINF.peach(CHART, holding(), ZWFORM);
    const months = reading?.months ?? [];
    // The page lists months by calendar, so the strongest has to be found again here before it is
    // compared with the one named in the detail.
    const strongest = months.toSorted((a, b) => b.score - a.score)[0];
    expect(months.map(({ m }) => m)).toEqual(months.map(({ m }) => m).toSorted((a, b) => a - b));
    expect(months.every(({ score }) => score >= 3)).toBe(true);
    expect(reading?.detail).toContain(`最明显的是${strongest?.name}`);
  });
});

// The page was evaluated for 2025, when the boy is 11 and stopped by the age gate. In 2026 he is
// 12, which passes the gate but still reads as friendship; at 16 that remark is gone. The later
// years do not match the page's year, so the engine evaluates them, and without an engine there is
// no reading.
test('the asked year is evaluated afresh, and the age in it decides what is said', () => {
  const boy = ZW.chartFromSolar({ y: 2015, m: 5, d: 3, hourZhi: 3, gender: 'm' });
  const page = ZWFORM.evaluate(boy, { liunianYear: 2025 });
  const ask = (q: string) => ZWINF.peach(boy, page, ZWFORM, { q, label: '感情' });
  expect(ask('今年')).toMatchObject({ ageGate: true, age: 11, tier: '未到年纪', score: 0 });
  const teen = ask('明年');
  expect(teen?.head).toMatch(/^12 岁 · 按同学交往看\u30002026 /);
  expect(ask('2030年')?.head).toMatch(/^16 岁\u30002030 /);
  expect(ZWINF.peach(boy, page, null)).toBeNull();
});
