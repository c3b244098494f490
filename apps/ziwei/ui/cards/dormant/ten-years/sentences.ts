/*
 * Puts the findings on a decade into short sentences. yunThemeEvents tells a single topic from its
 * points, or from its events when no point is left to tell; yunPunch compares all topics and names
 * the two that move most; dxListOf lists where the decade's hits land. Closing stops are taken off
 * early because the pieces are joined under new punctuation.
 */
import type { YunTopicResult } from '../../../../topics/infer.ts';
import {
  EXAM_ONLY,
  IS_NOTE,
  LEADING_PALACE,
  yunCleanJargon,
  yunThemeHasContent,
  yunThemeHead,
} from '../../fortune/clean.ts';

/** What a decade does to the parts of a life, in a sentence or a few. */

const withoutStop = (text: string): string => text.replace(/。$/, '');

function cleaned(k: YunTopicResult['k'], text: string): string {
  const own = withoutStop(yunCleanJargon(text))
    .replace(LEADING_PALACE, '')
    .replaceAll('父宫母宫', '父母两边');
  return k === '考运' ? own : own.replace(EXAM_ONLY, '');
}

type Told = Pick<YunTopicResult, 'k' | 'head' | 'points' | 'mainPoint' | 'events'>;

/** The main point, and what speaks for the matter if that doesn't. */
function pointsOf({ points, mainPoint }: Told) {
  const good = points.find(({ w, t }) => w === '吉' && t);
  // A main point that is 吉 stands alone. Any other is followed by the first 吉 point with a text,
  // and without either of them all points are told.
  const chosen = [mainPoint, mainPoint?.w === '吉' ? null : good].filter((point) => point != null);
  return chosen.length > 0 ? chosen : points;
}

export function yunThemeEvents(topic: Told): string[] {
  const head = withoutStop(yunThemeHead(topic));
  const sentences = new Map<string, string>();
  for (const { t, w } of pointsOf(topic)) {
    const text = cleaned(topic.k, t);
    // Overlap with the head counts in both directions. An empty text is dropped here too, since
    // every string includes it.
    const isSaid = head.includes(text) || text.includes(head) || sentences.has(text);
    if (!isSaid && !IS_NOTE.test(text)) sentences.set(text, w);
  }
  const [first] = sentences.values();
  // The w of the first sentence kept decides how later ones open: the same w gives 另一头, a
  // different one 也有相反的一面.
  const told = [...sentences].map(([text, w], i) => {
    if (i === 0) return text;
    return (w === first ? '另一头，' : '也有相反的一面：') + text;
  });
  const events = topic.events.map(yunCleanJargon).filter((text) => text && !IS_NOTE.test(text));
  return (told.length > 0 ? told : [...new Set(events)]).slice(0, 3);
}

const WORD = {
  健康: '身体',
  感情: '感情',
  财运: '钱',
  事业: '工作',
  合伙: '合伙',
  开店: '店面',
  子女: '孩子',
  父母: '和父母',
  双亲: '父母之间',
  田宅: '家里',
  福德: '心情',
  自身: '自己',
  出外: '出门在外',
  朋友: '朋友',
  考运: '考试',
  学业: '读书',
} satisfies Record<YunTopicResult['k'], string>;

/**
 * From heaviest to lightest; yunPunch sorts by the position in this list.
 */
const MOTIONS: readonly YunTopicResult['motion'][] = ['heavy', 'mid', 'light', 'none'];
const MOTION_WORD = {
  heavy: '压得比较重',
  mid: '一直在动',
  light: '只沾到边',
  none: '有动静',
} satisfies Record<YunTopicResult['motion'], string>;

type Moved = Told & Pick<YunTopicResult, 'motion' | 'weight'>;

/** The two parts of life that a decade moves most. */
export function yunPunch(topics: readonly Moved[]): string {
  // Motion outranks weight: a heavy topic of weight 1 comes before a mid one of weight 9. The
  // filter has made a new array, so sorting in place leaves the caller's topics alone.
  const [first, second, ...others] = topics
    .filter((topic) => yunThemeHasContent(topic))
    .sort((a, b) => MOTIONS.indexOf(a.motion) - MOTIONS.indexOf(b.motion) || b.weight - a.weight);
  if (!first) return '';
  const moved = ({ k, motion }: Moved) => `${WORD[k]}（${MOTION_WORD[motion]}）`;
  const opening = `这十年最要紧的是${moved(first)}`;
  if (!second) return `${opening}这一块。`;
  // A motion that both share is said once, as in 工作（压得比较重）、钱.
  const both = `${opening}、${second.motion === first.motion ? WORD[second.k] : moved(second)}这两块——事情会往这两边去，不是说好坏。`;
  // The closing sentence comes from the next topic in the same order that has a 吉 point with a
  // text.
  const [good] = others.flatMap(({ k, points }) => {
    const point = points.find(({ w, t }) => w === '吉' && t);
    return point ? [`另一边，${WORD[k]}——${withoutStop(point.t)}。`] : [];
  });
  return both + (good ?? '');
}

type Hit = Pick<YunTopicResult['hits'][number], 'src' | 'type' | 'rel' | 'wrel' | 'pal'>;

function touch({ type, rel, wrel }: Hit): string {
  if (wrel === '压') return `${type}压`;
  return type + (rel === '冲' ? '冲' : '入');
}

/** 忌冲夫妻、官禄；禄入财帛: where the decade's transformations land. */
export function dxListOf({ hits }: { hits: readonly Hit[] }): string {
  const groups: { label: string; palaces: Set<string> }[] = [];
  for (const hit of hits.filter(({ src }) => src === 'di')) {
    const label = touch(hit);
    // Only neighbouring hits with the same label are joined, so a label can come again after a
    // different one. The set names a palace once within its group.
    const last = groups.at(-1);
    if (last?.label === label) last.palaces.add(hit.pal);
    else groups.push({ label, palaces: new Set([hit.pal]) });
  }
  return groups.map(({ label, palaces }) => label + [...palaces].join('、')).join('；');
}
