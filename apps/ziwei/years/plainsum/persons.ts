/** What kind of person somebody is: you, your parents, your partner. */

import type { MainStar } from '../../core/main-stars.ts';
import { palaceOf } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import { ZWJC } from '../../course/jiaocai/index.ts';
import { ZWPX } from '../../flights/palhua/index.ts';
import { comboLine } from './combination.ts';
import { mainsAt } from './palaces.ts';
import {
  BORN_SAY,
  PARENT_SAY,
  PERSON_SAY,
  SEEN_SAY,
  TOGETHER_SAY,
  TREATS_SAY,
  UNSEEN_SAY,
} from './people-texts.ts';
import { parentBazi, spouseBazi } from './pillars.ts';

const SHORTEST_COMBINATION = 10;

/** Two stars together say more than each of them alone. */
function starTraitsAt(chart: Chart, name: PalaceName): string[] {
  const together = comboLine(chart, name);
  if (together.length >= SHORTEST_COMBINATION) return [together];
  return mainsAt(chart, name).flatMap((star) => entryOf(PERSON_SAY, star) ?? []);
}

export const starSelfLines = (chart: Chart): string[] => starTraitsAt(chart, '命宫');

const sceneOf = (table: Readonly<Record<MainStar, string>>, star: string | undefined): string =>
  (star && entryOf(table, star)) || '';

/** What others see of you, and what they don't; of two stars, the second keeps to itself. */
export function selfScenes(chart: Chart): [seen: string, unseen: string] {
  const stars = mainsAt(chart, '命宫');
  return [sceneOf(SEEN_SAY, stars[0]), sceneOf(UNSEEN_SAY, stars.at(-1))];
}

/** What the birth year's transformations make of the person of a palace. */
function bornTrait(chart: Chart, name: PalaceName): string {
  const { stars } = palaceOf(chart, name);
  const born = chart.sihua.find(({ star }) => stars.some((one) => one.name === star));
  return born ? BORN_SAY[born.type] : '';
}

const sketch = (head: string, parts: readonly string[]): string => {
  const told = parts.filter((part) => part !== '');
  return told.length > 0 ? `${head}${told.join('；')}。` : '';
};

/** Any `who` but "father" is the mother. */
export function parentSelf(name: PalaceName, chart: Chart, who: string, label: string): string {
  const [trait = ''] = starTraitsAt(chart, name);
  const scene = sceneOf(PARENT_SAY, mainsAt(chart, name).at(-1));
  return (
    sketch(`你${label}这个人`, [trait, bornTrait(chart, name) || parentBazi(chart, who)]) +
    (who === 'father' ? scene : scene.replaceAll('他', '她'))
  );
}

export const spouseSelf = (chart: Chart, head = '你另一半这个人'): string =>
  sketch(head, [starTraitsAt(chart, '夫妻')[0] ?? '', spouseBazi(chart)]);

/** What living together is like. */
export const togetherLine = (chart: Chart): string => {
  const scene = sceneOf(TOGETHER_SAY, mainsAt(chart, '夫妻').at(-1));
  return scene && `两个人在一起，${scene}`;
};

/** How a partner treats you; empty when nothing moves it. */
export function treatment(chart: Chart): string {
  const [flight] = ZWPX.flyBetween(chart, '夫妻', '财帛');
  return flight ? TREATS_SAY[flight.type] : '';
}

/** The course's longer sentences on the main stars of a palace. */
export const personOf = (name: PalaceName, chart: Chart): string[] =>
  mainsAt(chart, name).map((star) => ZWJC.starPerson(star, chart, { level: 'deep', plain: true }));
