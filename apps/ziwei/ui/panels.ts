import { address } from './address.ts';
import { drawForm } from './birth-form/index.ts';
import { chartButtons } from './chart-buttons.ts';
import { layerButton } from './panels/layers/pop.ts';
import { timePanel } from './panels/time/panel.ts';
import { syncSaveBtn } from './records/library.ts';
import { chartHost } from './shared/chart-host.ts';
import type { Panel } from './shared/render.ts';
import { followSolarTime } from './solar-time/panel.ts';

/** Drawn from the state alone, before the chart. The solar-time panel has its place inside the form. */
export const INPUTS: readonly (() => void)[] = [drawForm, followSolarTime];

/** What shows the chart and moves it through time, in drawing order. What reads it follows in readings.ts. */
export const PANELS: readonly Panel[] = [
  chartHost,
  chartButtons,
  layerButton,
  timePanel,
  address,
  { on: ['full'], draw: syncSaveBtn },
];
