import { useContext } from 'react';
import { BackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { EventGuideLoadingScreen } from '@/components/eventGuide/EventGuideLoadingScreen';
import { ApolloErrorScreen } from '@/components/screen/stateScreens';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useBulkStreamStatusSubscription } from '@/shared/webcasts/useBulkStreamStatusSubscription';
import { useWebcastStreamStatusContext } from '@/shared/webcasts/webcastStreamStatusContext';
import { ThemeContext } from '@/theme';
import { EventGuideContent } from './EventGuideContent';
import { useGuideQuery } from './useGuideQuery';

const GUIDE_PALETTE = { background: '#F8F8F8' };

function EventGuide({ eventId, isLoggedIn }: AuthStatus) {
  const { devToolsThemeEnabled } = useContext(ThemeContext);
  const { isSessionStreaming } = useWebcastStreamStatusContext(isLoggedIn);
  const { data, hasFailed, refetch } = useGuideQuery(eventId);
  useBulkStreamStatusSubscription({ eventId, refetchData: refetch, isLoggedIn });
  useScreenViewTracking({ id: 'event_guide_viewed' });

  if (hasFailed)
    return <ApolloErrorScreen onRefresh={refetch} headerProps={{ title: ' ', headerLeftHidden: true }} />;
  return (
    <BackgroundThemeProvider paletteOverride={devToolsThemeEnabled ? undefined : GUIDE_PALETTE}>
      {data ? (
        <EventGuideContent data={data} isSessionStreaming={isSessionStreaming} onRefresh={refetch} />
      ) : (
        <EventGuideLoadingScreen />
      )}
    </BackgroundThemeProvider>
  );
}

/** The event's home tab. */
export const EventGuideScreen = withAccessCheck(EventGuide);
