import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { ScreenRoute } from '@/navigation/routeParams';
import { EventAccessCodeScreen } from './events/EventAccessCodeScreen';
import { EventMovedAppsErrorScreen } from './events/EventMovedAppsErrorScreen';
import { EventSearchScreen } from './events/EventSearchScreen';
import { EventGuideScreen } from './guide/EventGuideScreen';
import { LoginScreen } from './login/LoginScreen';
import { MoreScreen } from './more/MoreScreen';
import { MeScreen } from './profile/MeScreen';
import { AllSessionsScreen } from './schedule/AllSessionsScreen';
import { SessionDetailScreen } from './session/SessionDetailScreen';

export interface ScreenEntry {
  /** A function, so that the screen's modules run when it is first opened. It gives the same component each time. */
  screen: () => ComponentType;
  options?: NativeStackNavigationOptions;
}

/** Every screen of the app: one line a route, in the order of the names. The navigators know where each belongs. */
export const eventScreens: { [Route in ScreenRoute]?: ScreenEntry } = {
  EventAccessCode: { screen: () => EventAccessCodeScreen },
  EventGuide: { screen: () => EventGuideScreen, options: { animation: 'none' } },
  EventMovedApps: { screen: () => EventMovedAppsErrorScreen },
  Events: { screen: () => EventSearchScreen },
  LoginNameChallenge: { screen: () => LoginScreen },
  MeScreen: { screen: () => MeScreen },
  MoreScreen: { screen: () => MoreScreen },
  Schedule: { screen: () => AllSessionsScreen },
  SessionDetail: { screen: () => SessionDetailScreen },
};
