/** What kind of person somebody is: you, your parents, your partner. */

import { MAIN_STARS } from '../../core/main-stars.ts';
import { palaceOf } from '../../core/palaces.ts';
import type { Chart, Hua, PalaceName } from '../../core/types.ts';
import { starPerson } from '../../course/jiaocai/person.ts';
import { comboLine } from './combination.ts';
import { dedupeAux, minorTraitsAt } from './minor.ts';
import { mainsAt } from './palaces.ts';
import { parentBazi, spouseBazi } from './pillars.ts';

/** What the course says of a star or of judging it, and what needs the condition beside it. */
const NOT_OF_PERSON = new RegExp(
  [...MAIN_STARS, '星曜|教材|课堂|古书|污名|不等于|别当成|别按|死断|不是|要删|被冲|冲到|才显|破耗'].join('|'),
);

const traitOf = (star: string, chart: Chart): string =>
  starPerson(star, chart, { level: 'short', plain: true, subject: false })
    .split('，')
    .filter((clause) => !NOT_OF_PERSON.test(clause))
    .join('，')
    .replace(/、?波折多/g, '')
    .replace(/[，；、]+$/, '');

const SHORTEST_COMBINATION = 10;

/** Two stars together say more than each of them alone. */
function starTraitsAt(chart: Chart, name: PalaceName): string[] {
  const together = comboLine(chart, name);
  if (together.length >= SHORTEST_COMBINATION) return [together];
  return mainsAt(chart, name)
    .map((star) => traitOf(star, chart))
    .filter((trait) => trait !== '');
}

export const starSelfLines = (chart: Chart): string[] => starTraitsAt(chart, '命宫');

const BORN: Readonly<Record<Hua, string>> = {
  禄: '出手大方、愿意给人',
  权: '强势、要说了算',
  科: '讲道理、爱体面',
  忌: '固执、心里放不下事',
};

/** What the birth year's transformations make of the person of a palace. */
function bornTraits(chart: Chart, name: PalaceName): string {
  const { stars } = palaceOf(chart, name);
  return chart.sihua
    .filter(({ star }) => stars.some((one) => one.name === star))
    .map(({ type }) => BORN[type])
    .join('、');
}

const sketch = (head: string, parts: readonly string[]): string => {
  const told = parts.filter((part) => part !== '');
  return told.length > 0 ? `${head}${told.join('；')}。` : '';
};

const mostMinors = (traits: readonly string[]): number => (traits.length > 1 ? 1 : 2);

/** Any `who` but "father" is the mother. */
export function parentSelf(name: PalaceName, chart: Chart, who: string, label: string): string {
  const traits = starTraitsAt(chart, name);
  const pillar = parentBazi(chart, who);
  const minor = minorTraitsAt(chart, name, mostMinors(traits), 'kin');
  return sketch(`你${label}这个人`, [
    ...traits,
    bornTraits(chart, name),
    pillar,
    ...dedupeAux(minor, [pillar, ...traits]),
  ]);
}

export function spouseSelf(chart: Chart): string {
  const traits = starTraitsAt(chart, '夫妻');
  const pillar = spouseBazi(chart);
  const isOfMoney = /钱看得实|来钱路子活/.test(pillar);
  const minor = minorTraitsAt(chart, '夫妻', mostMinors(traits)).filter(
    (trait) => !(isOfMoney && trait.startsWith('钱')),
  );
  return (
    sketch('你另一半这个人', [...traits, pillar, ...dedupeAux(minor, [pillar, ...traits])]) ||
    '你另一半的性子，从这张盘上看得不重，还是看两人实际相处。'
  );
}

/** The course's longer sentences on the main stars of a palace. */
export const personOf = (name: PalaceName, chart: Chart): string[] =>
  mainsAt(chart, name).map((star) => starPerson(star, chart, { level: 'deep', plain: true }));
