import { memo, useEffect } from 'react';
import { View } from 'react-native';
import { NotificationBadge } from '@/components/badges/NotificationBadge';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { useNavigation } from '@/components/navigationHooks';
import { ApolloErrorScreen } from '@/components/screen/stateScreens';
import { AnimatedTopTabView, type TopTab } from '@/components/topTabs/AnimatedTopTabView';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { usePendingAppointments } from '@/shared/appointments/usePendingAppointments';
import { DEFAULT_CONTENT_TYPES, isContentVisibleForUser } from '@/shared/contentVisibility/visibilityRules';
import { type AuthStatus, withAuthStatus } from '@/shared/gates/withAuthStatus';
import { STYLE_OVERRIDE_CONTEXT_TYPE, useStylesContext } from '@/theme';
import { AllSessionsScreen } from './allSessions/AllSessionsScreen';
import { MyScheduleScreen } from './mySchedule/MyScheduleScreen';

const GET_APP_CONFIG = localGql(`
  query getAppConfig($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      appConfig @client { id contentVisibility }
      user @client {
        id
        profile @client { id isGuest admissionItemId registrationTypeId attendeeSegmentIds }
      }
    }
  }
`);

const TABS = ['MySchedule', 'AllSessions'] as const;

const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.ALL_SESSIONS;

/**
 * Whether the tab with all sessions was open last, in any event. A schedule that is opened without `routeName` starts
 * on the same tab.
 */
let wasOnAllSessions = false;

function AppointmentsButton({ eventId, hasPending }: { eventId: string; hasPending: boolean }) {
  const { translate } = useLocale();
  const { notificationBadge } = useStylesContext(styleOverrideKey).styles.badges;
  return (
    <View>
      <HeaderButton
        iconName="email"
        accessibilityLabel={translate('Home-AppointmentSection-Button')}
        onPress={() => NavigationActions.openAppointments(eventId)}
        styleOverrideKey={styleOverrideKey}
        testID="schedule-screen-appointment-button-unread"
      />
      {hasPending && (
        <NotificationBadge
          customStyles={notificationBadge.scheduleHeaderAppointmentIconDot}
          testId="schedule-screen-appointment"
        />
      )}
    </View>
  );
}

interface TabsProps extends AuthStatus, ReturnType<typeof usePendingAppointments> {
  hasAllSessions: boolean;
}

/** Memoized, since tabs are slow to render, and most results of the screen's queries change nothing. */
const ScheduleTabs = memo(function ScheduleTabs(props: TabsProps) {
  const { eventId, isLoggedIn, hasAllSessions, hasAppointments, hasPending, isGuest } = props;
  const { routeName } = useNavigationParams('Schedule');
  const navigation = useNavigation();
  const { translate } = useLocale();

  const isOnAllSessions =
    hasAllSessions && (routeName ? routeName === 'AllSessions' : wasOnAllSessions || !isLoggedIn);
  useEffect(() => {
    wasOnAllSessions = isOnAllSessions;
  });

  const mySchedule: TopTab = {
    title: translate('Schedule-MySchedule-Title'),
    accessibilityLabel: translate('ScheduleScreen-MySchedule-Title-Accessibility'),
    testID: 'my-schedule-tab',
    component: MyScheduleScreen,
  };
  const allSessions: TopTab = {
    title: translate('Schedule-AllSessions-Title'),
    accessibilityLabel: translate('ScheduleScreen-AllSessions-Title-Accessibility'),
    testID: 'all-sessions-tab',
    component: AllSessionsScreen,
  };
  const tabs = hasAllSessions ? [mySchedule, allSessions] : [mySchedule];
  const headerRight = [
    hasAppointments && !isGuest && (
      <AppointmentsButton key="appointments" eventId={eventId} hasPending={hasPending} />
    ),
    <HeaderButton
      key="search"
      iconName="search_medium"
      accessibilityLabel={translate('Universal-Search')}
      onPress={() => NavigationActions.openScheduleSearch(eventId)}
      styleOverrideKey={styleOverrideKey}
      testID="contact-list-screen-search-button"
    />,
  ];

  return (
    <AnimatedTopTabView
      key={`logged_in_${isLoggedIn}_${tabs.length}`}
      tabs={tabs}
      headerProps={{ title: translate('Schedule-Title'), headerRight, styleOverrideKey }}
      index={isOnAllSessions ? 1 : 0}
      onIndexChange={(index) => navigation.setParams({ routeName: TABS[index] })}
      hideTabBar={tabs.length === 1}
    />
  );
});

/** The screen's two tabs. The first one shows the attendee's own schedule, the second one all sessions. */
function ScheduleTabView(status: AuthStatus) {
  const { translate } = useLocale();
  const appointments = usePendingAppointments();
  const { data, error, refetch } = useQuery(GET_APP_CONFIG, {
    variables: { eventId: status.eventId },
    fetchPolicy: 'cache-and-network',
  });
  if (!data) {
    const headerProps = { title: translate('Schedule-Title'), styleOverrideKey };
    return error ? <ApolloErrorScreen headerProps={headerProps} onRefresh={() => refetch()} /> : null;
  }
  const { appConfig, user } = data.event ?? {};
  const hasAllSessions = isContentVisibleForUser(
    DEFAULT_CONTENT_TYPES.ALL_SESSIONS,
    appConfig?.contentVisibility,
    user,
  );
  return <ScheduleTabs {...status} {...appointments} hasAllSessions={hasAllSessions} />;
}

export const ScheduleTabViewScreen = withAuthStatus(ScheduleTabView);
