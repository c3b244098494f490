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

/** Titles, corrections and the tags of minor stars stay as they are. */
export function scrubFemale(reading: PalaceReading): PalaceReading {
  const { gist, body, borrow, good, bad, fit, stars, traits, mods } = reading;
  return {
    ...reading,
    gist: scrubText(gist),
    body: scrubText(body),
    ...(borrow !== undefined && { borrow: scrubText(borrow) }),
    good: scrubText(good),
    bad: scrubText(bad),
    fit: scrubText(fit),
    stars: stars.map((star) => ({ ...star, text: scrubText(star.text) })),
    traits: traits.map((trait) => ({
      ...trait,
      q: scrubText(trait.q),
      o: scrubText(trait.o),
      k: scrubText(trait.k),
      y: scrubText(trait.y),
      j: scrubText(trait.j),
      h: scrubText(trait.h),
    })),
    mods: mods.map((mod) => ('v' in mod ? { ...mod, v: scrubText(mod.v) } : mod)),
  };
}
