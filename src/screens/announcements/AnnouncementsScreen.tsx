import { useApolloClient } from '@apollo/client/react';
import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MoodThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { useNavigation } from '@/components/navigationHooks';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_ANNOUNCEMENTS_WITH_APP_CONFIG } from '@/graphql/operations/userAnnouncements';
import { useLocale } from '@/localization/LocaleContext';
import { describeFailure } from '@/replication/announcements/pubNubClient';
import { fetchPubnubHistoryAndMessageAction } from '@/replication/announcements/pubNubHistory';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { usePubNub } from '@/shared/announcements/PubNubProvider';
import { useAcceptAppointment, useDeclineAppointment } from '@/shared/appointments/appointmentAnswers';
import { useMarkInvitationRead } from '@/shared/appointments/useMarkInvitationRead';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { NotificationsToast } from '@/shared/notifications/NotificationsToast';
import { openAfterLogin } from '@/shared/notifications/notificationLinking';
import { leadsToSurvey, parseLinkedContent } from '@/shared/notifications/tappedNotification';
import { useNotificationsBanner } from '@/shared/notifications/useNotificationsBanner';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { AnnouncementsScreenView } from './AnnouncementsScreenView';
import { type Announcement, toAnnouncementRows } from './announcementRows';
import { onNotificationScreenHandler } from './notificationTaps/onNotificationScreenHandler';
import { useAcceptedAppointments } from './useAcceptedAppointments';
import { useMarkSeenAsRead } from './useMarkSeenAsRead';

const logger = new Logger('AnnouncementsScreen');

export function AnnouncementsScreen() {
  const { eventId, environment } = useEventContext();
  const client = useApolloClient();
  const { pubNubManager } = usePubNub();
  const { translate, formatDateTime } = useLocale();
  const navigation = useNavigation();
  const isOffline = useIsOffline();
  const banner = useNotificationsBanner('isAnnouncementsScreen');

  const { data, previousData, error, loading, refetch } = useQuery(GET_ANNOUNCEMENTS_WITH_APP_CONFIG, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
  });
  useRefetch(refetch, loading);
  const { attendeeId, announcements } = (data ?? previousData)?.event?.user ?? {};
  const acceptedIds = useAcceptedAppointments();
  const rows = useMemo(
    () => toAnnouncementRows(announcements ?? [], { translate, formatDateTime }, acceptedIds),
    [announcements, translate, formatDateTime, acceptedIds],
  );

  const { collect, markAsRead } = useMarkSeenAsRead(attendeeId, isOffline);
  const markInvitationRead = useMarkInvitationRead(attendeeId ?? '');
  const accept = useAcceptAppointment(client, markInvitationRead, eventId, attendeeId ?? '');
  const decline = useDeclineAppointment(client, markInvitationRead, eventId, attendeeId ?? '');

  const isOpening = useRef(false);
  const backToHomeScreen = useBackToHomeScreen();
  async function open(announcement: Announcement) {
    if (isOpening.current || !pubNubManager) return;
    isOpening.current = true;
    collect([announcement]);
    const { id: notificationId, channelName, linkedContent } = announcement;
    const link = parseLinkedContent(linkedContent);
    const tapped = { ...link, notificationId, channelName, eventId, environment, isClickedFromPush: false };
    if (leadsToSurvey(link) && !attendeeId) openAfterLogin(tapped);
    else await onNotificationScreenHandler(client, pubNubManager, tapped, navigation.isFocused);
    isOpening.current = false;
    await markAsRead();
  }

  async function refresh() {
    try {
      if (pubNubManager) await fetchPubnubHistoryAndMessageAction(pubNubManager, { eventId, environment });
    } catch (failure) {
      const message = `Error while refetching the messages for eventId: ${eventId}, attendeeId: ${attendeeId}`;
      logger.error(message, describeFailure(failure));
      throw failure;
    } finally {
      await refetch();
    }
  }

  return (
    <MoodThemeProvider>
      <View style={styles.screen} testID="announcement-view">
        <AnimatedScreen title={translate('Announcements-Screen-Title')} headerLeft={backToHomeScreen}>
          {(bindings) => (
            <AnnouncementsScreenView
              screenProps={bindings}
              announcementsData={rows}
              error={Boolean(error)}
              loading={loading && !announcements}
              banner={banner}
              onViewableItemsUpdated={collect}
              onPress={open}
              onPressAccept={accept}
              onPressDecline={decline}
              onRefresh={refresh}
            />
          )}
        </AnimatedScreen>
        <NotificationsToast />
        <OfflineSnackbar visible={isOffline} />
      </View>
    </MoodThemeProvider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
