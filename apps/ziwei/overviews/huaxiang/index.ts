import { publish } from '../../fxvoice/publish.ts';
import { collect, produce, taiji } from './image.ts';
import { monthHits } from './months.ts';
import { huaText, sayOf, sceneOf } from './say.ts';
import { SCENES } from './scenes.ts';
import { TOPICS } from './topics.ts';

export type { ImageOptions, ImageSign, TaijiRow, TaijiView, TopicImage, YearImage } from './image.ts';
export type { MonthHit } from './months.ts';
export type { ImageTopic } from './topics.ts';

/** The images of a decade or a year, topic by topic. */
export const ZHX = publish(
  'ZHX',
  { produce, taiji, monthHits, collect, sayOf, huaText, sceneOf, TOPICS, SCENES },
  ['produce', 'sayOf', 'huaText', 'sceneOf'],
);
