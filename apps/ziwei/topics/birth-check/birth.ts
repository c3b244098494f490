/** Checks a birth time against the family: an hour recorded one step wrong moves all twelve palaces. */

import { fullName, mainStars, opposite, palaceAt, palaceOf } from '../../core/palaces.ts';
import { landed, sihuaFor } from '../../core/sihua.ts';
import type { Chart, Palace } from '../../core/types.ts';
import { relatives } from '../../flights/zhuan/bases.ts';
import type { PersonBasis } from '../../flights/zhuan/index.ts';
import type { FormulaResult } from '../../formula/index.ts';
import type { LawRecord } from '../law/record.ts';
import { sihuaPlace } from '../shared/chart.ts';
import type { Insight } from '../shared/insight.ts';
import { type ParentBond, parentBond } from './bond.ts';
import { type ParentPalace, type ParentProfile, parentProfile } from './parents.ts';
import { type BirthLawTable, birthLaw } from './parents-law.ts';
import { type SiblingRow, siblingRows } from './siblings.ts';
import { METHOD, ROTATION_NOTE } from './texts.ts';

/**
 * A relative from the rotation table, joined with what stands in the palace that the table points
 * to.
 */
export interface RelativeRow extends Pick<PersonBasis, 'key' | 'rel' | 'pal' | 'note'> {
  idx: Palace['index'];
  ganzhi: string;
  stars: string;
}

export interface BirthCheck extends Insight {
  kind: 'birth';
  fa: ParentProfile;
  mo: ParentProfile;
  bond: ParentBond;
  sibs: SiblingRow[];
  /**
   * Null when birthLaw finds nothing to tell; the parents then keep the trades of their own
   * profiles.
   */
  law: BirthLawTable | null;
  relatives: RelativeRow[];
  zhuanNote: string;
}

/** What stands in a parent's palace by birth, and what the palace does to itself. */
function signsOf(chart: Chart, tag: '父' | '母', pal: ParentPalace): string[] {
  // Palaces are compared by identity below, so this must be the chart's own object and not a copy.
  const palace = palaceOf(chart, pal);
  const typesHere = (sihua: Chart['sihua']): string[] =>
    landed(chart, sihua)
      .filter(({ home }) => home === palace)
      .map(({ type }) => type);
  // The first set comes from the birth year, the second from the palace's own stem. A
  // transformation of that stem which lands back in the same palace is its 自化.
  const [born, own] = [typesHere(chart.sihua), typesHere(sihuaFor(chart, palace.gan))];
  const signs = [
    ...(born.length > 0 ? [`见${born.join('、')}`] : []),
    ...(born.length > 1 ? ['两化同宫为双象'] : []),
    ...(own.length > 0 ? [`自化${own.join('、')}`] : []),
  ];
  // For a father's palace with 禄 and 忌 by birth and its own 权 this gives 父宫见禄、忌、两化同宫为双象、自化权.
  // Without signs the list is empty, so the caller adds no clause.
  return signs.length > 0 ? [`${tag}宫${signs.join('、')}`] : [];
}

function huaLine(chart: Chart): string {
  const places = landed(chart, chart.sihua).map(({ type, home }) => `${type}落${home.name}`);
  const parents = [...signsOf(chart, '父', '父母'), ...signsOf(chart, '母', '兄弟')];
  // 忌 clashes with the palace opposite and 权 presses on it. With 忌 in 父母 the clause is 忌在父母冲疾厄宫.
  // If the transformation has no place in the chart, the clause is dropped.
  const facing = (type: '忌' | '权', does: string): string[] => {
    const home = sihuaPlace(chart, type)?.home;
    return home
      ? [`${type}在${home.name}${does}${fullName(palaceAt(chart, opposite(home.branch)).name)}`]
      : [];
  };
  const parts = [
    places.join('，') || '禄权科忌未见落宫',
    ...(parents.length > 0 ? [parents.join('，')] : []),
    ...facing('忌', '冲'),
    ...facing('权', '压'),
  ];
  return `四化看：${parts.join('；')}。`;
}

const relativeRows = (chart: Chart): RelativeRow[] =>
  relatives().flatMap(({ key, rel, pal, note, idx, ok }) => {
    // A relative whose palace could not be worked out is left out, so there may be fewer rows than
    // relatives. The cast further down relies on this check.
    if (!ok || idx === null || idx < 0) return [];
    const palace = chart.palaces[idx as Palace['index']];
    // Two main stars at most; a palace without any reads 空宫 and does not borrow from the one
    // opposite.
    const stars = mainStars(palace).slice(0, 2).join('、') || '空宫';
    return [{ key, rel, pal, note, idx: palace.index, ganzhi: palace.ganzhi, stars }];
  });

/**
 * The result and the given law record serve birthLaw only. Everything else is read from the chart,
 * so the check also works with both of them missing.
 */
export function birth(
  chart: Chart | null | undefined,
  result?: Pick<FormulaResult, 'anchor' | 'liunianYear'> | null,
  given?: LawRecord | null,
): BirthCheck | null {
  if (!chart) return null;
  // The mother is read from 兄弟 here, in huaLine and in parentBond; the three must agree, or the
  // head would contradict itself.
  const [father, mother] = [parentProfile(chart, '父母'), parentProfile(chart, '兄弟')];
  const bond = parentBond(chart);
  const law = birthLaw(chart, result, given);
  // The profiles are spread first, so that a trade found by the law replaces the one in the
  // profile. The head joins the short forms of both parents and their bond, then the line on the
  // four transformations.
  return {
    kind: 'birth',
    head:
      `验盘 · 父母宫看父、兄弟宫看母：父亲${father.short}，母亲${mother.short}，两位${bond.short}。` +
      huaLine(chart),
    detail: METHOD,
    fa: { ...father, ...(law?.faTrade && { trade: law.faTrade }) },
    mo: { ...mother, ...(law?.moTrade && { trade: law.moTrade }) },
    bond,
    sibs: siblingRows(chart),
    law,
    relatives: relativeRows(chart),
    zhuanNote: ROTATION_NOTE,
    lines: [],
  };
}
