import { publish } from '../../fxvoice/publish.ts';
import { ask } from './ask.ts';
import { palaceFact } from './facts.ts';
import { kinFocus, match } from './match.ts';
import { selfHua } from './self-hua.ts';
import { timing } from './timing.ts';
import { askable, SAMPLES, TOPIC_KEY, TOPICS } from './topics.ts';

export type { AskAnswer, AskOptions, NoAnswer } from './ask.ts';
export type { PalaceFact } from './facts.ts';
export type { Intent, KinFocus, TopicMatch } from './match.ts';
export type { AnswerPoint } from './pool.ts';
export type { SelfHuaSummary } from './self-hua.ts';
export type { TimingRow, TimingWindow } from './timing.ts';
export type { AskTopic, TopicKey } from './topics.ts';
export type { AnswerStats } from './verdict.ts';

/** A typed question, matched to a topic and answered from the chart. */
export const ZWASK = publish(
  'ZWASK',
  { ask, match, kinFocus, palaceFact, timing, askable, TOPICS, TOPIC_KEY, SAMPLES, selfHua },
  ['ask', 'palaceFact', 'timing'],
);
