import { CommonActions, StackActions } from '@react-navigation/native';
import type { RefObject } from 'react';
import { AuthManager } from '@/account/authManager';
import type { ScreenNavigation } from '@/components/navigationAccessors';
import { Logger } from '@/services/logging/logger';
import { dispatch, navigate, navigateBack, resetRoot } from './navigationRef';
import { type EventScreenRoute, eventNavigator, loginNavigator, navigatorRoutes } from './routes';

/** "REPLACE" shows the screen in place of the current one, any other mode on top of it. */
export type OpenMode = 'REPLACE' | (string & {});

/** What the login flow does once it is over. */
export interface LoginParams {
  /** The route to show after a login. */
  redirect?: string;
  /** Names the callbacks that wait for the end of the flow. */
  loginSessionId?: number;
  /** Leaves the event when the flow is closed without a login. */
  forceCloseEvent?: boolean;
  /** The login service has ended the login that there was. */
  hasTimedOut?: boolean;
  delayUntilAttendeeData?: boolean;
}

const { EventSearchNavigator, PreflightNavigator } = navigatorRoutes;
const { EventDiscoveryNavigator } = EventSearchNavigator.screens;

const logger = new Logger('NavigationManager');

/** The parameters that make a navigator show one of its screens. */
const showing = (screen: string, params?: object) => ({ screen, params, pop: true });

const openEventScreen = (eventId: string, route: EventScreenRoute, params?: object) =>
  navigate(route, { eventId, ...params });

const replaceWithEventScreen = (eventId: string, route: EventScreenRoute, params?: object) =>
  dispatch(StackActions.replace(route, { eventId, ...params }));

const openTab = (tab: keyof typeof eventNavigator.screens, screen: EventScreenRoute, params: object) =>
  navigate(eventNavigator.name, showing(tab, showing(screen, params)));

const openSessionTab = (
  environment: string,
  eventId: string,
  routeName: 'MySchedule' | 'AllSessions',
  selectedSessionDate?: string | null,
) => openTab('Schedule', 'Schedule', { environment, eventId, selectedSessionDate, routeName });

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

  openEventAccessCode(environment: string, eventId: string, redirect?: string | boolean): void {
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
    openTab('EventGuide', 'EventGuide', { environment, eventId });
  },

  replaceWithHomeScreen(environment: string, eventId: string): void {
    replaceWithEventScreen(eventId, 'EventGuide', { environment });
  },

  navigateToMeTabDigitalBadge(environment: string, eventId: string): void {
    const badge = { ...showing('DigitalBadge', { environment, eventId }), initial: false };
    navigate(eventNavigator.name, showing('Me', badge));
  },

  openSessions(environment: string, eventId: string): void {
    openSessionTab(environment, eventId, 'AllSessions');
  },

  /** Attendees see their own schedule, everybody else all sessions. */
  openSchedule(environment: string, eventId: string, selectedDate?: string | null): void {
    const isAttendee = AuthManager.getInstance().isLoggedInAsAttendee(eventId);
    openSessionTab(environment, eventId, isAttendee ? 'MySchedule' : 'AllSessions', selectedDate);
  },

  openAttendees(eventId: string, params?: object): void {
    openEventScreen(eventId, 'Attendees', params);
  },

  openCurrentUserDetail(eventId: string): void {
    openEventScreen(eventId, 'CurrentUserDetail');
  },

  openDiscussions(eventId: string, params?: object): void {
    openEventScreen(eventId, 'Discussions', params);
  },

  openExhibitors(eventId: string, params?: object): void {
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
    navigate('WebView' satisfies EventScreenRoute, { url, title });
  },
};
