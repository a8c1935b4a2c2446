import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { useNavigation } from '@/components/navigationHooks';
import type { ScheduleListProps } from '@/components/scheduleList/ScheduleList';
import { PaginatedListSpinner } from '@/components/spinners/PaginatedListSpinner';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import type { EnrollmentOptions } from '../enrollment/changeEnrollment';
import { useAddOrRemoveSessionForCurrentUser } from '../enrollment/useAddOrRemoveSessionForCurrentUser';
import { useBulkStreamStatusSubscription } from '../webcasts/useBulkStreamStatusSubscription';
import { useWebcastStreamStatusContext } from '../webcasts/webcastStreamStatusContext';

/**
 * Returns the handlers with which the rows of a schedule list open, add and remove sessions, and the `snackBar` that
 * the screen has to render.
 */
export function useSessionList(enrollment: EnrollmentOptions) {
  const { environment, eventId } = useEventContext();
  const { addOrRemoveSessionForCurrentUser, snackBar } = useAddOrRemoveSessionForCurrentUser(enrollment);
  const onSessionCardPress = useCallback(
    (sessionId: string) => {
      Keyboard.dismiss();
      NavigationActions.openSessionDetail(environment, eventId, sessionId);
    },
    [environment, eventId],
  );
  const list: ScheduleListProps = {
    addOrRemoveSessionForCurrentUser,
    onSessionCardPress,
    onAppointmentCardPress: (...appointment) =>
      NavigationActions.openViewAppointmentWebView(eventId, ...appointment),
  };
  return { list, snackBar };
}

interface Pages {
  hasNextPage: boolean;
  getNextPage: () => unknown;
  refetchAllPages: () => Promise<unknown>;
}

const nextPageSpinner = <PaginatedListSpinner />;

/** Does the same as `useSessionList` for a paginated list, which also shows which sessions are streaming. */
export function usePagedSessionList(
  { hasNextPage, getNextPage, refetchAllPages }: Pages,
  enrollment: EnrollmentOptions,
) {
  const { eventId } = useEventContext();
  const { isLoggedIn } = enrollment;
  const navigation = useNavigation();
  useBulkStreamStatusSubscription({ eventId, refetchData: refetchAllPages, isLoggedIn });
  const { isSessionStreaming } = useWebcastStreamStatusContext(isLoggedIn);
  const { list, snackBar } = useSessionList(enrollment);
  // Hides the spinner until the user nears the end of the list. Otherwise, it would animate far below the visible rows.
  const [hasNearedEnd, setHasNearedEnd] = useState(false);
  const paged: ScheduleListProps = {
    ...list,
    isSessionStreaming,
    listFooter: hasNextPage && hasNearedEnd ? nextPageSpinner : null,
    onEndReached() {
      // Behind another screen, a list has no height, so it counts as scrolled to its end all the time.
      if (!navigation.isFocused()) return;
      setHasNearedEnd(true);
      getNextPage();
    },
  };
  return { list: paged, snackBar };
}
