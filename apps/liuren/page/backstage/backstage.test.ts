/*
 * Builds charts from the sample configuration with a few fields replaced and checks the Chinese
 * text that comes out, line by line. The date is fixed, so the timing line cannot drift with the
 * clock.
 */
import { expect, test } from 'vitest';
import { buildChart } from '../../casting/cast.ts';
import { sampleCfg } from '../../casting/sample.fixture.ts';
import type { LrCfg } from '../../types.ts';
import { askText } from './ask-text.ts';
import { verdictText } from './verdict-text.ts';

/**
 * Months count from zero here, so 11 is December.
 */
const now = new Date(2026, 11, 30);
const linesOf = (given: Partial<LrCfg>) => askText(buildChart(sampleCfg(given)), now).split('\n');

test('the copied answer holds its grounds', () => {
  // Comparing the whole list also pins the order and proves absence: a stray 旬空 or 拆双宫 line would
  // make it longer than eleven. Only the opening of the answer is matched.
  expect(linesOf({ cat: '求财投资', ask: 'caiyun', question: '奖金哪天发' })).toEqual([
    '【小六壬 · 直断】',
    '问：奖金哪天发',
    expect.stringMatching(/^断：财从人缘里来/),
    '应期：按月数 二、五、八：快则 二 个月，迟则 八 个月；逢用神临值月、六合三合之月更验。',
    '用神：妻财 → 小吉（吉），临 青龙、土星',
    '取用之法：以妻财为用神，看它落在哪一宫，便知进账的快慢。',
    '自身六亲：官鬼　身宫：大安　日宫：速喜',
    '旺衰：5月建午（夏），用神宫木为休',
    '六神旺衰：青龙（木）为休',
    '飞宫：妻财（子）化玄武，玄武临速喜（吉）——妻财的实况在这一宫',
    '墓库：子（水）入库于辰，落大安宫——入库主收藏、受制、被困',
  ]);
});

test('a match, a house and a grave each copy their own lines', () => {
  const match = linesOf({ cat: '竞赛比赛', question: 'HongYun对Q7 BO5谁赢' });
  expect(match).toContain('对阵：HongYun（我方） 对 Q7（对方）');
  expect(match).toContain(
    '比分预测（五局三胜（BO5））：HongYun 1 : 3 Q7（按局计），胜方：Q7；备选 HongYun 0 : 3 Q7',
  );
  // Reading the last line works because the category's own line closes the text.
  expect(linesOf({ cat: '阳宅风水' }).at(-1)).toMatch(/^阳宅：父母（房子）落留连（平地，地支午）——地势低洼/);
  expect(linesOf({ cat: '阴宅风水' }).at(-1)).toMatch(/^阴宅：勾陈（坟茔）落大安——坟场树木/);
});

test('the copied verdict is that of the palace shown', () => {
  // Palace 3 is 赤口, while the first test's cast is judged at 小吉, so the expected line follows the
  // palace handed in.
  const lines = verdictText(buildChart(sampleCfg({ cat: '求财投资' })), 3).split('\n');
  expect(lines).toHaveLength(9);
  expect(lines[3]).toBe('本课情况：用神 妻财 落 赤口，属「阻隔口舌」（凶 / 滞）');
});
