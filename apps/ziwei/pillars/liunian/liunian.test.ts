/*
 * Checks the year verdict of four pillars through the published ZWLIU object, from the condition
 * parser up to the finished analysis. One fixed chart, MAN, runs through the analysis cases, with
 * its day master or the asked age varied to reach the branches without a record or without a
 * running decade. The cases for reader filtering work on bare strings, since that step needs no
 * chart. The last test walks the whole record list and holds its wording to what the parser and
 * the filter can handle, so a data edit can fail here without any change in code.
 */
import { describe, expect, test } from 'vitest';
import { ZWBZ } from '../bazi-fusion/index.ts';
import { ZWLIU } from './index.ts';

/** 庚午 辛巳 庚辰 壬午; decades from 7: 壬午, 癸未, 甲申, 乙酉 … */
const MAN = ZWBZ.chart({ y: 1990, m: 5, d: 15, hh: 12, gender: 'm' });

describe('a year for four pillars', () => {
  test('with a record', () => {
    const year = ZWLIU.analyze(MAN, 2026, 37);
    expect(year).toMatchObject({
      ganzhi: '丙午',
      ganGod: '七杀',
      zhiGod: '正官',
      hasRule: true,
      dayun: '乙酉',
    });
    expect(year.evidence.flow).toBe('丙午 年 · 日主庚 · 天干七杀 / 地支正官');
    expect(year.plain).toBe(year.events.事业);
    expect(year.fired.map(({ level }) => level)).toEqual(['high', 'mid', 'low']);
    expect(year.extra).toMatch(/^另有「丙辛合」的信号，/);
  });

  test('without one, by the ten god of its stem', () => {
    // Only the day master is swapped, from 庚 to 甲, while the pillars stay. 1990 is 庚午, so its stem
    // is 七杀 to 甲 and its branch 伤官, and no record is found for the pair.
    const wood = {
      ...MAN,
      dayMaster: { ...MAN.dayMaster, gan: 0 as const, name: '甲', wxName: '木' as const },
    };
    const year = ZWLIU.analyze(wood, 1990);
    expect(year).toMatchObject({
      ganGod: '七杀',
      zhiGod: '伤官',
      tone: 'mixed',
      ruleId: null,
      extra: '',
      dayun: null,
    });
    // The stem's god picks the fallback: 七杀 supplies both this sentence and the tone "mixed"
    // above.
    expect(year.plain).toBe(ZWLIU.GOD_BASE.七杀.plain);
    expect(year.evidence.ruleId).toBe('(无对应集，用十神通用)');
    expect(Object.values(ZWLIU.themes(wood, 1990).topics)).toEqual(Array(15).fill(''));
  });

  test('the running decade counts as carried, the time before the first one carries nothing', () => {
    // MAN's own branches are 午, 巳, 辰 and 午, without 申 or 子. At 30 the decade 甲申 runs and lends its
    // 申, which lets the water formula fire. At 5 the first decade, from 7, hasn't begun, so the
    // result equals that for no age at all.
    const fired = (age: number | null) => ZWLIU.analyze(MAN, 2024, age).fired.map(({ name }) => name);
    // 甲辰 combines with 己, drains into 丙丁 and gathers with 申子.
    expect(fired(30)).toContain('申子辰聚水');
    expect(fired(5)).not.toContain('申子辰聚水');
    expect(fired(5)).toEqual(fired(null));
  });
});

test('one named stem or branch is enough for a condition', () => {
  const present = { gans: new Set(['辛']), zhis: new Set(['戌', '未']) };
  const matched = (cond: string) => ZWLIU.evalFormula({ cond }, present);
  // The characters are taken one by one, not as pairs: 未 alone answers 巳未, and 戌 alone answers 寅戌.
  // 未 is named twice but matched once, the order follows the condition rather than the chart, and
  // a missing level counts as low.
  expect(matched('命局地支带巳未 或 寅戌 或 未')).toEqual({ hit: true, matched: ['未', '戌'], level: 'low' });
  expect(matched('庚金 或 辛金').matched).toEqual(['辛']);
  // A condition that names no stem or branch matches nothing, so it can't hold by default.
  expect(matched('多个更强').hit).toBe(false);
  expect(ZWLIU.findRule('丙午', '庚')).toBe(ZWLIU.findRule('丙午', '庚金'));
  expect(ZWLIU.findRule('丙子', '庚')).toBeNull();
});

// The text has one clause that opens with 女命 and one on pregnancy. A man loses both, a child and a
// woman of 50 lose only the second. With the gender open there is no upper age, so the reader of
// 70 keeps both. The opening 女命 is cut from what remains.
test.each([
  ['a man', { age: 30, gender: 'm' }, ''],
  ['a woman', { age: 30, gender: '女' }, '容易被看重；适合怀孕'],
  ['a woman of 50', { age: 50, female: true }, '容易被看重'],
  ['a child', { age: 12 }, '容易被看重'],
  ['an open gender at 70', { age: 70 }, '容易被看重；适合怀孕'],
])('what speaks of women and pregnancy, for %s', (_, reader, kept) => {
  expect(ZWLIU.safeEventText('女命，容易被看重。 适合怀孕;', reader)).toBe(kept);
});

// 生孩子 is absent from the narrower list of bodily words that is closed to men, so only age decides
// here: 18 to 59 passes.
test('having children is a matter for men, too, until sixty', () => {
  const at = (age: number) => ZWLIU.safeEventText('可以生孩子', { age, gender: 'm' });
  expect([at(17), at(59), at(60)]).toEqual(['', '可以生孩子', '']);
});

test('every record can be read by its rules and by anybody', () => {
  const named = /[甲乙丙丁戊己庚辛壬癸子丑寅卯辰巳午未申酉戌亥]/g;
  for (const { id, formulas, events, verdict, caveats } of ZWLIU.data) {
    expect(id).toMatch(/^[\w-]{11}$/);
    for (const { cond } of formulas) {
      // Nothing but the list itself may name a stem or a branch: 自己 and 未必 would.
      expect(cond.replace(named, ''), id).toMatch(/^命局(天干|地支)带或?$/);
    }
    // A clause that opens with 男命 is barred from the data because the filter has no rule that
    // hides men's clauses from women; it would merely cut the opening and show the rest.
    const texts = [verdict, caveats, ...Object.values(events), ...formulas.map(({ effect }) => effect)];
    const clauses = texts.flatMap((text) => text.split(/[；。]/));
    expect(clauses.filter((clause) => /^男命|一定|必定|注定|undefined/.test(clause))).toEqual([]);
    expect(Object.keys(events).slice(0, 6)).toEqual(['财运', '事业', '感情', '健康', '考试', '生育']);
  }
  // Ganzhi and day master together are the key that findRule searches by, and it returns the first
  // record that fits.
  expect(new Set(ZWLIU.data.map(({ ganzhi, dayMaster }) => ganzhi + dayMaster)).size).toBe(120);
});
