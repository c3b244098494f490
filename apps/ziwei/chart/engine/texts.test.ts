import { expect, test } from 'vitest';
import { ZWFXV } from '../../fxvoice/index.ts';
import { ZW } from './index.ts';

test('every marker in a palace text names that very palace', () => {
  const roles = '命兄夫子财疾迁奴官田福父';
  ZW.PALACES.forEach((palace, index) => {
    const markers = ZW.PALACE_INFO[palace].match(/(?<=<)[^>]+/g) ?? [];
    expect(markers.length, palace).toBeGreaterThan(0);
    for (const marker of markers) {
      const sum = marker.split('之').reduce((total, role) => total + roles.indexOf(role), 0);
      expect(ZW.mod(sum, 12), `${palace} ${marker}`).toBe(index);
    }
  });
});

test('the wording of formulas leaves the texts as they are', () => {
  const texts = [...Object.values(ZW.PALACE_INFO), ...Object.values(ZW.STAR_INFO).map((star) => star.desc)];
  expect(texts.filter((text) => ZWFXV.readable(text) !== text)).toEqual([]);
});
