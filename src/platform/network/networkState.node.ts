/*
 * Keeps a simulated network state in memory, initially online over Wi-Fi, and tells subscribers
 * when `setNetworkState` changes it.
 */
import type { NetworkState } from './networkState';

const listeners = new Set<(state: NetworkState) => void>();
let state: NetworkState = { type: 'wifi', isConnected: true, isInternetReachable: true, details: null };

export const readNetworkState = async (): Promise<NetworkState> => state;

export function onNetworkStateChange(listener: (state: NetworkState) => void): () => void {
  listeners.add(listener);
  // The first report comes after this function has returned, and is skipped if the listener is
  // gone by then.
  queueMicrotask(() => {
    if (listeners.has(listener)) listener(state);
  });
  return () => listeners.delete(listener);
}

/** Simulates a change of the device's network state. */
export function setNetworkState(change: Partial<NetworkState>): void {
  state = { ...state, ...change };
  for (const listener of [...listeners]) listener(state);
}
