/*
 * Drives a simulated device through `setNetworkState` and checks what reaches listeners, the
 * network manager and components. The device state, the mocked state and the manager's singleton
 * outlive a single test, so tests stop their listeners and end their simulation.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { setNetworkState } from '@/platform/network/networkState.node';
import {
  fetchNetworkState,
  MockOfflineState,
  mockNetInfoState,
  NetworkManager,
  useNetInfo,
  watchOnlineChanges,
} from './network';

const online = { type: 'wifi', isConnected: true, isInternetReachable: true };
const offline = { type: 'none', isConnected: false, isInternetReachable: false };
/**
 * Connected, but not yet known to reach the internet. `watchOnlineChanges` counts this as offline,
 * because null is falsy.
 */
const unsure = { type: 'wifi', isConnected: true, isInternetReachable: null };

// In the last row, `unsure` already reports 'offline', so the real offline state after it changes
// nothing and isn't reported again.
test.each([
  { found: online, later: [online, offline, online], reported: ['offline', 'online'] },
  { found: offline, later: [offline], reported: [] },
  { found: online, later: [unsure, offline], reported: ['offline'] },
])('only going online or offline calls the listener: $reported', async ({ found, later, reported }) => {
  setNetworkState(found);
  const changes: string[] = [];
  const stop = watchOnlineChanges((isOnline) => changes.push(isOnline ? 'online' : 'offline'));
  // The first report is just the baseline for comparison. `found` must arrive before the later
  // states, or `unsure` would become the baseline in the last row and nothing would be reported.
  await Promise.resolve();
  later.forEach(setNetworkState);
  stop();
  // Shows that `stop` works: in the last row, going from offline back to online would otherwise
  // add 'online'.
  setNetworkState(found);

  expect(changes).toEqual(reported);
});

test('the network manager ignores the offline state that the developer tools simulate', async () => {
  setNetworkState(online);
  mockNetInfoState(MockOfflineState);
  const reports: boolean[] = [];
  await NetworkManager.getInstance().startListening((isOnline) => reports.push(isOnline));
  await Promise.resolve();
  // The manager is a singleton, so its subscription would otherwise last beyond this test.
  NetworkManager.getInstance().stopListening();

  expect(await fetchNetworkState()).toBe(MockOfflineState);
  // The manager subscribes to the device directly and doesn't look at the mocked state, so it
  // reports true while `fetchNetworkState` returns the simulated one.
  expect(reports).toEqual([true]);

  mockNetInfoState(null);
  expect(await fetchNetworkState()).toMatchObject(online);
});

const renderIsReachable = () => renderHook(() => useNetInfo().isInternetReachable);

test('new components start with the network state of mounted ones, and never with an outdated state', async () => {
  const first = renderIsReachable();
  await waitFor(() => expect(first.result.current).toBe(true));
  // The second component reads the state that the first one's subscription has stored, so its very
  // first render shows true without waiting.
  const second = renderIsReachable();
  expect(second.result.current).toBe(true);

  // One listener remains, so the device subscription must survive this and still deliver the next
  // change.
  first.unmount();
  act(() => setNetworkState({ isInternetReachable: false }));
  expect(second.result.current).toBe(false);

  // Removing the last listener ends the device subscription and resets the stored state to
  // unknown. The change on the next line therefore goes unseen, and the third component starts
  // with null instead of the outdated false.
  second.unmount();
  setNetworkState({ isInternetReachable: true });
  const third = renderIsReachable();
  expect(third.result.current).toBeNull();
  await waitFor(() => expect(third.result.current).toBe(true));
});
