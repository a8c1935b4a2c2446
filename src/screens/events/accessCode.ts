import type { ApolloClient } from '@apollo/client';
import { setEventRecord } from '@/replication/eventRecords';
import { searchEvents } from './eventSearch';

/** Whether the search knows this event, and no other, by the code. One that is right is kept for the download. */
export async function isAccessCodeValid(
  client: ApolloClient,
  environment: string,
  eventId: string,
  code: string,
): Promise<boolean> {
  const accessCode = code.trim();
  // A link may have led to an event of an environment that the app doesn't search by itself.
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
