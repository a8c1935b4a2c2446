import { useEffect, useState } from 'react';
import { track } from '@/account/analytics/track';
import { useDebounceValue } from '@/components/forms/useDebounceValue';
import { Logger } from '@/services/logging/logger';
import { useNetInfo } from '@/services/network';
import { type FoundEvent, searchEvents } from './eventSearch';
import { sortResultsByTimeOverride } from './eventsByTime';

type Found = Record<'current' | 'past', FoundEvent[]>;

interface Search {
  /** The results of the last successful search. */
  found: Found;
  status: 'searching' | 'done' | 'failed';
}

/** How long the user has to stop typing before a search starts, in milliseconds. */
const DEBOUNCE_DELAY_MS = 300;
const MIN_TERM_LENGTH = 3;

const NOTHING: Search = { found: { current: [], past: [] }, status: 'done' };

const logger = new Logger('EventSearchList');

/** Searches for events, and returns the results. Each submission repeats the search. */
export function useEventSearch(searchTerm: string, submissions: number, timeOverride?: Date): Search {
  const query = useDebounceValue(searchTerm, DEBOUNCE_DELAY_MS);
  const isReachable = useNetInfo().isInternetReachable === true;
  const [search, setSearch] = useState(NOTHING);

  useEffect(() => {
    if (!isReachable || query.length < MIN_TERM_LENGTH) return setSearch(NOTHING);
    let isAwaited = true;
    const isFullSearch = submissions > 0;
    setSearch(({ found }) => ({ found, status: 'searching' }));
    searchEvents(query, { isFullSearch }).then(
      (outcome) => {
        if (!isAwaited) return;
        const found = timeOverride
          ? sortResultsByTimeOverride(outcome, timeOverride)
          : { current: outcome.current.events, past: outcome.past.events };
        if (found.current.length + found.past.length === 0) {
          track({
            id: isFullSearch ? 'event_full_search_returned_empty' : 'event_quick_search_returned_empty',
            query,
          });
        }
        setSearch({ found, status: 'done' });
      },
      (error) => {
        logger.error('error: ', error);
        if (isAwaited) setSearch(({ found }) => ({ found, status: 'failed' }));
      },
    );
    return () => {
      isAwaited = false;
    };
  }, [query, submissions, isReachable, timeOverride]);

  return query === searchTerm ? search : { ...search, status: 'searching' };
}
