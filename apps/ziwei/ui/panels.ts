import { address } from './address.ts';
import { drawForm } from './birth-form/index.ts';
import { askCard } from './cards/ask/card.ts';
import { checkCard } from './cards/check/card.ts';
import { bigEventCard } from './cards/events/card.ts';
import { fortuneCard } from './cards/fortune/card.ts';
import { lifeCard } from './cards/life/card.ts';
import { chartButtons } from './chart-buttons.ts';
import { chartHost } from './chart-host.ts';
import { currentLayerCard } from './panels/current/card.ts';
import { flightCard } from './panels/flights/card.ts';
import { formulaCard } from './panels/formula/card.ts';
import { locateBar } from './panels/formula/locate.ts';
import { layerButton } from './panels/layers/pop.ts';
import { legends } from './panels/lines/panel.ts';
import { palaceCard } from './panels/palace/card.ts';
import { timePanel } from './panels/time/panel.ts';
import { cardPanel, type ReadingCard } from './reading-cards.ts';
import { syncSaveBtn } from './records/library.ts';
import type { Panel } from './render.ts';
import { drawSolarTime } from './solar-time/panel.ts';
import { state } from './state.ts';

/** Drawn from the state alone, before the chart. The solar-time panel has its place inside the form. */
export const INPUTS: readonly (() => void)[] = [drawForm, drawSolarTime];

/** The cards beside the chart, from top to bottom. To add one, write it in a folder of its own and name it here. */
export const READINGS: readonly ReadingCard[] = [
  askCard,
  fortuneCard,
  checkCard,
  lifeCard,
  bigEventCard,
  currentLayerCard,
  palaceCard,
];

/** Below them, in teaching mode. */
export const TEACHING: readonly ReadingCard[] = [flightCard, formulaCard];

/** What shows the chart, in drawing order. */
export const PANELS: readonly Panel[] = [
  chartHost,
  chartButtons,
  layerButton,
  timePanel,
  legends,
  locateBar,
  address,
  { on: ['full'], draw: syncSaveBtn },
  ...READINGS.map((card) => cardPanel(card)),
  ...TEACHING.map((card) => cardPanel(card, () => state.settings.teach)),
];
