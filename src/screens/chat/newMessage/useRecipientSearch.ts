import { useDebounceValue } from '@/components/forms/useDebounceValue';
import { useAttendeeSearch } from '@/shared/attendeeSearch/useAttendeeSearch';
import { useChatUser } from '../useChatUser';

const DEBOUNCE_DELAY_MS = 200;

/** Searches for attendees by name once the user stops typing. Returns the first page of results. */
export function useRecipientSearch(term: string, filterOutAttendeeIds?: ReadonlySet<string>) {
  const { attendeeId, hasConnections } = useChatUser();
  const searchTerm = useDebounceValue(term, DEBOUNCE_DELAY_MS);
  const { formattedData, loading, error, refetch } = useAttendeeSearch({
    currentUserId: attendeeId,
    searchTerm,
    sortOption: { key: 'firstName' },
    skip: !searchTerm,
    shouldFetchContectionStatus: hasConnections,
    filterOutAttendeeIds,
  });
  const isAnswered = !!term && term === searchTerm && !loading;
  return {
    searchTerm,
    sections: formattedData,
    hasFailed: isAnswered && !!error,
    isEmpty: isAnswered && !error && formattedData.length === 0,
    refetch,
  };
}

export type RecipientSearch = ReturnType<typeof useRecipientSearch>;
