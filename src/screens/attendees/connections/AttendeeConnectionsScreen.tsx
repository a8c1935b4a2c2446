import { useRef, useState } from 'react';
import type { ContactRow } from '@/components/contacts/ContactList';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { NextPageFooter } from '@/components/spinners/NextPageFooter';
import { useEventContext } from '@/database/eventContext';
import type { SEARCH_ATTENDEE_MUTUAL_CONNECTIONS } from '@/graphql/operations/attendeeDirectory';
import { useLocale } from '@/localization/LocaleContext';
import type { Translate } from '@/localization/translate';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import type { ResultOf } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { toListItem } from '@/shared/connections/connectionLists';
import { LockedConnections, OfflineConnections } from '@/shared/connections/unavailableConnections';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { withNetworkCheck } from '@/shared/gates/withNetworkCheck';
import { useLogError } from '@/shared/tracking/useLogError';
import { AttendeesOfflineNotice } from '../AttendeesUnavailableScreen';
import { AttendeeConnectionsScreenView } from './AttendeeConnectionsScreenView';
import { useConnectionsOf } from './useConnectionsOf';

type ConnectionsResult = ResultOf<typeof SEARCH_ATTENDEE_MUTUAL_CONNECTIONS>;

const { CONNECTED, NOT_CONNECTED } = ATTENDEE_CONNECTION_STATUS;

const logger = new Logger('AttendeeDetailScreen');

/** Returns the rows of the list. Attendees with whom the user is connected, too, get the border for connections. */
const toRows = (result: ConnectionsResult, translate: Translate): ContactRow[] =>
  (result.searchAttendeeMutualConnections?.data ?? []).map((entry) => ({
    ...toListItem({ ...entry, requestedDate: null, connectedDate: null }, CONNECTED, translate),
    connectionStatus: entry.mutual ? CONNECTED : NOT_CONNECTED,
  }));

/**
 * Adds a page to the list. The user may already be listed, after accepting an invitation, so duplicates are removed.
 */
function appendPage(list: ConnectionsResult, next: ConnectionsResult, token: string): ConnectionsResult {
  const loaded = list.searchAttendeeMutualConnections;
  const page = next.searchAttendeeMutualConnections;
  if (!page?.data || loaded?.paging?.nextToken !== token) return list;
  const entries = new Map([...(loaded.data ?? []), ...page.data].map((entry) => [entry.attendeeId, entry]));
  return { searchAttendeeMutualConnections: { ...page, data: [...entries.values()] } };
}

function ConnectionsOfAttendee() {
  const { attendeeId } = useNavigationParams('AttendeeConnections');
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const query = useConnectionsOf(attendeeId);
  useLogError(logger, 'Error loading attendee detail', query.error);

  const token = query.data?.searchAttendeeMutualConnections?.paging?.nextToken;
  const isFetchingPage = useRef(false);
  const [failedToken, setFailedToken] = useState<string>();

  async function loadMore(): Promise<void> {
    if (!token || isFetchingPage.current) return;
    isFetchingPage.current = true;
    setFailedToken(undefined);
    try {
      await query.fetchMore({
        variables: { criteria: { token } },
        updateQuery: (list, { fetchMoreResult }) => appendPage(list, fetchMoreResult, token),
      });
    } catch (error) {
      logger.warn('Could not fetch more connections', error);
      setFailedToken(token);
    } finally {
      isFetchingPage.current = false;
    }
  }

  const state = attendeeId
    ? toLoadable(query, (result) => toRows(result, translate))
    : { is: 'ready' as const, value: [] };
  return (
    <>
      <LoadableScreen state={state} title={translate('Profile-Menu-Connections')}>
        {(connections, bindings) => (
          <AttendeeConnectionsScreenView
            {...bindings}
            connections={connections}
            onAttendeePress={(id) => NavigationActions.pushAttendeeDetail(eventId, id)}
            onLoadMore={loadMore}
            footer={token ? <NextPageFooter hasFailed={failedToken === token} onRetry={loadMore} /> : null}
          />
        )}
      </LoadableScreen>
      <AttendeesOfflineNotice />
    </>
  );
}

export const AttendeeConnectionsScreen = withAccessCheck(
  withNetworkCheck(ConnectionsOfAttendee, OfflineConnections),
  'LockedAttendees',
  LockedConnections,
);
