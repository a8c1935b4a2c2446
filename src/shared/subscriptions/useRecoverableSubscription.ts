/*
 * Keeps a subscription open while its inputs stay the same. Each run of the effect has its own
 * state: `open` subscribes, `fail` counts and schedules the next `open`, `recover` resets the
 * count once data arrives or the subscription has lasted, and `giveUp` asks `onFailure` whether to
 * start again. One `timer` serves both the retry and the check for stability, which are never
 * pending together. Callbacks are read from a ref, so new ones take effect without a new
 * subscription.
 */
import type { ApolloClient, OperationVariables } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { getOperationAST } from 'graphql';
import { useEffect, useRef } from 'react';
import { Logger } from '@/services/logging/logger';
import { toSafeJson } from '@/services/logging/safeJson';
import { openSubscription, type SubscriptionRequest } from './openSubscription';
import { classifySubscriptionError, type SubscriptionError } from './subscriptionErrors';
import { useOnSocketReconnect } from './useOnSocketReconnect';

const RETRY_DELAY_MS = 3_000;
/** A reopened subscription that lasts this long counts as recovered. */
const STABLE_AFTER_MS = 3_000;

const logger = new Logger('RecoverableSubscription');

type OnData<Data> = (data: Data, client: ApolloClient, request: SubscriptionRequest) => void;

/** Called after `maxAttempts` failures in a row. Returns whether to start again instead of giving up. */
type OnFailure = (
  error: SubscriptionError,
  attempt: number,
  request: SubscriptionRequest,
) => boolean | undefined | Promise<boolean | undefined>;

/**
 * Subscribes to the live service, and reopens the subscription after a failure. After `maxAttempts` failures in a row,
 * it gives up, unless `onFailure` returns true.
 */
export function useRecoverableSubscription<Data, Variables extends OperationVariables = OperationVariables>(
  request: SubscriptionRequest<Data, Variables>,
  skip = false,
  enabled = true,
  onData?: OnData<Data>,
  onFailure?: OnFailure,
  /** Called when the subscription works again. It has missed what was sent meanwhile. */
  onRecovered?: () => void,
  maxAttempts = 3,
): void {
  const client = useApolloClient();
  const latest = useRef({ onData, onFailure, onRecovered, maxAttempts });
  latest.current = { onData, onFailure, onRecovered, maxAttempts };
  const { query } = request;
  // Callers may pass a new object with each render. Its JSON only changes with the contents, so
  // equal variables don't reopen the subscription.
  const variablesKey = JSON.stringify(request.variables ?? {});

  useOnSocketReconnect(() => {
    if (!skip && enabled) onRecovered?.();
  });

  useEffect(() => {
    if (skip || !enabled) return;
    const currentRequest = { query, variables: JSON.parse(variablesKey) } as SubscriptionRequest<Data>;
    let failures = 0;
    let isInterrupted = false;
    let isOver = false;
    let close: () => void;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const open = () => {
      // Has to come before subscribing: if the subscription fails at once, `fail` clears this
      // timer and sets its own, which would otherwise be overwritten.
      if (isInterrupted) timer = setTimeout(recover, STABLE_AFTER_MS);
      close = openSubscription(client, currentRequest, 'all', {
        onData: (data) => {
          recover();
          latest.current.onData?.(data, client, currentRequest);
        },
        onEnd: fail,
      });
    };

    const recover = () => {
      if (!isInterrupted) return;
      clearTimeout(timer);
      isInterrupted = false;
      failures = 0;
      latest.current.onRecovered?.();
    };

    const fail = (failure: unknown) => {
      clearTimeout(timer);
      isInterrupted = true;
      failures += 1;
      // With the default of 3, the first and second failures each lead to a retry after 3 seconds,
      // and the third gives up.
      if (failures < latest.current.maxAttempts) timer = setTimeout(open, RETRY_DELAY_MS);
      else giveUp(failure).catch((error) => logger.error('Could not handle a failed subscription', error));
    };

    const giveUp = async (failure: unknown) => {
      const type = classifySubscriptionError(failure);
      const details = {
        errorType: `${type}::${failures}`,
        attempt: failures,
        error: failure,
        definition: getOperationAST(query)?.name?.value,
        variables: currentRequest.variables,
      };
      logger.error(`Subscription Error: ${toSafeJson(details)}`);
      const startsAgain = await latest.current.onFailure?.(type, failures, currentRequest);
      // The effect may have been cleaned up while `onFailure` was pending. A subscription opened
      // now would never be closed.
      if (!startsAgain || isOver) return;
      // `isInterrupted` stays true, so the restarted subscription still reports its recovery.
      failures = 0;
      open();
    };

    open();
    return () => {
      isOver = true;
      clearTimeout(timer);
      close();
    };
  }, [client, query, variablesKey, skip, enabled]);
}
