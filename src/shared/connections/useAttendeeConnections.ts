import { useEffect, useMemo, useRef, useState } from 'react';
import { useIsMounted } from '@/components/useIsMounted';
import { useQuery } from '@/graphql/client';
import { SEARCH_ATTENDEE_CONNECTIONS } from '@/graphql/operations/attendeeDirectory';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from '../alerts/useShowAlert';
import { appendPage, type ConnectionCriteria, type ConnectionListItem, toListItem } from './connectionLists';
import { useConnectionRequests } from './useConnectionRequests';

const logger = new Logger('useAttendeeConnections');

interface Options {
  criteria: ConnectionCriteria;
  skip?: boolean;
  factOrigin?: string;
}

/**
 * Accepts or ignores an invitation. Resolves to undefined if the request has failed, or if another one for the same
 * attendee is still running.
 */
export type AnswerInvitation = (
  item: Pick<ConnectionListItem, 'id' | 'contactId'> & Partial<Pick<ConnectionListItem, 'fullName'>>,
  onError: (hasFailed: boolean) => void,
) => Promise<{ success: true } | undefined>;

/** Returns the user's pending invitations or connections, page by page. */
export function useAttendeeConnections({
  criteria,
  skip = false,
  factOrigin = 'PendingConnectionList',
}: Options) {
  const { translate } = useLocale();
  const requests = useConnectionRequests(factOrigin);
  const isMounted = useIsMounted();
  const { showErrorAlert } = useShowAlert();
  const { data, error, networkStatus, refetch, fetchMore } = useQuery(SEARCH_ATTENDEE_CONNECTIONS, {
    variables: { criteria },
    fetchPolicy: 'cache-and-network',
    // Keeps the later pages when an accepted or ignored invitation changes the cached list.
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
    skip,
  });
  useEffect(() => {
    if (error) logger.error(`error fetching attendee connections data, error message: ${error}`);
  }, [error]);

  const connections = data?.searchAttendeeConnections?.data;
  const connectionsData = useMemo(
    () => (connections ?? []).map((connection) => toListItem(connection, criteria.status, translate)),
    [connections, criteria.status, translate],
  );

  const token = data?.searchAttendeeConnections?.paging?.nextToken;
  const requestedToken = useRef<string>(undefined);
  const [failedToken, setFailedToken] = useState<string>();
  // A refetch, also by another screen, brings back an earlier token, whose page then has to load again.
  if (requestedToken.current !== token) requestedToken.current = undefined;

  async function onLoadMore(): Promise<void> {
    if (!token || token === requestedToken.current) return;
    requestedToken.current = token;
    setFailedToken(undefined);
    try {
      await fetchMore({
        variables: { criteria: { ...criteria, token } },
        updateQuery: (list, { fetchMoreResult }) => appendPage(list, fetchMoreResult, token),
      });
    } catch (failure) {
      requestedToken.current = undefined;
      setFailedToken(token);
      logger.error('Could not fetch more connections', failure);
    }
  }

  async function refetchConnectionsData(): Promise<void> {
    await refetch();
    requestedToken.current = undefined;
  }

  const answer =
    (kind: 'accept' | 'decline'): AnswerInvitation =>
    async (item, onError) => {
      try {
        if (!(await requests[kind](item))) return undefined;
      } catch (failure) {
        if (isMounted()) onError(true);
        else
          showErrorAlert({ headerText: item.fullName, bodyText: translate('Connect-Error-Toast-Message') });
        logger.error(`Error ${kind} attendee connection`, failure);
        return undefined;
      }
      return { success: true };
    };

  return {
    connectionsData,
    connectionsNetworkStatus: networkStatus,
    /** Whether the service hasn't returned any data yet. */
    isUnread: !data,
    refetchConnectionsData,
    onLoadMore,
    hasNextPage: Boolean(token),
    /** Whether the next page has failed to load. `onLoadMore` retries. */
    hasPageFailed: Boolean(token) && failedToken === token,
    onAcceptInvitation: answer('accept'),
    onIgnoreInvitation: answer('decline'),
  };
}
