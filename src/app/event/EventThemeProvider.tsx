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

/** Until an event's own settings are known, nobody sees what they may lock. */
const LOCKED: AppConfigSettings = {
  isScheduleLoginRequired: true,
  isSpeakerLoginRequired: true,
  isExhibitorLoginRequired: true,
};

const lastKnownSettings = new Map<string, AppConfigSettings>();

/** Gives the open event's screens its look and settings, and its access policies to the login state. */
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
  // Before the children are drawn, since they ask for the policies when they are.
  AuthManager.getInstance().refreshACLCache(eventId, config.settings);

  // Only at first: the client keeps its answer while it reads a changed theme, and the screens stay.
  if (!data && !error) return null;
  return <RuntimeConfigProvider config={config}>{children}</RuntimeConfigProvider>;
}
