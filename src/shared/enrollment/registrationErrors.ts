/*
 * Translates a failed request into something the enrollment code can act on. `classifyFailure`
 * sorts the failure into one of three kinds, which decide whether the token is refreshed, an alert
 * explains the refusal, or the service is asked what it has stored. For a refusal, the details
 * carry one of the codes below, and `getErrorMessageForAlert` maps those without an alternative to
 * their texts.
 */
import { CombinedGraphQLErrors } from '@apollo/client';
import type { GraphQLFormattedError } from 'graphql';
import { keyFromData, type TextKey } from '@/localization/textKey';

/** The registration service's error codes for a refused change of the schedule. */
export const REGISTRATION_ERRORS = {
  ASSOCIATED_SESSION_ACTION_INVALID: 'REGAPI.ASSOCIATED_SESSION_ACTION_INVALID',
  CAPACITY_UNAVAILABLE: 'REGAPI.CAPACITY_UNAVAILABLE',
  INCLUDED_SESSION_CANT_BE_REMOVED: 'REGAPI.INCLUDED_SESSION_CANT_BE_REMOVED',
  PRODUCT_NOT_AVAILABLE: 'REGAPI.PRODUCT_NOT_AVAILABLE',
  SESSION_ALREADY_REGISTERED: 'REGAPI.SESSION_ALREADY_REGISTERED',
  SESSION_BLACKLISTED: 'REGAPI.SESSION_BLACKLISTED',
  SESSION_CHECKOUT_DEQUEUE: 'REGAPI.REGMOD_CHECKED_OUT_DEQUEUE_IN_PROCESS',
  SESSION_COUNT_RANGE_INVALID: 'REGAPI.SESSION_COUNT_RANGE_INVALID',
  SESSION_GREYLISTED: 'REGAPI.SESSION_GREYLISTED',
  SESSION_GROUP_CLOSED: 'REGAPI.SESSION_GROUP_CLOSED',
  SESSION_GROUP_SELECTION_EXCEEDS_ONE: 'REGAPI.SESSION_GROUP_SELECTION_EXCEEDS_ONE',
  SESSION_GROUP_SESSION_MISSING: 'REGAPI.SESSION_GROUP_SESSION_MISSING',
  SESSION_NOT_OPEN_FOR_REGISTRATION: 'REGAPI.SESSION_NOT_OPEN_FOR_REGISTRATION',
  SESSION_NOT_PRESENT_IN_AGENDA: 'REGAPI.SESSION_NOT_PRESENT_IN_AGENDA',
  SESSION_REQUIRES_PAYMENT: 'REGAPI.SESSION_REQUIRES_PAYMENT',
  SESSIONS_OVERLAP: 'REGAPI.SESSIONS_OVERLAP',
  SESSIONS_REGISTRATION_RULE_FAILED: 'REGAPI.SESSIONS_REGISTRATION_RULE_FAILED',
} as const;

/**
 * All fields are optional because the details come from the service's response and aren't
 * validated here.
 */
export interface RefusalDetail {
  code?: string;
  /** Details of the refusal, such as session ids. Their names depend on the code. */
  tokens?: Record<string, string | undefined> | null;
}

/**
 * `swapSessions` repeats a request only for "unauthorized", and checks the stored result only for
 * "unexplained".
 */
export type EnrollmentFailure =
  | { is: 'unauthorized' }
  | { is: 'refused'; details: RefusalDetail[] }
  /** The service may have made the change or not, for example if its response was lost. */
  | { is: 'unexplained' };

/**
 * The service puts its own code and the reasons for a refusal in `errorInfo`, next to the standard
 * GraphQL fields.
 */
interface ServiceError extends GraphQLFormattedError {
  errorInfo?: {
    code?: string;
    additionalInfo?: { response?: { error?: { details?: RefusalDetail[] } } };
  };
}

/**
 * Never throws, whatever it is given. Only the first error counts, so a 422 behind another error
 * isn't treated as a refusal.
 */
export function classifyFailure(failure: unknown): EnrollmentFailure {
  // Network failures aren't GraphQL errors. They give an empty list here and end up as
  // "unexplained".
  const errors: readonly ServiceError[] = CombinedGraphQLErrors.is(failure) ? failure.errors : [];
  const { code, additionalInfo } = errors[0]?.errorInfo ?? {};
  // The codes are strings, so a number 401 would not match.
  if (code === '401') return { is: 'unauthorized' };
  // Without details, this is still a refusal. The empty list then leads to the generic error.
  if (code === '422') return { is: 'refused', details: additionalInfo?.response?.error?.details ?? [] };
  return { is: 'unexplained' };
}

/**
 * Twelve codes have a fixed header and body here. The other five are missing on purpose, as
 * `getRegistrationErrorAlert` handles them before it looks here. A new code that is in neither
 * place gets the generic error.
 */
const MESSAGES = new Map<string | undefined, [header: TextKey, body: TextKey]>([
  [
    REGISTRATION_ERRORS.PRODUCT_NOT_AVAILABLE,
    ['SessionEnrolment-SessionUnavailable-Header', 'SessionEnrolment-SessionUnavailable-Text'],
  ],
  [
    REGISTRATION_ERRORS.INCLUDED_SESSION_CANT_BE_REMOVED,
    [keyFromData('SessionEnrolment-RemoveSession-Header'), 'SessionEnrolment-IncludedSessionError-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_ALREADY_REGISTERED,
    ['SessionEnrolment-SessionRegistered-Header', 'SessionEnrolment-SessionRegistered-Text'],
  ],
  [
    REGISTRATION_ERRORS.CAPACITY_UNAVAILABLE,
    ['SessionEnrolment-CapacityUnavailable-Header', 'SessionEnrolment-CapacityUnavailable-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_BLACKLISTED,
    ['SessionEnrolment-Errors-SessionBlack-Header', 'SessionEnrolment-Errors-SessionBlack-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_GREYLISTED,
    ['SessionEnrolment-Errors-SessionGrey-Header', 'SessionEnrolment-Errors-SessionGrey-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_CHECKOUT_DEQUEUE,
    ['SessionEnrolment-Errors-RequestProcess-Header', 'SessionEnrolment-Errors-RequestProcess-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_NOT_OPEN_FOR_REGISTRATION,
    ['SessionEnrolment-SessionClosed-Header', 'SessionEnrolment-SessionClosed-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_NOT_PRESENT_IN_AGENDA,
    ['SessionEnrolment-SessionNotPresentInAgenda-Header', 'SessionEnrolment-SessionNotPresentInAgenda-Text'],
  ],
  [
    REGISTRATION_ERRORS.ASSOCIATED_SESSION_ACTION_INVALID,
    ['SessionEnrolment-AssociatedSession-Header', 'SessionEnrolment-AssociatedSession-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_GROUP_CLOSED,
    ['SessionEnrolment-SessionGroupClosed-Header', 'SessionEnrolment-SessionGroupClosed-Text'],
  ],
  [
    REGISTRATION_ERRORS.SESSION_REQUIRES_PAYMENT,
    ['SessionEnrolment-SessionRequiresPayment-Header', 'SessionEnrolment-SessionRequiresPayment-Body'],
  ],
]);

/** Returns the text keys for a refusal to which the attendee has no alternative. */
export function getErrorMessageForAlert(code?: string) {
  // The key type includes undefined, so a refusal without a code can be looked up and simply finds
  // nothing.
  const message = MESSAGES.get(code);
  return message && { headerMessage: message[0], bodyMessage: message[1] };
}
