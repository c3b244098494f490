import { decadeAt } from '../../core/layers.ts';
import { publish } from '../../fxvoice/publish.ts';
import { ZWLIU } from '../liunian/index.ts';
import { plainDayun } from './decade.ts';
import { layersOf } from './layers.ts';
import { flyList, touch, zwSignal } from './signal.ts';
import { COPY } from './texts.ts';
import { bzTone } from './tone.ts';
import { TOPICS } from './topics.ts';
import { verdict, verdictFused } from './verdict.ts';
import { plainAll } from './year.ts';

export type { PlainDecadeCard, PlainDecadeVerdict } from './decade.ts';
export type { TopicKey } from './topics.ts';
export type { PlainCard, PlainVerdict } from './year.ts';

/**
 * A year or a decade in everyday words, topic by topic: the transformations say whether something happens, the
 * four pillars how well the person can take it.
 */
export const ZWPLAIN = publish(
  'ZWPLAIN',
  {
    plainAll,
    plainDayun: (_chart: unknown, ...asked: Parameters<typeof plainDayun>) => plainDayun(...asked),
    layersOf,
    zwSignal,
    bzTone,
    verdict,
    verdictFused,
    flyList,
    palaceAtAge: decadeAt,
    _relation: touch,
    TOPICS,
    COPY,
    LIU: ZWLIU,
  },
  ['verdict', 'verdictFused', 'plainAll', 'plainDayun', 'layersOf', 'flyList'],
);
