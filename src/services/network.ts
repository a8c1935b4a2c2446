import { useEffect, useRef, useSyncExternalStore } from 'react';
import { type NetworkState, onNetworkStateChange, readNetworkState } from '@/platform/network/networkState';

export type { NetworkState } from '@/platform/network/networkState';

export const MockOfflineState: NetworkState = {
  type: 'none',
  isConnected: false,
  isInternetReachable: false,
  details: null,
};

const UNKNOWN_STATE: NetworkState = {
  type: 'unknown',
  isConnected: null,
  isInternetReachable: null,
  details: null,
};

let mockedState: NetworkState | null = null;

/**
 * Last state that the device has reported, or unknown while no component subscribes. New components start with this
 * state, so that they needn't render twice.
 */
let deviceState = UNKNOWN_STATE;
let unsubscribeFromDevice: (() => void) | undefined;

const listeners = new Set<() => void>();

function notifyListeners(): void {
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  unsubscribeFromDevice ??= onNetworkStateChange((state) => {
    deviceState = state;
    notifyListeners();
  });
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    unsubscribeFromDevice?.();
    unsubscribeFromDevice = undefined;
    deviceState = UNKNOWN_STATE;
  };
}

/** Simulates a network state, for the developer tools. Null ends the simulation. */
export function mockNetInfoState(state: NetworkState | null): void {
  mockedState = state;
  notifyListeners();
}

export const isNetInfoMocked = (): boolean => mockedState !== null;

export const fetchNetworkState = async (): Promise<NetworkState> => mockedState ?? readNetworkState();

const getState = () => mockedState ?? deviceState;

export const useNetInfo = (): NetworkState => useSyncExternalStore(subscribe, getState);

/** Whether the phone is offline. False while that is unknown. */
export const useIsOffline = (): boolean =>
  useSyncExternalStore(subscribe, () => getState().isInternetReachable === false);

interface NetworkCallbacks {
  didComeBackOnline?: () => void;
  didGoOffline?: () => void;
}

/** Calls back when the phone comes back online or goes offline while the screen is mounted. */
export function useNetworkState(callbacks: NetworkCallbacks): void {
  const latest = useRef(callbacks);
  latest.current = callbacks;

  useEffect(
    () =>
      watchOnlineChanges((isOnline) => {
        if (isOnline) latest.current.didComeBackOnline?.();
        else latest.current.didGoOffline?.();
      }),
    [],
  );
}

/** Calls `onChange` whenever the phone comes online or goes offline, but not for the initial state. */
export function watchOnlineChanges(onChange: (isOnline: boolean) => void): () => void {
  let wasOnline: boolean | undefined;
  return onNetworkStateChange(({ isConnected, isInternetReachable }) => {
    const isOnline = Boolean(isConnected && isInternetReachable);
    if (wasOnline !== undefined && wasOnline !== isOnline) onChange(isOnline);
    wasOnline = isOnline;
  });
}

export class NetworkManager {
  private static instance?: NetworkManager;
  private subscriptions: (() => void)[] = [];

  constructor() {
    if (NetworkManager.instance) throw new Error('Use getInstance() to use this singleton');
    NetworkManager.instance = this;
  }

  static getInstance(): NetworkManager {
    return NetworkManager.instance ?? new NetworkManager();
  }

  static isOnline({ type }: NetworkState): boolean {
    return type !== 'none' && type !== 'unknown';
  }

  async start(): Promise<void> {}

  async stop(): Promise<void> {}

  /** Calls back with the current state, then at each change. */
  async startListening(callback: (isOnline: boolean) => void): Promise<void> {
    if (!callback) throw new Error('Callback not set');
    this.subscriptions.push(onNetworkStateChange((state) => callback(NetworkManager.isOnline(state))));
  }

  stopListening(): void {
    for (const unsubscribe of this.subscriptions) unsubscribe();
    this.subscriptions = [];
  }
}
