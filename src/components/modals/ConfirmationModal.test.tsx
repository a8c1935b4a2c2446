import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ConfirmationModal } from './ConfirmationModal';

jest.mock('@/platform/device/operatingSystem', () => ({ operatingSystem: 'android' }));

const close = jest.fn();
beforeEach(() => close.mockReset());

function renderInTab(onDismiss?: () => void, loading = false) {
  const Tabs = createBottomTabNavigator();
  const options = [{ label: 'Cancel' }, { label: 'Log out', loading }];
  renderWithTheme(
    <NavigationContainer>
      <Tabs.Navigator>
        <Tabs.Screen name="Settings">
          {() => <ConfirmationModal headerText="Log out?" options={options} onDismiss={onDismiss} />}
        </Tabs.Screen>
        <Tabs.Screen name="Schedule">{() => null}</Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>,
  );
}

test.each([
  ['closes a dialog that lies over its own screen', { loading: false, isClosed: true }],
  ['does nothing while an option is loading', { loading: true, isClosed: false }],
])('the back button %s', (_, { loading, isClosed }) => {
  renderInTab(close, loading);
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  expect(close.mock.calls.length > 0).toBe(isClosed);
});

test('a dialog with a route of its own gets no second window, and leaves the back button to navigation', () => {
  renderInTab();
  expect(screen.getByText('Log out?')).toBeOnTheScreen();
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
});

test('a dialog does not cover another tab, and is still open when the user returns', () => {
  renderInTab(close);
  const openTab = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));
  openTab(/Schedule/);
  expect(screen.queryByText('Log out?', { includeHiddenElements: true })).toBeNull();
  openTab(/Settings/);
  expect(screen.getByText('Log out?')).toBeOnTheScreen();
  expect(close).not.toHaveBeenCalled();
});
