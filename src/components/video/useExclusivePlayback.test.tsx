import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { useExclusivePlayback } from './useExclusivePlayback';

function start({ isInFront = true } = {}) {
  const stop = jest.fn();
  const navigation = { isFocused: () => isInFront } as NavigationProp<ParamListBase>;
  const { unmount: close } = renderHook(() => useExclusivePlayback(true, stop), {
    wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
  });
  return { stop, close };
}

test('a player that starts stops the previous one', () => {
  const first = start();
  start();
  expect(first.stop).toHaveBeenCalled();
});

test('a player on a screen out of sight only starts if no other one is playing', () => {
  const current = start();
  expect(start({ isInFront: false }).stop).toHaveBeenCalled();
  expect(current.stop).not.toHaveBeenCalled();
  current.close();
  expect(start({ isInFront: false }).stop).not.toHaveBeenCalled();
});
