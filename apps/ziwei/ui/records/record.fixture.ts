/*
 * Sample data for tests: a saved record without a solar-time correction, and a correction to add.
 */
import type { SavedRecord } from './record.ts';

/**
 * Changes replace whole fields: a new solar needs y, m and d.
 */
export const record = (changes: Partial<SavedRecord> = {}): SavedRecord => ({
  id: 'r1',
  name: '林知夏',
  gender: 'f',
  solar: { y: 1990, m: 5, d: 15 },
  hourZhi: 5,
  ming: '戊寅',
  ju: '土五局',
  tst: null,
  tstHourZhi: null,
  tstTime: null,
  addedAt: '2026-03-07T04:00:00.000Z',
  ...changes,
});

export const solarTime = {
  on: 1 as const,
  lng: 104.07,
  lat: 30.67,
  tz: 8,
  hh: 9,
  mm: 10,
  city: '成都',
  manual: true,
  dst: false,
  zone: 'Asia/Shanghai',
};
