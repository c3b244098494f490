/*
 * Checks the ZWPX texts against one another: sizes and keys of the tables, the form of phrases and
 * tails, and wording that may neither repeat nor appear. The tables are flattened into PHRASES and
 * ALL, which later tests filter down to the offending texts, so a failure shows the texts
 * themselves. One test goes through ZWPX.say instead, because only a finished sentence shows
 * whether an event was told.
 */
import { describe, expect, test } from 'vitest';
import { repeated } from '../../core/sentences.fixture.ts';
import { ZWPX } from './index.ts';

type Table = Readonly<Record<string, string>>;
type Tables = Readonly<Record<string, Table>>;

const { STAR_PERSON, STAR_EVENT, BODY_EVENT, COMBO_SAY, SELF_SAY, PAL_ROLE } = ZWPX;
const EVENTS: Tables = ZWPX.EVENT_BY_PAL;
const TAILS: Tables = ZWPX.PAL_HUA;
const TOWARD: Tables = ZWPX.TOWARD_ACT;

const entries = (tables: Tables) => Object.values(tables).flatMap((table) => Object.values(table));
const size = (table: Table) => Object.keys(table).length;

const PHRASES = [STAR_PERSON, STAR_EVENT, BODY_EVENT, COMBO_SAY, SELF_SAY].flatMap((t) => Object.values(t));
const ALL = [
  ...PHRASES,
  ...entries(EVENTS),
  ...entries(TAILS),
  ...entries(TOWARD),
  ...Object.values(PAL_ROLE),
];

/** Hedges that the digest hardens, talk of method that it drops, and what nobody should be told. */
const FORBIDDEN =
  /多半|可能|也许|或许|似乎|建议|不妨|有些|稍微|相对|未必|尚可|算是|看起来|这件事|底色|教材|公式|课程|老师|流年|大限|大运|本命|星曜|癌|死|血光|离婚|破产|注定|必定|一定会|克[夫妻父母子]|把.{0,8}带到/;

test('the tables are whole', () => {
  expect([STAR_PERSON, STAR_EVENT, BODY_EVENT, COMBO_SAY].map(size)).toEqual([28, 28, 22, 24]);
  expect(Object.keys(STAR_EVENT)).toEqual(Object.keys(STAR_PERSON));
  // Name and count are joined, so this pins the order of the palaces as well as the size of each
  // table.
  expect(Object.entries(EVENTS).map(([palace, table]) => palace + size(table))).toEqual([
    '财帛15',
    '田宅15',
    '官禄14',
    '迁移8',
  ]);
  // A star counts as a stranger when it has an event but no text in STAR_PERSON.
  const strangers = [BODY_EVENT, ...Object.values(EVENTS)].flatMap((table) =>
    Object.keys(table).filter((star) => !STAR_PERSON[star]),
  );
  expect(strangers).toEqual([]);
});

test('two stars can share a palace in 24 ways', () => {
  // 3 × 5 and 3 × 3 pairs make 24. Each pair is sorted before it is joined, so a key of COMBO_SAY
  // must hold its two stars in code unit order.
  const pairs = [
    ...['紫微', '武曲', '廉贞'].flatMap((a) => ['天府', '贪狼', '天相', '七杀', '破军'].map((b) => [a, b])),
    ...['天机', '太阳', '天同'].flatMap((a) => ['太阴', '巨门', '天梁'].map((b) => [a, b])),
  ].map((pair) => pair.sort().join('+'));
  expect(Object.keys(COMBO_SAY).sort()).toEqual(pairs.sort());
});

describe('forms that sentences are built on', () => {
  test('phrases stand without punctuation at their ends; only tails of people open with a comma', () => {
    // A single character passes; anything longer must begin and end with one, and may hold ， and 、
    // only inside.
    const phrase = /^[一-龥](?:[一-龥，、]*[一-龥])?$/;
    expect([...PHRASES, ...entries(EVENTS), ...entries(TOWARD)].filter((t) => !phrase.test(t))).toEqual([]);
    for (const [palace, tails] of Object.entries(TAILS)) {
      const isContinued = ['兄弟', '夫妻', '交友', '父母'].includes(palace);
      // The tail has 6 to 19 characters after its opening comma, or 7 to 22 without one; only the
      // second form admits a dash.
      const form = isContinued ? /^，[一-龥，、]{5,18}[一-龥]$/ : /^[一-龥][一-龥，、—]{5,20}[一-龥]$/;
      expect(Object.values(tails).filter((tail) => !form.test(tail))).toEqual([]);
    }
  });

  test('an event follows every bad state, except the lasting illness that its sentence already names', () => {
    const hard = /紫微|太阳|武曲|廉贞|贪狼|巨门|七杀|破军|擎羊|陀罗|火星|铃星|地空|地劫|文昌|文曲/;
    // The palace tables contribute only their hard stars, 疾厄 every star of BODY_EVENT.
    const events = [
      ...Object.entries(EVENTS).flatMap(([palace, table]) =>
        Object.keys(table).flatMap((star) => (hard.test(star) ? [[palace, star] as const] : [])),
      ),
      ...Object.keys(BODY_EVENT).map((star) => ['疾厄', star] as const),
    ];
    const untold = events.flatMap(([palace, star]) =>
      ['忌入', '忌冲', '权压']
        .filter((state) => !ZWPX.say(palace, star, state).includes('，出在'))
        .map((s) => star + s),
    );
    // 天梁 is not among the hard stars, so this entry can only come from 疾厄.
    expect(untold).toEqual(['天梁忌入']);
  });
});

test('no two alike, nothing hard to hear, nothing that the digest would cut', () => {
  expect(repeated(ALL)).toEqual([]);
  expect(ALL.filter((text) => FORBIDDEN.test(text))).toEqual([]);
});
