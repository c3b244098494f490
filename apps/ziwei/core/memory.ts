/**
 * Remembers for each chart what is costly to work out, and forgets it with the chart. The page keeps one chart
 * as long as birth and settings stay the same. What is remembered is shared: read it, don't write to it.
 */
export function perChart<C extends object, T, K = undefined>(
  work: (chart: C, key: K) => T,
): undefined extends K ? (chart: C, key?: K) => T : (chart: C, key: K) => T {
  const known = new WeakMap<C, Map<K, T>>();
  return ((chart: C, key: K): T => {
    const results = known.get(chart) ?? new Map<K, T>();
    known.set(chart, results);
    const before = results.get(key);
    if (before !== undefined) return before;
    const result = work(chart, key);
    results.set(key, result);
    return result;
  }) as never;
}

/** Works when first asked, then gives the same answer. */
export function once<T>(work: () => T): () => T {
  let done: { result: T } | null = null;
  return () => {
    done ??= { result: work() };
    return done.result;
  };
}
