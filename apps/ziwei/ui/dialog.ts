/**
 * The page's dialogs: elements of class "modal", shown by the class "on". While one is open everything beneath
 * it is inert, so that the keyboard stays inside; on closing, the focus returns to where it came from.
 */

const openers = new Map<HTMLElement, Element | null>();

const page = (): HTMLElement | null => document.getElementById('page');

/** Only the dialog opened last can be used. */
function settleInert(): void {
  const open = [...openers.keys()];
  const top = open.at(-1);
  page()?.toggleAttribute('inert', top !== undefined);
  for (const modal of open) modal.toggleAttribute('inert', modal !== top);
}

export function openModal(id: string): void {
  const modal = document.getElementById(id);
  if (!modal || openers.has(modal)) return;
  openers.set(modal, document.activeElement);
  modal.classList.add('on');
  settleInert();
  modal.querySelector<HTMLElement>('[data-focus], .modal-box')?.focus();
}

export function closeModal(id: string): void {
  const modal = document.getElementById(id);
  const opener = modal && openers.get(modal);
  if (!modal || opener === undefined) return;
  openers.delete(modal);
  modal.classList.remove('on');
  settleInert();
  if (opener instanceof HTMLElement) opener.focus();
}

/** Says whether there was a dialog to close. */
export function closeModals(): boolean {
  const open = [...openers.keys()].reverse();
  for (const modal of open) closeModal(modal.id);
  return open.length > 0;
}

/** A close button and a click beside the box close their dialog. */
export function initDialogs(): void {
  for (const modal of document.querySelectorAll('.modal')) {
    modal.addEventListener('click', (event) => {
      const at = event.target as Element;
      if (at === modal || at.closest('[data-close]')) closeModal(modal.id);
    });
  }
}
