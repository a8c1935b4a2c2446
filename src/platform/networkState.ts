import NetInfo from '@react-native-community/netinfo';

export interface NetworkState {
  /** The kind of connection; "none" and "unknown" mean that there is no usable one. */
  type: string;
  isConnected: boolean | null;
  /** Null while the platform doesn't know yet. */
  isInternetReachable: boolean | null;
  details: object | null;
}

export const readNetworkState = (): Promise<NetworkState> => NetInfo.fetch();

/** Calls back soon with the current state, then at each change; the answer ends it. */
export const onNetworkStateChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener(listener);
