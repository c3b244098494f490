/*
 * Wires the top bar's buttons to the library, glossary, sharing and settings. The glossary's code
 * is imported on demand: its dialog opens at once and is filled when the module arrives.
 */
import { toast } from '../../shared/toast.ts';
import { shareLink } from './address.ts';
import { drawRecords } from './records/library.ts';
import { openSettings } from './settings/dialog.ts';
import { openModal } from './shared/dialog.ts';

const search = (): HTMLInputElement | null => document.querySelector('#glSearch');

/** What is typed while the terms still load is searched once they are there. */
async function fillGlossary(): Promise<void> {
  try {
    const { renderGlossary } = await import('./glossary/glossary.ts');
    renderGlossary(search()?.value ?? '');
  } catch (error) {
    console.warn(error);
    toast('术语模块未载入，请刷新页面。');
  }
}

function openGlossary(): void {
  const field = search();
  // Cleared before `fillGlossary` reads it, so each opening starts without an old search.
  if (field) field.value = '';
  openModal('modalGl');
  void fillGlossary();
}

function openLibrary(): void {
  drawRecords();
  openModal('modalLib');
}

/** The buttons of the top bar. */
export function initToolbar(): void {
  const tools = {
    btnLib: openLibrary,
    btnGlossary: openGlossary,
    btnShare: shareLink,
    btnSetting: openSettings,
  };
  for (const [id, use] of Object.entries(tools)) document.getElementById(id)?.addEventListener('click', use);
  // Every input event goes through the same import; once the module is loaded, this just renders
  // again.
  search()?.addEventListener('input', () => void fillGlossary());
}
