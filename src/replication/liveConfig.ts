import type { ApolloClient, DocumentNode } from '@apollo/client';
import type { EventContextValue } from '@/database/eventDatabase';
import {
  APP_CONFIG_SUBSCRIPTION,
  NOTIFY_CONFIG_CHANGED,
  NOTIFY_NEW_PREVIEW_SESSION,
} from '@/graphql/operations/livePreview';
import { appConfigResolverDefinition } from '@/graphql/resolvers/event/appConfig';
import { themeResolverDefinition } from '@/graphql/resolvers/event/theme';
import { broadcaster, eventPreviewEvents } from '@/services/broadcaster';
import type { ResultOf } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import type { EventPreviewParams } from '@/services/settings/configuration';

export interface LiveConfigSubscription {
  unsubscribe: () => void;
}

/** A message in a preview session: the phone's own marker, or a configuration from the designer. */
interface PreviewMessage {
  config?: string;
  configuration?: object;
}

const MARKER: PreviewMessage = { config: 'dummy' };
const MARKER_INTERVAL_MS = 1_000;

const logger = new Logger('subscribeToLiveConfig');

/**
 * Applies the organiser's changes of the event's configuration as they happen. Resolves once the first configuration is
 * stored, and rejects if none arrives within `timeoutMs`.
 */
export async function subscribeToLiveConfig(
  client: ApolloClient,
  context: EventContextValue,
  previewParams: Pick<EventPreviewParams, 'sessionId'> | undefined,
  timeoutMs: number,
): Promise<LiveConfigSubscription | undefined> {
  const liveConfigSessionId = previewParams?.sessionId;
  if (!liveConfigSessionId) {
    logger.error('eventPreviewParams missing sessionId');
    return undefined;
  }
  const { eventId } = context;

  const report = (failure: unknown) =>
    logger.error('The subscription to the preview session failed', failure);
  const notify = (mutation: DocumentNode, variables?: object) => {
    client
      .mutate({ mutation, variables: { liveConfigSessionId, ...variables } })
      .catch((error) => logger.warn('Could not notify the preview session', error));
  };
  const sendMarker = () =>
    notify(NOTIFY_CONFIG_CHANGED, { eventId, appConfigString: JSON.stringify(MARKER) });

  // The service doesn't confirm the subscription, so the phone publishes a marker until it receives it back.
  const markerTimer = setInterval(sendMarker, MARKER_INTERVAL_MS);

  async function receive({ ConfigChanged }: ResultOf<typeof APP_CONFIG_SUBSCRIPTION>): Promise<void> {
    const message: PreviewMessage | null = JSON.parse(ConfigChanged?.appConfigString ?? 'null');
    if (message?.config === MARKER.config) {
      clearInterval(markerTimer);
      notify(NOTIFY_NEW_PREVIEW_SESSION);
    } else if (message?.configuration) {
      await showConfiguration(client, context, message.configuration);
    }
  }

  const subscription = client
    .subscribe({
      query: APP_CONFIG_SUBSCRIPTION,
      variables: { liveConfigSessionId },
      fetchPolicy: 'no-cache',
    })
    .subscribe({
      next: ({ data, error }) => {
        if (data) receive(data).catch(report);
        else report(error);
      },
      error: report,
    });
  const unsubscribe = () => {
    clearInterval(markerTimer);
    subscription.unsubscribe();
  };

  return new Promise((resolve, reject) => {
    const stopWaiting = broadcaster.subscribe(eventPreviewEvents.APP_CONFIG_UPDATED, () => {
      stopWaiting?.();
      clearTimeout(timer);
      resolve({ unsubscribe });
    });
    const timer = setTimeout(() => {
      stopWaiting?.();
      unsubscribe();
      const session = `session ${liveConfigSessionId} in event ${eventId}`;
      reject(new Error(`Live app config subscription for ${session} timed out without receiving a value`));
    }, timeoutMs);
  });
}

/** Stores the configuration for the preview, and updates the screens. */
async function showConfiguration(
  client: ApolloClient,
  { environment, eventId, eventDatabase }: EventContextValue,
  configuration: object,
): Promise<void> {
  const type = 'PreviewAppConfiguration';
  await eventDatabase.saveDocument(type, eventId, { ...configuration, type, id: eventId });
  broadcaster.send(eventPreviewEvents.APP_CONFIG_UPDATED, configuration);
  for (const { updateCacheWithId } of [appConfigResolverDefinition, themeResolverDefinition]) {
    await updateCacheWithId(client, environment, eventId, eventId);
  }
}
