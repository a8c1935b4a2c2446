/*
 * Keeps a subscription open and mirrors its state in React state. Whenever it ends, the effect
 * stores the message and schedules another `open` after 5 seconds, without a limit on the
 * attempts. Data goes to `onData` through a ref, so a new callback doesn't resubscribe.
 */
import type { ApolloClient, OperationVariables } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef, useState } from 'react';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { openSubscription, type SubscriptionRequest } from './openSubscription';

const RETRY_DELAY_MS = 5_000;

const logger = new Logger('WebsocketSubscriptionsHandler');

/**
 * Subscribes to the live service while the calling component is mounted, and reopens the subscription after every
 * failure. Returns the error while the subscription is interrupted, and the last data if `keepsLastData` is true.
 */
export function useWebsocketSubscriptionsHandler<
  Data,
  Variables extends OperationVariables = OperationVariables,
>(
  { query, variables }: SubscriptionRequest<Data, Variables>,
  topic: string,
  skip = false,
  /** Whether the internet is reachable; null counts as no. */
  enabled: boolean | null = true,
  keepsLastData = false,
  onData?: (client: ApolloClient, data: Data, topic: string) => void,
): [error: string | undefined, lastData: Data | undefined, client: ApolloClient] {
  const client = useApolloClient();
  const [error, setError] = useState<string>();
  const [lastData, setLastData] = useState<Data>();
  const latest = useRef({ keepsLastData, onData });
  latest.current = { keepsLastData, onData };
  // Compares variables by content, since a new but equal object would otherwise restart the effect
  // on each render.
  const variablesKey = JSON.stringify(variables ?? {});

  useEffect(() => {
    if (skip || !enabled) return;
    let close: () => void;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const open = () => {
      // The error is cleared when a retry begins, not when it succeeds, so it vanishes briefly
      // even if the retry fails too.
      setError(undefined);
      const request = { query, variables: JSON.parse(variablesKey) } as SubscriptionRequest<Data>;
      close = openSubscription(client, request, 'none', {
        onData: (data) => {
          if (latest.current.keepsLastData) setLastData(data);
          latest.current.onData?.(client, data, topic);
        },
        onEnd: (failure) => {
          // When the service ends the subscription normally, there is no failure, and this text
          // becomes the error.
          const { message } = toError(failure ?? 'The service has ended the subscription');
          logger.warn(`Websocket error on topic ${topic}. Error: ${message}`);
          setError(message);
          timer = setTimeout(open, RETRY_DELAY_MS);
        },
      });
    };
    open();
    return () => {
      // Without this, a retry still pending at unmount would open a subscription that nothing
      // closes.
      clearTimeout(timer);
      close();
    };
  }, [client, query, variablesKey, topic, skip, enabled]);

  return [error, lastData, client];
}
