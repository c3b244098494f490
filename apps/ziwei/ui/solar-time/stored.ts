import { deviceStore, isRecord, readJson, writeJson } from '../../../shared/device-store.ts';
import { ZW } from '../../chart/engine/index.ts';
import { checkedSolarTime } from '../shared/birth.ts';
import { state } from '../shared/state.ts';

/** The last place stays on the device, for the next birth. */

const KEY = 'zw.tst.v1';

export const saveTst = (): boolean => writeJson(deviceStore, KEY, state.tst);

/** Takes over the stored place. The clock time belongs to the birth in the form. */
export function loadTst(): void {
  const stored = readJson(deviceStore, KEY);
  const input = isRecord(stored) ? checkedSolarTime({ ...state.tst, ...stored }) : null;
  Object.assign(state.tst, input, { hh: ZW.hourZhiMid(state.hourZhi), mm: 0, manual: false });
}
