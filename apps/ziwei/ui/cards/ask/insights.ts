/** Whom or what a reading speaks of. */

import type { TopicAnswer } from '../../../topics/infer.ts';

type Gate = Extract<TopicAnswer, { ageGate: true }>;
type OfOthers = Extract<TopicAnswer, { kind: 'kinTopic' | 'familyTrade' }>;

/** A question that comes before its age, or after it. */
export const isGate = (insight: TopicAnswer | null): insight is Gate =>
  insight !== null && 'ageGate' in insight;

export const isOfOthers = (insight: TopicAnswer | null): insight is OfOthers =>
  insight?.kind === 'kinTopic' || insight?.kind === 'familyTrade';

const FAMILY: readonly string[] = ['父', '母', '兄'];

/** How the asker gets on with the family that they were born into. */
export const isOfParents = (insight: TopicAnswer | null): boolean =>
  insight?.kind === 'kin' && insight.asked.every((key) => FAMILY.includes(key));
