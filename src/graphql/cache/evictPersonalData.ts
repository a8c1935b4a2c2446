import type { ApolloCache } from '@apollo/client';

/**
 * Root query fields that stay in the cache after a logout: they are the same for all attendees, or cache monitors keep
 * them current.
 */
const KEPT_FIELDS = new Set([
  '__typename',
  'event',
  'user',
  'currentEvent',
  'eventRecords',
  'eventSearchResult',
  'lastOpenedEvent',
  'myEvents',
]);

/**
 * Evicts what the services have returned for an attendee. Called after the logout, so that the next attendee doesn't
 * see it.
 */
export function evictPersonalData(cache: ApolloCache): void {
  cache.modify({ fields: (value, { fieldName, DELETE }) => (KEPT_FIELDS.has(fieldName) ? value : DELETE) });
  cache.gc();
}
