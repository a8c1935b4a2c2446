/*
 * Shares the open event with components through a React context, and makes its absence an error
 * instead of an undefined value.
 */
import { createContext, useContext } from 'react';
import { Logger } from '@/services/logging/logger';
import type { EventContextValue } from './eventDatabase';

const logger = new Logger('EventContext');

/** Provides the open event to all components on its screens. */
export const EventContext = createContext<EventContextValue | undefined>(undefined);

export function useEventContext(): EventContextValue {
  const context = useContext(EventContext);
  // The context's default is undefined, so this is the case without a provider above the
  // component.
  if (!context) {
    logger.error('EventContext value not set, make sure the EventProvider is a parent component');
    throw new Error('Context not set');
  }
  return context;
}
