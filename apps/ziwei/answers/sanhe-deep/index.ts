import { publish } from '../../fxvoice/publish.ts';
import { of, pair, star } from './block.ts';
import { PAIR } from './pairs.ts';
import { AUX_BODY, DEEP, HEALTH_RULE, SELF } from './stars.ts';

export type { CourseSection, CruxCourseBlock } from './block.ts';

/** The course's own words about the star of a year's crux. No page shows them yet. */
export const ZWDEEP = publish('ZWDEEP', { of, star, pair, DEEP, SELF, PAIR, AUX_BODY, HEALTH_RULE });
