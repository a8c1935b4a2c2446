import { useEffect, useState } from 'react';
import { useNavigationRef } from '@/components/navigationHooks';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { Broadcaster } from '@/services/broadcaster';

interface ScheduleChange {
  sessionId: string;
  wasAdded: boolean;
  startTime: string | null;
}

const SCHEDULE_CHANGED = 'scheduleChanged';
const changes = new Broadcaster('ScheduleChanges');

/**
 * Shows the snackbar about a schedule change on the focused screen, since the one that made the change may have closed.
 * Without a change, it hides the snackbar.
 */
export const confirmScheduleChange = (change?: ScheduleChange): void =>
  changes.send(SCHEDULE_CHANGED, change);

export function EnrollmentSnackbar() {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const navigation = useNavigationRef();
  const [change, setChange] = useState<ScheduleChange>();

  useEffect(
    () =>
      changes.subscribe(SCHEDULE_CHANGED, (next?: ScheduleChange) =>
        setChange(navigation.current.isFocused() ? next : undefined),
      ),
    [navigation],
  );

  if (!change) return null;
  const view = {
    label: translate('View-Toast-Label'),
    testID: 'session-enrollment-toast-view-button',
    onPress: () => NavigationActions.openSchedule(environment, eventId, change.startTime),
  };
  return (
    <Snackbar
      // A new key restarts the snackbar's timer for each change.
      key={`${change.sessionId} ${change.wasAdded}`}
      visible
      title={translate(change.wasAdded ? 'Session-Register-Message' : 'Session-UnRegister-Message')}
      action={change.wasAdded ? view : undefined}
      duration={2000}
      onDismiss={() => setChange(undefined)}
      testID="session-enrollment-toast"
    />
  );
}
