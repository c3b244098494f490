import type { PalaceReading } from '../../../answers/reading/index.ts';

/** Takes what concerns women's bodies out of a man's reading. */

const FEMALE = /妇科|子宫|妇女病|经血|乳房/;

/** In this order, since the last ones would spoil the first. */
const FEM_SUB: readonly (readonly [RegExp, string])[] = [
  [/；?女命妇科[^；。]*/g, ''],
  [/；?女命子宫[^；。]*/g, ''],
  [/；?女为妇科、男为糖尿病/g, '；男生防血糖与泌尿'],
  [/与妇科/g, ''],
  [/、妇科/g, ''],
  [/妇科、/g, ''],
  [/妇科/g, ''],
  [/，，/g, '，'],
  [/、，|，、/g, '，'],
  [/；；/g, '；'],
  [/^[、，；]/, ''],
];

export const scrubText = (text: string): string =>
  FEMALE.test(text) ? FEM_SUB.reduce((clean, [found, instead]) => clean.replace(found, instead), text) : text;

/** Every sentence of a reading through `change`; titles stay as they are. */
export function reworded(reading: PalaceReading, change: (text: string) => string): PalaceReading {
  const { gist, body, borrow, good, bad, fit, stars, traits, mods } = reading;
  return {
    ...reading,
    gist: change(gist),
    body: change(body),
    ...(borrow !== undefined && { borrow: change(borrow) }),
    good: change(good),
    bad: change(bad),
    fit: change(fit),
    stars: stars.map((star) => ({ ...star, text: change(star.text) })),
    traits: traits.map(({ q, o, k, y, j, h, corr, ...trait }) => ({
      ...trait,
      q: change(q),
      o: change(o),
      k: change(k),
      y: change(y),
      j: change(j),
      h: change(h),
      corr: change(corr),
    })),
    mods: mods.map((mod) =>
      'v' in mod
        ? { ...mod, v: change(mod.v) }
        : { ...mod, items: mod.items.map((item) => ({ ...item, t: change(item.t) })) },
    ),
  };
}
