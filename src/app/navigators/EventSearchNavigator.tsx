/*
 * Builds an outer stack that holds one stack for finding events and one for magic links. All three
 * are created once, when the module loads, so that a new render doesn't replace them and lose
 * their state.
 */
import { CustomStackRouter } from '@/navigation/customRouters';
import { navigatorRoutes, routeConfig } from '@/navigation/routes';
import { useEventPreviewShim } from '@/shared/event/livePreview';
import { createStackNavigator } from './createStackNavigator';
import { getRouteMap, getRouteNames } from './getRouteMap';
import { modalContentRoutes } from './modalContentRoutes';

const { EventDiscoveryNavigator: discovery, MagicLinkNavigator: magicLink } =
  navigatorRoutes.EventSearchNavigator.screens;

/**
 * Each inner stack has the modal routes itself, so a modal can open in the stack it is called
 * from.
 */
const EventDiscoveryNavigator = createStackNavigator(
  { ...getRouteMap(getRouteNames(discovery)), ...modalContentRoutes },
  { customRouter: CustomStackRouter, screenOptions: { animation: 'none' } },
);

const MagicLinkNavigator = createStackNavigator({
  ...getRouteMap(getRouteNames(magicLink)),
  ...modalContentRoutes,
});

const SearchStack = createStackNavigator({
  ...routeConfig(discovery, () => EventDiscoveryNavigator),
  ...routeConfig(magicLink, () => MagicLinkNavigator),
});

/** Navigator of the screens outside of events: the list of events, and the login by magic link. */
export function EventSearchNavigator() {
  useEventPreviewShim();
  return <SearchStack />;
}
