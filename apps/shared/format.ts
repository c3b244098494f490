/** Dates, clock times, coordinates and offsets as the pages write them. */

export const pad = (n: number): string => String(n).padStart(2, '0');

export const dateStr = ({ y, m, d }: { y: number; m: number; d: number }): string =>
  `${y}-${pad(m)}-${pad(d)}`;

export interface ClockTime {
  hh: number;
  mm: number;
}

export const clockText = ({ hh, mm }: ClockTime): string => `${pad(hh)}:${pad(mm)}`;

const degrees = (v: number): string => `${Math.abs(v).toFixed(2)}°`;

export const fmtLng = (lng: number): string => degrees(lng) + (lng >= 0 ? 'E' : 'W');

export const fmtLat = (lat: number): string => degrees(lat) + (lat >= 0 ? 'N' : 'S');

/** An offset from UTC: +8, +5:45, −3:30. */
export function tzText(hours: number): string {
  // Whole minutes first: an offset a hair below the hour must not read ":60".
  const minutes = Math.round(Math.abs(hours) * 60);
  const rest = minutes % 60;
  return `${hours < 0 ? '−' : '+'}${Math.floor(minutes / 60)}${rest ? `:${pad(rest)}` : ''}`;
}
