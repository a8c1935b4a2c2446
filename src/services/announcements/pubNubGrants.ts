import { RequestBuilder } from '../http';
import { getConfig } from '../settings/configuration';

interface GrantParams {
  eventId: string;
  environment: string;
  accessCode?: string | null;
}

/**
 * Builds the request for a PubNub auth key, with which the phone reads announcements: an attendee's key, which
 * requires the attendee's login, or an anonymous user's.
 */
export function buildGrantRequest(
  { eventId, environment, accessCode }: GrantParams,
  isAttendee: boolean,
  headers: Record<string, string> = {},
) {
  const path = isAttendee ? '' : `/event/${encodeURIComponent(eventId)}`;
  return new RequestBuilder({ headers })
    .url(`${getConfig(environment).tarnelServiceV2.url}/pub-nub-auth${path}`)
    .query('environment', environment)
    .post()
    .json({ accessCode: accessCode ?? undefined });
}
