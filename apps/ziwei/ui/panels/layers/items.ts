import { ZW } from '../../../chart/engine/index.ts';
import { ZHI } from '../../../core/ganzhi.ts';
import type { LayerKey } from '../../../core/types.ts';
import { LV_NAME } from '../../shared/layer-names.ts';
import { jieLabelOf } from '../../shared/month-names.ts';
import type { UiState, XianContext } from '../../shared/state.ts';

/** The six layers to go to, from the natal chart to the hour. */

export const LAYERS = Object.keys(LV_NAME) as readonly LayerKey[];

/** The layer that the page speaks of; a decade or year that nobody chose leaves it at the natal one. */
export function activeLayer({
  lnSrc,
  dxBranch,
  lnYear,
}: Pick<UiState, 'lnSrc' | 'dxBranch' | 'lnYear'>): LayerKey {
  const chosen = lnSrc === 'ln' ? dxBranch !== null || lnYear !== null : lnSrc !== 'dx' || dxBranch !== null;
  return chosen ? lnSrc : 'ben';
}

export interface LayerItem {
  key: LayerKey;
  name: string;
  /** What is chosen there, or what going there would choose. */
  note: string;
  on: boolean;
}

export function layerItems({ dx, ln, ly, lr, ls }: XianContext, active: LayerKey): LayerItem[] {
  const notes: Record<LayerKey, string> = {
    ben: '生年四化',
    dx: dx ? `${dx.range.join('–')} 岁 · ${dx.ganzhi}` : '未选 · 自动取当前限',
    ln: `${ln.year} ${ln.ganzhi}`,
    ly: ly
      ? `${jieLabelOf(ly.month)} · ${ly.ganzhi}`
      : `未选 · 按${ZW.monthMode() === 'lunar' ? '农历月' : '节气月'}`,
    lr: lr ? `${lr.day} 日 · ${ZHI[lr.branch]}宫` : '未选 · 补 1 日',
    ls: ls ? `${ZW.SHICHEN[ls.hourZhi].label} · ${ZHI[ls.branch]}宫` : '未选 · 补出生时辰',
  };
  return LAYERS.map((key) => ({ key, name: LV_NAME[key], note: notes[key], on: key === active }));
}

export interface Box {
  right: number;
  bottom: number;
}

const WIDTH = 168;
const EDGE = 8;
const GAP = 6;

/** Right-aligned under its button, inside the window and below the top bar. */
export function placePop(
  button: Box,
  height: number,
  room: { width: number; height: number; top: number },
): { left: number; top: number } {
  const left = Math.max(EDGE, Math.min(button.right - WIDTH, room.width - WIDTH - EDGE));
  const lowest = room.height - height - EDGE;
  return { left, top: Math.max(room.top, Math.min(Math.max(button.bottom + GAP, room.top), lowest)) };
}
