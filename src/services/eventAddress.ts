import { getConfig } from './configuration';

/**
 * Events are opened by links, and their ids name folders, files and parts of addresses: one that would lead
 * somewhere else is refused, and so is an environment that this app doesn't know.
 */
export function checkEventAddress(environment: string, eventId: string): void {
  getConfig(environment);
  if (!eventId || /^\.+$|[/\\]/.test(eventId)) throw new Error('This is no event id.');
}
