import { expect, test } from 'vitest';
import { repeated, reworded } from '../../fxvoice/sentences.fixture.ts';
import { PUPIL_ACTION, THEME_ACTION } from './texts/actions.ts';
import { EVENT_SIBLINGS } from './texts/event-siblings.ts';
import { BE_ALT, BE_EVENT, BE_MORE } from './texts/events.ts';
import { troublesAt } from './texts/events-by-age.ts';
import { BE_MORE_GAINS, gainsAt } from './texts/gains.ts';
import { kindly } from './texts/kindly.ts';
import { HUA } from './texts/landings.ts';
import { MORE_TROUBLES, OTHER_SIDES } from './texts/more-events.ts';
import { KID_HUA } from './texts/pupil-landings.ts';
import { SETTLED_ACTION, SETTLED_LANDING } from './texts/settled.ts';
import { FAR_SPILL, SPILL } from './texts/spill.ts';
import { SRC_YOU, TO_YOU } from './texts/to-you.ts';

/** All sentences of a table, however deep. */
const textsOf = (table: unknown): string[] =>
  typeof table === 'string' ? [table] : Object.values(table as object).flatMap(textsOf);

const actions = textsOf(THEME_ACTION);
const events = [
  BE_EVENT,
  BE_ALT,
  BE_MORE,
  BE_MORE_GAINS,
  OTHER_SIDES,
  MORE_TROUBLES,
  EVENT_SIBLINGS,
  ...[20, 55, 65, 80].flatMap((age) => [troublesAt(age), gainsAt(age)]),
].flatMap(textsOf);
const pupils = [PUPIL_ACTION, KID_HUA].flatMap(textsOf);
const settled = [SETTLED_ACTION, SETTLED_LANDING].flatMap(textsOf);
const all = [
  ...actions,
  ...settled,
  ...pupils,
  ...events,
  ...[HUA, SPILL, FAR_SPILL, SRC_YOU, TO_YOU].flatMap(textsOf),
];

/** What the cards cut or replace, words of the craft, and what nobody should be told. */
const FORBIDDEN =
  /被推开|耗损|顶着做|扯不清|握得住但辛苦|好处往这边来|有人提携|撞到|参考|定论|断定|娱乐|四化|流年|大限|本命|[禄权忌]|宫|癌|死|血光|离婚|破产|注定|必定|一定会|把.{0,8}带到/;

test('the sentences are plain, and no card cuts or rewords them', () => {
  expect(all.filter((text) => FORBIDDEN.test(text))).toEqual([]);
  expect(reworded(all.filter((text) => !text.startsWith('，')))).toEqual([]);
  expect(all.filter((text) => /[。；]$/.test(text))).toEqual([]);
});

/** The worst form of a trouble. */
const BLUNT =
  /破财|破耗|留不住|散了|受挫|落空|翻脸|闹翻|疏远|难听|复发|发作|状况|乱子|出事|吃不消|喊停|报警|压着你|缠着你|放不下，|甩不开|憋/;

test('a year is told kindly', () => {
  const year = [...actions, ...settled, ...pupils, ...[HUA, SPILL, FAR_SPILL].flatMap(textsOf)].map(kindly);
  expect(year.filter((text) => BLUNT.test(text))).toEqual([]);
  expect(reworded(year)).toEqual([]);
});

test('what stands in the same place never says the same', () => {
  const themes = Object.keys(HUA) as (keyof typeof HUA)[];
  for (const theme of themes)
    expect(repeated(textsOf([HUA[theme], THEME_ACTION[theme as '财运'] ?? []]))).toEqual([]);
  expect([...repeated(pupils), ...repeated(settled)]).toEqual([]);
  expect(repeated(events)).toEqual([]);
});

test('every event is said to the person', () => {
  expect(textsOf(BE_EVENT)).toHaveLength(144);
  expect(textsOf(BE_EVENT).filter((text) => !text.startsWith('你会'))).toEqual([]);
});
