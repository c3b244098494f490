/*
 * Builds the sentences about relatives for one layer: questions answered by a palace, and pairs
 * with what passes between them. For a minor, unfitting pairs and questions are dropped first and
 * the remaining pair sentences are reworded. The pairs decide whether there is a reading at all.
 */
import { attempt } from '../../../../core/attempt.ts';
import { fitsMinors, forMinors, isMinor } from '../../../../core/minors.ts';
import { fullName } from '../../../../core/palaces.ts';
import type { Chart, LayerOption } from '../../../../core/types.ts';
import { allPairs } from '../../../../flights/palhua/flights.ts';
import type { KinPairView, QuestionView } from '../../../../flights/palhua/index.ts';
import { questionViews } from '../../../../flights/palhua/questions.ts';

/** What people do to each other in one layer of time, and the questions that are read by taking one as the subject. */

export interface Question {
  q: string;
  where: string;
  text: string;
  flights: string[];
}

export interface Pair {
  who: [string, string];
  says: string[];
}

export interface PairsReading {
  opening: string;
  questions: Question[];
  pairs: Pair[];
  /** Said when nothing passes between the parents. */
  parents: string;
}

const MOST_FLIGHTS = 4;
const NO_FLIGHT = '这条位上没有四化直接飞进来，这件事就看它本宫坐的星和当年有没有冲。';
const NO_PARENTS =
  '父母宫（父亲）与兄弟宫（母亲）之间没有直接飞化 —— 也就是这两个人之间没有一条「谁管谁、谁放不下谁」的线。父母之间的事要另找：看父母宫本身被什么冲。';

/**
 * The layer word is absent for the natal chart, and then the prefix and the clause built on it
 * vanish together. Missing main stars drop their clause likewise.
 */
function questionOf({ q, note, layerWord, pal, label, ganzhi, mainStars, hua }: QuestionView): Question {
  const home = `本命${fullName(pal)}`;
  const seat = mainStars.length > 0 ? `，坐${mainStars.join('、')}` : '';
  const layer = layerWord && `；${layerWord}这一层里`;
  const flights = hua.slice(0, MOST_FLIGHTS).map(({ plain }) => plain);
  return {
    q,
    where: `${layerWord && `${layerWord} · `}${label}（${home}）`,
    text: `${note}${layer}，落${home}，宫干${ganzhi}${seat}。`,
    flights: flights.length > 0 ? flights : [NO_FLIGHT],
  };
}

/**
 * 兄弟 also stands for the mother, which is added when the label names siblings alone. A silent
 * direction is dropped from says.
 */
const pairOf = ({ pair, aWho, bWho, sayAB, sayBA }: KinPairView): Pair => ({
  who: [aWho, pair.b === '兄弟' && bWho === '兄弟姐妹' ? `${bWho}（此宫兼母亲）` : bWho],
  says: [sayAB, sayBA].filter(Boolean),
});

export function pairsReading(chart: Chart, option: LayerOption, now = new Date()): PairsReading | null {
  const isYoung = isMinor(chart, now);
  const isTold = (text: string) => !isYoung || fitsMinors(text);
  // Both names are tested as one text, so a pair goes when either person doesn't fit a minor.
  const pairs = attempt(() => allPairs(chart, option), []).filter(({ aWho, bWho }) => isTold(aWho + bWho));
  // Without pairs the questions are not worked out, and the card shows its own sentence.
  if (pairs.length === 0) return null;
  const views = attempt(() => questionViews(chart, option), []).filter(({ q }) => isTold(q));
  // The views share one layer, so the first names it for the opening.
  const layer = views[0]?.layerWord;
  return {
    opening: `按问题立太极（${layer ? `${layer}这一层，` : ''}同一宫换个问法，落点就不同）：`,
    questions: views.map(questionOf),
    pairs: pairs
      .map(pairOf)
      .map(({ who, says }) => ({ who, says: isYoung ? says.map(forMinors).filter(Boolean) : says })),
    parents: pairs.some(({ pair }) => pair.a === '父母' && pair.b === '兄弟') ? '' : NO_PARENTS,
  };
}
