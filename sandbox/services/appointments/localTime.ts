import { readZone } from '../../events/eventClock';

/** Converts a time to the zone's local time, in the format of a `datetime-local` input: 2026-05-18T10:30. */
export function formatLocalTime(time: string, zoneId: string): string {
  const instant = new Date(time);
  return new Date(instant.getTime() + readZone(zoneId)(instant)).toISOString().slice(0, 16);
}

/** Converts the value of a `datetime-local` input to UTC. Returns an empty string if the value is invalid. */
export function parseLocalTime(field: string, zoneId: string): string {
  const wallClock = Date.parse(`${field}Z`);
  if (Number.isNaN(wallClock)) return '';
  const offsetAt = readZone(zoneId);
  const guess = new Date(wallClock - offsetAt(new Date(wallClock)));
  return new Date(wallClock - offsetAt(guess)).toISOString();
}
