/*
 * Turns the prepared rows and the backup notice into the markup of the library dialog. Nothing
 * here keeps state or touches storage: libraryTemplate draws what LibraryView holds, and clicks go
 * out through LibraryActions with the stored record of the row, not its displayed text. Both lists
 * share one line of birth and chart data, and both import buttons lead to a single hidden file
 * input.
 */
import { html, nothing } from 'lit-html';
import type { BackupView } from './backup.ts';
import type { HistoryEntry, SavedRecord } from './record.ts';
import type { HistoryRow, Row } from './rows.ts';

/** The dialog "命例库": the charts cast last, the charts that the user keeps, and their backup. */

export interface LibraryView {
  /**
   * Null leaves the bar's element in place but empty.
   */
  backup: BackupView | null;
  history: HistoryRow[];
  /**
   * `shown` is the first part of the list and `count` the whole of it. With 50 shown of 120 the
   * heading says "120 条" and the button for more appears; with 50 of 50 it is gone.
   */
  library: { shown: Row[]; count: number };
}

/**
 * Some of these go to lit-html as bare functions, and backupBar takes exportFile out of the
 * object, so an implementation can't rely on `this` and may receive the click event as an
 * argument.
 */
export interface LibraryActions {
  load(record: SavedRecord): void;
  keep(entry: HistoryEntry): void;
  forget(entry: HistoryEntry): void;
  remove(record: SavedRecord): void;
  clearHistory(): void;
  exportFile(): void;
  /**
   * Gets the input itself, which holds the chosen files until its value is reset; the template
   * doesn't reset it.
   */
  importFile(picker: HTMLInputElement): void;
  openCases(): void;
  showMore(): void;
}

/**
 * Opens the file chooser by clicking the hidden input, so the id must match the one in
 * libraryTemplate. The choice then arrives through the input's change event, not here.
 */
const pickFile = (): void => document.getElementById('fileImport')?.click();

/**
 * Uses constants that are declared further down. That works because they are read when the
 * template is called, after the module has loaded; a call during loading would throw.
 */
export const libraryTemplate = ({ backup, history, library }: LibraryView, actions: LibraryActions) => html`
  <div class="lib-tools">
    <button id="btnCase" type="button" class="btn small" @click=${actions.openCases}>课堂命例</button>
    <button id="btnExport" type="button" class="btn small" @click=${actions.exportFile}>导出 JSON</button>
    <button id="btnImport" type="button" class="btn small" @click=${pickFile}>导入 JSON</button>
    <input id="fileImport" type="file" accept=".json" hidden
      @change=${(event: Event) => actions.importFile(event.target as HTMLInputElement)}>
    <span class="tip">数据只在本机</span>
  </div>
  <div id="libBakBar" class="lib-backup ${backup?.tone ?? ''}">${backup && backupBar(backup, actions)}</div>

  <section aria-labelledby="hdHist">
    <header class="lib-hd">
      <h3 id="hdHist">最近起盘</h3>
      <span id="histCount">${count(history.length)}</span>
      <small>自动记录 · 最多 60 条</small>
      <button id="btnHistClear" type="button" class="btn small" @click=${actions.clearHistory}>清空</button>
    </header>
    <ul id="histList" class="lib-list">
      ${history.length ? history.map((row) => historyItem(row, actions)) : noHistory}
    </ul>
  </section>

  <section aria-labelledby="hdKept">
    <header class="lib-hd">
      <h3 id="hdKept">我存的命例</h3>
      <span id="libCount">${count(library.count)}</span>
      <small>点「存入命例」收藏，不会被覆盖</small>
    </header>
    <ul id="libList" class="lib-list">
      ${library.count ? library.shown.map((row) => libraryItem(row, actions)) : noLibrary}
    </ul>
    ${library.count > library.shown.length ? html`<button type="button" class="btn" @click=${actions.showMore}>再看更早的</button>` : nothing}
  </section>`;

/**
 * Empty for 0, so that an empty list shows its hint without a "0 条" beside the heading.
 */
const count = (rows: number): string => (rows ? `${rows} 条` : '');

const noHistory = html`
  <li class="lib-none">还没有记录。<br>填好出生信息点「起盘」，这里会自动留一条，点一下就回到那张盘。</li>`;

const noLibrary = html`
  <li class="lib-none">还没有收藏。<br>起盘后点「存入命例」，这条会一直留着，不会被历史记录挤掉。</li>`;

/**
 * The text comes in three parts so that the number can stand in bold: '已备份 ', 2 and ' 条…' make one
 * sentence. An action other than import or export draws no button.
 */
function backupBar({ text: [before, number, after], action }: BackupView, { exportFile }: LibraryActions) {
  return html`
    <p>${before}<b>${number}</b>${after}</p>
    ${action === 'import' ? html`<button type="button" class="btn small" @click=${pickFile}>导入备份</button>` : nothing}
    ${action === 'export' ? html`<button type="button" class="btn small" @click=${exportFile}>导出备份</button>` : nothing}`;
}

/**
 * An empty `corrected` draws no span. With a correction the line reads "1990-05-15 巳时→辰时 08:12 · 女
 * · 戊寅 · 土五局".
 */
const info = ({ born, corrected, chart }: Row) => html`
  <p class="lib-info">${born}${corrected && html`<span>${corrected}</span>`} · ${chart}</p>`;

/**
 * lit-html reuses these nodes by position, so after a deletion an `li` shows the next entry; state
 * kept on the node itself would end up with the wrong chart. `nothing` removes the title attribute
 * altogether when the entry isn't kept yet.
 */
const historyItem = (row: HistoryRow, actions: LibraryActions) => html`
  <li class=${row.current ? 'cur' : ''}>
    <p class="lib-name">
      <b>${row.name}</b>
      ${row.hits && html`<span class="chip">${row.hits}</span>`}
      ${row.seen && html`<span class="chip">${row.seen}</span>`}
    </p>
    ${info(row)}
    <div class="lib-acts">
      <button type="button" class="btn small" ?disabled=${row.kept} title=${row.kept ? '已在「我存的命例」里' : nothing}
        @click=${() => actions.keep(row.record)}>${row.kept ? '已存' : '存'}</button>
      <button type="button" class="btn small" @click=${() => actions.load(row.record)}>载入</button>
      <button type="button" class="btn small" @click=${() => actions.forget(row.record)}>删除</button>
    </div>
  </li>`;

/**
 * The delete button has the same label as in the history but calls `remove`, not `forget`.
 */
const libraryItem = (row: Row, actions: LibraryActions) => html`
  <li>
    <p class="lib-name"><b>${row.name}</b></p>
    ${info(row)}
    <div class="lib-acts">
      <button type="button" class="btn small" @click=${() => actions.load(row.record)}>载入</button>
      <button type="button" class="btn small" @click=${() => actions.remove(row.record)}>删除</button>
    </div>
  </li>`;
