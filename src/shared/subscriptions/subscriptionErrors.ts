/*
 * Maps whatever a failed subscription reports to one of a fixed set of causes. GraphQL errors are
 * recognised by their class, other failures by a known code within their text.
 */
import { CombinedGraphQLErrors } from '@apollo/client/errors';

/** Causes of a failed subscription, mostly with the live service's error codes. */
const SubscriptionErrors = Object.freeze({
  CONNECT_TIMEOUT: 'AMQJSC0001E',
  SUBSCRIBE_TIMEOUT: 'AMQJS0002E',
  SOCKET_ERROR: 'AMQJS0007E',
  SOCKET_CLOSE: 'AMQJS0008I',
  SUBSCRIPTION_HANDSHAKE: 'Error: Error during subscription handshake',
  UNKNOWN: 'subscriptionErrorCauseUnknown',
});

export type SubscriptionError = (typeof SubscriptionErrors)[keyof typeof SubscriptionErrors];

const { SOCKET_ERROR, SOCKET_CLOSE, CONNECT_TIMEOUT, SUBSCRIBE_TIMEOUT } = SubscriptionErrors;

/**
 * Falls back to the failure itself, so a plain string is searched as well.
 */
function textOf(failure: unknown): unknown {
  const { errorMessage, message, type } = (failure ?? {}) as Record<string, unknown>;
  return errorMessage || message || type || failure;
}

export function classifySubscriptionError(failure: unknown): SubscriptionError {
  if (CombinedGraphQLErrors.is(failure)) return SubscriptionErrors.SUBSCRIPTION_HANDSHAKE;
  const text = textOf(failure);
  // The code may stand anywhere: 'AMQJS0008I Socket closed.' gives `SOCKET_CLOSE`.
  const known = [SOCKET_ERROR, SOCKET_CLOSE, CONNECT_TIMEOUT, SUBSCRIBE_TIMEOUT].find(
    (code) => typeof text === 'string' && text.includes(code),
  );
  return known ?? SubscriptionErrors.UNKNOWN;
}
