import type { BirthCandidate, ReverseResult, SearchOptions } from '../../pillars/rec-reverse/index.ts';

/** The pillars of year, month, day and hour; empty for one left open. */
export type Pillars = [year: string, month: string, day: string, hour: string];

export interface Found {
  births: BirthCandidate[];
  truncated: boolean;
}

type Reverse = (options: SearchOptions) => Promise<ReverseResult>;

/** Most people who ask were born in these years; all others are searched only when they hold nothing. */
const USUAL = [1960, 2015] as const;

/** Finds the births that have these pillars; throws a message for people when there is none to show. */
export async function findBirths(
  reverse: Reverse,
  bazi: Pillars,
  thisYear: number,
  signal: AbortSignal,
): Promise<Found> {
  const search = async (y1: number, y2: number): Promise<Found> => {
    const result = await reverse({ bazi, y1, y2, signal }).catch((error: unknown) => {
      throw new Error(`八字反查失败：${error instanceof Error ? error.message : error}`);
    });
    if (!result.ok) throw new Error(result.error || '八字反查失败');
    return { births: result.results, truncated: result.truncated };
  };
  const usual = await search(...USUAL);
  if (usual.births.length) return usual;
  const before = await search(1900, USUAL[0] - 1);
  const after = await search(USUAL[1] + 1, thisYear);
  const births = [...before.births, ...after.births];
  if (!births.length) throw new Error('这四柱没找到对应日期，检查一下月柱、时柱是否填对');
  return { births, truncated: before.truncated || after.truncated };
}
