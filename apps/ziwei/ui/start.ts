/*
 * Starts the page: it loads stored settings, registers the panels, wires up the controls and draws
 * the first chart. Only after that drawing succeeds does it load the readings on demand and
 * schedule the update check. An error in the first drawing is logged and shown as a toast, and the
 * remaining start-up steps still run.
 */
import { toast } from '../../shared/toast.ts';
import { lookup } from '../core/registry.ts';
import { isNewVisit, readHash } from './address.ts';
import { setNow } from './birth-form/entry.ts';
import { initForm } from './birth-form/index.ts';
import { initChartButtons } from './chart-buttons.ts';
import { initLvPop } from './panels/layers/pop.ts';
import { INPUTS, PANELS } from './panels.ts';
import { markBackupDue, recordHist } from './records/library.ts';
import { openSettings } from './settings/dialog.ts';
import { loadSettings } from './settings/stored.ts';
import { listenToFace } from './shared/chart-host.ts';
import { initDialogs } from './shared/dialog.ts';
import { initFolds, loadFolds } from './shared/fold.ts';
import { startHomeScreenTips } from './shared/home-screen.ts';
import { initInstall } from './shared/install.ts';
import { later } from './shared/later.ts';
import { setLnYear } from './shared/layer-choice.ts';
import { startOffline } from './shared/offline.ts';
import { addPanels, render, usePage } from './shared/render.ts';
import { state } from './shared/state.ts';
import { drawSolarTime } from './solar-time/panel.ts';
import { loadTst } from './solar-time/stored.ts';
import { initToolbar } from './toolbar.ts';
import { checkUpdate } from './update/notice.ts';

/** After the first chart, so that the two don't share the network. */
const UPDATE_CHECK_MS = 1500;

/** Only the single-file build says when it was made. */
function showBuild(): void {
  const tag = document.getElementById('buildTag');
  const build = lookup('__ZW_BUILD__');
  if (!build) tag?.remove();
  else if (tag) {
    tag.textContent = `构建 ${build}`;
    tag.title = '本文件的打包时间；设置 → 版本 里有公式与命例条数';
  }
}

/** Readings take over the texts as they then stand, so this comes before the first of them. */
function layCourseWording(): void {
  try {
    // The module may be absent, hence the optional call. A failure is caught here so that the
    // readings still start, on the default data.
    lookup('ZWJC')?.setEnabled(true);
  } catch (error) {
    console.warn('[教材对齐] 载入失败，沿用默认数据', error);
  }
}

/** The chart doesn't wait for what is read from it. */
async function loadReadings(): Promise<void> {
  // Without the column nothing is imported, and the solar-time job at the end isn't queued either.
  const column = document.getElementById('readings');
  if (!column) return;
  try {
    const { initReadings, READING_PANELS } = await import('./readings.ts');
    layCourseWording();
    initReadings(column);
    addPanels(READING_PANELS);
  } catch (error) {
    // A failed import or setup is handled here, because `start` discards the promise. The root
    // element gets a class to mark the loss, and the solar-time drawing is still queued.
    console.warn(error);
    document.documentElement.classList.add('script-lost');
  }
  later('solarTime', { isSeen: () => true, work: drawSolarTime });
}

/** Shows the form's chart and follows the year that was set with it. */
function showChart(remember: boolean): void {
  // Read before the first render: the flag is true exactly when no year has been set.
  state.flyPinned = state.lnYear === null;
  // The first render has to come before the year is applied, since `setLnYear` needs
  // `state.chart`. A second render then shows the chosen year. Nothing goes into the history if
  // the first one fails.
  const shown = render();
  if (shown && state.chart && state.lnYear !== null) {
    setLnYear(state, state.chart, state.lnYear, true);
    render();
  }
  if (shown && remember) recordHist();
}

export function start(): void {
  listenToFace();
  loadSettings();
  loadTst();
  setNow(state, new Date());
  usePage({ inputs: INPUTS, panels: PANELS });
  initDialogs();
  loadFolds();
  initFolds(document);
  initForm();
  initToolbar();
  initChartButtons();
  initLvPop();
  initInstall(openSettings);
  showBuild();
  try {
    // `isNewVisit` is asked only when `readHash` gives a truthy answer, so a chart is remembered
    // only if both hold.
    showChart(readHash() && isNewVisit());
    void loadReadings();
    setTimeout(checkUpdate, UPDATE_CHECK_MS);
  } catch (error) {
    console.error(error);
    toast((error instanceof Error && error.message) || '初始化失败');
  }
  // Outside the `try`, so these last steps run even when no chart could be drawn.
  markBackupDue();
  startOffline();
  startHomeScreenTips();
}
