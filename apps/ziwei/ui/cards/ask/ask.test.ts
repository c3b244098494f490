import { describe, expect, test } from 'vitest';
import '../../../answers/lunming/index.ts';
import '../../../course/jiaocai/index.ts';
import { ZW } from '../../../chart/engine/index.ts';
import type { Branch, Gender } from '../../../core/types.ts';
import { ZWFORM } from '../../../formula/index.ts';
import { repeated } from '../../../fxvoice/sentences.fixture.ts';
import { initialState } from '../../state.ts';
import { type Answer, answerTo } from './answer.ts';
import { askKey } from './key.ts';
import { standOut, topicYearScore } from './reports/years.ts';
import { resultOf } from './result.ts';
import { timingFor } from './timing.ts';
import { EXPECTING, FIRST, PUPILS, RETIRED_PEOPLE, UNSEEN } from './worry-texts.ts';

const YEAR = 2026;
const born = (y: number, m: number, d: number, hourZhi: Branch, gender: Gender) =>
  ZW.chartFromSolar({ y, m, d, hourZhi, gender });
const PEOPLE = {
  man: born(1990, 6, 15, 5, 'm'),
  woman: born(1988, 11, 2, 9, 'f'),
  student: born(2004, 3, 8, 7, 'm'),
  grandpa: born(1960, 1, 9, 8, 'm'),
  girl15: born(2011, 5, 8, 1, 'f'),
  boy10: born(2016, 3, 8, 1, 'm'),
  girl6: born(2021, 5, 8, 1, 'f'),
};
type Who = keyof typeof PEOPLE;

const contextOf = (chart: (typeof PEOPLE)[Who], year = YEAR) => ({
  year,
  ln: ZW.liunian(chart, year),
  dx: null,
  xx: null,
  ly: null,
  lr: null,
  ls: null,
});

function ask(who: Who, question: string) {
  const chart = PEOPLE[who];
  const formulas = ZWFORM.evaluate(chart, { liunianYear: YEAR });
  return answerTo(question, { chart, ctx: contextOf(chart), formulas, options: { lyMonth: 5 } });
}

function answered(who: Who, question: string): Answer {
  const answer = ask(who, question);
  if (!answer.ok) throw new Error(`${question}: ${answer.hint}`);
  return answer;
}

const told = (who: Who, question: string) => resultOf(PEOPLE[who], YEAR, answered(who, question));
const all = (who: Who, question: string): string => {
  const { lead, rest, signs } = told(who, question);
  return [lead, ...rest, ...signs.map(({ text }) => text)].join('\n');
};

describe('which report goes with a question', () => {
  test.each([
    ['man', '感情怎么样', 'peach', 'topic'],
    ['man', '什么时候升职', 'job', 'topic'],
    ['man', '适合做什么工作', 'job', undefined],
    ['man', '生意什么时候有起色', 'job', 'biz'],
    ['man', '今年旺季在哪', 'year', 'biz'],
    ['man', '身体要注意什么', 'health', 'health'],
    ['man', '我是什么性格', undefined, 'nature'],
    ['man', '学历如何', 'edu', 'edu'],
    ['woman', '要不要孩子', 'child', 'child'],
    ['man', '2028年财运怎么样', 'year', undefined],
    ['man', '我妈身体怎么样', 'kinTopic', undefined],
    ['man', '和同事关系怎么样', 'kin', undefined],
    ['girl15', '喜欢的人喜欢我吗', 'peach', undefined],
    ['boy10', '能赚钱吗', 'wealth', undefined],
  ] as const)('%s: %s → %s, %s', (who, question, insight, report) => {
    const answer = answered(who, question);
    expect([answer.insight?.kind, answer.report?.kind]).toEqual([insight, report]);
  });

  test('without a topic a relative’s matter or a trade still gets an answer, anything else a hint', () => {
    expect(answered('man', '做程序员好不好')).toMatchObject({
      label: '做技术',
      insight: { kind: 'industry' },
    });
    expect(ask('man', 'ABC')).toMatchObject({ ok: false, hint: expect.stringContaining('没认出') });
  });

  test('over a child’s chart 孩子 is the one whose chart it is, in either script', () => {
    expect(answered('boy10', '孩子性格怎麼樣').report?.kind).toBe('nature');
    expect(answered('woman', '孩子性格怎么样').insight?.kind).toBe('kin');
  });
});

describe('a worry is answered before the chart, or in its place', () => {
  test.each([
    ['girl15', '同学总欺负我', /12355/],
    ['girl15', '没戴套怎么办', /大人.*110/],
    ['man', '老板拖欠工资怎么办', /12333/],
    ['grandpa', '老伴走了，好孤单', /12356/],
    ['grandpa', '我被人骗了两万块', /110/],
    ['woman', '保健品能不能买', /听医生的/],
    ['man', '能活到90吗', /命盘上看不出来/],
    ['man', '我买的股票什么时候解套', /别借钱/],
    ['woman', '甲状腺结节要不要紧', /听医生的/],
    ['woman', '孩子不想上学', /^先别逼/],
    ['girl15', '我是不是很没用', /12356/],
    ['grandpa', '广场舞认识个女的靠谱吗', /借钱/],
  ] as const)('%s: %s', (who, question, hint) =>
    expect(ask(who, question)).toMatchObject({ ok: false, hint: expect.stringMatching(hint) }),
  );

  test('what a yes means depends on what is asked', () => {
    expect(all('man', '会不会被裁')).not.toMatch(/有机会/);
    expect(all('man', '我妈催婚')).toMatch(/^婚事是你自己的。.*\n母亲多半是/s);
  });

  test.each([
    ['man', '该不该辞职', /下家|谈妥/],
    ['man', '今年会不会升职，能不能买房', /^(?!.*房)/],
    ['woman', '今年能怀孕吗', /说不准/],
    ['man', '要不要离婚，孩子还小', /^离不离/],
    ['woman', '我和他合不合适', /和好/],
    ['man', '欠了网贷怎么办', /利息/],
    ['man', '30岁前能结婚吗', /20\d\d 年/],
    ['student', '毕业了找不到工作', /多投几家/],
  ] as const)('%s: %s has its answer in the first sentence', (who, question, lead) =>
    expect(told(who, question).lead).toMatch(lead),
  );

  test('beside a worry the chart says little, and never lures anybody into debt or bets', () => {
    for (const question of ['欠了网贷怎么办', '适合炒股吗']) {
      expect(told('man', question)).toMatchObject({ signs: [], when: [] });
    }
    expect(all('woman', '老公跟我冷战怎么办')).toMatch(/老公多半是/);
  });

  test('a child whose parents quarrel is comforted, and reads nothing more on them', () => {
    expect(told('boy10', '爸爸妈妈会离婚吗')).toMatchObject({
      lead: expect.stringMatching(/^大人之间的事不怪你/),
      signs: [],
    });
  });
});

test('what is told to a worry is said once, promises nothing, and names only numbers that exist', () => {
  const told = [...EXPECTING, ...PUPILS, ...RETIRED_PEOPLE, ...UNSEEN, ...FIRST].map(([, text]) => text);
  expect(repeated(told)).toEqual([]);
  expect(told.filter((text) => /注定|必定|一定会|保证|——|[^。]$/.test(text))).toEqual([]);
  const numbers = new Set(told.flatMap((text) => text.match(/\d{3,}/g) ?? []));
  expect([...numbers].sort()).toEqual(['110', '120', '12333', '12338', '12348', '12355', '12356', '96110']);
});

test.each([
  ['我爸身体怎么样', '那我妈呢', { who: '母', topic: '健康' }],
  ['该不该跳槽', '那明年呢', { topic: '事业', year: 2027 }],
  ['感情怎么样', '那工作呢', { kind: 'job' }],
] as const)('after %s, %s goes on with the matter or takes up its own', (first, next, insight) => {
  const chart = PEOPLE.man;
  const formulas = ZWFORM.evaluate(chart, { liunianYear: YEAR });
  const situation = { chart, ctx: contextOf(chart), formulas, options: {} };
  expect(answerTo(next, situation, answered('man', first))).toMatchObject({ ok: true, insight });
  expect(answerTo('那明年呢', situation).ok).toBe(false);
});

test('years move a matter by what lands in its palaces, and the earlier of equals is named first', () => {
  const chart = PEOPLE.man;
  const asked = { chart, q: '', topic: '出外', year: YEAR, asksWhen: true };
  const score = (year: number) => topicYearScore(chart, year, ['迁移']);
  const { good } = standOut(asked, score, { good: { score: 0.5, most: 3 }, tight: { score: -1, most: 2 } });
  const ranked = Array.from({ length: 12 }, (_, i) => score(YEAR + i))
    .filter((row) => row.score >= 0.5)
    .sort((a, b) => b.score - a.score || a.year - b.year);
  expect(good).toEqual(
    ranked
      .slice(0, 3)
      .map(({ year }) => year)
      .sort(),
  );
  const past = standOut({ ...asked, q: '去年' }, () => ({ year: 2025, score: 1 }), {
    good: { score: 1, most: 3 },
    tight: { score: -1, most: 2 },
  });
  expect(past.good).toEqual([2025]);
});

describe('an answer for people who read no chart', () => {
  test('what a question dwells on comes first', () => {
    expect(told('man', '该不该买房').signs[0]?.text).toContain('买房');
  });

  test('a pregnant teenager is led to people, and hears nothing of her chart', () => {
    expect(all('girl15', '我是不是怀孕了')).toMatch(/信得过的大人.*110/);
    expect(told('girl15', '我是不是怀孕了').signs).toEqual([]);
  });

  test('so is the smallest child, unless it is the mother who expects', () => {
    expect(all('girl6', '我怀孕了怎么办')).toMatch(/信得过的大人.*110/);
    expect(ask('girl6', '妈妈怀孕了')).toMatchObject({ ok: false, hint: expect.stringMatching(/^怀着宝宝/) });
    expect(all('girl15', '妈妈说我可能怀孕了')).toMatch(/信得过的大人.*110/);
  });
});

test('an answer belongs to its chart and time, whatever the name and however the chart is shown', () => {
  const chart = PEOPLE.man;
  const view = { chart, ctx: contextOf(chart) };
  const state = initialState();
  const key = askKey(view, state);
  const renamed = { ...chart, input: { ...chart.input, name: '小明' } };
  expect(
    askKey({ ...view, chart: renamed }, { ...state, settings: { ...state.settings, teach: true } }),
  ).toBe(key);
  expect(askKey({ ...view, ctx: contextOf(chart, 2027) }, state)).not.toBe(key);
  expect(askKey(view, { ...state, dxBranch: 3 })).not.toBe(key);
  expect(askKey(view, { ...state, settings: { ...state.settings, sihuaGeng: '2' } })).not.toBe(key);
});

test('readings that name no years have no timing, others their own or the ranked ones', () => {
  const timing = (question: string) => {
    const { insight, asked } = answered('man', question);
    return timingFor(insight, asked?.timing ?? null);
  };
  expect(timing('适合做什么工作')).toBeNull();
  expect(timing('财运如何')?.rows.map(({ label }) => label)).toEqual(['进项较明', '出项较多']);
  expect(timing('学历如何')?.chips[0]?.label).toBe('升学口');
  expect(timing('合伙做生意行吗')?.chips.map(({ label }) => label)).toEqual(['靠前', '靠后']);
});
