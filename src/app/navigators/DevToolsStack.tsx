import { useMemo } from 'react';
import { Button, Text } from 'react-native';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { translate } from '@/localization/appTranslation';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigatorRoutes } from '@/navigation/routes';
import { createStackNavigator, type RouteMap } from './createStackNavigator';
import { getRouteMap, getRouteNames } from './getRouteMap';
import { modalContentRoutes } from './modalContentRoutes';

/** Returns the titles of the headers, by route. Screens without a title render their own header. */
const getTitles = (): Record<string, string> => ({
  Home: translate('DevTools-Home'),
  DatabaseManagement: translate('DevTools-DatabaseManagement'),
  QueryDatabaseScreen: translate('DevTools-QueryDatabase'),
  CouchbaseDocsListScreen: 'Couchbase Docs List',
  Replication: translate('DevTools-Replication'),
  ConfigManagement: 'Sys Config Mgmt',
  ProfileVisible: 'Profile Visible Screen',
  OnboardingMainDetails: 'Main Details Screen',
  OnboardingHeadline: 'Headline Screen',
  OnboardingRoot: 'Onboarding Welcome',
  OnboardingAddPhoto: 'Add a Photo',
  OnboardingDev: 'Onboarding Workflow',
  AccessTokenDetail: translate('DevTools-AccessTokens'),
  QeTools: translate('DevTools-QeTools'),
  GlobalGQLQuery: 'GraphQL Query Tool',
  ThemeColorsOverrideScreen: 'Theme Colors Override',
  BlockThemeProviderDemo: 'BlockThemeProvider Demo',
});

/** Default color of React Navigation's headers. */
const HEADER_BACKGROUND = '#FFFFFF';

function BackButton({ route }: { route: string }) {
  const goBack = () => (route === 'Home' ? NavigationActions.exitEvent() : NavigationActions.goBack());
  return (
    <>
      <ThemedStatusBar backgroundColor={HEADER_BACKGROUND} />
      <Button title="< Back" testID="developer-tools-back" color="#0B5CAD" onPress={goBack} />
    </>
  );
}

/** Title that doesn't grow with the phone's font size, so that the longest one fits on a narrow phone. */
const Title = ({ children }: { children: string }) => (
  <Text
    role="heading"
    numberOfLines={1}
    maxFontSizeMultiplier={1}
    style={{ fontSize: 16, fontWeight: '500' }}
  >
    {children}
  </Text>
);

function withHeaders(routes: RouteMap): RouteMap {
  const titles = getTitles();
  return Object.fromEntries(
    Object.entries(routes).map(([route, { screen }]) => {
      const title = titles[route];
      if (title === undefined) return [route, { screen }];
      const headerLeft = () => <BackButton route={route} />;
      return [route, { screen, options: { title, headerTitle: Title, headerLeft, headerShown: true } }];
    }),
  );
}

/**
 * Creates the stack when it is first rendered, because its titles can't be translated before the startup is complete.
 */
export function DevToolsStack() {
  const Stack = useMemo(
    () =>
      createStackNavigator({
        ...withHeaders(getRouteMap(getRouteNames(navigatorRoutes.DevToolsNavigator))),
        ...modalContentRoutes,
      }),
    [],
  );
  return <Stack />;
}
