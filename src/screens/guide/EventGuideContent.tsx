import { useIsFocused } from '@react-navigation/native';
import { memo, type ReactNode, useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleWithFontSize } from '@/components/device/scaleWithFontSize';
import { useAppState } from '@/components/device/useAppState';
import { EventGuideStageScreen } from '@/components/eventGuide/EventGuideStageScreen';
import { getEventStage } from '@/components/eventGuide/eventStage';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { getDateTimeOverride } from '@/services/dates';
import { DEFAULT_CONTENT_TYPES } from '@/shared/contentVisibility/visibilityRules';
import { SESSION_INTERACTION_ORIGINS } from '@/shared/enrollment/enrollment';
import { useAddOrRemoveSessionForCurrentUser } from '@/shared/enrollment/useAddOrRemoveSessionForCurrentUser';
import { NotificationsToast } from '@/shared/notifications/NotificationsToast';
import { useNotificationsBanner } from '@/shared/notifications/useNotificationsBanner';
import { DigitalBadgeToast } from '@/shared/people/DigitalBadgeToast';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { createGuidePressHandlers } from './guidePressHandlers';
import type { GuideData } from './guideQuery';
import { readHomeSettings } from './homeSettings';
import { getFeaturedSections } from './sections/featuredSections';
import { type Guide, hasFeature, maySee } from './sections/guide';
import { useCustomCards } from './sections/useCustomCards';
import { useFeaturedVideoDiscussion } from './sections/useFeaturedVideoDiscussion';
import { usePromptSections } from './sections/usePromptSections';
import { useQuickLinkChips } from './sections/useQuickLinkChips';
import { useScheduleSections } from './sections/useScheduleSections';
import { useVenueMap } from './sections/useVenueMap';
import { useGuideClock } from './useGuideClock';
import { useRefetchAsTimePasses } from './useRefetchAsTimePasses';

/** Room for a two-line snackbar and a gap, so that the toast appears above the page's other snackbars. */
const SNACKBAR_ROOM = scaleWithFontSize(96, 2);

interface Props {
  data: GuideData;
  isSessionStreaming: (sessionId: string) => boolean;
  onRefresh: () => Promise<unknown>;
}

/**
 * Renders again on every change while focused, but behind another screen only for new data: rendering on blur would
 * delay the next screen.
 */
const Page = memo(
  ({ children }: { guide: Guide; isFocused: boolean; children: ReactNode }) => children,
  (former, next) => !next.isFocused && former.guide === next.guide,
);

/** The guide's page for the loaded event data. */
export function EventGuideContent({ data: { event, user }, isSessionStreaming, onRefresh }: Props) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isLookedAt = useAppState().isActive && isFocused;
  const { now, redraw } = useGuideClock(isLookedAt);
  useRefetchAsTimePasses(event.eventGuideSessions, now, onRefresh);
  const stage = getEventStage(now, event.startDate, event.endDate);
  // From the same query result as the sections, so that both always agree on whether the attendee is logged in.
  const { attendeeId } = user;
  const isLoggedIn = Boolean(attendeeId);

  const { discussion, refetch: refetchDiscussion } = useFeaturedVideoDiscussion(event, {
    isLoggedIn,
    isLookedAt,
  });
  const refresh = useCallback(() => {
    refetchDiscussion();
    return onRefresh();
  }, [onRefresh, refetchDiscussion]);
  const onEventStart = useCallback(() => {
    // The stage has changed, but a refetch that returns the same data doesn't render the guide again.
    redraw();
    tryFetch(onRefresh);
  }, [onRefresh, redraw]);
  const { addOrRemoveSessionForCurrentUser, snackBar } = useAddOrRemoveSessionForCurrentUser({
    refetch: refresh,
    isLoggedIn,
    factOrigin: SESSION_INTERACTION_ORIGINS.FEATURED_SESSIONS,
  });

  const stored = event.homeSchedulerConfig?.settings;
  const settings = useMemo(() => readHomeSettings(stored), [stored]);
  const guide = useMemo(
    (): Guide => ({
      event,
      user,
      eventId,
      isLoggedIn,
      stage,
      settings,
      open: createGuidePressHandlers({ environment, eventId, attendeeId, stage, navigation }),
      addOrRemoveSessionForCurrentUser,
      isSessionStreaming,
    }),
    [
      event,
      user,
      environment,
      eventId,
      attendeeId,
      isLoggedIn,
      stage,
      settings,
      navigation,
      addOrRemoveSessionForCurrentUser,
      isSessionStreaming,
    ],
  );

  const content = {
    ...useMemo(() => getFeaturedSections(guide, translate), [guide, translate]),
    venueMap: useVenueMap(guide),
    ...useScheduleSections(guide, now),
    ...usePromptSections(guide),
    links: useCustomCards(guide),
    discussions: discussion && {
      discussion,
      onViewDiscussion: guide.open.discussion,
      showViewAllButton: maySee(guide, DEFAULT_CONTENT_TYPES.VIDEO_DISCUSSIONS),
      onViewAll: guide.open.allDiscussions,
    },
  };
  const quickLinkChips = useQuickLinkChips(guide);
  const notificationsBanner = useNotificationsBanner('isHomeScreen');
  const image = event.appConfig?.settings?.eventImageUrl;
  const hasBadge = isLoggedIn && hasFeature(guide, 'MY_BADGE') && Boolean(user.profile?.eventParticipant);

  return (
    <View style={styles.screen}>
      <Page guide={guide} isFocused={isFocused}>
        <EventGuideStageScreen
          {...quickLinkChips}
          header={{
            eventStage: stage,
            eventName: event.title,
            eventStartTime: event.startDate,
            headerImageSource: typeof image === 'string' ? image : undefined,
            curTime: getDateTimeOverride(),
          }}
          pushNotifications={notificationsBanner}
          content={content}
          cardsOrder={settings.cardsOrder}
          systemCards={settings.systemCards}
          onRefresh={refresh}
          onEventStart={onEventStart}
        />
      </Page>
      {snackBar}
      <NotificationsToast verticalOffset={SNACKBAR_ROOM} />
      <DigitalBadgeToast
        environment={environment}
        eventId={eventId}
        shouldShowToast={hasBadge && isFocused && !user.isDigitalBadgeToastShowedBefore}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
