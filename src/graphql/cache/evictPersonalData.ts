import type { ApolloCache } from '@apollo/client';

/** Query fields that are the same for all attendees, or that cache monitors keep current. All others are evicted. */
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

/** Evicts the services' data about an attendee after the logout, so that the next attendee doesn't see it first. */
export function evictPersonalData(cache: ApolloCache): void {
  cache.modify({ fields: (value, { fieldName, DELETE }) => (KEPT_FIELDS.has(fieldName) ? value : DELETE) });
  cache.gc();
}
