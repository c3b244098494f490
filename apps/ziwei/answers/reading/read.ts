/*
 * Turns a palace's stars into a finished reading, or null when no text fits. The main stars go
 * down one of three paths: the life palace gets one text for the whole combination, another palace
 * gets a text for each star, and one without main stars borrows from the opposite palace. The
 * result is then merged with traits and modifiers, which are worked out alike for all three.
 * Nothing is kept between calls.
 */
import { ZW } from '../../chart/engine/index.ts';
import { isMainStar, MAIN_STARS, type MainStar } from '../../core/main-stars.ts';
import { entryOf } from '../../core/table.ts';
import type { Brightness, Hua, PalaceName, StarEntry } from '../../core/types.ts';
import { NATURE, type StarNature } from '../../course/jiaocai/natures.ts';
import { PAIRS } from './life-pairs.ts';
import { type LifeReading, SINGLE } from './life-single.ts';
import { BRIGHT, MEET, type MeetTag, SIHUA, type Tier } from './modifiers.ts';
import { PALACE } from './palaces.ts';

/** Composes the reading of one natal palace. */

export const MING: Readonly<Record<string, LifeReading>> = { ...SINGLE, ...PAIRS };

/**
 * The same table under a looser type: a palace may lack a text for a star, which makes textOf fall
 * back to an empty string.
 */
const palaceTexts: Readonly<Record<MainStar, Readonly<Partial<Record<PalaceName, string>>>>> = PALACE;

export interface StarReading {
  name: MainStar;
  bright: Brightness;
  text: string;
}

export interface StarTrait extends StarNature {
  name: MainStar;
  bright: Brightness;
}

/**
 * k tells which field is there: a ready sentence in v, or a list of tags in items.
 */
export type Modifier = { k: '亮度' | '四化'; v: string } | { k: '同宫' | '会照'; items: MeetTag[] };

export interface PalaceReading {
  /** The life palace is read as one; any other palace star by star. */
  ming: boolean;
  palace: PalaceName;
  title: string;
  /** Of the life palace only, like the five texts that follow. */
  branch: string;
  gist: string;
  body: string;
  good: string;
  bad: string;
  fit: string;
  /** Says that the stars are borrowed, or that two share the palace. */
  borrow?: string;
  stars: StarReading[];
  traits: StarTrait[];
  mods: Modifier[];
}

type Names = readonly string[] | null | undefined;

/**
 * Other names share the place after the last main star. The sort is stable, so among themselves
 * they keep the order given.
 */
const placeOf = (name: string): number => (isMainStar(name) ? MAIN_STARS.indexOf(name) : MAIN_STARS.length);

/** The stars in standard order, so that a pair has one key whichever comes first. */
export const keyOf = (names: Names): string =>
  names?.length ? names.toSorted((a, b) => placeOf(a) - placeOf(b)).join('|') : '空宫';

/**
 * Tested from the top, each bound belonging to the upper tier: 3.5 is up, 3.49 is mid, 0.49 is
 * low. NaN would fail each test and end as low, so the mean of an empty list must not get here.
 */
export function tierOf(avg: number): Tier {
  if (avg >= 3.5) return 'up';
  if (avg >= 1.5) return 'mid';
  return avg >= 0.5 ? 'flat' : 'low';
}

function brightnessText(stars: readonly StarEntry[]): string {
  // Stars without a brightness drop out of both the text and the mean, instead of counting as a
  // rank.
  const ranked = stars.flatMap(({ name, brightness }) =>
    brightness ? [{ text: `${name}（${brightness}）`, rank: ZW.BRIGHT_RANK[brightness] }] : [],
  );
  if (ranked.length === 0) return '';
  const mean = ranked.reduce((sum, { rank }) => sum + rank, 0) / ranked.length;
  return BRIGHT[tierOf(mean)](ranked.map(({ text }) => text));
}

/** One line a star. The tag is plain text here: whoever shows it splits the lines there. */
function birthText(stars: readonly StarEntry[], place: keyof (typeof SIHUA)[Hua]): string {
  // A star without a transformation yields an empty list, which flatMap drops. With none at all
  // the join gives '', by which read knows to leave the entry out.
  return stars.flatMap(({ name, mutagen }) => (mutagen ? name + SIHUA[mutagen][place] : [])).join('<br>');
}

const tagsOf = (names: readonly string[]): MeetTag[] =>
  names.flatMap((name) => {
    const tag = entryOf(MEET, name);
    // A copy, so that a caller who changes the items of a reading does not change the shared
    // table.
    return tag ? { ...tag } : [];
  });

const traitOf = ({ name, brightness }: StarEntry): StarTrait[] =>
  isMainStar(name) ? [{ name, bright: brightness, ...NATURE[name] }] : [];

const textOf = (name: MainStar, palace: PalaceName): string => palaceTexts[name][palace] ?? '';

/**
 * What the three paths supply; read adds the four fields left out here.
 */
type Core = Omit<PalaceReading, 'ming' | 'palace' | 'traits' | 'mods'>;

const NO_LIFE = { branch: '', gist: '', body: '', good: '', bad: '', fit: '' };

function lifePalace(names: readonly string[], opposite: readonly string[], branchZhi?: string): Core | null {
  // Found by the palace's own stars alone. An empty life palace gets the 空宫 row, and the stars
  // opposite show only in the borrow line.
  const row = entryOf(MING, keyOf(names));
  if (!row) return null;
  const borrows = names.length === 0 && opposite.length > 0;
  return {
    title: row.t,
    branch: branchZhi || row.b,
    gist: row.g,
    body: row.d,
    good: row.o,
    bad: row.x,
    fit: row.f,
    ...(borrows && { borrow: `本盘借对宫「${opposite.join('、')}」为用。` }),
    stars: [],
  };
}

function emptyPalace(palace: PalaceName, opposite: readonly string[]): Core | null {
  // Only names arrive here, so the lent stars below carry an empty brightness.
  const lent = opposite.filter(isMainStar);
  if (lent.length === 0) return null;
  return {
    ...NO_LIFE,
    title: `${palace} 无主星`,
    borrow: `本宫无主星，借对宫「${lent.join('、')}」为用：`,
    stars: lent.map((name) => ({ name, bright: '', text: textOf(name, palace) })),
  };
}

function otherPalace(palace: PalaceName, main: readonly StarEntry[]): Core | null {
  // A star without a text for this palace is dropped from the list, though the title is built from
  // main and still names it.
  const stars = main
    .flatMap(({ name, brightness }) =>
      isMainStar(name) ? [{ name, bright: brightness, text: textOf(name, palace) }] : [],
    )
    .filter(({ text }) => text !== '');
  if (stars.length === 0) return null;
  // The order given decides which star leads, not the standard order of keyOf: 天府 before 紫微 makes
  // 天府 the chief one.
  const [first, second] = main;
  return {
    ...NO_LIFE,
    title: `${main.map(({ name }) => name).join('')} 在 ${palace}`,
    ...(first &&
      second && { borrow: `双星同宫，两义并用，以「${first.name}」为主、「${second.name}」为辅。` }),
    stars,
  };
}

/**
 * Null when no text applies. `opposite` names the main stars of the opposite palace, `trine` every star of
 * the palaces that shine in.
 */
export function read(
  palaceName: PalaceName,
  stars?: readonly StarEntry[] | null,
  opposite?: Names,
  trine?: Names,
  branchZhi?: string,
): PalaceReading | null {
  const all = stars ?? [];
  const main = all.filter(({ type }) => type === 'main');
  const names = main.map(({ name }) => name);
  const ming = palaceName === '命宫';
  const core = ming
    ? lifePalace(names, opposite ?? [], branchZhi)
    : main.length === 0
      ? emptyPalace(palaceName, opposite ?? [])
      : otherPalace(palaceName, main);
  if (!core) return null;

  const here = all.map(({ name }) => name);
  // The Set removes names that the trine repeats, and the filter those already in the palace, so a
  // star found in both places is tagged under 同宫 only.
  const shiningIn = [...new Set(trine ?? [])].filter((name) => !here.includes(name));
  // as const keeps each k a literal, which the Modifier union needs to tell its shapes apart.
  const texts = [
    { k: '亮度', v: brightnessText(main) },
    { k: '四化', v: birthText(main, ming ? 'ming' : 'pal') },
  ] as const;
  const tags = [
    { k: '同宫', items: tagsOf(here) },
    { k: '会照', items: tagsOf(shiningIn) },
  ] as const;
  // The modifiers keep a fixed order, 亮度, 四化, 同宫, 会照, but empty ones are left out. Look them up by
  // k, not by position.
  return {
    ming,
    palace: palaceName,
    ...core,
    traits: main.flatMap(traitOf),
    mods: [...texts.filter(({ v }) => v !== ''), ...tags.filter(({ items }) => items.length > 0)],
  };
}
