import { useMemo, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import { GET_SPEAKERS, type ListedSpeaker } from './speakerOperations';
import { createSpeakerSectioner, SORT_PARAMS, type SpeakerSortKey } from './speakerRows';

interface SpeakersResult {
  speakers?: readonly ListedSpeaker[];
  key: SpeakerSortKey;
  searchTerm: string;
  hasFeaturedSpeakers: boolean;
}

export function useSpeakers(sortKey: SpeakerSortKey, searchTerm: string, featured: boolean) {
  const { eventId } = useEventContext();
  const { locale, translate } = useLocale();
  const query = usePaginatedData({
    query: GET_SPEAKERS,
    documentType: 'Speaker',
    variables: { eventId, searchTerm, sortBy: SORT_PARAMS[sortKey], locale, featured },
    getValueFromObject: (data) => data?.event?.speakersPaginated,
    setValue: ({ event }, paginatedData) => ({
      event: event && { ...event, speakersPaginated: { ...event.speakersPaginated, paginatedData } },
    }),
  });

  // Keeps the last result while a new search loads, so that the rows stay in their sections.
  const lastResult = useRef<SpeakersResult>({ key: sortKey, searchTerm, hasFeaturedSpeakers: false });
  if (query.data) {
    const hasFeaturedSpeakers = Boolean(query.data.event?.firstFeatured.speakers.length);
    lastResult.current = { speakers: query.paginatedData, key: sortKey, searchTerm, hasFeaturedSpeakers };
  }
  const { speakers, key, hasFeaturedSpeakers } = lastResult.current;
  const toSections = useMemo(() => createSpeakerSectioner(key, translate), [key, translate]);
  return {
    sections: useMemo(() => toSections(speakers ?? []), [speakers, toSections]),
    answeredTerm: lastResult.current.searchTerm,
    hasFeaturedSpeakers,
    loading: !speakers && !query.error,
    error: Boolean(query.error),
    hasNextPage: query.hasNextPage,
    getNextPage: () => query.getNextPage(),
    refetch: () => query.refetch(),
  };
}
