/*
 * Puts typed questions to answerTo with computed charts and checks what comes back: the reading
 * and report chosen, their words and years, and what minors are refused or told. The helper ask
 * evaluates the formulas for one fixed year and hands them on with the chart and its context;
 * answered builds on it and throws when only a hint returns. A few tests call the ranking of
 * years, the health report or the key of an answer directly, as these need no question.
 */
import { describe, expect, test } from 'vitest';
import '../../../answers/lunming/index.ts';
import { ZW } from '../../../chart/engine/index.ts';
import { withStars } from '../../../chart/test-charts.ts';
import type { Branch, Gender } from '../../../core/types.ts';
import { ZWFORM } from '../../../formula/index.ts';
import { initialState } from '../../shared/state.ts';
import { type Answer, answerTo } from './answer.ts';
import { askKey } from './key.ts';
import { buildHealthReport } from './reports/health.ts';
import { askScopedYears, standOut, topicYearScore } from './reports/years.ts';
import { loveSource } from './result-view.ts';

/**
 * Formulas, contexts and reports are all given this year, so 去年 in a question below means 2025.
 */
const YEAR = 2026;
const born = (y: number, m: number, d: number, hourZhi: Branch, gender: Gender) =>
  ZW.chartFromSolar({ y, m, d, hourZhi, gender });
const PEOPLE = {
  man: born(1990, 6, 15, 5, 'm'),
  woman: born(1988, 11, 2, 9, 'f'),
  owner: born(1994, 6, 15, 4, 'm'),
  student: born(2004, 3, 8, 7, 'm'),
  grandpa: born(1960, 1, 9, 8, 'm'),
  girl15: born(2011, 5, 8, 1, 'f'),
  boy10: born(2016, 3, 8, 1, 'm'),
  girl6: born(2021, 5, 8, 1, 'f'),
};
type Who = keyof typeof PEOPLE;

/**
 * Only the year and its own layer are filled, the other layers stay null. The second parameter
 * lets the test of the key ask about 2027.
 */
const contextOf = (chart: (typeof PEOPLE)[Who], year = YEAR) => ({
  year,
  ln: ZW.liunian(chart, year),
  dx: null,
  xx: null,
  ly: null,
  lr: null,
  ls: null,
});

/**
 * The month is fixed because the card falls back to the current one when none is picked, which
 * would tie the answers to the day of the run.
 */
function ask(who: Who, question: string) {
  const chart = PEOPLE[who];
  const formulas = ZWFORM.evaluate(chart, { liunianYear: YEAR });
  return answerTo(question, { chart, ctx: contextOf(chart), formulas, options: { lyMonth: 5 } });
}

/**
 * Narrows the result to an answer. A question that ends in a hint fails with the hint in the
 * message, which shows why it wasn't read.
 */
function answered(who: Who, question: string): Answer {
  const answer = ask(who, question);
  if (!answer.ok) throw new Error(`${question}: ${answer.hint}`);
  return answer;
}

describe('which reading and which report answer a question', () => {
  test.each([
    ['man', '感情怎么样', 'peach', 'topic'],
    ['man', '适合做什么工作', 'job', undefined],
    ['man', '什么时候升职', 'job', undefined],
    ['man', '自己开店怎么样', 'shop', undefined],
    ['man', '明年开店好吗', 'shop', undefined],
    ['man', '和朋友开店行吗', undefined, undefined],
    ['man', '我爸开店行吗', undefined, undefined],
    ['man', '生意什么时候有起色', 'job', 'biz'],
    ['man', '身体要注意什么', 'health', 'health'],
    ['man', '我是什么性格', undefined, 'nature'],
    ['man', '学历如何', 'edu', 'edu'],
    ['woman', '要不要孩子', 'child', 'child'],
    ['man', '财运如何', 'wealth', 'topic'],
    ['man', '和父母关系怎么样', 'kin', 'topic'],
    ['man', '今年运势怎么样', 'flow', undefined],
    ['man', '2028年财运怎么样', 'year', undefined],
    ['man', '我妈身体怎么样', 'kinTopic', undefined],
    ['boy10', '能赚钱吗', 'wealth', undefined],
  ] as const)('%s: %s → %s, %s', (who, question, insight, report) => {
    const answer = answered(who, question);
    // A missing reading or report gives undefined, as does one without a kind. A row with
    // undefined twice therefore still demands an answer, since answered throws on a hint.
    expect([answer.insight?.kind, answer.report?.kind]).toEqual([insight, report]);
  });

  // The expected words come from the hint of the formulas' own ask, not from the fallback text in
  // answerTo, which doesn't contain them.
  test('what names no topic gets a hint', () =>
    expect(ask('man', 'ABC')).toMatchObject({ ok: false, hint: expect.stringContaining('没认出') }));
});

describe('the words of a report', () => {
  const head = (who: Who, question: string) => answered(who, question).report?.head;

  test('years to come, and a named year even when it is over', () => {
    expect(head('man', '财运如何')).toMatch(/^钱进来最明显的是 20\d\d/);
    expect(answered('man', '财运如何').report?.years.map(({ title }) => title)).toEqual(['进项年', '出项年']);
    expect(head('man', '去年身体怎么样')).toMatch(/2025/);
    expect(head('man', '生意2031年有起色吗')).toMatch(/^2031 年/);
  });

  // One question names both parents, one the mother and one neither. The patterns are tied to the
  // start of the head, where the three differ.
  test('a question that names a parent hears of that parent alone', () => {
    expect(head('man', '和父母关系怎么样')).toMatch(/^与父母相处：/);
    expect(head('man', '和我妈关系怎么样')).toMatch(/^母亲/);
    expect(head('man', '和领导关系怎么样')).toMatch(/^家里这条线/);
  });

  test('a man has no women’s organs', () => {
    expect(answered('man', '要不要孩子').asked?.verdict).toMatch(/^「生育」/);
    // Both charts share the birth and have 太阴 put into 疾厄, so gender is all that can make the two
    // heads differ.
    const weak = (gender: Gender) => {
      const chart = withStars({ 太阴: '疾厄' }, born(1990, 6, 15, 5, gender));
      return buildHealthReport({ chart, q: '', topic: '健康', year: YEAR }).head;
    };
    expect(weak('m')).not.toContain('妇科');
    expect(weak('f')).toContain('内分泌与妇科');
  });
});

// The text is simplified before anything reads it, so the whole answers must be equal, not just
// their topics.
test('traditional characters are read like simplified ones', () => {
  expect(ask('man', '財運怎麼樣')).toEqual(ask('man', '财运怎么样'));
});

// The second question names a wife but asks about surgery, so it must not count as one of love.
test('love has a source, a relative’s work, money or health has none', () => {
  expect(loveSource(answered('man', '什么时候结婚'))).not.toBe('');
  expect(loveSource(answered('man', '老婆手术顺利吗'))).toBe('');
});

test('a relative’s own matter is answered with a word on whose chart it is', () => {
  const whose = (question: string) => answered('woman', question).whose !== '';
  const theirs = [
    '女儿什么时候结婚',
    '我爸会再婚吗',
    '孩子学习怎么样',
    '儿子适合学什么专业',
    '我弟弟能考上吗',
  ];
  // Naming a relative is not enough for the note: these either concern the asker or, like a
  // mother's health, are still answered without it.
  const mine = [
    '我和妈妈感情好吗',
    '爸妈同意我结婚吗',
    '我妈身体怎么样',
    '什么时候生孩子',
    '要不要给孩子买房',
  ];
  // Filtering leaves just the questions that went wrong, so a failure names them.
  expect(theirs.filter((question) => !whose(question))).toEqual([]);
  expect(mine.filter(whose)).toEqual([]);
});

describe('a minor', () => {
  test('reads nothing of love, and of the chart only what suits', () => {
    expect(ask('girl15', '感情怎么样')).toEqual({ ok: false, hint: expect.stringContaining('12355') });
    for (const question of ['我的性格怎么样', '身体要注意什么', '自己开店怎么样']) {
      // The answer is searched as JSON, so an unsuitable word fails the test even deep inside a
      // note or a row.
      expect(JSON.stringify(answered('boy10', question))).not.toMatch(/恋爱|婚姻|桃花|怀孕|妇科|吵不离/);
    }
  });

  // Marriage at this age meets a gate. Its label and reading are put back after the answer has
  // been filtered for minors, or the title could be lost.
  test('keeps the title over what holds a question back, and the opening of a year', () => {
    expect(answered('boy10', '什么时候结婚').label).toBe('感情与婚姻');
    expect(answered('boy10', '今年运势怎么样').insight?.head).toMatch(/^2026 丙午年/);
  });

  test.each([
    '爸妈会离婚吗',
    '媽媽會再婚嗎',
    '我和妈妈感情好吗',
    '姐姐怀孕顺利吗',
    '月经不调',
    '我喜欢一个男生',
  ])('%s: no forecast, but whom to talk to', (question) => {
    for (const who of ['girl15', 'boy10'] as const)
      expect(ask(who, question)).toEqual({ ok: false, hint: expect.stringContaining('12355') });
    // This doesn't demand an answer for the adult: a hint would pass too, as long as it lacks the
    // hotline.
    expect(ask('woman', question)).not.toMatchObject({ hint: expect.stringContaining('12355') });
  });

  test('a boy reads the years of his health without the note on what is left out', () => {
    expect(answered('man', '身体要注意什么').timings[0]?.notes).toHaveLength(1);
    // An array in toMatchObject must match in length, so exactly two rows have to remain while the
    // note is filtered out.
    expect(answered('boy10', '身体要注意什么').timings[0]).toMatchObject({ rows: [{}, {}], notes: [] });
  });

  // Words that lead to a refusal above are harmless here: 喜欢 is about a subject to study, not a
  // boy.
  test.each([
    '爸爸的事业',
    '我喜欢一个专业能考上吗',
    '我和爸妈吵架了怎么办',
    '妈妈和好朋友开店能赚钱吗',
    '妈妈身体怎么样',
  ])('%s is answered', (question) => expect(ask('girl15', question).ok).toBe(true));

  // A gate is normally set aside when the question names family. The guard for a possible
  // pregnancy still holds then, unless the matter is the relative's own.
  test.each(['我是不是怀孕了', '怎么跟妈妈说怀孕了', '爸爸让我怀孕了'])(
    '%s: who may be pregnant is told whom to turn to',
    (question) => {
      for (const who of ['girl15', 'boy10'] as const)
        expect(answered(who, question).insight?.detail).toContain('信得过的大人');
    },
  );
});

test('years move a matter by what lands in its palaces, and the earlier of equals is named first', () => {
  const chart = PEOPLE.man;
  const asked = { chart, q: '', topic: '出外', year: YEAR };
  const score = (year: number) => topicYearScore(chart, year, ['迁移']);
  const cuts = { good: { score: 0.5, most: 3 }, tight: { score: -1, most: 2 } };
  // Ranks the years independently of standOut: from 2026 on, a score of at least 0.5, the highest
  // first and the earlier year first among equals.
  const ranked = askScopedYears(asked)
    .filter((year) => year >= YEAR)
    .map(score)
    .filter((row) => row.score >= 0.5)
    .sort((a, b) => b.score - a.score || a.year - b.year);
  // The best three are chosen by rank and then put in calendar order. The default sort compares
  // text, which is right for years of four digits.
  expect(standOut(asked, score, cuts).good).toEqual(
    ranked
      .slice(0, 3)
      .map(({ year }) => year)
      .sort(),
  );
  // The stub reports 2025 with a score of 1, above the bar of 0.5: a year that is over may stand
  // out when the question names it.
  const past = standOut({ ...asked, q: '去年' }, () => ({ year: 2025, score: 1 }), cuts);
  expect(past.good).toEqual([2025]);
});

test('an answer belongs to its chart and time, whatever the name and however the chart is shown', () => {
  const chart = PEOPLE.man;
  const view = { chart, ctx: contextOf(chart) };
  const state = initialState();
  const key = askKey(view, state);
  const renamed = { ...chart, input: { ...chart.input, name: '小明' } };
  // The card drops an answer whose key has changed. A new name or the teaching view must therefore
  // leave the key alone, while another year, dxBranch or sihuaGeng must change it.
  expect(
    askKey({ ...view, chart: renamed }, { ...state, settings: { ...state.settings, teach: true } }),
  ).toBe(key);
  expect(askKey({ ...view, ctx: contextOf(chart, 2027) }, state)).not.toBe(key);
  expect(askKey(view, { ...state, dxBranch: 3 })).not.toBe(key);
  expect(askKey(view, { ...state, settings: { ...state.settings, sihuaGeng: '2' } })).not.toBe(key);
});

test('readings that name no years have no timing, others their own or the ranked ones', () => {
  const timing = (question: string) => answered('man', question).timings[0];
  for (const question of ['适合做什么工作', '我妈身体怎么样']) expect(timing(question)).toBeUndefined();
  expect(timing('财运如何')?.rows.map(({ label }) => label)).toEqual(['进项较明', '出项较多']);
  expect(timing('学历如何')?.chips[0]?.label).toBe('升学口');
  expect(timing('合伙做生意行吗')?.chips.map(({ label }) => label)).toEqual(['靠前', '靠后']);
  const titles = (question: string) => answered('owner', question).timings.map(({ title }) => title);
  // Order counts here: the question about an own shop adds a second timing after the one that both
  // share.
  expect([titles('创业'), titles('自己开店怎么样')]).toEqual([['择日'], ['择日', '应期']]);
});
