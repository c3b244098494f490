/*
 * Swaps texts in place and keeps the originals so that the swap can be undone. setEnabled(true)
 * runs overlay, which finds both tables and lets layNatures and layNotes save and overwrite them,
 * the natures cut to size by trim; setEnabled(false) runs the two lift functions. Each table has
 * its own saved map, and a map that isn't null means that its table is laid. So a repeated call
 * writes nothing, and one table may arrive later than the other.
 */
import type { MainStar } from '../../core/main-stars.ts';
import { lookup } from '../../core/registry.ts';
import { SIHUA_LABEL } from '../../core/sihua.ts';
import type { Hua } from '../../core/types.ts';
import { SIHUA } from './formulas/index.ts';
import type { StarNature } from './natures.ts';
import { STAR } from './stars/index.ts';

/** Lays the course's wording over the tables of two other modules, and takes it away again. */

interface ReadingTables {
  NATURE: Readonly<Partial<Record<MainStar, StarNature>>>;
  JIAOCAI?: boolean;
  JIAOCAI_SOURCE?: string;
}

interface FlightTables {
  MUTAGEN_MEAN: Readonly<Partial<Record<Hua, { note: string }>>>;
  JIAOCAI?: boolean;
}

export interface Written {
  stars: number;
  mutagen: number;
}

const CELL = 72;
const NATURE_KEYS = ['q', 'o', 'k', 'y'] as const;

/** What stood there before; null while the tables speak for themselves. */
let savedNatures: Map<MainStar, StarNature> | null = null;
let savedNotes: Map<Hua, string> | null = null;
/**
 * Set by setEnabled alone; a direct call to overlay leaves it as it is.
 */
let isOn = false;

/** The first real sentence of a paragraph, short enough for a table's cell. */
export function trim(paragraph: string): string {
  // Only quotations of up to 140 characters are dropped; a longer one is kept as part of the text.
  const unquoted = paragraph
    .trim()
    .replace(/“[^”]{0,140}”/g, '')
    .replace(/"[^"]{0,140}"/g, '');
  const pieces = unquoted
    .split(/[。；]/)
    .map((piece) => piece.trim())
    .filter((piece) => piece !== '');
  // Looks at three pieces at most: of 甲, 乙丙丁戊己庚 and 辛 the second wins with its six characters; if
  // all are shorter, the first is used.
  const sentence = (pieces.slice(0, 3).find((piece) => piece.length >= 6) ?? pieces[0] ?? unquoted)
    .replace(/^课堂定一字[“"]?[^，。；]{1,6}[”"]?[，、]?/, '')
    .replace(/^[-—，、\s]+/, '')
    .replace(/^(?:课堂)?纠正[，、：:]/, '');
  return sentence.length > CELL ? `${sentence.slice(0, CELL)}…` : sentence;
}

function layNatures(reading: ReadingTables | undefined): number {
  // Laying twice would save the course's own text as the original and lose the real one.
  if (!reading || savedNatures) return 0;
  savedNatures = new Map();
  for (const { name, nature, corrections } of STAR.stars) {
    const row = reading.NATURE[name];
    if (!row) continue;
    savedNatures.set(name, { ...row });
    for (const key of NATURE_KEYS) row[key] = trim(nature[key]);
    row.corr = trim(corrections);
  }
  reading.JIAOCAI = true;
  reading.JIAOCAI_SOURCE = STAR.source;
  return savedNatures.size;
}

function layNotes(flights: FlightTables | undefined): number {
  if (!flights || savedNotes) return 0;
  savedNotes = new Map();
  for (const hua of SIHUA_LABEL) {
    const meaning = flights.MUTAGEN_MEAN[hua];
    if (!meaning) continue;
    savedNotes.set(hua, meaning.note);
    meaning.note = `【课程】${SIHUA.mutagenMeaning[hua]}`;
  }
  flights.JIAOCAI = true;
  return savedNotes.size;
}

function liftNatures(reading: ReadingTables | undefined): void {
  // Without the table the saved rows are kept, so a later call can still restore them.
  if (!reading || !savedNatures) return;
  for (const [name, before] of savedNatures) {
    const row = reading.NATURE[name];
    if (row) Object.assign(row, before, { corr: '', word: '' });
  }
  reading.JIAOCAI = false;
  savedNatures = null;
}

function liftNotes(flights: FlightTables | undefined): void {
  if (!flights || !savedNotes) return;
  for (const [hua, note] of savedNotes) {
    const meaning = flights.MUTAGEN_MEAN[hua];
    if (meaning) meaning.note = note;
  }
  flights.JIAOCAI = false;
  savedNotes = null;
}

/** Says what this call has written. Tables that come later are written by the next call. */
export function overlay(reading?: ReadingTables, flights?: FlightTables): Written {
  return {
    stars: layNatures(reading ?? lookup('ZWREADING')),
    mutagen: layNotes(flights ?? lookup('ZWF')),
  };
}

export function setEnabled(
  on: boolean,
  reading?: ReadingTables,
  flights?: FlightTables,
): (Written & { on: true }) | { on: false } {
  if (on) {
    // If the reading table was absent before, savedNatures is still null and the call goes on to
    // try again.
    if (isOn && savedNatures) return { stars: 0, mutagen: 0, on };
    overlay(reading, flights);
    isOn = true;
    // These are the sizes of the course's tables, not a count of what overlay wrote.
    return { stars: STAR.stars.length, mutagen: SIHUA_LABEL.length, on };
  }
  liftNatures(reading ?? lookup('ZWREADING'));
  liftNotes(flights ?? lookup('ZWF'));
  isOn = false;
  return { on };
}
