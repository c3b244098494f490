/*
 * Checks how a paragraph is cut to a table cell, and that the course wording can be laid over the
 * reading and flight tables and lifted again without a trace. The tables and the switch are shared
 * between tests, so each test has to leave the global tables in place for the clean-up that
 * switches the wording off.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { ZWREADING } from '../../answers/reading/index.ts';
import { ZWF } from '../../flights/feixing/index.ts';
import { ZWJC } from './index.ts';
import { overlay, trim } from './overlay.ts';

const { setEnabled } = ZWJC;
/**
 * Deep copies, because the overlay writes into the live rows and a mere reference would change
 * with them.
 */
const tables = () => structuredClone([ZWREADING.NATURE, ZWF.MUTAGEN_MEAN]);
const LONG = '长'.repeat(72);

afterEach(() => {
  setEnabled(false);
});

test.each([
  ['the first of three pieces with six characters', '甲。乙丙丁戊己庚；辛', '乙丙丁戊己庚'],
  ['the first when all three are short', '甲。乙。丙。丁戊己庚辛壬', '甲'],
  ['without quotations', '“甲乙丙丁戊己庚。”辛壬癸子丑寅。', '辛壬癸子丑寅'],
  ['but with one that is too long to be an aside', `“${'长'.repeat(141)}”`, `“${'长'.repeat(71)}…`],
  ['without what the course puts in front', '课堂纠正：其实很肯守约。', '其实很肯守约'],
  ['without its one-word verdict', '课堂定一字尊，先给他面子。', '先给他面子'],
  ['72 characters whole', LONG, LONG],
  ['and no more', `${LONG}长`, `${LONG}…`],
  ['nothing for nothing', ' \u3000', ''],
])('a cell holds %s', (_, paragraph, cell) => expect(trim(paragraph)).toBe(cell));

describe('the course wording', () => {
  test('switched on and off ten times, leaves every table as it was', () => {
    const before = tables();
    for (let i = 0; i < 10; i++) {
      expect(setEnabled(true)).toEqual({ stars: 14, mutagen: 4, on: true });
      // The second call finds the wording in place and writes nothing.
      expect(setEnabled(true)).toEqual({ stars: 0, mutagen: 0, on: true });
      expect(ZWF.MUTAGEN_MEAN.忌.note).toMatch(/^【课程】忌是/);
      expect(setEnabled(false)).toEqual({ on: false });
      expect(tables()).toStrictEqual(before);
    }
  });

  test('gives every star a whole sentence in each row, and a correction', () => {
    const [plain] = tables();
    setEnabled(true);
    for (const star of ZWJC.ORDER) {
      const { q, o, k, y, corr, h, j } = ZWREADING.NATURE[star];
      // One Chinese character and 5 to 71 more make 6 to 72, and the barred ellipsis shows that
      // nothing was cut.
      for (const text of [q, o, k, y, corr]) expect(text).toMatch(/^[一-龥][^…“”]{5,71}$/);
      expect(plain).toMatchObject({ [star]: { h, j } });
    }
  });

  test('reaches a table that comes later, and says what it wrote', () => {
    Reflect.deleteProperty(globalThis, 'ZWREADING');
    expect(overlay()).toEqual({ stars: 0, mutagen: 4 });
    // Put back before the test ends, so that afterEach can restore the rows.
    Object.assign(globalThis, { ZWREADING });
    expect(overlay()).toEqual({ stars: 14, mutagen: 0 });
    expect(overlay()).toEqual({ stars: 0, mutagen: 0 });
  });
});
