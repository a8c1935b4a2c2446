import type { ApolloClient, OperationVariables } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef, useState } from 'react';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { openSubscription, type SubscriptionRequest } from './openSubscription';

const RETRY_DELAY_MS = 5_000;

const logger = new Logger('WebsocketSubscriptionsHandler');

/**
 * Follows a topic of the live service for as long as the screen is there, whatever happens in between. Answers
 * why it is interrupted at the moment, and the last data if it is to keep them.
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
  const variablesKey = JSON.stringify(variables ?? {});

  useEffect(() => {
    if (skip || !enabled) return;
    let close: () => void;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const open = () => {
      setError(undefined);
      const request = { query, variables: JSON.parse(variablesKey) } as SubscriptionRequest<Data>;
      close = openSubscription(client, request, 'none', {
        onData: (data) => {
          if (latest.current.keepsLastData) setLastData(data);
          latest.current.onData?.(client, data, topic);
        },
        onEnd: (failure) => {
          const { message } = toError(failure ?? 'The service has ended the subscription');
          logger.warn(`Websocket error on topic ${topic}. Error: ${message}`);
          setError(message);
          timer = setTimeout(open, RETRY_DELAY_MS);
        },
      });
    };
    open();
    return () => {
      clearTimeout(timer);
      close();
    };
  }, [client, query, variablesKey, topic, skip, enabled]);

  return [error, lastData, client];
}
