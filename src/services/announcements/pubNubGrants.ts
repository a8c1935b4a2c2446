import { RequestBuilder } from '../http';
import { getConfig } from '../settings/configuration';

interface GrantParams {
  eventId: string;
  environment: string;
  accessCode?: string | null;
}

/** Asks the platform for a key to the announcements: an attendee's, which takes the login, or a visitor's. */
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
