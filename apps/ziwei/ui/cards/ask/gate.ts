import type { TopicAnswer } from '../../../topics/infer.ts';

type Gate = Extract<TopicAnswer, { ageGate: true }>;

/** A question that comes before its age, or after it. */
export const isGate = (insight: TopicAnswer | null): insight is Gate =>
  insight !== null && 'ageGate' in insight;
