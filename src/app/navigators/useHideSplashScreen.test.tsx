import { renderHook } from '@testing-library/react-native';
import { hideSplashScreen } from '@/platform/shell/splashScreen';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { useHideSplashScreen } from './useHideSplashScreen';

jest.mock('@/platform/shell/splashScreen', () => ({ hideSplashScreen: jest.fn(async () => undefined) }));
jest.useFakeTimers();

test.each([
  ['the default app', true, undefined, 200],
  ['a branded app with a quick list', false, 50, 200],
  ['a branded app with a slow list', false, 3_000, 3_000],
  ['a branded app whose list never comes', false, undefined, 5_000],
])('the splash screen of %s is hidden in time', (_app, isDefaultApp, listTime, hidingTime) => {
  jest.mocked(hideSplashScreen).mockClear();
  renderHook(() => useHideSplashScreen(isDefaultApp));
  if (listTime) setTimeout(() => broadcaster.send(broadcastEvents.RECEIVED_BRANDED_EVENTS_LIST), listTime);
  jest.advanceTimersByTime(hidingTime - 1);
  expect(hideSplashScreen).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(hideSplashScreen).toHaveBeenCalled();
  jest.runOnlyPendingTimers();
  expect(hideSplashScreen).toHaveBeenCalledTimes(1);
});
