import type { ClockTime } from '../../shared/format.ts';
import type { Branch, Chart } from '../core/types.ts';

/** What the tool and its chart face say to each other; every value is plain data. */

export interface LayerChoice {
  dxBranch: Branch | null;
  lnYear: number | null;
  lyMonth: number | null;
  lrDay: number | null;
  lsHour: Branch | null;
}

/** From the tool: the chart and what is chosen on it. A layer or palace that is left out isn't chosen. */
export interface ChartMessage extends Partial<LayerChoice> {
  type: 'ov-chart';
  chart: Chart;
  gender?: '男' | '女' | 'f' | 'female';
  hourZhi?: Branch;
  /** What the clock showed at birth, when it is known to the minute. */
  clock?: ClockTime | null;
  selected?: Branch | null;
  picked?: boolean;
  dxStart?: number | null;
  /** False for a year that nobody chose: the tool always has one in mind. */
  lnExplicit?: boolean;
}

/** From the tool: the width that the face may use, in page pixels. */
export interface WidthMessage {
  type: 'ov-vw';
  vw: number;
}

/** From the face: the layer that the user picked on it. */
export interface LayerMessage extends LayerChoice {
  type: 'ov-yun';
}

/** From the face: the palace that the user tapped, or null when the tap cleared the selection. */
export interface PickMessage {
  type: 'ov-pick';
  branch: Branch | null;
}

/** From the face: the height that it needs. */
export interface HeightMessage {
  type: 'ov-height';
  height: number;
  cw?: number;
  embedded?: 1;
}

export type ToFace = ChartMessage | WidthMessage;
export type ToHost = LayerMessage | PickMessage | HeightMessage;
