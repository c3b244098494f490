/** One line in one plain sentence, in other words than the year before. */

import { actName } from './acts.ts';
import { type AgeBand, isMinor } from './bands.ts';
import { fitsAge } from './fits-age.ts';
import { THEME_ACTION } from './texts/actions.ts';
import { KID_HUA } from './texts/pupil-landings.ts';
import {
  adultSelf,
  adultWays,
  generalOf,
  isLanding,
  OWN_ROLE,
  pupilSelf,
  pupilWays,
  type Told,
  type Ways,
} from './ways.ts';

type MaybeBand = AgeBand | null | undefined;

/** What the young are told in words of their own. */
const PUPIL_TOPICS = Object.keys(KID_HUA);

function fitting({ onYou, actions, landing }: Ways, age: number | undefined): Ways {
  const ifFits = (text: string | undefined) => (text && fitsAge(text, age) ? text : undefined);
  return { onYou: ifFits(onYou), actions: actions.map(ifFits), landing: ifFits(landing) };
}

const said = (texts: readonly (string | undefined)[]): string[] => texts.filter((text) => text !== undefined);

/**
 * The ways in the order in which a year tries them. Without an age the theme speaks first, of study the place. With
 * one, they change in a round of five years: neighbours never say the same, nor do years that are twelve apart and
 * have the same landings.
 */
function inOrder(
  topic: string,
  line: Told,
  { onYou, actions, landing }: Ways,
  placeFirst: boolean,
): string[] {
  const [full, near, ...fromAfar] = actions;
  // Every other decade goes on with the later ones, where there are any.
  const at = fromAfar.length > 2 && Math.floor((line.age ?? 0) / 10) % 2 === 1 ? 2 : 0;
  const [far, farther] = fromAfar.slice(at);
  if (line.age === undefined) return said(placeFirst ? [onYou, landing, full] : [onYou, full, landing]);
  const strikesHome = line.toRole === '命' || line.toRole === OWN_ROLE[topic];
  const afar = [far ?? full, farther ?? far ?? full] as const;
  const [a, b] = strikesHome ? [onYou ?? full ?? afar[0], full ?? afar[1]] : afar;
  const rounds = [
    [a, landing, b],
    [landing, near, b],
    [b, landing, near],
    [landing, a, near],
    [near, landing, a],
  ];
  // Each theme is at another point of the round.
  return said(rounds[(line.age + topic.charCodeAt(0)) % rounds.length] ?? []);
}

function tellingsOf(topic: string, line: Told, band: MaybeBand): string[] {
  const act = actName(line.type, line.act);
  const isPupil = isMinor(band) && PUPIL_TOPICS.includes(topic);
  if (!isLanding(act)) return isPupil ? pupilSelf(topic, act) : adultSelf(topic, line);
  const ways = isPupil ? pupilWays(topic, line, act) : adultWays(topic, line, act);
  const placeFirst = isPupil || !Object.hasOwn(THEME_ACTION, topic);
  const tellings = [fitting(ways, line.age), ways].map((known) => inOrder(topic, line, known, placeFirst));
  return tellings.find(({ length }) => length > 0) ?? [generalOf(topic, line, act)];
}

export const huaLine = (topic: string, line: Told, band?: MaybeBand): string =>
  tellingsOf(topic, line, band)[0] ?? '';

const openingOf = (text: string): string => text.split('，')[0] ?? text;

/** Lines that are read one below the other: as long as there are words left, no two begin alike. */
export function huaLines(topic: string, lines: readonly Told[], band: MaybeBand): string[] {
  const used = new Set<string>();
  return lines.map((line) => {
    const tellings = tellingsOf(topic, line, band);
    const telling =
      tellings.find((text) => !used.has(openingOf(text))) ??
      tellings.find((text) => !used.has(text)) ??
      tellings[0] ??
      '';
    used.add(telling).add(openingOf(telling));
    return telling;
  });
}
