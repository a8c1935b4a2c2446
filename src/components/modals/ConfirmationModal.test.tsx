import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BackHandler, type HardwareBackPressEvent } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ConfirmationModal } from './ConfirmationModal';

test.each([
  [
    'closes a dialog that lies over its own screen',
    { onDismiss: true },
    { isClosed: true, isAnswered: true },
  ],
  [
    'does nothing while an option is loading',
    { onDismiss: true, loading: true },
    { isClosed: false, isAnswered: true },
  ],
  ['is left to navigation if the dialog has a route of its own', {}, { isClosed: false, isAnswered: false }],
])(
  'the back button %s',
  (_, { onDismiss, loading }: { onDismiss?: boolean; loading?: boolean }, expected) => {
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    const close = jest.fn();
    renderWithTheme(
      <ConfirmationModal
        headerText="Log out?"
        options={[{ label: 'Cancel' }, { label: 'Log out', loading }]}
        onDismiss={onDismiss ? close : undefined}
      />,
    );
    expect(screen.getByText('Log out?')).toBeOnTheScreen();
    const isAnswered = listen.mock.lastCall?.[1]({} as HardwareBackPressEvent);
    expect({ isClosed: close.mock.calls.length > 0, isAnswered }).toEqual(expected);
  },
);

test('the back button does not close a dialog in a tab that is out of sight', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const pressBack = () =>
    act(async () => {
      [...listen.mock.calls].reverse().some(([, handler]) => handler({} as HardwareBackPressEvent));
    });
  const close = jest.fn();
  const Tabs = createBottomTabNavigator();
  renderWithTheme(
    <NavigationContainer>
      <Tabs.Navigator initialRouteName="Schedule">
        <Tabs.Screen name="Settings">
          {() => <ConfirmationModal headerText="Log out?" options={[]} onDismiss={close} />}
        </Tabs.Screen>
        <Tabs.Screen name="Schedule">{() => null}</Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  for (const name of [/Settings/, /Schedule/]) fireEvent.press(screen.getByRole('button', { name }));

  await pressBack();
  expect(close).not.toHaveBeenCalled();
  await pressBack();
  expect(close).toHaveBeenCalled();
});
