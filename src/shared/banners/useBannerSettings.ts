/*
 * Queries the event's banner settings in the user's language and picks the banners for one page,
 * showing a cached response while a new one loads.
 */
import { useMemo } from 'react';
import { useQuery } from '@/graphql/client';
import { GET_PAGE_BANNER_CONFIG } from '@/graphql/operations/banners';
import { useLocale } from '@/localization/LocaleContext';
import type { Banner } from './bannerPlacements';
import { findBannersToShow } from './findBannersToShow';

/**
 * Shared by all calls, so that the result keeps its identity while there is no data.
 */
const NONE: Banner[] = [];

export function useBannerSettings(eventId: string, location: string, locationId: string | null): Banner[] {
  const { locale, localeId } = useLocale();
  const { data } = useQuery(GET_PAGE_BANNER_CONFIG, {
    variables: { eventId, locale, localeId: localeId?.toString() },
    fetchPolicy: 'cache-and-network',
  });
  // Visibility times are checked when the response or the page changes, not on each render.
  return useMemo(
    () => (data ? findBannersToShow(data, location, locationId) : NONE),
    [data, location, locationId],
  );
}
