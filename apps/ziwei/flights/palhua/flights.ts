/*
 * Finds which stars of one palace are transformed by the stem of another, and words the result as
 * people acting on each other. flyBetween resolves two role names in a layer of time and yields
 * the flights; relSay turns them into a sentence with the clash and the letting-go ending. pairOf
 * collects the flights of a pair both ways, and allPairs does so over KIN_PAIR, keeping the pairs
 * that have something to say.
 */
import { indexOfPalace } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Hua, LayerKey, LayerOption, PalaceName, SihuaEntry, Stem } from '../../core/types.ts';
import { layerWordOf } from '../zhuan/layers.ts';
import { roleName } from '../zhuan/roles.ts';
import {
  CLASH_ACT,
  KIN_PAIR,
  type KinPair,
  REL_ACT,
  TARGET_WHO,
  TOWARD_ACT,
  TOWARD_GENERIC,
} from './flight-words.ts';
import { huaInto, type MaybeChart, oppositeOf, palaceOfLayer, selfHuaAt } from './pivot.ts';

/** What one palace's stem does in another, and so what the people of the two palaces do to each other. */

export interface PalaceFlight extends SihuaEntry {
  /**
   * The role name as it was asked for, which in a layer of time can differ from the name of the
   * natal palace reached.
   */
  to: string;
  rel: '入';
  aLayerName: string;
  bLayerName: string;
  gan: Stem;
  ganzhi: string;
  /** The palace opposite the target, which 权 and 忌 reach as well. */
  clash: PalaceName | '';
  clashWho: string;
  /** The target lets go by turning its own star into 忌. */
  selfJi: SihuaEntry | null;
}

export interface RelSayOptions {
  short?: boolean;
  /** Say it as this person's treatment of you, by the palace `bPal` that is reached. */
  toward?: boolean;
  bPal?: string;
  aLayerName?: string;
  bLayerName?: string;
}

export interface KinPairView {
  pair: KinPair;
  ab: PalaceFlight[];
  ba: PalaceFlight[];
  layer: LayerKey;
  aWho: string;
  bWho: string;
  sayAB: string;
  sayBA: string;
}

const targetWho: Readonly<Record<string, string>> = TARGET_WHO;
const towardActs: Readonly<Record<string, Record<Hua, string>>> = TOWARD_ACT;

/** 大运夫妻宫; in the natal layer what the palace or its person is called anyway. */
function nameIn({ layer = 'ben' }: LayerOption, palace: string, natal = palace): string {
  // Without a layer word, or for an unknown palace, the natal wording stands: 你 stays 你 in the
  // natal layer and becomes 大运命宫 in a decade.
  const word = layerWordOf(layer);
  const role = indexOfPalace(palace);
  return word && role !== null ? word + roleName(role) : natal;
}

export function flyBetween(
  chart: MaybeChart,
  aPal: string,
  bPal: string,
  opt: LayerOption = {},
): PalaceFlight[] {
  const from = palaceOfLayer(chart, aPal, opt);
  const to = palaceOfLayer(chart, bPal, opt);
  if (!from || !to) return [];
  // Taken from the role and not from the natal palace beneath it, so the clash is named within the
  // same layer.
  const clash = oppositeOf(bPal);
  // The target's own 忌 if it has one; the same value goes on every flight of the list.
  const own = selfHuaAt(to);
  return huaInto(from, to).map(({ type, star }) => ({
    type,
    star,
    to: bPal,
    rel: '入',
    aLayerName: nameIn(opt, aPal),
    bLayerName: nameIn(opt, bPal),
    gan: from.gan,
    ganzhi: from.ganzhi,
    clash,
    clashWho: targetWho[clash] ?? '',
    selfJi: own?.type === '忌' ? own : null,
  }));
}

const CLASH_KIN: readonly string[] = ['命宫', '兄弟', '夫妻', '子女', '交友', '父母'];

/**
 * The second replacement mends the wording once the person is 你: 在{0}上讲得清 becomes 跟你讲得清.
 */
const fill = (template: string, person: string): string =>
  template.replaceAll('{0}', person).replace('在你上', '跟你');

function clashOf(aWho: string, { type, clash, clashWho }: PalaceFlight): string {
  // A flight into 疾厄 has 父母 opposite, so the clash is told; one into 命宫 has 迁移 opposite, which is
  // no person, so nothing is added.
  if ((type !== '权' && type !== '忌') || !CLASH_KIN.includes(clash) || !clashWho) return '';
  const { reach, act } = CLASH_ACT[type];
  // 你的 is added only when neither side is 你: 母亲和你的父亲, but 你和父亲.
  const other = aWho === '你' || clashWho === '你' ? clashWho : `你的${clashWho}`;
  return `；同时${reach}${clashWho}这边，${aWho}${fill(act, other)}`;
}

function formulaOf({ type, star }: PalaceFlight, { aLayerName, bLayerName }: RelSayOptions): string {
  // Natal names such as 你, and names in 流月, fail the pattern and get the short form （忌文曲）.
  const isLayered = aLayerName && bLayerName && /^(大运|流年)/.test(aLayerName);
  return isLayered ? `（${aLayerName}化${type}入${bLayerName}·${star}）` : `（${type}${star}）`;
}

/** Up to two flights as one sentence; empty without any. */
export function relSay(
  aWho: string,
  bWho: string,
  flights: readonly PalaceFlight[],
  opt: RelSayOptions = {},
): string {
  // The cut follows the order of the list, so of 禄, 权 and 忌 the 忌 goes untold.
  const told = flights.slice(0, 2);
  if (told.length === 0) return '';
  const { short = false, toward = false, bPal = '' } = opt;
  // A palace name becomes its matter, as 财帛 becomes 钱, and other words pass unchanged; the ending
  // below still uses bWho itself.
  const object = entryOf(targetWho, bWho) ?? bWho;
  const actOf = (type: Hua): string =>
    toward
      ? (entryOf(towardActs, bPal)?.[type] ?? fill(TOWARD_GENERIC[type], object || '你'))
      : fill(REL_ACT[type], object);
  const said = told
    .map(
      (flight) => aWho + actOf(flight.type) + clashOf(aWho, flight) + (short ? '' : formulaOf(flight, opt)),
    )
    .join('；');
  if (!told.some((flight) => flight.selfJi)) return said;
  return short
    ? `${said}。但${bWho}不听（自化忌，散掉），两个人容易吵`
    : `${said}。但${bWho}根本不听（${bWho}自化忌，代表散掉），两个人容易吵起来`;
}

export function pairOf(chart: MaybeChart, pair: KinPair, opt: LayerOption = {}): KinPairView {
  const { a, b, toward = false } = pair;
  const ab = flyBetween(chart, a, b, opt);
  const ba = flyBetween(chart, b, a, opt);
  const aWho = nameIn(opt, a, pair.aWho);
  const bWho = nameIn(opt, b, pair.bWho);
  // TOWARD_ACT goes by the natal palace. In a decade that begins in the natal 子女, 财帛 falls on 交友,
  // which has no entry there, so the generic wording is used.
  const bPal = palaceOfLayer(chart, b, opt)?.name ?? b;
  return {
    pair,
    ab,
    ba,
    layer: opt.layer ?? 'ben',
    aWho,
    bWho,
    sayAB: relSay(aWho, bWho, ab, { toward, bPal, aLayerName: aWho, bLayerName: bWho }),
    sayBA: toward ? '' : relSay(bWho, aWho, ba, { aLayerName: bWho, bLayerName: aWho }),
  };
}

/**
 * Without a chart both directions stay empty, and so does the list.
 */
export const allPairs = (chart: MaybeChart, opt?: LayerOption): KinPairView[] =>
  KIN_PAIR.map((pair) => pairOf(chart, pair, opt)).filter(({ sayAB, sayBA }) => sayAB || sayBA);
