/** One topic of one year in a sentence, with its reason. */
import type { BaziYearVerdict, EventReader, YearTone } from '../liunian/index.ts';
import { safeEvents } from '../liunian/safe-events.ts';
import type { ZwSignal } from './signal.ts';
import { COPY, type Copy, FLAT_COPY, flatCopy, type Moved } from './texts.ts';
import type { BzTone } from './tone.ts';
import { type Topic, YEAR_THEMES } from './topics.ts';

export interface Verdict {
  variant: Moved | 'flat';
  copy: Copy;
}

export interface FusedVerdict extends Verdict {
  fused: true;
  /** The year's sentence that allowed it, and the year's tone. */
  liuText: string;
  liuTone: YearTone;
}

/** From here on a topic moves, for better or worse. */
export const MOVES = 1.5;

export function verdict(
  { k, plain }: Topic,
  { score }: Pick<ZwSignal, 'score'>,
  { tone }: Pick<BzTone, 'tone'>,
): Verdict {
  if (Math.abs(score) < MOVES) {
    return { variant: 'flat', copy: FLAT_COPY[k] ?? flatCopy(plain) };
  }
  const taken = tone === 'strong' || tone === 'weak' ? tone : 'none';
  const variant = score > 0 ? taken : 'block';
  return { variant, copy: COPY[k][variant] };
}

/** Craft terms and what stands for them. */
const PLAIN_WORDS: readonly (readonly [RegExp, string])[] = [
  [/大运|流[年月日时]/g, '往后这段'],
  [/身[强弱]/g, '底子偏旺/偏弱'],
  [/十神|四化|宫位|命盘|喜用/g, '命里的组合'],
  [/化[禄权科忌]|[禄权科忌]入/g, '命里的动向'],
];

/** The first sentence of a text, short and without craft terms. */
function plainSafe(text: string): string {
  const worded = PLAIN_WORDS.reduce((said, [term, word]) => said.replace(term, word), text);
  const [first = ''] = worded.split(/[。！？；;]/, 1);
  const short = first.length > 34 ? `${first.slice(0, 34).replace(/[，、]$/, '')}…` : first;
  return short.trim();
}

const SAYS_NOTHING = new Set(['', '未明确', '未提及', '暂无', '无', '不明', '不确定', '—', '-']);

const VARIANT_OF: Readonly<Record<YearTone, Moved>> = {
  good: 'strong',
  'good-conditional': 'strong',
  mixed: 'none',
  'bad-conditional': 'weak',
  bad: 'weak',
};

/** Where the four-pillar year speaks of a topic that moves, its tone decides how the topic is told. */
export function verdictFused(
  topic: Topic,
  signal: Pick<ZwSignal, 'score'>,
  tone: Pick<BzTone, 'tone'>,
  year: Pick<BaziYearVerdict, 'events' | 'tone'> | null,
  reader: EventReader = {},
): Verdict | FusedVerdict {
  const alone = verdict(topic, signal, tone);
  if (!year || signal.score < MOVES) return alone;

  const events = safeEvents(year.events, reader);
  const said = YEAR_THEMES[topic.k].map((theme) => plainSafe(events[theme] ?? ''));
  const liuText = said.find((text) => !SAYS_NOTHING.has(text));
  if (!liuText) return alone;

  const variant = VARIANT_OF[year.tone];
  return { variant, copy: COPY[topic.k][variant], fused: true, liuText, liuTone: year.tone };
}
