import { mainStars } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import { starPerson } from '../../course/jiaocai/person.ts';
import { COMBO_SAY } from './combos.ts';
import { PAL_HUA, type PalaceState, PERSON } from './palace-texts.ts';
import { BODY_EVENT, EVENT_BY_PAL } from './star-texts.ts';

/** A palace, a star and a transformation as one plain sentence: who or what, of which kind, moving how. */

const KIN: readonly string[] = ['兄弟', '夫妻', '子女', '交友', '父母'];

/** Matters that are told without an event. */
const NO_EVENT: readonly string[] = ['命宫', '福德'];

/** Stars that bring an event into a matter when its state is a bad one. */
const HARD: readonly string[] = [
  '紫微',
  '太阳',
  '武曲',
  '廉贞',
  '贪狼',
  '巨门',
  '七杀',
  '破军',
  '擎羊',
  '陀罗',
  '火星',
  '铃星',
  '地空',
  '地劫',
  '文昌',
  '文曲',
];

const tails: Readonly<Record<string, Readonly<Record<string, string>>>> = PAL_HUA;
const events: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  ...EVENT_BY_PAL,
  疾厄: BODY_EVENT,
};

export const isKin = (palace: string): boolean => KIN.includes(palace);
export const who = (palace: string): string => entryOf(PERSON, palace) ?? palace;

function eventOf(palace: string, star: string, state: string): string {
  const isGood = state === '禄' || state === '权' || state === '科';
  if (isGood || NO_EVENT.includes(palace)) return '';
  return palace === '疾厄' || HARD.includes(star) ? (entryOf(events[palace], star) ?? '') : '';
}

/** Empty for a palace or a state that has no sentence. */
export function say(palace: string, star: string, state: PalaceState | (string & {})): string {
  const tail = entryOf(entryOf(tails, palace), state);
  if (!tail) return '';
  if (palace === '双亲') return `父母之间${tail}`;
  if (palace === '子女') return tail;
  if (isKin(palace)) {
    const temperament = starPerson(star, null, { level: 'short', plain: true, subject: false });
    return who(palace) + temperament + (temperament ? tail : tail.slice(1));
  }
  const event = eventOf(palace, star, state);
  return event && !tail.includes(event.charAt(0)) ? `${tail}，出在${event}上` : tail;
}

export interface StarCombo {
  name: string;
  say: string;
}

/** Two main stars that share the natal palace itself; an empty palace borrows none here. */
export function comboOf(chart: Chart | null | undefined, palaceName: string): StarCombo | null {
  const palace = chart?.palaces.find(({ name }) => name === palaceName);
  const key = palace ? mainStars(palace).sort().join('+') : '';
  const sentence = COMBO_SAY[key];
  return sentence ? { name: key.replace('+', '、'), say: sentence } : null;
}
