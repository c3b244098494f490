import { render as draw } from 'lit-html';
import { deviceStore as store } from '../../../shared/device-store.ts';
import { toast } from '../../../shared/toast.ts';
import { openCases } from '../cases/browser.ts';
import { loadBirth } from '../shared/birth.ts';
import { closeModal } from '../shared/dialog.ts';
import { render } from '../shared/render.ts';
import { state } from '../shared/state.ts';
import { saveTst } from '../solar-time/stored.ts';
import { backupView, markBackedUp } from './backup.ts';
import { libraryFile, mergeFile } from './library-file.ts';
import { holds, kept, type Library, loadHist, loadLib, saveHist, saveLib, seen, without } from './lists.ts';
import {
  birthOf,
  type HistoryEntry,
  histKey,
  isListed,
  libraryId,
  recordOf,
  type SavedRecord,
  sameBirth,
  UNNAMED,
} from './record.ts';
import { historyRows, libraryRows } from './rows.ts';
import { sendFile } from './send-file.ts';
import { libraryTemplate } from './template.ts';
import './library.css';

/** What a user does with saved charts. Nothing that storage refused is reported as done. */

const NOT_STORED = '保存失败：本地存储不可用';

/** Says whether the library was stored; if not, the user has been told. */
function keepLibrary(library: Library): boolean {
  const stored = saveLib(store, library, new Date());
  if (!stored) toast(NOT_STORED);
  drawRecords();
  return stored;
}

/** The form's button "存入命例". */
export function saveCurrent(): void {
  // The chart on screen is the last one that could be cast; the form may hold another birth by now.
  if (!render() || !state.chart) return;
  const record = recordOf(state.chart, state.tst, new Date());
  const library = loadLib(store);
  if (library.some((entry) => isListed(entry) && sameBirth(entry, record))) toast('该命例已在库中');
  else if (keepLibrary([record, ...library])) toast('已存入命例库');
}

/** Puts the chart on screen at the head of the history, and says whether that is stored. */
export function recordHist(): boolean {
  if (!state.chart) return false;
  const now = new Date();
  const record = recordOf(state.chart, state.tst, now);
  state.histKey = histKey(record);
  return saveHist(store, seen(loadHist(store), record, now, Math.random));
}

/** Loads a saved chart into the form and casts it. */
function applyRecord(record: SavedRecord): void {
  const birth = birthOf(record);
  if (!birth) {
    toast('这条命例的出生资料有误，没有载入');
    return;
  }
  loadBirth(state, birth);
  saveTst();
  if (!render()) return;
  recordHist();
  closeModal('modalLib');
  toast('已载入');
}

const confirmed = ({ name }: SavedRecord): boolean => confirm(`删除「${name || UNNAMED}」？`);

function clearHistory(): void {
  if (!loadHist(store).length) toast('最近起盘是空的');
  else if (confirm('清空「最近起盘」全部记录？已收藏的命例不受影响。')) {
    toast(saveHist(store, []) ? '已清空最近起盘' : '没能清空：本地存储不可用');
    drawRecords();
  }
}

/** The settings dialog's "清空命例库". */
export function clearLibrary(): void {
  if (!loadLib(store).length) toast('命例库为空');
  else if (confirm('确定清空全部命例？此操作不可撤销。') && keepLibrary([])) toast('已清空');
}

export async function exportLib(): Promise<void> {
  const library = loadLib(store);
  if (!library.length) return toast('命例库为空');
  if (!(await sendFile(libraryFile(library, new Date()), '命例库备份'))) return;
  markBackedUp(store, library, new Date());
  drawRecords();
  toast('已导出备份');
}

/** Several times what any browser stores for a page: reading such a file would only hold the page up. */
const MOST_BYTES = 32 * 2 ** 20;

async function importLib(picker: HTMLInputElement): Promise<void> {
  const file = picker.files?.[0];
  // Choosing the same file again must be a change again.
  picker.value = '';
  if (file && file.size > MOST_BYTES) return toast(NOT_STORED);
  const text = await file?.text().catch(() => undefined);
  if (text === undefined) return;
  const merge = mergeFile(loadLib(store), text, new Date());
  if (!merge) return toast('导入失败：文件格式不正确');
  const skipped = merge.bad ? `，跳过 ${merge.bad} 条有误的记录` : '';
  if (keepLibrary(merge.library)) toast(`导入 ${merge.added} 条${skipped}`);
}

/** A library may hold thousands, and every row takes its time to draw. */
const ROWS = 300;
let rowsShown = ROWS;

const actions = {
  load: applyRecord,
  keep(entry: HistoryEntry) {
    if (keepLibrary([kept(entry, libraryId(new Date())), ...loadLib(store)])) toast('已存入命例库');
  },
  forget(entry: HistoryEntry) {
    if (!confirmed(entry)) return;
    saveHist(store, without(loadHist(store), entry.id));
    drawRecords();
  },
  remove(record: SavedRecord) {
    if (confirmed(record)) keepLibrary(without(loadLib(store), record.id));
  },
  clearHistory,
  exportFile: exportLib,
  importFile: importLib,
  openCases: () => openCases(applyRecord),
  showMore() {
    rowsShown += ROWS;
    drawRecords();
  },
};

/** The library dialog, the mark on its button and the form's save button, as storage has it now. */
export function drawRecords(): void {
  const library = loadLib(store);
  const backup = backupView(store, library);
  const history = historyRows(loadHist(store), library, state.histKey, new Date());
  const body = document.getElementById('libBody');
  if (body)
    draw(libraryTemplate({ backup, history, library: libraryRows(library, rowsShown) }, actions), body);
  markBackupDue(backup);
  syncSaveBtn();
}

/** The library's button tells when saved charts are due for a backup. */
export function markBackupDue(backup = backupView(store, loadLib(store))): void {
  document.getElementById('btnLib')?.classList.toggle('due', backup?.due ?? false);
}

/** The save button tells whether the chart on screen is in the library. */
export function syncSaveBtn(): void {
  const button = document.getElementById('btnSave') as HTMLButtonElement | null;
  if (!button || !state.chart) return;
  const saved = holds(loadLib(store), recordOf(state.chart, state.tst, new Date()));
  button.textContent = saved ? '已存入命例' : '存入命例';
  button.disabled = saved;
  button.title = saved ? '这条已在「我存的命例」里' : '';
}
