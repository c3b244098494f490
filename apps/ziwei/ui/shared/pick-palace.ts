import type { Branch } from '../../core/types.ts';
import { render } from './render.ts';
import { state } from './state.ts';

let pick: number | undefined;

/** Quick picks are drawn once, for the last palace; null selects the life palace again. */
export function pickPalace(branch: Branch | null, tellFace = true): void {
  state.selectedBranch = branch;
  state.flyPinned = true;
  state.flyPicked = true;
  clearTimeout(pick);
  pick = window.setTimeout(() => render('palace', tellFace), 90);
}
