/*
 * Draws the settings dialog from state.settings and writes each choice straight back, without a
 * confirm step. A control first changes the state, then changed() stores it, applies it to the
 * page and draws both page and dialog again. `draw` is lit-html's render under another name,
 * because `render` here redraws the page.
 */
import { render as draw, html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { toast } from '../../../shared/toast.ts';
import { clearLibrary, exportLib } from '../records/library.ts';
import { openModal } from '../shared/dialog.ts';
import { doInstall, installTip, isPromptHeld, isStandalone } from '../shared/install.ts';
import { canWorkOffline } from '../shared/offline.ts';
import { render } from '../shared/render.ts';
import { state } from '../shared/state.ts';
import { buildText } from './build-text.ts';
import { type ListRow, RULES, SCALE, SWITCHES, type SwitchRow } from './rows.ts';
import { applySettings, restoreDefaults, saveSettings } from './stored.ts';
import './settings.css';

/** The dialog "设置": every change holds at once and is kept at once. */

function changed(): void {
  // The new value must be in state.settings before this runs, as the steps below read it from
  // there.
  saveSettings();
  applySettings();
  render();
  // The look of a switch comes from the state, so without this redraw it would stay as it was
  // before the click.
  drawSettings();
}

/**
 * The control sits inside the label, so a click on the text reaches it too. Rows that only inform
 * leave it out.
 */
const row = (label: unknown, note: string, control: unknown = nothing) => html`
  <label class="set-row"><span><b>${label}</b><span class="tip">${note}</span></span>${control}</label>`;

function list({ key, label, note, options }: ListRow) {
  // Takes the value by position, since the DOM would give back text. The second font size yields
  // the number 1.1; a stored '1.1' would fail the check in settingsFrom and fall back to the
  // default.
  const pick = (event: Event) => {
    const [value] = options[(event.target as HTMLSelectElement).selectedIndex] ?? [];
    // `key` and `value` are unions whose link TypeScript can't follow here, so a direct assignment
    // wouldn't compile.
    Object.assign(state.settings, { [key]: value });
    changed();
  };
  // The browser changes `selected` by itself when the user picks. live() compares with the
  // option's real state, not with the value drawn last.
  return row(
    label,
    note,
    html`
      <select aria-label=${label} @change=${pick}>
        ${options.map(
          ([value, text]) => html`<option .selected=${live(value === state.settings[key])}>${text}</option>`,
        )}
      </select>`,
  );
}

function toggle({ key, label, note }: SwitchRow) {
  const flip = () => {
    state.settings[key] = !state.settings[key];
    changed();
  };
  // Without a leading "?" the attribute is written as the text "true" or "false", which a switch
  // needs in both states.
  const control = html`
    <button type="button" class="switch" role="switch" aria-label=${label}
      aria-checked=${state.settings[key]} @click=${flip}></button>`;
  return row(label, note, control);
}

/**
 * Doesn't go through changed(), because restoreDefaults already saves and applies. Only settings
 * are reset; the kept charts stay.
 */
function restore(): void {
  restoreDefaults();
  render();
  drawSettings();
  toast('已恢复默认');
}

const data = () => html`
  ${row('命例库', '所有数据只存在本机浏览器，不上传')}
  <div class="set-actions">
    <button type="button" class="btn" @click=${exportLib}>导出全部</button>
    <button type="button" class="btn" @click=${clearLibrary}>清空命例库</button>
    <button type="button" class="btn" @click=${restore}>恢复默认设置</button>
  </div>`;

/**
 * Read anew on each draw, so the wording follows the install state as of the last draw.
 */
function install() {
  if (isStandalone()) return row('已作为独立应用运行', installTip());
  const text = isPromptHeld() ? '安装' : '查看步骤';
  const control = html`
    <button type="button" class="btn small" @click=${() => doInstall(openSettings)}>${text}</button>`;
  return row('装到桌面 / 主屏幕', installTip(), control);
}

const group = (title: string, rows: unknown) =>
  html`<section class="set-group"><h3>${title}</h3>${rows}</section>`;

const template = () => html`
  ${group('排盘口径', RULES.map(list))}
  ${group('显示', [list(SCALE), ...SWITCHES.map(toggle)])}
  ${group('数据', data())}
  ${canWorkOffline() ? group('离线', row('已启用离线缓存', '断网后仍可打开，数据全部本地计算')) : nothing}
  ${group('安装', install())}
  ${group('版本', row('构建时间', buildText()))}`;

/**
 * Drawing into the same element updates it in place, so a control keeps its focus after a change.
 * Without the element nothing happens.
 */
function drawSettings(): void {
  const body = document.getElementById('setBody');
  if (body) draw(template(), body);
}

/**
 * Draws before opening, since settings may have changed outside the dialog.
 */
export function openSettings(): void {
  drawSettings();
  openModal('modalSetting');
}
