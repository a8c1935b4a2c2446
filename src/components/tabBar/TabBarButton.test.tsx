/*
 * Renders one tab button in two languages and looks it up by its accessibility label.
 */
import { screen } from '@testing-library/react-native';
import { LocaleProvider } from '@/localization/LocaleContext';
import { strings } from '@/localization/strings';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { TabBarButton } from './TabBarButton';

// Both rows pass the same description. English shows it as it is, whereas German looks up
// "BottomTab-Me" in the dictionary and never shows the description.
test.each([
  ['en-US', 'Profile tab'],
  ['de-DE', 'Profil'],
])('with the language %s, the accessibility label of a tab is "%s"', (locale, label) => {
  renderWithTheme(
    <LocaleProvider locale={locale} stringsDictionary={strings[locale]?.()}>
      <TabBarButton
        tab={{ testID: 'tab', children: null }}
        description="Profile tab"
        name="BottomTab-Me"
        onPress={() => undefined}
      />
    </LocaleProvider>,
  );
  expect(screen.getByLabelText(label)).toBeOnTheScreen();
});
