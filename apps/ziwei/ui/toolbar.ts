import { shareLink } from './address.ts';
import { openModal } from './dialog.ts';
import { renderGlossary } from './glossary/glossary.ts';
import { drawRecords } from './records/library.ts';
import { openSettings } from './settings/dialog.ts';

const search = (): HTMLInputElement | null => document.querySelector('#glSearch');

function openGlossary(): void {
  const field = search();
  if (field) field.value = '';
  renderGlossary('');
  openModal('modalGl');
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
  search()?.addEventListener('input', () => renderGlossary(search()?.value ?? ''));
}
