/** What fails leaves only itself out. */
export function orNone<T>(work: () => T): T | null {
  try {
    return work();
  } catch {
    return null;
  }
}
