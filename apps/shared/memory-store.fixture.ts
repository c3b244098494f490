import type { DeviceStore } from './device-store.ts';

/** Storage in memory; `full` makes it refuse every write. */
export function memoryStore(values: Record<string, string> = {}) {
  const store = {
    values,
    full: false,
    getItem: (key: string) => values[key] ?? null,
    setItem(key: string, value: string) {
      if (store.full) throw new Error('full');
      values[key] = value;
    },
  };
  return store satisfies DeviceStore;
}
