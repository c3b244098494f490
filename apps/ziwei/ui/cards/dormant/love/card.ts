/*
 * Draws the years between ages 16 and 58 that move a life's love. The summary counts loveTimeline
 * over the same ages as the panel, so both must share AGES.
 */
import { loveTimeline } from '../../../../years/private/love/timeline.ts';
import { buildLove } from '../../../../years/private/panels/love-panel.ts';
import type { DormantCard } from '../card.ts';
import { drawn } from '../drawn.ts';

/** The years of a life that move its love. */

const AGES = { from: 16, to: 58 };

export const loveCard: DormantCard = {
  title: '感情线',
  body: 'loveBody',
  on: ['full'],
  content: ({ chart, fxr }) => drawn((host) => buildLove(host, chart, fxr, AGES), '感情线推不出来'),
  sum: ({ chart, fxr }) => `${loveTimeline(chart, fxr, AGES).length} 个年份`,
};
