import { readZone } from '../../events/eventClock';

/** What the zone's clocks show, as the field of a form holds it: 2026-05-18T10:30. */
export function formatLocalTime(time: string, zoneId: string): string {
  const instant = new Date(time);
  return new Date(instant.getTime() + readZone(zoneId)(instant)).toISOString().slice(0, 16);
}

/** Empty for what is no time. */
export function parseLocalTime(field: string, zoneId: string): string {
  const wallClock = Date.parse(`${field}Z`);
  if (Number.isNaN(wallClock)) return '';
  const offsetAt = readZone(zoneId);
  const guess = new Date(wallClock - offsetAt(new Date(wallClock)));
  return new Date(wallClock - offsetAt(guess)).toISOString();
}
