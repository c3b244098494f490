/*
 * Puts questions to the topic answers as five fixed people and checks which reading comes back.
 * Charts and formula results are built once at load and shared, so a test that needs other data
 * has to copy them. A question passes through answer, which finds its topic and asks
 * ZWINF.forTopic, and then through told, which cuts the reading down to the label that the table
 * expects. The later tests call forTopic or stackOf directly to check the extras, the layers and
 * the guard for teenagers.
 */
import { describe, expect, test } from 'vitest';
import { ZWASK } from '../../answers/ask/index.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { Branch, Gender } from '../../core/types.ts';
import { ZWFORM } from '../../formula/index.ts';
import { ZWINF } from '../infer.ts';
import { stackOf } from './stack.ts';

/**
 * The formulas are evaluated for this year and the labels count from it: 今年 gives 2026 and 明年
 * 2027.
 */
const YEAR = 2026;
const born = (y: number, m: number, d: number, hourZhi: Branch, gender: Gender) => {
  const chart = ZW.chartFromSolar({ y, m, d, hourZhi, gender });
  return { chart, result: ZWFORM.evaluate(chart, { liunianYear: YEAR }) };
};
/**
 * The children's names hold their ages in YEAR, 2026 - 2011 = 15 and 2026 - 2016 = 10. Moving YEAR
 * shifts these ages and may change which questions count as too early.
 */
const ASKERS = {
  man: born(1990, 6, 15, 5, 'm'),
  woman: born(1988, 11, 2, 9, 'f'),
  grandma: born(1956, 9, 21, 11, 'f'),
  girl15: born(2011, 5, 8, 1, 'f'),
  boy10: born(2016, 3, 8, 1, 'm'),
};

/** As the page asks: the topic is what the question matches, else the relative's matter. */
function answer(who: keyof typeof ASKERS, q: string) {
  const { chart, result } = ASKERS[who];
  const asked = ZWASK.ask(chart, result, q);
  // The relative is tried only when the question matched no topic; if that fails too, forTopic
  // gets an empty topic and must work from q.
  const topic = asked.ok ? asked.topic : (ZWINF.pickKin(q)?.topic ?? '');
  return ZWINF.forTopic(chart, result, ZWFORM, topic, null, { q, lyMonth: 5 });
}

/** Whom, what and when an answer is about, in a few words. */
function told(found: ReturnType<typeof answer>): string {
  if (!found) return '—';
  // Checked before the kinds, because a gated answer also has a kind and would otherwise pass for
  // a normal reading.
  if ('ageGate' in found) return `${found.kind} too early or late`;
  if (found.kind === 'kinTopic') {
    // A year is added only where the heading names one, so the label is '母 健康' without and '父 健康
    // 2027 年' with it.
    return [found.who, found.topic, ...(/20\d\d 年/.exec(found.head) ?? [])].join(' ');
  }
  if (found.kind === 'kin') return `people ${found.year || ''}`.trim();
  if (found.kind === 'peach') return `${found.label} ${found.year}`;
  if (found.kind === 'marry') return found.romance ? 'romance' : 'marry';
  // Comes after the kinds with labels of their own; a relative's answer has a topic too and would
  // lose its person here.
  if ('topic' in found) return `${found.topic} ${found.year}`;
  return 'year' in found ? `${found.kind} ${found.year}` : found.kind;
}

/**
 * Asker, question and the label from told, where '—' means that no reading came back. Close
 * wordings can part ways: 自己开公司 leads to shop, 自己开店 to nothing.
 */
const QUESTIONS: [keyof typeof ASKERS, string, string][] = [
  // One's own matters
  ['man', '今年运势怎么样', '流年 2026'],
  ['man', '学历如何', 'edu'],
  ['man', '适合做什么工作', 'job'],
  ['man', '会不会被裁', 'job'],
  ['man', '自己开公司行不行', 'shop'],
  ['man', '自己开店怎么样', '—'],
  ['man', '合伙能赚钱吗', '—'],
  ['man', '财运如何', 'wealth'],
  ['man', '工资能涨吗', 'wealth'],
  ['man', '能赚多少', 'wealth'],
  ['man', '做电商能赚钱吗', 'industry'],
  ['woman', '身体要注意什么', 'health'],
  ['woman', '要不要孩子', 'child'],
  ['woman', '孩子怎么样', 'child'],
  ['man', '该不该出外', '出外 2026'],
  ['man', '官司会输吗', '是非 2026'],
  ['man', '我性格怎么样', '—'],
  // Love
  ['woman', '感情怎么样', '感情 2026'],
  ['woman', '今年感情怎么样', '感情 2026'],
  ['woman', '今年桃花怎么样', '桃花 2026'],
  ['woman', '今年结婚好吗', '感情 2026'],
  ['man', '什么时候结婚', 'marry'],
  ['woman', '会不会离婚', 'marry'],
  ['woman', '什么时候脱单', 'marry'],
  ['woman', '何时脱单', 'marry'],
  ['woman', '什么时候交男朋友', 'romance'],
  // In a named year
  ['man', '今年能考上吗', 'exam 2026'],
  ['man', '今年能加薪吗', '收入 2026'],
  ['man', '明年适合跳槽吗', '事业 2027'],
  ['man', '2028年买房合适吗', '财运 2028'],
  ['man', '今年官司能赢吗', '是非 2026'],
  ['grandma', '今年身体怎么样', '健康 2026'],
  // Relatives and their matters
  ['man', '我妈身体怎么样', '母 健康'],
  ['man', '我和我妈一起住，她身体怎么样', '母 健康'],
  ['man', '明年父亲身体怎么样', '父 健康 2027 年'],
  ['man', '爸爸是做什么工作的', '父 事业'],
  ['man', '父亲的收入', '父 财运'],
  ['man', '爸爸家里做生意吗', '父 财运'],
  ['man', '老婆赚钱多吗', '配偶 财运'],
  ['woman', '老公身体好不好', '配偶 健康'],
  ['woman', '儿子工作稳定吗', '子女 事业'],
  ['man', '弟弟做生意能成吗', '兄弟 财运'],
  ['man', '老板娘这份工作适合我吗', 'job'],
  ['man', '家里是做生意的吗', 'familyTrade'],
  ['man', '父母做生意吗', 'familyTrade'],
  ['man', '家底怎么样', 'familyTrade'],
  ['man', '家里开销大，存得下钱吗', 'people'],
  // How people get on
  ['man', '和父母关系怎么样', 'people'],
  ['man', '和领导关系怎么样', 'people'],
  ['man', '明年和同事相处得来吗', 'people 2027'],
  ['woman', '和老公关系怎么样', 'people'],
  ['woman', '和男朋友合得来吗', 'people'],
  ['woman', '婆媳关系怎么样', 'people'],
  ['grandma', '和孩子关系怎么样', 'people'],
  ['man', '家人怎么样', 'people'],
  // Children, teenagers and those for whom it is late
  ['boy10', '爸爸做什么工作', '父 事业'],
  ['boy10', '妈妈身体好吗', '母 健康'],
  ['boy10', '我以后能赚钱吗', 'wealth too early or late'],
  ['boy10', '考试能考好吗', 'exam too early or late'],
  ['girl15', '中考能考上重点高中吗', 'exam 2026'],
  ['girl15', '我是不是怀孕了', 'child too early or late'],
  ['grandma', '我还能怀孕吗', 'child too early or late'],
];

test.each(QUESTIONS)('%s: %s → %s', (who, q, expected) => expect(told(answer(who, q))).toBe(expected));

describe('what an answer carries beside its reading', () => {
  const { chart, result } = ASKERS.man;
  // Taking the type from forTopic's sixth parameter keeps these options in step with its
  // signature.
  const ask = (topic: string, options: Parameters<typeof ZWINF.forTopic>[5]) =>
    ZWINF.forTopic(chart, result, ZWFORM, topic, null, options);

  test('all that has something to say, but nothing beside a question too early', () => {
    const own = ask('事业', { q: '工作怎么样', city: '成都', lon: 104 });
    expect(own).toMatchObject({ region: { name: '四川' }, law: { tian: {} }, trade: { pal: '官禄' } });
    const early = answer('boy10', '我以后能赚钱吗');
    // The fields must be absent altogether; a key that is present but undefined would fail.
    for (const field of ['stack', 'region', 'risks', 'law']) expect(early).not.toHaveProperty(field);
  });

  test('layers as far as they were chosen; schooling only in its own years', () => {
    const levels = (topic: string, options = {}) => stackOf(chart, result, topic, options).map(({ k }) => k);
    // The slice skips the two layers before the year, whose names this test leaves open.
    expect(levels('事业', { lyMonth: 5 }).slice(2)).toEqual(['流年 2026', '流月']);
    // lsHour 0 is the 子 hour and a real choice, so a check for truthiness in stackOf would lose
    // the last layer.
    expect(levels('事业', { lyMonth: 5, lrDay: 8, lsHour: 0 }).slice(3)).toEqual(['流月', '流日', '流时']);
    expect(levels('学业', { lyMonth: 5 })).toEqual(['本命', expect.stringMatching(/^学龄期 /)]);
    expect(levels('合伙')).toEqual([]);
  });

  // Grades, the tone they add up to and the layer's weight. The surplus alone does not decide: a
  // single 凶 is 吃紧 with -1, yet three against two 吉 are only 偏紧 with 0.
  test.each([
    [['吉', '凶'], '持平', 0],
    [['凶'], '吃紧', -1],
    [['吉', '吉', '凶', '凶', '凶', '凶'], '吃紧', -1],
    [['吉', '吉', '凶', '凶', '凶'], '偏紧', 0],
    [['象'], '持平', 0],
    [['吉'], '偏顺', 1],
  ] as const)('%j is %s', (grades, tone, w) => {
    const [first] = result.items;
    if (!first) throw new Error('no formulas');
    // A real formula supplies the remaining fields; those set here make each item a hit of the
    // natal level under one category, so only the grades differ between rows.
    const items = grades.map((grade) => {
      const made = { n: '命', x: '', cat: '性格', sub: '情绪', lvs: ['本'], hit: true } as const;
      return { ...first, ...made, w: grade };
    });
    // The items go into a copy of the result, as the original is shared with the other tests.
    const [natal] = stackOf(chart, { ...result, items }, '性格', {});
    expect(natal).toMatchObject({ w, t: expect.stringContaining(`情绪为主 · ${tone}`) });
  });
});

test('a teenager who may be pregnant is led to people, whatever the question matched', () => {
  const { chart, result } = ASKERS.girl15;
  // The question names the mother as well, and the topics include none and unrelated ones; the
  // guard must win over them all.
  for (const topic of ['健康', '感情', '家庭', '']) {
    const found = ZWINF.forTopic(chart, result, ZWFORM, topic, null, { q: '我妈说我可能怀孕了' });
    expect(found).toMatchObject({ teenGuard: true, detail: expect.stringContaining('信得过的大人') });
  }
});
