import type { ApolloCache } from '@apollo/client';

/** What is the same for everybody, or follows the documents by itself. A field that isn't named here goes. */
const KEPT = new Set([
  '__typename',
  'event',
  'user',
  'currentEvent',
  'eventRecords',
  'eventSearchResult',
  'lastOpenedEvent',
  'myEvents',
]);

/** After a logout: what the services have told one attendee must not be the first thing that the next one sees. */
export function forgetPersonalAnswers(cache: ApolloCache): void {
  cache.modify({ fields: (value, { fieldName, DELETE }) => (KEPT.has(fieldName) ? value : DELETE) });
  cache.gc();
}
