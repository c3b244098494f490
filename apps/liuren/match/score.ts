/** Who wins a match and by what score, from the numbers of the two sides' palaces. */
import { GONGS } from '../casting/palaces.ts';
import { splitDual } from '../techniques/lookups.ts';
import type { Grade, LrChart, Luck, Palace, Six } from '../types.ts';
import { FMT_META, type FormatId, fmtOf } from './format.ts';

/** 1 the asker, -1 the other side, 0 neither. */
export type Side = 1 | 0 | -1;
/** The asker's number first. */
export type Score = readonly [number, number];

/**
 * Indexed by palace. Palaces three apart share a row, so sides in different palaces can still draw
 * equal numbers.
 */
const SMALL_TO_LARGE: Six<readonly [number, number, number]> = [
  [1, 4, 7],
  [2, 5, 8],
  [3, 6, 9],
  [1, 4, 7],
  [2, 5, 8],
  [3, 6, 9],
];

/** The stronger a side, the larger its number. */
const SIZE = { 旺: 2, 相: 2, 休: 1, 囚: 0, 死: 0 } satisfies Record<Grade, 0 | 1 | 2>;

/**
 * For example, palace 2 at 相 takes the last of 3, 6, 9, which is 9; at 休 it takes 6.
 */
const numberOf = (palace: Palace, grade: Grade): number => SMALL_TO_LARGE[palace][SIZE[grade]];

const LUCK_V = { 吉: 1, 平: 0, 凶: -1 } satisfies Record<Luck, number>;
/**
 * Finer than SIZE, which puts 旺 with 相 and 囚 with 死, so two equal numbers can still be told apart
 * by strength.
 */
const WANG_V = { 旺: 2, 相: 1, 休: 0, 囚: -1, 死: -2 } satisfies Record<Grade, number>;

/** The larger number leads; then the luckier palace, then the stronger one. */
function sideOf({ shen, ri, wang }: LrChart, m: number, o: number): Side {
  const luck = LUCK_V[GONGS[shen].luck] - LUCK_V[GONGS[ri].luck];
  // Each `||` passes on only when the difference before it is 0. With 8 against 8 the luck
  // decides; in a shared palace luck and strength cancel out, so equal numbers give 0.
  return Math.sign(m - o || luck || WANG_V[wang[shen]] - WANG_V[wang[ri]]) as Side;
}

interface Band {
  /** The smallest gap between the two numbers. */
  from: number;
  tier: '悬殊' | '明显' | '微弱' | '势均';
  /** Games that the loser of a series takes, as far as the series allows. */
  lost: number;
  /**
   * Winner first; seenBy turns it round when the other side leads.
   */
  goals: Score;
}

/**
 * Used for a gap of 0, which no entry of BANDS reaches. The infinite `lost` is cut down to what
 * the series allows.
 */
const EVEN: Band = { from: 0, tier: '势均', lost: Number.POSITIVE_INFINITY, goals: [1, 1] };
/**
 * Must run from the largest gap down, because the first band that fits is taken: a gap of 7 would
 * also fit from 3 and from 1.
 */
const BANDS: readonly Band[] = [
  { from: 6, tier: '悬殊', lost: 0, goals: [3, 0] },
  { from: 3, tier: '明显', lost: 1, goals: [2, 0] },
  { from: 1, tier: '微弱', lost: Number.POSITIVE_INFINITY, goals: [2, 1] },
];

interface Duel extends Band {
  m: number;
  o: number;
  gap: number;
  /**
   * Can be 1 or -1 even with a gap of 0, when luck or strength broke the tie.
   */
  side: Side;
}

interface Outcome {
  /**
   * Speaks of 我方 and 对方, the words that the score box replaces with team names.
   */
  winner: string;
  main: Score;
  /** A second possible score and when it comes about. */
  alt: Score | null;
  altNote: string;
  detail: string;
}

/** A score told winner first, as the asker sees it. */
const seenBy = (side: Side, [win, lose]: Score): Score => (side === -1 ? [lose, win] : [win, lose]);

const winnerOf = (side: Side, open: string): string => (side === 0 ? open : side === 1 ? '我方' : '对方');

function series({ side, lost, tier }: Duel, need: number, name: string, unit: string): Outcome {
  // The loser must stay one short of winning: in a best of three, an unlimited `lost` becomes 1
  // and the score 2 : 1.
  const lose = Math.min(lost, need - 1);
  // With side 0 the larger number still goes to the asker, in keeping with the wording for an open
  // match.
  const main = seenBy(side, [need, lose]);
  return {
    winner: winnerOf(side, '未定（主推我方险胜）'),
    main,
    alt: seenBy(side, [need, lose === 0 ? 1 : lose - 1]),
    altNote: lose === 0 ? '若中途失手一局' : '若打得更稳、一局不让',
    detail: `${name}按「${tier}→${main[0]} : ${main[1]}」折算（先判强弱，再换算成${unit}分）。`,
  };
}

/**
 * Steps at 3 and 6 like BANDS, and must move with them, since the text prints the tier beside this
 * margin. A gap of 2 gives 5, 3 gives 10, 5 gives 14 and 6 gives 20.
 */
function marginOf(gap: number): number {
  if (gap >= 6) return 14 + gap;
  if (gap >= 3) return 4 + 2 * gap;
  return gap === 0 ? 2 : 3 + gap;
}

function points({ m, o, gap, side, tier }: Duel): Outcome {
  const total = 196 + m + o;
  const margin = marginOf(gap);
  // Numbers 4 and 9 make a total of 209 and a margin of 14; 111.5 rounds up to 112. The loser gets
  // the remainder, 97, so the two still add up to the total.
  const high = Math.round((total + margin) / 2);
  const low = total - high;
  return {
    winner: winnerOf(side, '未定（主推我方小胜）'),
    main: seenBy(side, [high, low]),
    alt: seenBy(side, [high - 4, low + 4]),
    altNote: '若比分咬得更紧、分差收窄',
    detail: `篮球按两宫合数把总分定在 ${total} 上下，分差按「${tier}」取 ${margin} 分。`,
  };
}

function football({ gap, side, tier, goals }: Duel): Outcome {
  const winner = winnerOf(side, '平局');
  const detail = `足球按净胜球档折算：「${tier}」→ 净胜 ${goals[0] - goals[1]} 球。`;
  // The band's own goals are a draw here. If the tie-break found a winner, 2 : 1 becomes the main
  // score and 1 : 1 the second; if not, they change places.
  if (gap === 0) {
    const decided = seenBy(side, [2, 1]);
    const [main, alt] = side === 0 ? [goals, decided] : [decided, goals];
    return { winner, main, alt, altNote: `势均，另一种可能是 ${alt[0]} : ${alt[1]}`, detail };
  }
  const main = seenBy(side, goals);
  // Goes by place and not by winner: from a gap of 3 the asker gains the goal, so 0 : 2 becomes 1
  // : 2; below that the other side does.
  const alt: Score = gap >= 3 ? [main[0] + 1, main[1]] : [main[0], main[1] + 1];
  return { winner, main, alt, altNote: '若多进一球', detail };
}

function bare({ m, o, gap, side }: Duel): Outcome {
  const winner = winnerOf(side, '平（数同）');
  // Two equal numbers beside a named winner would look contradictory, so the tie-break is spelled
  // out.
  return {
    winner:
      gap === 0 && side !== 0 ? `${winner}（数同，按宫吉与旺衰判${side === 1 ? '我' : '对方'}占优）` : winner,
    main: [m, o],
    alt: null,
    altNote: '',
    detail: '未指定赛制，直接给两宫宫数，不分局分/总分。',
  };
}

function outcomeOf(fmt: FormatId, duel: Duel): Outcome {
  const rule = FMT_META[fmt];
  // The switch narrows the rule, so `need` is readable for a series only. There is no default: a
  // new `k` without a case no longer fits the return type.
  switch (rule.k) {
    case 'series':
      return series(duel, rule.need, rule.name, rule.unit);
    case 'point':
      return points(duel);
    case 'goal':
      return football(duel);
    case 'raw':
      return bare(duel);
  }
}

/** Each side's number and how it was taken. */
function numbersOf(chart: LrChart): { m: number; o: number; note: string } {
  const { shen, ri, wang } = chart;
  const split = splitDual(chart);
  if (!split) {
    return {
      m: numberOf(shen, wang[shen]),
      o: numberOf(ri, wang[ri]),
      note: '己方看身宫、对方看日宫，各按当令旺衰取数。',
    };
  }
  const { me, other } = split;
  // Both sides read the same row of numbers here, so only the strength of their gods can set them
  // apart.
  return {
    m: numberOf(shen, me.wang),
    o: numberOf(ri, other.wang),
    note: `日时同宫，按「拆双宫」以主客六神旺衰分取：我＝${me.god}（${me.wang}）、对方＝${other.god}（${other.wang}）。`,
  };
}

export interface LrScore extends Outcome {
  m: number;
  o: number;
  note: string;
  fmt: FormatId;
  fmtName: string;
  unit: string;
  /** Why this format. */
  why: string;
  tier: Band['tier'];
  gap: number;
  side: Side;
}

export function scorePred(chart: LrChart): LrScore {
  const { m, o, note } = numbersOf(chart);
  const gap = Math.abs(m - o);
  const side = sideOf(chart, m, o);
  // A gap of 5 skips the band from 6 and takes the one from 3.
  const band = BANDS.find(({ from }) => gap >= from) ?? EVEN;
  const { id: fmt, why } = fmtOf(chart);
  const outcome = outcomeOf(fmt, { ...band, m, o, gap, side });
  const taken = (who: string, palace: Palace, n: number) =>
    `${who}${GONGS[palace].n}（${GONGS[palace].nums}）取 ${n}`;
  // The outcome is spread first so that the longer `detail` below replaces the format's own, which
  // is repeated at its end.
  return {
    ...outcome,
    detail: `${taken('己方', chart.shen, m)}、${taken('对方', chart.ri, o)}，相差 ${gap} 数（${band.tier}）；${outcome.detail}`,
    m,
    o,
    note,
    fmt,
    fmtName: FMT_META[fmt].name,
    unit: FMT_META[fmt].unit,
    why,
    tier: band.tier,
    gap,
    side,
  };
}
