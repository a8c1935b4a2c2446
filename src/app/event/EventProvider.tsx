import { useApolloClient } from '@apollo/client/react';
import { type ReactNode, useEffect, useState } from 'react';
import { EventContext } from '@/database/eventContext';
import { type EventContextValue, openEventDatabase } from '@/database/eventDatabase';
import { UnreadableDatabaseError } from '@/platform/documentDatabase';
import { closeEvent, deleteEvent } from '@/replication/eventActions';
import { toError } from '@/services/errors';
import { assertEventKey } from '@/services/eventKey';
import type { Loadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { CorruptDBErrorModal } from '../shell/CorruptDBErrorModal';
import { EventLoadingScreen } from './EventLoadingScreen';
import { LaunchErrorScreen } from './LaunchErrorScreen';

interface Props {
  /** Comes from the URL that opened the event, so it can be any text or missing. */
  environment?: string;
  eventId?: string;
  children: ReactNode;
}

const logger = new Logger('EventLaunch:EventProvider');

async function openEvent(environment?: string, eventId?: string): Promise<EventContextValue> {
  if (!environment || !eventId) throw new Error('Environment or event not specified.');
  assertEventKey(environment, eventId);
  return { environment, eventId, eventDatabase: await openEventDatabase(environment, eventId) };
}

const close = (context: EventContextValue) =>
  closeEvent(context).catch((failure: unknown) => {
    logger.error(`Could not close event: ${toError(failure).message}`);
  });

/** Opens the event's database for its screens. The database stays open when the user leaves the event. */
export function EventProvider({ environment, eventId, children }: Props) {
  const client = useApolloClient();
  const [event, setEvent] = useState<Loadable<EventContextValue>>({ is: 'loading' });
  const [attempt, setAttempt] = useState(1);

  useEffect(() => {
    let isShown = true;
    const retry = () => {
      setEvent({ is: 'loading' });
      setAttempt(attempt + 1);
    };
    const opening = openEvent(environment, eventId);
    opening.then(
      (value) => isShown && setEvent({ is: 'ready', value }),
      (failure: unknown) => {
        const error = toError(failure);
        logger.error(`Could not create event Context: ${error.message}`);
        if (isShown) setEvent({ is: 'failed', error, retry });
      },
    );
    return () => {
      isShown = false;
      opening.then(close, () => undefined);
    };
  }, [environment, eventId, attempt]);

  if (event.is === 'failed') {
    if (!environment || !eventId || !(event.error instanceof UnreadableDatabaseError)) {
      return <LaunchErrorScreen />;
    }
    return (
      <CorruptDBErrorModal
        reset={() => deleteEvent(client, environment, eventId)}
        onResetComplete={event.retry}
      />
    );
  }
  if (event.is === 'ready') return <EventContext value={event.value}>{children}</EventContext>;
  return environment && eventId ? <EventLoadingScreen environment={environment} eventId={eventId} /> : null;
}
