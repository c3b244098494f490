/*
 * Checks which transformations reach a topic, how they are weighed, and how jcRead turns them into
 * a headline and lines. The tests move named stars into chosen palaces of one fixed chart, so that
 * a given transformation must land where the case needs it. They look first at the bare hits, then
 * at the sentences made from them, with the year 2026 shared by most set-ups. Missing charts,
 * unknown topics and years before the first decade are covered, too.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { palaceOf } from '../../core/palaces.ts';
import { ZWINF } from '../infer.ts';
import { JC_SELF } from './says.ts';

const YEAR = 2026;
/**
 * The four come in a fixed order, which the tests index: place 2 is 科 and place 3 is 忌.
 */
const { sihua } = ZW.liunian(CHART, YEAR);
/**
 * Birth and decade are left out, so that the first hit is the weightiest of the year itself.
 */
const ofYear = (chart: typeof CHART, topic: string) =>
  ZWINF.jcHits(chart, topic, YEAR).filter(({ layer }) => layer === '流年');

describe('what reaches a topic', () => {
  test('a 忌 from the palace opposite weighs more than one inside, and more than anything else', () => {
    // 官禄 faces 夫妻.
    const struck = ofYear(withStars({ [sihua[3].star]: '夫妻', [sihua[2].star]: '官禄' }), '学业');
    expect(struck[0]).toMatchObject({ type: '忌', rel: '冲', role: '冲官禄', pal: '夫妻宫', w: 5 });
    expect(struck).toContainEqual(expect.objectContaining({ type: '科', rel: '入', role: '官禄', w: 2.2 }));
  });

  // 事业 goes by 官禄 and 命宫, and the stem of 命宫 is read in any case, so the same turn could be met
  // twice. One hit must remain, with the 4 that 忌 has for 自.
  test('a palace that turns its own star counts once, though the life palace is a topic palace, too', () => {
    const [life] = CHART.palaces;
    const [, , , ji] = ZW.sihuaFor(CHART, life.gan);
    const own = ZWINF.jcHits(withStars({ [ji.star]: '命宫' }), '事业', YEAR).filter(
      ({ rel }) => rel === '自',
    );
    expect(own).toEqual([expect.objectContaining({ src: '命宫戊干', type: '忌', role: '命宫', w: 4 })]);
  });

  // 迁移 and 命宫 are both palaces of the topic, so what stands opposite one is already inside the
  // other. The check on the length keeps an empty list from passing for a list without 冲.
  test('the palaces of 出外 face each other, so all that comes is inside', () => {
    const relations = ZWINF.jcHits(CHART, '出外', YEAR).map(({ rel }) => rel);
    expect(relations.length).toBeGreaterThan(0);
    expect(relations).not.toContain('冲');
  });

  // 1980 lies before the first decade: that layer stays empty, while birth and the year still give
  // hits.
  test('no topic, no chart, no decade yet', () => {
    expect([ZWINF.jcHits(CHART, 'constructor', YEAR), ZWINF.jcHits(null, '学业', YEAR)]).toEqual([[], []]);
    expect(ZWINF.jcRead(CHART, null, null, '流年')).toBeNull();
    const unborn = ZWINF.jcRead(CHART, null, null, '学业', { year: 1980 });
    expect(unborn?.layers.大限).toEqual([]);
    expect(unborn?.hits.length).toBeGreaterThan(0);
  });
});

describe('the reading', () => {
  // Splitting by the sentence gives two pieces exactly when it occurs once in the headline. The
  // lines keep it under both layers.
  test('each layer opens with its weightiest sentence, and no sentence comes twice', () => {
    // Both the birth year's and this year's 忌 stand in 官禄: the year adds nothing to the headline.
    const chart = withStars({ [CHART.sihua[3].star]: '官禄', [sihua[3].star]: '官禄' });
    const { head, lines } = ZWINF.jcRead(chart, { liunianYear: YEAR }, null, '学业') ?? {};
    const stuck = ZWINF.JC_SAY.学业.官禄.忌;
    expect(head?.split(stuck)).toHaveLength(2);
    expect(lines?.filter(({ t }) => t.endsWith(stuck)).map(({ layer }) => layer)).toEqual(
      expect.arrayContaining(['本命', '流年']),
    );
  });

  // 子女 has a single palace, and 田宅 faces it. The sentence is looked up under 冲, not under the name
  // of the palace struck.
  test('a blow from outside has one sentence for all of 子女', () => {
    const chart = withStars({ [sihua[3].star]: '田宅' });
    const { lines } = ZWINF.jcRead(chart, { liunianYear: YEAR }, null, '子女') ?? {};
    expect(lines?.map(({ t }) => t)).toContain(
      `【流年】丙午年 ${sihua[3].star}化忌冲田宅宫 → ${ZWINF.JC_SAY.子女.冲.忌}`,
    );
  });

  test('says so when nothing comes in', () => {
    const empty = { ...palaceOf(CHART, '兄弟'), stars: [] };
    // All palaces become copies of 兄弟 without stars and keep just their own branch, so no
    // transformed star has a place to stand.
    const chart = { ...CHART, palaces: CHART.palaces.map((palace) => ({ ...empty, branch: palace.branch })) };
    const reading = ZWINF.jcRead(chart as unknown as typeof CHART, null, null, '学业');
    expect(reading).toMatchObject({ motion: 'none', lines: [], hits: [] });
    expect(reading?.head).toContain('三层都没有四化进来');
  });
});

// The sentence must come from JC_SELF, which knows no topic, and not from the texts of 财运.
test('self-transformations read alike in every topic', () => {
  const [, , , ji] = ZW.sihuaFor(CHART, palaceOf(CHART, '财帛').gan);
  const chart = withStars({ [ji.star]: '财帛' });
  const said = ZWINF.jcRead(chart, null, null, '财运', { year: YEAR })?.lines.map(({ t }) => t);
  expect(said).toContainEqual(expect.stringContaining(`（本宫自化） → ${JC_SELF.忌}`));
});
