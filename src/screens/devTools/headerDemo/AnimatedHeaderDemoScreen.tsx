import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useState } from 'react';
import { LocaleProvider } from '@/localization/LocaleContext';
import { getRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { ScenarioIndexContext } from './demoComponents';
import { BareScenario, generalScenarios, guideScenarios, tabbedScenarios } from './scenarios';

const Stack = createNativeStackNavigator();

const BARE = 'n/a';
const SCENARIOS = { ...generalScenarios, ...tabbedScenarios, ...guideScenarios, [BARE]: BareScenario };
const INDEX = [
  { heading: 'General Header Scenarios: ', routes: Object.keys(generalScenarios) },
  { heading: 'Tabbed Header Scenarios: ', routes: Object.keys(tabbedScenarios) },
  {
    heading: 'Event Guide Header Scenarios: ',
    routes: [...Object.keys(guideScenarios), ...Array<string>(12).fill(BARE)],
  },
];

function buildConfig() {
  const backgroundColor = { type: 'color', ref: 'theme.colors.add2' };
  const overrides = { header: { background: { backgroundColor } } };
  return getRuntimeConfig({
    styles: {
      EventGuideBefore: { navigation: { type: 'override', ref: 'defaultStyles.navigation', overrides } },
    },
  });
}

function HeaderDemoThemeProvider({ children }: { children: ReactNode }) {
  const [config] = useState(buildConfig);
  return (
    <LocaleProvider locale="en-US">
      <RuntimeConfigProvider config={config}>{children}</RuntimeConfigProvider>
    </LocaleProvider>
  );
}

export function AnimatedHeaderDemoScreen() {
  return (
    <HeaderDemoThemeProvider>
      <ScenarioIndexContext value={INDEX}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              {Object.entries(SCENARIOS).map(([name, component]) => (
                <Stack.Screen key={name} name={name} component={component} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </ScenarioIndexContext>
    </HeaderDemoThemeProvider>
  );
}
