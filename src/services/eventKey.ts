import { getConfig } from './settings/configuration';

/**
 * Events are opened by links, and their ids name folders, files and parts of addresses: one that would lead
 * somewhere else is refused, and so is an environment that this app doesn't know.
 */
export function assertEventKey(environment: string, eventId: string): void {
  getConfig(environment);
  checkEventId(eventId);
}

function checkEventId(eventId: string): void {
  if (!eventId || /^\.+$|[/\\]/.test(eventId)) throw new Error('This is no event id.');
}

/** The name of the folder that holds an event's files. */
export function getEventFolder(eventId: string): string {
  checkEventId(eventId);
  return encodeURIComponent(eventId);
}
