// The modules that callers reach under their global names.
import '../answers/reading/index.ts';
import '../flights/feixing/index.ts';
import '../flights/zhuan/index.ts';
import '../pillars/bazi/index.ts';
import '../pillars/rec-reverse/index.ts';
import '../answers/lunming/index.ts';
import '../course/jiaocai/index.ts';
import '../fxvoice/index.ts';
import '../formula/index.ts';
import '../overviews/yunpu/index.ts';
import '../overviews/huaxiang/index.ts';
import '../answers/ask/index.ts';
import '../topics/infer.ts';
import '../pillars/bazi-fusion/index.ts';
import '../pillars/bazi-rules/index.ts';
import '../pillars/liunian/data/index.ts';
import '../pillars/liunian/index.ts';
import '../pillars/plain/index.ts';
import '../pillars/auxstars/index.ts';
import '../flights/palhua/index.ts';
import '../answers/detail/index.ts';
import '../answers/speak/index.ts';
import '../answers/xiang.ts';
import '../answers/qin.ts';
import '../answers/sanhe-xiang/index.ts';
import '../answers/crux/index.ts';
import '../answers/sanhe-base/index.ts';
import '../course/cases/index.ts';
import '../years/private/index.ts';
import '../years/plainsum/index.ts';
import '../years/wholelife/index.ts';
import '../years/zhida/index.ts';
import { askCard } from './cards/ask/card.ts';
import { checkCard } from './cards/check/card.ts';
import { currentLayerCard } from './cards/current/card.ts';
import { bigEventCard } from './cards/events/card.ts';
import { flightCard } from './cards/flights/card.ts';
import { formulaCard } from './cards/formula/card.ts';
import { fortuneCard } from './cards/fortune/card.ts';
import { lifeCard } from './cards/life/card.ts';
import { palaceCard } from './cards/palace/card.ts';
import { initLocateBar, locateBar } from './cards/shared/locate.ts';
import { gridHost } from './panels/grid/grid.ts';
import { legends } from './panels/lines/panel.ts';
import { cardPanel, layOutCards, type ReadingCard } from './shared/reading-cards.ts';
import type { Panel } from './shared/render.ts';
import { state } from './shared/state.ts';

/** What is read from the chart. It is most of the tool's code, so it loads once the chart is there. */

/** The cards beside the chart, from top to bottom. To add one, write it in a folder of its own and name it here. */
const READINGS: readonly ReadingCard[] = [
  checkCard,
  lifeCard,
  bigEventCard,
  askCard,
  fortuneCard,
  currentLayerCard,
  palaceCard,
];

/** Below them, in teaching mode. */
const TEACHING: readonly ReadingCard[] = [flightCard, formulaCard];

/** In drawing order. */
export const READING_PANELS: readonly Panel[] = [
  gridHost,
  legends,
  locateBar,
  ...READINGS.map((card) => cardPanel(card)),
  ...TEACHING.map((card) => cardPanel(card, () => state.settings.teach)),
];

export function initReadings(column: HTMLElement): void {
  layOutCards(column, READINGS, TEACHING);
  initLocateBar();
}
