const DAY = 24 * 60 * 60 * 1000;

/**
 * Converts local times at the venue, such as "day 2, 10:30", to the UTC strings in documents. Day 1 is the event's
 * first day.
 */
export interface EventClock {
  at(day: number, time: string): string;
  /** Returns the day's date at the venue, such as 2026-05-18. */
  date(day: number): string;
}

interface ClockSetting {
  now: Date;
  zoneId: string;
  /** Which day of the event today is: 2 means that the event started yesterday, -13 that it starts in two weeks. */
  today: number;
}

export function createEventClock({ now, zoneId, today }: ClockSetting): EventClock {
  const offsetAt = readZone(zoneId);
  const midnightToday = Math.floor((now.getTime() + offsetAt(now)) / DAY) * DAY;

  return {
    at(day, time) {
      const [hours = 0, minutes = 0] = time.split(':').map(Number);
      const wallClock = midnightToday + (day - today) * DAY + (hours * 60 + minutes) * 60 * 1000;
      const guess = new Date(wallClock - offsetAt(now));
      return new Date(wallClock - offsetAt(guess)).toISOString();
    },
    date: (day) => new Date(midnightToday + (day - today) * DAY).toISOString().slice(0, 10),
  };
}

type Zone = (instant: Date) => number;

const zones = new Map<string, Zone>();

/** Returns a function for the zone's offset from UTC at a given time, in milliseconds. */
export function readZone(zoneId: string): Zone {
  const zone = zones.get(zoneId) ?? createZone(zoneId);
  zones.set(zoneId, zone);
  return zone;
}

/**
 * The interval for which an offset is cached. No zone changes its offset within a quarter of an hour, so thousands of
 * documents need only a few offsets.
 */
const QUARTER_HOUR_MS = 15 * 60 * 1000;

function createZone(zoneId: string): Zone {
  const offsets = new Map<number, number>();
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone: zoneId,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });
  const readOffset = (instant: number): number => {
    const parts = format.formatToParts(instant);
    const part = (type: Intl.DateTimeFormatPartTypes) =>
      Number(parts.find((entry) => entry.type === type)?.value);
    return Date.UTC(part('year'), part('month') - 1, part('day'), part('hour'), part('minute')) - instant;
  };
  return (instant) => {
    const quarter = Math.floor(instant.getTime() / QUARTER_HOUR_MS) * QUARTER_HOUR_MS;
    const offset = offsets.get(quarter) ?? readOffset(quarter);
    offsets.set(quarter, offset);
    return offset;
  };
}
