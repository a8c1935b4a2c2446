import { getConfig } from './settings/configuration';

export interface EventKey {
  environment: string;
  eventId: string;
}

/**
 * Throws for an unknown environment, and for an event id that would change a path. Both may come from a link, and the
 * id becomes part of URLs and of file and folder names.
 */
export function assertEventKey(environment: string, eventId: string): void {
  getConfig(environment);
  checkEventId(eventId);
}

function checkEventId(eventId: string): void {
  if (!eventId || /^\.+$|[/\\]/.test(eventId)) throw new Error('The event id is invalid.');
}

/** Returns the name of the folder for an event's files. */
export function getEventFolder(eventId: string): string {
  checkEventId(eventId);
  return encodeURIComponent(eventId);
}
