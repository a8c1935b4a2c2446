import { useEffect, useMemo, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { getDeviceTimezone } from '@/services/dates';
import { isAppInLivePreview } from '@/services/settings/configuration';
import { isProfileError } from '@/shared/people/useUserWithAppConfig';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { GET_EVENT_DATA, GUIDE_FILTERS, type GuideData } from './guideQuery';

export function useGuideQuery(eventId: string) {
  const { locale, selectedTimezone = getDeviceTimezone() } = useLocale();
  const { data, previousData, error, loading, refetch } = useQuery(GET_EVENT_DATA, {
    variables: { eventId, locale, selectedTimezone, ...GUIDE_FILTERS },
    fetchPolicy: isAppInLivePreview() ? 'network-only' : 'cache-and-network',
    errorPolicy: 'all',
    context: { acceptsPartialData: true },
  });
  // Shows the previous data while a query with new variables loads, so that the page keeps its scroll position.
  const { event, user } = data ?? previousData ?? {};
  const { eventDatabase } = useEventContext();
  const cards = [...(event?.speakersPaginated?.speakers ?? []), ...(event?.featuredSponsors ?? [])];
  const mayMoveCards = async (id: string) => {
    if (cards.some((card) => card.id === id)) return true;
    const speaker = await eventDatabase.getDocument<{ isFeaturedSpeaker?: boolean }>('Speaker', id);
    const exhibitor = await eventDatabase.getDocument<{ featured?: boolean }>('Exhibitor', id);
    const isSponsorshipLevel = !speaker && !exhibitor;
    return isSponsorshipLevel || Boolean(speaker?.isFeaturedSpeaker || exhibitor?.featured);
  };
  useRefetch(refetch, loading && !event, 'Speaker|Exhibitor|SponsorshipLevel', mayMoveCards);

  // The attendee's visible and scheduled sessions depend on the profile, which may still be loading while they are
  // read. They are therefore read again when the profile arrives or changes.
  const profileId = user?.profile?.id;
  const lastResult = useRef<{ profileId?: string | null }>(undefined);
  const hasSchedule = Boolean(user?.schedule?.length);
  useEffect(() => {
    if (!user) return;
    const isOutdated = lastResult.current
      ? lastResult.current.profileId !== profileId
      : profileId && !hasSchedule;
    lastResult.current = { profileId };
    if (isOutdated) tryFetch(refetch);
  }, [user, profileId, hasSchedule, refetch]);

  return {
    data: useMemo((): GuideData | undefined => (event && user ? { event, user } : undefined), [event, user]),
    hasFailed: Boolean(error) && !isProfileError(error),
    refetch,
  };
}
