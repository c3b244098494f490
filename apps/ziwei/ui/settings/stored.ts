import {
  deviceStore,
  isRecord,
  readJson,
  readText,
  writeJson,
  writeText,
} from '../../../shared/device-store.ts';
import { DEFAULT_SETTINGS, type Settings, state } from '../shared/state.ts';
import { RULES, SCALE, SWITCHES } from './rows.ts';

/** The user's choices of chart rules and display, kept on the device. */

const KEY = 'zw.settings.v1';
const TEACH_KEY = 'zw.teach.migrated.v3';

/** What each setting may be: what the dialog offers, and the look that a button of the chart switches. */
const CHOICES = new Map<keyof Settings, readonly unknown[]>([
  ['starMode', ['full', 'brief']],
  ...[...RULES, SCALE].map(({ key, options }) => [key, options.map(([value]) => value)] as const),
  ...SWITCHES.map(({ key }) => [key, [true, false]] as const),
]);

/** Settings of another version survive; a value that this one doesn't know gives way to the default. */
export function settingsFrom(stored: unknown): Settings {
  const settings: Record<string, unknown> = { ...DEFAULT_SETTINGS, ...(isRecord(stored) && stored) };
  for (const [key, choices] of CHOICES) {
    if (!choices.includes(settings[key])) settings[key] = DEFAULT_SETTINGS[key];
  }
  return settings as unknown as Settings;
}

export const saveSettings = (): boolean => writeJson(deviceStore, KEY, state.settings);

/** Brings the page in line with its settings: its size and whether it shows its reasoning. */
export function applySettings(): void {
  const root = document.documentElement;
  const { uiScale } = state.settings;
  root.style.zoom = String(uiScale);
  // Heights of the window come zoomed.
  root.style.setProperty('--vh', `${1 / uiScale}vh`);
  // Up to 110% a phone shows the whole board; beyond, its names grow with the setting.
  root.style.setProperty('--board', String(uiScale > 1.1 ? uiScale : 1));
  root.classList.toggle('result-mode', !state.settings.teach);
}

export function loadSettings(): void {
  Object.assign(state.settings, settingsFrom(readJson(deviceStore, KEY)));
  // Teaching mode once was the default; every device leaves it a single time.
  if (readText(deviceStore, TEACH_KEY) === null) {
    state.settings.teach = false;
    writeText(deviceStore, TEACH_KEY, '1');
    saveSettings();
  }
  applySettings();
}

export function restoreDefaults(): void {
  Object.assign(state.settings, DEFAULT_SETTINGS);
  saveSettings();
  applySettings();
}
