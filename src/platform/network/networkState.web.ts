/*
 * Derives the network state from `navigator.onLine`, both on request and at the window's "online"
 * and "offline" events.
 */
import type { NetworkState } from './networkState';

function currentState(): NetworkState {
  const online = navigator.onLine;
  return { type: online ? 'other' : 'none', isConnected: online, isInternetReachable: online, details: null };
}

export const readNetworkState = async (): Promise<NetworkState> => currentState();

export function onNetworkStateChange(listener: (state: NetworkState) => void): () => void {
  const report = () => listener(currentState());
  // Delays the first report until the caller has the function returned below, which can still
  // cancel it.
  const firstReport = setTimeout(report);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    clearTimeout(firstReport);
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
