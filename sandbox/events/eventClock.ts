const DAY = 24 * 60 * 60 * 1000;

/** Turns "day 2, 10:30 at the venue" into the UTC text that documents carry. Day 1 is the event's first day. */
export interface EventClock {
  at(day: number, time: string): string;
  /** The day's date at the venue, as in 2026-05-18. */
  date(day: number): string;
}

interface ClockSetting {
  now: Date;
  zoneId: string;
  /** Which day of the event it is now: 2 means that the event started yesterday, -13 that it starts in two weeks. */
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

/** Tells how far the zone's wall clock is ahead of UTC at an instant, in milliseconds. */
export function readZone(zoneId: string): Zone {
  const zone = zones.get(zoneId) ?? createZone(zoneId);
  zones.set(zoneId, zone);
  return zone;
}

/** No zone changes its clocks within a quarter of an hour, so thousands of documents ask for few instants. */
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
