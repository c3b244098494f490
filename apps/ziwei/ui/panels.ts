import { address } from './address.ts';
import { drawForm } from './birth-form/index.ts';
import { chartButtons } from './chart-buttons.ts';
import { chartHost } from './chart-host.ts';
import { ZWFEEDBACK } from './feedback/bar.ts';
import { syncSaveBtn } from './records/library.ts';
import type { Panel } from './render.ts';
import { drawSolarTime } from './solar-time/panel.ts';

/** Drawn from the state alone, before the chart. The solar-time panel has its place inside the form. */
export const INPUTS: readonly (() => void)[] = [drawForm, drawSolarTime];

/** What shows the chart, in drawing order. A new panel also takes `hidden` off its card (reading-cards.ts). */
export const PANELS: readonly Panel[] = [
  chartHost,
  chartButtons,
  address,
  { on: ['full'], draw: syncSaveBtn },
  { on: ['full', 'year', 'layer'], draw: ZWFEEDBACK.install },
];
