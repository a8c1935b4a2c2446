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

test('whichever starts stops the one before', () => {
  const first = start();
  start();
  expect(first.stop).toHaveBeenCalled();
});

test('what comes back out of sight plays only by itself', () => {
  const current = start();
  expect(start({ isInFront: false }).stop).toHaveBeenCalled();
  expect(current.stop).not.toHaveBeenCalled();
  current.close();
  expect(start({ isInFront: false }).stop).not.toHaveBeenCalled();
});
