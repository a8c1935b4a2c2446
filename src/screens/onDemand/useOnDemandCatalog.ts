/*
 * Loads the event's recordings in pages and presents them as one growing list. The first page
 * comes from a cached query, and later ones are fetched by `loadMore` and held in state. On each
 * change the two are joined, provided that the later rows still follow the first page. The last
 * row's ID is the cursor for the next request, so pages have to be loaded one after another.
 */
import { useApolloClient } from '@apollo/client/react';
import { useMemo, useRef, useState } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_ATTENDEE_ON_DEMAND_CATALOG } from '@/graphql/operations/onDemand';
import { useLocale } from '@/localization/LocaleContext';
import type { ResultOf } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useNetworkState } from '@/services/network';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useLogError } from '@/shared/tracking/useLogError';

const PAGE_SIZE = 30;
const FAILURE = 'Error fetching GET_ATTENDEE_ON_DEMAND_CATALOG';

const logger = new Logger('OnDemandListScreen');

/**
 * Reads only the first section. Missing data gives no rows and a count of 0, so callers need no
 * check of their own.
 */
function readPage(data?: ResultOf<typeof GET_ATTENDEE_ON_DEMAND_CATALOG>) {
  const [section] = data?.getAttendeeOnDemandCatalogV2?.sections ?? [];
  const rows = (section?.videos ?? []).map(
    ({ id, sessionId, displayName, session, thumbnail, duration }) => ({
      id,
      sessionId,
      title: displayName,
      date: session?.start,
      thumbnailUrl: thumbnail,
      duration,
    }),
  );
  return { rows, videoCount: section?.videoCount ?? 0 };
}

export type Recording = ReturnType<typeof readPage>['rows'][number];

/** Whether there may be another page after the rows. */
export type NextPageStatus = 'more' | 'failed' | 'none';

interface LaterPages {
  /** The ID of the first page's last row. Once it has changed, these later pages no longer follow the first one. */
  after?: string;
  /**
   * In the state, these are only the rows after the first page. The joined value below has the
   * same type, but includes the first page's rows.
   */
  rows: Recording[];
  nextPage: NextPageStatus;
}

/** Returns the event's recordings, page by page. Only the first page is cached. */
export function useOnDemandCatalog() {
  const client = useApolloClient();
  const { eventId, environment } = useEventContext();
  const { locale } = useLocale();
  const criteria = { locale, sectionLimit: PAGE_SIZE };
  // Identifies the login whose token is to be renewed if it has expired.
  const context = useMemo(() => ({ eventId, environment }), [eventId, environment]);
  const query = useQuery(GET_ATTENDEE_ON_DEMAND_CATALOG, { variables: { criteria }, context });
  const [later, setLater] = useState<LaterPages>();
  // A ref changes at once, while state would still be old for a second call before the next
  // render.
  const isLoadingMore = useRef(false);

  useLogError(logger, FAILURE, query.error);
  // This and the retry below fetch only the first page again. A later page that failed waits for
  // `loadMore`.
  useNetworkState({ didComeBackOnline: () => tryFetch(query.refetch) });
  useRetryAfterFailure(query.error, query.refetch);

  // With 30 rows and a `videoCount` of 45 there is more, with 30 of 30 there is none. If a refetch
  // changes the first page's last row, the later rows are left out and paging starts again after
  // the new one.
  const { after, rows, nextPage } = useMemo((): LaterPages => {
    const first = readPage(query.data);
    const after = first.rows.at(-1)?.id;
    if (later && later.after === after) return { ...later, rows: [...first.rows, ...later.rows] };
    return {
      after,
      rows: first.rows,
      nextPage: after && first.videoCount > first.rows.length ? 'more' : 'none',
    };
  }, [query.data, later]);

  async function loadMore() {
    if (isLoadingMore.current || nextPage === 'none') return;
    // The rows are marked with the `after` of the render that requested them. If the first page
    // has changed by the time they arrive, the mark no longer matches and they aren't shown.
    const append = (page: Recording[], nextPage: NextPageStatus) =>
      setLater((held) => ({
        after,
        nextPage,
        rows: [...(held && held.after === after ? held.rows : []), ...page],
      }));
    isLoadingMore.current = true;
    // Replaces the retry button with the spinner while the request runs, and keeps the rows.
    if (nextPage === 'failed') append([], 'more');
    try {
      const { data } = await client.query({
        query: GET_ATTENDEE_ON_DEMAND_CATALOG,
        variables: { criteria: { ...criteria, sectionId: 'DEFAULT', latestPaginationId: rows.at(-1)?.id } },
        fetchPolicy: 'no-cache',
        context,
      });
      const page = readPage(data).rows;
      // Only an empty page ends the list. After 30 and 15 rows the status is still `more`, and one
      // further request finds nothing.
      append(page, page.length > 0 ? 'more' : 'none');
    } catch (error) {
      logger.error(FAILURE, error);
      append([], 'failed');
    } finally {
      // Also runs after a failure, as a retry would otherwise be ignored for good.
      isLoadingMore.current = false;
    }
  }

  // The query supplies the loading and error states, but its value is replaced by the joined rows.
  return { state: toLoadable(query, () => rows), nextPage, loadMore };
}
