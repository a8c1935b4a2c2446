import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { useNavigation } from '@/components/navigationHooks';
import { EmptyBody } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { STREAM_STATUS } from '@/components/video/videoConstants';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { SESSION_INTERACTION_ORIGINS } from '@/shared/enrollment/enrollment';
import { useAddOrRemoveSessionForCurrentUser } from '@/shared/enrollment/useAddOrRemoveSessionForCurrentUser';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { useNavigateToFloorPlan } from '@/shared/floorPlans/useNavigateToFloorPlan';
import { useGoBackOnAccessCheckFailure } from '@/shared/gates/useGoBackOnAccessCheckFailure';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { ACCESS_POINTS } from '@/shared/liveQA/constants';
import { useLiveQAStatus } from '@/shared/liveQA/useLiveQAStatus';
import { useAuthorizedRoles } from '@/shared/people/roles';
import { refetchFailedQueries } from '@/shared/refetch/refetchFailedQueries';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { hideEnrollmentSessionDetailScreen } from '@/shared/sessions/scheduleItems';
import { useLivePollingStatus } from '@/shared/sessions/useLivePollingStatus';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useLogEntity } from '@/shared/tracking/useLogEntity';
import { useLogError } from '@/shared/tracking/useLogError';
import { useHasElapsed } from '@/shared/useHasElapsed';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { CheckInModalScreen } from './checkIn/CheckInModalScreen';
import { useCheckInWindow } from './checkIn/useCheckInWindow';
import { SessionDetailPlaceholder } from './page/SessionDetailPlaceholder';
import { SessionDetailView } from './SessionDetailView';
import { GET_SESSION_WITH_APP_CONFIG } from './sessionQuery';
import { useSurveyStatus } from './survey/useSurveyStatus';
import { sessionTestIds } from './testIds';
import { useLiveViewerCount } from './video/useLiveViewerCount';
import { usePlayerArea } from './video/usePlayerArea';
import { useSessionVideos } from './video/useSessionVideos';

/** How long the page waits for the service's data about its videos. The session itself is already on the phone. */
const VIDEOS_TIMEOUT_MS = 2000;

const logger = new Logger('SessionDetailScreen');

function SessionDetail({ isLoggedIn }: AuthStatus) {
  const { environment, eventId } = useEventContext();
  const { sessionId } = useNavigationParams('SessionDetail');
  const { locale, translate } = useLocale();
  const navigation = useNavigation();
  const headerLeft = useBackToHomeScreen();
  const isOffline = useIsOffline();

  const query = useQuery(GET_SESSION_WITH_APP_CONFIG, {
    variables: { eventId, sessionId, locale },
    fetchPolicy: 'cache-and-network',
  });
  const event = query.data?.event;
  const session = event?.session;
  const enrolled = isLoggedIn && Boolean(session?.isInSchedule);
  const checkInWindow = useCheckInWindow(session);
  const hideEnrollment =
    Boolean(event?.areAllSessionsIncluded) ||
    hideEnrollmentSessionDetailScreen(
      session?.enrollmentPermissions,
      Boolean(session?.isInSchedule),
      Boolean(session?.isCapacityFull),
    );

  const floorPlan = useNavigateToFloorPlan({ id: session?.locationId });
  const isInTheRoom = useAuthorizedRoles().canModerate(sessionId) || enrolled;
  const liveQA = useLiveQAStatus(eventId, sessionId, ACCESS_POINTS.SESSION_DETAILS, !isLoggedIn);
  const livePolling = useLivePollingStatus(eventId, sessionId, !isLoggedIn);
  const surveyStatus = useSurveyStatus(sessionId, {
    isLoggedIn,
    enrolled,
    participant: Boolean(session?.participant),
  });
  const { addOrRemoveSessionForCurrentUser, snackBar } = useAddOrRemoveSessionForCurrentUser({
    isLoggedIn,
    refetch: query.refetch,
    factOrigin: SESSION_INTERACTION_ORIGINS.SESSION_DETAIL,
  });

  const videos = useSessionVideos(sessionId, isLoggedIn, locale);
  const isLate = useHasElapsed(VIDEOS_TIMEOUT_MS, videos.loading);
  const isSessionActive = videos.streamDetails.streamStatus === STREAM_STATUS.PROCESSING;
  const isLiveViewCountFeatureEnabled = Boolean(event?.appConfig?.features?.LIVE_STATISTICS?.isEnabled);
  const liveViewers = useLiveViewerCount(sessionId, isSessionActive && isLiveViewCountFeatureEnabled);
  const playerArea = usePlayerArea({
    ...videos,
    sessionId,
    enrolled,
    hideEnrollment,
    hasCheckInBelow: Boolean(checkInWindow),
    liveViewers,
    isLiveViewCountFeatureEnabled,
    onPressWatchNow: () =>
      videos.onPressWatchNow(
        enrolled,
        hideEnrollment,
        () => session && addOrRemoveSessionForCurrentUser(session),
      ),
  });

  useRefetch(query.refetch, query.loading);
  useGoBackOnAccessCheckFailure('LockedSchedule');
  useLogEntity({ session: { id: sessionId } }, 'View Session Detail Screen');
  useScreenViewTracking({
    id: 'session_detail_screen_viewed',
    entity_id: sessionId,
    entity_name: session?.name ?? null,
  });
  useLogError(logger, 'Error loading session details', query.error);

  // The page waits for the floor plan link and the watch button, which would push the content down if they appeared
  // later. Once shown, the page stays: a login or another room must not unmount it, nor the stream that plays on it.
  const isShown = useRef(false);
  const isWaiting = !isShown.current && (floorPlan.loading || (videos.loading && !isOffline && !isLate));
  isShown.current ||= Boolean(session) && !isWaiting;
  const refresh = () =>
    Promise.all([query.refetch(), videos.refetchStreamingDetails(), refetchFailedQueries(query.client)]);
  const openLogin = () => NavigationActions.openLogin(environment, eventId);
  const openCheckIn = () =>
    navigation.navigate('ModalContent', {
      styleOverrideKey: STYLE_OVERRIDE_CONTEXT_TYPE.SESSION_DETAIL,
      modalContent: <CheckInModalScreen sessionId={sessionId} />,
    });

  return (
    <>
      <LoadableScreen
        showHeader={!(session && playerArea.isPlayerShown)}
        state={isWaiting ? { is: 'loading' } : toLoadable(query, () => session)}
        title={translate('Schedule-SessionDetail-ScreenTitle')}
        scrollTitle={session?.name}
        headerLeft={headerLeft}
        placeholder={<SessionDetailPlaceholder />}
      >
        {(session, bindings) =>
          session ? (
            <SessionDetailView
              {...bindings}
              onRefresh={refresh}
              playerArea={playerArea}
              overview={{
                session,
                enrolled,
                hideEnrollment,
                isSessionActive,
                onAddOrRemoveSession: () => addOrRemoveSessionForCurrentUser(session),
                onPressFloorPlan: floorPlan.locationExistOnMap ? floorPlan.navigateToFloorPlan : undefined,
              }}
              isLoggedIn={isLoggedIn}
              liveQA={isInTheRoom ? liveQA : undefined}
              livePolling={isInTheRoom ? livePolling : undefined}
              surveyStatus={surveyStatus}
              checkInWindow={checkInWindow}
              onPressSpeaker={(id) => NavigationActions.openSpeakerDetail(environment, eventId, id)}
              onPressSponsor={(id) => NavigationActions.openExhibitorDetail(environment, eventId, id)}
              onPressAttachments={() =>
                NavigationActions.openAttachmentsScreen(eventId, sessionId, 'session')
              }
              onPressLogin={openLogin}
              onCheckInPressAction={isLoggedIn ? openCheckIn : openLogin}
            />
          ) : (
            <EmptyBody
              {...bindings}
              onRefresh={refresh}
              illustrationKey="calendar_placeholder"
              subtitle={translate('Schedule-SessionDetail-SessionNotAvailable')}
              testID={sessionTestIds.NOT_AVAILABLE}
            />
          )
        }
      </LoadableScreen>
      <LightSurfaceThemeProvider>
        <View style={[StyleSheet.absoluteFill, layout.snackbars, checkInWindow && layout.aboveCheckIn]}>
          {snackBar}
          <OfflineSnackbar visible={isOffline} />
        </View>
      </LightSurfaceThemeProvider>
    </>
  );
}

const layout = StyleSheet.create({
  snackbars: { pointerEvents: 'box-none' },
  aboveCheckIn: { bottom: 64 },
});

export const SessionDetailScreen = withScheduleAccess(SessionDetail);
