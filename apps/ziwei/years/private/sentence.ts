/** One topic's verdict as one plain sentence. */

import { ZWDT } from '../../answers/detail/index.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, Hua } from '../../core/types.ts';
import type { PalaceState } from '../../flights/palhua/index.ts';
import { PAL_HUA } from '../../flights/palhua/palace-texts.ts';
import { comboOf, say as sayPalace } from '../../flights/palhua/sentences.ts';
import { formulaSay } from './breakdown.ts';
import { harden } from './harden.ts';
import { flyExtra, parentsSay } from './kin.ts';
import { KID_SAY, LOVE_SAY, PLAIN, STAR_WHERE } from './texts.ts';
import { isChild, keyTone } from './topics.ts';
import type { FormulaGroup, TopicVerdict, TopicView, VerdictKey } from './types.ts';
import { mainHitOf } from './verdicts.ts';

type State = PalaceState | null;

/**
 * The palace texts call a plain 忌 by the name 忌入; the other keys carry over unchanged, and a
 * verdict without a key has no state.
 */
const stateOf = (key: VerdictKey): State => (key === 'none' ? null : key === '忌' ? '忌入' : key);

/** The tone of a verdict that takes a side. */
const sideOf = (key: VerdictKey): 'good' | 'bad' | null => {
  const tone = keyTone(key);
  return tone === 'mixed' ? null : tone;
};

/**
 * Joins the standing ground from the chart with what this year adds; either may be missing, and
 * with neither the caller goes on to its other sources.
 */
function betweenParents(chart: Chart, state: State): string {
  const ground = parentsSay(chart);
  const now = state ? PAL_HUA.双亲[state] : '';
  if (ground) return `底色：${ground}${now && `。这一年两个人又${now}`}`;
  return now && `父母之间${now}`;
}

/**
 * These two lists are read together: a bad verdict refuses an event with good words only if no bad
 * word stands beside them. 加薪 is refused, while 不顺利 matches both lists and stays.
 */
const GOOD_NEWS = /顺利|进钱|落袋|赚|好处|稳|办得成|加薪|提拔|谈得成/;
const BAD_NEWS = /不顺|赔|破财|散|吵|挑你|伤身|出毛病|憋|告|纠纷/;

/** The year's formulas may add an event, unless it contradicts the verdict or repeats it. */
function eventOf(
  { k, key }: TopicVerdict,
  groups: readonly FormulaGroup[],
  said: string,
  verdict: string,
): string {
  const side = sideOf(key);
  const event = side && formulaSay(groups, k, side);
  // Checked in both directions: the sentence may already hold the event, or the event may contain
  // the whole verdict.
  if (!event || said.includes(event) || event.includes(verdict)) return '';
  return side === 'bad' && GOOD_NEWS.test(event) && !BAD_NEWS.test(event) ? '' : event;
}

/** The flight that the question's palace itself receives. */
function viewLine(
  { key }: TopicVerdict,
  { label, hua }: TopicView,
  star: string | undefined,
  said: string,
): string {
  if (!sideOf(key)) return '';
  // Flights know only the bare transformation, so 忌冲 looks for 忌 and 权压 for 权. Keys without a side
  // have already left above.
  const wanted = key === '忌冲' ? '忌' : key === '权压' ? '权' : (key as Hua);
  const flights = hua.filter(({ type }) => type === wanted);
  // The flight of the star that carries the verdict is preferred; failing that, the first of the
  // right kind.
  const flight = flights.find((one) => one.star === star) ?? flights[0];
  return flight && !said.includes(flight.plain) ? `；${label}这一位：${flight.plain}` : '';
}

export interface SentenceContext {
  age?: number | undefined;
  groups?: readonly FormulaGroup[] | undefined;
  /** The main star of the topic's palace. */
  palStar?: string | undefined;
  chart?: Chart | null | undefined;
  view?: TopicView | null | undefined;
}

/**
 * Starts with the palace's sentence and adds ground, view, event and natal combination in that
 * order. The last three are checked against the text so far, so the order decides which of two
 * equal phrases survives. Without a palace sentence there is no result, and the caller turns to
 * the tables.
 */
function fromPalace(verdict: TopicVerdict, state: PalaceState, context: SentenceContext): string {
  const { groups = [], palStar, chart, view } = context;
  const main = mainHitOf(verdict);
  // A view brings its own star, and the topic's star is not consulted then; the star of the main
  // hit fills in for either.
  const star = (view ? view.star : palStar) || main?.star || '';
  const said = sayPalace(view ? view.sayPal : verdict.k === '双亲' ? '双亲' : verdict.pal, star, state);
  if (!said) return '';

  let sentence = said;
  const ground = chart ? flyExtra(chart, verdict.k, state) : '';
  if (ground) sentence += `；底色：${ground}`;
  if (view) sentence += viewLine(verdict, view, main?.star, sentence);
  const event = eventOf(verdict, groups, sentence, said);
  if (event) sentence += `｜教材：${event}`;
  // Natal combinations are added only to heavy verdicts, and below only if their name holds the
  // star of the main hit.
  const combo = verdict.motion === 'heavy' ? comboOf(chart, view ? view.pal : verdict.pal) : null;
  if (combo && main && combo.name.includes(main.star) && !sentence.includes(combo.say)) {
    sentence += `（本命${combo.name}：${combo.say}）`;
  }
  return sentence;
}

function loveSay(tag: string, tone: 'good' | 'bad' | 'mid'): string {
  // A tag that the table lacks is told with the sentences for 相处.
  return (entryOf(LOVE_SAY, tag) ?? LOVE_SAY.相处)[tone];
}

function fromAlerts({ alerts = [] }: TopicVerdict): string {
  const telling = /结婚|分离|外缘|桃花|姻缘/;
  // A grave alert about marriage, parting or outside ties goes before the others; otherwise the
  // first alert speaks, whatever its kind.
  const alert = alerts.find(({ w, sub }) => w === '凶' && telling.test(sub)) ?? alerts[0];
  if (!alert) return '';
  return loveSay(alert.tag, alert.w === '凶' ? 'bad' : alert.w === '吉' ? 'good' : 'mid');
}

/**
 * The fallback when the palace gives no sentence, and the regular way for exams and studies. Love
 * alerts come first, then what the star does for this topic, and last the plain sentence for the
 * key.
 */
function fromTables(verdict: TopicVerdict, palStar: string | undefined): string {
  const { k, key, head, mainPoint } = verdict;
  const love = k === '感情' ? fromAlerts(verdict) : '';
  if (love) return love;
  const base =
    key === 'none' ? harden(mainPoint?.t || head).replace(new RegExp(`^${k}这一块`), '') : PLAIN[k][key];
  // The final stop goes, so that the place where things get stuck can follow after a comma.
  const sentence = base.replace(/[。；]$/, '');
  const side = sideOf(key);
  const star = mainHitOf(verdict)?.star ?? '';
  const event = side && ZWDT.byStar(k, palStar || star, side);
  if (event) return event;
  // Only a bad verdict names a sticking place, and it goes by the star of the main hit, not by
  // that of the palace.
  const where = side === 'bad' ? entryOf(STAR_WHERE, star) : undefined;
  return where ? `${sentence}，卡在${where}` : sentence;
}

/** Exams and studies go by what the palace's star does at a desk, everything else by the palace. */
export function sentenceOf(verdict: TopicVerdict, context: SentenceContext = {}): string {
  const { k, key } = verdict;
  const { age, chart, palStar } = context;
  const side = sideOf(key);
  const state = stateOf(key);
  // Under 14 a child's own sentence wins over every other source, provided that the verdict takes
  // a side and the table has the topic.
  const ofChild = side && isChild(age) ? KID_SAY[k]?.[side] : undefined;
  if (ofChild) return ofChild;
  const ofParents = k === '双亲' && chart ? betweenParents(chart, state) : '';
  if (ofParents) return ofParents;
  const isStudy = k === '考运' || k === '学业';
  return (!isStudy && state && fromPalace(verdict, state, context)) || fromTables(verdict, palStar);
}

/** The same with its particulars in a row. */
export const plainOf = (
  verdict: TopicVerdict | null | undefined,
  age?: number,
  groups?: readonly FormulaGroup[],
  palStar?: string,
  chart?: Chart | null,
  view?: TopicView | null,
): string => (verdict ? sentenceOf(verdict, { age, groups, palStar, chart, view }) : '');
