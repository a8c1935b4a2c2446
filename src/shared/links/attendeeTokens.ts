import { ATTENDEE_TOKENS } from '@/components/constants';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';

export type TokenAttendee = Partial<Pick<AttendeeProfile, 'id' | 'emailAddress' | 'firstName' | 'lastName'>>;

type TokenMapping = Record<string, string | null | undefined>;

export const getTokensMappingFromAttendee = (attendee: TokenAttendee): TokenMapping => ({
  [ATTENDEE_TOKENS.UNIQUE_ID]: attendee.id,
  [ATTENDEE_TOKENS.EMAIL]: attendee.emailAddress,
  [ATTENDEE_TOKENS.FIRST_NAME]: attendee.firstName,
  [ATTENDEE_TOKENS.LAST_NAME]: attendee.lastName,
});

const ENCODED_TOKEN = /(?:\{|%7[Bb])(?:\[|%5[Bb])(?:[A-Z ]|%20)+(?:\]|%5[Dd])(?:\}|%7[Dd])/g;

/**
 * Replaces the tokens in a URL with the attendee's data. Organisers write tokens plainly or percent-encoded. A token
 * without a value stays, percent-encoded, and so do the URL's other escape sequences.
 */
export const resolveUrlWithTokens = (url: string, mapping: TokenMapping): string =>
  Object.values(ATTENDEE_TOKENS).reduce(
    (resolved, token) => resolved.replaceAll(token, () => encodeURIComponent(mapping[token] || token)),
    url.replace(ENCODED_TOKEN, decodeURIComponent),
  );
