import { describe, expect, test } from 'vitest';
import type { Branch, Gender } from '../../ziwei/core/types.ts';
import { type PairPerson, type PairPersonInput, ZWHH } from './index.ts';

const born = (
  name: string,
  gender: Gender,
  [y, m, d]: [number, number, number],
  hourZhi: Branch | null = 5,
  more: Partial<PairPersonInput> = {},
): PairPersonInput => ({
  name,
  gender,
  calendar: 'solar',
  leap: false,
  solar: { y, m, d },
  hourZhi,
  ...more,
});

const read = (a: PairPersonInput, b: PairPersonInput, baseYear = 2026) => ZWHH.analyze(a, b, { baseYear });
const zhiming = born('志明', 'm', [1990, 1, 5]);
const chunjiao = born('春娇', 'f', [1986, 4, 20], 6);

test('both sides are counted, and the verdict follows from their mean', () => {
  const { summary, sections } = read(zhiming, chunjiao);
  expect(summary).toMatchObject({
    score: 4,
    bzPct: 78,
    zwPct: 52,
    zwRaw: 3,
    pct: 65,
    word: '对得上',
    plus: 3,
    minus: 1,
  });
  expect(sections[0].views[0].lines.map(({ why }) => why)).toEqual([
    '日干五行不同',
    '日支同支',
    '双方喜用神落在对方日主五行上',
    '男命按财星、女命按官杀看配偶；各自配偶星五行 vs 对方日主五行',
  ]);
});

test.each([
  ['m', '同为男命，双方都按财星看配偶'],
  ['f', '同为女命，双方都按官杀看配偶'],
] as const)('two people of one sex (%s) take the same star for their partner', (gender, rule) => {
  const { sections, brief } = read({ ...zhiming, gender }, { ...chunjiao, gender });
  expect(sections[0].views[0].lines.at(-1)?.t).toContain(rule);
  expect(brief.text).not.toMatch(/丈夫|妻子|老公|老婆/);
});

describe('an unknown hour', () => {
  const unknown = { ...chunjiao, hourZhi: null };
  const result = read(zhiming, unknown);

  test('enters no score, whatever clock time comes with it', () => {
    expect(result.degraded).toEqual(['春娇缺时辰：紫微命宫按午时排，落宫仅作参考；八字时柱未纳入。']);
    expect(result.people[1]).toMatchObject({ hasHour: false, hourZhi: 6 });
    expect(result.people[1].bz.pillars).toHaveLength(3);
    expect(result.summary).toMatchObject({ zwPct: null, zwRaw: null, pct: result.summary.bzPct });
    expect(read(zhiming, { ...unknown, hh: 3 }).summary).toEqual(result.summary);
    expect(result.sections[2].years.flatMap(({ why }) => why).join()).not.toMatch(/春娇(紫微|旁证)/);
  });

  test('marks what is read from its palaces, and keeps it out of what is sent', () => {
    const lines = result.sections.flatMap(({ views }) => views[1].lines);
    expect(lines.filter(({ t }) => /^春娇(这边|的感情)/.test(t)).every(({ unsure }) => unsure)).toBe(true);
    expect(lines.some(({ t, unsure }) => t.startsWith('志明这边') && !unsure)).toBe(true);
    for (const { t } of lines.filter(({ unsure }) => unsure)) expect(result.brief.text).not.toContain(t);
  });
});

describe('the years', () => {
  const twin = { ...zhiming, name: '二明' };

  test('are named for 红鸾 only when all that is said of them is true', () => {
    let named = 0;
    for (let day = 1; day <= 28; day++) {
      const solar = { y: 1990, m: 5, d: day };
      const [, , timing] = read({ ...zhiming, solar }, { ...twin, solar }).sections;
      const [said = ''] = timing.views[0].lines.map(({ t }) => t);
      if (!said.includes('红鸾')) continue;
      for (const year of said.match(/\d{4}/g) ?? []) {
        named++;
        const why = timing.years.find((one) => one.year === Number(year))?.why.join('\n');
        expect(why).toMatch(/志明八字：流年财星透出（..）、流年逢红鸾/);
        expect(why).toMatch(/二明八字：流年财星透出（..）、流年逢红鸾/);
      }
    }
    expect(named).toBeGreaterThan(0);
  });

  test('run from 18 to 70, the strongest first, and earlier ones before later', () => {
    const all = (baseYear: number) => read(zhiming, twin, baseYear).sections[2].years;
    // The birth before New Year counts to 1989 in the lunar calendar.
    expect(Math.min(...all(1995).map(({ year }) => year))).toBeGreaterThanOrEqual(2006);
    expect(Math.max(...all(2050).map(({ year }) => year))).toBeLessThanOrEqual(2059);
    expect(all(2070)).toEqual([]);
    const years = all(2026);
    expect(years).toEqual([...years].sort((a, b) => b.score - a.score || a.year - b.year));
    expect(years.filter(({ level }) => level === 'high').length).toBeGreaterThan(0);
  });
});

test('a birth in a leap month is told in both calendars, and one that never was is turned away', () => {
  const lunar = { calendar: 'lunar', leap: true } as const;
  const leap = born('', 'm', [2001, 4, 10], 2, lunar);
  expect(read(leap, chunjiao).inputNote).toBe(
    '第一位：农历 2001年4月10日（闰） → 公历 2001-06-01；春娇：公历 1986-04-20。',
  );
  expect(() => read(born('', 'm', [2001, 5, 10], 2, lunar), chunjiao)).toThrow(
    '农历日期不存在：2001年5月10日（闰月），请检查年份或闰月',
  );
});

test('the paragraph to send has a heading for each thing there is to say', () => {
  const headings = (text: string) =>
    text.split('\n').map((line) => /^· (.+?)：/.exec(line)?.[1] ?? line.slice(0, 4));
  expect(headings(read(zhiming, chunjiao).brief.text)).toEqual([
    '光看你们',
    '合不合',
    '性子',
    '在对方眼里',
    '容易卡在哪、怎么避开',
    '哪年容易被推一把',
    '仅供传统',
  ]);
  expect(headings(read(zhiming, chunjiao, 2090).brief.text)).not.toContain('哪年容易被推一把');
});

test('what is sent gives the verdict without the tally behind it', () => {
  const { brief, summary } = read(zhiming, chunjiao);
  expect(brief.text).toContain(`匹配度约 ${summary.pct} 分。\n`);
  expect(brief.text).not.toMatch(/这一侧|\d 笔/);
});

test('two people in balance are not called weak', () => {
  const person = (name: string, level: PairPerson['bz']['wang']['level']) => {
    const { bz, ...rest } = ZWHH.buildPerson({ ...zhiming, name });
    return { ...rest, bz: { ...bz, wang: { ...bz.wang, level } } };
  };
  const said = (...[a, b]: ['中和' | '偏弱' | '偏强', '中和' | '偏弱' | '偏强']) =>
    ZWHH.getalongLayer(person('甲', a), person('乙', b)).views[0].lines[0]?.t;
  expect(said('中和', '中和')).toMatch(/^两个人都不偏强也不偏弱/);
  expect(said('偏弱', '偏弱')).toMatch(/^两个人都偏弱/);
  expect(said('中和', '偏弱')).toMatch(/^一个强、一个弱/);
  expect(said('偏强', '中和')).toMatch(/^一个强、一个弱/);
});

test('a low figure comes with a kind word, and two women are sent to no registry', () => {
  const [ning, lu] = [born('阿宁', 'f', [1997, 1, 30], 11), born('小鹿', 'f', [1994, 6, 6], 0)];
  const { summary, brief, sections } = read(ning, lu);
  expect(summary.tone).toBe('no');
  expect(brief.text).toContain('两个人好不好，要看平常怎么相处。');
  expect(JSON.stringify(sections)).not.toMatch(/哪年结婚|登记|长辈这边/);
});

test('an old couple is asked about no first child and no parents', () => {
  for (let hour = 0; hour < 12; hour++) {
    const at = { hourZhi: hour as Branch };
    const old = read(born('', 'm', [1942, 3, 3], 0, at), born('', 'f', [1958, 8, 18], 0, at), 2010);
    expect(JSON.stringify([old.sections, old.brief])).not.toMatch(/要不要孩子|见家长|相亲|长辈这边|加薪/);
  }
});
