/** From what is known of a birth back to the dates and double-hours that it fits. */

import { dateStr } from '../../../shared/format.ts';
import { GAN, ZHI } from '../../core/ganzhi.ts';
import { mainStars } from '../../core/palaces.ts';
import { lookup } from '../../core/registry.ts';
import type { Branch, Chart, SolarDate } from '../../core/types.ts';
import { daysMatching, daysOf, type Hour, type WantedPillars } from './days.ts';
import { type ChartFeatures, starOf, testsOf } from './features.ts';
import { ERRORS } from './texts.ts';

export interface SearchOptions extends ChartFeatures {
  /** Year, month, day and hour; an empty text stands for any pillar. */
  bazi?: string[];
  /** First and last year. */
  y1?: number | string;
  y2?: number | string;
  /** Ends the search when it is aborted; the task then fails with the signal's reason. */
  signal?: AbortSignal;
}

export interface BirthCandidate {
  date: string;
  year: number;
  month: number;
  day: number;
  hourZhi: Branch;
  /** 1 for a late 子. */
  subHour: 0 | 1;
  hour: string;
  mingGong: string;
  shenGong: string;
  ju: string;
  mainStars: string;
  huaLu: string;
  huaJi: string;
  baziText?: string;
}

export type ReverseResult =
  | {
      ok: true;
      truncated: boolean;
      mode: 'bazi' | 'chart';
      /** Days in "bazi" mode, charts in "chart" mode. */
      scanned: number;
      results: BirthCandidate[];
      years: number;
    }
  | { ok: false; error: string };

export type Progress = (yearsDone: number, years: number, found: number) => void;

const MOST_CANDIDATES = 600;

export async function reverse(options: SearchOptions, onProgress?: Progress): Promise<ReverseResult> {
  const engine = lookup('ZW');
  if (!engine) throw new Error(ERRORS.noEngine);

  const y1 = Math.max(Number(options.y1) || 1960, 1900);
  const y2 = Math.min(Number(options.y2) || 2015, 2100);
  if (y2 < y1) return { ok: false, error: ERRORS.badRange };

  const pillars = wantedPillars(options.bazi ?? []);
  const byPillars = pillars.some((pillar) => pillar !== null);
  const tests = testsOf(options);
  if (!byPillars && !tests.length) return { ok: false, error: ERRORS.nothingWanted };

  let daysIn = daysOf;
  if (byPillars) {
    const bazi = lookup('ZWB');
    if (!bazi) return { ok: false, error: ERRORS.noPillars };
    daysIn = (year) => daysMatching(bazi, year, pillars);
  }

  const chartOf = (date: SolarDate, hourZhi: Branch): Chart | null => {
    try {
      return engine.chartFromSolar({ ...date, hourZhi, gender: 'm' });
    } catch {
      // The lunar calendar begins on 31 January 1900.
      return null;
    }
  };

  const years = y2 - y1 + 1;
  const results: BirthCandidate[] = [];
  let scanned = 0;
  const answer = (truncated: boolean): ReverseResult => ({
    ok: true,
    truncated,
    mode: byPillars ? 'bazi' : 'chart',
    scanned,
    results,
    years,
  });

  for (let year = y1; year <= y2; year++) {
    options.signal?.throwIfAborted();
    for (const { hours, ...date } of daysIn(year)) {
      if (byPillars) scanned++;
      for (const hour of hours) {
        const chart = chartOf(date, hour.hourZhi);
        if (!chart) continue;
        if (!byPillars) scanned++;
        if (!tests.every((test) => test(chart))) continue;
        results.push(candidate(date, hour, chart));
        if (results.length === MOST_CANDIDATES) return answer(true);
      }
    }
    try {
      onProgress?.(year - y1 + 1, years, results.length);
    } catch {
      // A caller's display must not end the search.
    }
    await pageTurn();
  }
  return answer(false);
}

/** Lets the page react. A message comes at once, where browsers put off a timer that follows others. */
const pageTurn = (): Promise<void> =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(null);
  });

function wantedPillars(texts: string[]): WantedPillars {
  const read = (text = ''): string | null => {
    const [gan, zhi] = text.trim();
    return GAN.some((g) => g === gan) && ZHI.some((z) => z === zhi) ? `${gan}${zhi}` : null;
  };
  return [read(texts[0]), read(texts[1]), read(texts[2]), read(texts[3])];
}

const candidate = (date: SolarDate, { hourZhi, subHour, pillars }: Hour, chart: Chart): BirthCandidate => ({
  date: dateStr(date),
  year: date.y,
  month: date.m,
  day: date.d,
  hourZhi,
  subHour,
  hour: ZHI[hourZhi],
  mingGong: ZHI[chart.mingBranch],
  shenGong: ZHI[chart.shenBranch],
  ju: chart.juName,
  mainStars: mainStars(chart.palaces[0]).join('、') || '无主星',
  huaLu: starOf(chart, '禄'),
  huaJi: starOf(chart, '忌'),
  ...(pillars && { baziText: pillars.join(' ') }),
});
