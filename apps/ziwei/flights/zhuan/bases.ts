import { entryOf } from '../../core/table.ts';
import type { RoleIndex } from '../../core/types.ts';
import { LOOKUPS, type LookupRow, ZBASIS, ZRELATIVES } from './basis-rows.ts';
import { calcRel, palIdx } from './roles.ts';
import { aliasBrief } from './rotation.ts';

/** Which palace serves a topic, a relative or a matter, and by which rotation. */

export interface TopicBasis {
  key: string;
  pal: string;
  rel: string;
  why: string;
  /** Empty when one palace is enough. */
  second: string;
  secondRel: string;
  idx: RoleIndex | -1;
  calc: RoleIndex | -1 | null;
  secondIdx: RoleIndex | -1;
  secondCalc: RoleIndex | -1 | null;
  aliases: { rel: string; sense: string }[];
}

export interface PersonBasis {
  key: string;
  pal: string;
  rel: string;
  note: string;
  idx: RoleIndex | -1 | null;
  /** The rotation arrives at the palace that the row names. */
  ok: boolean;
}

const landing = (pal: string, rel: string): RoleIndex | -1 | null =>
  rel === '本宫' || !rel ? palIdx(pal) : calcRel(rel);

export function basisOf(topicKey: string): TopicBasis | null {
  const row = entryOf(ZBASIS, topicKey);
  if (!row) return null;
  const { pal, rel, why, second = '', secondRel = '' } = row;
  const idx = palIdx(pal);
  return {
    key: topicKey,
    pal,
    rel,
    why,
    second,
    secondRel,
    idx,
    calc: landing(pal, rel),
    secondIdx: palIdx(second),
    secondCalc: landing(second, secondRel),
    aliases: aliasBrief(idx, 3),
  };
}

const personBasis = ([key, pal, rel, note]: LookupRow): PersonBasis => {
  const idx = landing(pal, rel);
  return { key, pal, rel, note, idx, ok: idx === palIdx(pal) };
};

/** Finds a relative or a matter by its exact words, else by a part of them, else by a longer text that names it. */
export function personOf(words: string): PersonBasis | null {
  const near = ([names]: LookupRow): boolean =>
    names.includes(words) || words.includes(names.replace(/ \/ .*/, ''));
  const row = LOOKUPS.find(([names]) => names === words) ?? (words && LOOKUPS.find(near));
  return row ? personBasis(row) : null;
}

export const lookupAll = (): PersonBasis[] => LOOKUPS.map(personBasis);

/** The relatives that a birth time is checked against. */
export const relatives = (): PersonBasis[] => ZRELATIVES.map(personOf).filter((person) => person !== null);
