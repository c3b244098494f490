/*
 * Checks the palace readings through the published object, with stars written as short strings
 * that helpers turn into entries. One test goes the other way and runs the chart engine over many
 * births, to compare the keys that charts produce with those of the life palace table. Many
 * expected texts are built from the tables that the code reads, so those checks fix which text is
 * chosen and how it is joined, not its wording.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { ZHI } from '../../core/ganzhi.ts';
import { isMainStar } from '../../core/main-stars.ts';
import type { Brightness, Hua, StarEntry } from '../../core/types.ts';
import { ZWREADING } from './index.ts';

const { read, keyOf, tierOf, MING, PALACE, SIHUA, BRIGHT } = ZWREADING;

/** 武曲庙禄 is 武曲, bright, with 禄. */
function star(text: string): StarEntry {
  // Read by position: two characters of name, one of brightness, one of transformation. For 天机
  // alone the last two are undefined, so the brightness becomes '' and mutagen is left out.
  const [name, brightness, mutagen] = [text.slice(0, 2), text[2], text[3]];
  const type = isMainStar(name) ? 'main' : 'soft';
  return {
    name,
    type,
    brightness: (brightness ?? '') as Brightness,
    ...(mutagen && { mutagen: mutagen as Hua }),
  };
}
/**
 * Splitting an empty string would give one empty part, and so a star without a name.
 */
const stars = (text: string): StarEntry[] => (text ? text.split(' ').map(star) : []);
const modifier = (reading: ReturnType<typeof read>, k: string) => reading?.mods.find((mod) => mod.k === k);

test('every life palace that a chart can have is read, on the branches where it occurs', () => {
  const found = new Map<string, Set<string>>();
  for (let day = 1; day <= 29; day++) {
    // Five years in a row have five different year stems. Month and hour stay fixed, and every
    // palace of each chart is counted, not just the life palace.
    for (const year of [1984, 1985, 1986, 1987, 1988]) {
      const chart = ZW.chartFromLunar({ year, month: 1, day, hourZhi: 0, gender: 'f' });
      for (const { branch, stars } of chart.palaces) {
        const key = keyOf(stars.filter(({ type }) => type === 'main').map(({ name }) => name));
        found.set(key, (found.get(key) ?? new Set()).add(ZHI[branch]));
      }
    }
  }
  // Fails both ways: for a combination that MING lacks, and for a key of MING that no chart
  // yields.
  expect([...found.keys()].sort()).toEqual(Object.keys(MING).sort());
  expect(ZWREADING.shapes).toBe(39);
  for (const [key, branches] of found) {
    if (key === '空宫') continue;
    // The Set keeps the order in which branches were met, so they are put in the order of ZHI
    // before they are compared with the joined string.
    const order = [...branches].sort((a, b) => ZHI.indexOf(a as never) - ZHI.indexOf(b as never));
    expect(MING[key]?.b, key).toBe(order.join('、'));
  }
});

describe('palaces without main stars', () => {
  test('the life palace has a reading of its own', () => {
    // 文昌 is no main star, so the palace still counts as empty. It gets its 同宫 tag, while
    // brightness and transformations look at main stars only and stay out.
    const reading = read('命宫', stars('文昌'), ['太阳', '巨门'], [], '午');
    expect(reading).toMatchObject({
      title: MING.空宫?.t,
      branch: '午',
      borrow: '本盘借对宫「太阳、巨门」为用。',
      traits: [],
    });
    expect(reading?.mods.map(({ k }) => k)).toEqual(['同宫']);
  });

  test('another one borrows from the opposite palace, or says nothing', () => {
    expect(read('财帛', [], ['天同', '太阴'])).toMatchObject({
      title: '财帛 无主星',
      borrow: '本宫无主星，借对宫「天同、太阴」为用：',
      stars: [
        { name: '天同', bright: '', text: PALACE.天同.财帛 },
        { name: '太阴', bright: '', text: PALACE.太阴.财帛 },
      ],
    });
    // Without stars opposite there is nothing to borrow.
    expect(read('财帛')).toBeNull();
  });
});

test('two stars that share a palace: one key, but the first given leads', () => {
  expect(keyOf(['天府', '紫微'])).toBe('紫微|天府');
  const reading = read('官禄', stars('天府庙 紫微旺'));
  expect(reading?.title).toBe('天府紫微 在 官禄');
  expect(reading?.borrow).toBe('双星同宫，两义并用，以「天府」为主、「紫微」为辅。');
  expect(reading?.traits.map(({ name }) => name)).toEqual(['天府', '紫微']);
});

test.each([
  ['旺得', 'up'],
  ['利平', 'mid'],
  ['平不', 'flat'],
  ['平陷', 'low'],
] as const)('stars of brightness %s', ([a, b], tier) => {
  // The two characters are one brightness for each star, and the mean of both ranks picks a single
  // tier for the pair.
  const text = BRIGHT[tier]([`天机（${a}）`, `太阴（${b}）`]);
  expect(modifier(read('田宅', stars(`天机${a} 太阴${b}`)), '亮度')).toEqual({ k: '亮度', v: text });
});

test('bounds belong to the upper tier, and a star without brightness is left out', () => {
  expect([3.5, 1.5, 0.5, 0.4].map(tierOf)).toEqual(['up', 'mid', 'flat', 'low']);
  expect(modifier(read('田宅', stars('天机 太阴庙')), '亮度')).toEqual({
    k: '亮度',
    v: BRIGHT.up(['太阴（庙）']),
  });
});

test('birth-year transformations speak of the person or of the palace', () => {
  const said = (palace: '命宫' | '官禄', text: string) => modifier(read(palace, stars(text)), '四化');
  expect(said('命宫', '武曲庙禄')).toEqual({ k: '四化', v: `武曲${SIHUA.禄.ming}` });
  // Each star has its own line, in the order of the palace, and outside the life palace both use
  // the pal wording.
  const two = `武曲${SIHUA.禄.pal}<br>贪狼${SIHUA.权.pal}`;
  expect(said('官禄', '武曲庙禄 贪狼庙权')).toEqual({ k: '四化', v: two });
});

test('each smaller star is named once, here before in the trine', () => {
  // 文昌 is in both lists and stays under 同宫, 天马 comes twice and is tagged once, and 天刑 has no tag
  // and so vanishes.
  const reading = read('官禄', stars('武曲庙 文昌'), [], ['文昌', '天马', '天马', '天刑']);
  const names = reading?.mods.map((mod) => ('items' in mod ? mod.items.map(({ n }) => n) : mod.k));
  expect(names).toEqual(['亮度', ['文昌'], ['天马']]);
});
