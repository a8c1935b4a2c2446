import { CommonActions, StackActions } from '@react-navigation/native';
import type { RefObject } from 'react';
import type { ScreenNavigation } from '@/components/navigationHooks';
import { dispatch, navigateBack } from '../navigationRef';
import type { ParamsArgument, RouteName } from '../routeParams';
import { eventNavigator } from '../routes';
import { pushEventScreenByRoute, replaceEventScreenByRoute } from './openEventScreen';

/** What is done to a stack, whichever screens it holds. */
export const stackActions = {
  pushEventScreenByRoute,
  replaceEventScreenByRoute,
  goBack: navigateBack,

  /** Closes a stack that covers the tabs, however many screens it holds. */
  dismissModal(isFirstRouteInParent?: boolean): void {
    if (!isFirstRouteInParent) dispatch(StackActions.popToTop());
    navigateBack();
  },

  /** Starts the event's screens again: what the attendee was looking at is no longer for them. */
  pageVisibilityRedirect(): void {
    dispatch(CommonActions.reset({ index: 0, routes: [{ name: eventNavigator.name }] }));
  },

  /** Keeps the screen in front and makes those behind it start afresh, without the former attendee's data. */
  resetOnLogout({ current: screen }: RefObject<ScreenNavigation | null>): void {
    // Those beneath it, and those of the other tabs.
    for (const navigator of [screen, screen?.getParent()]) {
      navigator?.dispatch((state) =>
        CommonActions.reset({
          ...state,
          routes: state.routes.map((route, index) => (index === state.index ? route : { name: route.name })),
        }),
      );
    }
  },

  /** Gives a function that leaves one screen on the navigator of `navigation`, with no way back. */
  resetStackAndNavigate:
    (navigation: Pick<ScreenNavigation, 'dispatch'>) =>
    <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void =>
      navigation.dispatch((state) => CommonActions.reset({ ...state, index: 0, routes: [{ name, params }] })),
};
