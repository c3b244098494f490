/*
 * Makes the reading of a palace ready to draw. The stars here, those opposite and those in the
 * related palaces go into the lookup, whose result is reworded for a man. It is then reshaped into
 * titled and keyed texts, and filtered last if the chart is a minor's. A palace without a reading
 * gives null all the way up.
 */
import type { PalaceReading } from '../../../answers/reading/index.ts';
import { read as readPalace } from '../../../answers/reading/read.ts';
import { ZW } from '../../../chart/engine/index.ts';
import { isMinor, recordForMinors } from '../../../core/minors.ts';
import { mainStars, opposite, palaceAt } from '../../../core/palaces.ts';
import type { Chart, Palace } from '../../../core/types.ts';
import { ZWAX } from '../../../pillars/auxstars/index.ts';
import { reworded, scrubText } from './scrub.ts';
import { starInfo } from './stars.ts';

/** What a palace says by its stars, in words to read. */

export interface KeyedText {
  key: string;
  text: string;
}

export interface ReadBox {
  /** With the branch of the life palace after it. */
  title: string;
  gist: string;
  body: string;
  /**
   * Empty when the reading has no borrowed text.
   */
  borrow: string;
  verdicts: KeyedText[];
  stars: KeyedText[];
  traits: { name: string; rows: KeyedText[] }[];
  minor: KeyedText[];
  mods: PalaceReading['mods'];
  money: boolean;
}

/**
 * With the grade 旺 a star 甲 becomes 甲（旺）; an empty grade leaves the bare name.
 */
const bright = (name: string, grade: string): string => name + (grade ? `（${grade}）` : '');
/**
 * Drops missing and empty texts, and keeps the rest in the order in which they were written.
 */
const present = (rows: Readonly<Record<string, string | undefined>>): KeyedText[] =>
  Object.entries(rows).flatMap(([key, text]) => (text ? [{ key, text }] : []));

function readingOf(chart: Chart, { name, stars, branch }: Palace): PalaceReading | null {
  const facing = palaceAt(chart, opposite(branch));
  // The first related branch is the palace itself, whose stars are already passed on their own.
  const [, ...others] = ZW.related(branch);
  const shining = others.flatMap((other) => palaceAt(chart, other).stars.map((star) => star.name));
  const reading = readPalace(name, stars, mainStars(facing), shining, ZW.ZHI[branch]);
  if (!reading) return null;
  // Done on the raw reading, while each sentence still has its own field.
  return chart.input.gender === 'm' ? reworded(reading, scrubText) : reading;
}

export function readBox(chart: Chart, palace: Palace): ReadBox | null {
  const reading = readingOf(chart, palace);
  if (!reading) return null;
  const { title, branch, gist, body, borrow = '', good, bad, fit, stars, traits, mods } = reading;
  // Minor stars come from the palace and not from the reading, so they don't pass through the
  // rewording.
  const minor = palace.stars.filter(({ type }) => type === 'soft' || type === 'tough');
  const box: ReadBox = {
    title: title + (branch && `\u3000${branch}`),
    gist,
    body,
    borrow,
    verdicts: present({ 长: good, 短: bad, 宜: fit }),
    stars: stars
      .filter(({ text }) => text)
      .map((star) => ({ key: bright(star.name, star.bright), text: star.text })),
    traits: traits.map(({ name, bright: grade, q, o, k, y, j, h, corr }) => ({
      name: bright(name, grade),
      rows: present({ 性: q, 长: o, 短: k, 象: y, 忌: j, 身: h, 纠: corr }),
    })),
    minor: minor.map(({ name }) => ({ key: name, text: ZWAX.line(name) || starInfo(name)?.desc || '' })),
    mods,
    money: palace.name === '财帛',
  };
  // The title is put back after the filter, so that the heading stays whole whatever the filter
  // does to texts.
  return isMinor(chart) ? { ...recordForMinors(box), title: box.title } : box;
}
