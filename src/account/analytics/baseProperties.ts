/*
 * Gathers the data that accompanies a fact: device, app, environment and, if the fact has an
 * event, the attendee who is logged in to it. readBaseProperties() leaves the attendee to
 * readAttendee(), which queries the Apollo client only if it belongs to that event.
 */
import type { ApolloClient } from '@apollo/client';
import { getAppId, getDeviceInfo } from '@/services/appIdentity';
import { localGql } from '@/services/gql';
import { mapAttendeeIsGuestToType } from '@/services/reporting/analyticsUtils';
import type { BaseProperties } from './facts';

const GET_ATTENDEE = localGql(`
  query getLoggedInUserAttendeeId($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      accounts @client
      user @client {
        id
        profile @client { id isGuest }
      }
    }
  }
`);

/** An event's Apollo client. It only knows the attendee of this event. */
export interface EventClient {
  client: ApolloClient;
  eventId: string;
}

export async function readBaseProperties(
  factId: string,
  environment: string,
  eventId?: string,
  eventClient?: EventClient,
): Promise<BaseProperties> {
  return {
    ...getDeviceInfo(),
    zozira_app_id: await getAppId(),
    entity_id: null,
    environment,
    event_name: factId,
    ...(eventId && { event_id: eventId, ...(await readAttendee(eventId, eventClient)) }),
  };
}

async function readAttendee(eventId: string, eventClient?: EventClient) {
  // With another event's client, or none, nothing is queried, and the account and attendee ids
  // stay undefined.
  const event = eventClient?.eventId === eventId ? await queryEvent(eventClient) : null;
  const profile = event?.user?.profile;
  // Null becomes undefined, so that Analytics.verifyFact() takes a default or leaves the attribute
  // out instead of keeping null.
  return {
    account_id: event?.accounts?.[0]?.mappingId ?? undefined,
    attendee_id: profile?.id ?? undefined,
    attendee_type: mapAttendeeIsGuestToType(profile?.isGuest),
  };
}

async function queryEvent({ client, eventId }: EventClient) {
  // Does not answer from the cache, so that a read after a login can return the new attendee. The
  // second attempt in Analytics.track() relies on this.
  const { data } = await client.query({
    query: GET_ATTENDEE,
    variables: { eventId },
    fetchPolicy: 'network-only',
  });
  return data?.event;
}
