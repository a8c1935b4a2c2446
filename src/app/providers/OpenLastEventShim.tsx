import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { NavigationActions } from '@/navigation/navigationActions';
import { isEventOpen, navigationRef, waitForNavigation } from '@/navigation/navigationRef';
import { navigatorRoutes } from '@/navigation/routes';
import { resumeDeletions } from '@/replication/eventActions';
import { getLastOpenedEvent, updateLastOpenedEvent } from '@/replication/eventRecords';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

const { MagicLinkNavigator } = navigatorRoutes.EventSearchNavigator.screens;

const logger = new Logger('OpenLastEventShim');

/**
 * Resumes at startup what the end of the app has interrupted: opens the last event, and completes deletions of events.
 */
export function OpenLastEventShim() {
  const client = useApolloClient();

  useEffect(() => {
    openLastEvent(client).catch((failure: unknown) => {
      logger.error(`Error in openLastEvent: ${toError(failure).message}`);
    });
    resumeDeletions(client).catch((error) => logger.error('Could not finish the deletion of events', error));
  }, [client]);

  return null;
}

async function openLastEvent(client: ApolloClient): Promise<void> {
  const { environment, eventId } = (await getLastOpenedEvent(client)) ?? {};
  if (!environment || !eventId) return;
  // Cleared before the event opens: if the event crashes the app, that happens only once.
  await updateLastOpenedEvent(client, null, null);
  await waitForNavigation();
  // A link that has launched the app takes precedence. It has opened another event, or a certain screen of this one.
  const isFollowingMagicLink = (navigationRef.getCurrentRoute()?.name ?? '') in MagicLinkNavigator.screens;
  if (!isEventOpen() && !isFollowingMagicLink) NavigationActions.openEvent(environment, eventId);
}
