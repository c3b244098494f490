/** How the two parents get on. */

import { fullName, mainStars, opposite, palaceAt, palaceOf, starsAmong } from '../../core/palaces.ts';
import { forEach, type Reason, textsOf, weightiest } from '../../core/score.ts';
import { flightsOf, landed } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, Hua, Palace } from '../../core/types.ts';
import { KIN_GOOD, SHA4, sihuaPlace } from '../shared/chart.ts';
import { PAR_TONE } from './star-texts.ts';

export interface ParentBond {
  /**
   * Follows from how many of the two parents count as 刚: two, one or none.
   */
  level: '两刚' | '一刚一柔' | '都不算刚';
  /** Nobody's parents are scored. */
  score: 0;
  /**
   * Opens with the leading star of each palace, which the short form leaves out.
   */
  line: string;
  short: string;
  /**
   * The three weightiest reasons at most, as plain texts.
   */
  why: string[];
}

interface Parent {
  tag: '父' | '母';
  person: '父亲' | '母亲';
  palace: Palace;
}

/**
 * These count only as the leading star of a parent's palace, whereas 天马 counts wherever it sits in
 * either.
 */
const RESTLESS = ['天机', '贪狼', '破军', '七杀'];

/**
 * Indexed by the number of firm parents, so the order must stay none, one, two. The points let
 * this reason compete with the signs found elsewhere.
 */
const FIRMNESS = [
  {
    level: '都不算刚',
    short: '都不算刚',
    line: '都不算强势：遇事各自退一步，话说不到底，事情常搁着。',
    points: 7,
    why: '都不算强势（课程刚柔表）',
  },
  {
    level: '一刚一柔',
    short: '一刚一柔',
    line: '一刚一柔：争到一半总有人让一步，事情拖一拖也就过去了。',
    points: 8,
    why: '一刚一柔（课程刚柔表）',
  },
  {
    level: '两刚',
    short: '两刚，各说各话',
    line: '都带刚气：两位都要强，家里的事容易各说各话，谁也不先低头。',
    points: 9,
    why: '都带刚气（课程刚柔表）',
  },
] as const;

/**
 * Only the first main star speaks for the palace. An empty one is called 无主星, with no borrowing
 * from the opposite palace.
 */
const leadOf = ({ palace }: Parent): string => mainStars(palace)[0] ?? '无主星';

function betweenThem(father: Parent, mother: Parent): Reason[] {
  const palaces = [father.palace, mother.palace];
  const restless = [
    ...[father, mother].map(leadOf).filter((star) => RESTLESS.includes(star)),
    ...starsAmong(palaces, ['天马']),
  ];
  // One phrase for each parent, however many of these stars sit there; a parent without any adds
  // nothing.
  const tough = [father, mother].flatMap(({ tag, palace }) => {
    const stars = starsAmong([palace], SHA4);
    return stars.length > 0 ? [`${tag}宫坐${stars.join('、')}`] : [];
  });
  return [
    ...forEach(restless, { points: 3 }, (stars) => `${stars}都待不住（取象）：两位聚少离多，或换过住处`),
    ...forEach(tough, { points: 5 }, (seats) => `${seats}（取象）：火气都不小，拌嘴是常事`),
  ];
}

const BORN_JI = {
  父: (star: string) => `父宫坐生年${star}化忌：父亲这一边心事重，身体上也要留意`,
  母: (star: string) => `母宫坐生年${star}化忌：母亲这一边操劳多`,
};

/**
 * Several signs may hold at once: 禄 and 忌 together give both the line on two transformations, with
 * 6 points, and the one on 禄忌, with 9. A palace without a birth transformation gives none.
 */
function bornIn(chart: Chart, { tag, palace }: Parent): Reason[] {
  const types = landed(chart, chart.sihua)
    .filter(({ home }) => home === palace)
    .map(({ type }) => type);
  // True only if all the wanted types are present.
  const has = (...wanted: Hua[]) => wanted.every((type) => types.includes(type));
  const signs: readonly [when: boolean, points: number, text: string][] = [
    [
      types.length > 1,
      6,
      `${tag}宫一宫${types.length}化（${types.join('、')}）：两件事同时显，${tag}这一边要兼着两处操心`,
    ],
    [has('禄', '忌'), 9, `${tag}宫禄忌同宫，禄不可解忌，以双忌论：先好后坏、得而复失`],
    [has('科', '忌'), 7, `${tag}宫科忌同宫，科可解忌，只减不免，有转圜但断不干净`],
    [has('权'), 5, `${tag}宫坐生年权，为「小忌」：责任与压力都在${tag}这一边`],
  ];
  return signs.flatMap(([when, points, text]) => (when ? [{ points, text }] : []));
}

/**
 * The texts begin with 宫 because they are joined to a palace name that comes without it. Only 忌
 * names the two parents, since there the direction matters.
 */
const FLIGHT: Readonly<Record<Hua, { points: number; text: (from: string, to: string) => string }>> = {
  忌: { points: 9, text: (from, to) => `宫：${from}对${to}这一线有话说不出` },
  禄: { points: 8, text: () => '宫：两人在钱上顾得上' },
  科: { points: 7, text: () => '宫：遇事讲得通道理' },
  权: { points: 6, text: () => '宫：家里事有人拿主意，也各有各的主张' },
};

/**
 * Works in one direction only, from one parent's stem to the other's palace, so parentBond calls
 * it twice with the parents exchanged.
 */
const flights = (chart: Chart, from: Parent, to: Parent): Reason[] =>
  flightsOf(chart, from.palace)
    .filter(({ home }) => home === to.palace)
    .map(({ star, type }) => {
      const { points, text } = FLIGHT[type];
      const flown = `${fullName(from.palace.name)}干化${star}${type}入${to.palace.name}`;
      return { points, text: flown + text(from.person, to.person) };
    });

export function parentBond(chart: Chart): ParentBond {
  const father: Parent = { tag: '父', person: '父亲', palace: palaceOf(chart, '父母') };
  const mother: Parent = { tag: '母', person: '母亲', palace: palaceOf(chart, '兄弟') };
  const both = [father, mother];
  const palaces = both.map(({ palace }) => palace);
  // The count is 0, 1 or 2 by construction; the cast tells the compiler so, and the lookup below
  // needs no fallback.
  const firm = both.filter((parent) => entryOf(PAR_TONE, leadOf(parent)) === '刚').length as 0 | 1 | 2;
  const { level, short, line, points, why } = FIRMNESS[firm];
  const stars = `父宫${leadOf(father)}、母宫${leadOf(mother)}`;

  const ji = sihuaPlace(chart, '忌');
  // At most one parent, as the two palaces differ. If 忌 has no place in the chart, home is
  // undefined and matches neither, so the empty star name further down is not used.
  const worried = both.filter(({ palace }) => palace === ji?.home);
  // All signs are gathered first and cut to three at the end. With 忌 beside 禄 in one parent's
  // palace, one firm parent and no flights between the two, the weights 10, 9 and 8 remain, and
  // the clash with the opposite palace, at 4, drops out.
  const signs: Reason[] = [
    { points, text: stars + why },
    ...betweenThem(father, mother),
    ...worried.map(({ tag }) => ({ points: 10, text: BORN_JI[tag](ji?.star ?? '') })),
    ...forEach(
      starsAmong(palaces, ['地空', '地劫']),
      { points: 3 },
      () => '父宫或母宫见空劫（取象）：两位缘分上偏淡，或有一方常年在外',
    ),
    ...both.flatMap((parent) => bornIn(chart, parent)),
    ...worried.map(({ tag, palace }) => {
      // The palace opposite the 忌 is named both as the one it clashes with and as the field of
      // life that is drawn in.
      const facing = fullName(palaceAt(chart, opposite(palace.branch)).name);
      const text = `生年${ji?.star}化忌在${tag}宫，冲${facing}：${tag}这一边的事会牵动${facing}所主之处`;
      return { points: 4, text };
    }),
    ...forEach(
      starsAmong(palaces, KIN_GOOD),
      { points: 2 },
      (stars) => `两宫见${stars}（取象）：中间有人打圆场`,
    ),
    ...flights(chart, father, mother),
    ...flights(chart, mother, father),
  ];
  return {
    level,
    score: 0,
    line: stars + line,
    short,
    why: textsOf(weightiest(signs, 3)),
  };
}
