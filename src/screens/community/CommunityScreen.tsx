import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useNavigationRef } from '@/components/navigationHooks';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { ApolloErrorScreen } from '@/components/screen/stateScreens';
import { FocusAwareSnackbar } from '@/components/snackbar/FocusAwareSnackbar';
import { Snackbar } from '@/components/snackbar/Snackbar';
import type { SnackbarDuration } from '@/components/snackbar/useToastFade';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_RANDOM_ATTENDEE_IMAGES } from '@/graphql/operations/attendees';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { onAppActiveChange } from '@/platform/shell/appState';
import { watchOnlineChanges } from '@/services/network';
import { useConnectionsBlock } from '@/shared/connections/useConnectionsBlock';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { displayableCommunityBlocks } from '@/shared/contentVisibility/visibilityRules';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useUserWithAppConfig } from '@/shared/people/useUserWithAppConfig';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useHasElapsed } from '@/shared/useHasElapsed';
import { MAX_BLOB_PHOTOS } from './blocks/avatarBlob';
import { CommunityScreenView } from './CommunityScreenView';
import { factOrigin, TOAST_STYLE } from './communityEvent';
import { LockedCommunityScreen } from './LockedCommunityScreen';
import { useRecommendationsBlock } from './recommendations/useRecommendationsBlock';
import { useCommunityDiscussions } from './useCommunityDiscussions';
import { useProfileOptions } from './useProfileOptions';

const PHOTO_POLL_INTERVAL_MS = 360_000;
const ANSWER_TOAST_DURATION_MS = 2000;
/** How long blocks that have loaded wait for the others, in milliseconds. */
const LOADING_TIMEOUT_MS = 3000;

function useHeaderProps() {
  const { hideBackButton } = useNavigationParams('Community');
  return { title: useLocale().translate('Community-Screen-Title'), headerLeftHidden: hideBackButton };
}

/** Returns true for one render after the user has pressed the tab's button. */
function useShouldRefresh(): boolean {
  const { shouldRefresh = false } = useNavigationParams('Community');
  const navigation = useNavigationRef();
  useEffect(() => {
    if (shouldRefresh) navigation.current.setParams({ shouldRefresh: false });
  }, [shouldRefresh, navigation]);
  return shouldRefresh;
}

/**
 * Returns whether the first load is still running. Later loads keep the blocks visible. They start when the user
 * returns to the screen or the app, and when the phone is back online.
 */
function useFirstLoad(isReading: boolean, reload: () => void): boolean {
  const [hasLoaded, setHasLoaded] = useState(false);
  if (!hasLoaded && !isReading) setHasLoaded(true);
  const latest = useRef({ hasLoaded, reload });
  latest.current = { hasLoaded, reload };
  useFocusEffect(
    useCallback(() => {
      const reloadBehind = () => latest.current.hasLoaded && latest.current.reload();
      reloadBehind();
      const subscriptions = [watchOnlineChanges, onAppActiveChange].map((watch) =>
        watch((isBack) => isBack && reloadBehind()),
      );
      return () => {
        for (const unsubscribe of subscriptions) unsubscribe();
      };
    }, []),
  );
  return !hasLoaded;
}

function Community() {
  useScreenViewTracking({ id: 'View Community Page' });
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const headerProps = useHeaderProps();
  const shouldRefresh = useShouldRefresh();
  const [isConnectedShown, setIsConnectedShown] = useState(false);
  const [errorDuration, setErrorDuration] = useState<SnackbarDuration>();

  const config = useUserWithAppConfig(eventId);
  const event = (config.data ?? config.previousData)?.event;
  const isAttendee = !!event?.user?.attendeeId;
  const areas = displayableCommunityBlocks(event?.appConfig ?? {}, event?.user, []);
  const attendeeListEnabled = areas.includes('ATTENDEE');
  const discussionsEnabled = areas.includes('DISCUSSIONS');

  const photos = useQuery(GET_RANDOM_ATTENDEE_IMAGES, {
    variables: { eventId, limit: MAX_BLOB_PHOTOS },
    pollInterval: PHOTO_POLL_INTERVAL_MS,
    skip: !isAttendee || !attendeeListEnabled,
  });
  const { discussionsLoading, refetchDiscussions, ...discussions } = useCommunityDiscussions(
    isAttendee && discussionsEnabled,
  );
  const { recommendationOptions, recommendationsLoading, refetch } = useRecommendationsBlock(event);
  const { connectionOptions, connectionsLoading, refetchConnections } = useConnectionsBlock(event);
  const profileOptions = useProfileOptions(event, () => setErrorDuration('short'));

  const isAsking = photos.loading || discussionsLoading || recommendationsLoading || connectionsLoading;
  const isLate = useHasElapsed(LOADING_TIMEOUT_MS, isAsking);
  const isLoading = useFirstLoad(config.loading || (isAsking && !isLate), () => {
    if (config.hasFailed || !event?.user.profile) tryFetch(config.refetch);
    refetchDiscussions();
    refetch();
    refetchConnections();
  });

  if (config.hasFailed) return <ApolloErrorScreen headerProps={headerProps} />;
  return (
    <PageVisibilityGuard type="community">
      <CommunityScreenView
        {...discussions}
        {...{ headerProps, isLoading, shouldRefresh, attendeeListEnabled, discussionsEnabled }}
        {...{ recommendationOptions, profileOptions }}
        profileImages={photos.data?.randomAttendeeImages ?? undefined}
        openAttendees={() => NavigationActions.openAttendees(eventId, { factOrigin })}
        openConnections={() => NavigationActions.openConnections(eventId, { factOrigin })}
        openAllDiscussions={() => NavigationActions.openDiscussions(eventId, { factOrigin })}
        openDiscussionsDetails={({ discussionTitle, discussionId }) =>
          NavigationActions.openDiscussionsDetails(eventId, discussionTitle, discussionId, factOrigin)
        }
        connectionOptions={{
          ...connectionOptions,
          onError: () => setErrorDuration(ANSWER_TOAST_DURATION_MS),
          setConnectToastVisible: setIsConnectedShown,
        }}
      />
      <Snackbar
        visible={isConnectedShown}
        title={translate('Connection-Connected')}
        duration={ANSWER_TOAST_DURATION_MS}
        onDismiss={() => setIsConnectedShown(false)}
        style={TOAST_STYLE}
        testID="connect-snackbar"
      />
      <FocusAwareSnackbar
        visible={errorDuration !== undefined}
        title={translate('Connect-Error-Toast-Message')}
        duration={errorDuration}
        onDismiss={() => setErrorDuration(undefined)}
        style={TOAST_STYLE}
        testID="connect-snackbar"
      />
    </PageVisibilityGuard>
  );
}

function LockedCommunity() {
  const { environment, eventId } = useEventContext();
  const headerProps = useHeaderProps();
  return (
    <AnimatedScreen {...headerProps}>
      {({ headerHeight }) => (
        <LockedCommunityScreen
          openLogin={() => NavigationActions.openLogin(environment, eventId)}
          containerStyle={{ marginTop: headerHeight }}
        />
      )}
    </AnimatedScreen>
  );
}

/** The page with which attendees find each other: their list, discussions, recommendations and connections. */
export const CommunityScreen = withAccessCheck(Community, 'LockedCommunity', LockedCommunity);
