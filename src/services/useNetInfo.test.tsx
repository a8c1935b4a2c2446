import { act, renderHook, waitFor } from '@testing-library/react-native';
import { setNetworkState } from '@/platform/network/networkState.node';
import { useNetInfo } from './network';

const show = () => renderHook(() => useNetInfo().isInternetReachable);

test('a new screen knows the network from another one, but not from one that has gone', async () => {
  const first = show();
  await waitFor(() => expect(first.result.current).toBe(true));
  const second = show();
  expect(second.result.current).toBe(true);

  first.unmount();
  act(() => setNetworkState({ isInternetReachable: false }));
  expect(second.result.current).toBe(false);

  second.unmount();
  setNetworkState({ isInternetReachable: true });
  const third = show();
  expect(third.result.current).toBeNull();
  await waitFor(() => expect(third.result.current).toBe(true));
});
