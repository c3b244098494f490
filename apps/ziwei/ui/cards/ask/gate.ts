import type { TopicAnswer } from '../../../topics/infer.ts';

type Gate = Extract<TopicAnswer, { ageGate: true }>;

/** A question that comes before its age, or after it. */
export const isGate = (insight: TopicAnswer | null): insight is Gate =>
  insight !== null && 'ageGate' in insight;

/** Speaks to a minor who may be pregnant. */
export const isTeenGuard = (insight: TopicAnswer | null): insight is Gate & { teenGuard: true } =>
  isGate(insight) && 'teenGuard' in insight;
