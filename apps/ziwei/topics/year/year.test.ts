/*
 * Holds the year readings to their wording and weights, both for the year as a whole and for one
 * topic. The stars that the 2026 stem transforms are read from the engine, then placed by
 * withStars, so a case decides which palaces are touched without naming a star. The last tests run
 * over the whole list of topics and one unknown key.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWINF } from '../infer.ts';

const YEAR = 2026;
const page = { liunianYear: YEAR };
/**
 * Relies on the engine listing 禄, 权, 科, 忌 in this order; another order would swap the roles in the
 * cases below.
 */
const [lu, quan, ke, ji] = ZW.liunian(CHART, YEAR).sihua.map(({ star }) => star) as [
  string,
  string,
  string,
  string,
];

describe('a year as a whole', () => {
  test('two transformations in one palace name its part of life once', () => {
    const chart = withStars({ [lu]: '疾厄', [quan]: '疾厄', [ke]: '财帛', [ji]: '迁移' });
    const flow = ZWINF.flowYear(chart, page, null);
    const body = ZWINF.FLOW_SAY.疾厄;
    expect(flow?.head).toContain(`${body.禄}，${body.权.replace('身体这边', '')}；`);
    // 迁移 faces the life palace.
    expect(flow?.chong).toEqual({
      pal: '命宫',
      life: '自己',
      fromLife: '在外跑动',
      say: ZWINF.FLOW_SAY.命宫.忌,
    });
    expect(flow?.lines.at(-1)).toMatchObject({
      w: 5,
      t: expect.stringContaining('忌犯迁移之对宫 → 命宫被压'),
    });
  });

  test('the year on the life palace turns on oneself; another than the one on the page isn’t called 今年', () => {
    // The life palace stands on 寅, as does 2022.
    expect(ZWINF.flowYear(CHART, { liunianYear: 2022 }, null)?.head).toMatch(/今年的重心在你自己这块。$/);
    const other = ZWINF.flowYear(CHART, page, null, { q: '2022年怎么样' })?.head;
    expect(other).toMatch(/这一年的重心在你自己这块。$/);
    expect(other).not.toContain('今年');
  });
});

describe('a topic in a named year', () => {
  // 交友 lies outside what 财运 looks at, so stars put there count for nothing; the last case puts all
  // four there.
  test.each([
    ['a single 忌 weighs', { [lu]: '子女', [quan]: '子女', [ke]: '子女', [ji]: '财帛' }, '压得重'],
    ['two lighter ones stir', { [lu]: '财帛', [quan]: '田宅', [ke]: '交友', [ji]: '交友' }, '有引动'],
    ['one touches', { [lu]: '财帛', [quan]: '交友', [ke]: '交友', [ji]: '交友' }, '沾到边'],
    ['none', { [lu]: '交友', [quan]: '交友', [ke]: '交友', [ji]: '交友' }, '今年没出象'],
  ] as const)('%s', (_, stars, tier) =>
    expect(ZWINF.yearly(withStars(stars), page, null, '财运')?.tier).toBe(tier),
  );

  test('the layers never repeat a sentence', () => {
    const topics = Object.keys(ZWINF.JC_CFG);
    const heads = topics.map((topic) => ZWINF.yearly(CHART, page, null, topic)?.head ?? '');
    // Cuts a headline into its sentences, without the layer prefixes, so that a repeat under 今年,
    // 这十年 or 底色 shows up; pieces of five characters or fewer don't count.
    const twice = heads.filter((head) => {
      const says = head.split(/[。；]|今年：|这十年：|底色：/).filter((say) => say.length > 5);
      return new Set(says).size < says.length;
    });
    expect(heads).toHaveLength(11);
    expect(twice).toEqual([]);
  });

  test('no such topic', () => expect(ZWINF.yearly(CHART, page, null, '流年')).toBeNull());
});
