import type { Chart } from './types.ts';

/** One of several wordings: always the same for a chart and a subject, and not the same for everybody. */
export function steadily<T>(
  { input: { lunarYear, lunarMonth, lunarDay, hourZhi, gender } }: Pick<Chart, 'input'>,
  subject: string,
  options: readonly [T, ...T[]],
): T {
  const seed = [lunarYear, lunarMonth, lunarDay, hourZhi, gender, subject].join();
  // FNV-1a: neighbouring days come out far apart.
  const hash = Array.from(seed).reduce(
    (sum, char) => Math.imul(sum ^ char.charCodeAt(0), 16777619),
    2166136261,
  );
  return options[(hash >>> 8) % options.length] ?? options[0];
}
