import { AuthManager } from '@/account/authManager';
import { navigate } from '../navigationRef';
import type { EventTab, NestedScreenParams, RouteParams, TappedNotification } from '../routeParams';
import { type EventScreenRoute, eventNavigator } from '../routes';
import { getNestedScreenParams, replaceEventScreenByRoute, showInEvent } from './openEventScreen';

export type CommunityTabTarget = 'Community' | 'Attendees' | 'Discussions';

const inTab = (tab: EventTab, params: NestedScreenParams<EventScreenRoute>) => ({
  screen: tab,
  params,
  pop: true,
});

const openTab = (tab: EventTab, params: NestedScreenParams<EventScreenRoute>) =>
  navigate(eventNavigator.name, inTab(tab, params));

function navigateToSessionTab(
  environment: string,
  eventId: string,
  routeName?: 'MySchedule' | 'AllSessions',
  selectedSessionDate?: string | null,
): void {
  openTab(
    'Schedule',
    getNestedScreenParams('Schedule', { environment, eventId, selectedSessionDate, routeName }),
  );
}

function navigateToCommunityTab(
  environment: string,
  eventId: string,
  screen: CommunityTabTarget,
  hideBackButton?: boolean,
  params?: RouteParams['Attendees'],
): void {
  const shouldRefresh = screen === 'Community';
  openTab(
    'Community',
    getNestedScreenParams(screen, { environment, eventId, hideBackButton, ...params, shouldRefresh }),
  );
}

/** Opens the tabs of the event. */
export const tabActions = {
  navigateToSessionTab,
  navigateToCommunityTab,

  navigateToHomeTab(environment: string, eventId: string): void {
    openTab('EventGuide', getNestedScreenParams('EventGuide', { environment, eventId }));
  },

  navigateToMeTab(environment: string, eventId: string): void {
    openTab('Me', getNestedScreenParams('MeScreen', { environment, eventId }));
  },

  navigateToMoreTab(environment: string, eventId: string): void {
    openTab('More', getNestedScreenParams('MoreScreen', { environment, eventId }));
  },

  navigateToMeTabDigitalBadge(environment: string, eventId: string): void {
    openTab('Me', { ...getNestedScreenParams('DigitalBadge', { environment, eventId }), initial: false });
  },

  replaceWithHomeScreen(environment: string, eventId: string): void {
    replaceEventScreenByRoute(eventId, 'EventGuide', { environment });
  },

  /** Opens the schedule tab: with their own schedule for attendees, with all sessions for anonymous users. */
  openSchedule(environment: string, eventId: string, selectedDate?: string | null): void {
    const isAttendee = AuthManager.getInstance().isLoggedInAsAttendee(eventId);
    navigateToSessionTab(environment, eventId, isAttendee ? 'MySchedule' : 'AllSessions', selectedDate);
  },

  openSessions(environment: string, eventId: string): void {
    navigateToSessionTab(environment, eventId, 'AllSessions');
  },

  openCommunity(environment: string, eventId: string): void {
    navigateToCommunityTab(environment, eventId, 'Community');
  },

  openNotificationClickHandlerScreen(
    environment: string,
    eventId: string,
    notification: TappedNotification,
  ): void {
    const handler = {
      ...getNestedScreenParams('NotificationClickHandler', { notification }),
      initial: false,
    };
    showInEvent(
      { eventId, environment },
      getNestedScreenParams(eventNavigator.name, inTab('EventGuide', handler)),
    );
  },
};
