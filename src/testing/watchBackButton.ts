import { act } from '@testing-library/react-native';
import { BackHandler, type HardwareBackPressEvent } from 'react-native';

type Listener = Parameters<typeof BackHandler.addEventListener>[1];

/**
 * Returns a function that presses Android's back button. It resolves to whether the app has handled the press, as
 * opposed to React Navigation, which would then go back. Must be called before the screen is rendered.
 */
export function watchBackButton(): () => Promise<boolean> {
  const listeners = new Set<Listener>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  return () =>
    act(async () => [...listeners].reverse().some((listener) => listener({} as HardwareBackPressEvent)));
}
