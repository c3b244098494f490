/*
 * Follows a question from its wording to the finished answer: topic, intent and relative first,
 * then the points, sentences, years and palaces. Whole answers come either from the real rule base
 * or from handmade items with a fixed tally, so that counts can be foretold. The year is 2026
 * throughout, which keeps ages and rankings from shifting with the calendar.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import type { Chart, Gender } from '../../core/types.ts';
import { type FormulaItem, type FormulaResult, type YearRank, ZWFORM } from '../../formula/index.ts';
import { type AskAnswer, type NoAnswer, ZWASK } from './index.ts';
import '../lunming/index.ts';
import { intentOf } from './match.ts';
import type { RankingEngine } from './timing.ts';

const { ask, askable, kinFocus, match, palaceFact, selfHua, timing, TOPIC_KEY } = ZWASK;

describe('what a question is about', () => {
  test.each([
    ['面试', '学业', 2],
    ['面试机会', '事业', 6],
    ['留学', '学业', 2],
    ['出国 留学', '出外', 4],
    ['职业方向', '事业', 10],
    ['合伙能赚钱吗', '合伙', 14],
    ['自己开店怎么样', '合伙', 16],
    ['老公收入怎么样', '感情', 2],
    ['我妈身体怎么样', '健康', 2],
    ['今年运势怎么样', '流年', 13],
  ])('%s: %s', (q, topic, score) => {
    expect(match(q)).toMatchObject({ topic: { k: topic }, score });
  });

  // Plain objects inherit a property named constructor; it must not pass for a known word.
  test.each([['　 '], ['ABC'], ['constructor']])('%j matches nothing', (q) => expect(match(q)).toBeNull());

  test('sixty questions reach the topics that their words name', () => {
    const asked: Record<string, string> = {
      流年: '今年运势怎么样 明年运气好吗',
      学业: '我能考上大学吗 考研能上岸吗 孩子成绩怎么样 面试能过吗 今年能考上吗 学历如何',
      感情: '感情怎么样 什么时候结婚 老公对我好吗 会不会离婚 前任会回来吗 何时脱单 相亲能成吗 老公收入怎么样',
      事业:
        '什么时候能升职 该不该跳槽 公司会不会裁员 适合做什么工作 适合什么行业 店铺什么时候有起色 茶馆生意怎么样 ' +
        '公司有小人吗 做副业好吗 家里的生意能好起来吗',
      合伙: '和弟弟合伙行吗 自己开店怎么样 合伙人靠谱吗',
      财运:
        '财运如何 能不能发财 这辈子能发财吗 今年能赚多少钱 工资什么时候涨 买房合适吗 股票会不会亏 贷款批得下来吗 ' +
        '副业收入怎么样 2028年财运',
      家庭: '和父母关系怎么样 和婆婆合得来吗 领导喜欢我吗 同事会不会帮我 父母身体好吗 外公身体怎么样',
      健康: '身体要注意什么 最近老失眠 会不会生病 该不该手术 我妈身体怎么样',
      子女: '要不要孩子 什么时候怀孕 孩子会幸福吗 二胎是男孩女孩',
      出外: '该不该出国 出国留学好不好 明年适合搬家吗 去外地发展怎么样 近几年会不会搬家',
      是非: '官司能赢吗 会不会被起诉',
      性格: '我是什么性格 为什么总是急躁',
    };
    // Gathers the questions that went astray instead of stopping at the first, so a failure shows
    // them all.
    const misled = Object.entries(asked).flatMap(([topic, questions]) =>
      questions.split(' ').filter((q) => match(q)?.topic.k !== topic),
    );
    expect(misled).toEqual([]);
  });

  // The same verb can fall under each intent: 会不会搬家 asks whether, 近几年会不会搬家 asks when, and 今年会不会升职,
  // with its year already given, asks how.
  test.each([
    ['when', '什么时候结婚 今年什么时候升职 何时脱单 近几年会不会搬家'],
    ['how', '今年能考上吗 今年会不会升职 感情怎么样'],
    ['whether', '要不要孩子 该不该出外 会不会搬家'],
  ])('%s: %s', (intent, questions) => {
    expect(questions.split(' ').map(intentOf)).toEqual(questions.split(' ').map(() => intent));
  });

  // One focus comes back even where two relatives are named: the parents-in-law together have an
  // entry of their own, while 我妈和婆婆 gives the mother.
  test.each([
    ['公公和婆婆身体', '公婆'],
    ['我妈和婆婆', '母亲'],
    ['老公的妈妈', '母亲'],
    ['岳父', '公公／岳父'],
    ['今年运势', undefined],
  ])('%s names %s', (q, who) => expect(kinFocus(q)?.who).toBe(who));

  test('the list of topics is the caller’s own', () => {
    askable().pop();
    expect(askable()).toEqual(TOPIC_KEY);
  });
});

/**
 * Month, day and hour stay fixed, so charts differ only by the year and gender that a test names.
 */
const born = (year: number, gender: Gender = 'f') =>
  ZW.chartFromLunar({ year, month: 6, day: 2, hourZhi: 9, gender });
const WOMAN = born(1987);

/**
 * A real item serves as the pattern for handmade ones, so they carry every field that the engine
 * fills in.
 */
const [ITEM] = ZWFORM.evaluate(WOMAN, { liunianYear: 2026 }).items;

/**
 * By default a favourable main formula that hits in the lasting layer 本. The given fields are
 * spread last and win, but nothing is kept in step: a test that changes lvs keeps the old hits
 * unless it replaces them too.
 */
function item(fields: Partial<FormulaItem>): FormulaItem {
  if (!ITEM) throw new Error('the rule base is empty');
  const hits = [
    { pair: { fl: '本', tl: '本' }, text: '说明', lv: '本', lvs: ['本'], f: { s: [], d: [] } },
  ] as const;
  return {
    ...ITEM,
    cat: '六亲',
    sub: '父母关系',
    n: '父科入命',
    x: '有话好说。',
    w: '吉',
    main: true,
    hit: true,
    hits,
    lvs: ['本'],
    innate: true,
    ...fields,
  };
}

/**
 * The tally is fixed and not counted from the items; its 1 in 4 is the baseRate of 25 expected
 * below. 大 is null for a chart outside any decade, and 流 is 6 for 午, the branch of 2026, with 子 as
 * 0.
 */
const resultOf = (items: FormulaItem[]): Parameters<typeof ask>[1] => ({
  anchor: { 本: 0, 大: null, 流: 6 },
  liunianYear: 2026,
  tally: { hit: 4, xiong: 1 },
  items,
});

/**
 * Narrows the union for the tests, and throws the hint so that an unmatched question explains its
 * own failure.
 */
const answered = (answer: AskAnswer | NoAnswer): AskAnswer => {
  if (!answer.ok) throw new Error(answer.hint);
  return answer;
};
const askWith = (items: FormulaItem[], q: string, chart: Chart = WOMAN) =>
  answered(ask(chart, resultOf(items), q));
const askReal = (q: string, chart: Chart = WOMAN) =>
  answered(ask(chart, ZWFORM.evaluate(chart, { liunianYear: 2026 }), q));

describe('the points of an answer', () => {
  test('lasting layers first, five of a grade, each name once, while all are counted', () => {
    const names = ['甲', '乙乙', '丙', '丁', '戊', '己', '丙'];
    const year = { ...item({}).hits[0], lv: '流' } as FormulaItem['hits'][number];
    // Only 甲 is moved to the yearly layer, in hits and lvs alike; it then loses its place among
    // the five although it comes first here.
    const items = names.map((n) => item({ n, ...(n === '甲' ? { hits: [year], lvs: ['流'] } : {}) }));
    const answer = askWith(items, '和父母关系怎么样');
    expect(answer.good.map(({ n }) => n)).toEqual(['丙', '丁', '戊', '己', '乙乙']);
    // All seven items count as 吉, the second 丙 included, and five are listed, so more.good is 7 −
    // 5 = 2.
    expect(answer).toMatchObject({
      more: { good: 2, bad: 0 },
      stats: { hit: 7, ji: 7, lnHit: 1, baseRate: 25 },
    });
  });

  test('a lawsuit belongs to the family only when it is asked about', () => {
    const items = [item({ sub: '官司是非' })];
    // The item is a hit in both asks, so a total of 0 means that it was kept out of the pool
    // before any counting.
    expect(askWith(items, '家里怎么样').stats.total).toBe(0);
    expect(askWith(items, '家里的官司').stats.total).toBe(1);
  });

  test('a formula on women’s bodies belongs to women’s answers alone', () => {
    const told = item({ cat: '健康', rawX: '子宫要保养。' });
    // The two asks differ only in the chart's gender, as WOMAN is born(1987) with the default f.
    expect(askWith([told], '身体要注意什么', born(1987, 'm')).stats.total).toBe(0);
    expect(askWith([told], '身体要注意什么').stats.total).toBe(1);
  });

  test('nobody under eighteen hears of love affairs, by whichever question', () => {
    // From 2011 to 2026 is fifteen years, so this chart is under age even if the year of birth
    // counts as one.
    const { good, bad, xiang, loveSrc } = askReal('感情怎么样', born(2011));
    expect([good, bad, xiang, loveSrc]).toEqual([[], [], [], '']);
  });
});

describe('the sentences of an answer', () => {
  test('what was always there isn’t said to move this year', () => {
    expect(askWith([item({})], '家里怎么样').verdict).not.toContain('今年确实在动');
    // Just lvs changes here while hits still name 本 alone, so the sentence depends on lvs.
    expect(askWith([item({ lvs: ['本', '流'] })], '家里怎么样').verdict).toContain('今年确实在动');
  });

  // Income outranks the topic: 老公收入怎么样 matches 感情, yet its label and palaces are those of income.
  // A relative steers the palaces only under family or children, which is how 和我妈关系怎么样 comes to
  // 兄弟.
  test.each([
    ['今年收入怎么样', '收入与进项', ['官禄', '交友'], /^问的是收入/],
    ['老公收入怎么样', '收入与进项', ['官禄', '交友'], /./],
    ['股票能不能买', '财运与理财', ['财帛', '田宅'], /^问的是投资/],
    ['贷款批得下来吗', '财运与理财', ['交友', '田宅'], /^问的是借贷与周转/],
    ['和我妈关系怎么样', '家庭与六亲', ['兄弟'], /父母关系/],
    ['今年运势怎么样', '综合流年', ['命宫'], /^$/],
  ])('%s', (q, label, roles, verdict) => {
    const answer = askReal(q);
    expect(answer.label).toBe(label);
    expect(answer.facts.map(({ role }) => role)).toEqual(roles);
    expect(answer.verdict).toMatch(verdict);
    // Step 八 has one item for each palace told. The procedure is looked up at run time, hence the
    // import of lunming for its effect alone.
    expect(answer.procedure?.steps.find(({ k }) => k === '八')?.items.length).toBe(roles.length);
  });

  test('a question without a topic is answered with what can be asked', () => {
    expect(ask(WOMAN, resultOf([]), 'ABC')).toMatchObject({ ok: false, reason: 'nomatch', q: 'ABC' });
  });
});

describe('the years', () => {
  // Rows without any merit of their own, so the order of the years passed in is the whole ranking.
  const ranked = (years: readonly number[]): YearRank[] =>
    years.map((year) => ({
      year,
      ganzhi: '',
      branch: 0,
      dx: null,
      score: 0,
      ji: 0,
      xiong: 0,
      xiang: 0,
      hit: 0,
      total: 0,
      good: [],
      bad: [],
      da: [],
    }));
  const engine: RankingEngine = {
    yearsOfDaxian: ZWFORM.yearsOfDaxian,
    rank: (_, { years = [] } = {}) => ranked(years),
  };

  // With 大 null the window runs from 2026 to 2037. The stub keeps calendar order, so the first
  // three years come out on top and the last two at the bottom.
  test('outside any decade the next twelve years are ranked, a quarter in front and a quarter behind', () => {
    const found = timing(WOMAN, resultOf([]), engine, '感情');
    expect(found).toMatchObject({ win: '未来十二年', cur: { year: 2026, tier: '靠前', note: '—' } });
    expect([found?.top, found?.low].map((rows) => rows?.map(({ year }) => year))).toEqual([
      [2026, 2027, 2028],
      [2036, 2037],
    ]);
  });

  // ask calls timing without a guard of its own, so the error has to be caught within timing for
  // the rest of the answer to survive.
  test('a ranking that fails costs the answer only its years', () => {
    const rank = () => {
      throw new Error('no ranking');
    };
    const answer = answered(ask(WOMAN, resultOf([item({})]), '家里怎么样', { F: { ...engine, rank } }));
    expect(answer).toMatchObject({ timing: null, stats: { hit: 1 } });
  });

  // The branch 子 is 0, so a decade has to be told from none by comparing with null; a test for
  // truth would fall back to the twelve years.
  test('a decade in 子 is one too', () => {
    const [{ daxian }] = WOMAN.palaces.filter(({ branch }) => branch === 0) as [Chart['palaces'][0]];
    const R = { ...resultOf([]), anchor: { 本: 0, 大: 0, 流: 6 } } satisfies Pick<FormulaResult, 'anchor'>;
    expect(timing(WOMAN, R, engine, '感情')?.win).toBe(`本大限 ${daxian.join('–')} 岁`);
  });

  test('a question for a time is answered with the years that stand out', () => {
    // Ranking order counts here, not calendar order: 2030 leads and 2029 closes the list, and
    // those are the two years in the sentence.
    const F = { ...engine, rank: () => ranked([2030, 2021, 2027, 2029]) };
    const { verdict } = answered(ask(WOMAN, resultOf([item({ cat: '感情' })]), '什么时候结婚', { F }));
    expect(verdict).toBe('按条文排在前面的是 2030，排在后面的是 2029。');
  });
});

test('a palace is told by its stars, in plain order', () => {
  expect(palaceFact(CHART, '夫')).toEqual(palaceFact(CHART, '夫妻'));
  expect(palaceFact(CHART, '命')?.text).toMatch(/^命宫（戊寅）：主星 /);
  const [star] = CHART.sihua;
  // The birth year's transformation belongs to the star, so it must turn up in whichever palace
  // the star is moved to.
  const moved = withStars({ [star.star]: '田宅' });
  expect(palaceFact(moved, '田宅')?.hua).toContain(`${star.star}化禄`);
  expect([palaceFact(CHART, '客厅'), palaceFact({}, '命'), match(null)]).toEqual([null, null, null]);
});

test('what runs off by itself is summed up', () => {
  const selfAt = (types: string) => {
    // Marks self-transformations in the first palace alone, one for each type named in the string:
    // 科忌 gives two, both in 命宫.
    const palaces = CHART.palaces.map((palace, i) => ({
      ...palace,
      feixing: palace.feixing.map((fly) => ({ ...fly, self: i === 0 && types.includes(fly.type) })),
    }));
    return selfHua({ ...CHART, palaces } as unknown as Chart);
  };
  expect(selfAt('')).toMatchObject({ count: 0, lead: expect.stringContaining('聚得住') });
  expect(selfAt('科忌')?.lead).toMatch(/2 处（命宫·.*自化科、命宫·.*自化忌）.*一处忌出配一处科出/);
  expect(selfAt('权')?.lead).toMatch(/留不住。$/);
});
