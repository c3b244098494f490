/** What a chart says of its palaces in every year alike. */

import { perChart } from '../../core/memory.ts';
import { palaceOf, starsSeen } from '../../core/palaces.ts';
import { landings } from '../../core/sihua.ts';
import type { Chart, PalaceName, SihuaEntry } from '../../core/types.ts';
import { questionViews } from '../../flights/palhua/questions.ts';
import type { Topic, TopicView } from './types.ts';

/** The first main star. */
export const palaceStar = (chart: Chart, name: PalaceName): string => starsSeen(chart, name)[0] ?? '';

/** The last of a palace's stem's transformations that stays in the palace itself. */
export function selfHua(chart: Chart, name: PalaceName): SihuaEntry | null {
  const palace = palaceOf(chart, name);
  return landings(chart, palace, 'standard').findLast(({ home }) => home === palace) ?? null;
}

const partnership = perChart((chart: Chart): TopicView | null => {
  const view = questionViews(chart).find(({ q }) => q === '合伙能不能赚到钱');
  if (!view) return null;
  const { pal, label, mainStars: stars, hua } = view;
  return { pal, label, sayPal: '财帛', star: palaceStar(chart, pal) || (stars[0] ?? ''), hua };
});

/** A partnership is read by the money that it brings. */
export const viewOf = (chart: Chart, topic: Topic): TopicView | null =>
  topic === '合伙' ? partnership(chart) : null;
