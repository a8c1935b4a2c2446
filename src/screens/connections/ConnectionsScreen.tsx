import { NetworkStatus } from '@apollo/client';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { FocusAwareSnackbar } from '@/components/snackbar/FocusAwareSnackbar';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { NextPageFooter } from '@/components/spinners/NextPageFooter';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { CONNECTED_CRITERIA, PENDING_CRITERIA } from '@/shared/connections/connectionLists';
import { LockedConnections, OfflineConnections } from '@/shared/connections/unavailableConnections';
import { useAttendeeConnections } from '@/shared/connections/useAttendeeConnections';
import { displayableCommunityBlocks } from '@/shared/contentVisibility/visibilityRules';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { withNetworkCheck } from '@/shared/gates/withNetworkCheck';
import { useUserWithAppConfig } from '@/shared/people/useUserWithAppConfig';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { ConnectionsScreenView } from './ConnectionsScreenView';

const MIN_RELOAD_TIME_MS = 1000;
const ON_TOP = { zIndex: 1000 };

/**
 * Loads the lists again when the user returns to the screen, if a connection was changed on another screen meanwhile.
 */
function useReloadOnReturn(reload: () => Promise<unknown>, onError: (hasFailed: boolean) => void) {
  const [isOutdated, setIsOutdated] = useState(false);
  const latest = useRef(reload);
  latest.current = reload;

  useFocusEffect(
    useCallback(() => {
      if (!isOutdated) return;
      let timer: ReturnType<typeof setTimeout>;
      const pause = new Promise((resolve) => {
        timer = setTimeout(resolve, MIN_RELOAD_TIME_MS);
      });
      Promise.all([latest.current().catch(() => onError(true)), pause]).then(() => setIsOutdated(false));
      return () => clearTimeout(timer);
    }, [isOutdated, onError]),
  );
  return [isOutdated, setIsOutdated] as const;
}

/** Returns the function that opens the list of attendees, or `undefined` if the event has none for the user. */
function useOpenAttendees(): (() => void) | undefined {
  const { eventId } = useEventContext();
  const { data } = useUserWithAppConfig(eventId);
  const areas = displayableCommunityBlocks(data?.event?.appConfig ?? {}, data?.event?.user, []);
  return areas.includes('ATTENDEE') ? () => NavigationActions.openAttendees(eventId) : undefined;
}

const renderFooter = ({
  hasNextPage,
  hasPageFailed,
  onLoadMore,
}: ReturnType<typeof useAttendeeConnections>) =>
  hasNextPage ? <NextPageFooter hasFailed={hasPageFailed} onRetry={onLoadMore} /> : null;

function Connections({ isOnline }: { isOnline: boolean | null }) {
  const { factOrigin } = useNavigationParams('Connections');
  useScreenViewTracking({ id: 'View Connections Page', factOrigin });
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const openAttendees = useOpenAttendees();
  const pending = useAttendeeConnections({ criteria: PENDING_CRITERIA });
  const connected = useAttendeeConnections({ criteria: CONNECTED_CRITERIA });
  const [hasError, setHasError] = useState(false);

  const reload = () => Promise.all([pending.refetchConnectionsData(), connected.refetchConnectionsData()]);
  const [isOutdated, setIsOutdated] = useReloadOnReturn(reload, setHasError);
  const statuses = [pending.connectionsNetworkStatus, connected.connectionsNetworkStatus];
  const isLoading = isOutdated || statuses.includes(NetworkStatus.loading);
  // Only if neither list has loaded. Otherwise the loaded list would move under the user's finger, and lose all pages
  // except the first.
  useRetryAfterFailure(!isLoading && pending.isUnread && connected.isUnread, reload);

  return (
    <>
      <LoadableScreen
        title={translate('Profile-Menu-Connections')}
        state={isLoading ? { is: 'loading' } : { is: 'ready', value: undefined }}
      >
        {(_, bindings) => (
          <ConnectionsScreenView
            bindings={bindings}
            pendingRequests={pending.connectionsData}
            connectedAttendees={connected.connectionsData}
            isIncomplete={pending.isUnread || connected.isUnread}
            isReloading={statuses.includes(NetworkStatus.refetch)}
            onLoadMorePendingRequests={pending.onLoadMore}
            onLoadMoreConnectedAttendees={connected.onLoadMore}
            pendingRequestsFooter={renderFooter(pending)}
            connectedAttendeesFooter={renderFooter(connected)}
            onAcceptPress={pending.onAcceptInvitation}
            onIgnorePress={pending.onIgnoreInvitation}
            onError={setHasError}
            onRefresh={reload}
            onViewAttendeesPress={openAttendees}
            onAttendeePress={(id) => NavigationActions.openAttendeeDetail(eventId, id, setIsOutdated)}
            testID="Connections"
          />
        )}
      </LoadableScreen>
      <OfflineSnackbar visible={isOnline === false} style={ON_TOP} />
      <FocusAwareSnackbar
        visible={hasError}
        title={translate('Connect-Error-Toast-Message')}
        duration="short"
        onDismiss={() => setHasError(false)}
        style={ON_TOP}
        testID="connect-snackbar"
      />
    </>
  );
}

/** Shows the user's unanswered invitations, and the user's connections below. */
export const ConnectionsScreen = withAccessCheck(
  withNetworkCheck(Connections, OfflineConnections),
  'LockedConnections',
  LockedConnections,
);
