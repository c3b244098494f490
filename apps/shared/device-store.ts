/** The device's key-value storage, which may be full, switched off or hold text that nobody can read. */
export type DeviceStore = Pick<Storage, 'getItem' | 'setItem'>;

/** Storage that a browser has switched off throws as soon as it is named, so it is named at each use. */
export const deviceStore: DeviceStore = {
  getItem: (key) => localStorage.getItem(key),
  setItem: (key, value) => localStorage.setItem(key, value),
};

export function readText(store: DeviceStore, key: string): string | null {
  try {
    return store.getItem(key);
  } catch {
    return null;
  }
}

/** Says whether the text was stored. */
export function writeText(store: DeviceStore, key: string, text: string): boolean {
  try {
    store.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

/** Undefined for text that is no JSON. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Undefined when nothing is stored or the text is no JSON. The value is outside data: check it before use. */
export function readJson(store: DeviceStore, key: string): unknown {
  const text = readText(store, key);
  return text === null ? undefined : parseJson(text);
}

export const writeJson = (store: DeviceStore, key: string, value: unknown): boolean =>
  writeText(store, key, JSON.stringify(value));

/** For a first look at such a value: an object with named fields, so no list. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
