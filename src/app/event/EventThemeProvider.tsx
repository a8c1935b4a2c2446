import { type ReactNode, useMemo } from 'react';
import { AuthManager } from '@/account/authManager';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useLogError } from '@/shared/tracking/useLogError';
import { type AppConfigSettings, defaultRuntimeConfig, getEventConfig, RuntimeConfigProvider } from '@/theme';

const GET_THEME = localGql(`
  query getTheme($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      theme @client { id defaultStyles settings styles theme themeTemplate }
      accounts(first: 1) @client { id hideMobileAppZoziraFooter }
    }
  }
`);

const logger = new Logger('EventThemeProvider');

/** Used until the event's own settings are known, which may restrict any of these sections to attendees. */
const LOCKED: AppConfigSettings = {
  isScheduleLoginRequired: true,
  isSpeakerLoginRequired: true,
  isExhibitorLoginRequired: true,
};

const lastKnownSettings = new Map<string, AppConfigSettings>();

/** Provides the event's theme and settings to its screens, and passes its access policies to the `AuthManager`. */
export function EventThemeProvider({ children }: { children: ReactNode }) {
  const { eventId } = useEventContext();
  const { data, error } = useQuery(GET_THEME, { variables: { eventId } });

  useLogError(logger, 'Error fetching app config', error);

  const isKnown = Boolean(data?.event);
  const theme = data?.event?.theme;
  const hideMobileAppZoziraFooter = data?.event?.accounts?.[0]?.hideMobileAppZoziraFooter ?? undefined;

  const config = useMemo(() => {
    if (!isKnown) return { ...defaultRuntimeConfig, settings: lastKnownSettings.get(eventId) ?? LOCKED };
    const own = getEventConfig(theme);
    return { ...own, settings: { ...own.settings, hideMobileAppZoziraFooter } };
  }, [eventId, isKnown, theme, hideMobileAppZoziraFooter]);

  if (isKnown) lastKnownSettings.set(eventId, config.settings);
  // Not in an effect: the children already read the access policies while they render.
  AuthManager.getInstance().refreshACLCache(eventId, config.settings);

  // Only before the first result. Later, Apollo Client keeps the last one while it reads a changed theme, so the
  // screens stay mounted.
  if (!data && !error) return null;
  return <RuntimeConfigProvider config={config}>{children}</RuntimeConfigProvider>;
}
