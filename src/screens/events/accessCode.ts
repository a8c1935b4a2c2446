import type { ApolloClient } from '@apollo/client';
import { setEventRecord } from '@/replication/eventRecords';
import { searchEvents } from './eventSearch';

/** Returns whether the code is the access code of this event. A correct code is saved for the download. */
export async function isAccessCodeValid(
  client: ApolloClient,
  environment: string,
  eventId: string,
  code: string,
): Promise<boolean> {
  const accessCode = code.trim();
  // After a link, the event may belong to an environment in which the app doesn't search otherwise.
  const { current, past } = await searchEvents(accessCode, {
    isFullSearch: true,
    environments: [environment],
  });
  const match = [current, past].find(
    ({ events, isExactMatch }) => isExactMatch && events.length === 1 && events[0]?.id === eventId,
  );
  if (!match) return false;
  const [searchResult] = match.events;
  await setEventRecord(client, environment, eventId, { accessCodeVerified: true, accessCode, searchResult });
  return true;
}
