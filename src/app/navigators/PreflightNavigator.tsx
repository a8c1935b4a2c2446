/*
 * Builds the stack for an open event when the module loads. The navigator of the tabs is one
 * entry, and the others are stacks or single screens presented above it, by default as full-screen
 * modals. The function stackOf turns a list of routes into such an entry, and PreflightNavigator
 * renders the result inside the event's container.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ScreenRoute } from '@/navigation/routeParams';
import {
  coveringEventRoutes,
  eventNavigator,
  filterRoutes,
  loginNavigator,
  navigatorRoutes,
  onboardingNavigator,
  routeConfig,
} from '@/navigation/routes';
import { operatingSystem } from '@/platform/device/operatingSystem';
import type { ScreenEntry } from '@/screens/eventScreensIndex';
import { EventContainer } from '../event/EventContainer';
import { WithScrim } from '../shell/WithScrim';
import { createStackNavigator } from './createStackNavigator';
import { EventNavigator } from './EventNavigator';
import { getRouteMap, getRouteNames } from './getRouteMap';
import { DefaultModalContent, modalContentRoutes } from './modalContentRoutes';

const covers = navigatorRoutes.PreflightNavigator.screens;

/**
 * Removes a screen's own background. WithScrim and, on iOS, the time settings combine it with a
 * transparent presentation, which keeps the screen below visible.
 */
const seeThrough: NativeStackNavigationOptions = { contentStyle: { backgroundColor: 'transparent' } };

/** Creates a stack that covers the tabs. It has its own modals, because those of the tabs would open below it. */
function stackOf(names: readonly ScreenRoute[], options?: NativeStackNavigationOptions): ScreenEntry {
  // The stack is created here and not inside the screen function, so each call of that function
  // returns the same component. A new one would make React unmount the stack and lose its history.
  // The options belong to the entry in the outer stack, not to the screens in this one.
  const Stack = createStackNavigator({ ...getRouteMap(names), ...modalContentRoutes });
  return { screen: () => Stack, options };
}

/**
 * Options of an entry win over the screenOptions at the end. The tabs therefore open without
 * animation, while the time settings, which have no options of their own outside iOS, appear there
 * as a fullScreenModal.
 */
const PreflightStack = createStackNavigator(
  {
    ...routeConfig(eventNavigator, () => EventNavigator, { options: { animation: 'none' } as const }),
    LoginNavigator: stackOf(getRouteNames(loginNavigator)),
    TermsOrConsentModalContent: { screen: () => DefaultModalContent, options: seeThrough },
    TimeSettingsStackNavigator: stackOf(
      ['TimeSettings'],
      operatingSystem === 'ios' ? { ...seeThrough, presentation: 'containedTransparentModal' } : undefined,
    ),
    QAWriteAnswerStackNavigator: stackOf(['WriteAnswer']),
    FiltersNavigator: stackOf(filterRoutes),
    JoinGameAboutNavigator: stackOf(['JoinGameAbout']),
    DiscussionsChatNavigator: stackOf(getRouteNames(covers.DiscussionsChatNavigator)),
    VisibilityNavigator: stackOf(getRouteNames(covers.VisibilityNavigator)),
    GroupMessagingChannelPaticipantsNavigator: stackOf(
      getRouteNames(covers.GroupMessagingChannelPaticipantsNavigator),
    ),
    IntegrationTestStackNavigator: stackOf(getRouteNames(covers.IntegrationTestStackNavigator)),
    ...getRouteMap(coveringEventRoutes),
    OnboardingNavigator: stackOf(getRouteNames(onboardingNavigator)),
    WithScrim: { screen: () => WithScrim, options: { ...seeThrough, presentation: 'transparentModal' } },
    ...modalContentRoutes,
  },
  { screenOptions: { presentation: 'fullScreenModal' } },
);

/** Navigator of an open event, with its tabs and the screens that cover them. */
export function PreflightNavigator() {
  return (
    <EventContainer>
      <PreflightStack />
    </EventContainer>
  );
}
