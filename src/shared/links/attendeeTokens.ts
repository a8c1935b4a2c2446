import { ATTENDEE_TOKENS, LINK_TYPES } from '@/components/constants';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';

export type TokenAttendee = Partial<Pick<AttendeeProfile, 'id' | 'emailAddress' | 'firstName' | 'lastName'>>;

type TokenMapping = Record<string, string | null | undefined>;

export interface TokenLink {
  type: string;
  url?: string | null;
}

export const getTokensMappingFromAttendee = (attendee: TokenAttendee): TokenMapping => ({
  [ATTENDEE_TOKENS.UNIQUE_ID]: attendee.id,
  [ATTENDEE_TOKENS.EMAIL]: attendee.emailAddress,
  [ATTENDEE_TOKENS.FIRST_NAME]: attendee.firstName,
  [ATTENDEE_TOKENS.LAST_NAME]: attendee.lastName,
});

/** Puts the attendee's details in place of the tokens. A token without a value stays, encoded. */
export const resolveUrlWithTokens = (url: string, mapping: TokenMapping): string =>
  Object.values(ATTENDEE_TOKENS).reduce(
    (resolved, token) => resolved.replaceAll(token, () => encodeURIComponent(mapping[token] || token)),
    url,
  );

const ENCODED_TOKEN = /(?:\{|%7[Bb])(?:\[|%5[Bb])(?:[A-Z ]|%20)+(?:\]|%5[Dd])(?:\}|%7[Dd])/g;

/** Brings tokens back that were encoded for want of a value; the address's own escapes stay as they are. */
export const decodeTokens = (url: string): string => url.replace(ENCODED_TOKEN, decodeURIComponent);

function resolveAttendeeTokensForLink<Link extends TokenLink>(link: Link, mapping: TokenMapping): Link {
  const type = link.type.toUpperCase();
  if (type === LINK_TYPES.WEB) return { ...link, type };
  if (type !== LINK_TYPES.DYNAMIC) return { ...link };
  return { ...link, type, url: link.url && resolveUrlWithTokens(link.url, mapping) };
}

export function resolveAttendeeTokensForLinks<Link extends TokenLink>(
  links: Readonly<Record<string, Link>> | null | undefined,
  attendee?: TokenAttendee | null,
): Record<string, Link> | null {
  if (!links) return null;
  const mapping = getTokensMappingFromAttendee(attendee ?? {});
  return Object.fromEntries(
    Object.entries(links).map(([id, link]) => [id, resolveAttendeeTokensForLink(link, mapping)]),
  );
}
