/** Whether the family lives on a business of its own: the father's work and the father's money. */

import { fullName, mainStars, opposite, palaceAt, relation, trines } from '../../core/palaces.ts';
import { flightsOf, landed } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Chart, Hua, Palace, PalaceName } from '../../core/types.ts';
import type { Insight, InsightLine } from '../shared/insight.ts';
import { relPalace } from './matters.ts';
import { STAR_TRADE } from './star-trades.ts';

interface Place {
  name: PalaceName;
  branch: Branch;
}

export interface FamilyTradeInsight extends Insight {
  kind: 'familyTrade';
  bizScore: number;
  level: string;
  guan: Place;
  cai: Place;
  note: string;
}

/**
 * Stars in neither this list nor SALARIED, such as 紫微, leave the score alone.
 */
const SELF_RUN = ['武曲', '天府', '太阴', '贪狼', '七杀', '破军'];
const SALARIED = ['天相', '天梁'];

/**
 * Must stay in descending order, since the first bound that the score reaches wins: 1.5 gives the
 * second level, -1.9 the third and -2 the last. Negative infinity makes sure that a level is
 * found.
 */
const LEVELS: readonly [least: number, level: string][] = [
  [3, '明显是自家企业／经营的象'],
  [1.5, '有自家经营、家族生意的倾向'],
  [-1.9, '家底与经营的信号中等，需结合宫位细看'],
  [Number.NEGATIVE_INFINITY, '更像受薪或稳定路子，家里做生意的信号弱'],
];

/**
 * Multiplied by WORTH: a 禄 that 入 adds 1, a 忌 that 冲 takes away 0.7.
 */
const REACH = { 入: 1, 冲: 0.7, 照: 0.35 };
const WORTH = { 禄: 1, 权: 0.5, 科: 1, 忌: -1 } satisfies Record<Hua, number>;
const BORN_TAIL: Partial<Record<Hua, string>> = {
  忌: '：这一路有卡点、起落大',
  禄: '：这一路有钱进、路子活',
};

const DETAIL =
  '取法：父母宫当作家里（父亲）的命宫，从它数到官禄，看长辈做哪一类事；数到财帛，看钱从哪里来。' +
  '两宫都看三方四正的主星，再看生年四化有没有入、冲、照到，以及宫干的四化往哪里去。' +
  '这里说的是取象的倾向，不细分行当，也不说数目。';
const NOTE = '六亲立太极取象，供参考；不是确定职业或收入的结论。';

/** One of the two palaces, by what it is to the father. */
interface Side {
  role: '父之官禄' | '父之财帛';
  palace: Palace;
}

/**
 * Score and lines travel together, so that whatever moves bizScore also brings its explanation.
 */
interface Evidence {
  score: number;
  lines: InsightLine[];
}

const inBrackets = ({ role, palace }: Side): string => `${role}（${fullName(palace.name)}）`;

function fromStars(chart: Chart, side: Side): Evidence {
  const { branch } = side.palace;
  const around: readonly [Branch, string][] = [
    [branch, '本宫'],
    [opposite(branch), '对宫'],
    ...trines(branch).map((trine) => [trine, '三合'] as [Branch, string]),
  ];
  // The side's own palace comes first, then the opposite one, then the trines. Both the four stars
  // told and the trade, which is the first star with an entry, depend on this order.
  const seen = around.flatMap(([at, word]) => {
    const palace = palaceAt(chart, at);
    return mainStars(palace).map((star) => ({ star, t: `${star}（${fullName(palace.name)}·${word}）` }));
  });
  const stars = seen.map(({ star }) => star);
  const selfRun = stars.filter((star) => SELF_RUN.includes(star));
  const salaried = stars.filter((star) => SALARIED.includes(star));
  const trade = stars.flatMap((star) => entryOf(STAR_TRADE, star) ?? [])[0];
  const tag = inBrackets(side);
  const told =
    seen
      .slice(0, 4)
      .map(({ t }) => t)
      .join('、') || '三方无主星';
  const named = (group: readonly string[]) => group.slice(0, 2).join('、');
  // Only the sign counts: three self-run stars against one salaried give 1, just as one against
  // none does, and a tie gives 0. One side therefore cannot outweigh the other by numbers.
  return {
    score: Math.sign(selfRun.length - salaried.length),
    lines: [
      { t: `${tag}：三方四正见${told}。${trade ? `行当偏${trade}` : '星性随三方定'}`, w: 0 },
      ...(selfRun.length > 0 ? [{ t: `${tag}见${named(selfRun)}（钱货／自营一路）`, w: 1 }] : []),
      ...(salaried.length > 0 ? [{ t: `${tag}见${named(salaried)}（薪俸／专业一路）`, w: -1 }] : []),
    ],
  };
}

/**
 * Each birth 化 is held against both palaces, so a single star can score twice.
 */
const fromBirth = (chart: Chart, sides: readonly Side[]): Evidence[] =>
  landed(chart, chart.sihua).flatMap(({ star, type, home }) =>
    sides.flatMap((side) => {
      // No relation between the two branches means no score and no line.
      const rel = relation(home.branch, side.palace.branch);
      if (!rel) return [];
      const t = `生年${star}化${type}${rel}${inBrackets(side)}${BORN_TAIL[type] ?? ''}`;
      return { score: WORTH[type] * REACH[rel], lines: [{ t, w: type === '忌' ? -1 : 1 }] };
    }),
  );

/**
 * These lines carry weights for display but no score, so the stem's 化 never change bizScore.
 */
const fromStem = (chart: Chart, { palace }: Side): InsightLine[] =>
  flightsOf(chart, palace).map(({ star, type, home }) => {
    // Compared by identity, so flightsOf has to hand back the chart's own palace objects for 自化 to
    // be recognised.
    const where = home === palace ? '自化' : `→${fullName(home.name)}`;
    // A 禄 that stays in its own palace sends nothing out and gets no tail.
    const leaving = type === '禄' && home !== palace ? '：这一头把资源往外送，钱有出路' : '';
    const tail = type === '忌' ? '：这一头有牵挂、压着' : leaving;
    return { t: `${fullName(palace.name)}干${star}化${type}${where}${tail}`, w: type === '忌' ? -0.5 : 0.5 };
  });

const placeOf = ({ name, branch }: Palace): Place => ({ name, branch });

export function familyTrade(chart: Chart): FamilyTradeInsight {
  const [work, money] = [relPalace(chart, '父母', '官禄'), relPalace(chart, '父母', '财帛')];
  const sides: readonly Side[] = [
    { role: '父之官禄', palace: work },
    { role: '父之财帛', palace: money },
  ];
  // The order shows in the result, where lines are cut to eight: the stars take six at most, birth
  // 化 follow, and the stem lines are the first to fall off.
  const evidence = [...sides.map((side) => fromStars(chart, side)), ...fromBirth(chart, sides)];
  // Rounded to one decimal before a level is chosen, so the score shown and the level agree. Two
  // sides at 1 each and a 忌 that 冲 one of them make 2 - 0.7 = 1.3, the third level.
  const bizScore = Math.round(evidence.reduce((sum, { score }) => sum + score, 0) * 10) / 10;
  const [, level = ''] = LEVELS.find(([least]) => bizScore >= least) ?? [];
  // The money palace is asked before the work palace, and only stars seated in these two count.
  // The head may therefore name no trade although a line from fromStars, which also looks at the
  // opposite and trine palaces, does.
  const trade = [money, work].flatMap(mainStars).flatMap((star) => entryOf(STAR_TRADE, star) ?? [])[0];
  const where = `看「父之官禄」在${fullName(work.name)}、「父之财帛」在${fullName(money.name)}`;
  return {
    kind: 'familyTrade',
    bizScore,
    level,
    guan: placeOf(work),
    cai: placeOf(money),
    head: `家里做不做生意：以父母宫立太极，${where}。${level}。${trade ? `行当取象偏${trade}。` : ''}`,
    detail: DETAIL,
    lines: [
      ...evidence.flatMap(({ lines }) => lines),
      ...sides.flatMap((side) => fromStem(chart, side)),
    ].slice(0, 8),
    note: NOTE,
  };
}
