import type { ApolloClient } from '@apollo/client';
import { SET_EVENT_RECORD } from '@/graphql/operations/eventRecords';
import { searchEvents } from './eventSearch';

/** Whether the search knows the event by this code. A code that is right is kept for the download. */
export async function isAccessCodeValid(
  client: ApolloClient,
  environment: string,
  eventId: string,
  code: string,
): Promise<boolean> {
  const found = await searchEvents(code);
  if (found.length !== 1 || found[0]?.id !== eventId) return false;
  const eventRecord = { accessCode: code, accessCodeVerified: true };
  await client.mutate({ mutation: SET_EVENT_RECORD, variables: { environment, eventId, eventRecord } });
  return true;
}
