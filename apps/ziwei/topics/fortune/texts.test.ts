/*
 * Checks the fixed texts of the fortune topics as one body: how many there are, how they end,
 * which words they avoid, and that no sentence appears twice across sayings, events and scenes.
 */
import { expect, test } from 'vitest';
import { repeated } from '../../core/sentences.fixture.ts';
import { YUN_EV } from './events.ts';
import { YUN_SAY } from './says.ts';
import { REL_SCENE, ZHAO } from './scenes.ts';

const SAYS = Object.values(YUN_SAY).flatMap((row) => Object.values(row));
const EVENTS = Object.values(YUN_EV).flatMap((row) => Object.values(row).flatMap((at) => Object.values(at)));
const SCENES = [...Object.values(ZHAO), ...Object.values(REL_SCENE).flatMap((row) => Object.values(row))];

/** Chart words, and what nobody should be told. */
const FORBIDDEN = /四化|流年|大限|大吉|大凶|癌|死|血光|离婚|破产|注定|必定|一定会/;

test('96 sentences and 182 events, none twice', () => {
  // Adding or removing a text means changing these counts.
  expect([SAYS.length, EVENTS.length]).toEqual([96, 182]);
  // Filtering down to an empty list makes a failure show the offending texts.
  expect(SAYS.filter((say) => !say.endsWith('。'))).toEqual([]);
  expect(EVENTS.filter((event) => event.endsWith('。'))).toEqual([]);
  const all = [...SAYS, ...EVENTS, ...SCENES];
  expect(all.filter((text) => FORBIDDEN.test(text))).toEqual([]);
  expect(repeated(all)).toEqual([]);
});
