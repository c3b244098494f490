/*
 * Ties two header buttons to display settings: a click flips the setting, saves it and asks for a
 * redraw. The labels are written by the panel's `draw` from the settings, not by the click
 * handler.
 */
import { saveSettings } from './settings/stored.ts';
import { type Panel, render } from './shared/render.ts';
import { state } from './shared/state.ts';

/** The display switches in the chart card's header. */

const { settings } = state;

/**
 * Each key is the id of a button in the page; a button that isn't there is passed over.
 */
const switches = {
  btnStarMode: {
    text: () => `星曜：${settings.starMode === 'full' ? '完整' : '精简'}`,
    flip() {
      settings.starMode = settings.starMode === 'full' ? 'brief' : 'full';
    },
  },
  btnFly: {
    text: () => `飞星：${settings.showFly ? '开' : '关'}`,
    flip() {
      settings.showFly = !settings.showFly;
      // Switching on also pins the flights; switching off leaves the pin as it is.
      if (settings.showFly) state.flyPinned = true;
    },
  },
};

export const chartButtons: Panel = {
  on: ['full'],
  draw() {
    for (const [id, { text }] of Object.entries(switches)) {
      const button = document.getElementById(id);
      if (button) button.textContent = text();
    }
  },
};

export function initChartButtons(): void {
  for (const [id, { flip }] of Object.entries(switches)) {
    document.getElementById(id)?.addEventListener('click', () => {
      flip();
      saveSettings();
      render();
    });
  }
}
