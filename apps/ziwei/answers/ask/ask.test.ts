import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import type { Chart, Gender } from '../../core/types.ts';
import { type FormulaItem, type FormulaResult, type YearRank, ZWFORM } from '../../formula/index.ts';
import { type AskAnswer, type NoAnswer, ZWASK } from './index.ts';
import '../lunming/index.ts';
import { intentOf } from './match.ts';
import type { RankingEngine } from './timing.ts';

const { ask, askable, kinFocus, match, palaceFact, SAMPLES, selfHua, timing, TOPIC_KEY } = ZWASK;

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
    ['姑娘喜欢我吗', '感情', 4],
    ['老板娘对我好吗', '事业', 2],
    ['今年运势怎么样', '流年', 13],
  ])('%s: %s', (q, topic, score) => {
    expect(match(q)).toMatchObject({ topic: { k: topic }, score });
  });

  test.each([['　 '], ['ABC'], ['constructor']])('%j matches nothing', (q) => expect(match(q)).toBeNull());

  test('every sample reaches its topic, and is known for what it asks', () => {
    expect(SAMPLES.map((q) => `${match(q)?.topic.k} ${intentOf(q)}`)).toEqual([
      '流年 how',
      '学业 how',
      '学业 how',
      '感情 how',
      '感情 when',
      '事业 how',
      '财运 how',
      '健康 how',
      '家庭 how',
      '子女 whether',
      '合伙 how',
      '出外 whether',
    ]);
    expect(['今年什么时候升职', '近几年会不会搬家', '会不会搬家'].map(intentOf)).toEqual([
      'when',
      'when',
      'whether',
    ]);
  });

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

const born = (year: number, gender: Gender = 'f') =>
  ZW.chartFromLunar({ year, month: 6, day: 2, hourZhi: 9, gender });
const WOMAN = born(1987);

const [ITEM] = ZWFORM.evaluate(WOMAN, { liunianYear: 2026 }).items;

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

const resultOf = (items: FormulaItem[]): Parameters<typeof ask>[1] => ({
  anchor: { 本: 0, 大: null, 流: 6 },
  liunianYear: 2026,
  tally: { hit: 4, xiong: 1 },
  items,
});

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
    const items = names.map((n) => item({ n, ...(n === '甲' ? { hits: [year], lvs: ['流'] } : {}) }));
    const answer = askWith(items, '和父母关系怎么样');
    expect(answer.good.map(({ n }) => n)).toEqual(['丙', '丁', '戊', '己', '乙乙']);
    expect(answer).toMatchObject({
      more: { good: 2, bad: 0 },
      stats: { hit: 7, ji: 7, lnHit: 1, baseRate: 25 },
    });
  });

  test('advice on safety keeps a neutral name and comes last', () => {
    const { bad } = askWith(
      [item({ n: '被打·六亲权冲', w: '凶' }), item({ n: '父冲命父冲命', w: '凶' })],
      '家里怎么样',
    );
    expect(bad.map(({ n }) => n)).toEqual(['父冲命父冲命', '人身安全']);
  });

  test('a lawsuit belongs to the family only when it is asked about', () => {
    const items = [item({ sub: '官司是非' })];
    expect(askWith(items, '家里怎么样').stats.total).toBe(0);
    expect(askWith(items, '家里的官司').stats.total).toBe(1);
  });

  test.each([
    ['a man', born(1987, 'm'), '月事迟了就验一下。', '身体要注意什么'],
    ['a girl', born(2016), '怀孕的计划说给对方听。', '身体要注意什么'],
    ['a boy', born(2012, 'm'), '恋爱谈得正热。', '能考上吗'],
    ['a pensioner', born(1950), '备孕的两个人早点睡。', '身体要注意什么'],
    ['a pensioner', born(1950, 'm'), '带病上班容易加重负担。', '身体要注意什么'],
  ])('%s isn’t told what is meant for others', (_, chart, x, q) => {
    const told = item({ cat: q === '能考上吗' ? '学业' : '健康', rawX: x });
    const fitting = item({ ...told, n: '命科入疾', rawX: '今晚早点睡。' });
    expect(askWith([told, fitting], q, chart).good.map(({ n }) => n)).toEqual(['命科入疾']);
    expect(askWith([told], q, born(1990)).good.length).toBe(1);
  });

  test('nobody under eighteen hears of love affairs, by whichever question', () => {
    const { good, bad, xiang, loveSrc } = askReal('感情怎么样', born(2011));
    expect([good, bad, xiang, loveSrc]).toEqual([[], [], [], '']);
  });
});

describe('the sentences of an answer', () => {
  test('what was always there isn’t said to move this year', () => {
    expect(askWith([item({})], '家里怎么样').verdict).toMatch(/1 条引动：偏顺 1 条.*今年没有另外引动/);
    expect(askWith([item({ lvs: ['本', '流'] })], '家里怎么样').verdict).toContain('今年确实在动');
  });

  test('a relative’s health isn’t read off the asker’s formulas in silence', () => {
    const items = [item({ cat: '健康' })];
    expect(askWith(items, '我妈身体怎么样').verdict).toMatch(/^以下说的是你自己，不是母亲。/);
    expect(askWith(items, '身体怎么样').verdict).toMatch(/^「/);
  });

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
    expect(answer.procedure?.steps.find(({ k }) => k === '八')?.items.length).toBe(roles.length);
  });

  test('somebody in danger is led to people, not to the stars', () => {
    const questions = ['感情不好，我不想活了', '老公打我怎么办'];
    for (const q of questions)
      expect(ask(WOMAN, resultOf([]), q)).toMatchObject({ ok: false, reason: 'help' });
    expect(ask(WOMAN, resultOf([]), '老板不打我电话，工作没了吗').ok).toBe(true);
  });

  test('a question without a topic is answered with what can be asked', () => {
    expect(ask(WOMAN, resultOf([]), 'ABC')).toMatchObject({ ok: false, reason: 'nomatch', q: 'ABC' });
  });
});

describe('the years', () => {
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

  test('outside any decade the next twelve years are ranked, a quarter in front and a quarter behind', () => {
    const found = timing(WOMAN, resultOf([]), engine, '感情');
    expect(found).toMatchObject({ win: '未来十二年', cur: { year: 2026, tier: '靠前', note: '—' } });
    expect([found?.top, found?.low].map((rows) => rows?.map(({ year }) => year))).toEqual([
      [2026, 2027, 2028],
      [2036, 2037],
    ]);
  });

  test('a year isn’t told by a name that frightens, or that is meant for others', () => {
    const bad = ['外人强暴·奴权忌入疾子', '怀孕·子入疾', '疾冲命'];
    const F = { ...engine, rank: () => ranked([2026]).map((row) => ({ ...row, bad })) };
    const items = [item({ n: '怀孕·子入疾', rawX: '怀孕的机会多些。', cat: '健康' })];
    expect(timing(born(1956, 'm'), resultOf(items), F, '健康')?.cur?.note).toBe('需留意：疾冲命');
  });

  test('a decade in 子 is one too', () => {
    const [{ daxian }] = WOMAN.palaces.filter(({ branch }) => branch === 0) as [Chart['palaces'][0]];
    const R = { ...resultOf([]), anchor: { 本: 0, 大: 0, 流: 6 } } satisfies Pick<FormulaResult, 'anchor'>;
    expect(timing(WOMAN, R, engine, '感情')?.win).toBe(`本大限 ${daxian.join('–')} 岁`);
  });

  test('when the best years are over, the best ones ahead are named', () => {
    const love = item({ cat: '感情' });
    const asked = (years: number[]) => {
      const F = { ...engine, rank: () => ranked(years) };
      return answered(ask(WOMAN, resultOf([love]), '什么时候结婚', { F })).verdict;
    };
    expect(asked([2021, 2030, 2027, 2029])).toBe(
      '按条文排在前面的是 2021，排在后面的是 2029。前面这几年已经过去，往后看，最靠前的是 2030、2027。',
    );
    expect(asked([2030, 2021, 2027, 2029])).toBe('按条文排在前面的是 2030，排在后面的是 2029。');
  });
});

test('a palace is told by its stars, in plain order', () => {
  expect(palaceFact(CHART, '夫')).toEqual(palaceFact(CHART, '夫妻'));
  expect(palaceFact(CHART, '命')?.text).toMatch(/^命宫（戊寅）：主星 /);
  const [star] = CHART.sihua;
  const moved = withStars({ [star.star]: '田宅' });
  expect(palaceFact(moved, '田宅')?.hua).toContain(`${star.star}化禄`);
  expect(palaceFact(CHART, '客厅')).toBeNull();
});

test('what runs off by itself is summed up', () => {
  const selfAt = (types: string) => {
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
