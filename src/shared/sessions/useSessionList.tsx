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

/** What the rows of a schedule list do: open, add and remove. The screen places `snackBar`. */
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

/** The same for a list that is read page by page, and tells which sessions are streaming. */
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
  // The spinner would otherwise turn from the start, many screens below what people see.
  const [hasNearedEnd, setHasNearedEnd] = useState(false);
  const paged: ScheduleListProps = {
    ...list,
    isSessionStreaming,
    listFooter: hasNextPage && hasNearedEnd ? nextPageSpinner : null,
    onEndReached() {
      // Hidden behind another screen, a list has no height and is always at its end.
      if (!navigation.isFocused()) return;
      setHasNearedEnd(true);
      getNextPage();
    },
  };
  return { list: paged, snackBar };
}
