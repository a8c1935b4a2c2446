import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BackHandler, type HardwareBackPressEvent } from 'react-native';
import { showThemed } from '@/testing/showThemed';
import { CaptureTouchesProvider } from '../touches/CaptureTouchesProvider';
import { ConfirmationModal } from './ConfirmationModal';

test.each([
  ['closes a question over its own screen', { onDismiss: true }, { isClosed: true, isAnswered: true }],
  ['waits for what is under way', { onDismiss: true, loading: true }, { isClosed: false, isAnswered: true }],
  ['leaves one with its own route to the phone', {}, { isClosed: false, isAnswered: false }],
])(
  'the back button %s',
  (_, { onDismiss, loading }: { onDismiss?: boolean; loading?: boolean }, expected) => {
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    const close = jest.fn();
    showThemed(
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

test('the back button leaves a tab before it answers the question in another', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const pressBack = () =>
    act(async () => {
      [...listen.mock.calls].reverse().some(([, answer]) => answer({} as HardwareBackPressEvent));
    });
  const close = jest.fn();
  const Tabs = createBottomTabNavigator();
  showThemed(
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

test.each([
  [
    'the second press of two, which came for what lay there before',
    { after: 400, aside: 10, presses: 1, dragged: 0 },
    false,
  ],
  ['somebody who has read it', { after: 700, aside: 0, presses: 1, dragged: 0 }, true],
  ['somebody quick, who aims at it', { after: 300, aside: 80, presses: 1, dragged: 0 }, true],
  ['somebody who has just scrolled', { after: 300, aside: 0, presses: 1, dragged: 100 }, true],
  ['the third press of three', { after: 300, aside: 0, presses: 2, dragged: 0 }, false],
  ['somebody who goes on pressing', { after: 300, aside: 0, presses: 3, dragged: 0 }, true],
])('an option and %s', (_, { after, aside, presses, dragged }, isAnswered) => {
  jest.useFakeTimers();
  const answer = jest.fn();
  showThemed(
    <CaptureTouchesProvider>
      <ConfirmationModal headerText="Delete message?" options={[{ label: 'Delete', onPress: answer }]} />
    </CaptureTouchesProvider>,
  );
  const option = screen.getByRole('button', { name: 'Delete' });
  const at = (pageX: number, pageY = 500) => ({ nativeEvent: { changedTouches: [{ pageX, pageY }] } });
  const touch = (pageX: number) => fireEvent(option, 'touchStart', at(pageX));
  // Elsewhere, after those of the test before.
  touch(0);
  touch(200);
  fireEvent(option, 'touchEnd', at(200, 500 - dragged));
  for (let count = 0; count < presses; count += 1) {
    jest.advanceTimersByTime(after);
    touch(200 + aside);
    fireEvent.press(option);
  }
  expect(answer).toHaveBeenCalledTimes(isAnswered ? 1 : 0);
  jest.useRealTimers();
});
