/** What kind of person somebody is: you, your parents, your partner. */

import type { MainStar } from '../../core/main-stars.ts';
import { palaceOf } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, Hua, PalaceName } from '../../core/types.ts';
import { ZWJC } from '../../course/jiaocai/index.ts';
import { ZWPX } from '../../flights/palhua/index.ts';
import { comboLine } from './combination.ts';
import { auxKinAt, dedupeAux } from './minor.ts';
import { mainsAt } from './palaces.ts';
import { parentBazi, spouseBazi } from './pillars.ts';
import { PARENT_SAY, SEEN_SAY, TOGETHER_SAY, UNSEEN_SAY } from './scene-texts.ts';

const SHORTEST_COMBINATION = 10;

/** Two stars together say more than each of them alone. */
function starTraitsAt(chart: Chart, name: PalaceName): string[] {
  const together = comboLine(chart, name);
  if (together.length >= SHORTEST_COMBINATION) return [together];
  return mainsAt(chart, name)
    .map((star) => ZWPX.temperamentOf(star, chart))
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

const sketch = (head: string, parts: readonly (string | readonly string[])[]): string => {
  const told = parts.flat().filter((part) => part !== '');
  return told.length > 0 ? `${head}${told.join('；')}。` : '';
};

/** Any `who` but "father" is the mother. */
export function parentSelf(name: PalaceName, chart: Chart, who: string, label: string): string {
  const traits = starTraitsAt(chart, name);
  const pillar = parentBazi(chart, who);
  const minor = auxKinAt(chart, name, traits.length > 1 ? 1 : 2);
  return sketch(`你${label}这个人`, [
    traits,
    bornTraits(chart, name),
    pillar,
    dedupeAux(minor, [pillar, ...traits]),
  ]);
}

export function spouseSelf(chart: Chart, head = '你另一半这个人'): string {
  const traits = starTraitsAt(chart, '夫妻');
  const pillar = spouseBazi(chart);
  const isOfMoney = /钱看得实|来钱路子活/.test(pillar);
  const minor = auxKinAt(chart, '夫妻', traits.length > 1 ? 1 : 2).filter(
    (trait) => !(isOfMoney && trait.startsWith('钱')),
  );
  return (
    sketch(head, [traits, pillar, dedupeAux(minor, [pillar, ...traits])]) ||
    '你另一半的性子，从这张盘上看得不重，还是看两人实际相处。'
  );
}

/** The course's longer sentences on the main stars of a palace. */
export const personOf = (name: PalaceName, chart: Chart): string[] =>
  mainsAt(chart, name).map((star) => ZWJC.starPerson(star, chart, { level: 'deep', plain: true }));

const sceneOf = (table: Readonly<Record<MainStar, string>>, star: string | undefined): string =>
  (star && entryOf(table, star)) || '';

/** What others see of you, and what they don't; of two stars, the second keeps to itself. */
export function selfScenes(chart: Chart): [seen: string, unseen: string] {
  const stars = mainsAt(chart, '命宫');
  return [sceneOf(SEEN_SAY, stars[0]), sceneOf(UNSEEN_SAY, stars.at(-1))];
}

export function parentScene(name: PalaceName, chart: Chart, who: 'father' | 'mother'): string {
  const scene = sceneOf(PARENT_SAY, mainsAt(chart, name).at(-1));
  return who === 'father' ? scene : scene.replaceAll('他', '她');
}

export const togetherScene = (chart: Chart): string => sceneOf(TOGETHER_SAY, mainsAt(chart, '夫妻').at(-1));
