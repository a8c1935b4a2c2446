import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { useDeviceTimezone } from '@/components/device/useDeviceTimezone';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_TRANSLATIONS } from '@/graphql/operations/eventTranslations';
import { SELECTED_LOCALE_FRAGMENT_QUERY } from '@/graphql/operations/selectedLocale';
import { setMomentLocale } from '@/localization/dates/setMomentLocale';
import { LocaleContext, LocaleProvider } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useRefetchOnReplicationComplete } from '@/shared/refetch/useRefetchOnReplicationComplete';
import { useHasElapsed } from '@/shared/useHasElapsed';
import { describeEventLocale } from './eventLocale';

/** After this time, the event's screens are shown with the texts of the app. */
const TEXTS_TIMEOUT_MS = 3_000;

/**
 * Accepts a result without the user's profile. The query contains it, but the texts don't need it, and its service may
 * fail.
 */
const WITHOUT_PROFILE = { errorPolicy: 'all', context: { acceptsPartialData: true } } as const;

const logger = new Logger('EventLocaleProvider');

/**
 * Provides the event's texts, language and time zone. Once the event's screens are mounted, they stay, even while other
 * texts load.
 */
export function EventLocaleProvider({ children }: { children: ReactNode }) {
  const { eventId } = useEventContext();
  const appLocale = useContext(LocaleContext);
  const deviceTimezone = useDeviceTimezone();
  const selection = useQuery(SELECTED_LOCALE_FRAGMENT_QUERY, {
    variables: { eventId },
  });
  const { localeId, cultureCode: locale } = selection.data?.event?.selectedLocale ?? {};
  const { data, error, loading, refetch } = useQuery(GET_EVENT_TRANSLATIONS, {
    variables: { eventId, localeId, selectedLocale: locale },
    skip: !locale,
    ...WITHOUT_PROFILE,
  });

  const event = data?.event;
  const lastKnown = useRef<ReturnType<typeof describeEventLocale>>(undefined);
  if (event?.translations && locale) {
    lastKnown.current = describeEventLocale(event, locale, deviceTimezone);
  }

  useEffect(() => {
    if (locale) setMomentLocale(locale);
  }, [locale]);

  useEffect(() => {
    // Logs only the message, since the error contains all of the event's texts.
    if (error) logger.error('Error fetching locale data', error.message);
  }, [error]);

  useRefetchOnReplicationComplete(refetch, !locale);

  const isLate = useHasElapsed(TEXTS_TIMEOUT_MS, !lastKnown.current);
  const isWaiting = !lastKnown.current && !isLate && (selection.loading || loading);
  useEffect(() => {
    if (!isWaiting && !lastKnown.current) logger.warn(`Localization not found for event "${eventId}"`);
  }, [isWaiting, eventId]);

  if (isWaiting) return null;
  return <LocaleProvider {...(lastKnown.current ?? appLocale)}>{children}</LocaleProvider>;
}
