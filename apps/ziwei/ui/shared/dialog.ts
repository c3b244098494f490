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
  const first =
    modal.querySelector<HTMLElement>('[data-focus]') ?? modal.querySelector<HTMLElement>('.modal-box');
  first?.focus();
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

/** A close button and a click beside the box close their dialog, the Escape key all of them. */
export function initDialogs(): void {
  document.addEventListener('keydown', (event) => {
    // While a word is being composed, Escape belongs to the input method.
    if (event.key !== 'Escape' || event.isComposing) return;
    for (const modal of [...openers.keys()].reverse()) closeModal(modal.id);
  });
  for (const modal of document.querySelectorAll('.modal')) {
    modal.addEventListener('click', (event) => {
      const at = event.target as Element;
      if (at === modal || at.closest('[data-close]')) closeModal(modal.id);
    });
  }
}
