import { act, render, screen } from '@testing-library/react-native';
import { BlurView } from 'expo-blur';
import { AppState, type AppStateStatus } from 'react-native';
import { Blur } from './Blur';

test('the blur is drawn anew when the user returns to the app', () => {
  const listeners = jest.spyOn(AppState, 'addEventListener').mock.calls;
  AppState.currentState = 'active';
  render(<Blur noRefMode />);
  const findView = () => screen.UNSAFE_getByType(BlurView).instance;
  const first = findView();
  const changeState = (state: AppStateStatus) => act(() => listeners[0]?.[1](state));
  changeState('background');
  changeState('active');
  expect(findView()).not.toBe(first);
});
