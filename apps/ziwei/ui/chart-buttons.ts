import { type Panel, render } from './render.ts';
import { saveSettings } from './settings/stored.ts';
import { state } from './state.ts';

/** The display switches in the chart card's header. */

const starMode = (): HTMLElement | null => document.getElementById('btnStarMode');

export const chartButtons: Panel = {
  on: ['full'],
  draw() {
    const button = starMode();
    if (button) button.textContent = `星曜：${state.settings.starMode === 'full' ? '完整' : '精简'}`;
  },
};

export function initChartButtons(): void {
  starMode()?.addEventListener('click', () => {
    state.settings.starMode = state.settings.starMode === 'full' ? 'brief' : 'full';
    saveSettings();
    render();
  });
}
