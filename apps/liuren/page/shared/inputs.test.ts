/*
 * Drives the functions that write the page state from typed, picked or clock input and read a
 * cast's inputs back out of it. A test usually starts from a fresh state, applies events in order
 * and compares only the fields it names. Fixed dates and a stubbed random source keep the results
 * repeatable.
 */
import { expect, test } from 'vitest';
import type { LrCfg, Mode } from '../../types.ts';
import {
  applyCfg,
  chooseCategory,
  drawNumber,
  fillAsk,
  keepUp,
  momentFrom,
  momentOf,
  readCfg,
  takeNow,
  typeQuestion,
} from './inputs.ts';
import { type Fields, freshState, NOTE_ASK } from './state.ts';

/**
 * Date counts months from 0, so this is 17 February 2026.
 */
const now = new Date(2026, 1, 17, 23, 30);

/**
 * The overrides go in after takeNow, which would otherwise write the clock's day and month over
 * them.
 */
function cfgOf(mode: Mode, fields: Partial<Fields> = {}): LrCfg {
  const state = freshState();
  takeNow(state, now);
  Object.assign(state, { mode });
  Object.assign(state.fields, fields);
  return readCfg(state, momentOf(mode, now));
}

test('a cast late in the evening keeps the civil day and opens 子', () => {
  expect(cfgOf('ritime')).toMatchObject({
    zhi: 0,
    ke: 3,
    day: 1,
    ask: 'qita',
    timeLabel: '2026-02-17 23:30 起课',
    lunarText: '1月1日',
    lunarMonth: 1,
  });
  expect(cfgOf('zeji')).toMatchObject({ month: 1, timeLabel: '2026-02-17 23:30　农历1月1日　起课' });
});

test('a page left open goes on with the clock, but for what was set by hand', () => {
  const state = freshState();
  takeNow(state, new Date(2026, 1, 16, 16, 0));
  keepUp(state, now);
  expect(state).toMatchObject({ zhi: 0, fields: { day: '1', month: '1' } });

  // Changing the hour by hand breaks its match with state.taken, so keepUp leaves it alone; the
  // day still matches and moves from 1 to 2.
  state.zhi = 4;
  keepUp(state, new Date(2026, 1, 18, 9, 0));
  expect(state).toMatchObject({ zhi: 4, fields: { day: '2' } });

  // Restoring a cast empties state.taken, so neither hour nor day follows the clock any more.
  applyCfg(state, readCfg(state, momentOf('ritime', now)));
  keepUp(state, new Date(2026, 1, 19, 9, 0));
  expect(state).toMatchObject({ zhi: 4, fields: { day: '2' } });
});

// Full-width digits are normalised first, and reading stops at the first non-digit. An empty text
// counts as 0, which is then raised to 1; 45 is cut to 30.
test.each([
  ['0', 1],
  ['45', 30],
  ['12abc', 12],
  ['１２', 12],
  ['', 1],
])('the day %j reads %i', (day, read) => expect(cfgOf('ritime', { day }).day).toBe(read));

// A leading minus leaves no digits to read, hence 1 and not 5. Past the safe integer range the
// digits stay text.
test.each([
  ['-5', 1],
  ['abc', 1],
  ['1000000', 1_000_000],
  ['73100000000000000009', '73100000000000000009'],
])('the number %j reads %j', (num, read) => expect(cfgOf('number', { num }).num).toBe(read));

test('typing finds the way of asking and keeps it while nothing better is typed', () => {
  const state = freshState();
  typeQuestion(state, '红云对青石 BO5 谁能赢');
  expect(state).toMatchObject({ ask: 'bisai', fields: { cat: '竞赛比赛', fmt: 'moba5' } });
  typeQuestion(state, '红云对青石');
  expect(state.detectNote).toBe('未对上具体问法，仍按当前所选「竞赛比赛」总断；点「起课排盘」出盘。');
  // A blank text restores what was saved at the first recognition: no ask, no category, format
  // auto.
  typeQuestion(state, ' ');
  expect(state).toMatchObject({ ask: null, detectNote: NOTE_ASK, fields: { cat: '', fmt: 'auto' } });
});

test('an emptied question leaves what was chosen by hand', () => {
  const state = freshState();
  // Choosing a category clears the saved choice, so the next recognition saves this category and
  // emptying the question returns to it.
  chooseCategory(state, '求财投资');
  typeQuestion(state, '快递哪天能到');
  typeQuestion(state, '');
  expect(state).toMatchObject({ ask: 'caiyun', fields: { cat: '求财投资' } });
});

test('a chosen format is never overwritten by the question', () => {
  const state = freshState();
  state.fields.fmt = 'foot';
  typeQuestion(state, '篮球比赛谁赢');
  expect(state.fields.fmt).toBe('foot');
});

test('a category empties a question of another kind', () => {
  const state = freshState();
  typeQuestion(state, '快递哪天能到');
  chooseCategory(state, '音信快递');
  expect(state.fields.question).toBe('快递哪天能到');
  chooseCategory(state, '求财投资');
  expect(state.fields.question).toBe('');
  expect(state.detectNote).toBe(
    '已选「求财投资」，用神取 妻财；原问句与所选之事不符，已清空；点「起课排盘」出盘。',
  );
});

test('a category keeps a question that no template knows', () => {
  const state = freshState();
  typeQuestion(state, '晚饭吃面');
  chooseCategory(state, '其他事项');
  expect(state.fields.question).toBe('晚饭吃面');
  expect(state.detectNote).toBe('已选「其他事项」，用神取 自身；点「起课排盘」出盘。');
});

test('a picked template fills in its question, the one for everything else none', () => {
  const state = freshState();
  fillAsk(state, 'kuaidi');
  expect(state.fields).toMatchObject({ cat: '音信快递', question: '快递哪天能到？' });
  fillAsk(state, 'qita');
  expect(state.fields).toMatchObject({ cat: '其他事项', question: '' });
});

test('a random report names the palace on which it falls', () => {
  const state = freshState();
  state.fields.range = '9';
  // 1 + floor(0.6 × 9) = 6, the last palace of the round of six.
  expect(drawNumber(state, () => 0.6)).toEqual({ num: 6, palace: '空亡' });
  expect(state).toMatchObject({
    mode: 'number',
    fields: { num: '6' },
    randNote: '随机报数 6：6 数落 空亡，再自此宫起时辰定身宫。',
  });
});

test('an earlier cast read back from the controls is the same cast', () => {
  const cast = cfgOf('number', { num: '73100000000000000009', cat: '婚姻感情', question: '他喜欢我吗' });
  const state = freshState();
  applyCfg(state, cast);
  expect(readCfg(state, momentFrom(cast))).toEqual(cast);
});
