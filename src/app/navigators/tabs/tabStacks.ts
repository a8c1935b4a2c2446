import { CustomStackRouter } from '@/navigation/customRouters';
import type { EventTab } from '@/navigation/routeParams';
import { coveringEventRoutes, eventNavigator, eventScreenRoutes } from '@/navigation/routes';
import { createStackNavigator } from '../createStackNavigator';
import { getRouteMap, getRouteNames } from '../getRouteMap';
import { modalContentRoutes } from '../modalContentRoutes';

const eventScreenStackRoutes = {
  ...getRouteMap(
    getRouteNames({ screens: eventScreenRoutes }).filter((name) => !coveringEventRoutes.includes(name)),
  ),
  ...modalContentRoutes,
};

/** Creates the stack of a tab. Every tab can open all screens of the event on top of its initial one. */
const stackOf = (tab: EventTab) =>
  createStackNavigator(eventScreenStackRoutes, {
    initialRouteName: eventNavigator.screens[tab].initialRouteName,
    customRouter: CustomStackRouter,
  });

export const EventScreensStack = stackOf('EventGuide');
export const ScheduleStack = stackOf('Schedule');
export const CommunityScreenStack = stackOf('Community');
export const MeScreenStack = stackOf('Me');
export const MoreScreenStack = stackOf('More');
