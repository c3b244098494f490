import { describe, expect, test } from 'vitest';
import { ZWASK } from '../../answers/ask/index.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { Branch, Gender } from '../../core/types.ts';
import { ZWFORM } from '../../formula/index.ts';
import { ZWINF } from '../infer.ts';
import { stackOf } from './stack.ts';

const YEAR = 2026;
const born = (y: number, m: number, d: number, hourZhi: Branch, gender: Gender) => {
  const chart = ZW.chartFromSolar({ y, m, d, hourZhi, gender });
  return { chart, result: ZWFORM.evaluate(chart, { liunianYear: YEAR }) };
};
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
  const topic = asked.ok ? asked.topic : (ZWINF.pickKin(q)?.topic ?? '');
  return ZWINF.forTopic(chart, result, ZWFORM, topic, asked.ok ? asked.intent : '', { q, lyMonth: 5 });
}

/** Whom, what and when an answer is about, in a few words. */
function told(found: ReturnType<typeof answer>): string {
  if (!found) return '—';
  if ('ageGate' in found) return `${found.kind} too early or late`;
  if (found.kind === 'kinTopic') {
    const when = /往后十年|20\d\d 年|命盘/.exec(found.head) ?? [];
    return [found.who, found.topic, ...when].join(' ');
  }
  if (found.kind === 'kin') return `with ${/^(.+?)：/.exec(found.head)?.[1]} ${found.year || ''}`.trim();
  if ('topic' in found) return `${found.topic} ${found.year}`;
  return 'year' in found ? `${found.kind} ${found.year}` : found.kind;
}

const QUESTIONS: [keyof typeof ASKERS, string, string][] = [
  // One's own matters
  ['man', '今年运势怎么样', '流年 2026'],
  ['man', '学历如何', 'edu'],
  ['woman', '感情怎么样', 'peach 2026'],
  ['man', '什么时候结婚', 'marry'],
  ['man', '适合做什么工作', 'job'],
  ['man', '财运如何', 'wealth'],
  ['man', '工资能涨吗', '收入 2026'],
  ['man', '会不会被裁', '事业 2026'],
  ['man', '该不该买房', '财运 2026'],
  ['man', '以后能不能发财', 'wealth'],
  ['woman', '男朋友不想结婚', 'with 对象'],
  ['woman', '身体要注意什么', 'health'],
  ['woman', '要不要孩子', 'child'],
  ['woman', '二胎是男孩还是女孩', 'child'],
  ['man', '自己开店怎么样', 'shop'],
  ['man', '做电商能赚钱吗', 'industry'],
  ['man', '该不该出外', '出外 2026'],
  ['woman', '什么时候能脱单', 'marry'],
  ['man', '老婆什么时候能怀孕', 'child'],
  ['man', '爸妈让我换工作好不好', 'job'],
  ['woman', '全职妈妈能找到工作吗', '事业 2026'],
  // In a named year
  ['man', '今年能考上吗', 'exam 2026'],
  ['man', '今年能涨工资吗', '收入 2026'],
  ['man', '明年适合跳槽吗', '事业 2027'],
  ['man', '2028年买房合适吗', '财运 2028'],
  ['woman', '今年桃花怎么样', 'peach 2026'],
  ['woman', '今年结婚好吗', '感情 2026'],
  ['man', '今年官司能赢吗', '是非 2026'],
  ['grandma', '今年身体怎么样', '健康 2026'],
  // Relatives and their matters
  ['man', '我妈身体怎么样', '母 健康'],
  ['man', '明年父亲身体怎么样', '父 健康 2027 年'],
  ['man', '爸爸是做什么工作的', '父 事业'],
  ['man', '父亲的收入', '父 财运'],
  ['woman', '老公什么时候升职', '配偶 事业 往后十年'],
  ['woman', '孩子他爸工作稳定吗', '配偶 事业'],
  ['woman', '老公的妈妈身体好不好', '婆 健康'],
  ['woman', '奶奶身体怎么样', '祖母 健康'],
  ['woman', '女儿能考上大学吗', '子女 学业'],
  ['woman', '儿子出国留学好吗', '子女 出外'],
  ['grandma', '女儿什么时候结婚', '子女 感情 往后十年'],
  ['grandma', '女儿什么时候能怀孕', '子女 子女 往后十年'],
  ['woman', '我妈的病什么时候能好起来', '母 健康 命盘'],
  ['man', '媳妇身体怎么样', '配偶 健康'],
  ['woman', '媳妇身体怎么样', '媳 健康'],
  ['grandma', '孙子学习好吗', '孙 学业'],
  ['man', '弟弟2027年能结婚吗', '兄弟 感情 2027 年'],
  ['man', '姐姐做生意能成吗', '兄弟 财运'],
  ['man', '家里是做生意的吗', 'familyTrade'],
  ['man', '父母做生意吗', 'familyTrade'],
  ['man', '家底怎么样', 'familyTrade'],
  // How people get on
  ['man', '和父母关系怎么样', 'with 父亲'],
  ['man', '我妈怎么样', 'with 母亲'],
  ['man', '丈母娘好相处吗', 'with 岳母'],
  ['woman', '和老公感情怎么样', 'with 丈夫'],
  ['woman', '男朋友靠谱吗', 'with 对象'],
  ['man', '要不要离婚', 'with 妻子'],
  ['woman', '孩子不听话怎么办', 'with 子女'],
  ['man', '和领导关系怎么样', 'with 领导'],
  ['man', '明年和同事处得来吗', 'with 同事 2027'],
  ['man', '爸爸脾气不好怎么办', 'with 父亲'],
  // Children, teenagers and those for whom it is late
  ['boy10', '爸爸做什么工作', '父 事业'],
  ['boy10', '妈妈身体好吗', '母 健康'],
  ['boy10', '我以后能赚钱吗', 'wealth too early or late'],
  ['girl15', '中考能考上重点高中吗', 'exam 2026'],
  ['girl15', '喜欢的人喜欢我吗', 'peach 2026'],
  ['girl15', '和同学关系不好怎么办', 'with 朋友'],
  ['girl15', '我是不是怀孕了', 'child too early or late'],
  ['girl15', '大姨妈没来，身体怎么了', 'child too early or late'],
  ['grandma', '我还能怀孕吗', 'child too early or late'],
  // Slips of the fingers
  ['man', '什么时侯结婚', 'marry'],
  ['man', '我吗身体怎摸样', '母 健康'],
  ['woman', '老工工作 稳定吗', '配偶 事业'],
];

test.each(QUESTIONS)('%s: %s → %s', (who, q, expected) => expect(told(answer(who, q))).toBe(expected));

describe('what an answer carries beside its reading', () => {
  const { chart, result } = ASKERS.man;
  const ask = (topic: string, options: Parameters<typeof ZWINF.forTopic>[5]) =>
    ZWINF.forTopic(chart, result, ZWFORM, topic, 'how', options);

  test('the asker’s own matter has all of it, somebody else’s and a question too early none', () => {
    const own = ask('事业', { q: '工作怎么样', city: '成都', lon: 104 });
    expect(own).toMatchObject({ region: { name: '四川' }, law: { tian: {} }, trade: { pal: '官禄' } });
    for (const found of [answer('man', '我妈身体怎么样'), answer('boy10', '我以后能赚钱吗')]) {
      for (const field of ['stack', 'region', 'risks', 'law']) expect(found).not.toHaveProperty(field);
    }
  });

  test('layers as far as they were chosen; schooling only in its own years', () => {
    const levels = (topic: string, options = {}) => stackOf(chart, result, topic, options).map(({ k }) => k);
    expect(levels('事业', { lyMonth: 5 }).slice(2)).toEqual(['流年 2026', '流月']);
    expect(levels('事业', { lyMonth: 5, lrDay: 8, lsHour: 0 }).slice(3)).toEqual(['流月', '流日', '流时']);
    expect(levels('学业', { lyMonth: 5 })).toEqual(['本命', expect.stringMatching(/^学龄期 /)]);
    expect(levels('合伙')).toEqual([]);
  });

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
    const items = grades.map((grade) => {
      const made = { n: '命', x: '', cat: '性格', sub: '情绪', lvs: ['本'], hit: true } as const;
      return { ...first, ...made, w: grade };
    });
    const [natal] = stackOf(chart, { ...result, items }, '性格', {});
    expect(natal).toMatchObject({ w, t: expect.stringContaining(`情绪为主 · ${tone}`) });
  });
});

test('a teenager who may be pregnant is led to people, whatever the question matched', () => {
  const { chart, result } = ASKERS.girl15;
  for (const topic of ['健康', '感情', '家庭', '']) {
    const found = ZWINF.forTopic(chart, result, ZWFORM, topic, 'how', { q: '我妈说我可能怀孕了' });
    expect(found).toMatchObject({ teenGuard: true, detail: expect.stringContaining('信得过的大人') });
  }
});

test('nobody is led to suspect a partner', () => {
  for (const q of ['老公会不会出轨', '他是不是有别人了', '老婆外面有人吗']) {
    expect(answer('woman', q)).toMatchObject({
      kind: 'kin',
      head: expect.stringMatching(/^谁心里有没有别人，命盘上看不出来/),
    });
  }
});
