/*
 * Watches the first page as a query, keeps later pages in a separate store, and joins the two into
 * one list. The joined records are filtered, turned into rows and grouped into sections. The last
 * joined page supplies the token with which `onLoadMore` requests the next one. A change of the
 * search replaces the store, so pages of different searches don't mix.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useMemo, useState, useSyncExternalStore } from 'react';
import { formatSectionListData } from '@/components/contacts/formatSectionListData';
import { useQuery } from '@/graphql/client';
import { GET_ATTENDEES_ONLINE } from '@/graphql/operations/attendeeDirectory';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { createLaterPages } from '../refetch/laterPages';
import { createAttendeeRowMapper, joinSearchPages } from './attendeeRows';
import type { AttendeeSortKey } from './useAttendeeListLabels';

/**
 * Later pages have this size even if `limit` differs: with a limit of 10, the first two pages hold
 * up to 10 and 25 attendees.
 */
const PAGE_SIZE = 25;

export interface AttendeeSearchFilter {
  regQuestions: { questionId: string; values: string[] }[];
}

interface Options {
  currentUserId?: string | null;
  searchTerm?: string;
  sortOption?: { key?: AttendeeSortKey };
  /** Whether the results include the current user. */
  currentUserIsVisible?: boolean;
  skip?: boolean;
  shouldFetchContectionStatus?: boolean;
  filter?: AttendeeSearchFilter | null;
  recommended?: boolean;
  /** Size of the first page. */
  limit?: number;
  fetchPolicy?: WatchQueryFetchPolicy;
  filterOutAttendeeIds?: ReadonlySet<string>;
}

const logger = new Logger('useAttendeeSearch');

/**
 * Searches the event's attendees, and returns them in the sections of a contact list. The service filters, sorts and
 * paginates them.
 */
export function useAttendeeSearch({
  currentUserId,
  searchTerm: term,
  sortOption: { key: sort } = {},
  currentUserIsVisible = false,
  skip = false,
  shouldFetchContectionStatus = false,
  filter,
  recommended = false,
  limit = PAGE_SIZE,
  fetchPolicy = 'cache-and-network',
  filterOutAttendeeIds,
}: Options = {}) {
  const { translate } = useLocale();
  const criteria = {
    term: term || undefined,
    sort,
    filter: filter ?? undefined,
    recommendations: recommended,
    pageCriteria: { limit },
  };
  const query = useQuery(GET_ATTENDEES_ONLINE, { variables: { criteria }, fetchPolicy, skip });
  const { client, error, networkStatus, loading } = query;
  // Drops any result that the query still holds, so that a skipped search lists nobody.
  const data = skip ? undefined : query.data;

  // `criteria` is a new object on each render, so its text serves as the memo key. Undefined
  // fields are left out of the text, and an empty term counts as undefined, so clearing the search
  // box gives the same key as never having typed.
  const search = JSON.stringify(criteria);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search needs a new store for its later pages
  const later = useMemo(() => createLaterPages(client, GET_ATTENDEES_ONLINE, {}), [client, search]);
  const laterPages = useSyncExternalStore(later.subscribe, later.read);
  const { attendees, pagination } = useMemo(() => joinSearchPages(data, laterPages), [data, laterPages]);

  // The options decide a row's content, so a change of one needs a new mapper; the old one would
  // return rows that it made earlier.
  const toRow = useMemo(
    () =>
      createAttendeeRowMapper({ sortBy: sort, withConnectionStatus: shouldFetchContectionStatus, translate }),
    [sort, shouldFetchContectionStatus, translate],
  );
  const formattedData = useMemo(() => {
    // Filtering happens after the pages are joined, so a full page can add fewer than 25 rows.
    const listed = attendees.filter(
      ({ id }) => !filterOutAttendeeIds?.has(id) && (currentUserIsVisible || id !== currentUserId),
    );
    return formatSectionListData(listed.map(toRow), sort);
  }, [attendees, toRow, sort, filterOutAttendeeIds, currentUserIsVisible, currentUserId]);

  const token = pagination?.nextToken;
  // A failure is tied to the store and token it arose from. Once the search or the next token
  // changes, it no longer matches and needs no reset.
  const [failure, setFailure] = useState<{ later: typeof later; token: string }>();

  async function onLoadMore(): Promise<void> {
    // There is no token before the first page arrives, although `hasNextPage` is already true
    // then.
    if (!token) return;
    setFailure(undefined);
    try {
      await later.load(token, {
        criteria: { term: criteria.term, sort, pageCriteria: { limit: PAGE_SIZE, token } },
      });
    } catch (pageError) {
      logger.warn('Could not fetch more attendees', pageError);
      setFailure({ later, token });
    }
  }

  async function refetch(): Promise<void> {
    // The later pages are cleared only after the first has been fetched again. The list stays
    // complete in the meantime, and keeps its pages if the request fails.
    await query.refetch();
    later.clear();
    setFailure(undefined);
  }

  // `hasNextPage` compares the total with the count before filtering, because the service's total
  // doesn't know whom this hook leaves out.
  return {
    formattedData,
    data,
    onLoadMore,
    refetch,
    error,
    networkStatus,
    loading,
    hasNextPage: !data || (Boolean(token) && attendees.length !== pagination?.totalCount),
    /** Whether the next page has failed to load. `onLoadMore` retries. */
    hasPageFailed: failure?.later === later && failure.token === token,
  };
}
