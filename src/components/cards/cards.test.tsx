/*
 * Renders cards inside a theme and checks what users notice: which handler a press reaches, what
 * label is read out and which color appears. Elements are found by the default test ids of the
 * cards or by their labels, so renaming either breaks these tests.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { RuntimeConfigProvider } from '@/theme';
import { getDefaultTheme } from '@/theme/builtInThemes';
import { getRuntimeConfig } from '@/theme/runtimeConfig';
import { Card4Appointment } from '../appointmentCards/Card4Appointment';
import { Card2 } from './Card2';
import { Card4 } from './Card4';
import { MenuCard } from './MenuCard';
import { SponsorsCard } from './SponsorsCard';

test('a row and its button are pressed separately, and a loading row has no button', () => {
  const presses = { onPress: jest.fn(), onButtonPress: jest.fn() };
  const row = (showLoader: boolean) => (
    <Card4
      title="Opening"
      subtitle="9:00"
      buttonType="text"
      buttonProps={{ label: 'Add' }}
      showLoader={showLoader}
      {...presses}
    />
  );
  const { rerender } = renderWithTheme(row(false));
  fireEvent.press(screen.getByTestId('Card4-button'));
  expect(presses.onPress).not.toHaveBeenCalled();

  rerender(row(true));
  expect(screen.queryByTestId('Card4-button')).toBeNull();
  // The name is the joined title and subtitle, which the press target carries because the texts
  // themselves are hidden from screen readers.
  fireEvent.press(screen.getByRole('button', { name: 'Opening, 9:00' }));
  // Each handler has one call in total: the button's from before the rerender, the row's from
  // after it. The mocks are shared by both renders.
  expect([presses.onPress.mock.calls.length, presses.onButtonPress.mock.calls.length]).toEqual([1, 1]);
});

test('the label of a disabled menu card contains its texts, and presses are ignored', () => {
  const onPress = jest.fn();
  renderWithTheme(<MenuCard title="Polls" description="Opens at 9" isDisabled onPress={onPress} />);
  fireEvent.press(screen.getByLabelText('Polls, Opens at 9'));
  expect(onPress).not.toHaveBeenCalled();
});

// The first case shows that upper case is accepted. Any other status, including an empty one, has
// to give the bar for unconfirmed appointments.
test.each([
  ['CONFIRMED', 'confirmed'],
  ['tentative', 'notConfirmed'],
  ['', 'notConfirmed'],
])('the bar of an appointment with the status "%s" is %s', (status, bar) => {
  renderWithTheme(<Card4Appointment title="Coffee" status={status} />);
  expect(screen.getByTestId(`Card4Appointment-${bar}`)).toBeTruthy();
});

// Both cases expect the id of Otter. Alone, it is reached through the card itself. As the second
// of two, it is at position 1, hence the suffix.
test.each([
  [['Otter'], 'SponsorsCard'],
  [['Heron', 'Otter'], 'SponsorsCard-1'],
])('pressing a sponsor among %j passes on the id of that sponsor', (names, target) => {
  const onPress = jest.fn();
  renderWithTheme(
    <SponsorsCard sponsors={names.map((name) => ({ id: `id of ${name}`, name }))} onPress={onPress} />,
  );
  fireEvent.press(screen.getByTestId(target));
  expect(onPress).toHaveBeenCalledWith('id of Otter');
});

// The dark `mood` would give the wrong action color if a row or the mark read its color outside
// `LightSurfaceThemeProvider`.
test('a card is light even in an event with a dark theme, so its buttons and "Streaming now" keep their color', () => {
  const { colors } = getDefaultTheme('clean');
  const configure = (mood: string) => getRuntimeConfig({ theme: { colors: { ...colors, mood } } });
  renderWithTheme(
    <RuntimeConfigProvider config={configure('#12161C')}>
      <Card2
        title="Opening"
        showStreamingNow
        onPress={jest.fn()}
        actions={[{ text: 'Ask', onPress: jest.fn() }]}
      />
    </RuntimeConfigProvider>,
  );
  // The expected color is computed from the same theme with a white `mood` instead of being
  // written out, so the test survives a change of the built-in colors.
  const { action } = configure('#FFFFFF').theme.colors;
  for (const text of ['Ask', 'Streaming now']) expect(screen.getByText(text)).toHaveStyle({ color: action });
});
