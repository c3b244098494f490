/** Recognises layer, palace, transformation and action in the name of a clause, such as 大命自化忌. */

import type { Hua, Role } from '../core/types.ts';
import { FULL_KEY } from './texts.ts';

export interface ClauseParts {
  layer: string;
  from: string;
  hua: string;
  act: string;
  to: string;
}

const FULL_NAMES = Object.keys(FULL_KEY) as (keyof typeof FULL_KEY)[];
const SHORT_ROLE = '[命兄夫子财疾迁奴官田福父]';
const PALACE = `(?:${FULL_NAMES.join('|')}|${SHORT_ROLE})`;
const LAYER_WORD = '(?:本命|大限|大运|流年|生年)';
const LAYER = `(?:${LAYER_WORD}|[大流本生])`;
const ACTION = '自化|射出|冲|压|照|入';

const PALACE_IN_LAYER = new RegExp(`^${LAYER}(${PALACE})`);
const ONE_ROLE = new RegExp(`^${SHORT_ROLE}$`);
const LEADING_LAYER = new RegExp(`^${LAYER}`);
// The palace comes before a bare layer: 官禄入本命 arrives in the natal 命, not somewhere in the natal chart.
const TARGET = `(?:${LAYER}?(${PALACE}宫?)|${LAYER})?`;
const FLIGHT = new RegExp(`^(${PALACE}宫?)?化?([禄权科忌])(${ACTION}|坐|在)${TARGET}$`);
const SELF = new RegExp(`^(${PALACE}宫?)?自化([禄权科忌])$`);
const FLIGHT_WITHIN = new RegExp(
  `(${LAYER_WORD}?${PALACE}?)化?([禄权科忌](?:${ACTION})${LAYER_WORD}?${PALACE}?)`,
);

/** 兄之财 reads as 兄, 大限夫妻宫 as 夫; empty when the text names no palace. */
export function palaceOf(text: string): Role | '' {
  const head = text.split(/[之宮宫]/, 1)[0] ?? '';
  const palace = PALACE_IN_LAYER.exec(head)?.[1] ?? head;
  if (ONE_ROLE.test(palace)) return palace as Role;
  const full = FULL_NAMES.find((name) => palace.startsWith(name));
  return full ? FULL_KEY[full] : '';
}

export function layerOf(text: string): '本' | '大' | '流' | '生' {
  if (/^大|大运|大限|十年/.test(text)) return '大';
  if (/^流|流年|当年|今年/.test(text)) return '流';
  return /^生|生年|先天/.test(text) ? '生' : '本';
}

const huaOf = (text: string): Hua | '四化' => (/[禄权科忌]/.exec(text)?.[0] as Hua | undefined) ?? '四化';

function actOf(text: string): string {
  const act = ['自化', '射出', '冲', '压', '照', '入'].find((word) => text.includes(word));
  return act ?? (/[坐在]/.test(text) ? '坐' : '入');
}

export function splitClause(name: string): ClauseParts {
  const written = LEADING_LAYER.exec(name)?.[0] ?? '';
  const layer = written || layerOf(name);
  const rest = name.slice(written.length);

  const flight = FLIGHT.exec(rest);
  if (flight) {
    const [, from = '', hua = '', act = '', to = from] = flight;
    return { layer, from, hua, act, to };
  }
  const self = SELF.exec(rest);
  if (self) {
    const [, palace = '', hua = ''] = self;
    return { layer, from: palace, hua, act: '自化', to: palace };
  }
  return { layer, from: '', hua: huaOf(name), act: actOf(name), to: '' };
}

/** The first flight that stands anywhere in a text, written without 化; empty when there is none. */
export function clauseWithin(text: string): string {
  const [, source = '', flight = ''] = FLIGHT_WITHIN.exec(text) ?? [];
  return source + flight;
}
