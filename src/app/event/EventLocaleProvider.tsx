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

/** How long the screens wait for their first texts. */
const TEXTS_TIMEOUT_MS = 3_000;

/** The own profile is part of the query and may come from a service that fails: the texts don't need it. */
const WITHOUT_PROFILE = { errorPolicy: 'all', context: { acceptsPartialData: true } } as const;

const logger = new Logger('EventLocaleProvider');

/** The language of the event's screens. Once they are there, nothing takes them away again. */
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
    // The error itself carries all of the event's texts.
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
