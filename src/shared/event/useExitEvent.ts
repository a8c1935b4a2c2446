import { useCallback } from 'react';
import { Analytics } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { removeFromLogContext } from '@/services/logging/logging';
import { setDatadogAttributes, setDatadogUser } from '@/services/reporting/datadog';

/**
 * Returns a function that opens the list of events. Before that, it removes the event and the attendee from what logs
 * and analytics report.
 */
export function useExitEvent(): { exitEvent: () => Promise<void> } {
  const { environment } = useEventContext();
  const exitEvent = useCallback(async () => {
    removeFromLogContext('eventId', 'attendeeId');
    await setDatadogUser(environment, {});
    await setDatadogAttributes(environment, {});
    Analytics.getInstance().clearBaseProperties();
    NavigationActions.exitEvent();
  }, [environment]);
  return { exitEvent };
}
