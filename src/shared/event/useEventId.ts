import { useContext } from 'react';
import { EventContext } from '@/database/eventContext';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('useEventId');

/** Returns the id of the open event, or an empty string outside events. */
export function useEventId(): string {
  const eventId = useContext(EventContext)?.eventId ?? '';
  if (!eventId) logger.error('No eventId found, this hook needs an EventProvider');
  return eventId;
}
