/*
 * Builds the stack of the developer tools from the routes of their navigator, together with the
 * modal content routes.
 */
import { navigatorRoutes } from '@/navigation/routes';
import { createStackNavigator } from './createStackNavigator';
import { modalContentRoutes } from './modalContentRoutes';
import { namesIn, routesOf } from './routesOf';

export const DevToolsStack = createStackNavigator({
  ...routesOf(namesIn(navigatorRoutes.DevToolsNavigator)),
  ...modalContentRoutes,
});
