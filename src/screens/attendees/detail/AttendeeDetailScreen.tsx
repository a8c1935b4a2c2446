import { useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { track } from '@/account/analytics';
import { AttendeeDetailsScreenPlaceholder } from '@/components/attendeeProfile/AttendeeDetailsScreenPlaceholder';
import { AttendeeProfileScreen } from '@/components/attendeeProfile/AttendeeProfileScreen';
import { BackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { ButtonSize } from '@/components/buttons/buttonStyles';
import { FAB } from '@/components/buttons/FAB';
import { useNavigationRef } from '@/components/navigationHooks';
import { WithPrivacyBanner } from '@/components/profile/WithPrivacyBanner';
import { ApolloErrorScreen, ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import { useNetInfo } from '@/services/network';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useOpenSocialLink } from '@/shared/links/useOpenSocialLink';
import { formatPerson } from '@/shared/people/formatPerson';
import { LoginPromptScreen } from '@/shared/people/LoginPromptScreen';
import { useProfileSettings } from '@/shared/people/useProfileSettings';
import { useShowProfile } from '@/shared/people/useShowProfile';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useScreenLock } from '@/shared/useScreenLock';
import { ThemeContext, useStylesContext } from '@/theme';
import { AttendeesOfflineNotice, AttendeesUnavailableScreen } from '../AttendeesUnavailableScreen';
import { type AttendeeDetail, useAttendeeDetail } from './useAttendeeDetail';
import { useConnectionControls } from './useConnectionControls';

const TITLE = 'AttendeeDetail-Attendee-Details';
const PALETTE = { background: '#F8F8F8' };

interface ProfileProps {
  attendeeId: string;
  attendee: NonNullable<AttendeeDetail['attendee']>;
  detail: AttendeeDetail;
}

function Profile({ attendeeId, attendee, detail }: ProfileProps) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const user = useUserInfo();
  const navigation = useNavigationRef();
  const { createMessageFAB } = useStylesContext().styles.messaging.attendeeDetail;
  const { formattedProfileDesignSettings } = useProfileSettings();
  const record = { ...attendee, id: attendeeId };
  const showProfile = useShowProfile(detail.refreshAll, 'AttendeeDetails', attendee.profileVisibility);
  const socialLinks = formatPerson.socialLinks(attendee, translate);
  const openSocialLink = useOpenSocialLink(socialLinks);
  const name = formatPerson.displayName({ person: attendee, translate });
  const { controls, overlays } = useConnectionControls(record, name);
  const { isCurrentUser, profileImageUrl } = attendee;

  useEffect(() => {
    navigation.current.setParams({
      item: { profileImage: profileImageUrl, listItemText: name },
      attendeeIsUser: isCurrentUser,
    });
  }, [navigation, profileImageUrl, name, isCurrentUser]);

  function scheduleAppointment(): void {
    if (detail.isRecommended) {
      const data = { recommendedAttendeeId: attendeeId };
      track(
        {
          id: 'clicked_schedule_appointment',
          accountMappingId: user.accountMappingId ?? null,
          attendeeId: user.attendeeId ?? null,
          data,
        },
        eventId,
      );
    }
    NavigationActions.openAppointmentWebView(eventId, {
      name: translate('Universal-Create'),
      operation: 'create',
      attendeeId,
    });
  }

  return (
    <WithPrivacyBanner showPrivacyBanner={isCurrentUser && !detail.isVisible} onShowProfile={showProfile}>
      {({ headerTop }) => (
        <View style={styles.layer}>
          <AttendeeProfileScreen
            attendee={{
              ...attendee,
              name,
              socialLinks,
              attendeeIsUser: isCurrentUser,
              userIsGuest: user.attendeeIsGuest,
              attendeeIsGuest: attendee.isGuest,
              isRecommendedMatch: detail.isRecommended,
              player: attendee.attendeePlayer,
              attendeeFilterAnswers: attendee.answers
                ?.filter(({ value }) => value?.length)
                .sort((one, other) => (one.filterOrder ?? 0) - (other.filterOrder ?? 0)),
            }}
            attendeeIsVisible={detail.isVisible}
            appointments={{ canMeet: detail.canMeet, onPressScheduleAppointment: scheduleAppointment }}
            connections={{
              ...controls,
              isAttendeeConnectionsEnabled: detail.areConnectionsOn,
              // With any other status, a menu would replace the edit button of the user's own profile.
              connectionStatus: isCurrentUser
                ? ATTENDEE_CONNECTION_STATUS.NOT_CONNECTED
                : attendee.connectionStatus,
              connections: detail.connections?.data,
              totalConnections: detail.connections?.paging?.totalCount,
              onPressConnectionsList: () => NavigationActions.pushAttendeeConnections(eventId, attendeeId),
            }}
            eventImageUrl={detail.eventImageUrl}
            logoImageUrl={detail.logoImageUrl}
            onSocialPress={openSocialLink}
            onEditProfile={() => NavigationActions.openProfile(eventId, record)}
            screenSettings={{ headerTitle: translate(TITLE), headerTop, onRefresh: detail.refresh }}
            formattedProfileDesignSettings={formattedProfileDesignSettings}
          />
          {!isCurrentUser && detail.isVisible && detail.isMessagingEnabled && (
            <View style={createMessageFAB}>
              <FAB
                size={ButtonSize.SMALL}
                iconName="message"
                accessibilityLabel={translate('Messages-EmptyState-ButtonText')}
                onPress={() =>
                  NavigationActions.openMessage(eventId, { attendee: record, attendeeIsVisible: true })
                }
                testID="attendee-detail-message-button"
              />
            </View>
          )}
          {overlays}
        </View>
      )}
    </WithPrivacyBanner>
  );
}

function AttendeeDetails({ userId }: { userId?: string }) {
  const params = useNavigationParams('AttendeeDetail', 'CurrentUserDetail');
  const attendeeId = userId ?? params.attendeeId ?? '';
  const { translate } = useLocale();
  const { isInternetReachable } = useNetInfo();
  const paletteOverride = useContext(ThemeContext).devToolsThemeEnabled ? undefined : PALETTE;
  const user = useUserInfo();
  const detail = useAttendeeDetail(attendeeId);
  const { attendee, refresh } = detail;
  useScreenLock('AttendeeDetailScreen');
  useScreenViewTracking({
    id: attendee?.isCurrentUser ? 'profile_viewed' : 'attendee_detail_screen_viewed',
    entity_id: attendeeId,
  });

  const headerProps = { title: translate(TITLE) };
  // Waits until it is known whether the user is hidden, since hidden users can't send invitations.
  const awaitsUser = user.attendeeId === undefined && !user.error;
  if (detail.isLoading || awaitsUser) {
    return (
      <ApolloLoadingScreen headerProps={headerProps}>
        <BackgroundThemeProvider paletteOverride={paletteOverride}>
          <AttendeeDetailsScreenPlaceholder />
          <AttendeesOfflineNotice />
        </BackgroundThemeProvider>
      </ApolloLoadingScreen>
    );
  }
  if (detail.hasFailed) return <ApolloErrorScreen headerProps={headerProps} onRefresh={refresh} />;
  if (!isInternetReachable || !attendee) {
    return (
      <AttendeesUnavailableScreen title={TITLE} onRefresh={refresh} testID="attendee-detail-offline-state" />
    );
  }
  return (
    <BackgroundThemeProvider paletteOverride={paletteOverride}>
      <Profile attendeeId={attendeeId} attendee={attendee} detail={detail} />
    </BackgroundThemeProvider>
  );
}

const LockedDetails = () => <LoginPromptScreen title={TITLE} testID="attendeedetail-empty-state" />;

export const AttendeeDetailScreen = withAccessCheck(AttendeeDetails, 'LockedAttendees', LockedDetails);

export function CurrentUserDetailScreen() {
  const { attendeeId } = useUserInfo();
  return <AttendeeDetailScreen userId={attendeeId ?? ''} />;
}

const styles = StyleSheet.create({ layer: { flex: 1 } });
