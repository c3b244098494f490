/*
 * Casts real charts from birth dates and checks the finished reading: figures, grounds, years,
 * wording and the text to send. Most tests go through read, which fixes the base year for the
 * timing layer, and vary two standing people by spreading over them. The age of fifty is another
 * matter: analyze takes that from the clock, not from the base year.
 */
import { expect, test } from 'vitest';
import type { Branch, Gender } from '../../ziwei/core/types.ts';
import { type PairPerson, type PairPersonInput, ZWHH } from './index.ts';

/**
 * Builds a solar birth at hour branch 5 unless told otherwise. A null hour stays null, since a
 * default replaces only undefined, and what is in more comes last and so overrides the calendar
 * and leap flag.
 */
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
  // The score is -0.5 for different day elements, 1 for the same day branch, 2 for favouring each
  // other and 1.5 for both partner stars: 4, from three steps above zero and one below.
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
  // Four grounds for five steps: the year branches neither combine nor clash, so that step leaves
  // no line.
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
  // Only the gender is changed, on both sides, so the dates stay the same while the rule has to
  // follow. The partner line is the last of its view.
  const { sections, brief } = read({ ...zhiming, gender }, { ...chunjiao, gender });
  expect(sections[0].views[0].lines.at(-1)?.t).toContain(rule);
  expect(brief.text).not.toMatch(/丈夫|妻子|老公|老婆/);
});

test('without an hour the palaces are those of noon, and only three pillars are read', () => {
  const unknown = { ...chunjiao, hourZhi: null };
  const result = read(zhiming, unknown);
  expect(result.degraded).toEqual(['春娇缺时辰：紫微命宫按午时排，落宫仅作参考；八字时柱未纳入。']);
  // Noon is filled in as branch 6 for the palaces, while hasHour keeps the fact that it was not
  // given.
  expect(result.people[1]).toMatchObject({ hasHour: false, hourZhi: 6 });
  expect(result.people[1].bz.pillars).toHaveLength(3);
  // A clock hour given without an hour branch must not slip into the pillars: the figures stay
  // those of the unknown hour.
  expect(read(zhiming, { ...unknown, hh: 3 }).summary).toEqual(result.summary);
});

test('the years run from 18 to 70, the strongest first, and earlier ones before later', () => {
  // The same birth twice, so whatever a year brings to one it brings to the other.
  const twin = { ...zhiming, name: '二明' };
  const all = (baseYear: number) => read(zhiming, twin, baseYear).sections[2].years;
  // The birth before New Year counts to 1989 in the lunar calendar.
  expect(Math.min(...all(1995).map(({ year }) => year))).toBeGreaterThanOrEqual(2006);
  expect(Math.max(...all(2050).map(({ year }) => year))).toBeLessThanOrEqual(2059);
  // Starting when both are already beyond the range leaves an empty list rather than an error.
  expect(all(2070)).toEqual([]);
  const years = all(2026);
  // Sorts a copy, because sort works in place and would otherwise compare the list with itself.
  expect(years).toEqual([...years].sort((a, b) => b.score - a.score || a.year - b.year));
  expect(years.filter(({ level }) => level === 'high').length).toBeGreaterThan(0);
});

test('a birth in a leap month is told in both calendars, and one that never was is turned away', () => {
  const lunar = { calendar: 'lunar', leap: true } as const;
  // The empty name is meant to be replaced by 第一位, which the expected note then shows. The second
  // person was entered by the solar calendar and has that date alone.
  const leap = born('', 'm', [2001, 4, 10], 2, lunar);
  expect(read(leap, chunjiao).inputNote).toBe(
    '第一位：农历 2001年4月10日（闰） → 公历 2001-06-01；春娇：公历 1986-04-20。',
  );
  // The year 2001 had a leap fourth month but no leap fifth. The call is wrapped in a function so
  // that expect can catch what it throws.
  expect(() => read(born('', 'm', [2001, 5, 10], 2, lunar), chunjiao)).toThrow(
    '农历日期不存在：2001年5月10日（闰月），请检查年份或闰月',
  );
});

test('the paragraph to send has a heading for each thing there is to say', () => {
  // Takes what stands between the bullet and the first colon. A line without a bullet is known by
  // its first four characters, which is how the opening and the closing notice show up in the
  // list.
  const headings = (text: string) =>
    text.split('\n').map((line) => /^· (.+?)：/.exec(line)?.[1] ?? line.slice(0, 4));
  expect(headings(read(zhiming, chunjiao).brief.text)).toEqual([
    '光看你们',
    '合不合',
    '在对方眼里',
    '容易卡在哪、怎么避开',
    '哪年容易被推一把',
    '仅供传统',
  ]);
  // So late a base year leaves no years to name, and the heading must go with them.
  expect(headings(read(zhiming, chunjiao, 2090).brief.text)).not.toContain('哪年容易被推一把');
});

test('a low figure is sent with the whole verdict', () => {
  const { summary, brief } = read(born('阿宁', 'f', [1997, 1, 30], 11), born('小鹿', 'f', [1994, 6, 6], 0));
  expect(summary.tone).toBe('no');
  // The line break at the end shows that the verdict's text is sent to its last word and not cut
  // short.
  expect(brief.text).toContain(`「对不上的落点多」，匹配度约 ${summary.pct} 分。${summary.text}\n`);
});

test('whoever is in balance counts as not strong', () => {
  // Casts a real person and then replaces the level alone, so no birth date has to be found for
  // each level.
  const person = (name: string, level: PairPerson['bz']['wang']['level']) => {
    const { bz, ...rest } = ZWHH.buildPerson({ ...zhiming, name });
    return { ...rest, bz: { ...bz, wang: { ...bz.wang, level } } };
  };
  // Reads the first line of the first view, which is where the getalong layer puts the strengths.
  const said = (...[a, b]: ['中和' | '偏弱' | '偏强', '中和' | '偏弱' | '偏强']) =>
    ZWHH.getalongLayer(person('甲', a), person('乙', b)).views[0].lines[0]?.t;
  expect(said('中和', '中和')).toMatch(/^两个人都偏弱/);
  expect(said('偏弱', '偏弱')).toMatch(/^两个人都偏弱/);
  expect(said('中和', '偏弱')).toMatch(/^两个人都偏弱/);
  expect(said('偏强', '中和')).toMatch(/^一个强、一个弱/);
});

test('two past fifty are asked for no children and no consent, and read the same otherwise', () => {
  const texts = (year: number) =>
    [0, 3, 6, 9].flatMap((month) =>
      read(
        born('甲', 'm', [year, 1 + month, 5]),
        born('乙', 'f', [year + 1, 2 + month, 20]),
      ).sections.flatMap(({ views }) => views.flatMap(({ lines }) => lines.map(({ t }) => t))),
    );
  const consent = /要不要孩子|见家长|长辈这边/;
  // Compares the offending sentences with an empty list instead of counting them, so a failure
  // prints them.
  expect(texts(1960).filter((text) => consent.test(text))).toEqual([]);
  // Without this the check above could pass merely because these charts never bring up such a
  // sentence.
  expect(texts(1990).some((text) => consent.test(text))).toBe(true);
});
