/** Offsets from UTC in hours, daylight saving and history included, from the platform's time-zone data. */

/** Preparing a zone is slow, so each is prepared once; null marks a name that the platform doesn't know. */
const formats = new Map<string, Intl.DateTimeFormat | null>();

function formatOf(zone: string): Intl.DateTimeFormat | null {
  let format = formats.get(zone);
  if (format === undefined) {
    try {
      format = new Intl.DateTimeFormat('en-US', { timeZone: zone, timeZoneName: 'longOffset' });
    } catch {
      format = null;
    }
    formats.set(zone, format);
  }
  return format;
}

function offsetAt(zone: string, instant: number): number | null {
  const format = zone ? formatOf(zone) : null;
  if (!format || Number.isNaN(instant)) return null;
  // "1/1/2024, GMT-03:30"; plain "GMT" at offset zero.
  const [, sign, hours, minutes] = /GMT(?:([+-])(\d+)(?::(\d+))?)?/.exec(format.format(instant)) ?? [];
  if (!hours) return 0;
  const offset = Number(hours) + Number(minutes ?? 0) / 60;
  return sign === '-' ? -offset : offset;
}

/** The offset at a moment given in UTC. */
export const tzOffset = (zone: string, y: number, m: number, d: number, hh = 0, mm = 0): number | null =>
  offsetAt(zone, Date.UTC(y, m - 1, d, hh, mm));

/** The offset in force when the zone's own clocks show this time. */
export function zoneOffsetForWall(
  zone: string,
  y: number,
  m: number,
  d: number,
  hh = 0,
  mm = 0,
): number | null {
  const wall = Date.UTC(y, m - 1, d, hh, mm);
  const near = offsetAt(zone, wall);
  // The clock time read as UTC is some hours off, which matters on the day of a change.
  return near === null ? null : offsetAt(zone, wall - near * 3_600_000);
}

/** The offset without daylight saving, which falls into January in the south. */
export function zoneStandardOffset(zone: string, y: number): number | null {
  const january = tzOffset(zone, y, 1, 1, 12);
  const july = tzOffset(zone, y, 7, 1, 12);
  return january === null || july === null ? null : Math.min(january, july);
}

/** The zone whose central meridian is nearest. */
export const tzOfLng = (lng: number): number => Math.round(lng / 15) + 0;
