import { CommonActions, StackActions } from '@react-navigation/native';
import type { RefObject } from 'react';
import { AuthManager } from '@/account/authManager';
import type { ScreenNavigation } from '@/components/navigationAccessors';
import { Logger } from '@/services/logging/logger';
import { dispatch, navigate, navigateBack, resetRoot } from './navigationRef';
import type { EventTab, LoginParams, ParamsArgument, RouteName, RouteParams, Showing } from './routeParams';
import { type EventScreenRoute, eventNavigator, loginNavigator, navigatorRoutes } from './routes';

/** "REPLACE" shows the screen in place of the current one, any other mode on top of it. */
export type OpenMode = 'REPLACE' | (string & {});

const { EventSearchNavigator, PreflightNavigator } = navigatorRoutes;
const { EventDiscoveryNavigator } = EventSearchNavigator.screens;

const logger = new Logger('NavigationManager');

/** The parameters that make a navigator show one of its screens. */
const showing = <Name extends RouteName>(screen: Name, ...[params]: ParamsArgument<Name>) => ({
  screen,
  params: params as RouteParams[Name],
  pop: true,
});

const openEventScreen = <Name extends EventScreenRoute>(
  eventId: string,
  route: Name,
  ...[params]: ParamsArgument<Name>
) => navigate<EventScreenRoute>(route, { eventId, ...params });

const replaceWithEventScreen = <Name extends EventScreenRoute>(
  eventId: string,
  route: Name,
  ...[params]: ParamsArgument<Name>
) => dispatch(StackActions.replace(route, { eventId, ...params }));

const openTab = (tab: EventTab, params: Showing<EventScreenRoute>) =>
  navigate(eventNavigator.name, { screen: tab, params, pop: true });

const openSessionTab = (
  environment: string,
  eventId: string,
  routeName: 'MySchedule' | 'AllSessions',
  selectedSessionDate?: string | null,
) => openTab('Schedule', showing('Schedule', { environment, eventId, selectedSessionDate, routeName }));

/** Opens screens from anywhere in the app. */
export const NavigationActions = {
  goBack: navigateBack,

  openEvent(environment: string, eventId: string): void {
    const event = { eventId, environment };
    navigate(PreflightNavigator.name, { ...event, ...showing(eventNavigator.name, event) });
  },

  /** Back to the list of events. */
  exitEvent(): void {
    resetRoot(EventSearchNavigator.name);
  },

  openEventAccessCode(environment: string, eventId: string, redirect?: RouteName | boolean): void {
    const { name: accessCode } = EventDiscoveryNavigator.screens.EventAccessCode;
    navigate(
      EventSearchNavigator.name,
      showing(EventDiscoveryNavigator.name, showing(accessCode, { environment, eventId, redirect })),
    );
  },

  openEventMovedAppsError(): void {
    const { name: movedApps } = EventDiscoveryNavigator.screens.EventMovedApps;
    navigate(EventSearchNavigator.name, showing(EventDiscoveryNavigator.name, showing(movedApps)));
  },

  openLogin(environment: string, eventId: string, params: LoginParams = {}): void {
    if (!environment || !eventId) {
      const missing = environment
        ? 'for an undefined | null eventId'
        : 'with an undefined | null environment';
      logger.error(`Can't open login ${missing}. params: ${JSON.stringify(params)}`);
    }
    const event = { environment, eventId };
    const { name: nameChallenge } = loginNavigator.screens.LoginNameChallenge;
    navigate(PreflightNavigator.name, {
      ...event,
      ...showing(loginNavigator.name, showing(nameChallenge, { ...event, ...params })),
    });
  },

  /** Starts the event's screens again: what the attendee was looking at is no longer for them. */
  pageVisibilityRedirect(): void {
    dispatch(CommonActions.reset({ index: 0, routes: [{ name: eventNavigator.name }] }));
  },

  /** Keeps the screen in front and makes those behind it start afresh, without the former attendee's data. */
  resetOnLogout(navigation: RefObject<ScreenNavigation | null>): void {
    navigation.current?.getParent()?.dispatch((state) =>
      CommonActions.reset({
        ...state,
        routes: state.routes.map((route, index) => (index === state.index ? route : { name: route.name })),
      }),
    );
  },

  navigateToHomeTab(environment: string, eventId: string): void {
    openTab('EventGuide', showing('EventGuide', { environment, eventId }));
  },

  replaceWithHomeScreen(environment: string, eventId: string): void {
    replaceWithEventScreen(eventId, 'EventGuide', { environment });
  },

  navigateToMeTabDigitalBadge(environment: string, eventId: string): void {
    openTab('Me', { ...showing('DigitalBadge', { environment, eventId }), initial: false });
  },

  openSessions(environment: string, eventId: string): void {
    openSessionTab(environment, eventId, 'AllSessions');
  },

  /** Attendees see their own schedule, everybody else all sessions. */
  openSchedule(environment: string, eventId: string, selectedDate?: string | null): void {
    const isAttendee = AuthManager.getInstance().isLoggedInAsAttendee(eventId);
    openSessionTab(environment, eventId, isAttendee ? 'MySchedule' : 'AllSessions', selectedDate);
  },

  openAttendees(eventId: string, params?: RouteParams['Attendees']): void {
    openEventScreen(eventId, 'Attendees', params);
  },

  openCurrentUserDetail(eventId: string): void {
    openEventScreen(eventId, 'CurrentUserDetail');
  },

  openDiscussions(eventId: string, params?: RouteParams['Discussions']): void {
    openEventScreen(eventId, 'Discussions', params);
  },

  openExhibitors(eventId: string, params?: RouteParams['ExhibitorListScreen']): void {
    openEventScreen(eventId, 'ExhibitorListScreen', params);
  },

  openSponsors(eventId: string): void {
    openEventScreen(eventId, 'SponsorListScreen');
  },

  openGames(_environment: string, eventId: string): void {
    openEventScreen(eventId, 'GameCenter');
  },

  openCustomPage(
    environment: string,
    eventId: string,
    customPageId: string,
    mode?: OpenMode,
    backToHome = false,
  ): void {
    const params = { customPageId, environment };
    if (mode === 'REPLACE') replaceWithEventScreen(eventId, 'CustomPage', { ...params, backToHome });
    else openEventScreen(eventId, 'CustomPage', params);
  },

  openExhibitorDetail(
    environment: string,
    eventId: string,
    exhibitorId: string,
    mode?: OpenMode,
    backToHome = false,
  ): void {
    const params = { exhibitorId, environment };
    if (mode === 'REPLACE') replaceWithEventScreen(eventId, 'ExhibitorDetail', { ...params, backToHome });
    else openEventScreen(eventId, 'ExhibitorDetail', params);
  },

  /** Shows a web page inside the app. */
  openUrlInWebView(url: string, title: string): void {
    navigate('WebView', { url, title });
  },
};
