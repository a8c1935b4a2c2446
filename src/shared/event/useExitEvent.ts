import { useCallback } from 'react';
import { Analytics } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { removeFromLogContext } from '@/services/logging/logging';
import { setDatadogAttributes, setDatadogUser } from '@/services/reporting/datadog';

/** Leads back to the list of events. What is reported from then on belongs to no event and to nobody. */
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
