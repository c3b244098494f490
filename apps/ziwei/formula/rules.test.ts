/*
 * Guards the loaded rule base: its size and make-up, the second readings attached to it, and the
 * wording built for each rule. The expected totals are fixed numbers, so adding or changing a rule
 * means updating them.
 */
import { expect, test } from 'vitest';
import { ZWFORM } from './index.ts';

const { RULES } = ZWFORM;

const tally = <T>(values: readonly T[]) =>
  Object.fromEntries([...new Set(values)].map((value) => [value, values.filter((v) => v === value).length]));

test('the rule base is whole', () => {
  expect(RULES.map(({ id }) => id)).toEqual(RULES.map((_, i) => i));
  expect([RULES.length, new Set(RULES.map(({ cat, sub }) => cat + sub)).size]).toEqual([602, 40]);
  expect(tally(RULES.map(({ w }) => w))).toEqual({ 吉: 101, 凶: 215, 象: 286 });
  // These add up to 547 + 106 + 6 = 659 clauses, the same sum as the kinds below.
  expect(tally(RULES.map(({ r }) => r.length))).toEqual({ 1: 547, 2: 53, 3: 2 });
  expect(tally(RULES.flatMap(({ r }) => r).map((clause) => ZWFORM.parseClause(clause).k))).toEqual({
    fly: 470,
    self: 67,
    shoot: 37,
    star: 33,
    born: 27,
    square: 9,
    seat: 6,
    onlyJi: 6,
    starSelf: 2,
    bornZhi: 1,
    selfZhi: 1,
  });
});

test('rules named for 权 and 忌 get the reading their clause leaves out, or the rule that already has it', () => {
  // Gives a twin's name or else the swapped clause; attachSwap sets at most one of them.
  const second = (name: string) => {
    const rule = RULES.find(({ n }) => n === name);
    return rule?.twin ?? rule?.sw?.alt;
  };
  expect(RULES.filter(({ sw }) => sw)).toHaveLength(20);
  expect(RULES.filter(({ twin }) => twin)).toHaveLength(6);
  expect(second('命权忌冲疾')).toBe('命权冲疾');
  expect(second('奴权忌入财')).toBe('奴权入财·拿钱很多');
  // Its name has no 忌, and SWAP_SKIP lists it as well.
  expect(second('命自化权')).toBeUndefined();
});

test('a reading stands behind its common wording', () => {
  expect(RULES.every(({ x, say, rawX }) => x === `${say} 原句：${rawX}`)).toBe(true);
  expect(RULES.find(({ n }) => n === '生权在迁')?.framed).toMatchObject({
    from: '迁',
    to: '迁',
    actKey: '坐',
  });
});
