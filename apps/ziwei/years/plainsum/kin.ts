/** How the people of a family get on, in one paragraph. */

import type { Chart, LayerOption, PalaceName } from '../../core/types.ts';
import { type KinPair, ZWPX } from '../../flights/palhua/index.ts';
import { plainish, readable, tidyKin, trimOutside } from './gates.ts';
import { BONDS } from './kin-texts.ts';
import { pivotHuaLines } from './pivot.ts';
import type { Stage } from './stage.ts';

interface KinLine {
  a: PalaceName;
  b: PalaceName;
  ab: string;
  ba: string;
}

/** Business partners are no family, love is told by itself, and an old person's parents are memories. */
const LEFT_OUT: Readonly<Record<Stage, RegExp>> = {
  // Nor does a child rule its parents.
  child: /合伙|另一半|孩子|^你管着/,
  young: /合伙|另一半|孩子/,
  working: /合伙|另一半/,
  retired: /合伙|父|母|另一半/,
  old: /合伙|父|母|另一半/,
};

const MOST_PAIRS = 6;

function kinLines(chart: Chart, option: LayerOption | undefined, stage: Stage): KinLine[] {
  // How the partner treats you is told with love.
  const concerns = ({ a, aWho, bWho, toward }: KinPair) =>
    !LEFT_OUT[stage].test(aWho + bWho) && !(toward && a === '夫妻');
  // In a layer you appear under the palace that the other person reaches.
  const tell = (text: string) => trimOutside(plainish(text.replace(/财帛宫|疾厄宫/g, '命宫')));
  return ZWPX.allPairs(chart, option)
    .filter(({ pair }) => concerns(pair))
    .slice(0, MOST_PAIRS)
    .map(({ pair: { a, b }, sayAB, sayBA }) => ({ a, b, ab: tell(sayAB), ba: tell(sayBA) }))
    .filter(({ ab, ba }) => ab || ba);
}

/** One sentence for each direction between two people. */
function directions(lines: readonly KinLine[]): string[] {
  const told = new Map<string, string>();
  for (const { a, b, ab, ba } of lines) {
    if (ab && !told.has(a + b)) told.set(a + b, tidyKin(ab));
    if (ba && !told.has(b + a)) told.set(b + a, tidyKin(ba));
  }
  return [...told.values()].filter((text) => text !== '');
}

function rankOf(text: string): number {
  if (/父亲[^；。]*母亲|母亲[^；。]*父亲/.test(text)) return 0;
  if (text.includes('父亲')) return 1;
  return text.includes('母亲') ? 2 : 3;
}

const GIVING = ['舍得', '大方', '有心'] as const;

/** The same act doesn't come twice in the same words. */
function varied(clauses: readonly string[]): string[] {
  let given = 0;
  const seen = new Set<string>();
  return clauses
    .map((clause) => {
      let said = clause.replace(/舍得|大方|有心/, () => GIVING[Math.min(given++, 2)] ?? '');
      for (const word of ['想掌权', '会担心']) {
        if (!said.includes(word)) continue;
        if (seen.has(word)) said = said.replace(new RegExp(`，?${word}`, 'g'), '');
        seen.add(word);
      }
      return said;
    })
    .filter((clause) => clause !== '');
}

const MOST_CLAUSES = 4;

/** At most ages the people left out are the reason that there is nothing to tell. */
const nothingTold = (stage: Stage): string =>
  stage === 'working' ? '家里按前面的底色相处' : '家里人各有各的性子，坐下来吃顿饭就亲近';

export function familyParagraph(chart: Chart, option: LayerOption | undefined, stage: Stage): string {
  const lines = kinLines(chart, option, stage);
  const clauses = directions(lines)
    .sort((a, b) => rankOf(a) - rankOf(b))
    .flatMap((text) => text.split('；'))
    // 同时碰上父亲这边，母亲和你的父亲容易硬碰
    .map((clause) => clause.replace(/^同时[^，]*这边，/, '').replace('和你的', '和'))
    .map((clause) => (/^(?:你(?!的)|另一半)/.test(clause) ? clause : clause.replace('另一半', '你的另一半')));
  // 容易硬碰 and 容易吵 between the same two is one quarrel.
  const quarrels = clauses.map((clause) => clause.replace(/容易(?:硬碰|吵)$/, '容易争'));
  const told = varied(
    clauses
      .filter((_, i) => quarrels.indexOf(quarrels[i] ?? '') === i)
      .map(readable)
      .filter((clause) => clause !== '' && !LEFT_OUT[stage].test(clause))
      .slice(0, MOST_CLAUSES),
  );
  const isUnheard = lines.some(({ ab, ba }) => (ab + ba).includes('根本不听'));
  const paragraph =
    (told.length > 0 ? `相处上，${told.join('；').replaceAll('孩子', '孩子、晚辈')}` : nothingTold(stage)) +
    (isUnheard ? '，只是话不太听得进去，说着说着容易争起来' : '');
  const [parents] = LEFT_OUT[stage].test('父母') ? [] : pivotHuaLines(chart, ['父亲与母亲之间'], 1);
  const areTold = told.some((clause) => clause.includes('父亲') && clause.includes('母亲'));
  return `${paragraph}。${parents && !areTold ? `父母之间，${parents}。` : ''}`;
}

/** How two of them are at home; of people whom the paragraph doesn't tell of together. */
export function bondScene(chart: Chart, paragraph: string, stage: Stage): string {
  const clauses = paragraph.split(/[；。]/);
  const isTold = (who: readonly string[]) =>
    clauses.some((clause) => who.every((person) => clause.includes(person)));
  const scenes = BONDS.filter(({ who }) => !isTold(who)).flatMap(({ from, to, say }) => {
    const [flight] = ZWPX.flyBetween(chart, from, to);
    return flight && !LEFT_OUT[stage].test(say[flight.type]) ? [`${say[flight.type]}。`] : [];
  });
  return scenes[0] ?? '';
}
